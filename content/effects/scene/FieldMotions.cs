using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>Light for things on the field, as parts of their templates. In the units of the field.</summary>
static class FieldMotions
{
    /// <summary>A chain snaps: a flash and some sparks. Plays when it is switched on; put it where the chain breaks.</summary>
    public static Node[] Snap() => [new("Flash") { With = { Flash() } }, new("Sparks") { With = { Sparks() } }];

    static ParticleEffect Flash() => new()
    {
        Sprite = Of("flash"),
        Burst = 1,
        Round = .3f,
        Speed = default,
        Life = new(.2f, .2f),
        Size = new(.34f, .34f),
        Shrink = 1.5f,
        FadeIn = 0,
        FadeOut = .8f,
        Colors = [Glint],
    };

    static ParticleEffect Sparks() => new()
    {
        Sprite = Of("spark"),
        Shines = true,
        Burst = 4,
        IsEven = true,
        Round = .5f,
        Ring = .12f,
        Speed = new(.3f, .8f),
        Drag = 3,
        Life = new(.2f, .4f),
        Size = new(.14f, .3f),
        FadeIn = 0,
        FadeOut = .5f,
        Colors = [Glint, Color.White],
    };

    /// <summary>What the magnet draws towards itself, upwards: beams of light and sparks.</summary>
    /// <param name="width">From one of its ends to the other.</param>
    /// <param name="scale">Of the node that it hangs in.</param>
    public static Node[] Pull(float width, float scale)
    {
        ParticleEffect Rising(string sprite, bool shines, float rate, Vector2 size, params Color[] colors) => new()
        {
            Sprite = Of(sprite),
            Shines = shines,
            Burst = 0,
            Rate = rate,
            Loops = true,
            Area = new Vector2(width * 1.3f, .2f) / scale,
            Spread = 0,
            Speed = new Vector2(.9f, 1.5f) / scale,
            Life = new(.28f, .45f),
            Size = size / scale,
            Shrink = .4f,
            FadeIn = .3f,
            FadeOut = .35f,
            Colors = colors,
        };
        return
        [
            new("Beams") { With = { Rising("beam", false, 22, new(.25f, .45f), Color.Parse("7FD6FF"), Color.Parse("FFE27A"), Color.White) } },
            new("Sparks") { With = { Rising("spark", true, 18, new(.12f, .24f), Color.White, Glint) } },
        ];
    }
}
