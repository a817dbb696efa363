using System.Globalization;

namespace Varnlake.Content;

/// <summary>Notes by name: C4 is the middle C, A4 has 440 Hz. There are no black keys: everything is in C major.</summary>
static class Pitch
{
    static readonly int[] Steps = [9, 11, 0, 2, 4, 5, 7]; // A to G, in half tones above C

    public static double Hz(string note)
    {
        if (note.Length < 2 || note[0] is < 'A' or > 'G'
            || !int.TryParse(note.AsSpan(1), CultureInfo.InvariantCulture, out var octave))
            throw new FormatException($"'{note}' is no note.");
        return 440 * Math.Pow(2, (Steps[note[0] - 'A'] + 12 * (octave - 4) - 9) / 12.0);
    }

    public static double[] All(string notes) => [.. notes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Hz)];
}
