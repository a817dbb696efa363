using static SDL.SDL3;

namespace Awning;

/// <summary>A message box of the system, for what has to be said when there is no window to say it in.</summary>
public static unsafe class MessageBox
{
    /// <summary>Waits until the player has read it. False when the system can't show any.</summary>
    public static bool Show(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
}

/// <summary>The computer can't draw the game. The message says why, for the log.</summary>
public sealed class GraphicsException(string message) : Exception(message);
