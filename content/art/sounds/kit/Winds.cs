namespace Varnlake.Content;

/// <summary>What is blown or bowed: tones that last as long as they are held.</summary>
static class Winds
{
    /// <summary>Two toy trumpets. They open up as they grow louder, which is what makes brass sound like brass.</summary>
    public static float[] Brass(double hz, double seconds, double strength, Random chance)
    {
        var filter = new ToneFilter();
        double first = chance.NextDouble(), second = chance.NextDouble();
        return Envelope.Sound(seconds, t =>
        {
            var vibrato = 1 + 0.004 * Envelope.Rise(t - 0.25, 0.3) * Math.Sin(2 * Math.PI * 5.3 * t);
            first = (first + hz * vibrato * 1.0015 / Tape.Rate) % 1;
            second = (second + hz * vibrato * 0.9985 / Tape.Rate) % 1;
            var loudness = Envelope.Hold(t, seconds, 0.03, Math.Max(0.07, seconds * 0.4)) * (0.55 + 0.45 * Math.Exp(-t * 3));
            var open = hz * (1.2 + 5.5 * strength * loudness);
            return filter.Run(Saw(first, hz) + Saw(second, hz), Math.Min(open, 6500), 0.8) * loudness * 0.35 * strength;
        });
    }

    /// <summary>A small wooden reed, hollow and kind.</summary>
    public static float[] Reed(double hz, double seconds, double strength, Random chance) =>
        Held(hz, seconds, 0.03, 0.12, strength, [1, 0.04, 0.32, 0.02, 0.10, 0.01, 0.03]);

    /// <summary>Breath-like ground under other instruments.</summary>
    public static float[] Pad(double hz, double seconds, double strength, Random chance)
    {
        var sound = Held(hz * 0.9985, seconds, 0.35, 0.5, strength * 0.5, [1, 0.28, 0.12, 0.05]);
        var other = Held(hz * 1.0015, seconds, 0.45, 0.5, strength * 0.5, [1, 0.22, 0.14, 0.04]);
        for (var i = 0; i < sound.Length; i++) sound[i] += other[i];
        return sound;
    }

    static float[] Held(double hz, double seconds, double attack, double release, double strength, double[] tones)
    {
        var phase = 0.0;
        return Envelope.Sound(seconds + release * 0.5, t =>
        {
            phase += 2 * Math.PI * hz * (1 + 0.0025 * Math.Sin(2 * Math.PI * 4.6 * t)) / Tape.Rate;
            // Each tone of the row follows from the two before it.
            var (now, turn) = Math.SinCos(phase);
            double before = 0, sum = 0;
            foreach (var tone in tones)
            {
                sum += tone * now;
                (before, now) = (now, 2 * turn * now - before);
            }
            return sum * strength * Envelope.Hold(t, seconds + release * 0.5, attack, release);
        });
    }

    /// <summary>A saw wave whose jump is rounded over two samples; a bare one would whistle at wrong pitches.</summary>
    static double Saw(double phase, double hz)
    {
        var step = hz / Tape.Rate;
        var value = 2 * phase - 1;
        if (phase < step)
        {
            var x = phase / step;
            value -= 2 * x - x * x - 1;
        }
        else if (phase > 1 - step)
        {
            var x = (phase - 1) / step;
            value -= x * x + 2 * x + 1;
        }
        return value;
    }
}
