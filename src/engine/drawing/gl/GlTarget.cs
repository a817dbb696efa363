using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// A render target: a framebuffer to draw into besides the window. It is a picture, or, for antialiasing, a multisampled one to
/// be copied into a picture.
/// </summary>
sealed class GlTarget : IDisposable
{
    readonly GL gl;
    readonly uint frame, color, depth;
    readonly bool hasOwnPicture;

    /// <param name="gl">Draws.</param>
    /// <param name="reserve">Has its memory, or makes it.</param>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="samples">For each pixel; none for a picture.</param>
    /// <param name="hasMasks">With room for masks.</param>
    /// <param name="picture">Of another target, to share it; 0 for one of its own.</param>
    public GlTarget(GL gl, GlReserve reserve, int width, int height, uint samples = 0, bool hasMasks = false, uint picture = 0)
    {
        this.gl = gl;
        (Width, Height) = (width, height);
        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        hasOwnPicture = picture == 0;
        color = hasOwnPicture ? reserve.Take(new TargetMemory(width, height, samples)) : picture;
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
            samples == 0 ? TextureTarget.Texture2D : TextureTarget.Texture2DMultisample, color, 0);
        if (samples > 0)
        {
            depth = reserve.Take(new TargetMemory(width, height, samples, InternalFormat.DepthComponent24));
            Attach(depth, FramebufferAttachment.DepthAttachment);
        }
        if (hasMasks)
        {
            depth = reserve.Take(new TargetMemory(width, height, samples, InternalFormat.Depth24Stencil8));
            Attach(depth, FramebufferAttachment.DepthStencilAttachment);
        }
        var state = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (state != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"No picture of {width} x {height} can be drawn into: {state}.");
        Clear();
    }

    public int Width { get; }
    public int Height { get; }
    public uint Texture => color;

    void Attach(uint buffer, FramebufferAttachment use) =>
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, use, RenderbufferTarget.Renderbuffer, buffer);

    public void Bind() => gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);

    public void Clear(Color color = default)
    {
        Bind();
        gl.Disable(EnableCap.ScissorTest);
        gl.ClearColor(color.R, color.G, color.B, color.A);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Copies a part of the game's area, as it lies here, to where it lies in what is drawn into.</summary>
    public void Copy(Box part, in GlPlacement here, in GlPlacement there)
    {
        // A scissor would keep the driver from simply moving the pixels.
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        var (from, to) = (here.Rows(part), there.Rows(part));
        var (left, right) = ((int)part.Min.X, (int)part.Max.X);
        gl.BlitFramebuffer(here.Left + left, from.Low, here.Left + right, from.High,
            there.Left + left, to.Low, there.Left + right, to.High, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
    }

    /// <summary>All of it into the window, which has its rows the other way round.</summary>
    public void CopyToWindow()
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.BlitFramebuffer(0, Height, Width, 0, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(frame);
        // Once: another thread may have a picture of that number by then.
        if (hasOwnPicture) gl.DeleteTexture(color);
        gl.DeleteRenderbuffer(depth);
    }
}
