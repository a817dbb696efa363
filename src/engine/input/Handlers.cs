namespace Awning;

/// <summary>
/// What a pointer event tells. There is one record, filled anew for each event: read it inside the call, don't keep it.
/// </summary>
public sealed class PointerEvent
{
    /// <summary>Game pixels from the lower left corner.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>In this frame.</summary>
    public Vector2 Movement { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>What lay under the pointer when it was pressed: the topmost, whoever handled it.</summary>
    public Node? Pressed { get; internal set; }

    /// <summary>What lies under it now.</summary>
    public Node? Over { get; internal set; }
    public float Wheel { get; internal set; }
    public bool IsDragging { get; internal set; }

    /// <summary>The hand has gone further since the press than any that clicks: it carries something, or means to.</summary>
    public bool IsSwipe => Vector2.Distance(PressPosition, Position) > 100;
}

// An event goes to the nearest node, upwards from the hit, with a live component that handles it; there to all that do.

/// <summary>Pressed, and later released wherever the pointer is by then, or when another node takes the drag.</summary>
public interface IPressHandler
{
    void OnPress(PointerEvent e) { }
    void OnRelease(PointerEvent e) { }
}

/// <summary>Pressed and released on the same node, and no other took the drag.</summary>
public interface IClickHandler { void OnClick(PointerEvent e); }

/// <summary>The pointer came over it, or left it.</summary>
public interface IHoverHandler
{
    void OnEnter(PointerEvent e) { }
    void OnExit(PointerEvent e) { }
}

/// <summary>Pressed and moved by ten pixels or more, then each movement, then the release.</summary>
public interface IDragHandler
{
    /// <summary>Pressed here: a drag may follow.</summary>
    void OnDragReady(PointerEvent e) { }
    void OnDragBegin(PointerEvent e) { }
    void OnDrag(PointerEvent e) { }
    void OnDragEnd(PointerEvent e) { }
}

/// <summary>Something dragged was let go over it.</summary>
public interface IDropHandler { void OnDrop(PointerEvent e); }

/// <summary>The wheel turned over it.</summary>
public interface IScrollHandler { void OnScroll(PointerEvent e); }

/// <summary>A press selects the nearest of these, or none. Keys don't move the selection.</summary>
public interface ISelectHandler
{
    void OnSelect() { }
    void WhileSelected() { }
    void OnDeselect() { }
}

/// <summary>Asked to do what it is there for, without a pointer.</summary>
public interface ISubmitHandler { void OnSubmit(); }

/// <summary>
/// The same for models: the press and the release over the collider of this node or of one below it. They are told through
/// every camera that shows it, also beneath windows; who minds asks <see cref="Pointer.IsOverInterface"/>.
/// </summary>
public interface IModelHandler
{
    void OnModelPress(PointerEvent e) { }
    void OnModelRelease(PointerEvent e) { }
}
