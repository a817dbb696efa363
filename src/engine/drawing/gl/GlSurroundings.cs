using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>What is seen beside the game in a window that is wider. It is drawn again only when it changes.</summary>
sealed class GlSurroundings(GL gl, GlTextures textures, FullscreenTriangle triangle) : IDisposable
{
    /// <summary>The game throws a soft shadow on it, so wide in game pixels.</summary>
    const float Shadow = 70;

    readonly GlProgram program = new(gl, "fullscreen.vert", "beside.frag");
    readonly List<DrawBeside> drawn = [];
    GlPlacement game;
    Vector2 window;
    float scale;

    /// <summary>Whether what was drawn last is still right.</summary>
    public bool Shows(DrawList list) => list.Beside.SequenceEqual(CollectionsMarshal.AsSpan(drawn));

    /// <param name="list">Has what is to be seen.</param>
    /// <param name="place">Where the game lies.</param>
    /// <param name="windowSize">In real pixels.</param>
    /// <param name="density">Real pixels a game pixel.</param>
    public void Draw(DrawList list, in GlPlacement place, Vector2 windowSize, float density)
    {
        (game, window, scale) = (place, windowSize, density);
        drawn.Clear();
        drawn.AddRange(list.Beside);
        var right = game.Left + (int)game.Region.Width;
        program.Use();
        Draw(0, game.Left, edge: game.Left);
        Draw(right, (int)window.X, edge: right);
    }

    void Draw(int left, int right, int edge)
    {
        if (right <= left) return;
        // Something may still be coming in, with nothing below it.
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(left, 0, (uint)(right - left), (uint)window.Y);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.Disable(EnableCap.ScissorTest);
        foreach (ref readonly var part in CollectionsMarshal.AsSpan(drawn)) Draw(part, left, right, edge);
    }

    void Draw(in DrawBeside part, int left, int right, int edge)
    {
        var whole = part.Place;
        var (low, high) = (Row(whole.Min.Y), Row(whole.Max.Y));
        if (high <= low) return;
        var (from, to) = (new Vector2(Across(left), Up(low)), new Vector2(Across(right), Up(high)));
        gl.Viewport(left, game.IsTopFirst ? (int)window.Y - high : low, (uint)(right - left), (uint)(high - low));
        gl.BindTexture(TextureTarget.Texture2D, textures.Get(part.Texture));
        program.Set("part", game.IsTopFirst ? new Vector4(from.X, to.Y, to.X, from.Y) : new Vector4(from, to.X, to.Y));
        program.Set("color", part.Color);
        program.Set("edge", Across(edge));
        program.Set("reach", Shadow / whole.Width);
        triangle.Draw();

        int Row(float y) => (int)Math.Clamp(MathF.Round(y * scale), 0, window.Y);
        float Across(int x) => ((x - game.Left) / scale - whole.Min.X) / whole.Width;
        float Up(int y) => (y / scale - whole.Min.Y) / whole.Height;
    }

    public void Dispose() => program.Dispose();
}
