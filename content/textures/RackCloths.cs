using Varnlake.Content.Modelling;

namespace Varnlake.Content;

/// <summary>
/// What racks are covered with. The colors of the wood show through, so everything here is nearly white. Repeats both ways.
/// </summary>
static class RackCloths
{
    const int Size = 512;

    public static Snapshot Draw(Theme theme)
    {
        using var s = new Sketch(Size, Size);
        s.Fill(Shape.Box(-1, -1, Size + 2, Size + 2), theme.Racks);
        // The same nine times over, so the seed starts anew each time.
        s.Wrapped(() => Pattern(s, theme, new Random(theme.Number)));
        return s.ToPicture();
    }

    static void Pattern(Sketch s, Theme theme, Random chance)
    {
        var (light, dark) = (Color.White.WithAlpha(.5f), Color.Mix(theme.Racks, Sketch.Ink, .35f).WithAlpha(.20f));
        switch (theme.Number)
        {
            case 3:
                for (var x = -Size; x < Size; x += 128)
                    s.Fill(Shape.Polygon((x, 0), (x + 64, 0), (x + 64 + Size, Size), (x + Size, Size)), light);
                break;
            case 2:
                for (var i = 0; i < 40; i++)
                    s.Soft(Shape.Disc(chance.Next(Size), chance.Next(Size), chance.Next(4, 13)), light, 1.5f);
                break;
            case 5:
                for (var i = 0; i < 16; i++)
                    s.Fill(Shape.Star(i % 4 * 128 + 64, i / 4 * 128 + i % 2 * 64, 15, 4, 4), Color.Parse("FFE9A8"));
                break;
            default: Grain(s, chance, light, dark); break;
        }
    }

    /// <summary>Long lines of wood; each ends where it began.</summary>
    static void Grain(Sketch s, Random chance, Color light, Color dark)
    {
        for (var i = 0; i < 22; i++)
        {
            var (y, wave) = (chance.Next(Size), chance.Next(4, 16));
            var line = Shape.Drawn($"M0 {y} C170 {y - wave} 342 {y + wave} {Size} {y}");
            s.Edge(line, i % 2 == 0 ? light : dark, chance.Next(3, 8));
        }
    }
}
