using SDL;
using static SDL.SDL3;

namespace Awning;

/// <summary>
/// A second drawing context that shares its textures with the window's: a worker thread can fill some while a frame is drawn.
/// </summary>
sealed unsafe class SdlSharedContext : ISharedContext
{
    readonly Lock turn = new();
    readonly SDL_Window* window;
    SDL_GLContextState* context;

    SdlSharedContext(SDL_Window* window, SDL_GLContextState* context)
    {
        this.window = window;
        this.context = context;
    }

    /// <summary>Beside the context in use, which stays so. None where the driver has only one.</summary>
    public static SdlSharedContext? Open(SDL_Window* main)
    {
        var first = SDL_GL_GetCurrentContext();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 1);
        // A context needs a window, and the game's own is in use on the main thread.
        var window = SDL_CreateWindow("", 1, 1, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        var context = window == null ? null : SDL_GL_CreateContext(window);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 0);
        SDL_GL_MakeCurrent(main, first);
        if (context != null) return new SdlSharedContext(window, context);
        if (window != null) SDL_DestroyWindow(window);
        return null;
    }

    public bool Use(Action draw)
    {
        lock (turn)
        {
            if (context == null || !SDL_GL_MakeCurrent(window, context)) return false;
            try { draw(); }
            finally { SDL_GL_MakeCurrent(null, null); }
            return true;
        }
    }

    public void Dispose()
    {
        lock (turn)
        {
            if (context == null) return;
            SDL_GL_DestroyContext(context);
            SDL_DestroyWindow(window);
            context = null;
        }
    }
}
