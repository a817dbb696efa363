using static Varnlake.Content.Kit;

namespace Varnlake.Content;

static class SuccessSample
{
    public static RectNode Make() => View(
        MenuSample.Scene(), Dark(),
        Glow(1500).At(0, 420),
        Window("Level complete!", 880, 920,
            Across(30, Prize("item_2001", "50"), Prize("item_2002", "18"), Prize("item_2004", "1"))
                .AtTop(238),
            Multiplier("x2", "x3", "x5", "x3", "x2").AtTop(518),
            Across(32, Button(Hue.Grape, "250", 400, 140, "item_2001"), Button(Hue.Leaf, "Ui.Next", 268, 140)).AtBottom(86))
                .At(0, -110),
        Star(236, -224, 512, 14), Star(236, 224, 512, -14), Star(320, 0, 566, 0),
        Confetti());

    static RectNode Star(float size, float x, float y, float lean) => Picture("star_big", size).At(x, y).Turned(lean);

    static RectNode Confetti()
    {
        var chance = new Random(8);
        Hue[] hues = [Hue.Coral, Hue.Sun, Hue.Leaf, Hue.Sky, Hue.Grape];
        var bits = new List<Node>();
        for (var i = 0; i < 60; i++)
        {
            var (angle, far) = (chance.NextSingle() * MathF.PI, 330 + chance.NextSingle() * 230);
            var bit = Picture("white").At(far * MathF.Cos(angle), 560 + far * .7f * MathF.Sin(angle)).Turned(chance.Next(180))
                .Tinted(hues[i % 5].Face);
            bit.Size = i % 3 == 0 ? new Vector2(14, 14) : new Vector2(28, 12);
            bits.Add(bit);
        }
        return Group(0, 0, [.. bits]);
    }
}
