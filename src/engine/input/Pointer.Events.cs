/*
 * Turns the pointer state of one frame into handler calls on scene nodes. Run fills the shared
 * event e, then Press, Move and Release carry a gesture across frames in pressed, clicked and
 * dragged. Above picks the nearest node up the tree that can handle a call, and Send delivers it.
 * The delegates capture nothing and read e through Event, so its values must be set before a Send.
 */
namespace Awning;

// The order in which things are told.
public sealed partial class Pointer
{
    internal void Run()
    {
        var input = engine.Input;
        (e.Position, e.Movement, e.Wheel) = (input.Position, input.Movement, input.Wheel);
        // The hit is found before anybody is told, so a handler that closes something doesn't
        // change the target within the frame. A lock makes it null, and Hover then sends OnExit.
        e.Over = !IsLocked && input.IsOverScreen ? HitAt(e.Position) : null;
        if (!input.IsReleased) Hover();
        if (IsLocked) Cancel();
        else Tell(input);
        // On a release the hover change waits until here, so the old node gets OnRelease before
        // OnExit.
        if (input.IsReleased) Hover();
        if (Selected is { } node)
            Send<ISelectHandler>(node, static c => ((ISelectHandler)c).WhileSelected(), nameof(ISelectHandler.WhileSelected));
        input.Keyboard.RunEdits(engine.Failures);
        foreach (var stroke in input.Keyboard.Strokes) engine.Calls.TellKey(stroke);
    }

    void Tell(Input input)
    {
        // Press and release can come in one frame: Move is then left out and Release follows Press
        // at once.
        if (input.IsPressed) Press();
        else if (input.IsHeld || input.IsReleased) Move();
        if (input.IsReleased) Release(isClick: !input.IsInterrupted);
        if (input.IsPressed) TellModels(static c => ((IModelHandler)c).OnModelPress(Event), nameof(IModelHandler.OnModelPress));
        if (input.IsReleased && !input.IsInterrupted)
            TellModels(static c => ((IModelHandler)c).OnModelRelease(Event), nameof(IModelHandler.OnModelRelease));
        if (input.Wheel != 0) Send<IScrollHandler>(Above<IScrollHandler>(e.Over),
            static c => ((IScrollHandler)c).OnScroll(Event), nameof(IScrollHandler.OnScroll));
    }

    void TellModels(Action<Component> call, string what)
    {
        Node? told = null;
        var cameras = engine.View.Cameras;
        for (var i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            var node = Above<IModelHandler>(engine.Space.RayCast(camera.RayAt(e.Position), camera.Far, camera.Layers));
            // Compares with the camera just before, so two in a row that hit the same node tell it
            // once.
            if (node == told) continue;
            told = node;
            Send<IModelHandler>(node, call, what);
        }
    }

    void Hover()
    {
        var now = Above<IHoverHandler>(e.Over);
        if (now == hovered) return;
        var before = hovered;
        // Set before the calls, so a handler that asks Over sees the new state.
        hovered = now;
        Send<IHoverHandler>(before, static c => ((IHoverHandler)c).OnExit(Event), nameof(IHoverHandler.OnExit));
        Send<IHoverHandler>(now, static c => ((IHoverHandler)c).OnEnter(Event), nameof(IHoverHandler.OnEnter));
    }

    /// <summary>
    /// The three targets may be different nodes, such as a button that is pressed and clicked
    /// inside a list that is dragged.
    /// </summary>
    void Press()
    {
        (e.PressPosition, e.Pressed, e.IsDragging) = (e.Position, e.Over, false);
        (pressed, clicked, dragged) = (Above<IPressHandler>(e.Over), Above<IClickHandler>(e.Over), Above<IDragHandler>(e.Over));
        Send<IPressHandler>(pressed, static c => ((IPressHandler)c).OnPress(Event), nameof(IPressHandler.OnPress));
        Send<IDragHandler>(dragged, static c => ((IDragHandler)c).OnDragReady(Event), nameof(IDragHandler.OnDragReady));
        Select(Above<ISelectHandler>(e.Over));
    }

    void Move()
    {
        if (dragged == null) return;
        if (!e.IsDragging)
        {
            // From (0, 0), a pointer at (6, 7) is 9.2 away and waits; at (6, 8) it is 10 away and
            // the drag begins. Coming back doesn't end it.
            if (Vector2.Distance(e.Position, e.PressPosition) < DragDistance) return;
            e.IsDragging = true;
            Send<IDragHandler>(dragged, static c => ((IDragHandler)c).OnDragBegin(Event), nameof(IDragHandler.OnDragBegin));
            // Another node has taken over: what was pressed is let go and will not be clicked.
            if (pressed != dragged) LetGo();
            // A node that handles both drag and click keeps its click.
            if (clicked != dragged) clicked = null;
        }
        if (e.Movement == Vector2.Zero) return;
        Send<IDragHandler>(dragged, static c => ((IDragHandler)c).OnDrag(Event), nameof(IDragHandler.OnDrag));
    }

    void Release(bool isClick)
    {
        LetGo();
        // A click needs the same click node under the pointer as at the press, and it wins over a
        // drop. An interrupted release gives neither.
        if (isClick && clicked != null && clicked == Above<IClickHandler>(e.Over))
            Send<IClickHandler>(clicked, static c => ((IClickHandler)c).OnClick(Event), nameof(IClickHandler.OnClick));
        else if (isClick && e.IsDragging)
            Send<IDropHandler>(Above<IDropHandler>(e.Over),
                static c => ((IDropHandler)c).OnDrop(Event), nameof(IDropHandler.OnDrop));
        EndDrag();
    }

    void Cancel()
    {
        LetGo();
        EndDrag();
    }

    void LetGo()
    {
        var node = pressed;
        pressed = null;
        Send<IPressHandler>(node, static c => ((IPressHandler)c).OnRelease(Event), nameof(IPressHandler.OnRelease));
    }

    void EndDrag()
    {
        // A drag that never began gets no OnDragEnd, even after OnDragReady. IsDragging stays true
        // until the call has returned.
        var node = e.IsDragging ? dragged : null;
        (clicked, dragged) = (null, null);
        Send<IDragHandler>(node, static c => ((IDragHandler)c).OnDragEnd(Event), nameof(IDragHandler.OnDragEnd));
        e.IsDragging = false;
    }

    // ---- who is told

    static PointerEvent Event => Engine.Current.Pointer.e;

    static Node? Above<T>(Node? from) where T : class
    {
        // Checked from the hit node up to the root, so a group that isn't interactable also keeps
        // hits inside it from handlers above it.
        if (!from.Exists() || IsDeaf(from)) return null;
        for (var at = from; at != null; at = at.Parent)
            foreach (var c in at.Components)
                if (c is T && c.IsLive) return at;
        return null;
    }

    static bool IsDeaf(Node node)
    {
        for (var at = node; at != null; at = at.Parent)
            if (at.Get<CanvasGroup>() is { IsLive: true, Interactable: false }) return true;
        return false;
    }

    /// <summary>To all its live components that handle it. Each is guarded by itself, and each may destroy the node.</summary>
    void Send<T>(Node? node, Action<Component> call, string what) where T : class
    {
        for (var i = 0; node.Exists() && i < node.Components.Length; i++)
        {
            var c = node.Components[i];
            if (c is not T || !c.IsLive) continue;
            // If the component at 1 removes itself, IndexOf gives -1, i goes to 0 and the loop
            // steps to 1 again, where the next one now sits.
            engine.Calls.Run(c, call, what);
            // It may have gone, and the next one has its place.
            if (node.Exists()) i = node.Components.IndexOf(c) is >= 0 and var at ? at : i - 1;
        }
    }
}
