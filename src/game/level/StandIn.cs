namespace Varnlake;

/// <summary>Takes the place of other things: as long as it is switched on, they are off.</summary>
public sealed class StandIn : Component
{
    public List<Node> others = [];

    protected override void OnEnabled() => Show(false);
    protected override void OnDisabled() => Show(true);

    void Show(bool whole)
    {
        foreach (var other in others)
            if (other.Exists()) other.Active = whole;
    }
}
