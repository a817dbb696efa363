namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>Something won, on a card, with how much of it.</summary>
    public static RectNode Prize(Hue hue, Shown icon, Shown count, float width = 204, float height = 204) => Card(width, height,
        Picture(icon, height * .64f).At(0, height * .15f),
        Text(hue, count, height * .27f, width - 20).At(0, -height * .27f));

    /// <summary>Rays that turn behind a prize.</summary>
    public static RectNode Glow(float size = 900, float strength = .45f) =>
        Picture("glow", size).Tinted(Color.Parse("FFF1A8").WithAlpha(strength)).With(new Turning());

    /// <summary>
    /// Five fields of which a pointer chooses one. Window code reads the fields' borders off the marks "p0" to "p5" below "pointers", moves
    /// "pointer", and writes "Text_0" to "Text_4".
    /// </summary>
    public static RectNode Multiplier(params string[] samples)
    {
        const float Field = Widgets.FieldWidth, Left = -2.5f * Field;
        return new RectNode("multiplier")
        {
            Size = new Vector2(5 * Field + 16, Widgets.FieldHeight + 16),
            With =
            {
                Layer("multi"),
                Widgets.Fields.Select((hue, i) => Text(hue, Live($"Text_{i}", samples[i]), i == 2 ? 60 : 52, Field - 12).At(Left + (i + .5f) * Field - 2, 0)),
                Group(10, 10, [.. Enumerable.Range(0, 6).Select(i => Group(10, 10).At(Left + i * Field, 0).Called($"p{i}"))]).Called("pointers"),
                new RectNode("pointer") { Size = new Vector2(60, 66), With = { Layer("multi_pointer") } }.At(-2, 62),
            },
        };
    }

    static RectNode With(this RectNode piece, Component part)
    {
        piece.Add(part);
        return piece;
    }
}
