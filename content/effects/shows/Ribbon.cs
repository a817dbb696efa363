using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>A level is won: party poppers from both lower corners, and paper ribbons falling over the whole screen.</summary>
static class Ribbon
{
    public static RectNode Make() => new RectNode("Ribbon")
    {
        With =
        {
            Popper("Left", 0, 72), Popper("Right", 1, 108),
            Rain("Ribbons", "curl", 26, new(70, 118)), Rain("Paper", "paper", 44, new(46, 70)),
        },
    }.Stretch();

    static RectNode Popper(string name, float side, float direction)
    {
        var popper = Flying(name, new ParticleEffect
        {
            Sprite = Of("paper"),
            Burst = 26,
            Direction = direction,
            Spread = 17,
            Speed = new(1900, 5200),
            Drag = 2.7f,
            Pull = new(0, -700),
            Spin = new(-420, 420),
            Life = new(1.2f, 1.9f),
            Size = new(46, 72),
            Shrink = .9f,
            FadeOut = .15f,
            Colors = Party,
        });
        popper.Anchor = new Vector2(side, 0);
        return popper;
    }

    static RectNode Rain(string name, string sprite, float perSecond, Vector2 size)
    {
        var rain = Flying(name, new ParticleEffect
        {
            Sprite = Of(sprite),
            Burst = 0,
            Rate = perSecond,
            Area = new(1180, 40),
            Direction = -90,
            Spread = 16,
            Speed = new(620, 1150),
            Pull = new(0, -120),
            Spin = new(-240, 240),
            Life = new(1.3f, 2),
            Size = size,
            Shrink = .9f,
            FadeOut = .2f,
            Colors = Party,
        });
        (rain.Anchor, rain.Anchored) = (new Vector2(.5f, 1), new Vector2(0, 60));
        return rain;
    }
}
