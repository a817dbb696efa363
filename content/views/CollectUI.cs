using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>What the next chest still wants, large; below it the road of all chests.</summary>
sealed class CollectView : WindowView<CollectUI>
{
    const float Wide = 780, Tall = 176, Gap = 18;

    protected override RectNode Make() => View(
        Window(Hue.Grape, "Ui.EggHunt", 920, 1460, CloseButton("BtnClose"),
            Next().AtTop(204), Text("Ui.EggInfo", Style.Body, 780, 2).AtTop(408),
            Track(Wide + 24, 850, Chest()).AtBottom(60)));

    static RectNode Next() => Group(800, 200,
        TallBar(Hue.Leaf, "Fill", 520, .5f).At(-10, 16), Picture("item_2007", 168).At(-290, 18),
        Text(Hue.Leaf, Live("FillTxt", "4/6"), 52, 320).At(-10, 16),
        Group(230, 50, Ground("dark_low"), Picture("item_2003", 54).AtLeft(-14, 2), Text(Hue.Lagoon, Live("TimeTxt", "04d07h"), 32, 170).At(20, 0))
            .At(-10, -62),
        Picture(Live("PropIcon", "item_3001"), 176).At(296, 24), Text(Hue.Coral, Live("PropCount", "x1"), 52, 180).At(314, -54),
        Picture("hourglass", 62).At(236, -40).Called("TimeTag").Off());

    /// <summary>Window code scrolls it to the chest that is due.</summary>
    static RectNode Track(float width, float height, RectNode chest) => Scroll(width, height, Group(width, height, chest)
        .Having(new Column { Padding = new Border(0, 10, 0, 10), Spacing = Gap, Align = new Vector2(.5f, 1) }, new SizeFitter { Height = true })
        .Called("AllContent"));

    static RectNode Chest() => Item<CollectRewardItem>(Wide, Tall,
        Ground("row"),
        Group(0, 0, Ground("chosen"), Picture("chest_1", 112).Having(new ChestDoRotate()).AtRight(40, 4)).Stretch().Called("Light").Off(),
        Stone("slot_blue", Hue.Sky, "LvTxt_Blue").Called("LvSlot_Blue"), Stone("slot_done", Hue.Sun, "LvTxt_Green").Called("LvSlot_Green").Off(),
        Picture("item_2007", 84).At(-170, 2), Text(Live("PriceTxt", "6"), Style.Value, 90).At(-100, 2),
        Picture(Live("PropIcon", "item_3001"), 126).At(6, 4), Text(Hue.Coral, Live("NumTxt", "x1"), 44, 130).At(42, -46),
        Picture("hourglass", 48).At(-40, -40).Called("TimeTag").Off(),
        Picture(Live("MorePropIcon", "item_2001"), 90).At(142, 4), Text(Hue.Coral, Live("MorePropCount", "x20"), 40, 130).At(166, -46),
        Picture("hourglass", 40).At(110, -40).Called("MoreTimeTag").Off(),
        Picture("lock", 92).AtRight(50, 2).Called("Lock").Off(), Picture("Tick", 100).AtRight(46, 2).Called("Tick").Off())
        .Called("CollectRewardItem");

    static RectNode Stone(string sprite, Hue hue, string text) => Group(130, 130,
        Picture(sprite, 124), Text(hue, Live(text, "1"), 54, 100).At(0, 8)).AtLeft(26, 0);
}

/// <summary>What was in the chest, and one button to take it.</summary>
sealed class CollectRewardView : WindowView<CollectRewardUI>
{
    protected override RectNode Make() => View(
        Window(Hue.Grape, "Ui.EggHunt", 820, null,
            Group(640, 420, Glow(620, .4f), Across(20,
                Prize("", Live("PropIcon", "item_3001"), "x1"), Prize("More", Live("MorePropIcon", "item_2001"), "x20").Called("More"))),
            MainButton("Claim").Called("BtnCollect")));

    static RectNode Prize(string more, Shown icon, string count) => Group(290, 380, Picture(icon, 250).At(0, 48),
        Text(Hue.Coral, Live($"{more}PropCount", count), 80, 240).At(0, -126), Picture("hourglass", 84).At(-140, -122).Called($"{more}TimeTag").Off());
}
