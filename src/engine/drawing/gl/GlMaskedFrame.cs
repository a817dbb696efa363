using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// Where frames with masks are drawn before the window shows them. The window itself has no bits for masks: without those, a
/// driver that draws in software takes less than half the time.
/// </summary>
sealed class GlMaskedFrame(GL gl) : IDisposable
{
    GlTarget? target;

    public void Begin(Vector2 size)
    {
        if (target?.Width != (int)size.X || target.Height != (int)size.Y)
        {
            target?.Dispose();
            target = new GlTarget(gl, (int)size.X, (int)size.Y, hasMasks: true);
        }
        target.Bind();
    }

    /// <summary>Copies it into the window, which is then drawn on.</summary>
    public void Show()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        target!.CopyToWindow(0, 0);
        gl.Enable(EnableCap.ScissorTest);
    }

    public void Dispose() => target?.Dispose();
}
