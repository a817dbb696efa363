namespace Varnlake.Content;

/// <summary>Every flat picture of the interface, by the atlas that the game asks for.</summary>
static class Atlases
{
    static readonly Dictionary<string, Place> ByName = [];

    /// <param name="Plan">With the room for shadows that the sprite itself doesn't tell.</param>
    public readonly record struct Place(Atlas Atlas, SpritePlan Plan)
    {
        public Sprite Sprite => Atlas[Plan.Name];
    }

    public static IReadOnlyList<Atlas> All { get; } =
    [
        // What the kit is made of; most windows need no other atlas but this and that of the items.
        Make("PublickIcon", TileSize.Sprites(), Frames.Sprites(), Wells.Sprites(), Symbols.Sprites(), Widgets.Sprites()),
        Make("PublickBK", Widgets.Fallback("PublickBK")),
        Make("useitem", Items.Sprites()),
        Make("success", Ranking.Success()),
        Make("clear", Ranking.Clear()),
        Make("ahead", BeforeLevel.Sprites()),
        Make("home", Home.Sprites()),
        Make("starconvert", Events.StarExchange()),
        Make("obstacle", Events.Race()),
        Make("staract", Ranking.StarRace()),
        Make("turnament", Events.Tournament()),
        Make("ContinuousExchange", Events.GiftChain()),
        Make("store", Skins.Store()),
        Make("cloth", Skins.Cloth()),
        Make("theme", Skins.RackSigns("widget")),
    ];

    /// <summary>By "atlas/name", or by the name alone: of several that share it, the first one is meant.</summary>
    public static Place Find(string name) =>
        ByName.TryGetValue(name, out var place) ? place : throw new ContentException($"No atlas has a sprite '{name}'.");

    /// <summary>The same for all that is only shown, wherever it is kept.</summary>
    public static Sprite Sprite(string name) =>
        ByName.TryGetValue(name, out var place) ? place.Sprite : LoosePicture.Find(name)?.Sprite ?? Find(name).Sprite;

    static Atlas Make(string name, params IEnumerable<SpritePlan>[] sprites)
    {
        var plans = sprites.SelectMany(s => s).ToArray();
        var atlas = new Atlas(name, plans.Select(p => p.ToDrawing()));
        foreach (var plan in plans)
        {
            ByName[$"{name}/{plan.Name}"] = new Place(atlas, plan);
            ByName.TryAdd(plan.Name, new Place(atlas, plan));
        }
        return atlas;
    }
}
