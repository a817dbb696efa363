using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>
/// Moves instead of a clock: how many are left, and beside that the goods to clear. Before the start these stand in the middle.
/// </summary>
sealed class StepAddView : WindowView<StepAddUI>
{
    const float Goal = 170;

    protected override RectNode Make() => View(
        Group(1080, 330,
            Group(280, 68, Ground("well"), Text(Hue.Lagoon, Live("LevelTxt", "Lv.24"), Style.Value, 240)).AtTop(46),
            Group(230, 196, Ground("card"), Text("StepCount", 36, 200).AtTop(16), Text(Hue.Lagoon, Live("StepCount", "24"), 96, 210).AtBottom(24))
                .AtTopLeft(28, 150),
            Group(770, 196, Ground("card"), Across(10, Item()).Called("Content")).AtTopRight(28, 150)).AtTop(0).Called("Head"),
        Dark().Called("BlackBg"),
        IconButton(Hue.Lagoon, "ic_gear", 104).AtTopLeft(28, 28).Called("BtnSet"),
        Window("Ui.Goals", 900, 800, CloseButton("BtnClose"), Text(Live("MovesTxt", "Moves: 24"), Style.Value, 700).AtTop(168),
            Text("Ui.FreeMoves", 36, 760).Tinted(Style.OnPaperQuiet).At(0, -116)).At(0, -30).Called("MidBg"),
        Group(500, 200).Having(new Row { Spacing = 10, Align = new Vector2(.5f) }).Scaled(1.6f).At(0, -84).Called("MidContent"),
        Group(600, 170, MainButton("Ui.Play").Called("BtnStart")).At(0, -278),
        Group(10, 10).Called("StartTxt"));

    static RectNode Item() => Item<StepGoal>(Goal, Goal,
        // The good stands on its middle.
        Group(Goal - 20, 10, Text(Hue.Lagoon, Live("Count", "9"), 48, 90).At(44, 8),
            Picture("Tick", 76).At(36, 18).Called("Tick").Off()).At(0, -62).Called("ModelParent")).Called("StepItem");
}
