/*
 * Keeps one multicast delegate for each kind of input event, filled and emptied through static
 * methods that go to the shared manager. The touch, mouse and key code of the class invokes them
 * directly, so listeners run within that input step, in the order in which they were added, and
 * one that throws keeps the later ones from being told. A field without listeners is null, which
 * is why the callers use a conditional invoke.
 */
namespace GameFrame;

public delegate void OnTouchHandle(float x, float y);
public delegate void OnTouchDebugHandle(string text);
/// <summary>
/// The count equals the length of the list and is at least 2 whenever this is called.
/// </summary>
public delegate void OnMulTouchHandle(int count, List<MulTouchData> touches);
public delegate void OnMulTouchEndHandle();
/// <summary>
/// Comes from two sources: the change in distance between two fingers, divided by PinchStep, or the
/// turn of the mouse wheel as it is. It is never 0.
/// </summary>
public delegate void OnScaleHandle(float value);
public delegate void OnKeyHandle(Key key);
/// <summary>
/// Gets the manager's own list of pressed keys, not a copy: a listener must neither change it nor
/// count on it staying the same. It comes with key strokes, not with every frame.
/// </summary>
public delegate void OnKeyHoldHandle(List<Key> keys);

// Who wants to know. The first to come makes the manager; of a listener added twice each removal takes one.
public sealed partial class InputManager
{
    /// <summary>
    /// The order of end and click depends on the device: a finger tells the end first, a mouse the
    /// click.
    /// </summary>
    OnTouchHandle? onTouchBegin, onTouchHold, onTouchMove, onTouchEnd, onTouchClick;
    OnMulTouchHandle? onMulTouchHold, onMulTouchMove;
    OnMulTouchEndHandle? onMulTouchEnd;
    OnScaleHandle? onScale;
    OnKeyHandle? onKeyUp, onKeyDown;
    OnKeyHoldHandle? onKeyHold;

    public static void AddTouchBeginListener(OnTouchHandle listener) => Instance.onTouchBegin += listener;
    /// <summary>
    /// Finds a listener by method and target, so a lambda written out anew does not match and
    /// nothing is removed. Delegates are immutable: a removal during an event counts from the next
    /// one on.
    /// </summary>
    public static void RemoveTouchBeginListener(OnTouchHandle listener) => Instance.onTouchBegin -= listener;
    public static void AddTouchMoveListener(OnTouchHandle listener) => Instance.onTouchMove += listener;
    public static void RemoveTouchMoveListener(OnTouchHandle listener) => Instance.onTouchMove -= listener;
    public static void AddTouchHoldListener(OnTouchHandle listener) => Instance.onTouchHold += listener;
    public static void RemoveTouchHoldListener(OnTouchHandle listener) => Instance.onTouchHold -= listener;
    public static void AddTouchEndListener(OnTouchHandle listener) => Instance.onTouchEnd += listener;
    public static void RemoveTouchEndListener(OnTouchHandle listener) => Instance.onTouchEnd -= listener;
    public static void AddClickListener(OnTouchHandle listener) => Instance.onTouchClick += listener;
    public static void RemoveClickListener(OnTouchHandle listener) => Instance.onTouchClick -= listener;

    public static void AddMulTouchMoveListener(OnMulTouchHandle listener) => Instance.onMulTouchMove += listener;
    public static void RemoveMulTouchMoveListener(OnMulTouchHandle listener) => Instance.onMulTouchMove -= listener;
    public static void AddMulTouchHoldListener(OnMulTouchHandle listener) => Instance.onMulTouchHold += listener;
    public static void RemoveMulTouchHoldListener(OnMulTouchHandle listener) => Instance.onMulTouchHold -= listener;
    public static void AddMulTouchEndListener(OnMulTouchEndHandle listener) => Instance.onMulTouchEnd += listener;
    public static void RemoveMulTouchEndListener(OnMulTouchEndHandle listener) => Instance.onMulTouchEnd -= listener;
    public static void AddScaleListener(OnScaleHandle listener) => Instance.onScale += listener;
    public static void RemoveScaleListener(OnScaleHandle listener) => Instance.onScale -= listener;

    public static void AddKeyDownListener(OnKeyHandle listener) => Instance.onKeyDown += listener;
    public static void RemoveKeyDownListener(OnKeyHandle listener) => Instance.onKeyDown -= listener;
    public static void AddKeyUpListener(OnKeyHandle listener) => Instance.onKeyUp += listener;
    public static void RemoveKeyUpListener(OnKeyHandle listener) => Instance.onKeyUp -= listener;
    public static void AddKeyHoldListener(OnKeyHoldHandle listener) => Instance.onKeyHold += listener;
    public static void RemoveKeyHoldListener(OnKeyHoldHandle listener) => Instance.onKeyHold -= listener;

    // Nothing ever tells these; code may still ask for them.

    public static void AddTouchDebugListener(OnTouchDebugHandle listener) { }
    public static void RemoveTouchDebugListener(OnTouchDebugHandle listener) { }
    public static void AddMulTouchBeginListener(OnMulTouchHandle listener) { }
    public static void RemoveMulTouchBeginListener(OnMulTouchHandle listener) { }

    /// <summary>Forgets all listeners.</summary>
    public void Shutdown()
    {
        // Drops the references to the listeners' objects as well. The manager itself stays and can
        // take new listeners.
        onTouchBegin = onTouchHold = onTouchMove = onTouchEnd = onTouchClick = null;
        (onMulTouchHold, onMulTouchMove, onMulTouchEnd, onScale) = (null, null, null, null);
        (onKeyUp, onKeyDown, onKeyHold) = (null, null, null);
    }

    /// <summary>At the end of the framework; one that nobody ever asked for stays unmade.</summary>
    internal static void ShutdownAll()
    {
        // Looks at the slot, because going through Instance would make a manager only to empty it.
        if (instance.Exists()) instance.Shutdown();
    }
}
