namespace Varnlake.Content;

/// <summary>A low-pass, band-pass and high-pass filter whose corner may move while it runs, without clicks.</summary>
sealed class ToneFilter
{
    double low, band, corner, g;

    public double Low { get; private set; }
    public double Band { get; private set; }
    public double High { get; private set; }

    /// <param name="narrow">0.7 is flat; from 2 on the corner begins to whistle.</param>
    public double Run(double input, double hz, double narrow = 0.7)
    {
        if (corner != hz) // mostly it stands still
        {
            corner = hz;
            g = Math.Tan(Math.PI * Math.Min(hz, Tape.Rate * 0.45) / Tape.Rate);
        }
        var k = 1 / narrow;
        High = (input - (k + g) * band - low) / (1 + g * (g + k));
        Band = g * High + band;
        Low = g * Band + low;
        band = Settle(Band + g * High);
        low = Settle(Low + g * Band);
        Band *= k; // full level at the corner, however narrow
        return Low;
    }

    /// <summary>Numbers that are next to nothing cost a processor a hundred times more than nothing.</summary>
    public static double Settle(double value) => Math.Abs(value) < 1e-30 ? 0 : value;

    public static Func<float, float> LowPass(double hz)
    {
        var filter = new ToneFilter();
        return x => (float)filter.Run(x, hz);
    }

    public static Func<float, float> HighPass(double hz)
    {
        var filter = new ToneFilter();
        return x =>
        {
            filter.Run(x, hz);
            return (float)filter.High;
        };
    }
}
