namespace Awning;

/// <summary>What marks say about the letters from a place on.</summary>
readonly record struct TextSpan(int Start, bool Bold, Color? Color);

/// <summary>
/// Reads <c>&lt;b&gt;</c>, <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;color=#RRGGBBAA&gt;</c> and colour names.
/// Whatever else stands between such signs is text and stays.
/// </summary>
sealed class TextMarks
{
    static readonly Dictionary<string, uint> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["aqua"] = 0x00FFFF, ["black"] = 0x000000, ["blue"] = 0x0000FF, ["brown"] = 0xA52A2A, ["cyan"] = 0x00FFFF, ["darkblue"] = 0x0000A0,
        ["fuchsia"] = 0xFF00FF, ["gray"] = 0x808080, ["green"] = 0x008000, ["grey"] = 0x808080, ["lightblue"] = 0xADD8E6, ["lime"] = 0x00FF00,
        ["magenta"] = 0xFF00FF, ["maroon"] = 0x800000, ["navy"] = 0x000080, ["olive"] = 0x808000, ["orange"] = 0xFFA500, ["purple"] = 0x800080,
        ["red"] = 0xFF0000, ["silver"] = 0xC0C0C0, ["teal"] = 0x008080, ["white"] = 0xFFFFFF, ["yellow"] = 0xFFFF00,
    };

    readonly List<TextSpan> spans = [];
    readonly List<Color> colors = [];
    readonly System.Text.StringBuilder plain = new();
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

    static bool TryColor(string text, out Color color)
    {
        if (text.StartsWith('#')) return Color.TryParse(text, out color);
        var known = Names.TryGetValue(text, out var rgb);
        color = new Color((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
        return known;
    }
}
