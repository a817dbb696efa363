using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>What is seen around the game in a window of another shape. It is drawn again only when it changes.</summary>
sealed class GlSurroundings(GL gl, GlTextures textures, FullscreenTriangle triangle) : IDisposable
{
    /// <summary>The game throws a soft shadow on it, so wide in game pixels.</summary>
    const float Shadow = 70;

    readonly GlProgram program = new(gl, "fullscreen.vert", "beside.frag");
    readonly List<DrawBeside> drawn = [];
    GlPlacement game;
    Vector2 window;
    float scale;

    /// <summary>Rows below the game.</summary>
    int foot;

    /// <summary>Whether what was drawn last is still right.</summary>
    public bool Shows(DrawList list) => list.Beside.SequenceEqual(CollectionsMarshal.AsSpan(drawn));

    /// <param name="list">Has what is to be seen.</param>
    /// <param name="place">Where the game lies.</param>
    /// <param name="windowSize">In real pixels.</param>
    /// <param name="density">Real pixels a game pixel.</param>
    public void Draw(DrawList list, in GlPlacement place, Vector2 windowSize, float density)
    {
        (game, window, scale) = (place, windowSize, density);
        foot = game.IsTopFirst ? (int)(window.Y - game.Region.Height) - game.Bottom : game.Bottom;
        drawn.Clear();
        drawn.AddRange(list.Beside);
        var (right, top) = (game.Left + (int)game.Region.Width, foot + (int)game.Region.Height);
        program.Use();
        Draw(Box.At(0, 0, game.Left, window.Y), game.Left, isBeside: true);
        Draw(Box.At(right, 0, window.X - right, window.Y), right, isBeside: true);
        Draw(Box.At(game.Left, 0, right - game.Left, foot), foot, isBeside: false);
        Draw(Box.At(game.Left, top, right - game.Left, window.Y - top), top, isBeside: false);
    }

    /// <param name="strip">Counted from the bottom.</param>
    /// <param name="edge">Where the game ends.</param>
    /// <param name="isBeside">Not above or below it.</param>
    void Draw(Box strip, int edge, bool isBeside)
    {
        if (strip.Width <= 0 || strip.Height <= 0) return;
        // Something may still be coming in, with nothing below it.
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor((int)strip.Min.X, FirstRow(strip), (uint)strip.Width, (uint)strip.Height);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.Disable(EnableCap.ScissorTest);
        foreach (ref readonly var part in CollectionsMarshal.AsSpan(drawn)) Draw(part, strip, edge, isBeside);
    }

    void Draw(in DrawBeside part, Box strip, int edge, bool isBeside)
    {
        var whole = part.Place;
        var (low, high) = (Row(whole.Min.Y), Row(whole.Max.Y));
        // Beside the game it is as high as there. Above and below only what reaches the edge of the game goes on.
        if (isBeside) strip = new Box(strip.Min with { Y = low }, strip.Max with { Y = high });
        else if (edge == foot ? low > edge : high < edge) return;
        if (strip.Height <= 0) return;
        var (from, to) = (At(strip.Min), At(strip.Max));
        gl.Viewport((int)strip.Min.X, FirstRow(strip), (uint)strip.Width, (uint)strip.Height);
        gl.BindTexture(TextureTarget.Texture2D, textures.Get(part.Texture));
        program.Set("part", game.IsTopFirst ? new Vector4(from.X, to.Y, to.X, from.Y) : new Vector4(from, to.X, to.Y));
        program.Set("color", part.Color);
        program.Set("edge", isBeside ? new Vector3(1, 0, At(new(edge)).X) : new Vector3(0, 1, At(new(edge)).Y));
        program.Set("reach", Shadow / (isBeside ? whole.Width : whole.Height));
        triangle.Draw();

        int Row(float y) => (int)Math.Clamp(MathF.Round(y * scale) + foot, 0, window.Y);
        Vector2 At(Vector2 pixel) => ((pixel - new Vector2(game.Left, foot)) / scale - whole.Min) / whole.Size;
    }

    int FirstRow(Box strip) => (int)(game.IsTopFirst ? window.Y - strip.Max.Y : strip.Min.Y);

    public void Dispose() => program.Dispose();
}
