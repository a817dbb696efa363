namespace GameFrame;

/// <summary>The hand that shows what to do. The ring around its finger comes and goes.</summary>
public abstract class GuidingHand : Component
{
    protected const float Beat = 0.5f;

    public RectNode? hand, handImg;
    public Image? cycleImg;

    protected override void OnStarted()
    {
        if (hand != null) hand.Active = true;
        if (handImg != null) Beckon(handImg).Endless(backAndForth: true);
        cycleImg?.FadeTo(0, Beat).Endless(backAndForth: true);
    }

    /// <summary>One way; it comes back by itself.</summary>
    protected abstract Tween Beckon(RectNode hand);
}

/// <summary>Touch this: it swells and shrinks.</summary>
public sealed class WhiteHand : GuidingHand
{
    protected override Tween Beckon(RectNode hand) => hand.ScaleTo(1.2f, Beat);
}

/// <summary>Go this way: it slides up and back.</summary>
public sealed class ArrowHand : GuidingHand
{
    protected override Tween Beckon(RectNode hand) => hand.SlideTo(new Vector2(0, 170), Beat);
}
