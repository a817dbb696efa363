using Varnlake.Content.Modelling;
using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>Motions of things on the field, as parts for their templates. In the units of the field.</summary>
static class FieldMotions
{
    /// <summary>A chain snaps and its links fly off. Plays when it is switched on; lies on the chain, in front of it.</summary>
    /// <param name="name">As the template counts them.</param>
    /// <param name="right">Towards which corner of the rack the chain runs: 1 or -1.</param>
    /// <param name="up">The same.</param>
    public static Node ChainBreak(string name, int right, int up) => new(name)
    {
        LocalPosition = new Vector3(right * .3f, up * .17f, -.45f),
        Active = false,
        With = { new Node("Links") { With = { Links() } }, new Node("Flash") { With = { Flash() } } },
    };

    static ParticleEffect Links() => new()
    {
        Sprite = Of("link"),
        Burst = 8,
        IsEven = true,
        Round = .5f,
        Area = new(.4f, .2f),
        Speed = new(.6f, 1.8f),
        Drag = 2,
        Pull = new(0, -4.5f),
        Spin = new(-600, 600),
        Life = new(.35f, .5f),
        Size = new(.09f, .14f),
        Shrink = .8f,
        FadeOut = .25f,
    };

    static ParticleEffect Flash() => new()
    {
        Sprite = Of("spark"),
        Shines = true,
        Burst = 5,
        Round = .5f,
        Area = new(.4f, .24f),
        Speed = new(0, .1f),
        Life = new(.18f, .35f),
        Size = new(.16f, .36f),
        FadeIn = .2f,
        FadeOut = .5f,
        Colors = [Glint, Color.White],
    };

    /// <summary>The magnet at work: it trembles, and light runs into it. The node "Effect" holds the light.</summary>
    public static Node Magnet() => new("Magnet")
    {
        LocalScale = new Vector3(.35f),
        With =
        {
            Motion.Endless("magnet")
                .Move("Body", MotionOf.Angle, Motion.Waves(.5f, 0, 2.4f, 3, 0))
                .Move("Body", MotionOf.Scale, Motion.Waves(.5f, 1.025f, .025f, 1, 0))
                .ToAnimator(),
            new Node("Body") { With = { Body() } },
            new Node("Effect") { LocalPosition = new Vector3(0, .5f, -.6f), With = { Pull() } },
        },
    };

    static ModelView Body() => new() { Mesh = Meshes.Of(Models.Find("magnet")), SharedMaterial = Materials.Goods.Asset };

    /// <summary>From a wide ring inwards.</summary>
    static ParticleEffect Pull() => new()
    {
        Sprite = Of("spark"),
        Shines = true,
        Burst = 0,
        Rate = 34,
        Loops = true,
        Ring = 3.2f,
        Speed = new(-7.5f, -5.5f),
        Life = new(.35f, .5f),
        Size = new(.4f, .8f),
        Shrink = .3f,
        FadeIn = .3f,
        FadeOut = .2f,
        Colors = [Color.Parse("9FDCFF"), Glint],
    };
}
