namespace GameFrame;

/// <summary>
/// Tells the play field about presses, moves, clicks, pinches and keys, wherever they are. Whoever must not answer to those on
/// the interface asks <see cref="Utils.IsClickOnUI"/>.
/// </summary>
public sealed partial class InputManager : Component, IEachFrame, IKeyHandler
{
    /// <summary>Let go nearer than this to where it began, a press was a click. In game pixels.</summary>
    public const int MoveStep = 50;

    static readonly bool IsTouchScreen = OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();

    static ref InputManager? instance => ref RunningGame.Slot<InputManager>();

    readonly List<Key> pressedKeys = [];
    Vector2 current, touchBeginPosition;

    public static InputManager Instance => Persistent.Need(ref instance, "InputManager");

    public float MouseX => current.X;
    public float MouseY => current.Y;

    /// <summary>Fingers in the last frame that had any.</summary>
    public int MulTouchLen { get; private set; }

    public Key currentKey { get; private set; }

    public void EachFrame() => CheckTouch();

    public void CheckTouch()
    {
        if (IsTouchScreen) GetTouchInput();
        else FollowMouse();
    }

    void FollowMouse()
    {
        var input = Engine.Input;
        if (input.IsPressed)
        {
            current = touchBeginPosition = input.Position;
            onTouchBegin?.Invoke(MouseX, MouseY);
        }
        else if (input.IsReleased)
        {
            current = input.Position;
            if (IsClick && !input.IsInterrupted) onTouchClick?.Invoke(MouseX, MouseY);
            onTouchEnd?.Invoke(MouseX, MouseY);
        }
        else if (input.IsHeld) Move(input.Position);
        if (input.Axis("Mouse ScrollWheel") is var turned && turned != 0) onScale?.Invoke(turned);
    }

    void Move(Vector2 to)
    {
        var moved = to != current;
        current = to;
        if (moved) onTouchMove?.Invoke(MouseX, MouseY);
        else onTouchHold?.Invoke(MouseX, MouseY);
    }

    bool IsClick => Vector2.Distance(touchBeginPosition, current) < MoveStep;

    /// <summary>A key that is held repeats as a hold only.</summary>
    public void OnKey(KeyStroke stroke)
    {
        if (stroke.Key == Key.None) return;
        currentKey = stroke.Key;
        if (!stroke.IsDown)
        {
            pressedKeys.Remove(stroke.Key);
            onKeyUp?.Invoke(stroke.Key);
        }
        else if (!pressedKeys.Contains(stroke.Key))
        {
            pressedKeys.Add(stroke.Key);
            onKeyDown?.Invoke(stroke.Key);
        }
        if (pressedKeys.Count > 0) onKeyHold?.Invoke(pressedKeys);
    }
}
