using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// The order of a pixel's bytes in every picture here. Cards keep them so anyway, and a driver that draws in software has a way
/// of its own for it, which takes a third of the time.
/// </summary>
static class GlPixels
{
    public const PixelFormat Format = PixelFormat.Bgra;
    public const PixelType Type = PixelType.UnsignedInt8888Rev;

    /// <summary>Room for the texture that is bound. Only an internal format without a size lets the driver follow ours.</summary>
    /// <param name="hasMipmaps">Smaller copies will come. The driver judges by the filter whether to make room for them too.</param>
    public static unsafe void Allocate(GL gl, int width, int height, bool hasMipmaps = false)
    {
        var filter = hasMipmaps ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)filter);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba, (uint)width, (uint)height, 0, Format, Type, null);
    }

    /// <summary>A whole level of the texture that is bound; the first has its room already.</summary>
    public static unsafe void Send(GL gl, int level, int width, int height, byte[] pixels)
    {
        var (w, h) = ((uint)width, (uint)height);
        fixed (byte* p = pixels)
        {
            if (level == 0) gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, w, h, Format, Type, p);
            else gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba, w, h, 0, Format, Type, p);
        }
    }
}
