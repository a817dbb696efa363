using System.Collections.Concurrent;
using SDL;
using static SDL.SDL3;

namespace Awning;

/// <summary>
/// A second drawing context that shares its textures with the window's: a worker thread can fill some while a frame is drawn.
/// All that is done with it happens on one thread of its own. Drivers leave something behind in every thread that uses them, and one
/// that ends when the driver is gone already takes the program with it.
/// </summary>
sealed unsafe class SdlSharedContext : ISharedContext
{
    readonly BlockingCollection<Action> waiting = [];
    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly Thread thread;
    bool isUsable;

    SdlSharedContext(SDL_Window* window, SDL_GLContextState* context)
    {
        this.window = window;
        this.context = context;
        thread = new Thread(Work) { Name = "uploads", IsBackground = true };
        thread.Start();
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

    /// <summary>Returns when it is done. False after the end.</summary>
    public bool Use(Action draw)
    {
        var done = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        try { waiting.Add(() => Run(draw, done)); }
        catch (InvalidOperationException) { return false; }
        return done.Task.GetAwaiter().GetResult();
    }

    void Work()
    {
        isUsable = SDL_GL_MakeCurrent(window, context);
        foreach (var task in waiting.GetConsumingEnumerable()) task();
        if (isUsable) SDL_GL_MakeCurrent(null, null);
    }

    void Run(Action draw, TaskCompletionSource<bool> done)
    {
        try
        {
            if (isUsable) draw();
            done.SetResult(isUsable);
        }
        catch (Exception error) { done.SetException(error); }
    }

    public void Dispose()
    {
        if (waiting.IsAddingCompleted) return;
        waiting.CompleteAdding();
        thread.Join();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
    }
}
