namespace Awning;

/// <summary>Makes its rectangle as large as the text or layout beside it wants to be.</summary>
public sealed class SizeFitter : LayoutPart
{
    [Saved] bool width, height;

    public bool Width { get => width; set { width = value; Changed(); } }
    public bool Height { get => height; set { height = value; Changed(); } }

    internal bool Fits(int axis) => axis == 0 ? width : height;

    internal override void Apply(int axis, bool anew)
    {
        if (Fits(axis)) Layouts.SetSize(Rect, axis, Layouts.Preferred(Rect, axis));
    }
}

public enum AspectMode { WidthControlsHeight, HeightControlsWidth }

/// <summary>
/// Keeps the aspect ratio of a rectangle: one side follows the other. A canvas that fills the screen has the screen's shape anyway.
/// </summary>
public sealed class AspectKeeper : LayoutPart
{
    [Saved] AspectMode mode;
    [Saved] float ratio = 1;

    public AspectMode Mode { get => mode; set { mode = value; Changed(); } }

    /// <summary>Width by height.</summary>
    public float Ratio { get => ratio; set { ratio = value; Changed(); } }

    internal override void Apply(int axis, bool anew)
    {
        if (ratio <= 0 || axis != (mode == AspectMode.HeightControlsWidth ? 0 : 1)) return;
        if (Get<Canvas>() is { Kind: not CanvasKind.World } canvas && canvas.Root == canvas) return;
        var rect = Rect;
        if (axis == 0) rect.Width = rect.Height * ratio;
        else rect.Height = rect.Width / ratio;
    }
}
