namespace Awning;

/// <summary>
/// Lights up the edges of the models on its node and below, for as long as it is there and switched on.
/// One that lies switched off in a scene serves as a profile for others.
/// </summary>
public sealed class Highlight : Component
{
    [Saved] Color color = Color.White;

    public Color Color
    {
        get => color;
        set
        {
            Alive();
            color = value;
            if (IsLive) Light(color);
        }
    }

    /// <summary>Puts one with the looks of a profile on a node, or gives its looks to the one that is there.</summary>
    public static Highlight On(Node node, Highlight profile)
    {
        if (node.Get<Highlight>() is not { } here) return node.Add(new Highlight { Color = profile.Color });
        here.Color = profile.Color;
        return here;
    }

    protected override void OnEnabled() => Light(color);
    protected override void OnDisabled() => Light(Color.Clear);

    void Light(Color with)
    {
        foreach (var model in Node.GetAllBelow<ModelView>(inactiveToo: true)) model.Outline = with;
    }
}
