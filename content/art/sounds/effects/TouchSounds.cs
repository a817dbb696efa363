using static Varnlake.Content.Instruments;

namespace Varnlake.Content;

/// <summary>What the hand does: presses, goods set down, doors, small steps. Heard all the time, so short and soft.</summary>
static class TouchSounds
{
    /// <summary>A fingernail on a wooden counter.</summary>
    public static Tape ButtonClick() => MixingDesk.Effect(new Tape(0.08)
        .Play(Drums.Block, "E5", strength: 0.6)
        .Play(Muted, "E4", strength: 0.5, gain: 0.2), loudness: -24, brightest: 2500, press: 3);

    /// <summary>A good comes to rest on felt.</summary>
    public static Tape SelectItem()
    {
        var tape = new Tape(0.12);
        return MixingDesk.Effect(tape
            .Play(Drums.Block, "G4", strength: 0.6)
            .Play(Muted, "C4", strength: 0.7, gain: 0.7)
            .Add(Noises.Knock(0.05, 420, tape.Chance), gain: 0.5), loudness: -21, brightest: 2200, release: 0.05);
    }

    /// <summary>The clock of the level in its last seconds: a wooden wheel goes to, and fro.</summary>
    public static Tape Tick() => ClockWheel("A5");
    public static Tape Tock() => ClockWheel("E5");

    /// <summary>Of a train that is about to go.</summary>
    public static Tape Bell() => MixingDesk.Effect(new Tape(0.5)
        .Play(MusicBox, "G6 G6", every: 0.15, strength: 0.7)
        .Play(ToyInstruments.Clang, "G5 G5", every: 0.15, strength: 0.3, gain: 0.12), room: 0.12);

    static Tape ClockWheel(string note)
    {
        var tape = new Tape(0.1);
        return MixingDesk.Effect(tape
            .Play(Drums.Block, note, strength: 0.9)
            .Play(ToyInstruments.Clang, note, strength: 0.3, gain: 0.12)
            .Add(Noises.Knock(0.012, 3200, tape.Chance), gain: 0.35), loudness: -20, brightest: 4500, release: 0.04);
    }

    /// <summary>One place up; comes ten times a second.</summary>
    public static Tape CompleteStar() => MixingDesk.Effect(new Tape(0.06)
        .Play(Drums.Block, "G6", strength: 0.4)
        .Play(MusicBox, "G6", strength: 0.4, gain: 0.15), loudness: -26, brightest: 4000);

    /// <summary>The shutter of a rack meets its frame and bounces once.</summary>
    public static Tape CloseDoor() => MixingDesk.Effect(new Tape(0.3)
        .Play(ToyInstruments.Box, "G3 C3", strength: 1)
        .Play(ToyInstruments.Box, "A3", at: 0.075, strength: 0.35)
        .Play(Drums.Kick, "C2", gain: 0.35), room: 0.12, release: 0.08, brightest: 3500, press: 8);

    /// <summary>Boxes are shuffled, then swept along.</summary>
    public static Tape Stick()
    {
        var tape = new Tape(0.7);
        string[] boxes = ["C4", "A3", "E4", "G3", "D4", "C4", "G4", "A3", "E4", "G3", "C4"];
        var at = 0.0;
        foreach (var box in boxes)
        {
            tape.Play(ToyInstruments.Box, box, at, strength: 0.6 + 0.4 * tape.Chance.NextDouble());
            at += 0.03 + 0.035 * tape.Chance.NextDouble();
        }
        static double Sweep(double t) => Envelope.Swell(t, 0.7, 0.6);
        tape.Add(Noises.Air(0.7, t => 500 + 2600 * Sweep(t), 1.4, Sweep, tape.Chance), gain: 0.45);
        return MixingDesk.Effect(tape, loudness: -19, room: 0.1, release: 0.1, brightest: 3500);
    }
}
