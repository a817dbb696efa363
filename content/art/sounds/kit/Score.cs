namespace Varnlake.Content;

/// <summary>A piece of music, written bar by bar and played by hand, not by clockwork.</summary>
/// <remarks>
/// Bars end with "|". What stands in a bar shares its time evenly: eight marks are eighths, four are quarters.
/// <code>
/// C4        a note              C4+E4     a chord           x   a stroke of a drum
/// .         the last one rings  _         silence           %   the bar before, once more
/// C4! x!    harder              C4, x,    softer
/// </code>
/// </remarks>
sealed class Score(double beatsPerMinute, int bars, double swing = 0.5)
{
    const int Beats = 4;

    public double Beat { get; } = 60 / beatsPerMinute;
    public double Seconds => bars * Beats * Beat;

    public Tape NewTape() => new(Seconds, stereo: true, ring: true);

    /// <param name="loose">How far the hand strays from the beat, in seconds.</param>
    public Tape Play(Instrument instrument, string notes, int seed, double pan = 0, double loose = 0.005)
    {
        var tape = NewTape();
        var chance = new Random(seed);
        var strokes = Read(notes);
        for (var i = 0; i < strokes.Count; i++)
        {
            var (beat, mark) = strokes[i];
            if (mark == "_") continue;
            var until = i + 1 < strokes.Count ? strokes[i + 1].Beat : bars * Beats;
            var strength = Strength(ref mark) * (0.93 + 0.14 * chance.NextDouble());
            foreach (var note in mark.Split('+'))
            {
                var hz = note == "x" ? 0 : Pitch.Hz(note);
                var at = Time(beat) + loose * Stray(chance);
                tape.Add(instrument(hz, Time(until) - at, strength, chance), at, pan: pan + Spread(hz));
            }
        }
        return tape;
    }

    /// <summary>
    /// Plays chords: D and U are full strokes down and up, d and u lighter ones, x is damped with the palm,
    /// 1 to 4 plucks one string.
    /// </summary>
    /// <param name="chords">One or more a bar, by name.</param>
    public Tape Strum(string chords, string strokes, int seed, double pan)
    {
        var tape = NewTape();
        var chance = new Random(seed);
        var changes = Read(chords);
        var hand = Read(strokes);
        for (var i = 0; i < hand.Count; i++)
        {
            var (beat, stroke) = hand[i];
            var until = i + 1 < hand.Count ? hand[i + 1].Beat : bars * Beats;
            var chord = Chords.Ukulele(changes.FindLast(change => change.Beat <= beat).Mark);
            var strength = (char.IsUpper(stroke[0]) ? 1.0 : stroke == "x" ? 0.5 : 0.72) * (0.92 + 0.16 * chance.NextDouble());
            var at = Time(beat) + 0.006 * Stray(chance);
            if (char.IsDigit(stroke[0]))
            {
                // Plucked strings ring on while the next ones follow.
                tape.Add(Instruments.Ukulele(chord[^(stroke[0] - '0')], 2 * Beat, strength, chance), at, pan: pan);
                continue;
            }
            at -= 0.012; // the beat falls on the middle of a stroke
            var up = stroke is "U" or "u";
            var order = up ? chord.Reverse().Take(3) : chord;
            foreach (var hz in order)
            {
                var held = stroke == "x" ? 0.02 : Time(until) - at;
                tape.Add(Instruments.Ukulele(hz, held, strength, chance), at, pan: pan);
                at += (up ? 0.007 : 0.011) * (0.8 + 0.4 * chance.NextDouble());
                strength *= 0.95;
            }
        }
        return tape;
    }

    /// <summary>Low to the left, high to the right, as on the bars of a marimba. The bass stays in the middle.</summary>
    static double Spread(double hz) => hz < 200 ? 0 : Math.Clamp(Math.Log2(hz / 440) * 0.2, -0.2, 0.2);

    static double Stray(Random chance) => chance.NextDouble() + chance.NextDouble() - 1;

    static double Strength(ref string mark)
    {
        var strength = mark[^1] switch { '!' => 1.25, ',' => 0.7, _ => 1.0 };
        if (strength != 1) mark = mark[..^1];
        return strength;
    }

    /// <summary>Swing: the second half of each beat comes a little late.</summary>
    double Time(double beat)
    {
        var whole = Math.Floor(beat);
        var part = beat - whole;
        return (whole + (part < 0.5 ? part * 2 * swing : swing + (part - 0.5) * 2 * (1 - swing))) * Beat;
    }

    List<(double Beat, string Mark)> Read(string text)
    {
        var written = text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        // A part may be half as long as the piece, or a quarter: it is played again.
        if (written.Length < bars && bars % written.Length == 0)
            written = [.. Enumerable.Repeat(written, bars / written.Length).SelectMany(part => part)];
        if (written.Length != bars)
            throw new FormatException($"A part has {written.Length} bars instead of {bars}: {text}");

        var result = new List<(double, string)>();
        for (var bar = 0; bar < bars; bar++)
        {
            if (written[bar] == "%") written[bar] = written[bar - 1];
            var marks = written[bar].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < marks.Length; i++)
                if (marks[i] != ".") result.Add(((bar + (double)i / marks.Length) * Beats, marks[i]));
        }
        return result;
    }
}
