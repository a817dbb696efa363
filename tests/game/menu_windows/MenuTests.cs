using System.Collections;
using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.MenuWindows;

/// <summary>The main menu with its tabs, as players meet it on the way to a level.</summary>
public sealed class MenuTests : GameWindowTest
{
    public MenuTests()
    {
        BeginGame(View<MainView>(), View<BotTagView>(), View<StoreView>(), View<BuyHpView>(), View<StarBoxPreviewView>(), View<EmptyQueueView>(),
            View<ClothStoreView>(), View<AheadView>(), View<BuyItemView>(), View<DailySignView>(), View<CurrencyRewardView>(), View<ToastView>(),
            View<BotWhiteView>(), View<LoadView>(), View<PurseView>(), View<PigView>(), View<StepAddView>(), View<ItemTipView>(),
            View<BlackMaskView>(), Atlas("ahead"), Atlas("home"), Atlas("useitem"), Atlas("success"), Atlas("starconvert"));
        Note("OnGameRestart");
        Settings.HpReduceLevel = 5;
    }

    [Fact]
    public void The_road_leads_from_the_level_before_to_seven_more()
    {
        Player.Level = 5;
        var menu = Open<MainUI>();
        var ahead = Enumerable.Range(3, 7).Select(i => menu.Get("LevelCountGroup")!.Find($"LevelSlot_{i}/LevelCount_3")!.Get<Label>()!.Text);
        Assert.Equal(["4", "5", "6", "7", "8", "9", "10", "11", "12"], [Text(menu, "LevelCount_1"), Text(menu, "LevelCount_2"), .. ahead]);

        // The gift on the stone is pressed, not the stall behind it.
        Engine.StepFor(2);
        Click(menu.Get("LevelCount_2")!.Parent!.Find("LvTag")!);
        Engine.StepFor(1);
        Assert.Equal((true, true), (Module.GetUI<ToastUI>() != null, Module.GetUI<StoreUI>() == null));
    }

    [Fact]
    public void Every_stone_of_the_road_answers()
    {
        Player.Level = 5;
        var menu = Open<MainUI>();
        Engine.StepFor(2);
        foreach (var (stone, words) in (((Node, string)[])
            [(menu.Get("LevelCount_1")!.Parent!, "Ui.LevelDone"), (menu.Get("LevelCountGroup")!.Find("LevelSlot_3")!, "Ui.LevelAhead")]))
        {
            var (foot, size) = (((RectNode)stone).Anchored.Y, stone.LocalScale);
            Click(stone);
            Click(stone);
            Engine.StepFor(.6);
            Assert.Equal(foot, ((RectNode)stone).Anchored.Y, .01f);
            Assert.Equal(size, stone.LocalScale);
            Assert.Contains(Module.GetUI<ToastUI>()!.Root.GetAllBelow<Label>(), label => label.Text == words);
        }
    }

    /// <summary>Of a booster that comes out of a window, whose ribbon lies where it would be counted otherwise.</summary>
    [Theory, InlineData(false, "Ui.Play"), InlineData(true, "Ui.Continue")]
    public void The_button_into_the_level_says_when_that_goes_on(bool isLeft, string words)
    {
        Player.Level = 5;
        var level = new LevelSave { racks = [new() { front = [new() { kind = "drink_7" }] }] };
        Game.Save(level);
        if (isLeft) LevelFile.Of(GameMode.NormalMode).Keep(level, atOnce: true);
        Assert.Equal(words, Open<MainUI>().Get<UILangText>("StartTxt")!.Key);
    }

    [Fact]
    public void Between_lives_and_flag_there_is_room_for_one_counter_after_the_other()
    {
        Player.Level = 30;
        var menu = Open<MainUI>();
        Engine.StepFor(2);
        Module.Show<PigUI>();
        Engine.StepFor(1);
        Assert.True(Module.IsGameCovered);
        foreach (var booster in (int[])[3001, 3002, 3003])
        {
            Events.RewardAni(booster, 1, new RectNode("from", Module.UIRoot));
            Engine.StepFor(.5);
        }
        var (lives, flag) = ((RectNode)menu.Get("HpBg")!, (RectNode)menu.Get("BtnName")!);
        var counter = Assert.Single(Module.GetUI<PurseUI>()!.Root.GetAllBelow<ItemCounter>(), one => one.item is > 3000 and < 3004);
        var (left, right) = (Edge(counter.icon.Rect, -1), Edge(counter.Rect, 1));
        Assert.True(Edge(lives, 1) < left && right < Edge(flag, -1), $"{Edge(lives, 1)} {left} {right} {Edge(flag, -1)}");

        static float Edge(RectNode part, int side) => part.ToScreen(part.Box.Center + new Vector2(side * part.Width / 2, 0)).X;
    }

    [Fact]
    public void Reviewers_find_a_full_purse_and_nothing_that_depends_on_days()
    {
        Desktop.Answer("getDesignModeStatic", 1);
        SDKOpenFunction.DesignMode.IsOpen(refresh: true);
        MyCustomTool.Instance.IsIOS = true;
        // The tournament would just have opened.
        (Player.Level, Player.Ckey) = (Settings.ChampionLevel, 0);
        (Player.Coin, Player.SavingGoldCount, Player.ContinuousExchangekey) = (0, 0, 99);
        var (menu, stars) = (Open<MainUI>(), Player.Star);
        var tabs = Module.GetUI<BotTagUI>()!;
        Assert.Equal((1000, 2000, Settings.PigMax), (Player.Coin, stars, Player.SavingGoldCount));
        Assert.True(menu.Get("BtnContinuousExchange")!.IsActive && menu.Get("PigRed")!.IsVisible());
        Assert.False(tabs.Get("Tog_Champion")!.Active);
        // Their stars would open a whole row of boxes, one after the other.
        Engine.StepFor(5);
        Click(Module.GetUI<CurrencyRewardUI>()!.Get("collectBtn")!);
        Engine.StepFor(5);
        Assert.Equal((1, 0, true), (Player.StarBoxLevel, Player.Ckey, Module.GetUI<CurrencyRewardUI>() == null));
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Shop);
        Engine.StepFor(1);
        Assert.True(Module.GetUI<StoreUI>()!.Get("SoldOut")!.Active);
    }

    [Fact]
    public void The_shop_sells_the_boosters_that_the_player_knows()
    {
        (Player.Level, Player.Coin) = (8, 300);
        Open<MainUI>();
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Shop);
        Engine.StepFor(2);
        var packs = Cards(Module.GetUI<StoreUI>()!, "Boosters");
        Assert.Equal([true, true, false, false, false, false, false], packs.Select(pack => Part(pack, "BtnBuy").Active));
        Assert.Equal("200", Cost());
        Click(Part(packs[0], "BtnBuy"));
        Engine.StepFor(1);
        Click(Module.GetUI<BuyItemUI>()!.Get("BtnBuy")!);
        Engine.StepFor(1);
        Assert.Equal((100, 7, "200"), (Player.Coin, Held(PropType.Hint), Cost()));

        // Whoever can't pay stands in the shop already, and isn't asked again at home. The picture is pressed as well as the price.
        Click(packs[0]);
        Engine.StepFor(1);
        Click(Module.GetUI<BuyItemUI>()!.Get("BtnBuy")!);
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<StoreUI>());
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Main);
        Engine.StepFor(2);
        Assert.Null(Module.GetUI<BuyItemUI>());

        string Cost() => Price(Part(packs[0], "BtnBuy"));
    }

    [Fact]
    public void Progress_from_another_computer_shows_at_once()
    {
        Player.Level = 14;
        var (menu, there) = (Open<MainUI>(), "{\"level\":31}");
        DataManagerPool.Instance.OnServerData(nameof(GameMode), there);
        var shown = Seen(menu);
        Module.CloseAllNow();
        Assert.Equal(Seen(Open<MainUI>()), shown);

        // Texts, how full bars are, and what the stones look like.
        static string Seen(BaseUI menu) => string.Join('\n', new[] { "LevelCountGroup", "BoxTargetTxt", "BoxFill" }.SelectMany(part =>
            menu.Get(part)!.GetAllBelow<Label>().Select(label => label.Text)
                .Concat(menu.Get(part)!.GetAllBelow<Image>().Select(image => $"{image.Sprite?.Name} {image.Fill}"))));
    }

    /// <summary>Else a computer that was only switched on would win over a purchase on another.</summary>
    [Fact]
    public void To_open_the_menu_is_not_to_play()
    {
        Player.Level = 41;
        var (before, played) = (Visit(), Played());
        Time.UtcNow = Time.UtcNow.AddDays(1);
        Assert.NotEqual(before, Visit());
        Assert.Equal(played, Played());
        Player.CoinChange(true, 100);
        Visit();
        Assert.NotEqual(played, Played());

        string Visit()
        {
            Module.CloseAllNow();
            Open<MainUI>();
            Engine.StepFor(1);
            DataManagerPool.Instance.SaveData();
            return string.Join('\n', Texts().Select(save => save.Text));
        }

        static string Played() => string.Join('\n', Texts().Select(save => save.Model.PlayedIn(save.Text)));
        static IEnumerable<(DataManagerBase Model, string Text)> Texts() =>
            DataManagerPool.Instance.Models.Select(model => (model, model.ReadLocalData()));
    }

    [Fact]
    public void Where_no_adverts_are_shown_no_strip_is_left_for_them()
    {
        Module.Show<BotWhiteUI>();
        Engine.StepFor(.5);
        Assert.Null(Module.GetUI<BotWhiteUI>());
    }

    [Theory, InlineData(9, 1, true), InlineData(9, 0, false), InlineData(4, 0, true)]
    public void Play_takes_a_life_where_there_are_any_or_asks_for_one(int level, int lives, bool begins)
    {
        (Player.Level, Events.Hp) = (level, lives);
        Events.LastRecoverTime = Engine.Clock.Now;
        var menu = Open<MainUI>();
        told.Clear();
        Click(menu.Get("BtnStart")!);
        Engine.StepFor(1);
        Assert.Equal((begins, !begins), (Module.GetUI<MainUI>() == null, Module.GetUI<BuyHpUI>() != null));
        Assert.Equal(begins ? 1 : 0, told.Count);
    }

    /// <summary>Its second half lands on the dark beside the calendar.</summary>
    [Fact]
    public void A_double_click_at_the_edge_of_the_daily_gift_opens_it()
    {
        Player.Level = 20;
        var sign = (RectNode)Open<MainUI>().Get("BtnSign")!;
        var edge = sign.ToScreen(new Vector2(sign.Box.Min.X + 5, sign.Box.Center.Y));
        for (var i = 0; i < 2; i++)
        {
            Engine.Input.Click(edge.X, edge.Y);
            Engine.StepFor(.15);
        }
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<DailySignUI>());
    }

    /// <summary>It would come up in the level.</summary>
    [Fact]
    public void What_is_pressed_in_a_menu_on_its_way_out_opens_nothing()
    {
        Player.Level = 20;
        var menu = Open<MainUI>();
        Click(menu.Get("BtnStart")!);
        Engine.StepFor(.3);
        Game.EnterGame();
        Engine.StepFor(.25);
        Assert.True(menu.IsLeaving && !menu.IsGone);
        Assert.False(menu.Root.Get<CanvasGroup>()!.Interactable);
    }

    BuyHpUI PlayWithoutLife(int coins)
    {
        (Player.Level, Events.Hp, Player.Coin) = (9, 0, coins);
        Events.LastRecoverTime = Engine.Clock.Now;
        Click(Open<MainUI>().Get("BtnStart")!);
        Engine.StepFor(1);
        return Module.GetUI<BuyHpUI>()!;
    }

    [Fact]
    public void A_life_bought_begins_the_level_that_waited_for_it_once()
    {
        var shop = PlayWithoutLife(Settings.HpPrice);
        told.Clear();
        ClickThrice(shop.Get("BtnBuy")!);
        // Nobody is told that he lacks what he has just paid.
        Assert.Null(Module.GetUI<ToastUI>());
        // Nor watches a show for it.
        Assert.False(shop.Get("BtnAD")!.Get<UIVideoBtn>()!.Interactable);
        Engine.StepFor(2);
        Assert.Equal((0, 5), (Player.Coin, Events.Hp));
        Assert.Single(told);
        Assert.Null(Module.GetUI<MainUI>());
    }

    [Fact]
    public void One_life_that_has_come_back_is_enough_for_the_level_that_waits()
    {
        var shop = PlayWithoutLife(1000);
        Events.Hp = 1;
        Engine.StepFor(1.1);
        Click(shop.Get("BtnPlay")!);
        Engine.StepFor(1);
        Assert.Equal((1000, null), (Player.Coin, Module.GetUI<MainUI>()));
    }

    [Fact]
    public void Lives_that_have_come_back_by_themselves_are_not_sold()
    {
        var shop = PlayWithoutLife(1000);
        Events.Hp = Events.HpMax;
        // Before the window has noticed, and afterwards.
        Click(shop.Get("BtnBuy")!);
        Engine.StepFor(2);
        Assert.Equal((false, false), (shop.Get("BtnBuy")!.Active, shop.Get("BtnAD")!.Active));
        told.Clear();
        ClickThrice(shop.Get("BtnPlay")!);
        Engine.StepFor(1);
        Assert.Equal((1000, 1), (Player.Coin, told.Count));
    }

    [Theory]
    [InlineData(TagType.Main, true)]
    [InlineData(TagType.Theme, false)]
    public void Who_lacks_coins_for_a_life_is_asked_again_on_the_way_back_from_the_shop(TagType page, bool asks)
    {
        (Player.Level, Events.Hp, Player.Coin) = (9, 0, 0);
        Events.LastRecoverTime = Engine.Clock.Now;
        Click(Open<MainUI>().Get("BtnStart")!);
        Engine.StepFor(1);
        Click(Module.GetUI<BuyHpUI>()!.Get("BtnBuy")!);
        Engine.StepFor(1);
        Assert.Equal((true, true), (Module.GetUI<StoreUI>() != null, Module.GetUI<BuyHpUI>() == null));
        Player.Coin = 250;
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, page);
        Engine.StepFor(1);
        Assert.Equal(asks, Module.GetUI<BuyHpUI>() != null);
        if (!asks) return;
        told.Clear();
        Click(Module.GetUI<BuyHpUI>()!.Get("BtnBuy")!);
        Engine.StepFor(2);
        Assert.Single(told);
    }

    [Fact]
    public void Whoever_finds_the_levels_with_few_moves_alone_is_not_told_of_them_again()
    {
        Player.Level = 40;
        Click(Open<MainUI>().Get("BtnStep")!);
        Assert.Equal((true, true), (Player.IsStep, Player.HasEnterStep));
    }

    [Fact]
    public void Who_lacks_coins_for_a_booster_comes_back_to_it_from_the_shop()
    {
        LackCoinsForMagnet();
        Assert.Equal((true, true), (Module.GetUI<StoreUI>() != null, Module.GetUI<AheadUI>() == null));
        Player.Coin = 1000;
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Main);
        Engine.StepFor(1);
        Click(Module.GetUI<BuyItemUI>()!.Get("BtnBuy")!);
        Engine.StepFor(1);
        Assert.Equal((true, true), (Module.GetUI<AheadUI>() != null, Player.UseMagnet));
    }

    [Fact]
    public void Who_lacks_coins_for_a_look_hears_where_some_are_and_comes_back_to_it()
    {
        (Player.Level, Player.Coin, Player.SavingGoldCount, Player.FirstLogin) = (20, 490, 100, false);
        Open<MainUI>();
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Theme);
        Engine.StepFor(1);
        var look = FirstOnSale(Module.GetUI<ClothStoreUI>()!, "NormalContent");
        Assert.Equal("490/500", Price(Part(look, "BtnBuy")));
        Click(Part(look, "BtnBuy"));
        Engine.StepFor(1);
        var shop = Module.GetUI<StoreUI>()!;
        Assert.Equal((true, true, true, false), (IsSeen(shop, "BtnPig"), IsSeen(shop, "BtnGift"), IsSeen(shop, "BtnPlay"), IsSeen(shop, "Boosters")));
        Player.CoinChange(true, 10);
        Assert.Equal((false, false, false), (IsSeen(shop, "BtnPig"), IsSeen(shop, "BtnGift"), IsSeen(shop, "BtnPlay")));
        // The sheet has become shorter.
        Engine.StepFor(.1);
        Click(shop.Get("BtnBack")!);
        Engine.StepFor(1);
        look = FirstOnSale(Module.GetUI<ClothStoreUI>()!, "NormalContent");
        Assert.Equal((true, "500"), (Part(look, "SelectImg").IsVisible(), Price(Part(look, "BtnBuy"))));
    }

    [Fact]
    public void The_tab_of_the_shop_leads_to_all_of_it()
    {
        (Player.Level, Player.Coin, Player.FirstLogin) = (20, 490, false);
        Open<MainUI>();
        Engine.StepFor(1);
        CoinPayment.SayShort(500, CoinPayment.TurnToShop);
        Engine.StepFor(1);
        var shop = Module.GetUI<StoreUI>()!;
        Assert.False(IsSeen(shop, "Boosters"));
        Click(Module.GetUI<BotTagUI>()!.Get("Tog_Shop")!);
        Engine.StepFor(1);
        Assert.True(IsSeen(shop, "Boosters"));
    }

    [Fact]
    public void Whoever_plays_for_his_coins_is_not_asked_for_them_on_the_way()
    {
        LackCoinsForMagnet();
        Click(Module.GetUI<StoreUI>()!.Get("BtnPlay")!);
        Engine.StepFor(1);
        Assert.Equal((true, true, TagType.Main), (Module.GetUI<AheadUI>() != null, Module.GetUI<BuyItemUI>() == null, Player.TagType));
    }

    /// <summary>No boosters are offered before it, so it begins at once.</summary>
    [Fact]
    public void Play_in_the_shop_leads_into_an_early_level_too()
    {
        (Player.Level, Player.Coin, Player.FirstLogin) = (9, 0, false);
        Open<MainUI>();
        CoinPayment.SayShort(500, CoinPayment.TurnToShop);
        Engine.StepFor(1);
        Click(Module.GetUI<StoreUI>()!.Get("BtnPlay")!);
        Engine.StepFor(2);
        Assert.Equal((null, null, GameState.Gaming), (Module.GetUI<MainUI>(), Module.GetUI<StoreUI>(), Game.GameState));
    }

    /// <summary>Before a level, and from there to the shop.</summary>
    void LackCoinsForMagnet()
    {
        (Player.Level, Player.Coin, Player.FirstLogin, Player.GetPropData(PropType.Magnet).count) = (20, 0, false, 0);
        Open<MainUI>();
        Click(Open<AheadUI>().Get("BtnMagnet")!);
        Engine.StepFor(1);
        Click(Module.GetUI<BuyItemUI>()!.Get("BtnBuy")!);
        Engine.StepFor(1);
    }

    [Theory, InlineData("BtnStart", nameof(AheadUI)), InlineData("BtnSign", nameof(DailySignUI))]
    public void What_comes_up_after_the_start_waits_for_the_hand_and_swallows_no_press(string button, string window)
    {
        (Player.Level, Player.SavingGoldCount, Player.HasEnterStep, Player.HasEnterChampion) = (20, 100, true, true);
        var menu = Open<MainUI>();
        for (var i = 0; i < 40; i++)
        {
            Engine.Input.MoveTo(100 + i, 700);
            Engine.StepFor(.1);
        }
        Assert.Null(Module.GetUI<PigUI>());
        for (var i = 0; i < 40 && Module.GetUI<PigUI>() == null; i++) Engine.StepFor(.1);
        Engine.StepFor(.35);
        Assert.NotNull(Module.GetUI<PigUI>());
        Click(menu.Get(button)!);
        Engine.StepFor(1);
        Assert.Equal((true, true), (Module.GetUI<PigUI>() == null, Module.GetUI(window) != null));
    }

    [Theory, InlineData(nameof(AheadUI)), InlineData(nameof(ClothStoreUI))]
    public void What_comes_by_itself_waits_for_a_window_or_page_that_the_player_has_opened(string window)
    {
        (Player.Level, Player.HasEnterStep, Player.HasEnterChampion) = (20, true, true);
        Open<MainUI>();
        Module.Open("Varnlake.UI.MainMenu", window);
        Engine.StepFor(1);
        Game.FreeShowUI<PigUI>(SavingType.Main_Panel);
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<PigUI>());
        Module.CloseForName(window);
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<PigUI>());
    }

    /// <summary>The shop has a turn among the windows that come by themselves. When it goes the next page isn't there yet.</summary>
    [Fact]
    public void What_comes_by_itself_does_not_slip_in_between_two_pages()
    {
        (Player.Level, Player.HasEnterStep, Player.HasEnterChampion) = (20, true, true);
        Open<MainUI>();
        Engine.StepFor(2);
        Turn(TagType.Shop);
        Game.FreeShowUI<PigUI>(SavingType.Main_Panel);
        Turn(TagType.Theme);
        Assert.Equal((true, true), (Module.GetUI<ClothStoreUI>() != null, Module.GetUI<PigUI>() == null));
        Turn(TagType.Main);
        Assert.NotNull(Module.GetUI<PigUI>());

        void Turn(TagType page)
        {
            MsgDispatcher.SendMessage(GameEvent.ChangeTag, page);
            Engine.StepFor(1.5);
        }
    }

    [Fact]
    public void A_week_that_ends_while_the_program_is_open_is_paid_on_the_next_visit()
    {
        (Player.Level, Player.FirstLogin) = (9, false);
        Ranking.GetTime();
        Ranking.LocalPerson.rank = 2;
        var coins = Player.Coin;
        Time.UtcNow += TimeSpan.FromDays(8);
        Open<MainUI>();
        Engine.StepFor(2);
        Assert.True(Player.Coin > coins);
    }

    [Fact]
    public void What_the_shop_is_painted_with_leads_to_its_looks()
    {
        (Player.Level, Player.FirstLogin) = (9, false);
        var menu = Open<MainUI>();
        Engine.StepFor(2);
        Click(menu.Get("BtnSkin")!);
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<ClothStoreUI>());
    }

    /// <summary>Not where coins or a show are asked for it, and never everywhere at once.</summary>
    [Fact]
    public void A_mark_stands_where_something_can_be_taken_now()
    {
        (Player.Level, Player.Coin, Player.SavingGoldCount, Player.FirstLogin) = (40, 5000, 0, false);
        var menu = Open<MainUI>();
        Engine.StepFor(2);
        Assert.Equal(["SignRed"], Marks());
        Player.SavingGoldCount = Settings.PigMax;
        MsgDispatcher.SendMessage(GameEvent.REDCHANGE);
        Assert.Equal(["PigRed", "SignRed"], Marks());
        Assert.True(menu.Get("BtnSavingPot")!.Find("Sign")!.IsVisible());

        string[] Marks() =>
        [
            .. ((string[])["BarrierRed", "ChainRed", "LightingRed", "PigRed", "SignRed", "StarRaceRed", "StarRed"])
                .Where(mark => IsSeen(menu, mark)),
            .. Module.GetUI<BotTagUI>()!.Get("ChampionRed")!.IsVisible() ? ["ChampionRed"] : Array.Empty<string>(),
        ];
    }

    [Fact]
    public void Tabs_open_their_pages_one_at_a_time()
    {
        Player.Level = 9;
        Open<MainUI>();
        var tabs = Module.GetUI<BotTagUI>()!;
        Color WordsOf(TagType page) => tabs.Get(page == TagType.Shop ? "ShopTxt" : "MainTxt")!.Get<Label>()!.Color;
        var onCream = WordsOf(TagType.Main);
        foreach (var page in (TagType[])[TagType.None, TagType.Shop, TagType.Shop, TagType.Main])
        {
            MsgDispatcher.SendMessage(GameEvent.ChangeTag, page);
            Engine.StepFor(1);
            Assert.Equal((page == TagType.Shop, true), (Module.GetUI<StoreUI>() != null, Module.GetUI<MainUI>() != null));
            Assert.Equal(onCream, WordsOf(page));
        }
        foreach (var (hides, seen) in ((object, bool)[])[(true, false), (false, true), (0, false), (1, true)])
        {
            MsgDispatcher.SendMessage(GameEvent.CloseTagUI, hides);
            Assert.Equal(seen, tabs.IsVisible);
        }
    }

    [Fact]
    public void A_page_comes_when_the_one_before_has_left_also_for_those_in_a_hurry()
    {
        Player.Level = 9;
        Open<MainUI>();
        TurnTo(TagType.Shop, 1);
        TurnTo(TagType.Theme, .1);
        Assert.False(Module.GetUI<ClothStoreUI>()!.IsViewReady);
        Engine.StepFor(.3);
        Assert.True(Module.GetUI<ClothStoreUI>()!.IsViewReady);
        foreach (var page in (TagType[])[TagType.Shop, TagType.Theme, TagType.Main, TagType.Theme]) TurnTo(page, .05);
        TurnTo(TagType.Shop, 1);
        Assert.Equal((true, null), (Module.GetUI<StoreUI>()!.IsViewReady, Module.GetUI<ClothStoreUI>()));
        Assert.DoesNotContain(Lines.All, static line => line.Contains("Exception"));

        void TurnTo(TagType page, double seconds)
        {
            MsgDispatcher.SendMessage(GameEvent.ChangeTag, page);
            Engine.StepFor(seconds);
        }
    }

    [Fact]
    public void After_the_start_of_the_game_the_menu_is_seen_to_come_in_once()
    {
        Player.Level = 9;
        var cover = Open<LoadUI>((Action)(() => Module.Show<MainUI>()));
        var (back, play) = (cover.Get<Image>("Back")!, Module.GetUI<MainUI>()!.Get("BtnStart")!);
        UpdateManager.Instance.StartCoroutine(FinishLevel());
        var sizes = new List<float>();
        for (var i = 0; i < 120; i++)
        {
            var wasThere = back.Exists() && cover.IsVisible;
            Engine.Step();
            // It goes at the end of a frame, which still shows it.
            if (!wasThere || back.Exists() && !back.Enabled) sizes.Add(play.LocalScale.X);
        }
        Assert.Equal((0, 1), (sizes[0], sizes[^1]));
        // Nobody who has started the game waits for Play any longer.
        Assert.InRange(sizes.FindIndex(size => size > .9f), 1, 20);

        // Built in steps, later in the frame than the menu has looked.
        IEnumerator FinishLevel()
        {
            yield return null;
            Module.Close<LoadUI>();
        }
    }

    [Fact]
    public void The_tabs_lie_in_the_dark_behind_the_daily_gift()
    {
        (Player.Level, Player.FirstLogin) = (9, false);
        var menu = Open<MainUI>();
        Engine.StepFor(1);
        Click(menu.Get("BtnSign")!);
        Engine.StepFor(1);
        var tabs = Module.GetUI<BotTagUI>()!;
        Click(tabs.Get("Tog_Shop")!);
        Engine.StepFor(1);
        Assert.Equal((true, null, null), (tabs.IsVisible, Module.GetUI<DailySignUI>(), Module.GetUI<StoreUI>()));
        Click(tabs.Get("Tog_Shop")!);
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<StoreUI>());
    }

    /// <summary>Beside all of them it only goes, once it could be seen.</summary>
    [Theory]
    [InlineData("Tog_Shop", true), InlineData("BtnSign", true), InlineData("", false)]
    public void A_press_that_ends_a_tip_also_does_what_its_button_does(string button, bool opens)
    {
        (Player.Level, Player.FirstLogin) = (9, false);
        var menu = Open<MainUI>();
        menu.Explain(menu.Get("BtnStart")!, "", () => { });
        Engine.StepFor(4);
        Assert.NotNull(Module.GetUI<ItemTipUI>());
        if ((Module.GetUI<BotTagUI>()!.Get(button) ?? menu.Get(button)) is { } hit) Click(hit);
        else Press(new Vector2(540, 1500));
        Engine.StepFor(1);
        Assert.Equal((null, opens), (Module.GetUI<ItemTipUI>(), Module.GetUI<StoreUI>() != null || Module.GetUI<DailySignUI>() != null));

        void Press(Vector2 at)
        {
            Engine.Input.Click(at.X, at.Y);
            while (Engine.Input.IsPlaying) Engine.Step();
        }
    }

    [Theory, InlineData(-440), InlineData(0), InlineData(440)]
    public void The_hand_of_a_tip_is_seen_as_a_whole(float x)
    {
        var tip = Open<ItemTipUI>("", new Vector3(x, -500, 0), "", () => { });
        Engine.StepFor(1);
        var hand = ((RectNode)tip.Get("Finger")!).GetRect4ScreenPointPoint(Module.UICamera!);
        Assert.All(hand, corner => Assert.InRange(corner.X, 0, Engine.Screen.Width));
    }

    [Fact]
    public void Nothing_of_the_menu_follows_a_quick_player_into_a_level()
    {
        Player.Level = 9;
        var menu = Open<MainUI>();
        Engine.StepFor(1);
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Theme);
        menu.Explain(menu.Get("BtnStart")!, "", () => { });
        MsgDispatcher.SendMessage(GameEvent.MainMenuStart);
        Engine.StepFor(3);
        Assert.Equal((true, true, true),
            (Module.GetUI<MainUI>() == null, Module.GetUI<ClothStoreUI>() == null, Module.GetUI<ItemTipUI>() == null));
    }

    [Fact]
    public void What_comes_up_by_itself_waits_for_the_window_that_the_player_has_opened()
    {
        (Player.Level, Player.SavingGoldCount, Player.HasEnterStep, Player.HasEnterChampion) = (20, 100, true, true);
        Open<MainUI>();
        var own = Open<StarBoxPreviewUI>();
        Engine.StepFor(5);
        Assert.Null(Module.GetUI<PigUI>());
        Click(own.Get("BtnClose")!);
        Engine.StepFor(5);
        Assert.NotNull(Module.GetUI<PigUI>());
    }

    /// <summary>Its pause, pressed unseen between the buttons of the menu, would cost a life.</summary>
    [Theory, InlineData(TagType.Main), InlineData(TagType.Shop)]
    public void What_a_level_with_few_moves_wants_is_told_in_the_level_only(TagType page)
    {
        Player.Level = 40;
        Open<MainUI>();
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, page);
        Engine.StepFor(1);
        Module.Show<StepAddUI>();
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<StepAddUI>());
    }
}
