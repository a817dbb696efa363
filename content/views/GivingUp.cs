using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>What comes up when a player wants to leave a level: what that costs, and the streak that ends.</summary>
static class GivingUp
{
    public const float Width = 860, Height = 500;

    /// <summary>On the corner of a button that costs one.</summary>
    public static RectNode LifeCost(int number) =>
        Group(64, 64, Picture("item_2006_2", 72), Text(Hue.Coral, "-1", 38, 62)).AtTopRight(-20, -28).Called($"LifeCost_{number}");

    /// <param name="more">Below them.</param>
    public static RectNode Losses(params RectNode[] more)
    {
        RectNode Lost(string name, string icon, string count) => Group(250, 270, Card(240, 260), Picture(icon, 160).At(0, 30),
            Text(Live("Text", count), 54, 180).At(0, -86)).Called(name);
        var (hp, star, egg) = (Lost("Hp", "heart_lost", "1"), Lost("Star", "item_2002", "18"), Lost("Egg", "item_2007", "2"));
        egg.Active = false;
        var (heading, cards) = (Text("Ui.YouLose", 50, 760, 2), Across(24, hp, star, egg));
        var (consoler, nothing) = (Picture("friend", 230).Off(), Picture("friend", 370).Off());
        var losses = new RetrieveBg_1 { Egg = egg, Hp = hp, Star = star, Heading = heading.Get<UILangText>() };
        (losses.Cards, losses.Consoler, losses.Nothing) = (cards, consoler, nothing);
        return Group(Width, Height, Down(10, [consoler, heading, cards, nothing, .. more])).Having(losses).Called("RetrieveBg_1");
    }

    /// <summary>What a streak of so many wins adds to the clock.</summary>
    public static RectNode Seconds(int wins) => Across(4,
        Text(Hue.Sun, Live($"time_txt{wins}", $"+{wins * 2 + 1}"), 52, 120).Snug(), Text(Hue.Sun, "Unit_Sec", 40, 60).Snug());

    /// <summary>It runs out.</summary>
    /// <param name="heading">None where it stands among other losses.</param>
    public static RectNode Streak(string? heading)
    {
        var bar = TallBar(Hue.Sun, "SuccessiveFill", 640, .66f);
        RectNode Bonus(int i, float x) => Group(120, 120, Picture("item_2003", 100).At(0, 0), Seconds(i).At(0, -60)).At(x, 0);
        var wins = Text(Hue.Sun, Live("Wins", "Wins in a row: 3"), 64, 760);
        var run = Group(760, 230, wins.At(0, 70), Group(640, 120, bar, Bonus(1, -110), Bonus(2, 105), Bonus(3, 310)).At(-10, -50));
        return (heading == null ? run : Group(Width, Height, Text(heading, 46, 720, 2).At(0, 180), run))
            .Having(new RetrieveBg_2 { SuccessiveFill = bar.ChildAt(1).Get<Image>(), Wins = wins.Get<Label>() }).Called("RetrieveBg_2");
    }
}
