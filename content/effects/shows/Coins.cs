using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>Coins for the piggy bank. Lay them over its picture, their middle on its slot.</summary>
static class Coins
{
    const string Coin = "item_2001";
    const int Falling = 3;
    const float Round = 1;

    /// <summary>One after the other hangs above for a moment, drops, and is swallowed.</summary>
    /// <param name="from">How high above the slot they hang.</param>
    public static RectNode Fall(float from = 190)
    {
        var motion = Motion.Endless("coins fall");
        var root = new RectNode("Coins") { Size = new Vector2(200, 420) };
        for (var i = 0; i < Falling; i++)
        {
            var (name, start) = ($"Coin{i}", i * Round / Falling);
            Kit.Picture(Coin, 78).Called(name).SetParent(root);
            motion.Move(name, MotionOf.Y, From(start, (0, from), (.06f, from + 10), (.32f, 0, Ease.InQuad)))
                .Move(name, MotionOf.ScaleY, From(start, (0, .2f), (.08f, 1), (.28f, 1), (.33f, 0, Ease.InQuad)))
                .Move(name, MotionOf.Angle, From(start, (0, -16), (.33f, 10)));
        }
        root.With.Add(Glints(5, new(150, 60)));
        root.Add(motion.ToAnimator());
        return root;
    }

    /// <summary>The bank is full: they well up out of the slot and roll down on both sides.</summary>
    public static RectNode FlowOver() => new("Coins")
    {
        Size = new Vector2(420, 420),
        With =
        {
            Flying("Coins", new ParticleEffect
            {
                Sprite = Atlases.Sprite(Coin), Burst = 0, Rate = 13, Loops = true, Area = new(60, 10), Spread = 34,
                Speed = new(430, 760), Pull = new(0, -1500), Spin = new(-160, 160),
                Life = new(.8f, 1.15f), Size = new(58, 86), Shrink = .9f, FadeIn = .08f, FadeOut = .2f,
            }),
            Glints(9, new(330, 200)),
        },
    };

    static RectNode Glints(float perSecond, Vector2 area) => Flying("Glints", new ParticleEffect
    {
        Sprite = Of("spark"),
        Shines = true,
        Burst = 0,
        Rate = perSecond,
        Loops = true,
        Area = area,
        Speed = new(0, 60),
        Life = new(.3f, .55f),
        Size = new(40, 80),
        FadeIn = .35f,
        FadeOut = .5f,
        Colors = [Glint],
    });

    /// <summary>The same keys, begun later in the round. Before and after them the last value holds.</summary>
    static Motion.Key[] From(float start, params ReadOnlySpan<Motion.Key> keys)
    {
        var rest = keys[^1].Value;
        var all = new List<Motion.Key>();
        if (start > 0) all.AddRange([(0, rest), (start - .001f, rest)]);
        foreach (var key in keys) all.Add(key with { Time = start + key.Time });
        all.Add((Round, rest));
        return [.. all];
    }
}
