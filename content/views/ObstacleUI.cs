using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Cars on the way to the flag, and what the first one gets.</summary>
sealed class ObstacleView : WindowView<ObstacleUI>
{
    protected override RectNode Make() => View(
        Window(Hue.Grape, "BarrierTittle", 900, 1340,
            Counter("item_2003", Live("TimeTxt", "03d22h"), 280).AtTop(190),
            Race().AtTop(290),
            Text("Ui.CarInfo", Style.Body, 740, 2).AtTop(690), RaceParts.Honesty().AtTop(800),
            Across(50, Picture("boxgift_1", 190), Prizes()).AtTop(856),
            MainButton("StarLevel_Btn").AtBottom(Style.Foot).Called("BtnStart"),
            CloseButton("BtnClose")).Called("Sheet"));

    static RectNode Race() => Group(800, 380,
        Lane(0, -10, "playerblue"), Lane(1, -190, "playerred"),
        Picture("finish", 170).At(316, 150));

    static RectNode Lane(int number, float x, string car) => Group(780, 190,
        Picture("obstacle/road", 150).At(0, -16), Picture("cone", 84).At(190, 2), Picture(car, 164).At(x, 14).Called($"Car_{number}"))
        .Having(new ClipRect()).At(0, 95 - 176 * number);

    /// <summary>As wide as there are prizes, so that they stay in the middle together with their chest.</summary>
    static RectNode Prizes()
    {
        var row = Across(24, Prize()).Called("Content");
        row.Get<SizeFitter>()!.Width = true;
        return row;
    }

    static RectNode Prize() => Item<GiftItem>(220, 190,
        Ground("card"), Picture(Live("Icon", "item_2001"), 120).At(0, 24), Text(Live("Count", "x150"), 46, 200).At(0, -62),
        Picture("item_2003", 56).At(80, 70).Called("TimeBg").Off()).Called("RewardItem");
}
