using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// Lets a branch fade as one sheet. Drawing it apart would take a second picture with room for masks; keeping what lies below and
/// laying it over again takes a copy.
/// </summary>
sealed class GlSheets(GL gl, FullscreenTriangle triangle) : IDisposable
{
    readonly GlProgram program = new(gl, "fullscreen.vert", "sheet.frag");
    Vector2 size;
    uint below;

    /// <summary>As large as the window, so that pixels keep their places.</summary>
    public void Fit(Vector2 window)
    {
        if (size == window) return;
        if (below != 0) gl.DeleteTexture(below);
        (size, below) = (window, GlTarget.MakeTexture(gl, (int)window.X, (int)window.Y));
    }

    public void Draw(in DrawCommand command, in GlPlacement place)
    {
        var part = place.Find(place.Inside(command.Clip));
        if (part.Width <= 0 || part.Height <= 0) return;
        var (x, y, width, height) = ((int)part.Min.X, (int)part.Min.Y, (uint)part.Width, (uint)part.Height);
        gl.BindTexture(TextureTarget.Texture2D, below);
        if (command.Sheet == SheetUse.Keep)
        {
            gl.GetInteger(GetPName.DrawFramebufferBinding, out int drawn);
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, (uint)drawn);
            gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, x, y, x, y, width, height);
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
            return;
        }
        gl.Scissor(x, y, width, height);
        program.Use();
        program.Set("strength", command.Faded);
        triangle.Draw();
    }

    public void Dispose()
    {
        program.Dispose();
        if (below != 0) gl.DeleteTexture(below);
    }
}
