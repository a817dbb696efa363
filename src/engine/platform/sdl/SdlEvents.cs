using System.Runtime.InteropServices;
using SDL;

namespace Awning;

/// <summary>From the system's events to the engine's; what nobody asks for is left out.</summary>
static unsafe class SdlEvents
{
    public static InputEvent? Translate(in SDL_Event e, float density) => (SDL_EventType)e.type switch
    {
        SDL_EventType.SDL_EVENT_MOUSE_MOTION =>
            new InputEvent(InputKind.PointerMoved, new Vector2(e.motion.x, e.motion.y) * density),
        SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE => new InputEvent(InputKind.PointerLeft),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN => Button(InputKind.PointerPressed, e.button, density),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP => Button(InputKind.PointerReleased, e.button, density),
        SDL_EventType.SDL_EVENT_MOUSE_WHEEL => Wheel(e.wheel, density),
        SDL_EventType.SDL_EVENT_KEY_DOWN => new InputEvent(InputKind.KeyDown, Key: KeyOf(e.key.key), Repeat: e.key.repeat),
        SDL_EventType.SDL_EVENT_KEY_UP => new InputEvent(InputKind.KeyUp, Key: KeyOf(e.key.key)),
        SDL_EventType.SDL_EVENT_TEXT_INPUT => new InputEvent(InputKind.Text, Text: Text(e.text.text)),
        SDL_EventType.SDL_EVENT_TEXT_EDITING => new InputEvent(InputKind.Composition, Text: Text(e.edit.text)),
        SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED => new InputEvent(InputKind.FocusGained),
        SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST => new InputEvent(InputKind.FocusLost),
        SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED => new InputEvent(InputKind.Minimized),
        // A window that filled the screen before it was minimized comes back with the second.
        SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED => new InputEvent(InputKind.Restored),
        SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED =>
            new InputEvent(InputKind.Resized, new Vector2(e.window.data1, e.window.data2)),
        SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED or SDL_EventType.SDL_EVENT_QUIT => new InputEvent(InputKind.CloseAsked),
        _ => null,
    };

    /// <summary>By the keys that players know from other games.</summary>
    public static bool AsksForFullScreen(in SDL_Event e) =>
        (SDL_EventType)e.type == SDL_EventType.SDL_EVENT_KEY_DOWN && !e.key.repeat && (e.key.key == SDL_Keycode.SDLK_F11
            || e.key.key == SDL_Keycode.SDLK_RETURN && (e.key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    static InputEvent? Button(InputKind kind, SDL_MouseButtonEvent e, float density)
    {
        int? button = e.button switch { 1 => 0, 2 => 2, 3 => 1, _ => null };
        return button == null ? null : new InputEvent(kind, new Vector2(e.x, e.y) * density, button.Value);
    }

    static InputEvent Wheel(SDL_MouseWheelEvent e, float density)
    {
        var away = e.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -e.y : e.y;
        return new InputEvent(InputKind.Wheel, new Vector2(e.mouse_x, e.mouse_y) * density, Amount: away);
    }

    static string Text(byte* utf8) => Marshal.PtrToStringUTF8((nint)utf8) ?? "";

    /// <summary>Letters and digits are named by their own character; the rest by this list.</summary>
    static Key KeyOf(SDL_Keycode code) => code switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(code - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.D0 + (int)(code - SDL_Keycode.SDLK_0),
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(code - SDL_Keycode.SDLK_F1),
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
        SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL => Key.Control,
        SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => Key.Alt,
        SDL_Keycode.SDLK_LGUI or SDL_Keycode.SDLK_RGUI => Key.Command,
        _ => Key.Other,
    };
}
