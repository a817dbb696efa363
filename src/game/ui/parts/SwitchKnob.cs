namespace GameFrame;

/// <summary>
/// The knob of a switch: window code shows and hides the mark for "on", and the knob slides to where it belongs.
/// </summary>
public sealed class SwitchKnob : Component, INeedsRect, ILateFrame
{
    const float Speed = 14;

    public Node? on;

    /// <summary>From the middle to either end.</summary>
    public float travel;

    bool isStarted;

    float Goal => on.Exists() && on.IsActive && on.IsVisible() ? travel : -travel;

    protected override void OnDisabled() => isStarted = false;

    public void LateFrame()
    {
        var left = Goal - Rect.Anchored.X;
        if (left == 0) return;
        // At once when it appears, and for the last bit.
        var step = isStarted && MathF.Abs(left) > 0.5f ? left * MathF.Min(1, (float)Engine.Clock.UnscaledDelta * Speed) : left;
        isStarted = true;
        Rect.Anchored += new Vector2(step, 0);
    }
}
