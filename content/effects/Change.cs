using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>The wand: a puff of magic that hides a good while it becomes another one.</summary>
static class Change
{
    public static RectNode Make() => Root(320, 320,
        Motion.Of("change")
            .Move("Ring", MotionOf.Scale, (0, .3f), (.4f, 1))
            .Move("Ring", MotionOf.Alpha, (0, .9f), (.16f, .9f), (.42f, 0)),
        Shown("Ring", "ring", 260, "D9C2FF"),
        Flying("Cloud", new ParticleEffect
        {
            Sprite = Of("puff"),
            Burst = 11,
            IsEven = true,
            Ring = 20,
            Speed = new(40, 330),
            Drag = 6,
            Pull = new(0, 120),
            Spin = new(-70, 70),
            Life = new(.42f, .72f),
            Size = new(96, 142),
            Shrink = .35f,
            FadeIn = .04f,
            FadeOut = .35f,
            Colors = [Color.White, Color.Parse("EBDDFF"), Color.Parse("FFE3F4")],
        }),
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
        }));
}
