namespace Varnlake.Content;

/// <summary>Pictures that fly to a counter, some with a trail. Where the game pays out a prize it asks for them by these names.</summary>
static class FlightIcons
{
    const float Prize = 120;

    static readonly Color Gold = Color.Parse("FFD23B"), Blue = Color.Parse("5CC4FF"), Flame = Color.Parse("FF8A2E");

    public static IEnumerable<Piece> All =>
    [
        Make("2001", "item_2001", 80), Make("2001_big", "item_2001", 140),
        Make("2002", "item_2002", 72), Make("2002_Trail", "item_2002", 72, Gold),
        Make("2005", "item_2002", Prize), Make("2006", "item_2006", Prize), Make("2007", "item_2007", 80),
        // It flies for a tenth of a second, so its trail has to stay longer than usual.
        Make("Trail", "item_2002", 48, Gold, life: .45f),
        Make("3006_Trail", "item_3006", Prize, Blue), Make("3006_Trail_2", "item_streak", Prize, Flame), Make("3007_Trail", "item_3007", Prize, Gold),
        Make("Star", "item_2002", Prize), Make("Clock", "item_2003", Prize), Make("Key", "item_2004", Prize),
        .. ((int[])[3001, 3002, 3003, 3004, 3005, 3006, 3007, 4005, 4006, 4007]).Select(id => Make($"{id}", $"item_{id}", Prize)),
    ];

    static Piece Make(string name, string sprite, float size, Color? trail = null, float life = .28f) =>
        Piece.Template("Prefabs/RewardIcon/" + name, () =>
        {
            var icon = new RectNode { Size = new Vector2(size) };
            // What comes first lies below.
            if (trail is { } color) Leave(icon, color, life);
            icon.Add(new Image { Sprite = Atlases.Find("useitem/" + sprite).Sprite, TakesHits = false });
            return icon;
        });

    /// <summary>A glowing ribbon, and sparks around its head.</summary>
    static void Leave(RectNode icon, Color color, float life)
    {
        icon.Add(new Trail { Life = life, Width = icon.Width * .62f, Color = color.WithAlpha(.85f), EndColor = color.WithAlpha(0), Shines = true });
        icon.Add(new ParticleEffect
        {
            Sprite = Effects.Of("spark"),
            Shines = true,
            Burst = 0,
            Rate = 34,
            Loops = true,
            Area = icon.Size * .9f,
            Speed = new Vector2(10, 60),
            Life = new Vector2(.2f, .4f),
            Size = icon.Width * new Vector2(.25f, .5f),
            Colors = [color, Color.White],
        });
    }
}
