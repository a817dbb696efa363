using static Varnlake.Content.Instruments;

namespace Varnlake.Content;

/// <summary>Wins, prizes and boxes: the moments that may take their time.</summary>
static class PrizeSounds
{
    /// <summary>Toy trumpets climb to the high C, bells run along and scatter at the top.</summary>
    public static Tape Win() => MixingDesk.Effect(new Tape(1.8)
        .Play(Winds.Brass, "C4 E4 G4", every: 0.13, seconds: 0.15, strength: 0.9)
        .Play(Winds.Brass, "C4 E4 G4 C5", at: 0.39, seconds: 1.3, gain: 0.62)
        .Play(Winds.Brass, "C5", at: 0.39, seconds: 1.3, gain: 0.3)
        .Play(Bell, "C5 E5 G5 C6", every: 0.13, gain: 0.8)
        .Play(Bell, "E6 G6 C7 G6 E6 C7", at: 0.52, every: 0.085, strength: 0.6, gain: 0.5)
        .Play(Drums.Kick, "C2 C2", every: 0.39, gain: 0.7), loudness: -13, room: 0.16, release: 0.45, brightest: 11000);

    /// <summary>Not this time: two covered notes, and a hand on the shoulder.</summary>
    public static Tape Timeout() => MixingDesk.Effect(new Tape(0.7)
        .Play(Muted, "E4 C4", every: 0.26)
        .Play(Muted, "C3", at: 0.27, gain: 0.5)
        .Play(Winds.Reed, "E4", seconds: 0.14, gain: 0.2)
        .Play(Winds.Reed, "C4", at: 0.26, seconds: 0.24, gain: 0.2), loudness: -16, room: 0.1, release: 0.2, brightest: 1800);

    /// <summary>A handful of coins lands in a jar.</summary>
    public static Tape Reward() => MixingDesk.Effect(new Tape(0.5)
        .Play(ToyInstruments.Coin, "C6 G6", every: 0.045, strength: 0.8)
        .Play(ToyInstruments.Coin, "E6 G6 C7", at: 0.1, every: 0.05, strength: 0.6, gain: 0.6)
        .Play(ToyInstruments.Coin, "G6", at: 0.26, gain: 0.5), loudness: -16, room: 0.1, release: 0.2, brightest: 6000);

    /// <summary>A popper, then its paper comes down.</summary>
    public static Tape CaiDai()
    {
        var tape = new Tape(0.9);
        static float[] Paper(Random chance)
        {
            var hz = 2800 + 3500 * chance.NextDouble();
            return Noises.Air(0.03, _ => hz, 1.5, t => Envelope.Strike(t, 0.003, 0.03) * Envelope.Rise(0.03 - t, 0.01), chance);
        }
        return MixingDesk.Effect(tape
            .Add(Noises.Knock(0.09, 1900, tape.Chance), gain: 0.9)
            .Play(ToyInstruments.Bubble, "G4", seconds: 0.09, gain: 0.8)
            .Add(ToyInstruments.Scatter(0.85, 70, tape.Chance, Paper), 0.04, 0.8)
            .Play(MusicBox, "G6 E6 C7 A6 G6", at: 0.12, every: 0.07, strength: 0.5, gain: 0.35),
            room: 0.14, release: 0.25, brightest: 11000, press: 6);
    }

    /// <summary>A hand runs up the harp.</summary>
    public static Tape RankStar() => MixingDesk.Effect(new Tape(0.8)
        .Play(Harp, "C4 D4 E4 G4 A4 C5 D5 E5 G5 A5 C6 E6", every: 0.038, strength: 0.8)
        .Play(Bell, "C6", at: 0.42, strength: 0.5, gain: 0.3), loudness: -18, room: 0.14, release: 0.25);

    /// <summary>Chimes roll while the box fills.</summary>
    public static Tape StarBox() => MixingDesk.Effect(new Tape(1.0)
        .Play(MusicBox, "G5 C6 A5 D6 C6 E6 D6 G6 E6 A6 G6 C7", every: 0.058, strength: 0.7)
        .Play(Bell, "C5 G5", every: 0.3, strength: 0.5, gain: 0.4), room: 0.16, release: 0.3);

    /// <summary>A lid creaks, and it is warm inside.</summary>
    public static Tape Case() => MixingDesk.Effect(new Tape(0.9)
        .Play(ToyInstruments.Creak, "G4", seconds: 0.24, gain: 0.9)
        .Play(Marimba, "C4 G4 C5 E5", at: 0.2, every: 0.018, gain: 0.6)
        .Play(Bell, "E5 G5 C6", at: 0.24, every: 0.05, strength: 0.7, gain: 0.4)
        .Play(Winds.Pad, "C4 G4 E5", at: 0.15, seconds: 0.5, gain: 0.25), loudness: -17, room: 0.16, release: 0.25);
}
