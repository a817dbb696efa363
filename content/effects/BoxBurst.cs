using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>A box is full: rays behind it, and paper all over the place.</summary>
static class BoxBurst
{
    public static RectNode Make() => Root(680, 680, Opening(),
        Shown("Rays", "rays", 620, "FFE88A"),
        Shown("Ring", "ring", 540, "FFFBE6"),
        Shown("Flash", "flash", 520, "FFF6D0"),
        Flying("Paper", new ParticleEffect
        {
            Sprite = Of("paper"),
            Burst = 22,
            IsEven = true,
            Ring = 40,
            Spread = 110,
            Speed = new(900, 2100),
            Drag = 4.6f,
            Pull = new(0, -760),
            Spin = new(-420, 420),
            Life = new(.8f, 1.15f),
            Size = new(40, 58),
            Shrink = .85f,
            FadeIn = 0,
            FadeOut = .2f,
            Colors = Party,
        }),
        Flying("Curls", new ParticleEffect
        {
            Sprite = Of("curl"),
            Burst = 9,
            IsEven = true,
            Ring = 40,
            Spread = 95,
            Speed = new(800, 1700),
            Drag = 4.4f,
            Pull = new(0, -640),
            Spin = new(-260, 260),
            Life = new(.85f, 1.15f),
            Size = new(60, 84),
            Shrink = .8f,
            FadeIn = 0,
            FadeOut = .2f,
            Colors = Party,
        }),
        Flying("Stars", new ParticleEffect
        {
            Sprite = Of("star"),
            Burst = 9,
            IsEven = true,
            Ring = 50,
            Speed = new(700, 1300),
            Drag = 4.6f,
            Pull = new(0, -620),
            Spin = new(-200, 200),
            Life = new(.7f, 1.1f),
            Size = new(54, 86),
            Shrink = .5f,
            FadeIn = 0,
            FadeOut = .2f,
        }));

    static Motion Opening() => Motion.Of("box burst")
        .Move("Rays", MotionOf.Scale, (0, .2f), (.35f, 1, Ease.OutBack), (1.15f, 1.12f, Ease.Linear))
        .Move("Rays", MotionOf.Angle, (0, 0), (1.2f, 46, Ease.Linear))
        .Move("Rays", MotionOf.Alpha, (0, .6f), (.1f, 1), (.25f, .8f), (.6f, 0))
        .Move("Flash", MotionOf.Scale, (0, .5f), (.12f, 1), (.4f, .7f))
        .Move("Flash", MotionOf.Alpha, (0, 1), (.1f, 1), (.4f, 0))
        .Move("Ring", MotionOf.Scale, (0, .2f), (.4f, 1))
        .Move("Ring", MotionOf.Alpha, (0, 1), (.18f, 1), (.45f, 0));
}
