using System.Globalization;
using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>What a surface is made of. Colors are written like "FF5A50": the lower end first, then the upper one.</summary>
public sealed record Finish
{
    /// <summary>Linear color at the foot and at the top of the part.</summary>
    public Vector3 Low { get; init; }
    public Vector3 High { get; init; }

    /// <summary>0 like paper, 1 like a wet sweet.</summary>
    public float Gloss { get; init; } = .5f;

    /// <summary>How much light wanders under the skin.</summary>
    public float Warmth { get; init; } = .6f;

    public float Metal { get; init; }

    /// <summary>Shines by itself: neither shade nor shadow darkens it.</summary>
    public bool Glows { get; init; }

    /// <summary>Covered with the cloth or wood that the player has chosen for the racks.</summary>
    public bool IsClad { get; init; }

    Func<Vector3, double>? blushWhere;
    Vector3 blush;

    public static Finish Vinyl(string low, string? high = null, double gloss = .7) =>
        new() { Low = Color(low), High = Color(high ?? low), Gloss = (float)gloss };

    /// <summary>Dough, plush, paper, wood.</summary>
    public static Finish Soft(string low, string? high = null) =>
        new() { Low = Color(low), High = Color(high ?? low), Gloss = .18f, Warmth = 1 };

    /// <summary>Bright and wet-looking: glass, jelly, juice.</summary>
    public static Finish Glass(string low, string? high = null) =>
        new() { Low = Color(low), High = Color(high ?? low), Gloss = 1, Warmth = 1.2f };

    public static Finish Metallic(string low, string? high = null, double metal = .35) =>
        new() { Low = Color(low), High = Color(high ?? low), Gloss = .95f, Warmth = .2f, Metal = (float)metal };

    public static Finish Glow(string color) => Vinyl(color, gloss: .3) with { Glows = true };

    public static readonly Finish Gold = Metallic("FF9E12", "FFDD3D", .1) with { Warmth = .8f };
    public static readonly Finish DarkGold = Metallic("EE8207", "FFB01F", .05) with { Warmth = .8f, Gloss = .7f };
    public static readonly Finish Silver = Metallic("A9B8D0", "EEF4FC");
    public static readonly Finish DarkSilver = Metallic("7F8FAE", "B4C2D8", .2) with { Gloss = .7f };
    public static readonly Finish Ink = Vinyl("2A1B33", gloss: .9);

    /// <summary>The same, bleached by this part.</summary>
    public Finish Lighter(float part) =>
        this with { Low = Vector3.Lerp(Low, Vector3.One, part), High = Vector3.Lerp(High, Vector3.One, part) };

    /// <summary>Lets another color breathe in softly where the formula nears 1: a red cheek, a toasted crust.</summary>
    public Finish Blush(string color, Func<Vector3, double> where) => this with { blush = Color(color), blushWhere = where };

    public Vector3 ColorAt(Vector3 p, Bounds part)
    {
        var color = Low == High ? Low : Vector3.Lerp(Low, High, Step(part.Min.Y, part.Max.Y, p.Y));
        return blushWhere == null ? color : Vector3.Lerp(color, blush, Clamp((float)blushWhere(p)));
    }

    static Vector3 Color(string hex)
    {
        var rgb = int.Parse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return new(Linear(rgb >> 16), Linear(rgb >> 8 & 255), Linear(rgb & 255));
    }

    static float Linear(int value)
    {
        var c = value / 255f;
        return c <= .04045f ? c / 12.92f : MathF.Pow((c + .055f) / 1.055f, 2.4f);
    }
}
