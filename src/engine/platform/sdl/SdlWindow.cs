using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Awning;

/// <summary>
/// What a window is opened with. The size is that of its inside on a usual screen: on one with finer dots it takes more of them, and a
/// small screen makes it smaller.
/// </summary>
public sealed record WindowSetup(string Title, int Width, int Height)
{
    public Texture? Icon { get; init; }

    /// <summary>Where the size is kept that the player gives it; none forgets it.</summary>
    public string? SizeFile { get; init; }

    /// <summary>Off for tests and tools: the same drawing, without a display.</summary>
    public bool Visible { get; init; } = true;
}

/// <summary>The system's window with its drawing context, through SDL. Nothing outside this folder knows of it.</summary>
public sealed unsafe class SdlWindow : IWindow, IGraphicsContext
{
    /// <summary>Below this the game can't be read any more.</summary>
    const int SmallestWidth = 270, SmallestHeight = 480;

    /// <summary>Seconds after which a resting picture is shown again all the same.</summary>
    const double Refresh = 0.5;

    /// <summary>Seconds in which the system may still fit a new window to the screen.</summary>
    const double Settling = 1;

    readonly SdlVideo video;
    readonly PartialSwap? partial;
    readonly List<Box> changed = [];
    readonly string? sizeFile;
    readonly bool isSeen;
    bool typing, isStale = true, isHidden, isPartial, holdsPicture;
    long shownAt, openedAt;
    Vector2 openedSize;

    public SdlWindow(WindowSetup setup)
    {
        if (setup.Visible) MemoryTrimmer.PrepareForDriver();
        video = SdlVideo.Open(setup);
        sizeFile = setup.SizeFile;
        if (setup.Visible) openedSize = WindowSize.For(setup);
        isHidden = isSeen = setup.Visible;
        partial = isSeen ? PartialSwap.Find() : null;
        if (setup.Visible) SDL_SetWindowMinimumSize(video.Window, SmallestWidth, SmallestHeight);
        if (setup.Icon is { } icon) SetIcon(icon);
        SDL_DisableScreenSaver();
        // The loop keeps its own pace; where the screen paces too, there is no tearing.
        SDL_GL_SetSwapInterval(setup.Visible ? 1 : 0);
    }

    /// <summary>Draws without a display, for tests and tools.</summary>
    public static SdlWindow Offscreen(int width, int height) => new(new WindowSetup("", width, height) { Visible = false });

    public Vector2 PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(video.Window, &width, &height);
            return new Vector2(width, height);
        }
    }

    public bool IsMinimized => (SDL_GetWindowFlags(video.Window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    /// <summary>Some systems take a moment for it.</summary>
    public bool IsFullScreen
    {
        get => WindowSize.IsFull(video.Window);
        set => SDL_SetWindowFullscreen(video.Window, value);
    }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool OpenPage(string address) => SDL_OpenURL(address);

    public ScreenFacts Facts => SdlFacts.Read(video.Window, PixelSize);

    public void Poll(List<InputEvent> into)
    {
        if (X11Errors.IsGone)
        {
            Engine.Current.EndWithoutWindow();
            return;
        }
        var density = SDL_GetWindowPixelDensity(video.Window);
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            isStale |= e.type is >= (uint)SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= (uint)SDL_EventType.SDL_EVENT_WINDOW_LAST;
            if (SdlEvents.AsksForFullScreen(e)) IsFullScreen = !IsFullScreen;
            else if (SdlEvents.Translate(e, density > 0 ? density : 1) is { } known)
            {
                KeepLit(known.Kind);
                into.Add(known);
            }
        }
    }

    /// <summary>The screen stays on while the player looks at the game. What lies in the taskbar doesn't need it.</summary>
    static void KeepLit(InputKind news)
    {
        if (news is InputKind.FocusGained) SDL_DisableScreenSaver();
        else if (news is InputKind.FocusLost) SDL_EnableScreenSaver();
    }

    public bool NeedsPicture => isStale || Stopwatch.GetElapsedTime(shownAt).TotalSeconds > Refresh;

    public void Present()
    {
        // It opens with its first picture: until then it would be a black hole on the player's screen.
        if (isHidden)
        {
            SDL_ShowWindow(video.Window);
            openedAt = Stopwatch.GetTimestamp();
        }
        var isEnough = isPartial && partial != null && !NeedsPicture;
        isPartial = false;
        // Only a swap may lose what was drawn into, and nobody looks at a window that isn't seen.
        holdsPicture = isEnough || !isSeen;
        if (isEnough)
        {
            partial!.Show(changed);
            return;
        }
        (isHidden, isStale, shownAt) = (false, false, Stopwatch.GetTimestamp());
        if (isSeen) SDL_GL_SwapWindow(video.Window);
        if (Stopwatch.GetElapsedTime(openedAt, shownAt).TotalSeconds < Settling && !IsFullScreen) openedSize = WindowSize.Of(video.Window);
    }

    public void Rest(double seconds)
    {
        if (seconds > 0) SDL_DelayNS((ulong)(seconds * 1e9));
    }

    public bool SleepMinimized()
    {
        // Events stay in the queue: the next frame reads them, so that the game hears of its return. To wait for one would not do:
        // with another in the queue that returns at once, and fetches nothing.
        SDL_PumpEvents();
        if (!IsMinimized || SDL_HasEvent(SDL_EventType.SDL_EVENT_QUIT)
            || SDL_HasEvent(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED)
            || SDL_HasEvent(SDL_EventType.SDL_EVENT_WINDOW_RESTORED)) return false;
        // The loss of focus may still wait in the queue.
        SDL_EnableScreenSaver();
        Rest(.05);
        return true;
    }

    public void SetTextInput(bool on, Box area)
    {
        if (on)
        {
            var density = SDL_GetWindowPixelDensity(video.Window);
            var (at, size) = (area.Min / density, area.Size / density);
            var place = new SDL_Rect { x = (int)at.X, y = (int)at.Y, w = (int)size.X, h = (int)size.Y };
            SDL_SetTextInputArea(video.Window, &place, 0);
        }
        if (on == typing) return;
        typing = on;
        if (on) SDL_StartTextInput(video.Window);
        else SDL_StopTextInput(video.Window);
    }

    /// <summary>From any thread: in front of all others, and out of the taskbar.</summary>
    public void ComeForward()
    {
        if (video.Window != null) SDL_RunOnMainThread(&Raise, (nint)video.Window, wait_complete: false);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Raise(nint window)
    {
        // What was never minimized may fill the screen and shall go on doing so.
        if ((SDL_GetWindowFlags((SDL_Window*)window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            SDL_RestoreWindow((SDL_Window*)window);
        SDL_RaiseWindow((SDL_Window*)window);
    }

    nint IGraphicsContext.Function(string name) => SDL_GL_GetProcAddress(name);
    // Any event of the window may have cost it what was drawn: two quick changes of its size leave it as large as before, and empty.
    bool IGraphicsContext.HoldsPicture => holdsPicture && !NeedsPicture;

    void IGraphicsContext.NoteChanges(ReadOnlySpan<Box> parts)
    {
        isPartial = true;
        changed.Clear();
        changed.AddRange(parts);
    }

    ISharedContext? IGraphicsContext.Share() => SdlSharedContext.Open(video.Window);

    public void SetIcon(Texture icon)
    {
        // The system wants the top row first.
        var rows = new byte[icon.Pixels.Length];
        var row = icon.Width * 4;
        for (var y = 0; y < icon.Height; y++) icon.Pixels.Slice(y * row, row).CopyTo(rows.AsSpan((icon.Height - 1 - y) * row));
        fixed (byte* pixels = rows)
        {
            const SDL_PixelFormat Format = SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888;
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, Format, (nint)pixels, row);
            SDL_SetWindowIcon(video.Window, surface);
            SDL_DestroySurface(surface);
        }
        icon.DropPixels();
    }

    public void Dispose()
    {
        if (video.Window != null && sizeFile != null) WindowSize.Keep(video.Window, openedSize, sizeFile);
        video.Dispose();
    }
}
