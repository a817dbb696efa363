using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>A set is cleared, a prize lands: a ring opens, stars and dots fly out of it.</summary>
static class Burst
{
    public static RectNode Make() => Root(340, 340, Opening(),
        Shown("Ring", "ring", 290, "FFF6D8"),
        Flying("Dots", new ParticleEffect
        {
            Sprite = Of("dot"),
            Burst = 12,
            IsEven = true,
            Ring = 34,
            Speed = new(380, 860),
            Drag = 6,
            Pull = new(0, -420),
            Life = new(.45f, .8f),
            Size = new(20, 36),
            Shrink = .3f,
            FadeIn = 0,
            FadeOut = .25f,
            Colors = Party,
        }),
        Flying("Stars", new ParticleEffect
        {
            Sprite = Of("star"),
            Burst = 7,
            IsEven = true,
            Ring = 26,
            Speed = new(420, 700),
            Drag = 5,
            Pull = new(0, -520),
            Spin = new(-220, 220),
            Life = new(.6f, .95f),
            Size = new(48, 70),
            Shrink = .45f,
            FadeIn = 0,
            FadeOut = .2f,
        }),
        Shown("Flash", "flash", 260, "FFFBE6"),
        Flying("Sparks", new ParticleEffect
        {
            Sprite = Of("spark"),
            Shines = true,
            Burst = 2,
            Rate = 14,
            Round = .4f,
            Ring = 60,
            Speed = new(20, 160),
            Life = new(.25f, .45f),
            Size = new(44, 84),
            Shrink = .2f,
            FadeIn = .3f,
            FadeOut = .5f,
            Colors = [Glint],
        }));

    static Motion Opening() => Motion.Of("burst")
        .Move("Ring", MotionOf.Scale, (0, .3f), (.4f, 1))
        .Move("Ring", MotionOf.Alpha, (0, 1), (.16f, 1), (.42f, 0))
        .Move("Flash", MotionOf.Scale, (0, .6f), (.08f, 1), (.28f, .5f))
        .Move("Flash", MotionOf.Alpha, (0, 1), (.06f, 1), (.26f, 0));
}
