using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>
/// A level is lost, and nobody is to blame: a friend holds out what helps. Going on is the loud button, starting again the quiet
/// one. What leaving costs takes its place, and a cross leads back to it.
/// </summary>
abstract class ReviveView<T> : WindowView<T> where T : ReviveUI
{
    const float Width = GivingUp.Width, Room = GivingUp.Height;

    /// <summary>For a little show, and for coins. The ways out stand below them, as wide together.</summary>
    const float Way = 366, Paid = 374, Gap = 24, Row = Way + Paid + Gap, Home = 112;

    protected abstract string Title { get; }
    protected abstract string Question { get; }

    /// <summary>What window code calls the way out.</summary>
    protected abstract string GiveUp { get; }

    /// <summary>That pays for going on.</summary>
    protected abstract int Video { get; }

    /// <summary>Ways on that cost nothing.</summary>
    protected virtual RectNode[] Free() => [];

    protected abstract RectNode Gift();
    protected abstract RectNode Amount();

    protected override RectNode Make()
    {
        var restart = Button(Hue.Sky, "Ui.Restart", Row - Home - Gap, Home).Called(GiveUp);
        var home = IconButton(Hue.Sky, "ic_home", Home).At((Home - Row) / 2, 0).Called("BtnHome").Off();
        GivingUp.LifeCost(0).SetParent(restart);
        Group(64, 64, Picture("item_2007", 72), Text(Hue.Coral, Live("EggCost", "-7"), 38, 62))
            .AtTopRight(64, -28).Off().SetParent(restart);
        GivingUp.LifeCost(1).SetParent(home);
        var ways = Group(Row, 176,
            Across(Gap, [.. Free(), Film().Called("BtnFilm").Off(),
                PriceButton("Ui.Continue", Live("BuyTxt", "250"), Paid).Called("BtnBuy")]),
            VideoButton(Video, "Ui.Continue", 600, 176).Called("BtnAD").Off());
        var window = Window(Title, Width, 1114,
            Offer().AtTop(170), GivingUp.Losses(GivingUp.Streak(heading: null)).Scaled(1.04f).AtTop(256).Off(),
            ways.AtBottom(240).Called("WaysOn"), Button(Hue.Leaf, "Ui.TryAgain", Row, 150).AtBottom(240).Called("BtnAgain").Off(),
            Group(Row, Home, restart).AtBottom(102).Called("WayOut"),
            Group(10, Home, home).AtBottom(102),
            Text(Live("StreakEnds", "Giving up ends your streak of 17 wins"), 34, 760).AtBottom(48).Off(),
            IconButton(Hue.Sky, "ic_back", 92).AtTopLeft(52, 186).Called("BtnBack").Off());
        // The title changes with the question.
        window.GetBelow<UILangText>(inactiveToo: true)!.Node.Name = "Tittle";
        return View(Glow(1300, .3f).At(0, 330), window.At(0, -40).Called("Sheet"),
            Counter(Live("CoinIcon", "item_2001"), Live("CoinTxt", "1240"), 230).AtTopRight(32, 46),
            Anywhere().Called("BtnDirect").Off());
    }

    RectNode Offer() => Group(Width, Room,
        Picture("friend", 400).At(-150, 24).Called("Friend"),
        Group(300, 300, Glow(420, .9f), Gift()).At(170, 66).Called("Gift"),
        Amount().At(170, -100).Called("GiftTxt"),
        Text(Question, 54, 760).At(0, -214).Called("Ask")).Called("OriginBg");

    RectNode Film() => VideoButton(Video, "Ui.Continue", Way, 176);

    /// <summary>As the one beside it, which says its price.</summary>
    protected static RectNode OtherWay<TControl>(Hue hue, string words, string icon, string price) where TControl : Control, new() =>
        Button<TControl>(hue, Way, 176, Text(hue, words, 70, Way - 60).At(0, 26),
            Across(8, Picture(icon, 62), Text(hue, price, 46, 240).Snug()).At(0, -46));
}
