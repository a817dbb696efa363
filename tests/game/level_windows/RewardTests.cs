using Varnlake.Content;
using Varnlake.Tests.Level;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.LevelWindows;

/// <summary>Boxes that are opened after a level, and what hard and counted levels add to it.</summary>
public sealed class RewardTests : WindowTest
{
    int wentOn;

    public RewardTests()
    {
        Begin(View<CurrencyRewardView>(), View<StepWinView>(), View<DifficultView>(), View<JumpView>(), View<LittleShowView>(),
            View<PurseView>(), Pack(Piece.Template("Prefabs/RewardIcon/2001_big", () => new RectNode())),
            Pack(Piece.Template("Prefabs/RewardIcon/3003", () => new RectNode())));
        SampleGame.Begin();
    }

    CurrencyRewardUI OpenBox(int twice, params int[][] items)
    {
        var rows = items.Select(item => new BaseConfig.ListArrayInt { datas = item });
        var gift = new GiftRewardConfig { Id = 1, Twice = twice, ActivityReward = [.. rows] };
        return Module.Show<CurrencyRewardUI>(gift, GiftType.Star, (Action)(() => wentOn++))!;
    }

    static string[] Counts(BaseUI window, string row) =>
        [.. Cards(window, row).Select(item => item.Find("Count")!.Get<Label>()!.Text)];

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_takes_it_early_sees_it_first(bool byKey)
    {
        var window = OpenBox(0, [2001, 80]);
        Engine.StepFor(.6);
        Assert.False(Cards(window, "BG_1")[0].IsSeen());
        if (byKey) Engine.Input.Type(Key.Escape);
        else Click(window.Get("collectBtn")!);
        Engine.StepFor(.3);
        Assert.Equal((0, true), (wentOn, Cards(window, "BG_1")[0].IsSeen()));
        Engine.StepFor(1.2);
        Assert.Equal(1, wentOn);
    }

    [Fact]
    public void A_box_shows_what_it_held_in_two_rows_and_is_taken_once()
    {
        var window = OpenBox(0, [2001, 80], [0, 5], [4005, 5400], [2006, 30], [3001, 2]);
        Engine.StepFor(.6);
        Assert.Equal(["x80", "01h30m"], Counts(window, "BG_1"));
        Assert.Equal(["30m", "x2"], Counts(window, "BG_2"));
        Assert.True(window.Get("collectBtn")!.Active);
        Click(window.Get("collectBtn")!);
        Click(window.Get("collectBtn")!);
        Engine.StepFor(2);
        Assert.Equal(1, wentOn);
        Assert.Null(Module.GetUI<CurrencyRewardUI>());
    }

    [Theory, InlineData(21, 1), InlineData(0, 0), InlineData(22, 0)]
    public void Something_for_the_stall_comes_first(int level, int things)
    {
        var rows = ((int[])[2001, 3001, 3003]).Select(item => new BaseConfig.ListArrayInt { datas = [item, 1] });
        Events.ShowRewardUI(new GiftRewardConfig { ActivityReward = [.. rows] }, GiftType.Complete, null, finery: level);
        var window = Module.GetUI<CurrencyRewardUI>()!;
        Engine.StepFor(.6);
        var first = Cards(window, "BG_1");
        Assert.Equal((3, things), (first.Count, Cards(window, "BG_2").Count));
        Assert.Equal(things, first[0].GetAllBelow<Finery>().Count(thing => thing.level == level));
    }

    /// <summary>Whoever has looked away wants to see what he got.</summary>
    [Theory, InlineData(0), InlineData(1)]
    public void A_box_stays_until_the_player_takes_it(int twice)
    {
        OpenBox(twice, [2001, 80]);
        Engine.StepFor(60);
        Assert.Equal((0, true), (wentOn, Module.GetUI<CurrencyRewardUI>() != null));
    }

    [Fact]
    public void What_was_won_is_counted_as_it_lands()
    {
        (Player.Coin, Player.GetPropData(PropType.Hint).count) = (130, 3);
        var from = new RectNode("from", Module.UIRoot);
        // There is no icon of the booster, so nothing flies that could land.
        Events.RewardAni([new() { datas = [2001, 30] }, new() { datas = [3001, 1] }], [from]);
        var purse = Module.GetUI<PurseUI>()!;
        Engine.StepFor(.5);
        Assert.Equal(["100", "3"], Numbers());
        Engine.StepFor(.45);
        Assert.InRange(int.Parse(Numbers()[0]), 101, 129);
        Engine.StepFor(.4);
        Assert.Equal(["130", "3"], Numbers());
        Engine.StepFor(1.5);
        Assert.Null(Module.GetUI<PurseUI>());

        string[] Numbers() => [.. purse.Get("Purse")!.Parent!.GetAllBelow<ItemCounter>().Select(counter => counter.number!.Text)];
    }

    [Fact]
    public void The_counters_make_room_for_whoever_has_waited_for_them()
    {
        Events.RewardAni([new() { datas = [2001, 30] }], [new RectNode("from", Module.UIRoot)]);
        Engine.StepFor(.5);
        var box = OpenBox(0, [2001, 5]);
        Engine.StepFor(.5);
        Assert.False(box.IsViewReady);
        while (!box.IsViewReady) Engine.Step();
        Engine.StepFor(.1);
        Assert.Null(Module.GetUI<PurseUI>());
    }

    [Fact]
    public void What_flies_to_a_window_that_closes_lands_all_the_same()
    {
        var place = new RectNode("place", Module.UIRoot);
        (place.Need<ItemCounter>().item, place.Need<ItemCounter>().icon) = (3003, place.Need<Image>());
        Events.RewardAni(3003, 2, place);
        Engine.StepFor(.1);
        Assert.Equal(2, PurseUI.OnTheWay((PropType)3003));
        place.Destroy();
        Engine.StepFor(4);
        Assert.Equal((0, null), (PurseUI.OnTheWay((PropType)3003), Module.GetUI<PurseUI>()));
    }

    [Fact]
    public void A_booster_for_less_than_a_minute_lands_too()
    {
        Events.RewardAni(GameMode.FreeMagnet, 30, new RectNode("from", Module.UIRoot));
        Engine.StepFor(4);
        Assert.Null(Module.GetUI<PurseUI>());
    }

    [Fact]
    public void A_press_shows_all_at_once_and_a_video_brings_the_same_again()
    {
        var window = OpenBox(1, [2001, 80]);
        Engine.StepFor(.3);
        Assert.False(window.Get("collectBtn")!.Active);
        Engine.Input.Click(100, 1700);
        Engine.StepFor(.5);
        Assert.True(window.Get("collectBtn")!.Active && window.Get("BtnGroup")!.Active);
        Click(window.Get("BtnAD")!);
        Engine.StepFor(8);
        // What it held at first was given by whoever opened it.
        Assert.Equal((80, 1), (Player.Coin, wentOn));
    }

    [Theory]
    [InlineData(1, 1, "BtnJoin BtnGiveUp")]
    [InlineData(2, 1, "BtnAD BtnGiveUp")]
    [InlineData(2, 0, "BtnJoin BtnGiveUp")]
    public void Hard_levels_can_be_left_out(int hardLevel, int costsVideo, string buttons)
    {
        Settings.HardAD = costsVideo;
        Tables.dicLvA[3].duration = 150;
        Player.HardLevel = hardLevel;
        var window = Module.Show<DifficultUI>()!;
        Engine.StepFor(1.6);
        Assert.Equal(buttons, string.Join(' ', ((string[])["BtnJoin", "BtnAD", "BtnGiveUp"]).Where(b => window.Get(b)!.Active)));
        Assert.Equal("02:30", Text(window, "TimeTxt"));
    }

    [Fact]
    public void A_level_begins_once_though_its_racks_and_the_player_end_the_show_together()
    {
        var window = Module.Show<JumpUI>()!;
        window.CloseAction += () => wentOn++;
        Engine.StepFor(.2);
        Click(window.Get("BtnBg")!);
        MsgDispatcher.SendMessage(GameEvent.CloseJumpSlotUI);
        Engine.StepFor(.5);
        Assert.Equal(1, wentOn);
    }
}
