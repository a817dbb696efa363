namespace GameFrame;

/// <summary>Gets what was handed over with the binding, and what the pointer did.</summary>
public delegate void PointerDataArgDelegate(object? arg, PointerEvent e);

/// <summary>
/// Hands on what the pointer does to its node, one handler for each kind. Windows bind through <see cref="UIExtension"/>.
/// </summary>
public sealed class EventListener : Component, IPressHandler, IHoverHandler, IClickHandler, ISelectHandler
{
    public delegate void PointerDataDelegate(PointerEvent e);
    public delegate void BaseDataDelegate(Node selected);
    public delegate void AxisDataDelegate(Vector2 direction);

    public PointerDataDelegate? onClick, onDown, onEnter, onExit, onUp;
    public BaseDataDelegate? onSelect, onUpdateSelect;

    /// <summary>Told of arrow keys while it is selected, with a step in their direction.</summary>
    public AxisDataDelegate? onMove;

    public static EventListener Get(Node node) => node.Need<EventListener>();
    public static EventListener Get(Component part) => Get(part.Node);

    public void OnEnter(PointerEvent e) => onEnter?.Invoke(e);
    public void OnExit(PointerEvent e) => onExit?.Invoke(e);
    public void OnPress(PointerEvent e) => onDown?.Invoke(e);
    public void OnRelease(PointerEvent e) => onUp?.Invoke(e);
    public void OnClick(PointerEvent e) => onClick?.Invoke(e);
    public void OnSelect() => onSelect?.Invoke(Node);

    public void WhileSelected()
    {
        onUpdateSelect?.Invoke(Node);
        if (onMove == null) return;
        foreach (var stroke in Engine.Input.Keyboard.Strokes)
            if (stroke.IsDown && DirectionOf(stroke.Key) is { } direction) onMove(direction);
    }

    static Vector2? DirectionOf(Key key) => key switch
    {
        Key.Left => -Vector2.UnitX,
        Key.Right => Vector2.UnitX,
        Key.Up => Vector2.UnitY,
        Key.Down => -Vector2.UnitY,
        _ => null,
    };
}

/// <summary>The same for dragging. A click that comes while something is dragged is left out.</summary>
public sealed class DragEventListener : Component, IDragHandler, IDropHandler, IClickHandler
{
    public EventListener.PointerDataDelegate? onDrag, onBeginDrag, onEndDrag, onDrop, onClick;

    /// <summary>For whoever handles the events.</summary>
    public object? arg { get; private set; }

    public static DragEventListener Get(Node node, object? arg = null)
    {
        var listener = node.Need<DragEventListener>();
        listener.arg = arg;
        return listener;
    }

    public void OnDragBegin(PointerEvent e) => onBeginDrag?.Invoke(e);
    public void OnDrag(PointerEvent e) => onDrag?.Invoke(e);
    public void OnDragEnd(PointerEvent e) => onEndDrag?.Invoke(e);
    public void OnDrop(PointerEvent e) => onDrop?.Invoke(e);

    public void OnClick(PointerEvent e)
    {
        if (!e.IsDragging) onClick?.Invoke(e);
    }
}
