using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The two sheets that come up when a player wants to leave a level: what that costs, and the streak that ends.</summary>
static class GivingUp
{
    public const float Width = 860, Height = 500;

    /// <summary>On the corner of a button that costs one.</summary>
    public static RectNode LifeCost(int number) =>
        Group(64, 64, Picture("item_2006_2", 72), Text(Hue.Coral, "-1", 38, 62)).AtTopRight(-20, -28).Called($"LifeCost_{number}");

    public static RectNode Losses()
    {
        RectNode Lost(string name, string icon, string count) => Group(250, 270, Card(240, 260), Picture(icon, 160).At(0, 30),
            Text(Live("Text", count), 54, 180).At(0, -86)).Called(name);
        var (hp, star, egg) = (Lost("Hp", "heart_lost", "1"), Lost("Star", "item_2002", "18"), Lost("Egg", "item_2007", "2"));
        egg.Active = false;
        var heading = Text("Ui.YouLose", 50, 760, 2).At(0, 160);
        var nothing = Picture("friend", 370).At(0, -54).Off();
        return Group(Width, Height, heading, Across(24, hp, star, egg).At(0, -30), nothing)
            .Having(new RetrieveBg_1 { Egg = egg, Hp = hp, Star = star, Nothing = nothing, Heading = heading.Get<UILangText>() })
            .Called("RetrieveBg_1");
    }

    /// <summary>What a streak of so many wins adds to the clock.</summary>
    public static RectNode Seconds(int wins) => Across(4,
        Text(Hue.Sun, Live($"time_txt{wins}", $"+{wins * 2 + 1}"), 52, 120).Snug(), Text(Hue.Sun, "Unit_Sec", 40, 60).Snug());

    public static RectNode Streak()
    {
        var bar = TallBar(Hue.Sun, "SuccessiveFill", 640, .66f);
        RectNode Bonus(int i, float x) => Group(120, 120, Picture("item_2003", 100).At(0, 0), Seconds(i).At(0, -60)).At(x, 0);
        var wins = Text(Hue.Sun, Live("Wins", "Wins in a row: 3"), 76, 760);
        return Group(Width, Height, Text("Ui.StreakLost", 46, 720, 2).At(0, 180), wins.At(0, 80),
            Group(640, 120, bar, Bonus(1, -110), Bonus(2, 105), Bonus(3, 310)).At(-10, -70))
            .Having(new RetrieveBg_2 { SuccessiveFill = bar.ChildAt(1).Get<Image>(), Wins = wins.Get<Label>() }).Called("RetrieveBg_2");
    }
}
