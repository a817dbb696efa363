using SkiaSharp;

namespace Awning;

/// <summary>One wish for a typeface: a family of the system, how heavy, and how much fatter it is to be drawn, in em.</summary>
public readonly record struct Typeface(string Family, int Weight = 700, float Grow = 0);

/// <summary>The typefaces of this computer, each opened once.</summary>
static class SystemFonts
{
    static readonly Lock Gate = new();
    static readonly Dictionary<Typeface, FontFace?> Opened = [];
    static readonly HashSet<string> Missed = [];

    /// <summary>The first family of the list that is there. When it isn't the first choice, that is said once.</summary>
    public static FontFace? Find(ReadOnlySpan<Typeface> wishes)
    {
        lock (Gate)
        {
            FontFace? found = null;
            foreach (var wish in wishes)
                if ((found = Open(wish)) != null) break;
            if (found?.Family != wishes[0].Family && Missed.Add(wishes[0].Family))
            {
                var instead = found == null ? "its letters come from any font that has them" : $"'{found.Family}' stands in";
                Log.Warning($"The font '{wishes[0].Family}' is not installed; {instead}.");
            }
            return found;
        }
    }

    /// <summary>Any font that has the character.</summary>
    public static FontFace? FindFor(int codepoint, int weight)
    {
        lock (Gate)
        {
            using var match = SKFontManager.Default.MatchCharacter(null, Upright(weight), null, codepoint);
            var found = match == null ? null : Open(new Typeface(match.FamilyName, weight));
            if (found?.Has(codepoint) == true) return found;
            if (Missed.Add($"U+{codepoint:X4}")) Log.Warning($"No installed font has the character U+{codepoint:X4}.");
            return null;
        }
    }

    static SKFontStyle Upright(int weight) => new(weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);

    static FontFace? Open(Typeface wish)
    {
        if (Opened.TryGetValue(wish, out var known)) return known;
        var typeface = SKFontManager.Default.MatchFamily(wish.Family, Upright(wish.Weight));
        return Opened[wish] = typeface == null ? null : new FontFace(typeface, wish.Grow);
    }
}
