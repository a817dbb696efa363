using SkiaSharp;

namespace Varnlake.Content;

/// <summary>
/// Tiles in three sizes, so that corners and gloss suit small and large buttons. Each is a face and the lip that it sinks onto.
/// </summary>
/// <param name="Height">What it is drawn for; it stretches from there.</param>
sealed record TileSize(string Name, int Height, int Round, int Lip)
{
    public static readonly TileSize Small = new("small", 88, 28, 8), Medium = new("medium", 132, 44, 12), Large = new("large", 190, 62, 16);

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
    }

    // Corners keep their shape, with the round end of the gloss inside of them.
    int Corner => Round + Height / 10;

    SpritePlan Face(Hue hue) => new($"face_{hue.Name}_{Name}", Corner * 2 + 8, Height - Lip, s => s.Face(new SKRect(0, 0, s.Width, s.Height), Round, Lip, hue))
    {
        Border = new Border(Corner, Round, Corner, Round + Lip),
        Bleed = new Border(Candy.Line, 0, Candy.Line, Candy.Line),
    };

    SpritePlan Side(Hue hue) => new($"lip_{hue.Name}_{Name}", Round * 2 + 8, Round * 2 + 8, s => s.Lip(Shape.Box(0, 0, s.Width, s.Height, Round), hue))
    {
        Border = new Border(Round, Round, Round, Round),
        Bleed = new Border(16, 22, 16, 8),
    };
}
