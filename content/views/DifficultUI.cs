using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>A hard level: what it brings is the largest thing, and the time it leaves stands below.</summary>
sealed class DifficultView : WindowView<DifficultUI>
{
    protected override RectNode Make() => View(
        Glow(1300, .3f).At(0, 150),
        Window(Hue.Coral, "Chanllenge Match", 860, 1190,
            Text(Live("InfoTxt", "An extra level before level 17: harder, but with more stars!"), Style.Body, 720, 2).AtTop(188),
            Group(780, 150, Picture("item_2002", 160).At(-305, 0),
                Text(Hue.Sun, Live("AddCountTxt", "30"), 112, 200).Align(TextAlign.Left).At(-115, 0),
                Group(300, 90, Ground("well"), Picture("item_2003", 110).AtLeft(-30),
                    Text(Hue.Lagoon, Live("TimeTxt", "02:30"), 54, 180).At(26, 0)).AtRight(20)).AtTop(300),
            Across(24, Peril(0, "Hard_chain", "Chained racks"), Peril(1, "Hard_blind", "Hidden goods")).AtTop(476),
            Button(Hue.Leaf, "Ui.Play", 600, 176).AtBottom(216).Called("BtnJoin"),
            VideoButton(1003, "Ui.Play", 600, 176).AtBottom(216).Called("BtnAD").Off(),
            QuietButton("Ui.NoThanks").AtBottom(78).Called("BtnGiveUp")));

    static RectNode Peril(int number, string rack, string words) => Card(360, 290,
        Picture(Live($"Peril_{number}", rack), 190).AtTop(16), Text(Live($"PerilTxt_{number}", words), 38, 330).AtBottom(24));
}
