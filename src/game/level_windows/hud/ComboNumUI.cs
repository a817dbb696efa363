namespace Varnlake.UI.MainMenu;

/// <summary>Short texts that pop up in the level, rise and fade: praise for a combo, and stars that were won.</summary>
public sealed class ComboNumUI : BaseUI
{
    const int StarColor = 3;
    const float Rise = 250, Small = 0.2f, Margin = 16;
    const double RiseTime = 0.7, FadeTime = 0.7, ShortRise = 0.25, ShortFade = 0.25, AtOnce = 0.16;

    [Part] Label Num, StarNum;

    /// <summary>They have faded and wait for the next text.</summary>
    readonly Queue<Label> spareTextLabels = [], spareStarLabels = [];

    /// <summary>Those to be seen now, and where they will wait.</summary>
    readonly Dictionary<Label, Queue<Label>> shown = [];

    int colorIndex;

    public ComboNumUI() => UINode = EUINode.UITip;

    static List<Color> colorList => MyCustomTool.Instance.colorList;

    protected override void OnCreate()
    {
        Num.Node.Active = StarNum.Node.Active = false;
        Listen(GameEvent.StarCount, args => StarCount(args!));
        Listen(GlobalEventType.MakeRoom, FadeAll);
    }

    /// <param name="args">
    /// A point in the window, the text, its kind and, if the colors are to begin anew, with which. With a height the text is quickly
    /// up there and gone, unless seconds follow, for which it stays.
    /// </param>
    public void StarCount(object[] args)
    {
        if (args is [_, _, _, int color, ..]) colorIndex = color;
        if (args is not [Vector2 point, string text, CountType kind, ..] || text == "0") return;
        var way = args switch
        {
            [.., float height, float stays] => (height, ShortRise, stays, ShortFade),
            [.., float height] => (height, ShortRise, 0, ShortFade),
            _ => (Rise, RiseTime, 0, FadeTime),
        };
        if (kind == CountType.Star) Play(Take(spareStarLabels, StarNum), spareStarLabels, point, text, ColorAt(StarColor), way);
        else if (kind == CountType.Txt) Play(Take(spareTextLabels, Num), spareTextLabels, point, text, ColorAt(colorIndex++), way);
    }

    static Color ColorAt(int index) => colorList is { Count: > 0 } colors ? colors[index % colors.Count] : Color.White;

    Label Take(Queue<Label> spare, Label sample) =>
        spare.TryDequeue(out var label) ? label : sample.Node.Copy(Root).Get<Label>()!;

    /// <summary>What they told of goes, or something comes before it, and they go. In real time: the game may stand.</summary>
    public void FadeAll()
    {
        foreach (var label in shown.Keys)
        {
            label.Node.StopScaling();
            Shrink(label, 0, AtOnce).RealTime();
        }
    }

    void Play(Label label, Queue<Label> spare, Vector2 point, string text, Color color,
        (float Height, double Up, double Stays, double Fade) way)
    {
        var rect = label.Rect;
        (rect.Active, label.Text, label.Color) = (true, text, color);
        // Won at the side, it would be cut off.
        var (width, room) = (label.PreferredWidth, (Root.Width - label.PreferredWidth) / 2 - Margin);
        var before = 0f;
        // However long the number is, its star stands before it.
        if (rect.Children is [RectNode star, ..])
        {
            star.Anchored = star.Anchored with { X = -(width + star.Width) / 2 };
            before = star.Width;
        }
        point.X = Math.Clamp(point.X, before - room, Math.Max(before - room, room));
        shown[label] = spare;
        (rect.Anchored, rect.LocalScale) = (point, new Vector3(Small));
        rect.ScaleTo(1, way.Up);
        rect.SlideYTo(point.Y + way.Height, way.Up);
        Shrink(label, way.Up + way.Stays, way.Fade);
    }

    /// <summary>Letters that fade show the edges of those beside them.</summary>
    Tween Shrink(Label label, double after, double seconds) => label.Node.ScaleTo(0, seconds).Delay(after).Ease(Ease.InBack).Then(() =>
    {
        label.Node.Active = false;
        if (shown.Remove(label, out var spare)) spare.Enqueue(label);
    });
}
