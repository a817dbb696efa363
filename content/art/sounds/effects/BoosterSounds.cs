using static Varnlake.Content.Instruments;

namespace Varnlake.Content;

/// <summary>Boosters and the special racks.</summary>
static class BoosterSounds
{
    /// <summary>A toy clock runs down: tick, tick ... dong.</summary>
    public static Tape TimeSlotFail() => MixingDesk.Effect(new Tape(0.9)
        .Play(Drums.Block, "A5", strength: 0.7, gain: 0.7)
        .Play(Drums.Block, "G5", at: 0.09, strength: 0.7, gain: 0.65)
        .Play(Drums.Block, "E5", at: 0.21, strength: 0.7, gain: 0.6)
        .Play(Marimba, "C3 C4", at: 0.36, strength: 0.8)
        .Play(ToyInstruments.Clang, "C4", at: 0.36, strength: 0.5, gain: 0.35), room: 0.12, release: 0.3, brightest: 1500);

    /// <summary>Ting! And the stars run up the stairs.</summary>
    public static Tape TimeSlotSuccess() => MixingDesk.Effect(new Tape(0.8)
        .Play(ToyInstruments.Coin, "C7", strength: 0.7)
        .Play(Marimba, "C5 D5 E5 G5 A5 C6", at: 0.09, every: 0.05, strength: 0.9, gain: 0.7)
        .Play(Bell, "C5 D5 E5 G5 A5 C6 E6", at: 0.09, every: 0.05, strength: 0.7, gain: 0.6), room: 0.14, release: 0.28);

    /// <summary>Frost grows over everything: crackling first, then only a cold light.</summary>
    public static Tape Freeze()
    {
        var tape = new Tape(1.2);
        var pitches = Pitch.All("E6 G6 B6 D7 E7 B5");
        float[] Splinter(Random chance)
        {
            var hz = pitches[chance.Next(pitches.Length)] * (0.97 + 0.06 * chance.NextDouble());
            return Ringing.Tone(hz, 9, [new(1, 0.5, 0.05), new(1.47, 0.4, 0.03), new(2.09, 0.2, 0.015)]);
        }
        var wind = Noises.Air(1.2, t => 4000 - 1500 * t, 1.2, t => Envelope.Swell(t, 1.2, 0.25) * 0.14, tape.Chance);
        return MixingDesk.Effect(tape
            .Add(ToyInstruments.Scatter(0.8, 46, tape.Chance, Splinter), gain: 0.8)
            .Add(wind)
            .Play(MusicBox, "B5 E6 G6 D7 B6 G6", at: 0.08, every: 0.11, strength: 0.6, gain: 0.45),
            loudness: -18, room: 0.2, release: 0.35, darkest: 400, brightest: 7000);
    }

    /// <summary>A link snaps and turns into sparks. Serves the wand and the chain alike.</summary>
    public static Tape Refresh()
    {
        var tape = new Tape(0.6);
        return MixingDesk.Effect(tape
            .Add(Noises.Knock(0.025, 5000, tape.Chance), gain: 0.8)
            .Play(ToyInstruments.Clang, "G5", strength: 0.8, gain: 0.7)
            .Play(MusicBox, "G5 C6 E6 G6 C7 E7", at: 0.07, every: 0.042, strength: 0.8, gain: 0.55),
            room: 0.12, release: 0.22, darkest: 150);
    }

    /// <summary>Something strong wakes up and pulls.</summary>
    public static Tape Magnet()
    {
        var tape = new Tape(1.0);
        double phase = 0, beat = 0;
        var hum = Envelope.Sound(1.0, t =>
        {
            phase += 2 * Math.PI * Pitch.Hz("C3") * Math.Pow(2, Envelope.Rise(t, 0.95)) / Tape.Rate; // an octave up
            beat += 2 * Math.PI * (7 + 14 * t) / Tape.Rate;
            var tone = Math.Sin(phase) + 0.45 * Math.Sin(2 * phase) + 0.25 * Math.Sin(3.006 * phase) + 0.12 * Math.Sin(4 * phase);
            var pull = 0.45 + 0.55 * Envelope.Rise(t, 0.75);
            return tone * pull * (0.75 + 0.25 * Math.Sin(beat)) * Envelope.Hold(t, 1, 0.01, 0.25);
        });
        var air = Noises.Air(1.0, t => 700 + 1500 * t * t, 2, t => Envelope.Swell(t, 1, 0.8) * 0.25, tape.Chance);
        return MixingDesk.Effect(tape.Add(hum).Add(air), loudness: -16, room: 0.1, release: 0.1, brightest: 4000);
    }

    /// <summary>Two pot lids meet; nobody is hurt.</summary>
    public static Tape Battle() => MixingDesk.Effect(new Tape(0.6)
        .Play(Drums.Kick, "C2", gain: 1.3)
        .Play(ToyInstruments.Clang, "C5", strength: 0.8, gain: 0.5)
        .Play(ToyInstruments.Clang, "G4", at: 0.012, strength: 0.8, gain: 0.4),
        room: 0.12, release: 0.2, brightest: 7000, press: 6);
}
