using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>A set is cleared, a prize lands: a ring opens, stars and dots fly out of it.</summary>
static class Burst
{
    public static RectNode Make() => Root(340, 340, Opening(),
        Shown("Ring", "ring", 230, "FFF6D8"),
        Flying("Dots", new ParticleEffect
        {
            Sprite = Of("dot"),
            Burst = 8,
            IsEven = true,
            Ring = 44,
            Speed = new(520, 980),
            Drag = 7,
            Pull = new(0, -700),
            Life = new(.3f, .55f),
            Size = new(18, 32),
            Shrink = .3f,
            FadeIn = 0,
            FadeOut = .25f,
            Colors = Party,
        }),
        Flying("Stars", new ParticleEffect
        {
            Sprite = Of("star"),
            Burst = 4,
            IsEven = true,
            Ring = 40,
            Speed = new(560, 900),
            Drag = 6,
            Pull = new(0, -900),
            Spin = new(-260, 260),
            Life = new(.4f, .62f),
            Size = new(40, 58),
            Shrink = .3f,
            FadeIn = 0,
            FadeOut = .2f,
        }),
        Shown("Flash", "flash", 200, "FFFBE6"),
        Flying("Sparks", new ParticleEffect
        {
            Sprite = Of("spark"),
            Shines = true,
            Burst = 1,
            Rate = 7,
            Round = .3f,
            Ring = 60,
            Speed = new(20, 160),
            Life = new(.2f, .36f),
            Size = new(40, 72),
            Shrink = .2f,
            FadeIn = .3f,
            FadeOut = .5f,
            Colors = [Glint],
        }));

    static Motion Opening() => Motion.Of("burst")
        .Move("Ring", MotionOf.Scale, (0, .45f), (.28f, 1))
        .Move("Ring", MotionOf.Alpha, (0, .9f), (.08f, .8f), (.26f, 0))
        .Move("Flash", MotionOf.Scale, (0, .7f), (.05f, 1), (.15f, .4f))
        .Move("Flash", MotionOf.Alpha, (0, 1), (.04f, .95f), (.14f, 0));
}
