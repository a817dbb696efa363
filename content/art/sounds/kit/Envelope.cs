namespace Varnlake.Content;

/// <summary>How loudness moves over time. All start and end in silence, so that nothing clicks.</summary>
static class Envelope
{
    /// <summary>Rises quickly, then dies away: -60 dB after the given time.</summary>
    public static double Strike(double t, double attack, double fall) => Rise(t, attack) * Math.Exp(-6.9 * t / fall);

    /// <summary>From 0 to 1 in a soft curve.</summary>
    public static double Rise(double t, double length) =>
        t <= 0 ? 0 : t >= length ? 1 : 0.5 - 0.5 * Math.Cos(Math.PI * t / length);

    /// <summary>Full in the middle, soft at both ends.</summary>
    public static double Hold(double t, double length, double attack, double release) =>
        Rise(t, attack) * Rise(length - t, release);

    /// <summary>A hill with its top at a part of the length.</summary>
    public static double Swell(double t, double length, double top = 0.5) =>
        t < length * top ? Rise(t, length * top) : Rise(length - t, length * (1 - top));

    /// <summary>Writes a sound from a formula of time.</summary>
    public static float[] Sound(double seconds, Func<double, double> at)
    {
        var sound = new float[Tape.Frames(seconds)];
        for (var i = 0; i < sound.Length; i++) sound[i] = (float)at((double)i / Tape.Rate);
        return sound;
    }
}
