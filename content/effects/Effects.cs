namespace Varnlake.Content;

/// <summary>The effects of the table "EffectConfig", and what they are put together from.</summary>
static class Effects
{
    /// <summary>Of sparks.</summary>
    public static readonly Color Glint = Color.Parse("FFF2B8");

    static readonly Atlas Atlas = new("effect", EffectSprites.All.Select(plan => plan.ToDrawing()));

    public static IEnumerable<Piece> All =>
    [
        Atlas,
        Effect("Burst", Burst.Make), Effect("Frost", Frost.Make), Effect("Change", Change.Make),
        Effect("BoxBurst", BoxBurst.Make), Effect("Clash", Clash.Make),
        Effect("Sparkle", Sparkle.Make), Effect("Joy", Joy.Make),
        Effect("Stars", () => SmallBursts.Stars(7)), Effect("FewStars", () => SmallBursts.Stars(4)),
        Effect("Dust", () => SmallBursts.Dust(300, 16)), Effect("DoorDust", () => SmallBursts.Dust(20, 230)),
        Piece.Template("Prefabs/Scene/EggEffect", EggCrack.Make), .. Drifts.All,
    ];

    /// <summary>The colors of the house for everything that is thrown into the air.</summary>
    public static Color[] Party => Array.ConvertAll(["FF6B57", "FFCB35", "7BE05A", "4AB6FA", "B184FF", "FF9FD0"], Color.Parse);

    static Piece Effect(string name, Func<RectNode> make) => Piece.Template("Effect/UI/" + name, make);

    /// <summary>The root: a canvas of its own, so that the whole effect can be put between windows.</summary>
    /// <param name="width">As far as it reaches.</param>
    /// <param name="height">As far as it reaches.</param>
    /// <param name="motion">Of the parts, by their names.</param>
    /// <param name="parts">From back to front.</param>
    public static RectNode Root(float width, float height, Motion motion, params IEnumerable<Node> parts) => new()
    {
        Size = new Vector2(width, height),
        With = { new Canvas(), new EffectSetScale(), motion.ToAnimator(), parts },
    };

    /// <summary>A picture that the motion moves by this name.</summary>
    public static RectNode Shown(string name, string sprite, float size, string color = "FFFFFF") => new(name)
    {
        Size = new Vector2(size),
        With = { new Image { Sprite = Of(sprite), Color = Color.Parse(color), TakesHits = false } },
    };

    public static RectNode Flying(string name, ParticleEffect particles) => new(name) { With = { particles } };

    public static Sprite Of(string sprite) => Atlas[sprite];
}
