namespace Varnlake.UI.MainMenu;

/// <summary>Short texts that pop up in the level, rise and fade: praise for a combo, and stars that were won.</summary>
public sealed class ComboNumUI : BaseUI
{
    const int StarColor = 3;
    const float Rise = 250, Small = 0.2f;
    const double PopTime = 0.3, RiseTime = 0.7, FadeTime = 0.7, ShortRise = 0.25, ShortFade = 0.25;

    [Part] Label Num, StarNum;

    /// <summary>They have faded and wait for the next text.</summary>
    readonly Queue<Label> spareTextLabels = [], spareStarLabels = [];

    int colorIndex;

    public ComboNumUI() => UINode = EUINode.UITip;

    static List<Color> colorList => MyCustomTool.Instance.colorList;

    protected override void OnCreate()
    {
        Num.Node.Active = StarNum.Node.Active = false;
        Listen(GameEvent.StarCount, args => StarCount(args!));
    }

    /// <param name="args">
    /// A point in the window, the text, its kind and, if the colours are to begin anew, with which. With a height the text is quickly
    /// up there and gone.
    /// </param>
    public void StarCount(object[] args)
    {
        if (args is [_, _, _, int color, ..]) colorIndex = color;
        if (args is not [Vector2 point, string text, CountType kind, ..] || text == "0") return;
        var way = args is [.., float height] ? (height, ShortRise, ShortFade) : (Rise, RiseTime, FadeTime);
        if (kind == CountType.Star) Play(Take(spareStarLabels, StarNum), spareStarLabels, point, text, ColorAt(StarColor), way);
        else if (kind == CountType.Txt) Play(Take(spareTextLabels, Num), spareTextLabels, point, text, ColorAt(colorIndex++), way);
    }

    static Color ColorAt(int index) => colorList is { Count: > 0 } colors ? colors[index % colors.Count] : Color.White;

    Label Take(Queue<Label> spare, Label sample) =>
        spare.TryDequeue(out var label) ? label : sample.Node.Copy(Root).Get<Label>()!;

    static void Play(Label label, Queue<Label> spare, Vector2 point, string text, Color color, (float Height, double Up, double Fade) way)
    {
        var (rect, all) = (label.Rect, label.Node.Need<CanvasGroup>());
        (rect.Active, label.Text, label.Color, all.Alpha) = (true, text, color, 1);
        (rect.Anchored, rect.LocalScale) = (point, new Vector3(Small));
        rect.ScaleTo(1, Math.Min(PopTime, way.Up)).Ease(Ease.OutBack);
        rect.SlideYTo(point.Y + way.Height, way.Up);
        all.FadeTo(0, way.Fade).Delay(way.Up).Then(() =>
        {
            rect.Active = false;
            spare.Enqueue(label);
        });
    }
}
