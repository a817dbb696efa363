using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>A box drops in, can hardly hold what is in it, and flies open after 1.2 seconds.</summary>
static class PrizeBox
{
    const float Opens = 1.2f;

    /// <param name="closed">A sprite.</param>
    /// <param name="open">The same box open.</param>
    public static RectNode Make(string closed, string open) => new("PrizeBox")
    {
        Size = new Vector2(520, 460),
        With = { Story().ToAnimator(), Rays(), Box(closed, open), Party() },
    };

    static Motion Story() => Motion.Of("prize box")
        .Move("Box", MotionOf.Y, (0, 1100), (.36f, 0, Ease.InQuad), (.5f, 46), (.64f, 0, Ease.InQuad))
        .Move("Box", MotionOf.ScaleY, Squeezed(.78f, 1.08f, .84f, 1.16f))
        .Move("Box", MotionOf.ScaleX, Squeezed(1.16f, .95f, 1.12f, .93f))
        .Move("Box", MotionOf.Angle, (.74f, 0), (.79f, -5), (.85f, 6), (.91f, -7), (.97f, 7), (1.03f, -6), (1.1f, 0))
        .Move("Box/Closed", MotionOf.Active, (0, 1), (Opens - .01f, 1), (Opens, 0))
        .Move("Box/Open", MotionOf.Active, (0, 0), (Opens - .01f, 0), (Opens, 1))
        .Move("Party", MotionOf.Active, (0, 0), (Opens - .01f, 0), (Opens, 1))
        .Move("Party/Flash", MotionOf.Scale, (Opens, .5f), (Opens + .12f, 1), (Opens + .4f, .7f))
        .Move("Party/Flash", MotionOf.Alpha, (Opens, 1), (Opens + .08f, 1), (Opens + .4f, 0))
        .Move("Rays", MotionOf.Scale, (0, 0), (Opens, 0), (Opens + .35f, 1, Ease.OutBack), (2, 1));

    /// <summary>It lands, springs back, ducks and leaps open.</summary>
    static Motion.Key[] Squeezed(float landed, float sprung, float ducked, float leapt) =>
    [
        (.34f, 1), (.42f, landed), (.54f, sprung), (.7f, 1, Ease.InOutQuad), (1.1f, 1),
        (Opens - .02f, ducked), (Opens + .12f, leapt), (Opens + .3f, 1, Ease.InOutQuad),
    ];

    static RectNode Rays()
    {
        var rays = Shown("Rays", "rays", 760, "FFE88A");
        rays.Add(new Turning());
        return rays.At(0, 20);
    }

    /// <summary>It stands on its foot, so that it can be squeezed.</summary>
    static RectNode Box(string closed, string open) => new("Box")
    {
        Anchor = new Vector2(.5f, 0),
        Pivot = new Vector2(.5f, 0),
        Size = new Vector2(430, 400),
        With = { Kit.Picture(closed, 400).Called("Closed"), Kit.Picture(open, 400).Called("Open") },
    };

    static RectNode Party() => new("Party") { With = { Shown("Flash", "flash", 620, "FFF6D0"), Paper(), Stars() } };

    static RectNode Paper() => Flying("Paper", new ParticleEffect
    {
        Sprite = Of("paper"),
        Burst = 26,
        IsEven = true,
        Spread = 62,
        Speed = new(900, 2600),
        Drag = 3.6f,
        Pull = new(0, -900),
        Spin = new(-420, 420),
        Life = new(.7f, 1.1f),
        Size = new(40, 62),
        Shrink = .85f,
        FadeOut = .2f,
        Colors = Effects.Party,
    });

    static RectNode Stars() => Flying("Stars", new ParticleEffect
    {
        Sprite = Of("star"),
        Burst = 9,
        IsEven = true,
        Spread = 70,
        Speed = new(1000, 1900),
        Drag = 4,
        Pull = new(0, -900),
        Spin = new(-200, 200),
        Life = new(.7f, 1.1f),
        Size = new(60, 96),
        Shrink = .5f,
        FadeOut = .2f,
    });
}
