using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Every piece once.</summary>
static class PiecesSample
{
    public static RectNode Make() => View(
        new RectNode("back") { With = { new Image { Color = Color.Parse("6FA9B8") } } }.Stretch(),
        Down(22,
            Across(20, [.. Hue.All.Take(4).Select(hue => Button(hue, hue.Name, 230, 132))]),
            Across(20, [.. Hue.All.Skip(4).Select(hue => Button(hue, hue.Name, 230, 88))]),
            Across(60, Counter("item_2001", "1,240", 290, "More"), Counter("item_2002", "318", 220), Badge("3"), Badge("12")),
            Across(30, IconButton(Hue.Sky, "ic_info"), IconButton(Hue.Lagoon, "ic_home"), RoundButton(Hue.Leaf, "ic_tick"),
                RoundButton(Hue.Gray, "ic_lock"), CloseButton(), Switch("On", "Off")),
            Across(30, Bar(Hue.Leaf, "A", 460, .7f), Bar(Hue.Grape, "B", 460, .06f)),
            Across(30, TallBar(Hue.Sun, "C", 460, .5f), TallBar(Hue.Sky, "D", 460)),
            Ribbon(Hue.Grape, "LightUI_Tog", 620),
            Multiplier("x2", "x3", "x5", "x3", "x2"),
            Across(24, Prize("item_2001", "50"), Card(204, 204), Inset(204, 204),
                Group(204, 204, Card(204, 204), Ground("chosen"))),
            Choice("thing_sound", "Ui.Sound", 760, Switch("On2", "Off2")),
            TickBox("Ui.DeleteAgree", 760),
            Across(40, Talk("StepInfo", 520), Group(150, 170, Hand())),
            Toast("Lack of money")));
}
