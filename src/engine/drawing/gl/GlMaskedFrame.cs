using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// Where frames with masks are drawn before the window shows them. The window itself has no bits for masks: without those, a
/// driver that draws in software takes less than half the time.
/// </summary>
sealed class GlMaskedFrame(GL gl) : IDisposable
{
    uint frame, picture, bits;
    int width, height;

    public void Begin(Vector2 size)
    {
        if ((width, height) != ((int)size.X, (int)size.Y)) Resize((int)size.X, (int)size.Y);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
    }

    /// <summary>Copies it into the window, which is then drawn on.</summary>
    public void Show()
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Enable(EnableCap.ScissorTest);
    }

    void Resize(int newWidth, int newHeight)
    {
        Dispose();
        (width, height) = (newWidth, newHeight);
        (frame, picture, bits) = (gl.GenFramebuffer(), gl.GenTexture(), gl.GenRenderbuffer());
        gl.BindTexture(TextureTarget.Texture2D, picture);
        GlPixels.Allocate(gl, width, height);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Nearest);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, bits);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)width, (uint)height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        const FramebufferTarget To = FramebufferTarget.Framebuffer;
        gl.FramebufferTexture2D(To, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, picture, 0);
        gl.FramebufferRenderbuffer(To, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, bits);
    }

    public void Dispose()
    {
        if (frame == 0) return;
        gl.DeleteFramebuffer(frame);
        gl.DeleteTexture(picture);
        gl.DeleteRenderbuffer(bits);
        frame = 0;
    }
}
