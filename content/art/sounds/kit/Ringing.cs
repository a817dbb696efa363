namespace Varnlake.Content;

/// <summary>One tone of something that was struck or plucked.</summary>
/// <param name="Ratio">Its pitch, beside that of the note.</param>
/// <param name="Fall">Seconds until it has fallen by 60 dB.</param>
readonly record struct Partial(double Ratio, double Level, double Fall);

/// <summary>
/// Additive synthesis. Bars, bells and strings all ring in the same way: a few pure tones that die away, the high ones first.
/// </summary>
static class Ringing
{
    const double Highest = 17000; // beyond it nothing is heard, only the coder's work grows

    /// <param name="seconds">Held so long, then damped within 25 ms.</param>
    public static float[] Tone(double hz, double seconds, ReadOnlySpan<Partial> partials)
    {
        var longest = 0.0;
        foreach (var partial in partials) longest = Math.Max(longest, partial.Fall);
        var sound = new float[Tape.Frames(Math.Min(seconds + 0.025, longest))];
        foreach (var partial in partials)
            if (partial.Ratio * hz < Highest) Add(sound, partial.Ratio * hz, partial.Level, partial.Fall);

        // Even a hard mallet touches for a moment.
        var touch = Math.Min(Tape.Frames(0.0012), sound.Length);
        for (var i = 0; i < touch; i++) sound[i] *= (float)Envelope.Rise(i, touch);
        var damp = Math.Min(Tape.Frames(0.025), sound.Length);
        for (var i = 0; i < damp; i++) sound[^(i + 1)] *= (float)Envelope.Rise(i, damp);
        return sound;
    }

    static void Add(float[] sound, double hz, double level, double fall)
    {
        // A damped sine from its two values before: no sine has to be looked up on the way.
        var turn = 2 * Math.PI * hz / Tape.Rate;
        var shrink = Math.Exp(-6.9 / (fall * Tape.Rate));
        double forward = 2 * shrink * Math.Cos(turn), back = -shrink * shrink;
        double before = 0, now = level * shrink * Math.Sin(turn);
        var end = Math.Min(sound.Length, Tape.Frames(fall));
        for (var i = 1; i < end; i++)
        {
            sound[i] += (float)now;
            (before, now) = (now, forward * now + back * before);
        }
    }
}
