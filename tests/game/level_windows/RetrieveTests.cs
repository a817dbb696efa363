using Varnlake.Tests.Core;
using Varnlake.Tests.Level;

namespace Varnlake.Tests.LevelWindows;

/// <summary>What players see of their losses before they give up a level.</summary>
public sealed class RetrieveTests : SavedGameTest
{
    public RetrieveTests() => SampleGame.Begin();

    static Node Thing(Node above)
    {
        var thing = new Node("thing", above);
        new RectNode("Text", thing).Add(new Label());
        return thing;
    }

    [Theory]
    [InlineData(1, false, true, true, true)]
    [InlineData(0, true, false, false, false)]
    public void Only_what_is_really_lost_is_shown(int isOpen, bool isChampion, params bool[] shown)
    {
        Settings.CollectOpen = Settings.HpOpen = isOpen;
        Player.IsChampion = isChampion;
        Events.CollectCount_Level = 4;
        Game.AddStarCount(7);
        var panel = new Node("panel");
        Node[] things = [Thing(panel), Thing(panel), Thing(panel)];
        panel.Add(new RetrieveBg_1 { Egg = things[0], Hp = things[1], Star = things[2] });
        Assert.Equal(shown, things.Select(thing => thing.Active));
        string[] texts = shown[0] ? ["4", "", Game.StarCount.ToString()] : ["", "", ""];
        Assert.Equal(texts, things.Select(thing => thing.Find("Text")!.Get<Label>()!.Text));
    }

    [Theory]
    [InlineData(0, "Ui.LoseNothing")]
    [InlineData(2, "Ui.StreakAtStake")]
    public void No_stars_are_told_as_well(int streak, string heading)
    {
        (Settings.CollectOpen, Settings.HpOpen, Settings.SuccessiveOpen, Settings.SuccessiveLevel) = (0, 0, 1, 1);
        Events.SuccessiveLevel = streak;
        var panel = new Node("panel");
        Node[] things = [Thing(panel), Thing(panel), Thing(panel)];
        var told = new UILangText();
        var nothing = new Node("nothing", panel);
        panel.Add(new RetrieveBg_1 { Egg = things[0], Hp = things[1], Star = things[2], Heading = told, Nothing = nothing });
        Assert.Equal((true, "0", heading, streak == 0),
            (things[2].Active, things[2].Find("Text")!.Get<Label>()!.Text, told.Key, nothing.Active));
    }

    [Fact]
    public void The_streak_runs_out_each_time_it_is_shown()
    {
        Events.SuccessiveLevel = 3;
        var fill = new RectNode("fill").Add(new Image());
        var panel = new Node("panel") { With = { new RetrieveBg_2 { SuccessiveFill = fill } } };
        Assert.Equal(1, fill.Fill);
        Engine.StepFor(0.4);
        (panel.Active, Events.SuccessiveLevel) = (false, 1);
        panel.Active = true;
        Assert.Equal(1 / 3f, fill.Fill);
        Engine.StepFor(1.1);
        Assert.Equal(0, fill.Fill);
    }
}
