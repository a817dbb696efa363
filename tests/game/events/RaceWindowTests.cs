using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.GameEvents;

/// <summary>A room of twelve, of whom the first ten win something.</summary>
public sealed class RaceWindowTests : GameWindowTest
{
    const int Room = 12, StarsOnJoining = 100;

    public RaceWindowTests()
    {
        BeginGame(View<SparkleView>(), View<SparkleStartView>(), View<SparkleRewardView>(), View<ThunderStartView>(), View<ThunderRewardView>(),
            Atlas("success"), Atlas("staract"), Atlas("clear"), Atlas("obstacle"), Atlas("useitem"));
        Game.IsInTheMainUI = true;
        Ranking.LocalPerson.name = "Ann";
        (Player.Level, Player.Star, Player.Coin) = (48, StarsOnJoining + 20, 0);
        (Events.ActivStarCount, Events.ActivLightCount) = (StarsOnJoining, StarsOnJoining);
    }

    /// <summary>The server answers: the player is there, the others around him.</summary>
    void Answer(ActivitySystem race, int place)
    {
        var list = string.Join(',', Enumerable.Range(1, Room).Select(no =>
            $$"""{"no":{{no}},"name":"P{{no}}","score":{{50 - no}},"country":1}"""));
        var reply = $$$"""{"code":0,"data":{"no":{{{place}}},"list":[{{{list}}}]}}""";
        if (race == ActivitySystem.StarLevel) ActControl.I.ToClient_SendRanklRequestData(reply);
        else ActControl.I.ToClient_SendLRanklRequestData(reply);
    }

    static string[] Names(BaseUI window)
    {
        var rows = new List<BaseItem>();
        window.Get<DynamicList>("Content")!.GetVisibleItems(rows);
        return [.. rows.Cast<ThunderDataItem>().OrderBy(row => row.Place).Select(row => $"{row.Place} {Text(row, "name_txt")}")];
    }

    [Fact]
    public void Who_comes_back_with_more_stars_passes_the_others()
    {
        Events.IsOpenLightning = LightningType.normal;
        var window = Open<ThunderStartUI>();
        Assert.Equal((true, false), (IsSeen(window, "NotServer"), IsSeen(window, "ServerData")));
        Answer(ActivitySystem.Lightning, place: 9);
        Engine.StepFor(1);
        Assert.Equal((false, true, true), (IsSeen(window, "NotServer"), IsSeen(window, "ServerData"), IsSeen(window, "MyLevelData")));
        Assert.Contains("9 Ann", Names(window));
        Module.Close<ThunderStartUI>();
        Engine.StepFor(1);

        window = Open<ThunderStartUI>();
        Answer(ActivitySystem.Lightning, place: 2);
        Engine.StepFor(.4);
        Assert.Contains("8 P9", Names(window));
        Engine.StepFor(3);
        Assert.Equal(["1 P1", "2 Ann", "3 P3", "4 P4"], Names(window)[..4]);
        // The row below the list tells what is in its chest, too.
        Click(Part(window.Get("MyLevelData")!, "btn_award"));
        Engine.StepFor(.5);
        Assert.True(IsSeen(window, "bubble"));
        Assert.Equal(["x60", "x1"], window.Get("bubble")!.GetAllBelow<Label>().Select(count => count.Text));
        // Told once more it is the same list, not a longer one.
        Answer(ActivitySystem.Lightning, place: 2);
        Engine.StepFor(1);
        Assert.Equal(["1 P1", "2 Ann", "3 P3", "4 P4"], Names(window)[..4]);
    }

    [Fact]
    public void Whoever_asks_hears_of_a_tap_on_a_row_but_not_of_one_on_its_chest()
    {
        Events.StarOpenState = StarOpenType.normal;
        var window = Open<SparkleStartUI>();
        Answer(ActivitySystem.StarLevel, place: 3);
        Engine.StepFor(1);
        var (rows, tapped) = (new List<BaseItem>(), new List<BaseItem>());
        window.Get<DynamicList>("Content")!.GetVisibleItems(rows);
        foreach (var row in rows) row.onClick = tapped.Add;
        Click(rows[1].Get("name_txt")!);
        Click(rows[1].Get("btn_award")!);
        Engine.StepFor(.5);
        Assert.Equal([rows[1]], tapped);
        Assert.True(IsSeen(window, "bubble"));
    }

    [Fact]
    public void Without_an_answer_the_player_is_told_and_a_late_one_is_still_good()
    {
        Events.StarOpenState = StarOpenType.normal;
        var window = Open<SparkleStartUI>();
        Answer(ActivitySystem.Lightning, place: 1);
        Engine.StepFor(5);
        Assert.Equal((true, false), (IsSeen(window, "notserver_txt"), IsSeen(window, "Load")));
        Answer(ActivitySystem.StarLevel, place: 1);
        Engine.StepFor(.5);
        Assert.Equal((false, true), (IsSeen(window, "NotServer"), IsSeen(window, "ServerData")));
    }

    [Theory]
    [InlineData(2, true)]
    // The server may know a better place.
    [InlineData(11, false)]
    public void Without_a_connection_the_place_that_was_known_last_wins_its_chest(int place, bool wins)
    {
        Events.StarOpenState = StarOpenType.normal;
        Answer(ActivitySystem.StarLevel, place);
        Events.StarOpenState = StarOpenType.last;
        var window = Open<SparkleRewardUI>();
        Engine.StepFor(8);
        Assert.Equal((wins, !wins), (IsSeen(window, "btn_Claim"), IsSeen(window, "notserver_txt")));
        // Too late for whoever has seen his chest.
        Answer(ActivitySystem.StarLevel, place: 1);
        Engine.StepFor(2);
        Assert.Equal(wins ? $"#{place}" : "#1", Text(window, "ranking_txt"));
        Click(window.Get("btn_Claim")!);
        Engine.StepFor(2);
        Assert.Equal((wins ? 100 : 150, StarOpenType.hide), (Player.Coin, Events.StarOpenState));
    }

    [Theory]
    [InlineData("btn_Claim", 2, 60)]
    [InlineData("btn_Close", 2, 60)]
    // Beyond the last place that wins something.
    [InlineData("btn_Close", 11, 0)]
    public void The_short_race_pays_once_whichever_way_the_player_leaves(string button, int place, int coins)
    {
        var reports = 0;
        Desktop.Answer("onNewEvent", arguments =>
        {
            if (string.Join(' ', arguments).Contains("Get_LightningActive")) reports++;
            return null;
        });
        Events.IsOpenLightning = LightningType.endnotopenbox;
        var window = Open<ThunderRewardUI>();
        Answer(ActivitySystem.Lightning, place);
        Engine.StepFor(3);
        Assert.Equal(coins > 0, IsSeen(window, "btn_Claim"));
        Click(window.Get(button)!);
        Click(window.Get(button)!);
        Engine.StepFor(2);
        Assert.Equal((coins, LightningType.notjoin), (Player.Coin, Events.IsOpenLightning));

        Open<ThunderRewardUI>();
        Answer(ActivitySystem.Lightning, place);
        Module.Close<ThunderRewardUI>();
        Engine.StepFor(1);
        Assert.Equal((coins, 1), (Player.Coin, reports));
    }

    [Fact]
    public void Every_row_that_covers_the_place_is_paid_and_coins_come_on_top()
    {
        Tables.dicSystemListReward[99] = new SystemListRewardConfig
        {
            id = 99,
            SystenId = SystemListRewardConfig.LightningRace,
            Interval = [2, 5],
            Rewards = [new() { datas = [(int)PropType.Freeze, 4] }],
            BoxIcon = "1",
        };
        Events.IsOpenLightning = LightningType.endnotopenbox;
        var before = Held(PropType.Freeze);
        var window = Open<ThunderRewardUI>();
        Answer(ActivitySystem.Lightning, place: 2);
        Engine.StepFor(3);
        Click(window.Get("btn_Claim")!);
        Engine.StepFor(2);
        Assert.Equal((60 + 4, before + 4), (Player.Coin, Held(PropType.Freeze)));
    }

    [Fact]
    public void Without_a_star_there_is_no_chest_to_look_into()
    {
        (Events.StarOpenState, Player.Star) = (StarOpenType.normal, StarsOnJoining);
        var window = Open<SparkleStartUI>();
        Answer(ActivitySystem.StarLevel, place: 1);
        Engine.StepFor(1);
        Assert.False(Part(window.Get("MyLevelData")!, "btn_award").Active);
    }

    [Fact]
    public void A_prize_waits_until_the_server_has_told_the_place()
    {
        Events.IsOpenLightning = LightningType.endnotopenbox;
        Click(Open<ThunderRewardUI>().Get("btn_Close")!);
        Engine.StepFor(1);
        Assert.Equal((0, LightningType.endnotopenbox), (Player.Coin, Events.IsOpenLightning));
    }

    [Fact]
    public void When_the_server_has_lost_the_race_the_last_place_counts()
    {
        const string Nobody = """{"code":0,"data":{"list":[]}}""";
        (Events.StarOpenState, Events.IsOpenLightning, Events.Light_No) = (StarOpenType.last, LightningType.endnotopenbox, 2);
        Answer(ActivitySystem.StarLevel, place: 1);
        Open<SparkleRewardUI>();
        ActControl.I.ToClient_SendRanklRequestData(Nobody);
        Engine.StepFor(3);
        Click(Module.GetUI<SparkleRewardUI>()!.Get("btn_Claim")!);
        Engine.StepFor(2);
        Open<ThunderRewardUI>();
        ActControl.I.ToClient_SendLRanklRequestData(Nobody);
        Engine.StepFor(3);
        Click(Module.GetUI<ThunderRewardUI>()!.Get("btn_Close")!);
        Engine.StepFor(2);
        Assert.Equal((150 + 60, StarOpenType.notjoin, LightningType.notjoin), (Player.Coin, Events.StarOpenState, Events.IsOpenLightning));
    }

    [Theory]
    [InlineData("btn_Close", 1, 0, StarOpenType.last)]
    [InlineData("btn_Claim", 1, 150, StarOpenType.hide)]
    // Nothing to come back for.
    [InlineData("btn_Close", 12, 0, StarOpenType.hide)]
    public void The_prize_of_the_star_race_waits_to_be_claimed(string button, int place, int coins, StarOpenType after)
    {
        Events.StarOpenState = StarOpenType.last;
        var window = Open<SparkleRewardUI>();
        Answer(ActivitySystem.StarLevel, place);
        Engine.StepFor(3);
        Click(window.Get(button)!);
        Click(window.Get(button)!);
        Engine.StepFor(2);
        Assert.Equal((coins, after), (Player.Coin, Events.StarOpenState));
    }

    [Fact]
    public void Joining_leads_to_the_standing_before_anything_else()
    {
        UIQueueManager.Instance.Show<SparkleUI>();
        UIQueueManager.Instance.Show<ThunderRewardUI>();
        Engine.StepFor(1);
        var window = Module.GetUI<SparkleUI>()!;
        Assert.Equal("4-10", Text(window, "Places_2"));
        Click(window.Get("btn_play")!);
        Click(window.Get("btn_play")!);
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<SparkleStartUI>());
        Assert.Equal("Ann", Player.Solename);
    }

    [Fact]
    public void A_race_that_ends_before_the_eyes_of_the_player_shows_its_result()
    {
        Events.IsOpenLightning = LightningType.normal;
        Open<ThunderStartUI>();
        Events.IsOpenLightning = LightningType.endnotopenbox;
        Engine.StepFor(2);
        Assert.Null(Module.GetUI<ThunderStartUI>());
        Assert.NotNull(Module.GetUI<ThunderRewardUI>());
    }
}
