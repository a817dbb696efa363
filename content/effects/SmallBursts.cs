using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>Small things that come many at a time: a few stars out of one point, and dust where something hits.</summary>
static class SmallBursts
{
    public static RectNode Stars(int count) => Alone(new ParticleEffect
    {
        Sprite = Of("star"),
        Burst = count,
        IsEven = true,
        Round = .1f,
        Ring = 50,
        Speed = new(300, 560),
        Drag = 4.5f,
        Pull = new(0, -700),
        Spin = new(-260, 260),
        Life = new(.35f, .6f),
        Size = new(30, 48),
        FadeOut = .25f,
    });

    /// <param name="width">Of what hits.</param>
    /// <param name="height">Of what hits.</param>
    public static RectNode Dust(float width, float height) => Alone(new ParticleEffect
    {
        Sprite = Of("puff"),
        Burst = 6,
        Round = .1f,
        Area = new(width, height),
        Speed = new(40, 170),
        Drag = 5,
        Spread = width > height ? 90 : 180,
        Life = new(.25f, .5f),
        Size = new(34, 66),
        Shrink = .4f,
        FadeIn = 0,
        FadeOut = .6f,
        Colors = [Color.White.WithAlpha(.8f), Color.Parse("FFF0D4").WithAlpha(.8f)],
    });

    static RectNode Alone(ParticleEffect particles) => new() { With = { new Canvas(), Flying("Particles", particles) } };
}
