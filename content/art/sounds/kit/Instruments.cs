namespace Varnlake.Content;

/// <summary>Plays one note. The strength is 1 for a normal stroke; harder ones are brighter, not only louder.</summary>
delegate float[] Instrument(double hz, double seconds, double strength, Random chance);

/// <summary>The shop's little orchestra: what is struck and plucked.</summary>
static class Instruments
{
    /// <summary>Rosewood bars under soft mallets. The upper tones lie two and more than three octaves above the note.</summary>
    public static float[] Marimba(double hz, double seconds, double strength, Random chance)
    {
        var fall = 1.2 * Math.Pow(262 / hz, 0.6);
        var sound = Ringing.Tone(hz, 9, [
            new(1, strength, fall),
            new(4, 0.30 * strength * strength, fall * 0.26),
            new(9.9, 0.12 * strength * strength * strength, fall * 0.08)]);
        return Mix(sound, Noises.Knock(0.02, 1400, chance), 0.10 * strength);
    }

    /// <summary>The same bars with a hand lying on them.</summary>
    public static float[] Muted(double hz, double seconds, double strength, Random chance) => Mix(
        Ringing.Tone(hz, 9, [new(1, strength, 0.5), new(2, 0.15 * strength, 0.3), new(4, 0.15 * strength * strength, 0.1)]),
        Noises.Knock(0.03, 700, chance), 0.15 * strength);

    /// <summary>Small soft bells. All upper tones are near the harmonic ones, so that chords of them stay sweet.</summary>
    public static float[] Bell(double hz, double seconds, double strength, Random chance)
    {
        var fall = 1.5 * Math.Pow(523 / hz, 0.45);
        return Ringing.Tone(hz, 9, [
            new(1, 0.8 * strength, fall),
            new(1.0025, 0.3 * strength, fall * 0.8), // a second, slightly higher: the shimmer
            new(2.0, 0.22 * strength, fall * 0.55),
            new(3.01, 0.13 * strength * strength, fall * 0.3),
            new(5.4, 0.07 * strength * strength, fall * 0.1)]);
    }

    /// <summary>The comb of a music box: thin, short, with a tiny click of the tooth.</summary>
    public static float[] MusicBox(double hz, double seconds, double strength, Random chance)
    {
        var fall = 1.0 * Math.Pow(1047 / hz, 0.5);
        return Ringing.Tone(hz, 9, [
            new(1, 0.9 * strength, fall),
            new(2.002, 0.12 * strength, fall * 0.5),
            new(4.1, 0.10 * strength * strength, fall * 0.12),
            new(6.3, 0.05 * strength * strength, fall * 0.05)]);
    }

    /// <summary>A nylon string under the fingertip, in a small box that likes the middle tones.</summary>
    public static float[] Ukulele(double hz, double seconds, double strength, Random chance)
    {
        var (fall, place) = (1.7 * Math.Pow(330 / hz, 0.4), 0.21 + 0.04 * chance.NextDouble());
        return Mix(String(hz, seconds, strength, fall, place, bright: 12, box: 520),
            Noises.Knock(0.012, 2600, chance), 0.06 * strength);
    }

    /// <summary>Longer and clearer than the ukulele.</summary>
    public static float[] Harp(double hz, double seconds, double strength, Random chance) =>
        String(hz, seconds, strength, fall: 2.2 * Math.Pow(523 / hz, 0.5), place: 0.42, bright: 7, box: 200);

    /// <summary>A round wooden bass, plucked with the thumb. Its second and third tone carry it on small speakers.</summary>
    public static float[] Bass(double hz, double seconds, double strength, Random chance) =>
        Mix(String(hz, seconds, strength, fall: 1.8, place: 0.29, bright: 5, box: 60),
            Noises.Knock(0.03, 700, chance), 0.12 * strength);

    static float[] String(double hz, double seconds, double strength, double fall, double place, double bright, double box)
    {
        // Where a string is plucked, some of its tones are missing; the harder it is plucked, the more high ones.
        Span<Partial> partials = stackalloc Partial[24];
        for (var n = 1; n < partials.Length; n++)
        {
            var level = Math.Sin(n * Math.PI * place) / n * Math.Exp(-(n - 1) / (bright * strength));
            // Tones longer than the box hardly leave it.
            level /= 1 + Math.Pow(box / (n * hz), 2);
            partials[n] = new(n, 1.4 * strength * level, fall / (1 + 0.16 * (n - 1) + 0.01 * (n - 1) * (n - 1)));
        }
        // Strings swing in two directions. The weaker one lasts longer and beats slowly against the other.
        partials[0] = new(1.0015, 0.25 * partials[1].Level, fall * 1.4);
        return Ringing.Tone(hz, seconds, partials);
    }

    static float[] Mix(float[] sound, float[] other, double gain)
    {
        for (var i = 0; i < Math.Min(sound.Length, other.Length); i++) sound[i] += (float)(other[i] * gain);
        return sound;
    }
}
