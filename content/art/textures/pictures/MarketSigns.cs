namespace Varnlake.Content;

/// <summary>What moves in the air over the market.</summary>
static class MarketSigns
{
    /// <summary>Soft as it is, half its size is enough.</summary>
    public static Drawing Cloud(Theme look)
    {
        var (high, low) = look == Theme.Night ? (Color.Parse("9C7CC8"), Color.Parse("6A4FA6"))
            : (Color.White, Color.Mix(Color.Parse("DDF1FD"), look.WallHigh, .18f));
        return new SpritePlan($"cloud_{look.Number}", 182, 116, s => s.Cloud(88, 51, 92, high, low)).ToDrawing();
    }

    /// <summary>In the cloth of the awning, from its pole to the right.</summary>
    public static Drawing Flag(Theme look) => new SpritePlan($"flag_{look.Number}", 96, 68, s =>
    {
        var cloth = Shape.Drawn("M4 8 Q26 0 46 10 T90 10 L76 32 L90 56 Q66 64 46 54 T4 56 Z");
        s.Shadow(cloth, 3, 3, .25f);
        s.Fill(cloth, Color.Mix(look.Cloth, Color.White, .35f), look.Cloth);
        s.Inside(cloth, () => s.Edge(cloth, Color.White.WithAlpha(.5f), 5, 1));
        s.Fill(Shape.Clover(38, 32, 13), Color.Parse("FFF6E3"));
    }).ToDrawing();

    public static Drawing Firefly => new SpritePlan("air_5", 44, 44, s =>
    {
        s.Glow(Shape.Disc(22, 22, 22), 22, 22, 22, new Tone(Color.Parse("FFE48A").WithAlpha(.8f), 0),
            new Tone(Color.Parse("FFC45A").WithAlpha(0), 1));
        s.Fill(Shape.Disc(22, 22, 5), Color.Parse("FFFBE0"));
    }).ToDrawing();
}
