using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// What the player does, fixed for the length of a frame. The mouse counts as one touch while its left button is down.
/// Positions are game pixels from the lower left corner of the game's screen.
/// </summary>
public sealed partial class Input
{
    readonly Engine engine;
    readonly List<InputEvent> waiting = [], events = [];
    readonly Touch[] touches = new Touch[1];
    readonly WindowState window;
    Vector2 pixel = new(-1);
    string clipboard = "";
    bool isGone = true, hasTurned;

    internal Input(Engine engine)
    {
        this.engine = engine;
        window = new WindowState(engine);
    }

    public Keyboard Keyboard { get; } = new();

    /// <summary>Beyond the edges while the mouse is beside the game's screen; a press never leaves it.</summary>
    public Vector2 Position { get; private set; } = new(-1);
    public Vector2 Movement { get; private set; }

    /// <summary>The left button went down in this frame, or the finger.</summary>
    public bool IsPressed { get; private set; }
    public bool IsHeld { get; private set; }
    public bool IsReleased { get; private set; }

    /// <summary>The release came from outside, by a lost focus: it ends a drag but is no click.</summary>
    public bool IsInterrupted { get; private set; }

    /// <summary>One from the frame of the press to that of the release.</summary>
    public ReadOnlySpan<Touch> Touches => touches.AsSpan(0, IsHeld || IsReleased ? 1 : 0);

    /// <summary>Whether there is a pointer over the game's screen.</summary>
    public bool IsOverScreen => IsHeld || IsReleased || !isGone && engine.Screen.Contains(Position);

    /// <summary>Turns of the wheel, away from the user positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>By name: "Mouse ScrollWheel" is the only one.</summary>
    public float Axis(string name) => name == "Mouse ScrollWheel" ? Wheel : 0;

    /// <summary>That of the system; without window one of its own.</summary>
    public string Clipboard
    {
        get => engine.Window?.Clipboard ?? clipboard;
        set
        {
            if (engine.Window is { } system) system.Clipboard = value;
            else clipboard = value;
        }
    }

    public bool HasFocus => window.HasFocus;

    /// <summary>The window is minimized: no frames until it is back.</summary>
    public bool IsPaused => window.IsPaused;

    /// <summary>Asked before the game is.</summary>
    public IInputFront? Front { get; set; }

    /// <summary>Everything that happened, as it came, in this frame.</summary>
    public ReadOnlySpan<InputEvent> Events => CollectionsMarshal.AsSpan(events);

    /// <summary>Adds to what the next frame will find.</summary>
    public void Push(InputEvent e) => waiting.Add(e);

    /// <summary>False while the window is minimized: then there is no frame to run.</summary>
    internal bool IsAwake()
    {
        if (!IsPaused) return true;
        engine.Window?.Poll(waiting);
        foreach (var e in waiting)
            if (e.Kind is InputKind.Restored or InputKind.CloseAsked) return true;
        return false;
    }

    internal void Begin()
    {
        engine.Window?.Poll(waiting);
        IsPressed = IsReleased = IsInterrupted = hasTurned = false;
        Wheel = 0;
        Keyboard.Begin();
        var count = 0;
        while (count < waiting.Count && Take(waiting[count])) events.Add(waiting[count++]);
        waiting.RemoveRange(0, count);
        Place();
        window.Tell();
    }

    internal void End() => events.Clear();

    /// <summary>
    /// False when the event has to wait for the next frame: one frame sees one press or one release, where it happened,
    /// so that a click shorter than a frame is still a press and then a release.
    /// </summary>
    bool Take(in InputEvent e)
    {
        switch (e.Kind)
        {
            case InputKind.PointerMoved or InputKind.PointerPressed or InputKind.PointerReleased
                or InputKind.FocusLost or InputKind.Minimized when hasTurned:
                return false;
            case InputKind.PointerMoved or InputKind.PointerPressed or InputKind.PointerReleased:
                (pixel, isGone) = (e.At, false);
                if (e.Kind != InputKind.PointerMoved && e.Button == 0) Turn(e.Kind == InputKind.PointerPressed);
                break;
            case InputKind.PointerLeft:
                isGone = true;
                break;
            case InputKind.Wheel:
                if (Front?.Covers(engine.Screen.FromWindow(pixel)) != true) Wheel += e.Amount;
                break;
            case InputKind.KeyDown or InputKind.KeyUp or InputKind.Text or InputKind.Composition:
                Keyboard.Take(e, isForGame: Front?.TakesKeys != true);
                break;
            case InputKind.FocusLost or InputKind.Minimized:
                IsInterrupted = IsHeld;
                Turn(down: false);
                Keyboard.ReleaseAll();
                break;
        }
        window.Take(e.Kind);
        return true;
    }

    void Turn(bool down)
    {
        if (down)
        {
            var at = engine.Screen.FromWindow(pixel);
            if (IsHeld || !engine.Screen.Contains(at) || Front?.Covers(at) == true) return;
            IsHeld = IsPressed = hasTurned = true;
        }
        else if (IsHeld)
        {
            IsHeld = false;
            IsReleased = hasTurned = true;
        }
    }

    void Place()
    {
        var at = engine.Screen.FromWindow(pixel);
        if (IsHeld || IsReleased) at = engine.Screen.Clamp(at);
        Movement = at - Position;
        Position = at;
        var phase = IsPressed ? TouchPhase.Began
            : IsInterrupted ? TouchPhase.Canceled
            : IsReleased ? TouchPhase.Ended
            : Movement != Vector2.Zero ? TouchPhase.Moved
            : TouchPhase.Stationary;
        touches[0] = new Touch(at, Movement, phase);
    }
}
