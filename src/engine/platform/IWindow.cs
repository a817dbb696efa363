namespace Awning;

/// <summary>The door to the system's window.</summary>
public interface IWindow : IDisposable
{
    /// <summary>Size of what is drawn into, in real pixels.</summary>
    Vector2 PixelSize { get; }

    /// <summary>Adds everything that happened since the last call.</summary>
    void Poll(List<InputEvent> into);

    /// <summary>Shows what was drawn.</summary>
    void Present();

    /// <summary>
    /// Its content may be lost, because it was covered, resized or moved: what was drawn has to be drawn again.
    /// </summary>
    bool NeedsPicture => true;

    /// <summary>Over everything else, without title and borders. Where nobody sees a window it stays as it is.</summary>
    bool IsFullScreen { get => false; set { } }

    /// <summary>Sleeps exactly this long, without keeping a core busy.</summary>
    void Rest(double seconds);

    /// <summary>
    /// Sleeps for a moment as long as it is minimized; false as soon as it comes back or is to be closed.
    /// </summary>
    bool SleepMinimized();

    /// <summary>
    /// While on, typed text and compositions arrive as events; the area, in window pixels, is where the system shows its list.
    /// </summary>
    void SetTextInput(bool on, Box area);
    string Clipboard { get; set; }

    /// <summary>In the system's browser; false when there is none. See <see cref="Browser"/>.</summary>
    bool OpenPage(string address) => false;

    /// <summary>About the display, for the developer console.</summary>
    ScreenFacts Facts => new() { Size = PixelSize };
}

/// <summary>Where a renderer finds the functions of the graphics driver.</summary>
interface IGraphicsContext
{
    nint Function(string name);

    /// <summary>What is drawn into still holds the picture that was presented last.</summary>
    bool HoldsPicture { get; }

    /// <summary>
    /// The next picture differs from the last one only in these parts, in pixels from the lower left corner: no others have to be
    /// presented.
    /// </summary>
    void NoteChanges(ReadOnlySpan<Box> parts);

    /// <summary>None where the driver has only one context.</summary>
    ISharedContext? Share();
}

/// <summary>Draws on any thread, into textures that belong to the window's context too.</summary>
interface ISharedContext : IDisposable
{
    /// <summary>One caller at a time. False when there is nothing to draw with (any more).</summary>
    bool Use(Action draw);
}
