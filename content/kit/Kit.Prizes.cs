namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>Something won, on a card, with how much of it.</summary>
    public static RectNode Prize(Shown icon, Shown count, float width = 204, float height = 204) => Card(width, height,
        Picture(icon, height * .64f).At(0, height * .15f),
        Text(count, height * .25f, width * .8f).At(0, -height * .27f));

    /// <summary>Rays that turn behind a prize.</summary>
    public static RectNode Glow(float size = 900, float strength = .45f) =>
        // Turned, its empty corners would reach far out, and all below them be drawn again with each step.
        Group(size, size, Picture("glow", size).Tinted(Style.Shine.WithAlpha(strength)).Having(new Turning())).Having(new ClipRect(), new WithinScreen());

    /// <summary>
    /// Five fields of which a pointer chooses one. Window code moves "pointer", writes "Text_0" to "Text_4", and reads the
    /// borders of the fields off the marks "p0" to "p5" below "pointers".
    /// </summary>
    public static RectNode Multiplier(params string[] samples)
    {
        const float Field = Widgets.FieldWidth, Left = -2.5f * Field;
        var words = Widgets.Fields.Select((hue, i) =>
            Text(hue, Live($"Text_{i}", samples[i]), i == 2 ? 60 : 52, Field - 12).Drawn(LetterCase.Lower).At(Left + (i + .5f) * Field - 2, 0));
        var marks = Enumerable.Range(0, 6).Select(i => Group(10, 10).At(Left + i * Field, 0).Called($"p{i}"));
        var pointer = Group(60, 66, Layer("multi_pointer")).At(-2, 62).Called("pointer");
        return Group(5 * Field + 16, Widgets.FieldHeight + 16,
            [Layer("multi"), .. words, Group(10, 10, [.. marks]).Called("pointers"), pointer]);
    }
}
