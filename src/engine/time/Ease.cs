namespace Awning;

/// <summary>Easing: how a value goes from start to end.</summary>
public enum Ease { OutQuad, Linear, InQuad, InOutQuad, InBack, OutBack, OutBounce }

public static class Eases
{
    /// <summary>Both ends are exact: 0 gives 0, 1 gives 1.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        _ when t <= 0 => 0,
        _ when t >= 1 => 1,
        Ease.Linear => t,
        Ease.InQuad => t * t,
        Ease.OutQuad => 1 - (1 - t) * (1 - t),
        Ease.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.InBack => Back(t),
        Ease.OutBack => 1 - Back(1 - t),
        Ease.OutBounce => Bounce(t),
        _ => t,
    };

    static float Back(float t) => t * t * (2.70158f * t - 1.70158f);

    static float Bounce(float t)
    {
        var (a, b) = t switch
        {
            < 4 / 11f => (0f, 0f),
            < 8 / 11f => (6 / 11f, 0.75f),
            < 10 / 11f => (9 / 11f, 0.9375f),
            _ => (21 / 22f, 0.984375f),
        };
        return 7.5625f * (t - a) * (t - a) + b;
    }
}
