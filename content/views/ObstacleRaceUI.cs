using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Five lanes below each other: who it is, the road with what still stands on it, and the chest that waits.</summary>
sealed class ObstacleRaceView : WindowView<ObstacleRaceUI>
{
    const float Wide = 904, Tall = 214, Road = 750, Car = 142;

    /// <summary>On the road: where cars stand at first, and from one obstacle to the next.</summary>
    const float Start = -250, Step = 48;

    /// <summary>Behind the last of them is the finish, which takes a level, too.</summary>
    const int Obstacles = 9;

    protected override RectNode Make() => View(
        Window(Hue.Grape, "BarrierTittle", 984, 1620,
            Counter("item_2003", Live("TimeTxt", "03d22h"), 280).AtTop(180).Called("TimeBg"),
            Group(800, 560, Picture("finish", 300).At(0, 90), Text("Ui.CarInfo", Style.Body, 760, 2).At(0, -150)).AtTop(640).Called("Alone").Off(),
            Down(8, Lane()).AtTop(262).Called("Content"),
            MainButton("Ui.Play").AtBottom(Style.Foot).Called("BtnPlay"),
            MainButton(Live("GetText", "Claim")).AtBottom(Style.Foot).Called("BtnGet").Off(),
            CloseButton("BtnClose")).Called("Sheet"));

    static RectNode Lane()
    {
        var cones = Enumerable.Range(0, Obstacles).Select(i => Picture("cone", 54).At(Start + 122 + i * Step, 4));
        return Item<ObstacleItem>(Wide, Tall,
            Ground("slot_white").Called("Bg"),
            Picture(Live("AreaIcon", "land_3"), 54).AtLeft(36, 67), Picture(Live("AreaOutline", "cycle_1"), 64).AtLeft(31, 67),
            Text(Live("Name", "Lena"), 38, 480).Align(TextAlign.Left).AtLeft(108, 67),
            Group(Road, 198, Surface().At(0, -36), Group(Road, 100, [.. cones]).At(0, -34).Called("Cones"),
                Group(10, 10).At(Start, -14).Called("startPos"), Group(10, 10).At(Start + (Obstacles + 1) * Step, -14).Called("endPos"),
                Driver(), Winner()).Having(new ClipRect()).AtLeft(16, 0),
            Chest(), Medal(1), Medal(2), Medal(3), Tip()).Called("ObstacleItem");
    }

    static RectNode Surface()
    {
        var road = Picture("obstacle/road");
        road.Width = Road;
        return road;
    }

    /// <summary>His levels are the number of his car.</summary>
    static RectNode Driver()
    {
        var car = Picture(Live("Car", "playerred"), Car);
        car.With.Add(Text(Live("CarLevel", "4"), 36, 46).At(0, -9));
        return car;
    }

    static RectNode Winner() =>
        Group(240, 130, Picture(Live("RankIcon", "rank_1"), 112).At(-50, 0), Picture("finish", 120).At(50, 4))
            .At(Road / 2 - 380, -22).Called("WinTag").Off();

    static RectNode Chest()
    {
        var chest = Picture("boxgift_1", 112).Having(new Button(), new ButtonScale { pressed = new Vector3(.9f) });
        chest.Get<Image>()!.TakesHits = true;
        return chest.AtRight(16, -30).Called("BtnBox");
    }

    static RectNode Medal(int place) => Picture($"rank_{place}", 72).AtRight(34, 56).Called($"SortIcon_{place}").Off();

    /// <summary>As wide as there are prizes.</summary>
    static RectNode Tip()
    {
        var item = Item<GiftItem>(218, 90,
            Across(6, Picture(Live("Icon", "item_2001"), 72), Text(Live("Count", "x50"), 38, 100).Snug()),
            Picture("hourglass", 30).Called("TimeBg").Off(),
            Picture("ic_plus", 30).Tinted(Style.OnPaperQuiet).At(-109, 0).Called("JiaHao").Off());
        var bubble = Group(258, 104, Group(0, 0, Ground("talk")).Stretch().Mirrored(),
            Group(0, 0, item.Called("RewardItem")).Having(new Row { Align = new Vector2(.5f) }).Stretch());
        bubble.Pivot = new Vector2(1, .5f);
        return bubble.AtRight(44, 92).Called("RewardBg");
    }
}
