namespace Awning;

/// <summary>
/// Moves a content behind its parent's rectangle, the viewport: by dragging, with the wheel or by code.
/// What was thrown glides on, and springs back at the ends.
/// </summary>
public sealed class ScrollView : Component, IDragHandler, IScrollHandler, ILateFrame
{
    /// <summary>What remains of the speed after a second of gliding.</summary>
    const float Glide = 0.135f;

    /// <summary>How hard the ends pull: swings settle in about a fifth of a second.</summary>
    const float Spring = 20;

    /// <summary>Units a second for each turn of the wheel; the way is half of it.</summary>
    const float WheelSpeed = 700;

    /// <summary>Slower than this is at rest.</summary>
    const float Rest = 4;

    [Saved] RectNode? content;
    [Saved] bool horizontal, vertical = true, inertia = true, elastic = true;
    Vector2 velocity, grabbed, grabbedAt, last;
    (Vector2 At, Vector2 Size, Vector2 View)? told;
    bool isDragged;

    public ScrollView() => Changed = new Signal<Vector2>(this);

    /// <summary>Raised with the normalised position at every change of it, by whomever.</summary>
    public Signal<Vector2> Changed { get; }

    public RectNode? Content { get => content; set { Alive(); content = value; } }
    public RectNode? Viewport => content.Exists() ? content.Parent as RectNode : null;

    /// <summary>Which ways the player can move it. Where it is off, code may place the content anywhere.</summary>
    public bool Horizontal { get => horizontal; set { Alive(); horizontal = value; } }
    public bool Vertical { get => vertical; set { Alive(); vertical = value; } }

    /// <summary>Glides on after it was let go.</summary>
    public bool Inertia { get => inertia; set { Alive(); inertia = value; } }

    /// <summary>Can be pulled over its ends and springs back; else it stops there.</summary>
    public bool Elastic { get => elastic; set { Alive(); elastic = value; } }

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
            moved[axis] = !CanMove(axis) ? 0 : moved[axis] - over + (elastic ? Stretch(over, view.Size[axis]) : 0);
        }
        content.Anchored += moved;
    }

    public void OnDragEnd(PointerEvent e)
    {
        isDragged = false;
        if (!inertia) velocity = Vector2.Zero;
    }

    public void OnScroll(PointerEvent e)
    {
        if (isDragged || Viewport is not { } view) return;
        // Away from the user leads back to the beginning: the content goes down, or to the right.
        var (axis, push) = vertical ? (1, -e.Wheel * WheelSpeed) : (0, e.Wheel * WheelSpeed);
        if (!CanMove(axis) || new ScrollRoom(content!, view).Way(axis, push) < ScrollRoom.Grain) return;
        velocity[axis] = velocity[axis] * push < 0 ? push : velocity[axis] + push;
    }

    // ---- by itself

    public void LateFrame()
    {
        if (Viewport is not { } view) return;
        var seconds = Engine.Clock.UnscaledDelta;
        if (isDragged) Measure(seconds);
        else
        {
            var room = new ScrollRoom(content!, view);
            var moved = new Vector2(Move(0, room, seconds), Move(1, room, seconds));
            if (moved != Vector2.Zero) content!.Anchored += moved;
        }
        Tell(view);
    }

    /// <summary>The speed with which it will be thrown: mostly that of the last moments.</summary>
    void Measure(float seconds)
    {
        if (seconds <= 0) return;
        velocity = Vector2.Lerp((content!.Anchored - last) / seconds, velocity, MathF.Exp(-20 * seconds));
        last = content.Anchored;
    }

    float Move(int axis, in ScrollRoom room, float seconds)
    {
        var speed = velocity[axis];
        var over = room.Over(axis);
        if (!CanMove(axis) || over == 0 && MathF.Abs(speed) < Rest)
        {
            velocity[axis] = 0;
            return 0;
        }
        if (over != 0 && !elastic) return -over;
        var way = room.Way(axis, speed);
        if (over != 0 || way < ScrollRoom.Grain) return SpringBack(axis, over, seconds);
        var left = MathF.Pow(Glide, seconds);
        velocity[axis] = speed * left;
        var moved = speed * (left - 1) / MathF.Log(Glide);
        if (MathF.Abs(moved) <= way) return moved;
        // It has reached the end: from there on the spring has it.
        if (!elastic) velocity[axis] = 0;
        return MathF.CopySign(way, speed);
    }

    /// <summary>A damped spring without overswing, exact for any length of frame.</summary>
    float SpringBack(int axis, float over, float seconds)
    {
        if (!elastic) return velocity[axis] = 0;
        var pull = velocity[axis] + Spring * over;
        var left = MathF.Exp(-Spring * seconds);
        var now = (over + pull * seconds) * left;
        velocity[axis] = (velocity[axis] - Spring * pull * seconds) * left;
        return MathF.Abs(now) < 0.5f && MathF.Abs(velocity[axis]) < Rest ? -over : now - over;
    }

    void Tell(RectNode view)
    {
        var now = (content!.Anchored, content.Size, view.Size);
        if (told == now) return;
        var isFirst = told == null;
        told = now;
        if (!isFirst) Changed.Raise(Position);
    }

    bool CanMove(int axis) => axis == 0 ? horizontal : vertical;

    /// <summary>Pulled over an end it follows less and less, never by more than the length of the viewport.</summary>
    static float Stretch(float over, float length) =>
        length <= 0 ? 0 : MathF.CopySign((1 - 1 / (MathF.Abs(over) * 0.55f / length + 1)) * length, over);
}
