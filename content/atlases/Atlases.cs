namespace Varnlake.Content;

/// <summary>Every flat picture of the interface, by the atlas that the game asks for.</summary>
public static class Atlases
{
    /// <summary>What the kit is made of; most windows need no other atlas but that of the items.</summary>
    public static readonly AtlasPlan Kit = new("PublickIcon", [.. TileSize.Sprites(), .. Frames.Sprites(), .. Wells.Sprites(), .. Symbols.Sprites(), .. Widgets.Sprites(), .. Widgets.Fallback("PublickIcon")]);

    public static IReadOnlyList<AtlasPlan> All { get; } =
    [
        Kit,
        new("useitem", Items.Sprites()),
        new("success", Ranking.Success()),
        new("clear", Ranking.Clear()),
        new("ahead", BeforeLevel.Sprites()),
        new("home", Home.Sprites()),
        new("starconvert", Events.StarExchange()),
        new("obstacle", Events.Race()),
        new("staract", Ranking.StarRace()),
        new("turnament", Events.Tournament()),
        new("ContinuousExchange", Events.GiftChain()),
        new("store", Skins.Store()),
        new("cloth", Skins.Cloth()),
        new("theme", Skins.RackSigns("widget")),
        new("PublickBK", Widgets.Fallback("PublickBK")),
    ];

    /// <summary>By name, or by "atlas/name" where several have one of that name.</summary>
    public static Sprite Find(string name) => Place(name) is var (atlas, plan) ? atlas.Atlas[plan.Name]! : null!;

    internal static (AtlasPlan Atlas, SpritePlan Plan) Place(string name)
    {
        var slash = name.IndexOf('/');
        foreach (var atlas in All)
            if ((slash < 0 || atlas.Name == name[..slash]) && atlas.Find(name[(slash + 1)..]) is { } plan) return (atlas, plan);
        throw new ContentException($"No atlas has a picture '{name}'.");
    }
}
