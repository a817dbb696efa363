namespace Varnlake.Content;

/// <summary>
/// A family of five tones, from the light on top to the outline. Each has one job, so that players learn what a color means.
/// </summary>
/// <param name="High">Top of a tile's face.</param>
/// <param name="Face">Its middle, and the color to name it by.</param>
/// <param name="Low">Its foot.</param>
/// <param name="Lip">The thick edge below the face.</param>
/// <param name="Line">Outlines of tiles, and of the letters on them.</param>
public sealed record Hue(string Name, Color High, Color Face, Color Low, Color Lip, Color Line)
{
    /// <summary>The way on: play, next, claim, buy, add.</summary>
    public static readonly Hue Leaf = Make("leaf", "9BEB5C 5FD045 3DB33B 268A34 1C6B30");

    /// <summary>Time, progress, finished levels.</summary>
    public static readonly Hue Sun = Make("sun", "FFE873 FFCB35 FFAE1C D97F0E 9C5508");

    /// <summary>Quiet ways out, tools and help.</summary>
    public static readonly Hue Sky = Make("sky", "8FDCFF 4AB6FA 2A93EB 1C6CC4 174E94");

    /// <summary>Titles, the cross, what deletes for good, counts.</summary>
    public static readonly Hue Coral = Make("coral", "FF9F86 FF6B57 EE4747 BD2C3F 8C1F38");

    /// <summary>Combos, events, and whatever plays a video first.</summary>
    public static readonly Hue Grape = Make("grape", "C9A2FF 9C6BF2 7E4BE0 5B32B5 43248C");

    /// <summary>Frames, tabs, settings.</summary>
    public static readonly Hue Lagoon = Make("lagoon", "7FD9DC 3DB2BF 2490A6 1B6D86 17526B");

    /// <summary>Boosters, and the tab that is open.</summary>
    public static readonly Hue Cream = Make("cream", "FFFFFF FFF6E3 F7E6C6 D9B985 A87F4C");

    /// <summary>Off.</summary>
    public static readonly Hue Gray = Make("gray", "DDE5EE BCC8D8 A0AFC4 7C8CA6 5B6982");

    public static readonly IReadOnlyList<Hue> All = [Leaf, Sun, Sky, Coral, Grape, Lagoon, Cream, Gray];

    internal static Hue Make(string name, string tones)
    {
        var t = tones.Split(' ').Select(Color.Parse).ToArray();
        return new Hue(name, t[0], t[1], t[2], t[3], t[4]);
    }
}
