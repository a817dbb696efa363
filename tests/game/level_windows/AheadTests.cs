/*
 * Opens the two booster windows shown before a level, AheadUI and Ahead2UI, and checks with clicks
 * and stepped time what the slots show, what is chosen and how the level starts. The constructor
 * builds the views and a sample game; a test then adjusts shared state in Player, Game, Settings,
 * Events and Tables and opens a window. That state has to be set before opening, because the
 * window takes over free time, gifts and a lost life at that moment. Open and Module.Show bring
 * the window up directly, while Game.ShowAheadUI may decide to skip it and begin the level.
 * Presses and animations need Engine.StepFor before their result is read.
 */
using Varnlake.Content;
using Varnlake.Tests.Level;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.LevelWindows;

/// <summary>Boosters to take along: what a slot shows, what is chosen, and one start of the level.</summary>
public sealed class AheadTests : WindowTest
{
    public AheadTests()
    {
        Begin(View<AheadView>(), View<Ahead2View>(), View<SuccessiveTipView>(), View<DifficultView>(), Atlas("ahead"));
        SampleGame.Begin();
        new Node("tool").Add<MyCustomTool>();
        // Three entries make a streak bar of three steps. The streak test relies on this: at a
        // streak of 2 the bar stops at 2/3 and the second entry is shown as "+5.5".
        Settings.SuccessiveInfo = [3, 5.5, 8];
        // An unlock level of 2 means open and no longer new; the tests set 3 to get a new booster
        // and 9 to get a locked one.
        foreach (var prop in Boosters) Player.GetPropConfig(prop).unlockedLevel = 2;
    }

    static readonly PropType[] Boosters = [PropType.Magnet, PropType.AddTime, PropType.AddStar];

    /// <summary>
    /// Joins the names of the active marks in the order of this array, so an expected text has to
    /// keep that order. The slot is the prefix in the view, not the PropType: AddTime is "Clock"
    /// and AddStar is "Star".
    /// </summary>
    static string Marks(BaseUI window, string slot) => string.Join(' ',
        ((string[])["Lock", "Icon", "Add", "CountBg", "Tick", "TimeBg"]).Where(mark => window.Get(slot + mark)!.Active));

    /// <summary>
    /// The lock hides all else even with 3 in stock. Free time outranks the stock, so 0 and 3 look
    /// alike once it is there: no count, no plus, but a tick and the time.
    /// </summary>
    [Theory]
    [InlineData(9, 3, false, "Lock")]
    [InlineData(2, 0, false, "Icon Add")]
    [InlineData(2, 0, true, "Icon Tick TimeBg")]
    [InlineData(2, 3, false, "Icon CountBg")]
    [InlineData(2, 3, true, "Icon Tick TimeBg")]
    public void A_slot_shows_what_the_player_has(int unlockedLevel, int stock, bool isFree, string marks)
    {
        Player.GetPropConfig(PropType.AddTime).unlockedLevel = unlockedLevel;
        Player.GetPropData(PropType.AddTime).count = stock;
        if (isFree) Events.AddPropTime_AddTime(60);
        var window = Open<AheadUI>();
        Assert.Equal(marks, Marks(window, "Clock"));
        // Free time chooses the booster without a press, so both the choice and what is brought
        // along follow isFree.
        Assert.Equal((isFree, isFree), (Player.UseAddTime, Player.Brings(PropType.AddTime)));
    }

    [Fact]
    public void A_booster_that_was_free_is_not_paid_unasked()
    {
        // With 3 in stock the booster could be paid for once the free time is over, which is just
        // what must not happen without a press.
        Player.GetPropData(PropType.Magnet).count = 3;
        Events.AddPropTime_Magnet(5);
        var window = Open<AheadUI>();
        // Reads the captured variable, not a fixed window: after the window is opened again below,
        // the same function returns the sprite of the new one.
        string Sign() => window.Get<Image>("MagnetTick")!.Sprite!.Name;
        var endless = Sign();
        // Its time does not run while the player chooses.
        Engine.StepFor(7);
        Assert.Equal(("Icon Tick TimeBg", "00:05"), (Marks(window, "Magnet"), window.Get<Label>("MagnetTimeTxt")!.Text));
        Click(window.Get("BtnPlay")!);
        Assert.True(Player.Brings(PropType.Magnet));
        Engine.StepFor(1);
        // Five calls use up the 5 granted above, after which the level no longer has the magnet.
        for (var i = 0; i < 5; i++) Events.CountFreeTime([PropType.Magnet]);
        Assert.False(Player.Brings(PropType.Magnet));
        window = Open<AheadUI>();
        Assert.Equal((false, "Icon CountBg"), (Player.UseMagnet, Marks(window, "Magnet")));
        Click(window.Get("BtnMagnet")!);
        Engine.StepFor(.2);
        // The press now takes one from the stock, so there is a tick without a time, and its
        // sprite differs from the one for endless use.
        Assert.Equal((true, "Icon Tick", true), (Player.UseMagnet, Marks(window, "Magnet"), Sign() != endless));
    }

    [Fact]
    public void A_press_chooses_another_leaves_it_and_a_locked_one_does_nothing()
    {
        Player.GetPropConfig(PropType.AddStar).unlockedLevel = 9;
        var window = Open<AheadUI>();
        Click(window.Get("BtnMagnet")!);
        Click(window.Get("BtnStar")!);
        Engine.StepFor(.2);
        Assert.Equal((true, false, "Icon Tick"), (Player.UseMagnet, Player.UseAddStar, Marks(window, "Magnet")));
        // The same button undoes its own choice: the second press brings back the count in place
        // of the tick.
        Click(window.Get("BtnMagnet")!);
        Engine.StepFor(.2);
        Assert.Equal((false, "Icon CountBg"), (Player.UseMagnet, Marks(window, "Magnet")));
    }

    [Fact]
    public void A_new_booster_is_a_gift_that_is_pointed_at_once()
    {
        Player.GetPropConfig(PropType.AddTime).unlockedLevel = 3;
        // An empty stock makes sure that the one held after opening can only be the gift.
        Player.GetPropData(PropType.AddTime).count = 0;
        var window = Open<AheadUI>();
        Assert.Equal((1, true, true), (Held(PropType.AddTime), Player.UseAddTime, IsSeen(window, "TipArrow")));
        // A touch anywhere else begins the level with it.
        Engine.Input.Click(540, 1700);
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<AheadUI>());
        // The next one costs one, so nobody else picks it.
        window = Open<AheadUI>();
        Assert.Equal((false, false), (Player.UseAddTime, IsSeen(window, "TipArrow")));
    }

    /// <summary>
    /// The gift is already chosen when the window opens, so an ordinary press would put it back.
    /// This one just ends the pointing: the window stays, the choice stays and the arrow goes.
    /// </summary>
    [Fact]
    public void Whoever_presses_the_new_booster_can_choose_others_as_well()
    {
        Player.GetPropConfig(PropType.AddTime).unlockedLevel = 3;
        var window = Open<AheadUI>();
        Click(window.Get("BtnClock")!);
        Engine.StepFor(.2);
        Assert.Equal((window, true, false), (Module.GetUI<AheadUI>(), Player.UseAddTime, IsSeen(window, "TipArrow")));
    }

    [Fact]
    public void The_cross_closes_also_while_a_new_booster_is_pointed_at()
    {
        Player.GetPropConfig(PropType.AddTime).unlockedLevel = 3;
        Game.EnterGame();
        // A fail mark equal to the current cycle means that this very level was lost, and that is
        // what brings up the cross during a level. It is taken after EnterGame, so it fits the
        // cycle in play.
        Game.previousFailCycle = Game.GameCycle;
        var window = Open<AheadUI>();
        Assert.True(IsSeen(window, "TipArrow"));
        Click(window.Get("BtnClose")!);
        Assert.Equal(GameState.Main, Game.GameState);
    }

    [Fact]
    public void Who_has_lost_a_life_may_still_leave_after_a_visit_to_the_shop()
    {
        Game.EnterGame();
        Game.previousFailCycle = Game.GameCycle;
        Game.ShowAheadUI();
        Engine.StepFor(1);
        Game.CloseAheadUI();
        Engine.StepFor(1);
        // Opening the window resets the fail mark, so the second opening can't learn of the loss
        // from it. Coming back with a booster from the shop must still show the cross and the lost
        // life.
        Game.ShowAheadUI(PropType.AddTime);
        Engine.StepFor(1);
        var window = Module.GetUI<Ahead2UI>()!;
        Assert.Equal((true, true), (IsSeen(window, "BtnClose"), window.Get("HpBg")!.Active));
    }

    [Fact]
    public void A_visit_to_the_shop_leaves_the_choice_and_adds_what_was_bought()
    {
        Click(Open<AheadUI>().Get("BtnMagnet")!);
        Game.CloseAheadUI();
        Engine.StepFor(1);
        // With a booster as argument the call counts as a return from the shop: the magnet chosen
        // before is kept and AddTime is chosen as well. A fresh opening further down clears both.
        Game.ShowAheadUI(PropType.AddTime);
        Engine.StepFor(1);
        Assert.Equal((true, true, false), (Player.UseMagnet, Player.UseAddTime, Player.UseAddStar));
        // Another day begins without any.
        Game.CloseAheadUI();
        Engine.StepFor(1);
        Open<AheadUI>();
        Assert.Equal((false, false, false), (Player.UseMagnet, Player.UseAddTime, Player.UseAddStar));
    }

    /// <summary>
    /// Joining keeps the cycle and offers nothing. Giving up moves on by one cycle and offers
    /// boosters, except where stepCount is above zero, as with 9.
    /// </summary>
    [Theory]
    [InlineData("BtnJoin", 0, false)]
    [InlineData("BtnGiveUp", 0, true)]
    [InlineData("BtnGiveUp", 9, false)]
    public void Who_leaves_a_hard_level_out_is_offered_boosters_for_the_plain_one_unless_it_counts_moves(
        string choice, int moves, bool isOffered)
    {
        Player.CurrentLevelConfig.stepCount = moves;
        // The message carries a callback as its first argument. The listener plays the part of the
        // scaling and calls it at once, so whatever waits for it can go on.
        MsgDispatcher.AddEventListener(GameEvent.SlotParentScale, args => ((Action)args![0])());
        (Player.HardLevel, Settings.PreviousLevel) = (2, 1);
        Game.EnterGame();
        var notice = Open<DifficultUI>();
        Engine.StepFor(.5);
        var cycle = Game.GameCycle;
        Click(notice.Get(choice)!);
        // A second press on purpose: the cycle may rise by one and not by two.
        Click(notice.Get(choice)!);
        Engine.StepFor(1);
        Assert.Equal((choice == "BtnGiveUp" ? cycle + 1 : cycle, isOffered), (Game.GameCycle, Module.GetUI<AheadUI>() != null));
        Assert.Equal(GameState.Gaming, Game.GameState);
    }

    /// <summary>The boosters would come up across it.</summary>
    [Fact]
    public void Between_a_hard_level_that_is_left_out_and_the_plain_one_there_is_no_pause()
    {
        (Player.HardLevel, Settings.PreviousLevel) = (2, 1);
        Game.EnterGame();
        Click(Open<DifficultUI>().Get("BtnGiveUp")!);
        // Called right after the press with no time stepped, so it falls into the gap before the
        // plain level has come up.
        GameUI.OpenSettings();
        Assert.Null(Module.GetUI<GameSetUI>());
    }

    /// <summary>Who has just lost hears of that in any case.</summary>
    [Theory]
    [InlineData(false, 9, false, false)]
    [InlineData(true, 9, false, true)]
    [InlineData(false, 3, false, true)]
    [InlineData(false, 2, false, true)]
    [InlineData(false, 9, true, true)]
    public void Where_only_free_boosters_come_along_the_level_begins_at_once(bool hasLost, int nextOpens, bool hasEvent, bool isOffered)
    {
        Player.Level = 3;
        // At level 3 an unlock level of 9 keeps both others locked, 3 makes them new and 2 open.
        // Just the 9 leaves the free magnet as the sole booster, and then there is nothing to ask.
        foreach (var other in (PropType[])[PropType.AddTime, PropType.AddStar]) Player.GetPropConfig(other).unlockedLevel = nextOpens;
        // The table entry exists in every row; the event is switched by OpeningActivities, which
        // follows hasEvent.
        Tables.dicActData[(int)ActivitySystem.Barrier] = new ActDataConfig { OpenWeekTime = [1, 7] };
        (Settings.OpeningActivities, Settings.LightningOpen, Settings.BarrierLevel) = (hasEvent ? 1 : 0, 99, 1);
        Events.AddPropTime_Magnet(60);
        // Chosen for an earlier level.
        Player.UseAddTime = true;
        if (hasLost) Game.previousFailCycle = Game.GameCycle;
        Game.ShowAheadUI();
        Engine.StepFor(1);
        Assert.Equal(isOffered, Module.GetUI<AheadUI>() != null || Module.GetUI<Ahead2UI>() != null);
        // Without a window the level runs at once, with the free magnet and without the old choice
        // of AddTime. Where a window is offered, the last value is false by itself, so the old
        // choice isn't checked there.
        Assert.Equal((!isOffered, true, false), (Game.GameState == GameState.Gaming, Player.Brings(PropType.Magnet),
            !isOffered && Player.UseAddTime));
    }

    /// <summary>
    /// Two refusals in a row still lead to a question, three do not. Taking a booster in the third
    /// round starts the count again, and a level with uiHard asks in spite of three refusals.
    /// </summary>
    [Theory]
    [InlineData(2, false, false, true)]
    [InlineData(3, false, false, false)]
    [InlineData(3, true, false, true)]
    [InlineData(3, false, true, true)]
    public void Whoever_wants_no_boosters_is_not_asked_after_every_win(int declined, bool takesOne, bool hasFlame, bool isOffered)
    {
        Player.Level = 40;
        for (var i = 1; i <= declined; i++)
        {
            // Open shows the window whatever the count says; whether to ask is decided by
            // ShowAheadUI after the loop.
            var window = Open<AheadUI>();
            if (takesOne && i == declined) Click(window.Get("BtnMagnet")!);
            Click(window.Get("BtnPlay")!);
            Engine.StepFor(1);
        }
        Player.CurrentLevelConfig.uiHard = hasFlame ? 1 : 0;
        Game.ShowAheadUI();
        Engine.StepFor(1);
        Assert.Equal(isOffered, Module.GetUI<AheadUI>() != null || Module.GetUI<Ahead2UI>() != null);
    }

    /// <summary>Whoever has just begun doesn't leave yet.</summary>
    [Theory, InlineData(40, true), InlineData(2, false)]
    public void After_a_win_there_is_a_way_home(int level, bool isThere)
    {
        (Player.Level, Settings.ActiveHomeLimit) = (level, 5);
        Game.EnterGame();
        var window = Open<AheadUI>();
        Assert.Equal((isThere, false), (IsSeen(window, "BtnHome"), IsSeen(window, "BtnClose")));
        if (!isThere) return;
        // Escape has to do what the home button does. IsWinnerComing stays set, so the main screen
        // can tell that he comes from a win.
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(1);
        Assert.Equal((null, GameState.Main, true), (Module.GetUI<AheadUI>(), Game.GameState, Game.IsWinnerComing));
    }

    /// <summary>There was nothing to choose.</summary>
    [Theory, InlineData(false, 1), InlineData(true, 0)]
    public void Free_boosters_are_not_refused(bool isFree, int declined)
    {
        // With all three free there was nothing to turn down and the count stays 0; otherwise
        // starting without a choice counts as one refusal.
        if (isFree)
        {
            Events.AddPropTime_Magnet(60);
            Events.AddPropTime_AddTime(60);
            Events.AddPropTime_AddStar(60);
        }
        Click(Open<AheadUI>().Get("BtnPlay")!);
        Assert.Equal(declined, Player.offersDeclined);
    }

    [Fact]
    public void A_double_click_begins_the_level_once()
    {
        var starts = 0;
        // SetPrevious is taken as the sign of a start. Two presses follow with no time between
        // them and must send it once.
        MsgDispatcher.AddEventListener(GameEvent.SetPrevious, _ => starts++);
        var window = Open<AheadUI>();
        Click(window.Get("BtnPlay")!);
        Click(window.Get("BtnPlay")!);
        Engine.StepFor(1);
        Assert.Equal((1, GameState.Gaming), (starts, Game.GameState));
        Assert.Null(Module.GetUI<AheadUI>());
    }

    [Fact]
    public void The_player_passes_the_racers_behind_while_the_window_stands()
    {
        (Settings.OpeningActivities, Settings.LightningOpen, Settings.BarrierLevel) = (1, 99, 1);
        Tables.dicActData[(int)ActivitySystem.Barrier] = new ActDataConfig { OpenWeekTime = [1, 7] };
        // The player joins as "0" at level 3 and the others stand at 1 to 4. His row must show the
        // name he has now, not the one in the record.
        var record = JsonText.Write(new ActivityData
        {
            isBarrierRacing = true,
            barrierPlayerList =
                [.. Enumerable.Range(0, 5).Select(i => new BarrierPlayer { isPlayer = i == 0, name = $"{i}", currentLevel = i == 0 ? 3 : i })],
        });
        Events.UpdateDataCallBack(record);
        // Renamed since he joined.
        Ranking.LocalPerson.name = "Ann";

        var window = Module.Show<AheadUI>()!;
        Engine.StepFor(.2);
        // A copy of the child order at this moment. Order sorts it anew by the current X at each
        // call, while rows[^1] remains the child that was last here, the one drawn in front.
        var rows = window.Get("PnlRank")!.Children.ToArray().ToList();
        string Order() => string.Join(' ', rows.OrderBy(row => row.LocalPosition.X).Select(row => row.Get<AheadRankItem>()!.TxtName!.Text));
        Assert.Equal("Ann 1 2 3 4", Order());
        Engine.StepFor(2);
        // At level 3 he passes 1 and 2, and stays to the left of the racer who is also at 3.
        Assert.Equal("1 2 Ann 3 4", Order());
        // He has passed in front of them.
        Assert.Equal("Ann", rows[^1].Get<AheadRankItem>()!.TxtName!.Text);
        Assert.Equal(-960, ((RectNode)window.Get("PnlBottom")!).Anchored.Y - ((RectNode)window.Get("PnlBottom")!).Height);
    }

    /// <summary>Whichever comes first, the panel or the answer of the server.</summary>
    [Theory]
    [InlineData(.1)]
    [InlineData(1)]
    public void Of_a_full_room_the_racers_around_the_player_are_seen(double answered)
    {
        (Settings.OpeningActivities, Settings.LightningOpen) = (1, 1);
        Tables.dicActData[(int)ActivitySystem.Lightning] = new ActDataConfig { OpenWeekTime = [1, 7] };
        (Events.IsOpenLightning, Ranking.LocalPerson.name) = (LightningType.normal, "Ann");
        var window = Module.Show<AheadUI>()!;
        Engine.StepFor(answered);
        var list = string.Join(',', Enumerable.Range(1, 50).Select(no => $$"""{"no":{{no}},"name":"P{{no}}"}"""));
        // Three dollar signs, because the JSON itself ends in two closing braces. The 20 in "no"
        // is the player's own place; the list calls him P20, yet his row has to read "Ann".
        ActControl.I.ToClient_SendLRanklRequestData($$$"""{"code":0,"data":{"no":20,"list":[{{{list}}}]}}""");
        Engine.StepFor(3);
        // The better rank stands further right, hence the descending order. Of 50 racers five are
        // left, two on either side of place 20.
        var rows = window.Get("PnlRank")!.Children.ToArray().OrderByDescending(row => row.LocalPosition.X).Select(row => row.Get<AheadRankItem>()!);
        Assert.Equal(["18 P18", "19 P19", "20 Ann", "21 P21", "22 P22"], rows.Select(row => $"{row.TxtRank!.Text} {row.TxtName!.Text}"));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void In_a_level_only_who_has_just_lost_may_leave_for_home(bool hasLost, bool canLeave)
    {
        Game.EnterGame();
        if (hasLost) Game.previousFailCycle = Game.GameCycle;
        var window = Open<AheadUI>();
        Assert.Equal(canLeave, window.Get("BtnClose")!.Active);
        if (!canLeave) return;
        Click(window.Get("BtnClose")!);
        Assert.Equal(GameState.Main, Game.GameState);
    }

    [Fact]
    public void A_loss_is_told_once_and_the_streak_grows_before_the_eyes()
    {
        Events.SuccessiveLevel = 2;
        Game.previousFailCycle = Game.GameCycle;
        var window = Module.Show<Ahead2UI>()!;
        Engine.StepFor(.1);
        // Showing the loss uses up the mark: it becomes -1, so the next opening shows the streak
        // instead. The cross must stay although the mark is gone.
        Assert.Equal((true, false, -1), (window.Get("HpBg")!.Active, window.Get("SuccessiveBg")!.Active, Game.previousFailCycle));
        Assert.True(window.Get("BtnClose")!.Active);
        Module.Close<Ahead2UI>();
        Engine.StepFor(1);

        window = Module.Show<Ahead2UI>()!;
        Engine.StepFor(.05);
        // The bar starts from the streak before, 1 of 3, and is caught early on its way to 2/3.
        Assert.InRange(window.Get<Image>("SuccessiveFill")!.Fill, 1 / 3f, .5f);
        Engine.StepFor(1.2);
        Assert.Equal(2 / 3f, window.Get<Image>("SuccessiveFill")!.Fill, 3);
        Assert.Equal("+5.5", Text(window, "time_txt2"));
        Click(window.Get("BtnSuccessiveTip")!);
        Engine.StepFor(1);
        // The tip hides the window without closing it, so the same instance is visible again
        // afterwards.
        Assert.False(window.IsVisible);
        Click(Module.GetUI<SuccessiveTipUI>()!.Get("BtnSure")!);
        Engine.StepFor(1);
        Assert.True(window.IsVisible);
    }
}
