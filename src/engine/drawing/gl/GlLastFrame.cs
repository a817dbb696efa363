using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// A framebuffer that holds the last frame, so that the next one may change only parts of it. Only masks and what they cut are drawn
/// with a stencil buffer: without one a driver that draws in software takes less than half the time.
/// </summary>
sealed class GlLastFrame(GL gl, GlReserve reserve) : IDisposable
{
    /// <summary>One picture, drawn into with and without a stencil buffer beside it.</summary>
    GlTarget? plain, masked;
    bool isCurrent;

    /// <summary>Draws into it from now on. False when it doesn't hold the frame before: then all has to be drawn.</summary>
    public bool Begin(Vector2 size, bool needsMasks)
    {
        var (width, height) = ((int)size.X, (int)size.Y);
        if (plain?.Width != width || plain.Height != height)
        {
            Dispose();
            (plain, masked, isCurrent) = (new GlTarget(gl, reserve, width, height), null, false);
        }
        if (needsMasks && masked == null)
            (masked, isCurrent) = (new GlTarget(gl, reserve, width, height, hasMasks: true, picture: plain.Texture), false);
        plain.Bind();
        return isCurrent;
    }

    /// <summary>There were masks since the window got its size.</summary>
    public bool HasRoomForMasks => masked != null;

    /// <summary>Draws into the same picture, from now on with room for masks, or without again.</summary>
    public void UseMasks(bool on) => (on ? masked! : plain!).Bind();

    /// <summary>The next frame goes straight into the window.</summary>
    public void Skip()
    {
        isCurrent = false;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    /// <summary>Copies it into the window, which is then drawn on.</summary>
    public void Show()
    {
        isCurrent = true;
        plain!.CopyToWindow();
        gl.Enable(EnableCap.ScissorTest);
    }

    /// <summary>The same for a window that holds the frame before, and so lacks only these regions.</summary>
    public void Show(ReadOnlySpan<Box> regions, in GlPlacement here, in GlPlacement there)
    {
        isCurrent = true;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        foreach (var region in regions) plain!.Copy(region, here, there);
        gl.Enable(EnableCap.ScissorTest);
    }

    /// <summary>The first copy into the window takes a driver long, and so does making room for masks.</summary>
    public void WarmUp(Vector2 size)
    {
        Begin(size, needsMasks: true);
        Show();
        isCurrent = false;
    }

    public void Dispose()
    {
        masked?.Dispose();
        plain?.Dispose();
    }
}
