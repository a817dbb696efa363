namespace Awning;

/// <summary>
/// The game's screen: the largest area of its shape inside the window, letterboxed. The game always reads
/// <see cref="Size"/>, origin bottom left, whatever the window's size; only drawing knows the real density.
/// </summary>
public sealed class Screen
{
    Vector2 size = new(1080, 1920);
    Vector2 windowSize = new(1080, 1920);

    /// <summary>In game pixels. Tests set other shapes; a size of zero is never taken.</summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            if (value is not { X: > 0, Y: > 0 } || value == size) return;
            size = value;
            Changed?.Invoke();
        }
    }

    /// <summary>Raised inside the change of <see cref="Size"/>, so that canvases fit at once.</summary>
    internal event Action? Changed;

    public float Width => size.X;
    public float Height => size.Y;

    /// <summary>Of the window, in real pixels. A minimized window keeps its last one.</summary>
    public Vector2 WindowSize
    {
        get => windowSize;
        set { if (value is { X: > 0, Y: > 0 }) windowSize = value; }
    }

    /// <summary>Real pixels a game pixel.</summary>
    public float Density => MathF.Min(windowSize.X / size.X, windowSize.Y / size.Y);

    /// <summary>The game's area in the window, in real pixels from the window's top left corner.</summary>
    public Box Area
    {
        get
        {
            var inside = Vector2.Round(size * Density);
            var from = Vector2.Truncate((windowSize - inside) / 2);
            return new Box(from, from + inside);
        }
    }

    /// <summary>From a window pixel, top left origin, to the game's screen. Outside the area it lies beyond the edges.</summary>
    public Vector2 FromWindow(Vector2 pixel)
    {
        var area = Area;
        var at = (pixel - area.Min) / area.Size * size;
        return at with { Y = size.Y - at.Y };
    }

    public Vector2 ToWindow(Vector2 point)
    {
        var area = Area;
        return area.Min + new Vector2(point.X, size.Y - point.Y) / size * area.Size;
    }

    public bool Contains(Vector2 point) => point.X >= 0 && point.Y >= 0 && point.X < size.X && point.Y < size.Y;
    public Vector2 Clamp(Vector2 point) => Vector2.Clamp(point, Vector2.Zero, size - Vector2.One);
}
