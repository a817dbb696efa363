using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// Lets a branch fade as one sheet. Drawing it apart would take a second picture with room for masks; keeping what lies below and
/// laying it over again takes a copy.
/// </summary>
sealed class GlSheets(GL gl, GlReserve reserve, FullscreenTriangle triangle) : IDisposable
{
    readonly GlProgram program = new(gl, "fullscreen.vert", "sheet.frag");
    Vector2 size;
    uint below, before;
    bool isNeeded;

    /// <summary>As large as the window, so that pixels keep their places.</summary>
    public void Fit(Vector2 window)
    {
        if (size == window) return;
        Forget();
        size = window;
        below = Take();
    }

    public void Draw(in DrawCommand command, in GlPlacement place)
    {
        var part = place.Find(place.Inside(command.Clip));
        if (part.Width <= 0 || part.Height <= 0) return;
        var isAll = command.Sheet is SheetUse.KeepAll or SheetUse.ReturnAll;
        isNeeded |= isAll;
        if (command.Sheet == SheetUse.KeepAll && before == 0) before = Take();
        var kept = isAll ? before : below;
        // The window may have got another size since.
        if (kept == 0) return;
        gl.BindTexture(TextureTarget.Texture2D, kept);
        if (command.Sheet is SheetUse.Keep or SheetUse.KeepAll) Keep((int)part.Min.X, (int)part.Min.Y, (uint)part.Width, (uint)part.Height);
        else
        {
            gl.Scissor((int)part.Min.X, (int)part.Min.Y, (uint)part.Width, (uint)part.Height);
            program.Use();
            program.Set("strength", command.Faded);
            triangle.Draw();
        }
    }

    public void WarmUp()
    {
        gl.BindTexture(TextureTarget.Texture2D, below);
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(0, 0, 0, 0);
        program.Use();
        triangle.Draw();
    }

    /// <summary>Now and then. Whole pictures are kept seldom.</summary>
    public void Sweep()
    {
        if (!isNeeded && before != 0)
        {
            gl.DeleteTexture(before);
            before = 0;
        }
        isNeeded = false;
    }

    void Keep(int x, int y, uint width, uint height)
    {
        gl.GetInteger(GetPName.DrawFramebufferBinding, out int drawn);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, (uint)drawn);
        gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, x, y, x, y, width, height);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
    }

    uint Take() => reserve.Take(new TargetMemory((int)size.X, (int)size.Y));

    void Forget()
    {
        if (below != 0) gl.DeleteTexture(below);
        if (before != 0) gl.DeleteTexture(before);
        (below, before) = (0, 0);
    }

    public void Dispose()
    {
        program.Dispose();
        Forget();
    }
}
