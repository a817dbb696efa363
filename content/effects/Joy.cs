using static Varnlake.Content.Effects;

namespace Varnlake.Content;

/// <summary>Paper and stars without any flash, where something has to stay in view.</summary>
static class Joy
{
    public static RectNode Make() => new()
    {
        Size = new Vector2(420, 420),
        With =
        {
            new Canvas(),
            Flying("Paper", Thrown("paper", 18, new(620, 1250), new(26, 38), Party)),
            Flying("Stars", Thrown("star", 7, new(480, 840), new(36, 54), Color.White)),
        },
    };

    static ParticleEffect Thrown(string sprite, int count, Vector2 speed, Vector2 size, params Color[] colors) => new()
    {
        Sprite = Of(sprite),
        Burst = count,
        IsEven = true,
        Ring = 30,
        Spread = 120,
        Speed = speed,
        Drag = 4.6f,
        Pull = new(0, -560),
        Spin = new(-420, 420),
        Life = new(.6f, 1),
        Size = size,
        Shrink = .7f,
        FadeIn = 0,
        FadeOut = .2f,
        Colors = colors,
    };
}
