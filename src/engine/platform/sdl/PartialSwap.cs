using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Awning;

/// <summary>
/// Shows parts of a window's picture alone. A driver that draws in software hands every pixel to the X server, which copies it once
/// more: for a badge that pulses that would be nearly all there is to do.
/// </summary>
sealed unsafe partial class PartialSwap
{
    const string Extension = "GLX_MESA_copy_sub_buffer";

    /// <summary>Each part is a round trip to the server, so many small ones go as one.</summary>
    const int Most = 8;

    static readonly string[] Software = ["llvmpipe", "softpipe"];

    readonly delegate* unmanaged[Cdecl]<nint, nint, int, int, int, int, void> copy;
    readonly nint display, drawable;

    PartialSwap(nint display, nint drawable)
    {
        (this.display, this.drawable) = (display, drawable);
        copy = (delegate* unmanaged[Cdecl]<nint, nint, int, int, int, int, void>)SDL_GL_GetProcAddress("glXCopySubBufferMESA");
    }

    /// <summary>For the context in use; none where a graphics card shows the picture, which costs it nothing.</summary>
    public static PartialSwap? Find()
    {
        if (SDL_GetCurrentVideoDriver() != "x11" || SDL_EGL_GetCurrentDisplay() != 0 || !IsSoftware()) return null;
        var display = ((delegate* unmanaged[Cdecl]<nint>)SDL_GL_GetProcAddress("glXGetCurrentDisplay"))();
        var drawable = ((delegate* unmanaged[Cdecl]<nint>)SDL_GL_GetProcAddress("glXGetCurrentDrawable"))();
        if (display == 0 || drawable == 0) return null;
        var known = ((delegate* unmanaged[Cdecl]<nint, int, nint>)SDL_GL_GetProcAddress("glXQueryExtensionsString"))(
            display, XDefaultScreen(display));
        return Marshal.PtrToStringUTF8(known)?.Contains(Extension) == true ? new PartialSwap(display, drawable) : null;
    }

    static bool IsSoftware()
    {
        const uint Renderer = 0x1F01;
        var name = Marshal.PtrToStringUTF8(((delegate* unmanaged[Cdecl]<uint, nint>)SDL_GL_GetProcAddress("glGetString"))(Renderer));
        return Software.Any(driver => name?.StartsWith(driver) == true);
    }

    /// <summary>In pixels from the lower left corner. What is drawn into keeps its picture.</summary>
    public void Show(List<Box> parts)
    {
        if (parts.Count > Most)
        {
            var all = parts[0];
            foreach (var part in parts) all = all.Around(part);
            Show(all);
            return;
        }
        foreach (var part in parts) Show(part);
    }

    void Show(Box part) =>
        copy(display, drawable, (int)part.Min.X, (int)part.Min.Y, (int)part.Width, (int)part.Height);

    [LibraryImport("libX11.so.6")]
    private static partial int XDefaultScreen(nint display);
}
