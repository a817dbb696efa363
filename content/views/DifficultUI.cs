using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>A hard level: what it brings is the largest thing, and the time it leaves stands below.</summary>
sealed class DifficultView : WindowView<DifficultUI>
{
    protected override RectNode Make() => View(
        Glow(1300, .3f).At(0, 150),
        Window(Hue.Coral, "Chanllenge Match", 860, 1190,
            Text(Live("InfoTxt", "A one-time extra before level 17: harder, but with more stars!"), Style.Body, 720, 2).AtTop(188),
            Group(620, 200, Picture("item_2002", 210).At(-130, 0),
                Text(Hue.Sun, Live("AddCountTxt", "30"), 150, 300).Align(TextAlign.Left).At(150, 0)).AtTop(292),
            Group(420, 90, Ground("well"), Picture("item_2003", 110).AtLeft(-30),
                Text(Hue.Lagoon, Live("TimeTxt", "02:30"), 54, 280).At(26, 0)).AtTop(518),
            Inset(740, 126, Text(Live("HardTxt", "Chained racks\nHidden goods"), 46, 690, 2)).AtTop(640),
            Button(Hue.Leaf, "Ui.Play", 600, 176).AtBottom(216).Called("BtnJoin"),
            VideoButton(1003, "Ui.Play", 600, 176).AtBottom(216).Called("BtnAD").Off(),
            QuietButton("Ui.NoThanks").AtBottom(78).Called("BtnGiveUp")));
}
