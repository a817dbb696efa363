namespace Awning;

/// <summary>Step 5 of a frame: finds what lies under the pointer and tells it, then the keys.</summary>
public sealed partial class Pointer
{
    /// <summary>A press that moved this far is a drag.</summary>
    public const float DragDistance = 10;

    readonly Engine engine;
    readonly PointerEvent e = new();
    Node? hovered, pressed, clicked, dragged;
    Node? selected;
    int locks;

    internal Pointer(Engine engine) => this.engine = engine;

    /// <summary>Somebody holds a <see cref="Lock"/>: nothing is told and every point counts as covered.</summary>
    public bool IsLocked => locks > 0;

    /// <summary>The control that was pressed last, or none.</summary>
    public Node? Selected => selected.Exists() ? selected : null;

    /// <summary>
    /// Whether a point is covered by something of the interface. For the pointer's own place the answer holds for the whole
    /// frame, so that a click that closes its window does not also touch what comes to light behind it.
    /// </summary>
    public bool IsOverInterface(Vector2 point) =>
        IsLocked || point == e.Position && e.Over != null || HitAt(point) != null;

    /// <summary>The same for what lies on one canvas.</summary>
    public bool IsOver(Canvas canvas, Vector2 point) => IsLocked || HitAt(point, canvas.Node) != null;

    /// <summary>The topmost graphic that takes hits there and lies below a <see cref="HitTester"/>.</summary>
    public Node? HitAt(Vector2 point, Node? below = null)
    {
        try
        {
            foreach (var hit in engine.View.HitsAt(point))
                if (IsTested(hit.Graphic.Node, below)) return hit.Graphic.Node;
        }
        // Graphics may bring their own test.
        catch (Exception error) { engine.Failures.Report(error, "hit test"); }
        return null;
    }

    static bool IsTested(Node node, Node? below)
    {
        var (isTested, isBelow) = (false, below == null);
        for (var at = node; at != null && !(isTested && isBelow); at = at.Parent)
        {
            isBelow |= at == below;
            isTested |= at.Get<HitTester>() is { IsLive: true };
        }
        return isTested && isBelow;
    }

    /// <summary>Keeps the player's hands off until it is disposed.</summary>
    public IDisposable Lock() => new Hold(this);

    sealed class Hold : IDisposable
    {
        Pointer? pointer;

        public Hold(Pointer pointer) => (this.pointer, pointer.locks) = (pointer, pointer.locks + 1);

        public void Dispose()
        {
            if (pointer != null) pointer.locks--;
            pointer = null;
        }
    }

    /// <summary>For what was switched off and on again meanwhile, and was told nothing.</summary>
    internal (bool IsHovered, bool IsPressed) Over(Node node) => (hovered == node, pressed == node);

    /// <summary>Makes it the selected one; none clears the selection.</summary>
    public void Select(Node? node)
    {
        if (node == selected) return;
        var before = selected;
        selected = node;
        Send<ISelectHandler>(before, static c => ((ISelectHandler)c).OnDeselect(), nameof(ISelectHandler.OnDeselect));
        Send<ISelectHandler>(node, static c => ((ISelectHandler)c).OnSelect(), nameof(ISelectHandler.OnSelect));
    }

    /// <summary>Does what a click on it would do, without a pointer.</summary>
    public void Submit(Node node)
    {
        var target = Above<ISubmitHandler>(node);
        Send<ISubmitHandler>(target, static c => ((ISubmitHandler)c).OnSubmit(), nameof(ISubmitHandler.OnSubmit));
    }
}
