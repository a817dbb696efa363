namespace Awning;

/// <summary>
/// How letters are dressed. Lengths are in em, so that one style serves all sizes.
/// The letters themselves have the label's color.
/// </summary>
[Saved]
public record struct TextStyle
{
    /// <summary>The color at the foot of the letters when it differs from the top; clear is one color for all.</summary>
    public Color Low;

    /// <summary>Of the outline, its thickness and its shadow; clear is none of them.</summary>
    public Color Line;

    /// <summary>How much fatter and rounder the letters are.</summary>
    public float Plump;
    public float Outline;

    /// <summary>The outline goes on that far below, like the side of something thick.</summary>
    public float Depth;

    /// <summary>Strength of the soft shadow, 0 to 1.</summary>
    public float Shadow;

    /// <summary>Plain letters, for text on paper.</summary>
    public static readonly TextStyle Paper = new() { Plump = 0.0175f };

    /// <summary>The toy look of buttons, titles and values: round letters with a thick dark edge.</summary>
    public static TextStyle Toy(Color line) =>
        new() { Line = line, Plump = 0.025f, Outline = 0.10f, Depth = 0.06f, Shadow = 0.35f };

    /// <summary>Between letters, so that their edges don't run into each other.</summary>
    internal readonly float Gap => 2 * Plump + (Line.A > 0 ? Outline / 2 : 0);
}

/// <summary>How one picture of a letter is drawn: the key under which it is kept.</summary>
/// <param name="Grow">Em added on every side.</param>
/// <param name="Depth">Em that it goes on downwards.</param>
/// <param name="Shadow">Strength of a soft shadow below it.</param>
readonly record struct LetterShape(float Grow, float Depth = 0, float Shadow = 0)
{
    const float ShadowSoftness = 0.05f;
    public const float ShadowDrop = 0.05f;

    /// <summary>Em from the letter to the edge of its picture: at the sides, above and below.</summary>
    public (float Side, float Above, float Below) Reach
    {
        get
        {
            if (Shadow <= 0) return (Grow, Grow, Grow + Depth);
            var (shadow, drop) = (Grow + ShadowSoftness * Spread, Depth + ShadowDrop);
            return (shadow, MathF.Max(Grow, shadow - drop), shadow + drop);
        }
    }

    // An even average this wide looks like a bell curve of that softness.
    const float Spread = 1.7f;
    public static int BlurPixels(float size) => (int)MathF.Round(ShadowSoftness * size * 2 * Spread) | 1;
}

/// <summary>All letters of a text once, in one dress. The color may run from the top to the foot.</summary>
/// <param name="Shift">In em, y up.</param>
readonly record struct LetterLayer(LetterShape Shape, Color High, Color Low, Vector2 Shift = default)
{
    public LetterLayer(LetterShape shape, Color color, Vector2 shift = default) : this(shape, color, color, shift) { }
}
