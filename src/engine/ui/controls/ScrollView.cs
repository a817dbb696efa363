namespace Awning;

/// <summary>
/// Moves a content behind its parent's rectangle, the viewport: by dragging, with the wheel or by code.
/// What was thrown glides on, and springs back at the ends.
/// </summary>
public sealed partial class ScrollView : Component, IDragHandler, IScrollHandler, ILateFrame
{
    /// <summary>Units a second for each turn of the wheel; the way is half of it.</summary>
    const float WheelSpeed = 700;

    [Saved] RectNode? content;
    [Saved] bool horizontal, vertical = true;
    Vector2 velocity, grabbed, grabbedAt, last;
    (Vector2 At, Vector2 Size, Vector2 View)? told;
    bool isDragged;

    public ScrollView() => Changed = new Signal<Vector2>(this);

    /// <summary>Raised with the normalized position at every change of it, by whomever.</summary>
    public Signal<Vector2> Changed { get; }

    public RectNode? Content { get => content; set { Alive(); content = value; } }
    public RectNode? Viewport => content.Exists() ? content.Parent as RectNode : null;

    /// <summary>Which ways the player can move it. Where it is off, code may place the content anywhere.</summary>
    public bool Horizontal { get => horizontal; set { Alive(); horizontal = value; } }
    public bool Vertical { get => vertical; set { Alive(); vertical = value; } }

    /// <summary>Canvas units a second; not 0 as long as the content moves by itself.</summary>
    public Vector2 Velocity { get => velocity; set { Alive(); velocity = value; } }

    public void Stop() => Velocity = Vector2.Zero;

    /// <summary>0 to 1 each way; (0, 1) is the beginning, left and top.</summary>
    public Vector2 Position
    {
        get => Viewport is { } view ? new ScrollRoom(content!, view).Position : Vector2.UnitY;
        set
        {
            if (Viewport is { } view) content!.Anchored += new ScrollRoom(content, view).MoveTo(value);
        }
    }

    protected override void OnDisabled()
    {
        isDragged = false;
        velocity = Vector2.Zero;
    }

    // ---- by hand

    public void OnDragReady(PointerEvent e) => velocity = Vector2.Zero;

    public void OnDragBegin(PointerEvent e)
    {
        if (Viewport is not { } view) return;
        isDragged = true;
        // Without the way that made it a drag, or the content would jump.
        grabbedAt = view.ToLocal(e.PressPosition + Vector2.Normalize(e.Position - e.PressPosition) * Pointer.DragDistance);
        grabbed = last = content!.Anchored;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isDragged || Viewport is not { } view) return;
        var moved = grabbed + view.ToLocal(e.Position) - grabbedAt - content!.Anchored;
        var room = new ScrollRoom(content, view);
        for (var axis = 0; axis < 2; axis++)
        {
            var over = room.Over(axis, moved[axis]);
            moved[axis] = !CanMove(axis) ? 0 : moved[axis] - over + Stretch(over, view.Size[axis]);
        }
        content.Anchored += moved;
    }

    public void OnDragEnd(PointerEvent e) => isDragged = false;

    public void OnScroll(PointerEvent e)
    {
        if (isDragged || Viewport is not { } view) return;
        // Away from the user leads back to the beginning: the content goes down, or to the right.
        var (axis, push) = vertical ? (1, -e.Wheel * WheelSpeed) : (0, e.Wheel * WheelSpeed);
        if (!CanMove(axis) || new ScrollRoom(content!, view).Way(axis, push) < ScrollRoom.Grain) return;
        velocity[axis] = velocity[axis] * push < 0 ? push : velocity[axis] + push;
    }

    bool CanMove(int axis) => axis == 0 ? horizontal : vertical;

    /// <summary>Pulled over an end it follows less and less, never by more than the length of the viewport.</summary>
    static float Stretch(float over, float length) =>
        length <= 0 ? 0 : MathF.CopySign((1 - 1 / (MathF.Abs(over) * 0.55f / length + 1)) * length, over);
}
