using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// What is seen beside the game in a window that is wider: the colors of its edges go on there, blurred and darker, as if the scene
/// did not end.
/// </summary>
sealed class GlSurroundings(GL gl, GlReserve reserve, FullscreenTriangle triangle) : IDisposable
{
    /// <summary>How much of the game's width counts as its edge.</summary>
    const float Edge = .012f;

    /// <summary>Part of the edges' height that may change before anybody sees it: what is shown of them is a blur.</summary>
    const float Unseen = .1f;

    readonly GlProgram program = new(gl, "fullscreen.vert", "beside.frag");
    GlTarget? fine, coarse, colors;
    float changed;

    /// <summary>Whether they have to be drawn again after these regions of the game.</summary>
    public bool Follow(ReadOnlySpan<Box> regions, Vector2 size, Vector2 window)
    {
        if (size.X >= window.X) return false;
        foreach (var region in regions)
            if (region.Min.X < size.X * Edge || region.Max.X > size.X * (1 - Edge)) changed += region.Height / size.Y;
        return changed > Unseen;
    }

    /// <summary>Reads from what was drawn last, and draws beside it.</summary>
    public void Draw(int left, int bottom, Vector2 size, Vector2 window)
    {
        changed = 0;
        var (right, height) = (left + (int)size.X, (int)size.Y);
        if (left <= 0 && right >= window.X) return;
        gl.GetInteger(GetPName.DrawFramebufferBinding, out int drawn);
        // In steps, because a copy looks at four pixels for each that it makes.
        fine ??= new GlTarget(gl, reserve, 8, 96);
        coarse ??= new GlTarget(gl, reserve, 3, 24);
        colors ??= new GlTarget(gl, reserve, 1, 7);
        gl.Disable(EnableCap.ScissorTest);
        var edge = Math.Max(1, (int)(size.X * Edge));
        Side(left, left + edge, 0, left, new Vector4(1, 0, 0, 1));
        Side(right - edge, right, right, (int)window.X - right, new Vector4(0, 0, 1, 1));

        void Side(int from, int to, int x, int width, Vector4 part)
        {
            if (width <= 0) return;
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, (uint)drawn);
            fine.Fill(from, bottom, to, bottom + height);
            fine.CopyAll(coarse);
            coarse.CopyAll(colors);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)drawn);
            gl.Viewport(x, 0, (uint)width, (uint)window.Y);
            gl.BindTexture(TextureTarget.Texture2D, colors.Texture);
            program.Use();
            program.Set("part", part);
            triangle.Draw();
        }
    }

    public void Dispose()
    {
        program.Dispose();
        fine?.Dispose();
        coarse?.Dispose();
        colors?.Dispose();
    }
}
