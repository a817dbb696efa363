namespace GameFrame;

/// <summary>The pulse of a mark that asks for attention.</summary>
public sealed class RedDotScale : Component
{
    const float Swollen = 1.2f, Beat = 0.7f;

    protected override void OnStarted() => Node.ScaleTo(Swollen, Beat).Ease(Ease.Linear).Endless(backAndForth: true);
}
