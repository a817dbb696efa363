namespace Varnlake.UI.MainMenu;

/// <summary>The window of an event. It takes the whole screen and tells how long the event is still open.</summary>
public abstract class EventUI : PopupUI
{
    const float Swing = 1.1f, Frame = 30;
    const double Grows = .25;

    protected EventUI() => OpenAnim = CloseAnim = EUIAnim.None;

    /// <summary>The frame springs in, then what lies on it.</summary>
    protected void ComeIn(RectNode sheet, params IEnumerable<Node> parts)
    {
        const double Gap = .05;
        var (story, at) = (Entrance(), .0);
        story.Insert(0, sheet.FrameIn());
        foreach (var part in parts) story.Insert(at += Gap, HasRoom((RectNode)part, sheet) ? part.Pop() : part.ScaleFrom(0, Grows));
    }

    /// <summary>What is as wide as the sheet would swing over its edge.</summary>
    static bool HasRoom(RectNode part, RectNode sheet) =>
        Math.Abs(part.Spot(sheet).X) + part.Width * Swing / 2 < sheet.Width / 2 - Frame;

    /// <summary>With the event goes its window, but never under a video: that one still brings its prize.</summary>
    protected void CloseWhen(Func<bool> isOver) => EverySecond(() =>
    {
        if (!GlobalData.IsLookVideo && !Engine.Current.Pointer.IsLocked && isOver()) Close();
    }, gameTime: false);

    /// <summary>For eggs and the exchange of stars, which begin anew with each week.</summary>
    protected void CloseWithWeek()
    {
        var before = ActControl.I.GetStarXOpenDay();
        CloseWhen(() => ActControl.I.GetStarXOpenDay() is var days && (days < 0 || days > before));
    }

    protected void ShowTime(Label place, Func<string> left) => NowAndEverySecond(() => place.Text = left(), gameTime: false);

    /// <summary>Back to where the player came from: the menu, or the way into the next level.</summary>
    protected void GoBack()
    {
        Close();
        if (!Game.IsInTheMainUI) Game.ShowAheadUI_Queue();
    }
}
