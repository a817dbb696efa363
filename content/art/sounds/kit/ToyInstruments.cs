namespace Varnlake.Content;

/// <summary>The noise makers of the shop: bubbles, coins, lids, hinges.</summary>
static class ToyInstruments
{
    /// <summary>A bubble bursts: its pitch shoots up to the note while it vanishes.</summary>
    public static float[] Bubble(double hz, double seconds, double strength, Random chance)
    {
        var phase = 0.0;
        return Envelope.Sound(seconds, t =>
        {
            phase += 2 * Math.PI * hz * (0.38 + 0.62 * Math.Pow(Math.Min(1, t / (seconds * 0.6)), 1.3)) / Tape.Rate;
            var tone = Math.Sin(phase) + 0.12 * Math.Sin(2 * phase);
            return tone * Envelope.Strike(t, 0.004, seconds * 1.3) * Envelope.Rise(seconds - t, seconds * 0.3) * strength;
        });
    }

    /// <summary>A small coin; its upper tones don't match, that makes it metal.</summary>
    public static float[] Coin(double hz, double seconds, double strength, Random chance) => Ringing.Tone(hz, 9, [
        new(1, strength, 0.42), new(1.006, 0.5 * strength, 0.36),
        new(1.52, 0.30 * strength, 0.20), new(2.31, 0.25 * strength, 0.12), new(3.42, 0.12 * strength, 0.05)]);

    /// <summary>A pot lid.</summary>
    public static float[] Clang(double hz, double seconds, double strength, Random chance) => Ringing.Tone(hz, 9, [
        new(1, strength, 0.75), new(1.012, 0.7 * strength, 0.7), new(1.503, 0.55 * strength, 0.5),
        new(2.02, 0.45 * strength, 0.4), new(2.74, 0.35 * strength, 0.24), new(3.76, 0.25 * strength, 0.14),
        new(5.1, 0.12 * strength, 0.07)]);

    /// <summary>A cardboard box is knocked.</summary>
    public static float[] Box(double hz, double seconds, double strength, Random chance)
    {
        var sound = Ringing.Tone(hz, 9,
            [new(1, strength, 0.09), new(1.61, 0.5 * strength, 0.06), new(2.6, 0.25 * strength, 0.04)]);
        var knock = Noises.Knock(0.05, 1400, chance);
        for (var i = 0; i < knock.Length; i++) sound[i] += (float)(knock[i] * 0.5 * strength);
        return sound;
    }

    /// <summary>A dry hinge: it sticks and slips, faster and faster.</summary>
    public static float[] Creak(double hz, double seconds, double strength, Random chance)
    {
        var (wood, lid) = (new ToneFilter(), new ToneFilter());
        var phase = 0.8;
        return Envelope.Sound(seconds, t =>
        {
            phase += (38 + 70 * t / seconds) * (0.9 + 0.2 * chance.NextDouble()) / Tape.Rate;
            var slip = phase >= 1 ? 8.0 : 0;
            phase %= 1;
            wood.Run(slip, hz * (1 + 0.3 * t / seconds), 5);
            lid.Run(slip, hz * 2.3, 4);
            return (wood.Band + 0.6 * lid.Band) * Envelope.Hold(t, seconds, 0.004, seconds * 0.4) * strength;
        });
    }

    /// <summary>Many small things at once: ice, paper, confetti. Most come first.</summary>
    public static float[] Scatter(double seconds, int count, Random chance, Func<Random, float[]> grain)
    {
        var tape = new Tape(seconds);
        for (var i = 0; i < count; i++)
        {
            var part = Math.Pow(chance.NextDouble(), 1.6);
            tape.Add(grain(chance), part * seconds * 0.92, (1 - 0.75 * part) * (0.3 + 0.7 * chance.NextDouble()));
        }
        return tape.Left;
    }
}
