namespace Awning;

/// <summary>The names a material can ask for. An unknown one is drawn plainly and reported once.</summary>
public static class ShaderNames
{
    /// <summary>Pictures and text as they are.</summary>
    public const string Interface = "interface";
    public const string Gray = "gray";
    public const string DarkGray = "dark gray";

    /// <summary>Multiplied by the number "_Bright".</summary>
    public const string Bright = "bright";

    /// <summary>A band of light passes every two seconds.</summary>
    public const string Sheen = "sheen";

    /// <summary>Effects that cover what lies behind, and effects that shine through.</summary>
    public const string Particle = "particle", Light = "light";

    /// <summary>
    /// Lit models that stand on something, so that less light reaches their foot. "_Color" tints (0.33 is fully gray),
    /// "_Pure" 1 wraps them in a cloth of the color "_PureColor", "_Specular" scales the highlight.
    /// </summary>
    public const string Standing = "standing", StandingExtra = "hz01";

    /// <summary>
    /// Walls, floors and furniture: the main texture under soft light. "_Tile" is how many units a tile of it covers on models.
    /// </summary>
    public const string Skin = "skin";
}
