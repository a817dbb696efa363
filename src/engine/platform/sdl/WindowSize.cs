using SDL;
using static SDL.SDL3;

namespace Awning;

/// <summary>How large the window opens: as the player left it, else as the game wants it, but never larger than the screen.</summary>
static unsafe class WindowSize
{
    /// <summary>The system's title above the window. As much stays free below, for it opens in the middle.</summary>
    const float Title = 32;

    public static Vector2 For(WindowSetup setup)
    {
        var display = SDL_GetPrimaryDisplay();
        // Where sizes are counted in real pixels, this tells how many more a fine screen needs.
        var scale = SDL_GetDisplayContentScale(display);
        if (scale <= 0) scale = 1;
        var kept = Kept.Read(setup.SizeFile).Size;
        var size = kept != default ? kept : new Vector2(setup.Width, setup.Height) * scale;
        SDL_Rect free;
        if (SDL_GetDisplayUsableBounds(display, &free)) size = Fit(size, new Vector2(free.w, free.h - 2 * Title * scale));
        return new Vector2((int)size.X, (int)size.Y);
    }

    /// <summary>Smaller if it has to be, in the same shape.</summary>
    internal static Vector2 Fit(Vector2 size, Vector2 room) => size * Math.Clamp(Math.Min(room.X / size.X, room.Y / size.Y), 0.1f, 1);

    /// <summary>
    /// What lies in the file: the size that the player gave the window, none if he has left it as it was, and a word when the game filled the
    /// whole screen at the end.
    /// </summary>
    internal readonly record struct Kept(Vector2 Size, bool IsFull)
    {
        const string Full = "full";

        public static Kept Read(string? file)
        {
            try
            {
                var words = file != null && File.Exists(file) ? File.ReadAllText(file).Split(' ') : [];
                var size = words is [var width, var height, ..] && int.TryParse(width, out var x) && int.TryParse(height, out var y)
                    && x > 0 && y > 0 ? new Vector2(x, y) : default;
                return new Kept(size, words is [.., Full]);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return default; }
        }

        public void Write(string file)
        {
            var size = Size == default ? "" : $"{Size.X} {Size.Y} ";
            try { File.WriteAllText(file, (size + (IsFull ? Full : "")).Trim()); }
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
        var (isFull, before) = (IsFull(window), Kept.Read(file));
        var now = ToKeep((SDL_GetWindowFlags(window) & Filling) != 0 || isFull ? opened : Of(window), opened, isFull, before);
        if (now != before) now.Write(file);
    }

    /// <summary>
    /// Only what the player has changed: a small screen makes the window smaller for today. One that fills the screen keeps what it had
    /// before.
    /// </summary>
    internal static Kept ToKeep(Vector2 size, Vector2 opened, bool isFull, Kept before) =>
        new(size == opened || size == default ? before.Size : size, isFull);

    public static bool IsFull(SDL_Window* window) => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
}
