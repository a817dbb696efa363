namespace Varnlake.Content;

/// <summary>What flies to a counter when something is won. It shares an atlas with its trail: a swarm costs one draw.</summary>
static class FlightIcons
{
    const int Usual = 120;
    static readonly Color Gold = Color.Parse("FFD83E"), Blue = Color.Parse("6CC8FF"), Fire = Color.Parse("FF8A2A");

    public static IEnumerable<Piece> All =>
    [
        Make("2001", "item_2001", 80), Make("2001_big", "item_2001", 140),
        Make("2002", "item_2002", 72), Make("2002_Trail", "item_2002", 72, Gold), Make("2007", "item_2007", 80),
        // Its flight is over in a moment, but the way it took stays to be seen.
        Make("Trail", "item_2002", 46, Gold, life: .55f),
        Make("3006_Trail", "item_3006", Usual, Blue), Make("3006_Trail_2", "flame_clock", Usual, Fire),
        Make("3007_Trail", "item_3007", Usual, Gold),
        Make("Star", "item_2002", Usual), Make("2005", "item_2002", Usual), Make("Clock", "item_2003", Usual),
        Make("Key", "item_2004", Usual),
        .. Items.Select(id => Make($"{id}", $"item_{id}", Usual)),
    ];

    static readonly int[] Items = [2006, 3001, 3002, 3003, 3004, 3005, 3006, 3007, 4005, 4006, 4007];

    /// <param name="tint">Of its trail; none has no trail.</param>
    /// <param name="life">Seconds that the trail stays.</param>
    static Piece Make(string name, string sprite, int width, Color? tint = null, float life = .35f) =>
        Piece.Template("Prefabs/RewardIcon/" + name, () =>
        {
            var icon = new RectNode { Size = new Vector2(width) };
            // Before the picture, for it lies below it.
            if (tint is { } color) icon.Add(Behind(width * .62f, color, life));
            icon.Add(new Image { Sprite = Atlases.Sprite("useitem/" + sprite), TakesHits = false });
            return icon;
        });

    static Trail Behind(float width, Color color, float life) => new()
    {
        Sprite = Atlases.Sprite("useitem/trail"),
        Width = width,
        Life = life,
        Color = color,
        EndColor = color.WithAlpha(0),
    };
}
