using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>Two sides of a duel meet: a white flash, and sparks to both sides.</summary>
static class Clash
{
    public static RectNode Make() => Root(1080, 760, Flashing(),
        Shown("Rays", "rays", 760, "FFE88A"),
        Shown("Flash", "flash", 900),
        Shown("Ring", "ring", 700, "FFFBE6"),
        Sparks("Left", "dot", 180), Sparks("Right", "dot", 0), Sparks("LeftGlints", "spark", 180), Sparks("RightGlints", "spark", 0),
        Flying("Stars", new ParticleEffect
        {
            Sprite = Of("star"),
            Burst = 8,
            IsEven = true,
            Ring = 30,
            Speed = new(700, 1500),
            Drag = 4.2f,
            Pull = new(0, -700),
            Spin = new(-260, 260),
            Life = new(.6f, .95f),
            Size = new(56, 92),
            Shrink = .5f,
            FadeOut = .2f,
        }));

    static Motion Flashing() => Motion.Of("clash")
        .Move("Flash", MotionOf.Scale, (0, .3f), (.1f, 1.15f), (.45f, 1.3f))
        .Move("Flash", MotionOf.Alpha, (0, 1), (.12f, 1), (.45f, 0))
        .Move("Rays", MotionOf.Scale, (0, .3f), (.18f, 1, Ease.OutBack), (.6f, 1.1f))
        .Move("Rays", MotionOf.Angle, (0, -8), (.6f, 8))
        .Move("Rays", MotionOf.Alpha, (0, 1), (.25f, 1), (.6f, 0))
        .Move("Ring", MotionOf.Scale, (0, .15f), (.4f, 1))
        .Move("Ring", MotionOf.Alpha, (0, 1), (.15f, 1), (.42f, 0));

    static RectNode Sparks(string name, string sprite, float direction) => Flying(name, new ParticleEffect
    {
        Sprite = Of(sprite),
        Shines = sprite == "spark",
        Burst = sprite == "spark" ? 7 : 16,
        IsEven = true,
        Direction = direction,
        Spread = 42,
        Speed = new(1300, 3400),
        Drag = 4.4f,
        Pull = new(0, -500),
        Life = new(.4f, .9f),
        Size = sprite == "spark" ? new(90, 190) : new(32, 64),
        Shrink = .25f,
        FadeIn = 0,
        FadeOut = .25f,
        Colors = [Color.White, Color.Parse("FFE873"), Color.Parse("FFAE1C"), Color.Parse("FF6B57")],
    });
}
