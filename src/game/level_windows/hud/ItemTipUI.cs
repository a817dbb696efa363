using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// Explains something on the screen: all but that is dark, and a hand points at it. Whoever opened it says what a tap there
/// does, and closes it.
/// </summary>
public sealed class ItemTipUI : BaseUI
{
    const int Order = 150;
    const double Dusk = .2;

    /// <summary>Seconds in which a press beside it was not meant to close it.</summary>
    const double Surprise = .5;

    /// <summary>From the point to the middle of the talk.</summary>
    const float TalkDistance = 330;

    /// <summary>Where there is room for the hand below, it touches only the edge of the button, whose words can be read.</summary>
    const float RoomBelow = -700, ToEdge = 76;

    /// <summary>The hand comes from the right. So near the edge of the screen it would be cut off there.</summary>
    const float HandRoom = 210;

    [Part] RectNode ReverseRect, Hand, Finger, TalkBg;
    [Part] Node CycleImg, Rim;
    [Part] Label InfoText;
    [Part] Button Btn, HandBtn, BtnClose;

    double surprised;

    private protected override bool ClearsAir => true;

    protected override void OnCreate()
    {
        Listen(GameEvent.ClosePropTipUI, args => SetVisible(args is not [true, ..]));
        // 0 is a name for the tip, which only its opener needs.
        var (at, tap, close) = (GetArg<Vector3>(1), GetArg<Action>(3), GetArg<Action>(4));
        InfoText.Text = GetArg<string>(2) ?? "";
        ReverseRect.Anchored = Hand.Anchored = new Vector2(at.X, at.Y);
        if (at.Y > RoomBelow) Finger.Anchored -= new Vector2(0, ToEdge);
        if (at.X > Root.Width / 2 - HandRoom) Hand.LocalScale = new Vector3(-1, 1, 1);
        TalkBg.Anchored = new Vector2(0, at.Y + (at.Y < 0 ? TalkDistance : -TalkDistance));
        TalkBg.GetBelow<SpeechBubble>()?.PointAt(TalkBg, at.X, isAbove: at.Y >= 0);

        BtnClose.Node.Active = HandBtn.Node.Active = close != null;
        Btn.Node.Active = close == null;
        if (GetArg<Sprite>(5) is { } shape) Show(shape);
        foreach (var way in (Button[])[Btn, HandBtn]) OnClick(way, () => tap?.Invoke());
        OnClick(BtnClose, () => close?.Invoke());
        Root.FadeIn(Dusk).RealTime();
        surprised = Now + Surprise;
        if (MainUI.IsOpen) ReverseRect.GetBelow<ReverseMark>()!.Node.AddClick(PressBeside);
    }

    /// <summary>In the menu nobody has to do what is said. A button that was meant in the dark does its job at once.</summary>
    void PressBeside()
    {
        if (IsLeaving) return;
        var (pointer, all) = (Engine.Current.Pointer, Root.Need<CanvasGroup>());
        all.TakesHits = false;
        var meant = pointer.HitAt(Engine.Current.Input.Position);
        all.TakesHits = true;
        // The stall, with the friends that stand in it, is as large as the screen: nobody aims at it here.
        var button = meant?.GetAbove<Control>() is { } control && control.Node.GetBelow<Friend>() == null ? control : null;
        if (button == null && Now < surprised) return;
        Close();
        if (button != null) pointer.Submit(button.Node);
    }

    /// <summary>Softly, and meanwhile it covers the button that it has explained, and takes the rest of a double click.</summary>
    protected override IEnumerator ClearAway() => FadeAway();

    /// <summary>Nothing below it can be reached.</summary>
    protected override bool OnBack()
    {
        if (!base.OnBack() && MainUI.IsOpen) Close();
        return true;
    }

    /// <summary>From the first moment over the tabs of the menu, too: nobody turns to another page below it.</summary>
    public override void Refresh() => Root.Get<Canvas>()!.Order = Order;

    /// <summary>The hole gets the shape of what it shows.</summary>
    void Show(Sprite shape)
    {
        var hole = ReverseRect.Get<Image>()!;
        hole.Sprite = shape;
        hole.SetNativeSize();
        CycleImg.Active = Rim.Active = false;
    }
}
