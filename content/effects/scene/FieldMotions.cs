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
        With =
        {
            new Node("Links")
            {
                With =
                {
                    new ParticleEffect
                    {
                        Sprite = Of("link"), Burst = 8, IsEven = true, Area = new(.4f, .2f), Speed = new(.6f, 1.8f), Drag = 2, Pull = new(0, -4.5f),
                        Round = .5f, Life = new(.35f, .5f), Size = new(.09f, .14f), Shrink = .8f, Spin = new(-600, 600), FadeOut = .25f,
                    },
                },
            },
            new Node("Flash")
            {
                With =
                {
                    new ParticleEffect
                    {
                        Sprite = Of("spark"), Shines = true, Burst = 5, Round = .5f, Area = new(.4f, .24f), Speed = new(0, .1f), Life = new(.18f, .35f), Size = new(.16f, .36f),
                        FadeIn = .2f, FadeOut = .5f, Colors = [Color.Parse("FFF2B8"), Color.White],
                    },
                },
            },
        },
    };

    /// <summary>The magnet at work: it trembles, and light runs into it. The node "Effect" holds the light.</summary>
    public static Node Magnet() => new("Magnet")
    {
        LocalScale = new Vector3(.35f),
        With =
        {
            Motion.Endless("magnet")
                .Move("Body", MotionOf.Angle, (0, 0), (.06f, 2.5f), (.14f, -2.5f), (.22f, 2), (.3f, -2), (.38f, 1.5f), (.46f, -1), (.5f, 0))
                .Move("Body", MotionOf.Scale, (0, 1), (.25f, 1.05f, Ease.InOutQuad), (.5f, 1, Ease.InOutQuad))
                .ToAnimator(),
            new Node("Body") { With = { new ModelView { Mesh = Meshes.Of(Models.Find("magnet")), SharedMaterial = Materials.Goods.Asset } } },
            new Node("Effect")
            {
                LocalPosition = new Vector3(0, .5f, -.6f),
                With =
                {
                    new ParticleEffect
                    {
                        // From a wide ring inwards.
                        Sprite = Of("spark"), Shines = true, Burst = 0, Rate = 34, Round = .5f, Loops = true, Ring = 3.2f, Speed = new(-7.5f, -5.5f),
                        Life = new(.35f, .5f), Size = new(.4f, .8f), Shrink = .3f, FadeIn = .3f, FadeOut = .2f, Colors = [Color.Parse("9FDCFF"), Color.Parse("FFF2B8")],
                    },
                },
            },
        },
    };
}
