using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Bars and buttons around a level, as far as the play field has to go with them.</summary>
static class LevelBars
{
    public static RectNode Make() => View(
        IconButton(Hue.Lagoon, "ic_gear").AtTopLeft(26, 28),
        Title("Level 24").AtTop(46, -30),
        Counter("item_2001", "1,240", 296, more: "More").AtTopRight(28, 46),
        TallBar(Hue.Sun, "Time", 668, .6f).AtTopLeft(80, 174),
        Picture("item_2003", 104).AtTopLeft(32, 152), Text(Hue.Sun, "2:35", 46).AtTop(180, -100),
        Counter("item_2002", "18", 206).AtTopRight(28, 174),
        Text(Hue.Grape, "Combo", 44, 170).AtTopLeft(32, 278), Bar(Hue.Grape, "Combo", 820, .44f).AtTopRight(30, 283),
        Step("x2", Hue.Grape, 494), Step("x3", Hue.Gray, 757), Step("x4", Hue.Gray, 1010),
        Booster("item_3005", 166, "3"), Booster("item_3003", 415, "5"),
        Booster("item_3002", 665, "2"), Booster("item_3001", 915, ""));

    static RectNode Title(Shown words) => Group(310, 76, Ground("well"), Text(Hue.Lagoon, words, 46, 260));

    static RectNode Step(string words, Hue hue, float x) =>
        Button(hue, words, 88, 88).AtTopLeft(x - 44, 262);

    static RectNode Booster(string icon, float x, string count)
    {
        var button = IconButton(Hue.Cream, icon, 184);
        (count == "" ? IconButton(Hue.Leaf, "ic_plus", 74) : Badge(count).Scaled(1.4f)).AtBottomRight(-10, -8).SetParent(button);
        return button.AtBottomLeft(x - 106, 74);
    }
}
