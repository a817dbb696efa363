namespace Varnlake.Content;

/// <summary>Where the fingers lie on the four strings G, C, E and A.</summary>
static class Chords
{
    static readonly int[] Open = [67, 60, 64, 69]; // as keys of a piano, 69 is the A with 440 Hz

    static readonly Dictionary<string, string> Frets = """
        C 0003, Cmaj7 0002, Dm 2210, Dm7 2213, Em 0432, Em7 0202, F 2010, Fmaj7 2413,
        G 0232, G7 0212, Gsus 0233, Am 2000, Am7 0000
        """.Split(',').Select(chord => chord.Trim().Split(' ')).ToDictionary(chord => chord[0], chord => chord[1]);

    public static IReadOnlyList<double> Ukulele(string chord) =>
        [.. Frets[chord].Select((fret, i) => 440 * Math.Pow(2, (Open[i] + fret - '0' - 69) / 12.0))];
}
