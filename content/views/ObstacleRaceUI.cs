using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Five lanes below each other: who it is, the road with what still stands on it, and the chest that waits.</summary>
sealed class ObstacleRaceView : WindowView<ObstacleRaceUI>
{
    const float Wide = 896, Tall = 190, Road = 560;

    /// <summary>On the road: where cars stand at first, and from one obstacle to the next.</summary>
    const float Start = -206, Step = 38;
    const int Obstacles = 10;

    protected override RectNode Make() => View(
        Window(Hue.Grape, "BarrierTittle", 960, 1560,
            Counter("item_2003", Live("TimeTxt", "03d22h"), 280).AtTop(186).Called("TimeBg"),
            Down(12, Lane()).AtTop(276).Called("Content"),
            MainButton("Ui.Play").AtBottom(Style.Foot).Called("BtnPlay"),
            MainButton(Live("GetText", "Claim")).AtBottom(Style.Foot).Called("BtnGet").Off(),
            CloseButton().AtTopRight(-30, -30).Called("BtnClose")).Called("Sheet"));

    static RectNode Lane()
    {
        var cones = Enumerable.Range(0, Obstacles).Select(i => Picture("cone", 44).At(Start + 84 + i * Step, -2));
        return Item<ObstacleItem>(Wide, Tall,
            Ground("slot_white").Called("Bg"),
            Picture(Live("AreaIcon", "land_3"), 88).AtLeft(56, 24), Picture(Live("AreaOutline", "cycle_1"), 104).AtLeft(48, 24),
            Text(Live("Name", "Lena"), 34, 176).AtLeft(14, -54),
            Group(Road, 180, Surface().At(0, -22), Group(Road, 100, [.. cones]).Called("Cones"),
                Group(10, 10).At(Start, -14).Called("startPos"), Group(10, 10).At(Start + Obstacles * Step, -14).Called("endPos"),
                Car(), Winner()).Having(new ClipRect()).At(26, 0),
            Chest(), Medal(1), Medal(2), Medal(3), Tip()).Called("ObstacleItem");
    }

    static RectNode Surface()
    {
        var road = Picture("obstacle/road");
        road.Width = Road;
        return road;
    }

    static RectNode Car()
    {
        var car = Picture(Live("Car", "playerred"), 102);
        car.With.Add(Group(56, 46, Ground("dark_low"), Text(Hue.Lagoon, Live("CarLevel", "4"), 34, 50)).At(0, 66));
        return car;
    }

    static RectNode Winner() =>
        Group(240, 130, Picture(Live("RankIcon", "rank_1"), 112).At(-50, 0), Picture("finish", 120).At(50, 4)).At(0, -8).Called("WinTag").Off();

    static RectNode Chest() => Picture("boxgift_1", 108).Having(new Button()).AtRight(14, 20).Called("BtnBox");

    static RectNode Medal(int place) => Picture($"rank_{place}", 70).AtRight(22, -36).Called($"SortIcon_{place}").Off();

    static RectNode Tip() => Group(230, 104, Group(0, 0, Ground("talk")).Stretch().Mirrored(),
        Item<GiftItem>(190, 90, Picture(Live("Icon", "item_2001"), 72).At(-46, 0), Text(Live("Count", "x50"), 38, 100).At(40, 0),
            Picture("item_2003", 30).Called("TimeBg").Off()).Called("RewardItem")).AtRight(112, 34).Called("RewardBg");
}
