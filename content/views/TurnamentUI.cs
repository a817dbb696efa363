using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Three battles, one below the other, with their prizes on the right. The one button below them leads on.</summary>
sealed class TurnamentView : WindowView<TurnamentUI>
{
    const float Width = 960, Row = 880, Tall = 200;

    protected override RectNode Make() => View(
        Picture("load_back").At(0, 150), Dark(),
        Group(1080, 140, Counter("item_2004", Live("keyCount", "1"), 200).AtTopLeft(86, 42), Picture(Live("LeftArea", "land_1"), 96).AtTopRight(32, 26))
            .AtTop(0).Called("TopBg"),
        Window(Hue.Grape, "Turnament", Width, 1230,
            Text("Ui.DuelInfo", 42, 800, 2).AtTop(184),
            Down(20, Battle(1, Hue.Leaf), Battle(2, Hue.Sky), Battle(3, Hue.Grape)).AtTop(300)).At(0, 90),
        Group(0, 0,
            Wide("BtnBuy", Hue.Leaf, "Ui.Enter", Picture("item_2001", 62), Live("CoinGetTxt", "200")),
            Wide("BtnOpen", Hue.Leaf, "Ui.Enter", Picture("item_2004", 62), Live("One", "1")).Off(),
            Button(Hue.Leaf, "Ui.Battle", 560, 170).At(0, -500).Called("BtnNext").Off(),
            Button(Hue.Sun, "Claim", 560, 170).At(0, -500).Called("BtnClaim").Off(),
            CloseButton().At(465, 690).Called("BtnClose")).Called("BtnGroup"),
        Hand().At(160, -540).Called("Hand"));

    static RectNode Wide(string name, Hue hue, string words, RectNode icon, Shown price) => Button<Button>(hue, 560, 170,
        Text(hue, words, 68, 500).At(0, 26), icon.At(-52, -44), Text(hue, price, 46, 170).Align(TextAlign.Left).At(72, -44))
        .At(0, -500).Called(name);

    static RectNode Battle(int number, Hue hue) => Row(Row, Tall,
        Group(0, 0, Ground("chosen")).Stretch().Called($"Fill_{number}"),
        Picture(Live($"Right_{number}", $"right_{number}"), 96).AtLeft(18, 0), Text(hue, Live($"No_{number}", $"{number}"), 50, 70).AtLeft(31, 2),
        Picture(Live($"LeftSlot_{number}", "land_1"), 122).AtLeft(136, 0),
        Picture(Live($"BattleIcon_{number}", "battleIcon"), 104).AtLeft(274, 0),
        Picture(Live($"RightSlot_{number}", "question"), 122).AtLeft(396, 0),
        Picture("ic_tick", 70).AtLeft(476, -44).Called($"WinIcon_{number}"),
        Picture("item_2001", 112).AtRight(160, 0).Called($"CoinIcon_{number}"),
        Text(Live($"CoinTxt_{number}", "x50"), 52, 140).AtRight(20, 0));
}
