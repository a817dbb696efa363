namespace GameFrame;

/// <summary>
/// Springs to its size whenever it is switched on, also while the game stands: for what would otherwise just be there.
/// What is hidden stays so.
/// </summary>
public sealed class PopIn : Component
{
    /// <summary>The part of its size that it starts with.</summary>
    public float from = 0.8f;

    /// <summary>Seconds until it begins.</summary>
    public float delay;

    protected override void OnEnabled()
    {
        if (Node.IsVisible()) Node.SpringIn(from: delay > 0 ? 0 : from).Delay(delay);
    }
}
