using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>Coins for the piggy bank. Lay them over its picture, their middle on its slot.</summary>
static class Coins
{
    const string Coin = "item_2001";
    const int Falling = 3;
    const float Round = 1;

    /// <summary>One after the other drops into the slot.</summary>
    public static RectNode Fall()
    {
        var motion = Motion.Endless("coins fall");
        var root = new RectNode("Coins") { Size = new Vector2(200, 420) };
        for (var i = 0; i < Falling; i++)
        {
            var (name, start) = ($"Coin{i}", i * Round / Falling);
            var coin = Kit.Picture(Coin, 78);
            coin.Name = name;
            coin.SetParent(root);
            // It hangs above for a moment, falls, and is swallowed.
            motion.Move(name, MotionOf.Y, Turned(start, (0, 190), (.06f, 200), (.32f, 0, Ease.InQuad)))
                .Move(name, MotionOf.ScaleY, Turned(start, (0, .2f), (.08f, 1), (.28f, 1), (.34f, 0, Ease.InQuad)))
                .Move(name, MotionOf.Angle, Turned(start, (0, -16), (.33f, 10)));
        }
        var glint = Flying("Glints", new ParticleEffect
        {
            Sprite = Of("spark"), Shines = true, Burst = 0, Rate = 5, Round = 1, Loops = true, Area = new(150, 60), Speed = new(20, 90), Spread = 60,
            Life = new(.3f, .5f), Size = new(36, 70), FadeIn = .3f, FadeOut = .5f, Colors = [Color.Parse("FFF2B8")],
        });
        root.With.Add(glint);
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
                Sprite = Atlases.Sprite(Coin), Burst = 0, Rate = 13, Round = 1, Loops = true, Area = new(60, 10), Direction = 90, Spread = 34, Speed = new(430, 760),
                Pull = new(0, -1500), Life = new(.8f, 1.15f), Size = new(58, 86), Shrink = .9f, Spin = new(-160, 160), FadeIn = .08f, FadeOut = .2f,
            }),
            Flying("Glints", new ParticleEffect
            {
                Sprite = Of("spark"), Shines = true, Burst = 0, Rate = 9, Round = 1, Loops = true, Area = new(330, 200), Speed = new(0, 40),
                Life = new(.3f, .55f), Size = new(40, 86), FadeIn = .35f, FadeOut = .5f, Colors = [Color.Parse("FFF2B8")],
            }),
        },
    };

    /// <summary>Later in the round. All keys have to end before the round does.</summary>
    static Motion.Key[] Turned(float start, params ReadOnlySpan<Motion.Key> keys)
    {
        var turned = new List<Motion.Key> { new(0, start == 0 ? keys[0].Value : keys[^1].Value, Ease.Linear) };
        if (start > 0) turned.Add(new(start - .001f, keys[^1].Value, Ease.Linear));
        foreach (var key in keys) turned.Add(key with { Time = start + key.Time });
        turned.Add(new(Round, keys[^1].Value, Ease.Linear));
        return [.. turned];
    }
}
