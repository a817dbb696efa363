using SkiaSharp;

namespace Awning;

/// <summary>One wish for a typeface: its family, how heavy, and how much fatter it is to be drawn, in em.</summary>
public readonly record struct Typeface(string Family, int Weight = 700, float Grow = 0);

/// <summary>The typefaces that come with the program, and those of this computer, each opened once.</summary>
static unsafe class SystemFonts
{
    static readonly Lock Gate = new();
    static readonly Dictionary<Typeface, FontFace?> Opened = [];
    static readonly Dictionary<(string Family, int Weight), FontFace> Others = [];
    static readonly HashSet<string> Missed = [];

    /// <summary>The first family of the list that is there. When it isn't the first choice, that is said once.</summary>
    public static FontFace? Find(ReadOnlySpan<Typeface> wishes)
    {
        lock (Gate)
        {
            var found = Open(wishes[0]);
            if (found != null) return found;
            foreach (var wish in wishes)
                if ((found = Open(wish)) != null) break;
            if (Missed.Add(wishes[0].Family))
            {
                var instead = found == null ? "its letters come from any font that has them" : $"'{found.Family}' stands in";
                Log.Warning($"The font '{wishes[0].Family}' is not installed; {instead}.");
            }
            return found;
        }
    }

    /// <summary>Any font of this computer that has the character.</summary>
    public static FontFace? FindFor(int codepoint, int weight)
    {
        lock (Gate)
        {
            // Not by its name: the one of that name that comes with the program may have fewer letters.
            if (SKFontManager.Default.MatchCharacter(null, Upright(weight), null, codepoint) is { } match)
            {
                var key = (match.FamilyName, weight);
                if (!Others.TryGetValue(key, out var found)) Others[key] = found = new FontFace(match, 0);
                if (found.Has(codepoint)) return found;
            }
            if (Missed.Add($"U+{codepoint:X4}")) Log.Warning($"No installed font has the character U+{codepoint:X4}.");
            return null;
        }
    }

    static SKFontStyle Upright(int weight) => new(weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);

    static FontFace? Open(Typeface wish)
    {
        if (Opened.TryGetValue(wish, out var known)) return known;
        var typeface = OpenOwn(wish) ?? SKFontManager.Default.MatchFamily(wish.Family, Upright(wish.Weight));
        return Opened[wish] = typeface == null ? null : new FontFace(typeface, wish.Grow);
    }

    /// <summary>With these the game looks the same on every computer.</summary>
    static SKTypeface? OpenOwn(Typeface wish)
    {
        var file = $"{wish.Family.Replace(" ", "")}-{wish.Weight}";
        // In memory already, as a part of the program.
        return typeof(SystemFonts).Assembly.GetManifestResourceStream(file) is UnmanagedMemoryStream stream
            ? SKTypeface.FromData(SKData.Create((nint)stream.PositionPointer, (int)stream.Length))
            : null;
    }
}
