using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Where the game's area lies in what is drawn into, in the card's pixels, which count from the bottom.</summary>
readonly struct GlPlacement
{
    readonly Vector2 screen, size;
    readonly int left, top, bottom;

    /// <summary>Pixels of the area to which all drawing is confined.</summary>
    public Box Region { get; init; }

    /// <summary>
    /// Drawn upside down, as windows keep their rows. A driver that draws in software copies such a picture into the window as it
    /// is; any other it has to draw again, which takes thirty times as long.
    /// </summary>
    public bool IsTopFirst { get; init; }

    GlPlacement(Screen screen, int left, int top, int bottom)
    {
        (this.screen, size) = (screen.Size, screen.Area.Size);
        (this.left, this.top, this.bottom) = (left, top, bottom);
        Region = new Box(Vector2.Zero, size);
    }

    public int Left => left;
    public int Bottom => IsTopFirst ? top : bottom;

    public static GlPlacement InWindow(Screen screen) => new(screen,
        (int)screen.Area.Min.X, (int)screen.Area.Min.Y, (int)(screen.WindowSize.Y - screen.Area.Max.Y));

    /// <summary>In a picture that is as large as the area.</summary>
    public static GlPlacement Alone(Screen screen) => new(screen, 0, 0, 0) { IsTopFirst = true };

    public void UseArea(GL gl)
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Viewport(Left, Bottom, (uint)size.X, (uint)size.Y);
    }

    /// <summary>Nothing is drawn beyond the clip, nor beyond the region.</summary>
    public void Cut(GL gl, Box? clip)
    {
        var part = Find(Inside(clip));
        gl.Scissor((int)part.Min.X, (int)part.Min.Y, (uint)part.Width, (uint)part.Height);
    }

    /// <summary>The whole pixels of the area that lie within the clip and the region.</summary>
    public Box Inside(Box? clip)
    {
        var inside = clip is { } c
            ? new Box(Vector2.Max(c.Min, Vector2.Zero), Vector2.Min(c.Max, screen))
            : new Box(Vector2.Zero, screen);
        var scale = size / screen;
        var from = Vector2.Max(Vector2.Round(inside.Min * scale), Region.Min);
        var to = Vector2.Max(from, Vector2.Min(Vector2.Round(inside.Max * scale), Region.Max));
        return new Box(from, to);
    }

    /// <summary>A part of the area, in what is drawn into.</summary>
    public Box Find(Box part)
    {
        var (low, high) = Rows(part);
        return new Box(new Vector2(Left + part.Min.X, Math.Min(low, high)), new Vector2(Left + part.Max.X, Math.Max(low, high)));
    }

    /// <summary>The card's rows at the lower and at the upper edge of a part of the area.</summary>
    public (int Low, int High) Rows(Box part) => IsTopFirst
        ? (Bottom + (int)(size.Y - part.Min.Y), Bottom + (int)(size.Y - part.Max.Y))
        : (Bottom + (int)part.Min.Y, Bottom + (int)part.Max.Y);
}
