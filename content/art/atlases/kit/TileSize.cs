using SkiaSharp;

namespace Varnlake.Content;

/// <summary>
/// Tiles in three sizes, so that corners and gloss suit small and large buttons. Each is a face and the lip that it sinks onto.
/// </summary>
/// <param name="Height">What it is drawn for; it stretches from there.</param>
sealed record TileSize(string Name, int Height, int Round, int Lip)
{
    public static readonly TileSize Small = new("small", 88, 28, 8), Medium = new("medium", 132, 44, 12),
        Large = new("large", 190, 62, 16);

    /// <summary>The one that suits a button of this height.</summary>
    public static TileSize For(float height) => height < 108 ? Small : height < 165 ? Medium : Large;

    internal static IEnumerable<SpritePlan> Sprites()
    {
        foreach (var hue in Hue.All)
            foreach (var size in (TileSize[])[Small, Medium, Large])
            {
                yield return size.Face(hue);
                yield return size.Side(hue);
            }
        foreach (var hue in Hue.All)
        {
            yield return Disc("face", hue, FaceBleed, s => s.Face(new SKRect(0, 0, Wide, Wide), Wide / 2, DiscLip, hue));
            yield return Disc("lip", hue, LipBleed, s => s.Lip(Shape.Disc(Wide / 2, Wide / 2, Wide / 2), hue));
        }
    }

    /// <summary>Of round tiles, which are not stretched.</summary>
    public const int DiscLip = 10;
    const float Wide = 104;

    static readonly Border FaceBleed = new(Candy.Line + 2, 2, Candy.Line + 2, Candy.Line + 2), LipBleed = new(16, 22, 16, 8);

    static SpritePlan Disc(string part, Hue hue, Border bleed, Action<Sketch> draw) =>
        new($"{part}_{hue.Name}_disc", (int)Wide, (int)Wide, draw) { Bleed = bleed };

    // Corners keep their shape, with the round end of the gloss inside of them.
    int Corner => Round + Height / 10;

    SpritePlan Face(Hue hue)
    {
        var (box, round, lip) = (new SKRect(0, 0, Corner * 2 + 8, Height - Lip), Round, Lip);
        return new($"face_{hue.Name}_{Name}", (int)box.Width, (int)box.Height, s => s.Face(box, round, lip, hue))
        {
            Border = new Border(Corner, Round, Corner, Round + Lip),
            Bleed = FaceBleed,
        };
    }

    SpritePlan Side(Hue hue)
    {
        var side = Round * 2 + 8;
        var round = Round;
        return new($"lip_{hue.Name}_{Name}", side, side, s => s.Lip(Shape.Box(0, 0, side, side, round), hue))
        {
            Border = new Border(Round, Round, Round, Round),
            Bleed = LipBleed,
        };
    }
}
