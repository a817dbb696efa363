using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Where the game's area lies in the window, in the card's pixels, which count from the bottom.</summary>
readonly struct GlPlacement(Screen screen)
{
    readonly Box area = screen.Area;
    readonly float windowHeight = screen.WindowSize.Y;
    readonly Vector2 scale = screen.Area.Size / screen.Size;

    public void UseArea(GL gl)
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Viewport((int)area.Min.X, (int)(windowHeight - area.Max.Y), (uint)area.Width, (uint)area.Height);
    }

    /// <summary>Nothing is drawn beyond the clip, nor beyond the area.</summary>
    public void Cut(GL gl, Box? clip)
    {
        var inside = clip is { } c ? new Box(Vector2.Max(c.Min, Vector2.Zero), Vector2.Min(c.Max, screen.Size)) : new Box(Vector2.Zero, screen.Size);
        var from = Vector2.Round(inside.Min * scale);
        var to = Vector2.Max(from, Vector2.Round(inside.Max * scale));
        var bottom = windowHeight - area.Max.Y;
        gl.Scissor((int)(area.Min.X + from.X), (int)(bottom + from.Y), (uint)(to.X - from.X), (uint)(to.Y - from.Y));
    }
}
