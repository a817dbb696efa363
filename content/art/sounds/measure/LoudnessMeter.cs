namespace Varnlake.Content;

/// <summary>What an ear would say about a sound, in figures.</summary>
static class LoudnessMeter
{
    public static double Decibels(double amplitude) => 20 * Math.Log10(Math.Max(amplitude, 1e-9));

    /// <summary>Loudness of a piece as heard, in LUFS (K-weighted). Rests don't count.</summary>
    public static double Loudness(Tape tape)
    {
        var moments = Moments(tape);
        var threshold = moments.Where(power => power > 1e-7).DefaultIfEmpty(1e-12).Average() / 10;
        return ToLoudness(moments.Where(power => power >= threshold).DefaultIfEmpty(1e-12).Average());
    }

    /// <summary>How loud a short sound strikes the ear: the power of its loudest 0.4 s.</summary>
    public static double Impact(Tape tape) => ToLoudness(Moments(tape).Max());

    static double ToLoudness(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));

    /// <summary>Weighted power of pieces of 0.4 s that overlap by three quarters.</summary>
    static double[] Moments(Tape tape)
    {
        const int Step = Tape.Rate / 10;
        var steps = new double[tape.Length / Step + 4];
        foreach (var channel in tape.Stereo ? tape.Channels : [tape.Left, tape.Left]) // mono comes out of both speakers
        {
            var head = new Section(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            var body = new Section(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = 0; i < channel.Length; i++) steps[i / Step] += Math.Pow(body.Run(head.Run(channel[i])), 2);
        }
        return [.. Enumerable.Range(0, steps.Length - 3).Select(i => steps.AsSpan(i, 4).ToArray().Sum() / (4 * Step))];
    }

    /// <summary>The frequency with as much sound below as above it, by power.</summary>
    public static double Center(Tape tape)
    {
        var total = Spectrum(tape);
        var half = total.Sum() / 2;
        var sum = 0.0;
        for (var i = 0; i < total.Length; i++)
            if ((sum += total[i]) >= half) return i * (double)Tape.Rate / (total.Length * 2);
        return 0;
    }

    /// <summary>How much of the power lies on each of the twelve half tones, C first; together 1.</summary>
    public static double[] Pitches(Tape tape, double lowest = 100, double highest = 2500)
    {
        var power = Spectrum(tape, 16384);
        var classes = new double[12];
        for (var i = 2; i < power.Length - 2; i++)
        {
            var hz = i * (double)Tape.Rate / (power.Length * 2);
            if (hz < lowest || hz > highest || power[i] < power[i - 1] || power[i] < power[i + 1]) continue;
            var key = (int)Math.Round(12 * Math.Log2(hz / 261.626));
            classes[(key % 12 + 12) % 12] += power[i];
        }
        var sum = classes.Sum();
        return [.. classes.Select(value => value / sum)];
    }

    static double[] Spectrum(Tape tape, int size = 4096)
    {
        var total = new double[size / 2];
        foreach (var channel in tape.Channels)
            for (var at = -size / 2; at < tape.Length; at += size / 2)
            {
                var piece = Fourier.Power(channel, at, size);
                for (var i = 0; i < total.Length; i++) total[i] += piece[i];
            }
        return total;
    }

    struct Section(double b0, double b1, double b2, double a1, double a2)
    {
        double x1, x2, y1, y2;

        public double Run(double x)
        {
            var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, ToneFilter.Settle(y));
            return y;
        }
    }
}
