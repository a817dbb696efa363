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
        var root = Root(Width, 900,
            Motion.Of("frost")
                .Move("Ice", MotionOf.ScaleY, (0, 0), (.55f, 1, Ease.OutBack))
                .Move("Ice", MotionOf.Alpha, (0, 0), (.2f, 1)),
            Flakes(), Ice(), Sparks());
        root.Pivot = Top;
        return root;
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
            Rate = 7,
            Loops = true,
            Area = new(Width, 40),
            Direction = -90,
            Spread = 14,
            Speed = new(70, 150),
            Spin = new(-50, 50),
            Life = new(4, 6),
            Size = new(22, 50),
            Shrink = .7f,
            FadeIn = .1f,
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
