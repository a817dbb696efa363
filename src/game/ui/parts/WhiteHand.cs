namespace GameFrame;

/// <summary>The hand that shows what to touch: it swells and shrinks, and the ring around its finger comes and goes.</summary>
public sealed class WhiteHand : Component
{
    const float Swollen = 1.2f, Beat = 0.5f;

    public RectNode? hand, handImg;
    public Image? cycleImg;

    protected override void OnStarted()
    {
        if (hand != null) hand.Active = true;
        handImg?.ScaleTo(Swollen, Beat).Endless(backAndForth: true);
        cycleImg?.FadeTo(0, Beat).Endless(backAndForth: true);
    }
}
