using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Three battles, one below the other, with their prizes on the right. The one button below them leads on.</summary>
sealed class TurnamentView : WindowView<TurnamentUI>
{
    const float Width = 960, Row = 880, Tall = 224;

    protected override RectNode Make() => View(
        MarketScene.Ground(), Dark(), View(
        Group(1080, 140,
            Counter("item_2001", Live("CoinTxt", "1240"), 250).AtTopLeft(86, 42), Key().AtTopRight(150, 42),
            Picture(Live("LeftArea", "land_1"), 96).AtTopRight(26, 26)).AtTop(0).Called("TopBg"),
        // Only what the sheet doesn't cover: rays that turn behind it would be drawn for nobody.
        Group(820, 280, Glow(820, .4f).At(0, -60)).Having(new ClipRect()).At(0, 820), Picture("cup", 250).At(0, 772).Called("Cup"),
        Window(Hue.Grape, "Turnament", Width, 1430,
            Text("Ui.DuelInfo", 42, 800, 2).AtTop(168).Called("InfoTxt"), Text("Ui.DuelRivals", 36, 800).AtTop(276),
            Down(14, Battle(1, Hue.Leaf), Battle(2, Hue.Sky), Battle(3, Hue.Grape)).AtTop(334)).At(0, -50).Called("Sheet"),
        CloseButton().At(465, 650).Called("BtnClose"),
        // Those that are to be seen close up.
        Group(600, 300,
            Wide("BtnBuy", Hue.Leaf, "Ui.Enter", Picture("item_2001", 62), Live("CoinGetTxt", "200")).ForCoins("CoinGetTxt"),
            Wide("BtnOpen", Hue.Leaf, "Ui.Enter", Picture("item_2004", 62), Live("One", "1")).Off(),
            MainButton("Ui.Battle").Called("BtnNext").Off(), TurnamentFailView.Again().Called("BtnAgain").Off(),
            MainButton("Claim").Called("BtnClaim").Off(),
            VideoButton(1022, 480, 112).Called("BtnAD").Off(), VideoButton(1023, "Ui.Battle", 480, 112).Called("BtnTime").Off(),
            QuietButton("Ui.GiveUp").Called("BtnGiveUp").Off())
            .Having(new Column { Align = new Vector2(.5f), Spacing = 18 }).At(0, -562).Called("BtnGroup"),
        Hand().At(160, -620).Called("Hand"),
        Champion().Called("Triumph").Off()));

    /// <summary>Over the bar with the pages, too. The chest with the prize follows in the same dark.</summary>
    static RectNode Champion() => Group(0, 0,
        CurrencyRewardView.Deep(), Glow(1500, .5f).At(0, 60), Shows.Of("Ribbon"),
        Text(Hue.Sun, "Ui.Champion", 84, 960).At(0, 730).Called("Praise"), Picture("cup_large", 620).At(0, 60).Called("LargeCup"))
        .Having(new Canvas { OwnOrder = true, SortingLayer = SortingLayer.UIPopup }, new HitTester()).Stretch();

    /// <summary>A press tells what it is for.</summary>
    static RectNode Key() => Counter("item_2004", Live("keyCount", "1"), 170)
        .Pressable().Called("BtnKey");

    static RectNode Wide(string name, Hue hue, string words, RectNode icon, Shown price) => Button<Button>(hue, 560, 170,
        Text(hue, words, 68, 500).At(0, 26), icon.At(-52, -44), Text(hue, price, 46, 170).Align(TextAlign.Left).At(72, -44)).Called(name);

    static RectNode Battle(int number, Hue hue)
    {
        return Row(Row, Tall,
            Group(0, 0, Ground("chosen")).Stretch(7, 7, 7, 7).Called($"Fill_{number}").Off(),
            Picture(Live($"Right_{number}", $"right_{number}"), 104).AtLeft(20, 0),
            Text(hue, Live($"No_{number}", $"{number}"), 54, 70).AtLeft(37, 2),
            Picture(Live($"LeftSlot_{number}", "land_1"), 140).AtLeft(144, 0),
            Picture(Live($"BattleIcon_{number}", "battleIcon"), 120).AtLeft(294, 0),
            Picture(Live($"RightSlot_{number}", "question"), 140).AtLeft(424, 0),
            Picture("failslot_2", 76).AtLeft(512, -50).Called($"WinIcon_{number}").Off(),
            Picture("failslot_3", 76).AtLeft(512, -50).Called($"LostIcon_{number}").Off(),
            Down(0, Prize(88, 50, "item_2001", $"CoinIcon_{number}", Live($"CoinTxt_{number}", "x50")), More(0), More(1)).AtRight(18, 0));

        // What comes with the coins. Where there is nothing, the coins stand in the middle.
        RectNode More(int place) =>
            Prize(62, 42, Live($"More_{number}_{place}", "item_3005"), $"More_{number}_{place}", Live($"MoreTxt_{number}_{place}", "x1"))
                .Called($"MoreLine_{number}_{place}");

        // Pictures and numbers of all lines stand below each other.
        static RectNode Prize(float size, float letters, Shown icon, string called, Shown count) => Group(260, size + 4,
            Picture(icon, size).At(-70, 0).Called(called), Text(count, letters, 140).Align(TextAlign.Left).At(62, 0));
    }
}
