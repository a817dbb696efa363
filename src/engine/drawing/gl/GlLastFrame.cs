using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// A framebuffer that holds the last frame, so that the next one may change only parts of it. Frames with masks are always drawn
/// here: the window itself has no stencil buffer, and without one a driver that draws in software takes less than half the time.
/// </summary>
sealed class GlLastFrame(GL gl) : IDisposable
{
    GlTarget? target;
    bool hasMasks, isCurrent;

    /// <summary>Draws into it from now on. False when it doesn't hold the frame before: then all has to be drawn.</summary>
    public bool Begin(Vector2 size, bool needsMasks)
    {
        if (target?.Width != (int)size.X || target.Height != (int)size.Y || needsMasks && !hasMasks)
        {
            target?.Dispose();
            target = new GlTarget(gl, (int)size.X, (int)size.Y, hasMasks: needsMasks);
            (hasMasks, isCurrent) = (needsMasks, false);
        }
        target.Bind();
        return isCurrent;
    }

    /// <summary>Copies it into the window, which is then drawn on.</summary>
    public void Show()
    {
        isCurrent = true;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Disable(EnableCap.ScissorTest);
        target!.CopyToWindow(0, 0);
        gl.Enable(EnableCap.ScissorTest);
    }

    /// <summary>The first copy into the window takes a driver long, and so does making room for masks.</summary>
    public void WarmUp(Vector2 size)
    {
        Begin(size, needsMasks: true);
        Show();
        Miss();
    }

    /// <summary>A frame was drawn without it.</summary>
    public void Miss() => isCurrent = false;

    public void Dispose() => target?.Dispose();
}
