using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.LevelWindows;

/// <summary>Windows that come up in a level: what they cost, and that nobody gets stuck in them.</summary>
public sealed class LevelWindowTests : GameUITest
{
    private protected override IEnumerable<(string, byte[])> Views =>
        [View<GameSetView>(), View<StickView>(), View<TagTipView>(), View<TagFailView>(), View<TipAddView>(), View<StoreView>(),
            View<SetView>(), View<ChangeNameView>(), View<BuyItemView>(), View<TrapFailView>(), View<BuyHpView>()];

    [Theory]
    [InlineData(0, 0, "BtnRestart")]
    [InlineData(1, 0, "BtnRestart", "BtnClose_Restart")]
    [InlineData(1, 2, "BtnRestart", "BtnClose_Restart", "BtnClose_Restart")]
    public void Leaving_is_asked_about_as_often_as_something_is_lost(int warns, int streak, params string[] presses)
    {
        Play(100);
        (Settings.SetRetrive_1, Settings.SuccessiveOpen, Settings.SuccessiveLevel) = (warns, 1, 1);
        Events.SuccessiveLevel = streak;
        var (pause, cycle) = (Open<GameSetUI>(1), Game.GameCycle);
        foreach (var press in presses)
        {
            Assert.Equal(cycle, Game.GameCycle);
            Click(pause.Get(press)!);
            Engine.StepFor(0.05);
        }
        Click(pause.Get(presses[^1])!);
        Engine.StepFor(1);
        Assert.Equal((cycle + 1, GameState.Gaming), (Game.GameCycle, Game.GameState));
    }

    /// <summary>Where a loss costs nothing there is only what has been done to lose.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_pause_says_what_a_restart_means_once_something_was_done(bool isTouched)
    {
        Play(100);
        (Settings.HpOpen, Events.SuccessiveLevel) = (0, 0);
        Game.TryAgain(RestartType.False);
        Game.EnterGame();
        Engine.StepFor(1);
        if (isTouched) Game.insertPause = false;
        Assert.Equal(isTouched, IsSeen(Open<GameSetUI>(1), "CostsTxt"));
    }

    /// <summary>Windows take some frames to come.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void In_the_last_moment_the_pause_or_the_defeat_comes_alone(bool isLate)
    {
        Play(100);
        if (isLate) Game.OnStuckFail();
        GameUI.OpenSettings();
        Game.OnStuckFail();
        Engine.StepFor(1);
        Assert.Equal((GameState.Pause, !isLate, isLate),
            (Game.GameState, Module.GetUI<GameSetUI>() != null, Module.GetUI<TrapFailUI>() != null));
    }

    [Fact]
    public void Nobody_pays_for_a_level_that_he_has_won_on_another_computer()
    {
        Game.OnInit();
        Play(100);
        Open<TrapFailUI>();
        Player.Level++;
        MsgDispatcher.SendMessage(GlobalEventType.LoginSynDataOver);
        Engine.StepFor(1);
        Assert.Equal((true, null), (Game.IsInTheMainUI, Module.GetUI<TrapFailUI>()));
    }

    [Fact]
    public void A_level_won_under_a_pause_stays_won()
    {
        Play(100);
        Open<GameSetUI>(1);
        Game.GameState = GameState.Success;
        MsgDispatcher.SendMessage("OnGameSuccess");
        Engine.StepFor(1);
        Assert.Equal((null, GameState.Success), (Module.GetUI<GameSetUI>(), Game.GameState));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Settings_out_of_the_shop_leave_a_lost_level_as_it_is(bool changesName)
    {
        Play(100);
        Settings.HasShop = 1;
        Game.OnTimeoutFail();
        Engine.StepFor(1);
        Game.ShowShopUI(true);
        Engine.StepFor(1);
        // There is no way to a name here, and the settings lie over those of the level.
        Assert.False(IsSeen(Module.GetUI<StoreUI>()!, "BtnName"));
        Assert.Equal(Hud.Get("BtnSet")!.Position.X, Module.GetUI<StoreUI>()!.Get("BtnSet")!.Position.X, .01);
        Click(Module.GetUI<StoreUI>()!.Get("BtnSet")!);
        Engine.StepFor(1);
        // The shop makes room for them, and the pointer finds it when it is back.
        Assert.Equal(Vector3.Zero, Module.GetUI<StoreUI>()!.Root.LocalScale);
        if (changesName)
        {
            Click(Module.GetUI<SetUI>()!.Get("BtnName")!);
            Engine.StepFor(1);
            Assert.Equal((null, Vector3.Zero), (Module.GetUI<SetUI>(), Module.GetUI<StoreUI>()!.Root.LocalScale));
            Click(Module.GetUI<ChangeNameUI>()!.Get("BtnClose")!);
            Engine.StepFor(1);
        }
        Click(Module.GetUI<SetUI>()!.Get("BtnClose")!);
        Engine.StepFor(1);
        Assert.Equal((null, null, GameState.Pause), (Module.GetUI<SetUI>(), Module.GetUI<ChangeNameUI>(), Game.GameState));
        Click(Module.GetUI<StoreUI>()!.Get("Btn_Close")!);
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<StoreUI>());
    }

    [Fact]
    public void A_level_without_a_move_waits_until_the_player_has_answered()
    {
        var refresh = Player.GetPropConfig(PropType.Refresh);
        (refresh.unlockedLevel, refresh.wholesalePrice, Settings.HasShop) = (1, [3, 0, 200], 1);
        Play(100);
        (Player.GetPropData(PropType.Refresh).count, Player.Coin) = (0, 0);
        Game.OnStuckFail();
        Engine.StepFor(1);
        // Nothing to use, nothing to pay with: to the shop and all the way back.
        Press<ItemTipUI>("HandBtn");
        Press<BuyItemUI>("BtnBuy");
        Press<StoreUI>("Btn_Close");
        Press<BuyItemUI>("BtnClose");
        Assert.Equal(GameState.Pause, Game.GameState);
        // With a shuffle of his own he may look at the racks before he uses it.
        Player.GetPropData(PropType.Refresh).count = 1;
        Press<ItemTipUI>("BtnClose");
        Assert.Equal((null, GameState.Gaming), (Module.GetUI<TrapFailUI>(), Game.GameState));
        Player.GetPropData(PropType.Refresh).count = 0;
        Game.OnStuckFail();
        Engine.StepFor(1);
        Press<ItemTipUI>("BtnClose");
        Assert.NotNull(Module.GetUI<TrapFailUI>());

        void Press<T>(string button) where T : BaseUI
        {
            Click(Module.GetUI<T>()!.Get(button)!);
            Engine.StepFor(1);
        }
    }

    [Fact]
    public void A_gift_is_given_once_and_the_level_goes_on()
    {
        Note("UseFreezeProp", "InsertProp_Get");
        var offers = Tables.dicInsertInfo;
        offers.Clear();
        Play(100);
        // Nothing to give.
        Module.Show<StickUI>();
        Engine.StepFor(0.5);
        Assert.Equal((null, GameState.Gaming), (Module.GetUI<StickUI>(), Game.GameState));

        offers.Add(3003, new InsertInfoConfig { id = 3003, singleCount = 1, multiCount = 3 });
        var gift = Open<StickUI>();
        Assert.Equal(GameState.Pause, Game.GameState);
        Engine.StepFor(1);
        Click(gift.Get("BtnGet")!);
        Click(gift.Get("BtnGet")!);
        Engine.StepFor(1);
        Assert.Equal(["InsertProp_Get", "UseFreezeProp True 1"], told);
        Assert.Equal(GameState.Gaming, Game.GameState);
    }

    [Fact]
    public void A_wand_that_is_given_does_as_much_as_one_of_the_players_own()
    {
        Note("UseStickProp");
        Play(100);
        Player.Level = Player.GetPropConfig(PropType.Stick).unlockedLevel;
        Hud.InitProp();
        Click(Hud.Get("BtnStick")!);
        Assert.Equal(["UseStickProp False"], told);
        ReadTables();
        Assert.Equal(BoxContent.UsualGroups, Tables.dicInsertInfo[(int)PropType.Stick].singleCount);
    }

    [Fact]
    public void A_rack_against_the_clock_explains_itself_once_and_can_be_let_go()
    {
        Note("TimeSlot_Revive");
        Settings.TimeSlotDuration = 30;
        Play(100);
        var tip = Open<TagTipUI>();
        Assert.Equal(("Close door in 30 s", true), (Text(tip, "CloseTxt"), Player.timeSlotTip));
        Click(tip.Get("CloseBtn")!);
        Engine.StepFor(0.5);
        Assert.Equal(GameState.Gaming, Game.GameState);
        Click(Open<TagFailUI>().Get("BtnClose")!);
        Engine.StepFor(0.5);
        Assert.Equal(GameState.Gaming, Game.GameState);
        Assert.Equal(["TimeSlot_Revive False"], told);
    }

    [Fact]
    public void Counted_moves_show_what_is_left_of_them_and_of_the_goods()
    {
        Note("ShowHintTip");
        Tables.dicPrefabSize.Clear();
        Tables.dicPrefabSize.Add(5, new PrefabSizeConfig { id = 5, name = "drink_5" });
        Settings.AddMoveCount = 5;
        Play(-1, level =>
        {
            level.stepCount = 11;
            level.stepInfo = [new() { datas = [5, 1, 2] }, new() { datas = [99, 1, 2] }, new() { datas = [5, 1, 1] }];
        });
        Engine.StepFor(1);
        var panel = Module.GetUI<StepAddUI>()!;
        Click(panel.Get("BtnStart")!);
        Engine.StepFor(1);
        Assert.False(IsSeen(panel, "BlackBg"));
        Assert.Equal("9", panel.Get("Content")!.GetAllBelow<Label>().Single(label => label.Node.Name == "Count").Text);
        for (var i = 0; i < 2; i++) MsgDispatcher.SendMessage("CheckStepFail");
        Assert.Equal(("9", 1), (Text(panel, "StepCount"), told.Count));
        MsgDispatcher.SendMessage("StepRevive");
        Assert.Equal(("14", Color.White), (Text(panel, "StepCount"), panel.Get<Label>("StepCount")!.Color));
    }

    [Theory, InlineData(10, true), InlineData(11, true), InlineData(12, false)]
    public void Few_moves_are_red_from_the_first_one_on(int moves, bool isRed)
    {
        Play(-1, level => level.stepCount = moves);
        Engine.StepFor(1);
        var count = Module.GetUI<StepAddUI>()!.Get<Label>("StepCount")!;
        Assert.Equal(Color.White, count.Color);
        MsgDispatcher.SendMessage(GameEvent.CheckStepFail);
        Assert.Equal(isRed, count.Color != Color.White);
    }

    /// <summary>Each way home is free before the first move, and after it the next life is at stake.</summary>
    [Theory]
    [InlineData("BtnClose", false, 4)]
    [InlineData("BtnSet", false, 4)]
    [InlineData("BtnSet", true, 3)]
    public void One_defeat_costs_one_life(string way, bool isTouched, int left)
    {
        Play(-1, level => (level.stepCount, level.stepInfo) = (11, [new() { datas = [5, 1, 2] }]));
        Game.insertPause = false;
        Engine.StepFor(1);
        Game.GiveUp();
        Engine.StepFor(1);
        Assert.Equal((4, true), (Events.Hp, Game.HasLostLife));

        // A booster counts, too, and so does a touch after which something else has come between.
        if (isTouched) Game.insertPause = false;
        Game.insertPause = true;
        Click(Module.GetUI<StepAddUI>()!.Get(way)!);
        Engine.StepFor(1);
        if (Module.GetUI<GameSetUI>() is { } pause)
        {
            Assert.Equal(isTouched, IsSeen(pause, "LifeCost_0"));
            Click(pause.Get("BtnRestart")!);
            Engine.StepFor(1);
            Assert.Equal((left, isTouched), (Events.Hp, Game.HasLostLife));
            Click(Module.GetUI<StepAddUI>()!.Get("BtnSet")!);
            Engine.StepFor(1);
            Click(Module.GetUI<GameSetUI>()!.Get("BtnHome")!);
            Engine.StepFor(1);
        }
        Assert.Equal((left, GameState.Main, null), (Events.Hp, Game.GameState, Module.GetUI<StepAddUI>()));
    }

    /// <summary>What to clear is there once he plays, also after a visit to the shop.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Who_has_no_life_left_gets_some_before_he_sees_what_to_clear(bool isShort)
    {
        Play(-1, level => (level.stepCount, level.stepInfo) = (11, [new() { datas = [5, 1, 2] }]));
        (Events.Hp, Player.Coin, Settings.HasShop, Settings.HpPrice) = (1, isShort ? 0 : 250, 1, 250);
        Game.insertPause = false;
        Game.GiveUp();
        Engine.StepFor(1);
        Assert.False(Module.GetUI<StepAddUI>()!.IsViewReady);
        if (isShort)
        {
            Click(Module.GetUI<BuyHpUI>()!.Get("BtnBuy")!);
            Engine.StepFor(1);
            Player.Coin = 250;
            Click(Module.GetUI<StoreUI>()!.Get("Btn_Close")!);
            Engine.StepFor(1);
        }
        Click(Module.GetUI<BuyHpUI>()!.Get("BtnBuy")!);
        Engine.StepFor(3);
        Assert.Equal((5, GameState.Gaming), (Events.Hp, Game.GameState));
        Assert.Equal(Vector3.One, Module.GetUI<StepAddUI>()!.Get("BtnStart")!.LocalScale);
    }

    [Fact]
    public void The_hand_shows_a_move_again_and_again()
    {
        Play(100);
        var guide = Open<TipAddUI>(true, new List<Vector2> { Vector2.Zero, new(100, 0) });
        MsgDispatcher.SendMessage("ChangeTipAttachUI", true, new List<Vector2> { Vector2.Zero, new(200, 0) });
        var hand = (RectNode)guide.Get("Hand")!;
        foreach (var (seconds, x) in new[] { (0.7, 100f), (0.5, 200), (0.7, 100), (0.5, 0), (0.7, 100) })
        {
            Engine.StepFor(seconds);
            Assert.InRange(hand.Anchored.X, x - 8, x + 8);
        }
        // A booster may have won the level meanwhile.
        foreach (var state in (GameState[])[GameState.Pause, GameState.Gaming, GameState.Success])
        {
            Game.GameState = state;
            Engine.StepFor(0.1);
            Assert.Equal(state == GameState.Gaming, guide.IsVisible);
        }
    }

    [Fact]
    public void A_hand_at_the_right_edge_comes_from_the_other_side()
    {
        var guide = Open<TipAddUI>(true, new List<Vector2> { new(460, 0), new(460, 90) });
        var hand = (RectNode)guide.Get("Hand")!;
        foreach (var (x, isTurned) in new[] { (460f, true), (-460, false), (300, false), (500, true) })
        {
            MsgDispatcher.SendMessage("ChangeTipAttachUI", true, new List<Vector2> { new(x, 0), new(x, 90) });
            Engine.StepFor(.5);
            Assert.Equal((x, isTurned ? 180 : 0), (hand.Anchored.X, hand.LocalAngles.Y));
        }
    }
}
