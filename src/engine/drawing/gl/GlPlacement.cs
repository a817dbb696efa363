using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Where the game's area lies in what is drawn into, in the card's pixels, which count from the bottom.</summary>
readonly struct GlPlacement
{
    readonly Vector2 screen, size;

    /// <summary>Pixels of the area to which all drawing is confined.</summary>
    public Box Region { get; init; }

    GlPlacement(Screen screen, int left, int bottom)
    {
        (this.screen, size) = (screen.Size, screen.Area.Size);
        (Left, Bottom) = (left, bottom);
        Region = new Box(Vector2.Zero, size);
    }

    public int Left { get; }
    public int Bottom { get; }

    public static GlPlacement InWindow(Screen screen) =>
        new(screen, (int)screen.Area.Min.X, (int)(screen.WindowSize.Y - screen.Area.Max.Y));

    /// <summary>In a picture that is as large as the area.</summary>
    public static GlPlacement Alone(Screen screen) => new(screen, 0, 0);

    public void UseArea(GL gl)
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Viewport(Left, Bottom, (uint)size.X, (uint)size.Y);
    }

    /// <summary>Nothing is drawn beyond the clip, nor beyond the region.</summary>
    public void Cut(GL gl, Box? clip)
    {
        var inside = clip is { } c
            ? new Box(Vector2.Max(c.Min, Vector2.Zero), Vector2.Min(c.Max, screen))
            : new Box(Vector2.Zero, screen);
        var scale = size / screen;
        var from = Vector2.Max(Vector2.Round(inside.Min * scale), Region.Min);
        var to = Vector2.Max(from, Vector2.Min(Vector2.Round(inside.Max * scale), Region.Max));
        gl.Scissor(Left + (int)from.X, Bottom + (int)from.Y, (uint)(to.X - from.X), (uint)(to.Y - from.Y));
    }
}
