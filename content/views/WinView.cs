using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>
/// What a won level brings. The stars won are the largest thing; below them the boxes that they fill, and two ways on: take them
/// as they are, or as many times as the pointer says.
/// </summary>
abstract class WinView<T> : WindowView<T> where T : WinUI
{
    /// <summary>That multiplies the stars.</summary>
    protected abstract int Video { get; }

    protected abstract RectNode[] Boxes { get; }

    protected RectNode Head() => Crown(
        Won().Scaled(1.12f).AtTop(196), Across(34, [.. Boxes]).AtTop(432), Times().AtTop(726));

    /// <summary>All have the same height, so that the way on is where the player pressed it after the last level.</summary>
    protected static RectNode Crown(params Node[] won) => WinCrown.Make("Head", 1350, [.. won, Ways().AtBottom(56), Unseen()]);

    /// <summary>As many times the stars as the pointer says.</summary>
    protected RectNode Times() => Group(800, 312,
        Group(800, 312, Inset(800, 312), Multiplier("X1.5", "X2", "X3", "X2", "X1.5").AtTop(42)).Called("Bar"), More().AtBottom(20));

    /// <summary>The way home comes beside the way on and doesn't push it away.</summary>
    static RectNode Ways() =>
        Group(794, 164, IconButton(Hue.Sky, "ic_home", 124).Called("BtnHome").AtLeft(0).Off(), Next()).Called("BtnGroup");

    static RectNode Unseen() => Group(0, 0, Group(0, 0).Having(new Button()).Called("BtnDirect"),
        Group(0, 0).Having(new Button()).Called("BtnWinBoxDirect")).Off();

    protected static RectNode Won()
    {
        var count = Text(Hue.Sun, Live("PigTxt", "42"), 160, 320).Align(TextAlign.Left);
        count.Get<Label>()!.Style = Style.Title(Hue.Sun);
        return Group(560, 180, Picture("item_2002", 176).At(-118, 0).Called("PigStar"), count.At(150, 0), Bonus().At(-286, 0));
    }

    /// <summary>What a win brings by itself, whatever was collected.</summary>
    static RectNode Bonus() => Group(160, 150, Text(Hue.Leaf, Live("WinBonusTxt", "+10"), 68, 160).At(0, 30), Text("Ui.WinBonus", 30, 160).At(0, -36))
        .Called("WinBonus").Off();

    /// <summary>What fills up with every win, and how full it is.</summary>
    public delegate RectNode Holder(RectNode picture, RectNode text);

    protected static RectNode StarBox(Holder? hold = null) => (hold ?? Vessel)(Picture("box_star", 150).Called("StarBox"),
        Across(0, Text(Live("CoinTxt", "68"), 42).Snug(), Text(Live("StarsWantedTxt", "/110"), 42).Snug()));

    protected static RectNode Vessel(RectNode picture, RectNode text) => Group(230, 206, picture.At(0, 30), text.At(0, -76));

    /// <summary>A short show first, then that many times the stars.</summary>
    RectNode More() => Button<UIVideoBtn>(Hue.Grape, 580, 118,
        Picture("ic_video", 66).At(-200, 2), Text(Hue.Grape, Live("MultiTxt", "x3"), 54, 150).At(-94, 0),
        Picture("item_2002", 78).At(50, 2), Text(Hue.Grape, Live("MultiCoinTxt", "126"), 54, 150).Align(TextAlign.Left).At(176, 0))
        .ForVideo(Video).Called("BtnAD");

    static RectNode Next() => Button<Button>(Hue.Leaf, 480, 164,
        Text(Hue.Leaf, "Ui.Next", 76, 420).At(0, 24),
        Picture("item_2002", 58).At(-34, -44), Text(Hue.Leaf, Live("CoinGetTxt", "42"), 44, 150).Align(TextAlign.Left).At(78, -44))
        .Called("BtnGet");
}
