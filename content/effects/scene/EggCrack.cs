using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>A piece breaks off an egg: bits of shell fly. In the units of the field; plays whenever it is switched on.</summary>
static class EggCrack
{
    public static Node Make() => new()
    {
        With =
        {
            // Towards the player, or the egg would hide it.
            new Node("Bits")
            {
                LocalPosition = new Vector3(0, 0, -.25f),
                With =
                {
                    new ParticleEffect
                    {
                        Sprite = Of("shell"), Burst = 11, IsEven = true, Ring = .05f, Speed = new(.7f, 1.9f), Drag = 2.2f, Pull = new(0, -3.2f),
                        Life = new(.5f, .9f), Size = new(.07f, .15f), Shrink = .7f, Spin = new(-420, 420), FadeOut = .2f,
                        Colors = [Color.Parse("FFF6E3"), Color.Parse("FFD9A0"), Color.Parse("FF9FB8"), Color.Parse("9FE0F5")],
                    },
                },
            },
            new Node("Sparks")
            {
                LocalPosition = new Vector3(0, 0, -.27f),
                With =
                {
                    new ParticleEffect
                    {
                        Sprite = Of("spark"), Shines = true, Burst = 4, Area = new(.3f, .3f), Speed = new(0, .1f), Life = new(.25f, .45f), Size = new(.12f, .26f),
                        FadeIn = .25f, FadeOut = .5f, Colors = [Color.Parse("FFF2B8")],
                    },
                },
            },
        },
    };
}
