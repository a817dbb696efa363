namespace Varnlake.Content;

/// <summary>How the whole interface looks, as far as it isn't drawn. Change it here and every view follows.</summary>
static class Style
{
    /// <summary>Text on paper, and the quieter second line below it.</summary>
    public static readonly Color OnPaper = Color.Parse("5A3B63"), OnPaperQuiet = Color.Parse("785874"), OnPaperLink = Color.Parse("1B6D86");

    /// <summary>Over the scene behind a window.</summary>
    public static readonly Color Cover = Color.Parse("1B2A52").WithAlpha(.74f);

    /// <summary>Letters on dark pills, which need no edge.</summary>
    public static readonly Color OnDark = Color.Parse("FFF9EC");

    /// <summary>Letters on tiles and ribbons, and their foot on titles.</summary>
    public static readonly Color OnTile = Color.White, OnTitleLow = Color.Parse("FFEFB8");

    /// <summary>Pictures of what is still to come.</summary>
    public static readonly Color Locked = Color.White.WithAlpha(.62f);

    /// <summary>The second line on a tile, and light behind prizes.</summary>
    public static readonly Color OnTileBelow = Color.Parse("FFF6C8"), Shine = Color.Parse("FFF1A8");

    /// <summary>Sizes of texts.</summary>
    public const float Headline = 70, Value = 42, Body = 40, Small = 32;

    /// <summary>Of the button that leads on from a window, and how far it stands above the lower edge.</summary>
    public static readonly Vector2 MainButton = new(560, 160);
    public const float Foot = 72;

    /// <summary>Of a button's height: its letters, and an icon beside them.</summary>
    public const float ButtonText = .40f, ButtonIcon = .62f;

    /// <summary>Letters with a thick edge in the color of what they stand on.</summary>
    public static TextStyle On(Hue hue) => TextStyle.Toy(hue.Line) with { Plump = .006f, Outline = .095f };

    public static TextStyle Title(Hue hue) => On(hue) with { Low = OnTitleLow };
}
