using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>All over a rack that has become empty: here is room.</summary>
static class Sparkle
{
    public static RectNode Make() => new()
    {
        Size = new Vector2(300, 180),
        With =
        {
            new Canvas(),
            Flying("Sparks", new ParticleEffect
            {
                Sprite = Of("spark"),
                Shines = true,
                Burst = 3,
                Rate = 22,
                Round = .3f,
                Area = new(270, 150),
                Speed = new(0, 40),
                Life = new(.25f, .45f),
                Size = new(34, 70),
                Shrink = .2f,
                FadeIn = .3f,
                FadeOut = .5f,
                Colors = [Glint],
            }),
        },
    };
}
