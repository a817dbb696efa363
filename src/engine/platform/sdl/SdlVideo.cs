using SDL;
using static SDL.SDL3;

namespace Awning;

/// <summary>A window with a working drawing context, on the first video driver that gives both.</summary>
sealed unsafe class SdlVideo : IDisposable
{
    /// <summary>Drivers that open, but show nothing on a desktop. They are used only when asked for by name.</summary>
    static readonly string[] Blind = ["offscreen", "dummy", "evdev", "kmsdrm", "openvr", "vivante"];

    /// <summary>
    /// Threads of a driver that draws in software. By itself it takes one a core, and wakes them all for every badge that pulses; more
    /// than these make no picture quicker.
    /// </summary>
    const int MostThreads = 4;

    readonly SDL_GLContextState* context;

    SdlVideo(SDL_Window* window, SDL_GLContextState* context)
    {
        Window = window;
        this.context = context;
    }

    public SDL_Window* Window { get; private set; }

    public static SdlVideo Open(WindowSetup setup)
    {
        // With the newer input extension of X11 a quick click arrives twice under some window managers.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        // Whoever has set it himself keeps it.
        if (Environment.ProcessorCount > MostThreads) _ = SDL_setenv_unsafe("LP_NUM_THREADS", $"{MostThreads}", 0);
        List<string> failures = [];
        foreach (var driver in Drivers(setup.Visible))
        {
            if (driver == "") SDL_ResetHint("SDL_VIDEO_DRIVER");
            else SDL_SetHintWithPriority("SDL_VIDEO_DRIVER", driver, SDL_HintPriority.SDL_HINT_OVERRIDE);
            if (Try(setup, out var failure) is { } opened) return opened;
            failures.Add(driver == "" ? failure : $"{driver}: {failure}");
        }
        throw new GraphicsException($"No window could be opened. {string.Join("; ", failures)}");
    }

    /// <summary>First the system's own choice, or the one named in its environment; then all others.</summary>
    static IEnumerable<string> Drivers(bool visible)
    {
        if (!visible) yield return "offscreen";
        yield return "";
        for (var i = 0; i < SDL_GetNumVideoDrivers(); i++)
            if (SDL_GetVideoDriver(i) is { } name && !Blind.Contains(name)) yield return name;
    }

    static SdlVideo? Try(WindowSetup setup, out string failure)
    {
        failure = "";
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            var driver = SDL_GetCurrentVideoDriver();
            var window = OpenWindow(setup);
            var context = window == null ? null : SDL_GL_CreateContext(window);
            if (context != null)
            {
                Log.Info($"Video driver: {driver}.");
                X11Errors.Watch(driver);
                return new SdlVideo(window, context);
            }
            failure = SDL_GetError() ?? "";
            Log.Warning($"Video driver {driver} gives no window to draw in: {failure}");
            if (window != null) SDL_DestroyWindow(window);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            return null;
        }
        failure = SDL_GetError() ?? "";
        return null;
    }

    static SDL_Window* OpenWindow(WindowSetup setup)
    {
        foreach (var (attribute, value) in (ReadOnlySpan<(SDL_GLAttr, int)>)
        [
            (SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3), (SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3),
            (SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE),
            (SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG),
            // The renderer brings both where it needs them; a window with them is much slower to draw in software.
            (SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0), (SDL_GLAttr.SDL_GL_STENCIL_SIZE, 0), (SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1),
        ])
        {
            SDL_GL_SetAttribute(attribute, value);
        }
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (setup.Visible) flags |= SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (setup.Visible && WindowSize.Kept.Read(setup.SizeFile).IsFull) flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        var size = setup.Visible ? WindowSize.For(setup) : new Vector2(setup.Width, setup.Height);
        return SDL_CreateWindow(setup.Title, (int)size.X, (int)size.Y, flags);
    }

    public void Dispose()
    {
        if (Window == null) return;
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(Window);
        Window = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
