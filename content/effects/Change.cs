using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>The wand: a puff of magic that hides a good while it becomes another one.</summary>
static class Change
{
    /// <summary>As large as a good: nine at once should not hide the field.</summary>
    const float Size = .62f;

    public static RectNode Make() => Root(320, 320,
        Motion.Of("change")
            .Move("Heart", MotionOf.Scale, (0, .55f), (.12f, 1.1f, Ease.OutBack), (.2f, 1), (.36f, .4f, Ease.InQuad))
            .Move("Heart", MotionOf.Angle, (0, -14), (.36f, 16))
            .Move("Heart", MotionOf.Alpha, (0, 1), (.2f, 1), (.34f, 0))
            .Move("Flash", MotionOf.Scale, (0, .5f), (.12f, 1), (.3f, 1.1f))
            .Move("Flash", MotionOf.Alpha, (0, 1), (.08f, 1), (.3f, 0))
            .Move("Ring", MotionOf.Scale, (0, .3f), (.4f, 1))
            .Move("Ring", MotionOf.Alpha, (0, .9f), (.16f, .9f), (.42f, 0)),
        Shown("Ring", "ring", 260, "D9C2FF"),
        Shown("Flash", "flash", 320, "F3E2FF"),
        Flying("Cloud", new ParticleEffect
        {
            Sprite = Of("puff"),
            Burst = 11,
            IsEven = true,
            Ring = 20,
            Speed = new(320, 560),
            Drag = 6,
            Pull = new(0, 120),
            Spin = new(-70, 70),
            Life = new(.26f, .44f),
            Size = new(84, 122),
            Shrink = .35f,
            FadeIn = 0,
            FadeOut = .35f,
            Colors = [Color.White, Color.Parse("EBDDFF"), Color.Parse("FFE3F4")],
        }),
        Shown("Heart", "puff", 190, "F1E6FF"),
        Flying("Stars", new ParticleEffect
        {
            Sprite = Of("star"),
            Burst = 5,
            IsEven = true,
            Ring = 40,
            Speed = new(300, 480),
            Drag = 4.5f,
            Pull = new(0, -260),
            Spin = new(-260, 260),
            Life = new(.5f, .78f),
            Size = new(30, 46),
            Shrink = .3f,
            FadeOut = .25f,
        }),
        Flying("Sparks", new ParticleEffect
        {
            Sprite = Of("spark"),
            Shines = true,
            Burst = 2,
            Rate = 22,
            Round = .5f,
            Area = new(190, 190),
            Speed = new(0, 60),
            Life = new(.22f, .4f),
            Size = new(40, 76),
            Shrink = .2f,
            FadeIn = .35f,
            FadeOut = .5f,
            Colors = [Color.Parse("F3D8FF"), Glint],
        })).Scaled(Size);
}
