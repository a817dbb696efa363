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
        var size = Kept.Read(setup.SizeFile)?.Size ?? new Vector2(setup.Width, setup.Height) * scale;
        SDL_Rect free;
        if (SDL_GetDisplayUsableBounds(display, &free)) size = Fit(size, new Vector2(free.w, free.h - 2 * Title * scale));
        return ((int)size.X, (int)size.Y);
    }

    /// <summary>Smaller if it has to be, in the same shape.</summary>
    internal static Vector2 Fit(Vector2 size, Vector2 room) => size * Math.Clamp(Math.Min(room.X / size.X, room.Y / size.Y), 0.1f, 1);

    /// <summary>What lies in the file: the size of the window, and a word when it filled the whole screen at the end.</summary>
    internal readonly record struct Kept(Vector2 Size, bool IsFull)
    {
        const string Full = "full";

        public static Kept? Read(string? file)
        {
            try
            {
                return file != null && File.Exists(file) && File.ReadAllText(file).Split(' ') is [var width, var height, .. var rest]
                    && int.TryParse(width, out var x) && int.TryParse(height, out var y) && x > 0 && y > 0
                    ? new Kept(new Vector2(x, y), rest is [Full])
                    : null;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return null; }
        }

        public void Write(string file)
        {
            try { File.WriteAllText(file, $"{Size.X} {Size.Y}" + (IsFull ? " " + Full : "")); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Warning(error.Message); }
        }
    }

    public static Vector2 Of(SDL_Window* window)
    {
        int width, height;
        return SDL_GetWindowSize(window, &width, &height) ? new Vector2(width, height) : default;
    }

    public static void Keep(SDL_Window* window, Vector2 opened, string file)
    {
        const SDL_WindowFlags Filling = SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;
        var flags = SDL_GetWindowFlags(window);
        var isFull = (flags & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        var size = (flags & Filling) != 0 || isFull ? default : Of(window);
        ToKeep(size, opened, isFull, Kept.Read(file))?.Write(file);
    }

    /// <summary>
    /// Only what the player has changed: a small screen makes the window smaller for today. One that fills the screen keeps what it had
    /// before.
    /// </summary>
    /// <param name="size">None while it fills the screen.</param>
    internal static Kept? ToKeep(Vector2 size, Vector2 opened, bool isFull, Kept? before)
    {
        if (size == default || size == opened) size = before?.Size ?? (isFull ? opened : default);
        var now = new Kept(size, isFull);
        return size == default || now == before ? null : now;
    }
}
