using System.Collections.Concurrent;

namespace Awning;

/// <summary>
/// A family of letters: for each script a list of system typefaces, the best first.
/// A letter comes from the first typeface that has it, and in the end from any font of the system.
/// </summary>
public sealed class Font(string name, params Typeface[][] scripts) : Asset(name)
{
    // Round letters for Latin, a quiet companion for Cyrillic and Greek, then Chinese, Japanese and Korean.
    static readonly string[] Round =
        ["Quicksand", "Arial Rounded MT Bold", "Nunito", "Open Sans", "Segoe UI", "Noto Sans", "DejaVu Sans"];
    static readonly string[] Wide = ["Manrope", "Open Sans", "Segoe UI", "Helvetica Neue", "Noto Sans", "DejaVu Sans"];
    static readonly string[] East =
    [
        "Noto Sans CJK SC", "Noto Sans SC", "PingFang SC", "Microsoft YaHei",
        "WenQuanYi Micro Hei", "WenQuanYi Zen Hei", "Droid Sans Fallback",
    ];

    /// <summary>What a label without font is drawn with.</summary>
    public static readonly Font Default = new("Font/SIMHEI", Cut(Round, 700, 0.006f), Cut(Wide, 700, 0), Cut(East, 700, -0.01f));

    /// <summary>The bold cut, for titles, buttons and what stands between marks for bold.</summary>
    public static readonly Font Title = new("Font/Title", Cut(Round, 700, 0.017f), Cut(Wide, 800, 0), Cut(East, 700, -0.015f));

    /// <summary>By its name, or none.</summary>
    public static Font? Find(string name) => name == Default.Name ? Default : name == Title.Name ? Title : null;

    // Builders measure texts on several threads.
    readonly ConcurrentDictionary<int, FontFace?> byCharacter = [];
    FontFace[]? faces;

    /// <summary>What marks for bold switch to.</summary>
    internal Font Bold => this == Default ? Title : this;

    /// <summary>The faces found on this computer, the main one first.</summary>
    internal FontFace[] Faces => faces ??= Find();
    internal FontFace Main => Faces[0];

    /// <summary>Whether any font of this computer shows the character.</summary>
    public bool Has(int codepoint) => FaceFor(codepoint).Has(codepoint);

    /// <summary>The face that shows a character. Without any it is the main one, which draws an empty box.</summary>
    internal FontFace FaceFor(int codepoint)
    {
        if (byCharacter.TryGetValue(codepoint, out var known)) return known ?? Main;
        FontFace? found = null;
        foreach (var face in Faces)
            if (face.Has(codepoint)) { found = face; break; }
        found ??= SystemFonts.FindFor(codepoint, 700);
        byCharacter[codepoint] = found;
        return found ?? Main;
    }

    FontFace[] Find()
    {
        var found = new List<FontFace>();
        foreach (var script in scripts)
            if (SystemFonts.Find(script) is { } face && !found.Contains(face)) found.Add(face);
        if (found.Count == 0 && SystemFonts.FindFor('A', 700) is { } any) found.Add(any);
        return found.Count > 0 ? [.. found] : throw new InvalidOperationException("No font is installed on this computer.");
    }

    static Typeface[] Cut(string[] families, int weight, float grow) =>
        [.. families.Select((f, i) => new Typeface(f, weight, i == 0 ? grow : 0))];
}
