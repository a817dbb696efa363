using SDL;
using static SDL.SDL3;

namespace Awning;

/// <summary>Asks the system about the display that the window is on.</summary>
static unsafe class SdlFacts
{
    public static ScreenFacts Read(SDL_Window* window, Vector2 size)
    {
        var display = SDL_GetDisplayForWindow(window);
        var current = SDL_GetCurrentDisplayMode(display);
        var scale = SDL_GetDisplayContentScale(display);
        return new ScreenFacts
        {
            Size = size,
            Current = current == null ? null : ModeOf(*current),
            Modes = ModesOf(display),
            // The system tells how much larger than at 96 dots an inch things are to be.
            Dpi = scale > 0 ? scale * 96 : null,
            IsFullScreen = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0,
            SleepTimeout = SDL_ScreenSaverEnabled() ? -2 : -1,
            CursorVisible = SDL_CursorVisible(),
        };
    }

    static List<ScreenFacts.Mode> ModesOf(SDL_DisplayID display)
    {
        var found = new List<ScreenFacts.Mode>();
        using var modes = SDL_GetFullscreenDisplayModes(display);
        for (var i = 0; i < modes?.Count; i++) found.Add(ModeOf(modes[i]));
        return found;
    }

    static ScreenFacts.Mode ModeOf(in SDL_DisplayMode mode) => new(mode.w, mode.h, (int)MathF.Round(mode.refresh_rate));
}
