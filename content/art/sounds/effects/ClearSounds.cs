using static Varnlake.Content.Instruments;

namespace Varnlake.Content;

/// <summary>The reward of every move: a set bursts, and a bell climbs with each one that follows quickly.</summary>
static class ClearSounds
{
    /// <summary>Three bubbles and their spray. Hardly any lows, so that many at once stay clear; no lasting note, as it varies.</summary>
    public static Tape IronBall()
    {
        var tape = new Tape(0.3);
        var spray = Noises.Air(0.16, t => 4200 + 9000 * t, 1.1, t => Envelope.Swell(t, 0.16, 0.3) * 0.3, tape.Chance);
        return MixingDesk.Effect(tape
            .Play(ToyInstruments.Bubble, "C6", seconds: 0.09)
            .Play(ToyInstruments.Bubble, "E6 G6", at: 0.05, every: 0.045, seconds: 0.08, gain: 0.7)
            .Add(spray, at: 0.03), loudness: -19, room: 0.08, release: 0.12, darkest: 250, brightest: 9000);
    }

    public static Tape AUDIO_STAR_1() => Star("D5");
    public static Tape AUDIO_STAR_2() => Star("E5");
    public static Tape AUDIO_STAR_3() => Star("G5");
    public static Tape AUDIO_STAR_4() => Star("A5");
    public static Tape AUDIO_STAR_5() => Star("C6");
    public static Tape AUDIO_STAR_6() => Star("D6");
    public static Tape AUDIO_STAR_7() => Star("E6");
    public static Tape AUDIO_STAR_8() => Star("G6");

    /// <summary>With a glint an octave above.</summary>
    static Tape Star(string note) => MixingDesk.Effect(new Tape(0.35)
        .Play(Bell, note)
        .Play(Marimba, note, strength: 0.7, gain: 0.35)
        .Play(MusicBox, $"{note[0]}{note[1] - '0' + 1}", gain: 0.25), loudness: -17, room: 0.1, release: 0.16);
}
