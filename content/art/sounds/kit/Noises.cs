namespace Varnlake.Content;

/// <summary>Everything without a pitch: knocks, brushes, claps, air.</summary>
static class Noises
{
    public static double White(Random chance) => chance.NextDouble() * 2 - 1;

    /// <summary>Air that moves between two pitches.</summary>
    public static float[] Air(
        double seconds, Func<double, double> hz, double narrow, Func<double, double> loudness, Random chance)
    {
        var filter = new ToneFilter();
        return Envelope.Sound(seconds, t =>
        {
            filter.Run(White(chance), hz(t), narrow);
            return filter.Band * loudness(t);
        });
    }

    /// <summary>The dull first moment of something that is hit.</summary>
    public static float[] Knock(double seconds, double hz, Random chance)
    {
        var filter = new ToneFilter();
        return Envelope.Sound(seconds, t =>
            filter.Run(White(chance), hz) * Envelope.Strike(t, 0.0006, seconds) * Envelope.Rise(seconds - t, 0.004) * 3);
    }
}
