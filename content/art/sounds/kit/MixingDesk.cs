namespace Varnlake.Content;

/// <summary>One player of a piece: how loud the ear should hear it, and how much of it goes into the room.</summary>
readonly record struct Musician(Func<Tape> Play, double Loudness, double Room = 0.25, double From = 30);

/// <summary>The mixing desk: brings players together and finished sounds to their level.</summary>
static class MixingDesk
{
    /// <summary>No effect and no music goes higher.</summary>
    public const double EffectPeak = -3, MusicPeak = -8;

    /// <summary>All music is as loud as this, in LUFS; what bursts is 6 to 9 dB louder.</summary>
    public const double MusicLoudness = -23;

    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    /// <summary>Sets each player to its own loudness, so that a change in a part does not upset the balance.</summary>
    public static Tape Mix(Score score, params Musician[] players)
    {
        var played = players.AsParallel().AsOrdered().Select(player =>
        {
            var tape = player.Play().Run(() => ToneFilter.HighPass(player.From));
            return tape.Scale(Gain(player.Loudness - LoudnessMeter.Loudness(tape)));
        }).ToArray();

        var (dry, toRoom) = (score.NewTape(), score.NewTape());
        for (var i = 0; i < players.Length; i++)
        {
            dry.Add(played[i]);
            toRoom.Add(played[i], players[i].Room);
        }
        return dry.Add(Reverb.Echo(toRoom, 1.1, 0.45));
    }

    /// <summary>Brings an effect to its level, with a little of the common room and silence at its end.</summary>
    /// <param name="loudness">How hard it strikes the ear. The more often a sound is heard, the softer it has to be.</param>
    /// <param name="release">The last seconds, in which it dies away.</param>
    /// <param name="press">For knocks: decibels by which their first instant is rounded, for the body behind it.</param>
    public static Tape Effect(
        Tape tape, double loudness = -16, double room = 0, double release = 0.03, double darkest = 45, double brightest = 14000,
        double press = 0)
    {
        if (press > 0)
        {
            var drive = (float)Gain(press);
            tape.Scale(1 / tape.Peak()).Run(() => x => MathF.Tanh(x * drive));
        }
        if (room > 0) tape.Add(Reverb.Echo(tape, 0.5, 0.5), room);
        tape.Run(() => ToneFilter.HighPass(darkest)).Run(() => ToneFilter.LowPass(brightest));
        var end = Tape.Frames(release);
        foreach (var channel in tape.Channels)
            for (var i = 0; i < end; i++) channel[^(i + 1)] *= (float)Envelope.Rise(i, end);
        return tape.Scale(Math.Min(Gain(loudness - LoudnessMeter.Impact(tape)), Gain(EffectPeak) / tape.Peak()));
    }

    /// <summary>Brings a piece of music to its level and rounds off the few strokes that stand out.</summary>
    public static Tape Master(Tape tape)
    {
        // Some air above the wood.
        tape.Add(tape.NewOfKind().Add(tape).Run(() => ToneFilter.HighPass(2500)), 0.5);
        tape.Scale(Gain(MusicLoudness - LoudnessMeter.Loudness(tape)));
        var limiter = new Limiter((float)Gain(MusicPeak));
        var block = new float[Limiter.Block * 2];
        var result = tape.NewOfKind();
        for (var at = tape.Runup; at < tape.Length + Limiter.Block; at += Limiter.Block)
        {
            for (var i = 0; i < Limiter.Block; i++)
            {
                var from = (at + i + tape.Length) % tape.Length;
                (block[i * 2], block[i * 2 + 1]) = (tape.Left[from], tape.Right[from]);
            }
            limiter.Process(block);
            for (var i = 0; i < Limiter.Block; i++)
            {
                var to = at + i - Limiter.Block; // what comes out went in one block ago
                if (to >= 0 && to < tape.Length) (result.Left[to], result.Right[to]) = (block[i * 2], block[i * 2 + 1]);
            }
        }
        return result;
    }
}
