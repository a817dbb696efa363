namespace GameFrame;

/// <summary>Tells when a press has lasted for a while, once a press. It counts game time.</summary>
public class LongPressEventTrigger : Component, IPressHandler, IHoverHandler, IClickHandler, IEachFrame
{
    // The clock is a sum of frames: a press of just that length must not depend on its last digit.
    const double Grain = 1e-6;

    public float durationThreshold = 0.7f;

    /// <summary>Whoever lets go while moving faster than so many pixels a frame did not mean it.</summary>
    public float moveDisCancel = 10;

    double timePressStarted;
    bool isPointerDown;

    public event Action? onLongPress;

    /// <summary>The present press, or the last one, has been told.</summary>
    protected bool longPressTriggered { get; private set; }

    public void OnPress(PointerEvent e) =>
        (timePressStarted, isPointerDown, longPressTriggered) = (Engine.Clock.Time, true, false);

    public void OnRelease(PointerEvent e)
    {
        if (e.Movement.Length() > moveDisCancel) isPointerDown = false;
    }

    public void OnExit(PointerEvent e) => isPointerDown = false;
    public virtual void OnClick(PointerEvent e) => OnPointerClick();

    /// <summary>The pointer of a mouse stays where it is: a short click must not become a long press later on.</summary>
    public void OnPointerClick()
    {
        if (!longPressTriggered) isPointerDown = false;
    }

    // Hidden things never hear of the release.
    protected override void OnDisabled() => isPointerDown = false;

    public void EachFrame()
    {
        if (!isPointerDown || longPressTriggered || Engine.Clock.Time - timePressStarted <= durationThreshold + Grain) return;
        longPressTriggered = true;
        onLongPress?.Invoke();
    }
}

/// <summary>Also tells of clicks that were no long press.</summary>
public sealed class LongPressOrClickEventTrigger : LongPressEventTrigger
{
    public event Action? onClick;

    public override void OnClick(PointerEvent e)
    {
        base.OnClick(e);
        if (!longPressTriggered) onClick?.Invoke();
    }
}
