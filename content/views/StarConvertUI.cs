using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Offers on a winding path, two in a row. What can be had now shines; what is still to come can be seen.</summary>
sealed class StarConvertView : WindowView<StarConvertUI>
{
    const float Wide = 986, Tall = 1363, Smaller = .92f;

    protected override RectNode Make() => View(
        Window(Hue.Grape, "Ui.StarX", 984, 1620,
            Counter("item_2002", Live("CoinTxt", "120"), 270).AtTop(184, -180),
            Counter("item_2003", Live("TimeTxt", "02d05h"), 280).AtTop(184, 210),
            Scroll(Wide, Tall, Group(Wide, Tall, Offer()).Called("Content")).Scaled(Smaller).AtTop(222),
            Text(Live("InfoTxt", "Stars from levels count here, too!"), Style.Small, 860).AtBottom(84),
            CloseButton("BtnClose")).At(0, -24).Called("Sheet"));

    static RectNode Offer() => Item<StarConvertItem>(460, 391,
        Group(10, 10, Picture(Live("ArrowIcon", "dir_1")).At(262.4f, 0)).Called("Arrow"),
        Picture(Live("SlotBg", "cube_1")),
        Group(0, 0, Ground("chosen").Stretch(6, 20, 6, 4), Picture("glow", 330).Tinted(Style.Shine.WithAlpha(.8f)).At(-44, 66))
            .Stretch().Called("Now"),
        Picture(Live("Icon", "item_3001"), 190).At(-44, 66), Text(Live("Count", "x1"), 56, 130).At(116, 24),
        Button<Button>(Hue.Leaf, 300, 104, Price("StarCount", Hue.Leaf)).At(0, -92).Called("BtnBuy"),
        VideoButton(1028, 300, 104).At(0, -92).Called("BtnAD").Off(),
        Button<Button>(Hue.Gray, 300, 104, Price("GreyCount", Hue.Gray)).At(0, -92).Called("BuyGrey").Off(),
        Button<Button>(Hue.Gray, 300, 104, ShowWords(Hue.Gray, 300, 104)).At(0, -92).Called("ADGrey").Off(),
        Picture("lock", 84).At(166, 120).Called("Lock").Off(),
        Picture("Tick", 130).At(0, -70).Called("HasClaim").Off()).Called("StarConvertItem");

    static RectNode Price(string name, Hue hue) => Group(260, 80,
        Picture("item_2002", 76).At(-54, 0), Text(hue, Live(name, "120"), 52, 150).At(44, 0));
}
