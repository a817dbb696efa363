using System.Text;

namespace Awning;

/// <summary>What marks say about the letters from a place on.</summary>
readonly record struct TextSpan(int Start, bool Bold, Color? Color);

/// <summary>
/// Reads <c>&lt;b&gt;</c>, <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;color=#RRGGBBAA&gt;</c> and color names.
/// Whatever else stands between such signs is text and stays.
/// </summary>
sealed class TextMarks
{
    static readonly Dictionary<string, Color> Names =
        ("aqua #00FFFF black #000000 blue #0000FF brown #A52A2A cyan #00FFFF darkblue #0000A0 "
        + "fuchsia #FF00FF gray #808080 green #008000 grey #808080 lightblue #ADD8E6 lime #00FF00 "
        + "magenta #FF00FF maroon #800000 navy #000080 olive #808000 orange #FFA500 purple #800080 "
        + "red #FF0000 silver #C0C0C0 teal #008080 white #FFFFFF yellow #FFFF00")
        .Split(' ').Chunk(2).ToDictionary(pair => pair[0], pair => Color.Parse(pair[1]), StringComparer.OrdinalIgnoreCase);

    readonly List<TextSpan> spans = [];
    readonly List<Color> colors = [];
    readonly StringBuilder plain = new();
    int bolds;

    /// <summary>In the order of the text; the first starts at 0.</summary>
    public List<TextSpan> Spans => spans;

    /// <summary>The text without its marks. One without any is returned as it is.</summary>
    public string Read(string text)
    {
        spans.Clear();
        colors.Clear();
        bolds = 0;
        spans.Add(default);
        if (!text.Contains('<')) return text;
        plain.Clear();
        for (var i = 0; i < text.Length;)
        {
            var end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end > 0 && Apply(text.AsSpan(i + 1, end - i - 1)))
            {
                spans.Add(new TextSpan(plain.Length, bolds > 0, colors.Count > 0 ? colors[^1] : null));
                i = end + 1;
            }
            else plain.Append(text[i++]);
        }
        return plain.ToString();
    }

    bool Apply(ReadOnlySpan<char> mark)
    {
        switch (mark)
        {
            case "b": bolds++; return true;
            case "/b" when bolds > 0: bolds--; return true;
            case "/color" when colors.Count > 0: colors.RemoveAt(colors.Count - 1); return true;
        }
        if (!mark.StartsWith("color=") || !TryColor(mark[6..].Trim('"').ToString(), out var color)) return false;
        colors.Add(color);
        return true;
    }

    static bool TryColor(string text, out Color color) =>
        text.StartsWith('#') ? Color.TryParse(text, out color) : Names.TryGetValue(text, out color);
}
