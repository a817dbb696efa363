using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Rows, lanes and signs whose picture window code changes: outline and shadow lie inside of their size.</summary>
static class Plate
{
    public const int Side = 8, Foot = 14, Head = 6;

    /// <summary>Stretched to whatever length a list needs, so it is drawn short.</summary>
    public static SpritePlan Row(string name, int height, Hue hue, float lip = 6) => Row(name, height, s => Draw(s, hue, lip));

    public static SpritePlan Row(string name, int height, Action<Sketch> draw) =>
        new(name, height + 40, height, draw) { Border = new Border(height / 2f, height / 2f - 2, height / 2f, height / 2f - 2) };

    /// <summary>A tile that fills the picture but for its shadow.</summary>
    public static void Draw(Sketch s, Hue hue, float lip = 6, float round = 0)
    {
        var box = SKRect.Create(Side, Head, s.Width - Side * 2, s.Height - Head - Foot);
        if (round == 0) round = MathF.Min(36, box.Height * .34f);
        s.Lip(Shape.Box(box.Left, box.Top + lip, box.Width, box.Height - lip, round), hue, 3);
        s.Plain(new SKRect(box.Left, box.Top, box.Right, box.Bottom - lip), round, lip, hue);
    }

    /// <summary>A face without gloss, to write on.</summary>
    public static void Plain(this Sketch s, SKRect box, float round, float lip, Hue hue)
    {
        var shape = Shape.Box(box.Left, box.Top, box.Width, box.Height, round);
        s.Inside(Shape.Box(box.Left - 4, box.Top - 4, box.Width + 8, 4 + round + lip), () => s.Fill(shape.Grow(4), hue.Line));
        s.Fill(shape, new Tone(hue.High, 0), new Tone(Color.Mix(hue.High, hue.Face, .7f), .3f), new Tone(hue.Face, 1));
        s.Inside(shape, () => s.Edge(Shape.Box(box.Left + 1, box.Top + 2, box.Width - 2, box.Height + round, round), 5, .8f,
            new Tone(Color.White.WithAlpha(.85f), 0), new Tone(Color.White.WithAlpha(0), .5f)));
    }
}
