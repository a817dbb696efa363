namespace GameFrame;

/// <summary>
/// Makes a button give way under the pointer and come back. Its motion does not stand with the game, so that the buttons of a
/// pause window answer, too.
/// </summary>
public sealed class ButtonScale : Component, IPressHandler, IHoverHandler
{
    const double HoldDuration = 0.05;

    /// <summary>None: the node itself.</summary>
    public Node? tweenTarget;

    public bool showHover;
    public Vector3 hover = Vector3.One;
    public float hoverDuration = 0.2f;

    public bool showPressed = true;
    public Vector3 pressed = new(0.8f);
    public float pressedDuration = 0.1f;

    /// <summary>The button repeats while it is held, and each time <see cref="OnHold"/> pulses.</summary>
    public bool IsRepeating;

    Vector3 baseScale;
    Tween? tween, pulse;
    bool isPressed, isOver;

    /// <summary>A size would bring back what window code has hidden meanwhile.</summary>
    bool IsHidden => !tweenTarget.Exists() || !tweenTarget.IsVisible();

    public void OnPress(PointerEvent e)
    {
        if (Get<Control>() is { } control) showPressed = control.Interactable;
        if (!IsRepeating) Press(true);
    }

    public void OnRelease(PointerEvent e)
    {
        if (!IsRepeating) Press(false);
    }

    public void OnEnter(PointerEvent e) => Hover(true);
    public void OnExit(PointerEvent e) => Hover(false);

    /// <summary>One pulse; calls that come too early are left out.</summary>
    public void OnHold()
    {
        if (!IsRepeating || pulse is { IsRunning: true } || IsHidden) return;
        pulse = ScaleTo(pressed, HoldDuration).Then(() => pulse = ScaleTo(hover, HoldDuration));
    }

    /// <summary>Not later: a button that is just switched on may grow in from nothing.</summary>
    protected override void OnCreated()
    {
        tweenTarget ??= Node;
        baseScale = IsHidden ? Vector3.One : tweenTarget.LocalScale;
    }

    protected override void OnDisabled()
    {
        // Switched off under the finger it would stay small: the release does not reach it any more.
        tween?.Stop();
        if (!IsHidden) tweenTarget!.LocalScale = baseScale;
        isPressed = isOver = false;
    }

    void Press(bool down)
    {
        isPressed = down;
        if (!IsLive || !showPressed || IsHidden) return;
        ScaleTo(baseScale * (down ? pressed : isOver ? hover : Vector3.One), pressedDuration);
    }

    void Hover(bool over)
    {
        isOver = over;
        // A release under the pointer has enlarged it whether it shows hover or not.
        if (!IsLive || isPressed || IsHidden || !showHover && (over || hover == Vector3.One)) return;
        ScaleTo(baseScale * (over ? hover : Vector3.One), hoverDuration);
    }

    Tween ScaleTo(Vector3 scale, double seconds)
    {
        tween?.Stop();
        return tween = tweenTarget!.ScaleTo(scale, seconds).Ease(Ease.InOutQuad).RealTime();
    }
}
