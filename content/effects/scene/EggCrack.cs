using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>A piece breaks off an egg: bits of shell fly. In the units of the field; plays whenever it is switched on.</summary>
static class EggCrack
{
    // Towards the player, or the egg would hide it.
    static readonly Vector3 InFront = new(0, 0, -.25f);

    public static Node Make() => new()
    {
        With =
        {
            new Node("Bits") { LocalPosition = InFront, With = { Bits() } },
            new Node("Sparks") { LocalPosition = InFront, With = { Sparks() } },
        },
    };

    static ParticleEffect Bits() => new()
    {
        Sprite = Of("shell"),
        Burst = 14,
        IsEven = true,
        Ring = .05f,
        Speed = new(.7f, 1.9f),
        Drag = 2.2f,
        Pull = new(0, -3.2f),
        Spin = new(-420, 420),
        Life = new(.5f, .9f),
        Size = new(.09f, .18f),
        Shrink = .7f,
        FadeIn = 0,
        FadeOut = .2f,
        Colors = Array.ConvertAll(["FFFFFF", "FFD24A", "FF7FA6", "5FD3E8"], Color.Parse),
    };

    static ParticleEffect Sparks() => new()
    {
        Sprite = Of("spark"),
        Shines = true,
        Burst = 4,
        Area = new(.3f, .3f),
        Speed = new(0, .1f),
        Life = new(.25f, .45f),
        Size = new(.12f, .26f),
        FadeIn = .25f,
        FadeOut = .5f,
        Colors = [Glint],
    };
}
