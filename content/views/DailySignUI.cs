using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Six days in two rows, and the large one below them. What can be taken now shines.</summary>
sealed class DailySignView : WindowView<DailySignUI>
{
    const float Wide = 250, Tall = 280, Gap = 20, RowGap = 48;

    protected override RectNode Make() => View(Dark(),
        Window(Hue.Lagoon, "Ui.Sign", 920, 1360,
            CloseButton("Close_Btn"),
            Days().AtTop(196), Seventh().AtTop(846),
            Across(20, Text("Ui.NextGift", Style.Body, 500).Snug(), Text(Live("Time_Text", "08:15:22"), Style.Body, 220).Snug()).AtBottom(78)
                .Called("Tomorrow"),
            Text("Ui.GiftReady", Style.Body, 760).AtBottom(78).Called("Today").Off()));

    static RectNode Days() => Group(3 * Wide + 2 * Gap, 2 * Tall + RowGap, Day())
        .Having(new Grid { Cell = new Vector2(Wide, Tall), Spacing = new Vector2(Gap, RowGap) }).Called("Content");

    static RectNode Day() => Item<SignUIItem>(Wide, Tall, Pressed("Get_Btn", "Later", Group(Wide, Tall,
        Ground("card"), Ready().Called("S_Light"),
        Group(64, 52, Ground("dark_low"), Text(Hue.Lagoon, Live("Sign_Item_number", "1"), 38, 50)).AtTopLeft(14, 12),
        Picture(Live("Item_Icon", "item_2001"), 150).At(0, 18),
        Across(6, Text(Live("Prop_Num", "X1"), 42, 100).Drawn(LetterCase.Lower).Snug(),
            Across(2, Text(Live("And", "+"), 38, 30).Snug(), Picture("item_2001", 46), Text(Live("Coin_Num", "30"), 38, 80).Snug())
                .Called("Coins")).AtBottom(24),
        Taken().Called("Item_Mask")))).Called("S_Sign_Item");

    /// <summary>The whole card takes the press, with the words below it.</summary>
    /// <param name="later">Lies over it until its day has come.</param>
    static RectNode[] Pressed(string name, string later, RectNode card) =>
        [card, TouchOf(card).Stretch(bottom: -36).Called(name), TouchOf(card).Stretch().Called(later).Off()];

    static RectNode Seventh()
    {
        // The coins stand in front, the largest of all.
        var prizes = Enumerable.Range(0, 4).Select(i => i == 0 ? Picture("item_2001", 220) : Picture($"item_300{i + 4}", 148)).ToList();
        foreach (var prize in prizes)
            prize.With.Add(Text(Hue.Coral, Live("count", prize == prizes[0] ? "X200" : "X1"), prize == prizes[0] ? 68 : 48, 200)
                .Drawn(LetterCase.Lower).At(0, prize == prizes[0] ? -96 : -82));
        return Group(810, 330, Pressed("B_GetBtn", "B_Later", Group(810, 330,
            Ground("card"), Group(810, 330, Glow(900, .9f)).Having(new ClipRect()), Ready().Called("B_Light"),
            Group(84, 68, Ground("dark_low"), Text(Hue.Lagoon, "7", 50, 60)).AtTopLeft(16, 14),
            Across(26, [.. prizes]).At(0, 16).Called("Prizes"), Taken().Called("B_Sign_Item_Mask")))).Called("B_Sign_Item");
    }

    /// <summary>A press takes it, and it says so below the card. The buttons reach as far.</summary>
    static RectNode Ready() => Group(0, 0, Ground("chosen"),
        Group(204, 60, Ground("fill_leaf"), Text(Hue.Leaf, "Claim", 40, 180)).AtBottom(-36)).Stretch();

    static RectNode Taken() => Group(0, 0,
        Ground("card").Tinted(Color.White.WithAlpha(.55f)), Picture("Tick", 110).Called("Tick")).Stretch();
}
