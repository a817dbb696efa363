using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>
/// The best of the season, and always in sight below them the player himself. The week has its prizes in their place.
/// </summary>
sealed class RankView : WindowView<RankUI>
{
    const float Wide = 856, Tall = 116, List = 690;

    protected override RectNode Make() => View(
        MarketScene.Ground(), Dark(), View(Window(Hue.Lagoon, "Ui.Rank", 960, 1530,
            Group(900, 96, OneOf(264, ("Toggle_Level", "Level"), ("Toggle_Star", "Star"), ("Toggle_Week", "Ui.Week")),
                Picture("GiftBox", 74).Turned(-10).At(416, 50)).AtTop(176).Called("Tabs"),
            Text(Live("residue_txt"), Style.Small, 700).AtTop(284),
            Podium.Of(isCounted: true).AtTop(332).Called("Winners").Off(), Across(8, Prize()).AtTop(332).Called("Prizes").Off(),
            Inset(Wide + 24, List + 20, Group(Wide, List, Scroll("dynamicList", Wide, List, 10, Place()), Climber())).AtTop(332 + Podium.Height),
            Group(0, 0, Spinner(onPaper: true).Scaled(.8f).Called("Load"), NoServer().At(0, 540).Called("notserver_txt").Off()).Called("NotServer"),
            Mine().AtBottom(46).Called("BottomInfo").Off()).At(0, 16)));

    static RectNode NoServer() =>
        Group(900, 110, Text("Ui.WeekRank", Style.Value, 860).At(0, 26), Text("Ui.NoRankServer", Style.Small, 880).At(0, -26));

    /// <summary>A card for each prize, with the places that get it. The player's own has a frame.</summary>
    static RectNode Prize() => Item<WeekPrizeItem>(166, Podium.Height - 14,
        Ground("row"), Group(0, 0, Ground("chosen")).Stretch().Called("Reached").Off(),
        Group(142, 50, Ground("dark_low"), Text(Hue.Lagoon, Live("Places", "11-100"), 32, 130)).AtTop(14),
        Down(0, Item<GiftItem>(154, 60, Picture(Live("Icon", "item_2001"), 54).At(-46, 0),
            Text(Live("Count", "x300"), 34, 90).Align(TextAlign.Left).At(32, 0), Picture("hourglass", 24).At(-20, -18).Called("TimeBg").Off())
            .Called("WeekGift")).AtTop(72)).Called("WeekPrizeItem");

    /// <summary>The player's row on its way up, over all others.</summary>
    static RectNode Climber()
    {
        var row = Place().Called("Climber").Off();
        row.Anchor = new Vector2(.5f, 1);
        return row;
    }

    static RectNode Place() => Item<DynamicRankItem>(Wide, Tall,
        Ground("row"), Plate().Stretch().Called("Mine"),
        Text(Live("no_txt", "4"), 44, 110).At(-370, 0), Picture(Live("RankIcon", "rank_1"), 92).At(-370, 0),
        // Where there is no flag the name closes up.
        Group(560, Tall, Picture(Live("Area", "land_1"), 76), Text(Live("PlayerName", "Lena"), 42, 410).Align(TextAlign.Left))
            .Having(new Row { Align = new Vector2(0, .5f), Spacing = 18 }).At(-20, 0),
        Picture("item_2002", 46).At(258, 0).Called("Star"), Text(Live("Score", "86"), 46, 190).Align(TextAlign.Right).At(310, 18),
        Text(Live("RankTypeTxt", "Levels won"), 28, 250).Align(TextAlign.Right).Tinted(Style.OnPaperQuiet).At(280, -22));

    /// <summary>The player, wherever the list is.</summary>
    static RectNode Mine() => Group(888, 132, Plate().Stretch(),
        Text(Hue.Sun, Live("Rank", "120"), 50, 130).At(-358, 4),
        Picture(Live("MyArea", "land_1"), 88).At(-232, 4),
        Text(Hue.Sun, Live("Name", "You"), 46, 380).Align(TextAlign.Left).At(20, 4),
        Group(150, 60, Ground("fill_leaf"), Text(Hue.Leaf, Live("Gained", "+12"), 44, 130)).At(-360, 78).Called("GainedTag").Off(),
        Picture("item_2002", 52).At(250, 22).Called("OwnStar"),
        Text(Hue.Sun, Live("Score_Txt", "12"), 50, 170).Align(TextAlign.Right).At(320, 22),
        Text(Hue.Sun, Live("rankType_txt", "Levels won"), 28, 250).Align(TextAlign.Right).At(280, -22))
        .Pressable(.97f);

    static RectNode Plate() => Group(0, 0).Having(
        new Image { Sprite = Atlases.Sprite("ranklistbg_Yellow"), Kind = ImageKind.Sliced, TakesHits = false });
}
