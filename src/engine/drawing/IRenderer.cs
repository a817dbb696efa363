namespace Awning;

/// <summary>
/// The door to the graphics card. It is handed the finished draw list; nothing above it knows of drawing calls.
/// </summary>
public interface IRenderer : IDisposable
{
    /// <summary>Draws into the game's area of the window, or into a picture of that size without one.</summary>
    void Draw(DrawList list, Screen screen);

    /// <summary>
    /// Sends a texture to the graphics card on a worker thread, before it is first drawn: a large one takes longer than a frame has.
    /// </summary>
    void UploadAhead(Texture texture) { }

    /// <summary>The picture drawn last still shows exactly this, so that nothing has to be done.</summary>
    bool Shows(DrawList list, Screen screen) => false;

    /// <summary>How soon the next picture has to follow the last one, even if nothing but decoration moves in the scene.</summary>
    Pace Pace => Pace.Slow;

    /// <summary>Draws plain pictures over that, for the developer console.</summary>
    void DrawOver(DrawList list, Screen screen) { }

    /// <summary>About the driver, for the developer console.</summary>
    GraphicsFacts Facts => new();
}
