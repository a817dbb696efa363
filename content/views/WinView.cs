using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>
/// What a won level brings. The stars won are the largest thing; below them the boxes that they fill, and the way on. Now and then that
/// stops a pointer, which multiplies them.
/// </summary>
abstract class WinView<T> : WindowView<T> where T : WinUI
{
    protected abstract RectNode[] Boxes { get; }

    const float WayOn = 796;

    protected RectNode Head() => Crown(
        Won().Scaled(1.24f).AtTop(292, 26), Inset(800, 330).AtTop(620), Across(22, [.. Boxes]).AtTop(660), Times());

    /// <summary>All have the same height, so that the way on is where the player pressed it after the last level.</summary>
    protected RectNode Crown(params Node[] won)
    {
        var crown = WinCrown.Make("Head", 1460, [.. won, Picture("friend", 340).AtBottom(96).Called("Friend").Off(),
            Text("Ui.Hurry", 36, 700).Tinted(Style.OnPaperQuiet).AtBottom(44).Called("Hurry").Off(), Ways().AtBottom(58), Unseen()]);
        WayHome().SetParent(crown);
        return crown;
    }

    /// <summary>As many times the stars as the pointer says.</summary>
    protected static RectNode Times() => Multiplier("X1.5", "X2", "X3", "X2", "X1.5").Scaled(1.12f).AtBottom(274).Called("Bar");

    /// <summary>One of them is there, always at the same place.</summary>
    static RectNode Ways() => Group(WayOn, 172, More(), Next());

    static RectNode Unseen() => Group(0, 0, Group(0, 0).Having(new Button()).Called("BtnDirect"),
        Group(0, 0).Having(new Button()).Called("BtnWinBoxDirect")).Off();

    protected static RectNode Won()
    {
        var count = Text(Hue.Sun, Live("PigTxt", "42"), 160, 320).Align(TextAlign.Left);
        count.Get<Label>()!.Style = Style.Title(Hue.Sun);
        return Group(560, 180, Picture("item_2002", 176).At(-118, 0).Called("PigStar"), count.At(150, 0), Bonus().At(-280, 0));
    }

    /// <summary>What a win brings by itself, whatever was collected.</summary>
    static RectNode Bonus() => Group(140, 150, Text(Hue.Leaf, Live("WinBonusTxt", "+10"), 64, 140).At(0, 30), Text("Ui.WinBonus", 28, 140).At(0, -34).Called("WinBonusName"))
        .Called("WinBonus").Off();

    /// <summary>What fills up with every win, and how full it is.</summary>
    public delegate RectNode Holder(RectNode picture, RectNode text);

    protected static RectNode StarBox(Holder? hold = null) => (hold ?? Vessel)(Picture("box_star", 150).Called("StarBox"),
        Across(0, Text(Live("CoinTxt", "68"), 42).Snug(), Text(Live("StarsWantedTxt", "/110"), 42).Snug())).Called("StarCard");

    protected static RectNode Vessel(RectNode picture, RectNode text) => Group(240, 250, Card(240, 250), picture.At(0, 30), text.At(0, -84));

    static RectNode More() => Way(Hue.Grape, "MultiCoinTxt", "126", Across(26, Text(Hue.Grape, "Ui.StopPointer", 62, 400).Snug(),
        Text(Hue.Grape, Live("MultiTxt", "x3"), 70, 150).Snug())).Called("BtnAD");

    static RectNode Next() => Way(Hue.Leaf, "CoinGetTxt", "42", Text(Hue.Leaf, "Ui.Continue", 62, 310)).Called("BtnGet");

    /// <summary>What it does, and below that the stars that it brings.</summary>
    static RectNode Way(Hue hue, string stars, string sample, RectNode words) =>
        Button<Button>(hue, WayOn, 172, words.At(0, 26),
            Across(8, Picture("item_2002", 60), Text(hue, Live(stars, sample), 46, 200).Snug()).At(0, -46));
}
