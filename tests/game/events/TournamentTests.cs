using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.GameEvents;

/// <summary>The page of the tournament: what an entry costs, and prizes that are paid once.</summary>
public sealed class TournamentTests : GameWindowTest
{
    int begun;

    public TournamentTests()
    {
        BeginGame(View<TurnamentView>(), View<TurnamentLoadView>(), View<MainView>(), View<BotTagView>(), View<CurrencyRewardView>(),
            View<StoreView>(), View<ItemTipView>(), View<LittleShowView>(), View<ToastView>(), View<PurseView>(),
            Atlas("turnament"), Atlas("success"), Atlas("home"), Atlas("useitem"), Atlas("starconvert"));
        MsgDispatcher.AddEventListener(GameEvent.MainMenuStart, _ => begun++);
        (Player.Level, Player.Coin) = (40, 0);
    }

    void Press(string button, int times = 2)
    {
        var page = Open<TurnamentUI>();
        for (var i = 0; i < times; i++) Click(page.Get(button)!);
        Engine.StepFor(1);
    }

    [Theory]
    [InlineData(false, 1, 0, "BtnBuy", true, 1, 0)]
    [InlineData(true, 1, 500, "BtnOpen", true, 0, 500)]
    [InlineData(true, 0, 200, "BtnBuy", true, 0, 0)]
    [InlineData(true, 0, 199, "BtnBuy", false, 0, 199)]
    public void The_first_entry_is_free_then_keys_go_before_coins(
        bool knowsIt, int keys, int coins, string button, bool enters, int keysLeft, int coinsLeft)
    {
        (Player.HasEnterChampion, Player.Ckey, Player.Coin) = (knowsIt, keys, coins);
        Press(button);
        Assert.Equal((enters ? 1 : 0, keysLeft, coinsLeft), (begun, Player.Ckey, Player.Coin));
        Assert.Equal((enters, enters ? 0 : -1), (Player.IsChampion, Player.ChampionAddLevel));
        Assert.Equal(1, Player.ChampionLevel % 5);
        // It was saved with the payment.
        if (!enters) return;
        var saved = new GameMode();
        saved.OnInit();
        Assert.Equal((0, keysLeft, coinsLeft), (saved.ChampionAddLevel, saved.Ckey, saved.Coin));
    }

    [Fact]
    public void Whoever_lacks_the_coins_enters_for_a_video_and_may_give_up_before_his_first_win()
    {
        (Player.HasEnterChampion, Player.Ckey, Player.Coin) = (true, 0, 199);
        Press("BtnAD", times: 1);
        Engine.StepFor(9);
        Assert.Equal((1, 0, 199), (begun, Player.ChampionAddLevel, Player.Coin));
        Press("BtnGiveUp", times: 1);
        Assert.Equal((false, -1), (Player.IsChampion, Player.ChampionAddLevel));
        // What is won already is not thrown away.
        (Player.ChampionAddLevel, Player.ChampionRewardLevel) = (1, -1);
        Assert.False(Open<TurnamentUI>().Get("BtnGiveUp")!.Active);
    }

    [Theory]
    [InlineData(150, true)]
    [InlineData(149, false)]
    public void A_battle_that_was_left_costs_what_a_lost_one_does(int coins, bool begins)
    {
        (Player.HasEnterChampion, Player.ChampionAddLevel, Player.IsBattleLost, Player.Coin) = (true, 1, true, coins);
        var page = Open<TurnamentUI>();
        Assert.False(IsSeen(page, "BtnNext"));
        Assert.All(["BtnAgain", "BtnGiveUp", "LostIcon_2"], part => Assert.True(IsSeen(page, part)));
        ClickThrice(page.Get("BtnAgain")!);
        Engine.StepFor(1);
        Assert.Equal((begins ? 1 : 0, begins ? 0 : coins, !begins, 1), (begun, Player.Coin, Player.IsBattleLost, Player.ChampionAddLevel));
    }

    [Theory]
    [InlineData(1, 301, 1)]
    [InlineData(2, 302, 2)]
    [InlineData(3, 303, -1)]
    public void A_prize_is_paid_once_and_the_last_one_ends_the_tournament(int won, int prize, int left)
    {
        var coins = Events.GetRewardConfig(prize)!.ActivityReward[0].datas[1];
        (Player.HasEnterChampion, Player.ChampionAddLevel, Player.ChampionRewardLevel) = (true, won, won);
        Press("BtnClaim", times: 3);
        // Whoever has won all battles sees the cup first.
        if (left < 0) Engine.StepFor(3);
        Assert.Equal((coins, left, -1), (Player.Coin, Player.ChampionAddLevel, Player.ChampionRewardLevel));
        if (left > 0) Engine.StepFor(2.5);
        Click(Module.GetUI<CurrencyRewardUI>()!.Get("collectBtn")!);
        Engine.StepFor(1);
        var page = Module.GetUI<TurnamentUI>()!;
        Assert.Equal((coins, false, true), (Player.Coin, page.Get("Triumph")!.Active, IsSeen(page, left > 0 ? "BtnNext" : "BtnOpen")));
    }

    /// <summary>Home from a battle the page comes first, and the menu opens behind it with a counter of its own.</summary>
    [Fact]
    public void The_prize_comes_up_by_itself_and_flies_to_the_counter_that_is_seen()
    {
        (Player.HasEnterChampion, Player.ChampionAddLevel, Player.ChampionRewardLevel) = (true, 1, 1);
        var page = Module.Show<TurnamentUI>()!;
        Open<MainUI>();
        Engine.StepFor(4);
        Click(Module.GetUI<CurrencyRewardUI>()!.Get("collectBtn")!);
        Engine.StepFor(.8);
        var (seen, filled) = (Coins(page), Coins(Module.GetUI<PurseUI>()!));
        Assert.Equal((seen.Rect.Spot(Module.UIRoot!), seen.Rect.Width), (filled.Rect.Spot(Module.UIRoot!), filled.Rect.Width));

        static ItemCounter Coins(BaseUI window) =>
            window.Root.GetAllBelow<ItemCounter>().First(counter => counter.item == GameMode.CoinItem && counter.Node.IsActive);
    }

    [Fact]
    public void Whoever_is_quick_leaves_the_page_before_it_is_there()
    {
        Open<MainUI>();
        foreach (var page in (TagType[])[TagType.Champion, TagType.Shop, TagType.Main]) MsgDispatcher.SendMessage(GameEvent.ChangeTag, page);
        Engine.StepFor(1);
        Assert.Equal((true, true), (Module.GetUI<TurnamentUI>() == null, Module.GetUI<StoreUI>() == null));
    }

    [Fact]
    public void The_bar_follows_the_page_and_another_page_takes_its_place()
    {
        Player.HasEnterChampion = true;
        var menu = Open<MainUI>();
        Open<TurnamentUI>();
        Assert.Equal(TagType.Champion, Player.TagType);
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Main);
        Engine.StepFor(1);
        Assert.Equal((null, menu), (Module.GetUI<TurnamentUI>(), Module.GetUI<MainUI>()));
        // On the way home from a level the page comes first.
        Module.CloseAllNow();
        Open<TurnamentUI>();
        Open<MainUI>();
        Assert.Equal(TagType.Champion, Player.TagType);
        Assert.NotNull(Module.GetUI<TurnamentUI>());
    }

    [Fact]
    public void The_hand_points_at_the_tab_where_it_stays()
    {
        (Player.Level, Player.HasEnterStep) = (Settings.ChampionLevel, true);
        Open<MainUI>();
        Engine.StepFor(3);
        Click(Module.GetUI<ItemTipUI>()!.Get("Btn")!);
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<TurnamentUI>());
        Assert.Null(Module.GetUI<ItemTipUI>());
    }

    /// <param name="seconds">In the menu: the hand is about to come, or there.</param>
    [Theory]
    [InlineData(1.3)]
    [InlineData(3)]
    public void The_hand_does_not_follow_the_player_into_a_level(double seconds)
    {
        (Player.Level, Player.HasEnterStep) = (Settings.ChampionLevel, true);
        Open<MainUI>();
        Engine.StepFor(seconds);
        Module.Close<MainUI>();
        Engine.StepFor(2);
        Assert.Null(Module.GetUI<ItemTipUI>());
    }
}
