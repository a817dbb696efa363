namespace Varnlake.Content;

/// <summary>The cloth of the racks' awnings, as wide as a rack: one stripe for each scallop. Repeats both ways.</summary>
static class RackCloths
{
    const int Size = 512, Stripes = 12;

    public static Snapshot Draw(Theme theme)
    {
        using var s = new Sketch(Size, Size);
        s.Fill(Shape.Box(-1, -1, Size + 2, Size + 2), theme.Cloth);
        var (light, seam) = (Color.Mix(theme.Cloth, Color.White, .30f), Color.Mix(theme.Cloth, Sketch.Ink, .30f));
        const float Wide = (float)Size / Stripes;
        for (var i = 0; i < Stripes; i += 2) s.Fill(Shape.Box(i * Wide, -1, Wide, Size + 2), light);
        for (var i = 0; i <= Stripes; i++) s.Fill(Shape.Box(i * Wide - 1, -1, 2, Size + 2), seam.WithAlpha(.35f));
        return s.ToPicture();
    }
}
