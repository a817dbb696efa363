namespace Varnlake.Content;

/// <summary>What sounds are laid on: one channel or two, with a beginning and an end, or closed to a ring.</summary>
/// <remarks>On a ring whatever rings on past the end is heard at the beginning. That is how music loops without a seam.</remarks>
sealed class Tape
{
    /// <summary>Samples a second. Opus knows no other rate, so nothing has to be converted on the way to the ear.</summary>
    public const int Rate = 48000;

    public Tape(double seconds, bool stereo = false, bool ring = false) : this(Frames(seconds), stereo, ring) { }

    Tape(int length, bool stereo, bool ring)
    {
        Length = length;
        Ring = ring;
        Left = new float[Length];
        Right = stereo ? new float[Length] : Left;
    }

    public int Length { get; }

    /// <summary>Always begins alike, so that a sound is the same in every build.</summary>
    public Random Chance { get; } = new(20);

    public bool Ring { get; }
    public bool Stereo => Left != Right;

    /// <summary>The only channel of a mono tape is both.</summary>
    public float[] Left { get; }
    public float[] Right { get; }

    public IEnumerable<float[]> Channels => Stereo ? [Left, Right] : [Left];

    public Tape NewOfKind() => new(Length, Stereo, Ring);

    public static int Frames(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Lays a sound on the tape.</summary>
    /// <param name="at">Seconds from the start.</param>
    /// <param name="pan">-1 is left, 1 is right. Off the middle, the far ear hears it softer and a moment later.</param>
    public Tape Add(float[] sound, double at = 0, double gain = 1, double pan = 0)
    {
        if (!Stereo)
        {
            Lay(Left, sound, at, gain);
            return this;
        }
        var angle = (pan + 1) * Math.PI / 4;
        Lay(Left, sound, at + Math.Max(0, pan) * 0.0004, gain * Math.Cos(angle) * Math.Sqrt(2));
        Lay(Right, sound, at + Math.Max(0, -pan) * 0.0004, gain * Math.Sin(angle) * Math.Sqrt(2));
        return this;
    }

    public Tape Add(Tape other, double gain = 1)
    {
        Lay(Left, other.Left, 0, gain);
        if (Stereo) Lay(Right, other.Right, 0, gain);
        return this;
    }

    /// <summary>Plays notes, one after another or, without a step between them, as a chord.</summary>
    /// <param name="seconds">How long each is held, for instruments that can.</param>
    public Tape Play(
        Instrument instrument, string notes, double at = 0, double every = 0, double seconds = 1, double strength = 1,
        double gain = 1)
    {
        foreach (var hz in Pitch.All(notes))
        {
            Add(instrument(hz, seconds, strength, Chance), at, gain);
            at += every;
        }
        return this;
    }

    void Lay(float[] channel, float[] sound, double at, double gain)
    {
        var place = Frames(at);
        if (Ring) place = (place % Length + Length) % Length;
        for (var i = Math.Max(0, -place); i < sound.Length; i++)
        {
            var to = place + i;
            if (to >= Length)
            {
                if (!Ring) return;
                to %= Length;
            }
            channel[to] += (float)(sound[i] * gain);
        }
    }

    /// <summary>
    /// Where something with a memory begins to run along: on a ring a few seconds early, so that the start remembers the end.
    /// </summary>
    public int Runup => Ring ? -Math.Min(Length, 3 * Rate) : 0;

    /// <summary>Runs each channel through something with a memory.</summary>
    public Tape Run(Func<Func<float, float>> makeEffect)
    {
        foreach (var channel in Channels)
        {
            var effect = makeEffect();
            for (var i = Runup; i < 0; i++) effect(channel[i + Length]);
            for (var i = 0; i < Length; i++) channel[i] = effect(channel[i]);
        }
        return this;
    }

    public float Peak()
    {
        var peak = 0f;
        foreach (var channel in Channels)
            foreach (var sample in channel) peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    public Tape Scale(double gain)
    {
        foreach (var channel in Channels)
            for (var i = 0; i < channel.Length; i++) channel[i] *= (float)gain;
        return this;
    }
}
