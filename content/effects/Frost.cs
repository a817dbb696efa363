using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>
/// Time is frozen: ice has grown in from the top edge, and flakes fall as long as it lasts. It hangs by the middle of that edge.
/// </summary>
static class Frost
{
    const int Width = 1080, Depth = 300;

    static readonly Vector2 Top = new(.5f, 1);

    public static RectNode Make()
    {
        var ice = Ice();
        var root = Root(Width, 900,
            Motion.Of("frost")
                .Move("Ice", MotionOf.ScaleY, (0, 0), (.55f, 1, Ease.OutBack))
                .Move("Ice", MotionOf.Alpha, (0, .5f), (.1f, 1))
                .Move("Breath", MotionOf.ScaleY, (0, .2f), (.35f, 1), (.9f, 1.3f))
                .Move("Breath", MotionOf.Alpha, (0, .6f), (.25f, .5f), (.9f, 0)),
            Breath(), Flakes(), ice, Sparks());
        root.Add(new Icicles { ice = ice });
        root.Pivot = Top;
        return root;
    }

    /// <summary>Cold air that rushes down before the ice.</summary>
    static RectNode Breath()
    {
        var breath = Shown("Breath", "flash", 1, "DDF6FF");
        (breath.Anchor, breath.Size) = (Top, new Vector2(Width * 1.5f, 1100));
        return breath;
    }

    static RectNode Ice() => new("Ice")
    {
        Anchor = Top,
        Pivot = Top,
        Size = new Vector2(Width, Depth),
        With = { new Image { Sprite = IceSprite.Make(Width, Depth), TakesHits = false } },
    };

    static RectNode Flakes()
    {
        var flakes = Flying("Flakes", new ParticleEffect
        {
            Sprite = Of("flake"),
            Burst = 0,
            Rate = 13,
            Loops = true,
            Area = new(Width, 40),
            Direction = -90,
            Spread = 14,
            Speed = new(130, 260),
            Spin = new(-50, 50),
            // They melt before they reach the goods.
            Life = new(1.2f, 2),
            Size = new(28, 62),
            Shrink = .8f,
            FadeIn = .04f,
            FadeOut = .35f,
            Colors = [Color.White, Color.Parse("D5F4FF")],
        });
        flakes.Anchor = Top;
        return flakes;
    }

    static RectNode Sparks()
    {
        var sparks = Flying("Sparks", new ParticleEffect
        {
            Sprite = Of("spark"),
            Shines = true,
            Burst = 0,
            Rate = 5,
            Loops = true,
            Area = new(Width, 160),
            Speed = new(0, 4),
            Life = new(.5f, .9f),
            Size = new(40, 80),
            Shrink = .3f,
            FadeIn = .4f,
            FadeOut = .5f,
        });
        (sparks.Anchor, sparks.Anchored) = (Top, new Vector2(0, -90));
        return sparks;
    }
}
