namespace GameFrame;

/// <summary>
/// Tells when a press has lasted for a while, once a press. It counts game time. Clicks are left to the button that it lies in.
/// </summary>
public class LongPressEventTrigger : Component, IPressHandler, IHoverHandler, IEachFrame
{
    // The clock is a sum of frames: a press of just that length must not depend on its last digit.
    const double Grain = 1e-6;

    public float durationThreshold = 0.7f;

    /// <summary>Whoever lets go while moving faster than so many pixels a frame did not mean it.</summary>
    public float moveDisCancel = 10;

    double timePressStarted;
    bool isPointerDown, isReleased;

    public event Action? onLongPress;

    /// <summary>The present press, or the last one, has been told.</summary>
    protected bool longPressTriggered { get; private set; }

    public void OnPress(PointerEvent e) =>
        (timePressStarted, isPointerDown, isReleased, longPressTriggered) = (Engine.Clock.Time, true, false, false);

    /// <summary>Comes also when a scroll or another drag has taken over.</summary>
    public void OnRelease(PointerEvent e)
    {
        isReleased = true;
        if (e.IsDragging || e.Movement.Length() > moveDisCancel) isPointerDown = false;
    }

    public void OnExit(PointerEvent e) => isPointerDown = false;

    /// <summary>The press was a click: it will not become a long one any more.</summary>
    public void OnPointerClick()
    {
        if (!longPressTriggered) isPointerDown = false;
    }

    // Hidden things never hear of the release.
    protected override void OnDisabled() => isPointerDown = false;

    public void EachFrame()
    {
        if (!isPointerDown || longPressTriggered) return;
        // The frame of the release still counts. The pointer of a mouse stays after it, and would make every click a long press.
        isPointerDown = !isReleased;
        if (Engine.Clock.Time - timePressStarted <= durationThreshold + Grain) return;
        longPressTriggered = true;
        onLongPress?.Invoke();
    }
}

/// <summary>Also tells of clicks that were no long press.</summary>
public sealed class LongPressOrClickEventTrigger : LongPressEventTrigger, IClickHandler
{
    public event Action? onClick;

    public void OnClick(PointerEvent e)
    {
        OnPointerClick();
        if (!longPressTriggered) onClick?.Invoke();
    }
}
