using SDL;
using static SDL.SDL3;

namespace Awning;

/// <summary>How large the window opens: as the player left it, else as the game wants it, but never larger than the screen.</summary>
static unsafe class WindowSize
{
    /// <summary>The system's title above the window. As much stays free below, for it opens in the middle.</summary>
    const float Title = 32;

    public static (int Width, int Height) For(WindowSetup setup)
    {
        var display = SDL_GetPrimaryDisplay();
        // Where sizes are counted in real pixels, this tells how many more a fine screen needs.
        var scale = SDL_GetDisplayContentScale(display);
        if (scale <= 0) scale = 1;
        var size = Read(setup.SizeFile) ?? new Vector2(setup.Width, setup.Height) * scale;
        SDL_Rect free;
        if (SDL_GetDisplayUsableBounds(display, &free)) size = Fit(size, new Vector2(free.w, free.h - 2 * Title * scale));
        return ((int)size.X, (int)size.Y);
    }

    /// <summary>Smaller if it has to be, in the same shape.</summary>
    internal static Vector2 Fit(Vector2 size, Vector2 room) => size * Math.Clamp(Math.Min(room.X / size.X, room.Y / size.Y), 0.1f, 1);

    static Vector2? Read(string? file)
    {
        try
        {
            return file != null && File.Exists(file) && File.ReadAllText(file).Split(' ') is [var width, var height]
                && int.TryParse(width, out var x) && int.TryParse(height, out var y) && x > 0 && y > 0
                ? new Vector2(x, y)
                : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return null; }
    }

    public static Vector2 Of(SDL_Window* window)
    {
        int width, height;
        return SDL_GetWindowSize(window, &width, &height) ? new Vector2(width, height) : default;
    }

    /// <summary>
    /// Only what the player has changed: a small screen makes the window smaller for today. One that fills the screen keeps what it had
    /// before.
    /// </summary>
    public static void Keep(SDL_Window* window, Vector2 opened, string file)
    {
        const SDL_WindowFlags Filling =
            SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;
        var size = Of(window);
        if ((SDL_GetWindowFlags(window) & Filling) != 0 || size == opened || size == default) return;
        try { File.WriteAllText(file, $"{size.X} {size.Y}"); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Warning(error.Message); }
    }
}
