namespace Varnlake;

/// <summary>The effects of the game by name; the value is the id in the table of effects.</summary>
public static class EffectParams
{
    public const int Burst = 1, Frost = 3, Change = 5, BoxBurst = 6, Clash = 7, Sparkle = 8, Joy = 9;
    public const int Stars = 10, FewStars = 11, Dust = 12, DoorDust = 13;

    /// <summary>The order of those that play over a window, whatever it has.</summary>
    public const int OverAll = 1000;
}
