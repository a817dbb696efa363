namespace Varnlake.Content;

/// <summary>The soft drum kit: felt, brushes, hands and small wood. Pitch and length of a note don't matter to most.</summary>
static class Drums
{
    public static float[] Kick(double hz, double seconds, double strength, Random chance)
    {
        var phase = 0.0;
        var felt = new ToneFilter(); // small speakers play only this
        return Envelope.Sound(0.26, t =>
        {
            phase += 2 * Math.PI * (52 + 70 * Math.Exp(-t * 45)) / Tape.Rate;
            var beater = felt.Run(Noises.White(chance), 900) * Envelope.Strike(t, 0.001, 0.03) * 0.5;
            return (Math.Sin(phase) * Envelope.Strike(t, 0.002, 0.28) + beater) * Envelope.Rise(0.26 - t, 0.03) * strength;
        });
    }

    /// <summary>A brush falls on the skin: a little drum, mostly wire.</summary>
    public static float[] Brush(double hz, double seconds, double strength, Random chance)
    {
        var wire = new ToneFilter();
        return Envelope.Sound(0.2, t =>
        {
            wire.Run(Noises.White(chance), 3300, 0.6);
            var skin = Math.Sin(2 * Math.PI * 196 * t) * Envelope.Strike(t, 0.002, 0.11) * 0.35;
            return (wire.Band * Envelope.Strike(t, 0.003, 0.2) * 0.8 + skin) * Envelope.Rise(0.2 - t, 0.03) * strength;
        });
    }

    /// <summary>The brush goes round on the skin.</summary>
    public static float[] Sweep(double hz, double seconds, double strength, Random chance) =>
        Noises.Air(seconds, t => 2600 + 1800 * t / seconds, 0.7, t => Envelope.Swell(t, seconds, 0.6) * 0.35 * strength, chance);

    public static float[] Shaker(double hz, double seconds, double strength, Random chance) =>
        Noises.Air(0.09, _ => 6800, 0.9, t => Envelope.Swell(t, 0.09, 0.22) * 0.6 * strength, chance);

    /// <summary>A few friends clap, never quite together.</summary>
    public static float[] Clap(double hz, double seconds, double strength, Random chance)
    {
        var hands = new Tape(0.22);
        for (var i = 0; i < 4; i++)
        {
            var palm = 950 + 500 * chance.NextDouble();
            var late = i * 0.007 * (0.6 + 0.8 * chance.NextDouble());
            hands.Add(Noises.Air(0.16, _ => palm, 1.3, t => Envelope.Strike(t, 0.0012, 0.09), chance), late, 0.55 * strength);
        }
        return hands.Left;
    }

    /// <summary>Fingers snap.</summary>
    public static float[] Snap(double hz, double seconds, double strength, Random chance) =>
        Noises.Air(0.1, _ => 2100, 2.2,
            t => Envelope.Strike(t, 0.001, 0.07) * Envelope.Rise(0.1 - t, 0.02) * 1.5 * strength, chance);

    /// <summary>A hollow block of wood.</summary>
    public static float[] Block(double hz, double seconds, double strength, Random chance)
    {
        var fall = 0.085 * Math.Pow(784 / hz, 0.6);
        var hard = strength * strength;
        return Ringing.Tone(hz, 9,
            [new(1, strength, fall), new(2.72, 0.35 * hard, fall * 0.45), new(4.9, 0.12 * hard, fall * 0.25)]);
    }
}
