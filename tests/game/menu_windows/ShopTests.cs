using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.MenuWindows;

/// <summary>Windows in which players spend something, or get something for nothing.</summary>
public sealed class ShopTests : GameWindowTest
{
    public ShopTests() => Begin();

    void Begin()
    {
        BeginGame(View<BuyItemView>(), View<PigView>(), View<DailySignView>(), View<ComboNumView>(),
            View<ClothStoreView>(), View<ClothStore2View>(), View<ModelStoreView>(), View<ClothTipView>(),
            View<StoreView>(), View<BlackMaskView>(), Atlas("useitem"), Atlas("cloth"), Atlas("theme"), Atlas("store"), Atlas("success"));
        // Little shows end at once, watched.
        (GlobalData.JumpVideo, SDKToolManager.Instance.IsDebugVer) = (true, true);
    }

    /// <summary>Nothing was said to the program before its end.</summary>
    void Restart()
    {
        Module.CloseAllNow();
        Start();
        Begin();
    }

    static DailySignMode Days => DataManagerPool.Instance.GetModel<DailySignMode>()!;

    static readonly int[] Rising = [3, 0, 200, 250, 300];

    [Fact]
    public void A_pack_costs_its_price_once_and_the_next_one_more()
    {
        (Player.Coin, Tables.dicUseItem[3001].wholesalePrice) = (500, Rising);
        foreach (var (left, count) in ((int, int)[])[(300, 7), (50, 10), (50, 10)])
        {
            var shop = Open<BuyItemUI>(PropType.Hint);
            Click(shop.Get("BtnBuy")!);
            if (Module.GetUI<BuyItemUI>() != null) Click(shop.Get("BtnBuy")!);
            Engine.StepFor(1);
            Assert.Equal((left, count), (Player.Coin, Held(PropType.Hint)));
            Module.Close<BuyItemUI>();
            Engine.StepFor(1);
        }
    }

    [Theory]
    [InlineData(PropType.Hint, 0, "Ui.PriceRises"), InlineData(PropType.Hint, 1, "Ui.PriceRises\nUi.PriceFalls")]
    [InlineData(PropType.Hint, 2, "Ui.PriceFalls"), InlineData(PropType.Magnet, 2, "")]
    public void A_price_that_changes_is_told_before(PropType booster, int bought, string told)
    {
        (Player.HintPriceCount, Tables.dicUseItem[3001].wholesalePrice) = (bought, Rising);
        var text = Open<BuyItemUI>(booster).Get<Label>("PriceTxt")!;
        Assert.Equal((told, told != ""), (text.Text, text.Node.Active));
    }

    [Fact]
    public void Whoever_wants_none_of_the_goods_on_offer_finds_the_way_on()
    {
        var store = Open<ModelStoreUI>();
        Engine.StepFor(3);
        var next = store.Get("BtnNext")!;
        Assert.Equal(Vector3.One, next.LocalScale);
        Click(next);
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<ModelStoreUI>());
    }

    /// <summary>The next press may be on its way.</summary>
    [Fact]
    public void Goods_on_offer_stay_in_their_places_when_one_is_bought()
    {
        Player.Coin = 5000;
        var cards = Cards(Open<ModelStoreUI>(), "Content");
        var places = cards.ConvertAll(card => card.Position);
        Click(Part(cards[0], "BtnBuy"));
        Engine.StepFor(2);
        Assert.Equal((3, Vector3.Zero), (cards.Count, cards[0].LocalScale));
        Assert.Equal(places, cards.ConvertAll(card => card.Position));
    }

    [Theory]
    [InlineData(79, 0, "BtnStart")]
    [InlineData(80, 0, "BtnOpen")]
    [InlineData(80, 1, "BtnAD")]
    // Nobody pays for a full one.
    [InlineData(160, 1, "BtnOpen")]
    public void The_piggy_bank_opens_from_half_full_on(int savings, int isForShow, string button)
    {
        Settings.IsPigAD = isForShow;
        (Player.Coin, Player.SavingGoldCount) = (10, savings);
        var bank = Open<PigUI>((int)SavingType.Main_Panel);
        Assert.Equal([button], Buttons());
        if (button == "BtnStart") return;
        Click(bank.Get(button)!);
        Engine.StepFor(2);
        Assert.Equal((10 + savings, 0), (Player.Coin, Player.SavingGoldCount));
        Assert.Equal(["BtnStart"], Buttons());

        string[] Buttons() => [.. ((string[])["BtnStart", "BtnAD", "BtnOpen"]).Where(name => bank.Get(name)!.Active)];
    }

    [Theory]
    [InlineData(40, 48)]
    [InlineData(155, 160)]
    [InlineData(160, 160)]
    public void After_a_level_the_piggy_bank_grows_until_it_is_full(int savings, int now)
    {
        (Settings.PigAddCount, Player.SavingGoldCount) = (8, savings);
        Open<PigUI>((int)SavingType.PlayEnd_Panel);
        Engine.StepFor(4);
        Assert.Equal((null, now), (Module.GetUI<PigUI>(), Player.SavingGoldCount));
    }

    [Fact]
    public void Shows_for_the_piggy_bank_count_also_when_the_program_is_killed()
    {
        (Settings.IsPigAD, Settings.PigADCount, Player.SavingGoldCount, Player.Coin) = (1, 3, 100, 10);
        Click(Open<PigUI>((int)SavingType.Main_Panel).Get("BtnAD")!);
        Engine.StepFor(2);
        Restart();
        (Settings.IsPigAD, Settings.PigADCount, Player.SavingGoldCount) = (1, 3, 100);
        Assert.Equal(1, Player.LookPigADCount);
        var bank = Open<PigUI>((int)SavingType.Main_Panel);
        for (var show = 0; show < 2; show++)
        {
            Click(bank.Get("BtnAD")!);
            Engine.StepFor(6);
        }
        Assert.Equal((110, 0, 0), (Player.Coin, Player.SavingGoldCount, Player.LookPigADCount));
    }

    [Fact]
    public void The_shop_has_coins_again_on_the_next_day_also_when_it_stays_open()
    {
        Assert.True(Player.CheckADCoin());
        Player.GetADCoin();
        Player.ADCoinCount = 1;
        var shop = Open<StoreUI>(true);
        Player.GetADCoin();
        Assert.Equal((true, 0), (shop.Get("SoldOut")!.Active, Cards(shop, "AllContent").Count));
        Time.UtcNow += TimeSpan.FromDays(1);
        Engine.StepFor(2);
        Assert.Equal((false, 1), (shop.Get("SoldOut")!.Active, Cards(shop, "AllContent").Count));
    }

    [Theory]
    [InlineData(4005, 1800)]
    [InlineData(4006, 30)]
    [InlineData(4007, 30)]
    public void A_booster_holds_for_as_long_as_its_prize_says(int booster, int amount)
    {
        var (icon, count, tag) = (new Image(), new Label(), new RectNode());
        foreach (var part in (Component[])[icon, count]) new RectNode().Add(part);
        new PrizeSign { Icon = icon, Count = count, TimeTag = tag }.Show(new() { datas = [booster, amount] });
        Player.AddReward(booster, amount);
        Assert.Equal("30m", count.Text);
        Assert.Contains("30:00", (string[])[Events.GetPropTime_Magnet(), Events.GetPropTime_AddTime(), Events.GetPropTime_AddStar()]);
    }

    /// <summary>Over New Year, on a leap day, and on the same day of another month.</summary>
    [Fact]
    public void A_gift_comes_with_each_new_day_of_the_calendar()
    {
        foreach (var visit in (string[])["2027-12-31", "2028-01-01", "2028-02-01", "2028-02-28", "2028-02-29", "2028-03-01"])
        {
            Time.UtcNow = DateTime.SpecifyKind(DateTime.Parse(visit), DateTimeKind.Utc).AddMinutes(1);
            Assert.True(Days.IsNewDay && Days.HasGift, visit);
            for (var i = 0; i < 2; i++) Days.CountToday();
            Days.Take(Days.CUR_SignDay);
            Time.UtcNow = Time.UtcNow.AddHours(23);
            Assert.False(Days.IsNewDay || Days.HasGift, visit);
        }
        Assert.Equal(6, Days.CUR_SignDay);
    }

    [Fact]
    public void A_day_without_its_gift_ends_no_week()
    {
        Settings.Signin[2] = 9999;
        for (var day = 1; day <= 8; day++)
        {
            Days.CountToday();
            Assert.Equal((day, day != 3, day == 8 ? 1 : day), (day, Days.HasGift, Days.CUR_SignDay));
            if (day != 3) Days.Take(Days.CUR_SignDay);
            Time.UtcNow += TimeSpan.FromDays(1);
        }
    }

    [Fact]
    public void Each_day_brings_a_gift_and_the_seventh_a_large_one()
    {
        for (var day = 1; day <= 8; day++)
        {
            var before = Player.Coin;
            var gift = day <= 7 ? Settings.Signin[day - 1] : Settings.Signin2[0];
            var coins = GameMode.CoinsIn(Events.GetRewardConfig((int)gift));
            Assert.True(Days.HasGift && coins > 0);
            var calendar = Open<DailySignUI>();
            var days = Cards(calendar, "Content");
            if (day <= 6)
                ClickThrice(Part(days[day - 1], "Get_Btn"));
            else if (day == 7)
                ClickThrice(calendar.Get("B_GetBtn")!);
            else Click(Part(days[0], "Get_Btn"));
            Assert.Equal(coins, Player.Coin - before);
            // What comes tomorrow can't be had today.
            if (day < 6) Click(Part(days[day], "Get_Btn"));
            Assert.Equal(coins, Player.Coin - before);
            Click(calendar.Get("Close_Btn")!);
            Engine.StepFor(1);
            Assert.False(Days.HasGift);
            Time.UtcNow += TimeSpan.FromDays(1);
        }
    }

    [Fact]
    public void What_was_in_a_gift_can_be_read_on_it()
    {
        var texts = Open<ComboNumUI>();
        var gift = Cards(Open<DailySignUI>(), "Content")[0];
        Click(Part(gift, "Get_Btn"));
        Engine.StepFor(1.4);
        var (card, told) = (((RectNode)gift).Corners(), texts.Root.GetAllBelow<Label>().Where(label => label.Node.IsActive).ToList());
        Assert.NotEmpty(told);
        Assert.All(told, amount =>
        {
            Assert.Equal(1, amount.Node.Need<CanvasGroup>().Alpha);
            Assert.InRange(amount.Node.Position.X, card.Min(corner => corner.X), card.Max(corner => corner.X));
            Assert.InRange(amount.Node.Position.Y, card.Min(corner => corner.Y), card.Max(corner => corner.Y));
        });
    }

    [Fact]
    public void Over_a_level_too_the_gift_of_the_day_helps_who_lacks_coins()
    {
        (Player.Coin, Game.Wish) = (230, new Wish(250, null));
        var shop = Open<StoreUI>(true);
        Click(shop.Get("BtnGift")!);
        Engine.StepFor(1);
        var calendar = Module.GetUI<DailySignUI>()!;
        Click(Part(Cards(calendar, "Content")[0], "Get_Btn"));
        Click(calendar.Get("Close_Btn")!);
        Engine.StepFor(1);
        Assert.Equal((true, Vector3.One, false), (Player.Coin > 230, shop.Root.LocalScale, IsSeen(shop, "BtnGift")));
    }

    [Fact]
    public void It_stays_dark_on_the_way_back_from_the_shop()
    {
        Game.OnInit();
        Player.Coin = 0;
        Game.GoShopping(() => Module.Show<BuyItemUI>(PropType.Refresh));
        Engine.StepFor(1);
        var dark = Module.GetUI<BlackMaskUI>();
        Click(Module.GetUI<StoreUI>()!.Get("Btn_Close")!);
        for (var i = 0; i < 60; i++)
        {
            Engine.Step();
            Assert.Same(dark, Module.GetUI<BlackMaskUI>());
        }
        Assert.True(dark != null && Module.GetUI<BuyItemUI>() is { IsViewReady: true });
    }

    [Theory, InlineData(-1), InlineData(0)]
    public void A_gift_is_not_among_the_looks_before_it_comes(int levelsAhead)
    {
        var gift = Looks.ThemeList.FindIndex(look => look is { get: Theme.Free, cost: > 0 });
        Player.Level = levelsAhead + Tables.dicLvA.Values.First(level => level.skin is [var look, ..] && look == gift).id;
        var cells = Open<ClothStoreUI>().Get("NormalContent")!.GetAllBelow<UIVideoBtn>(inactiveToo: true).Count();
        Assert.True(Looks.IsStillToPay(gift));
        // The template is one, too.
        Assert.Equal(Looks.ThemeList.Count(look => look.level == 0) + 1 + levelsAhead, cells);
    }

    /// <summary>Whoever wears a bought one may keep it on. A gift is his in any case, what costs a little show is not.</summary>
    [Theory]
    [InlineData(Theme.Free, "BtnGet", true, false)]
    [InlineData(Theme.Free, "BtnClose", false, false)]
    [InlineData(Theme.ForVideos, "BtnClose", false, true)]
    public void Whatever_the_player_wears_he_hears_of_the_look_that_comes_next(int get, string way, bool isPutOn, bool isStillToPay)
    {
        const int Worn = 2;
        Looks.GetTheme(Worn).cost = 0;
        Looks.ThemeID = Worn;
        var next = Looks.ThemeList.FindIndex(look => look.get == get && look.cost > 0);
        Player.GetLevelConfigByID(Player.Level + 1).skin = [next, 1];
        var tip = Open<ClothTipUI>();
        Engine.StepFor(3);
        Click(tip.Get(way)!);
        Engine.StepFor(1);
        Assert.Equal((isPutOn ? Looks.ThemeList[next].id : Worn, isStillToPay), (Looks.ThemeID, Looks.IsStillToPay(next)));
    }

    /// <summary>Over a level no way leads there from the looks, so nobody comes for one later.</summary>
    [Fact]
    public void The_shop_speaks_of_what_is_missing_only_to_whom_it_was_opened_for()
    {
        Player.Coin = 10;
        var looks = Open<ClothStoreUI>();
        Click(Part(FirstOnSale(looks, "NormalContent"), "BtnBuy"));
        Module.Close<ClothStoreUI>();
        Engine.StepFor(1);
        Assert.False(IsSeen(Open<StoreUI>(true), "WishTxt"));
        Module.Close<StoreUI>();
        Engine.StepFor(1);
        var offers = Open<ModelStoreUI>();
        Engine.StepFor(3);
        Click(Part(FirstOnSale(offers, "Content"), "BtnBuy"));
        Engine.StepFor(1);
        // In its place: the way on to the next level would lead there below the shop.
        Assert.Equal((true, false), (IsSeen(Module.GetUI<StoreUI>()!, "WishTxt"), offers.IsVisible));
        Click(Module.GetUI<StoreUI>()!.Get("Btn_Close")!);
        Engine.StepFor(1);
        Assert.True(offers.IsVisible);
    }

    [Fact]
    public void At_midnight_the_next_gift_is_there()
    {
        Time.UtcNow = new DateTime(2030, 5, 6, 23, 59, 57, DateTimeKind.Utc);
        Click(Part(Cards(Open<DailySignUI>(), "Content")[0], "Get_Btn"));
        Assert.False(Days.HasGift);
        Engine.StepFor(5);
        Click(Part(Cards(Module.GetUI<DailySignUI>()!, "Content")[1], "Get_Btn"));
        Assert.Equal((2, false), (Days.CUR_SignDay, Days.HasGift));
    }

    /// <summary>In the store of all looks, and in that between two levels.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_look_for_most_of_the_coins_is_bought_after_a_question(bool isBetweenLevels)
    {
        OpenPlatformViews();
        Player.Coin = 950;
        // Any of them may be offered between two levels.
        foreach (var look in Looks.ThemeList.Where(look => look is { get: Theme.ForCoins, cost: > 0 })) look.cost = 500;
        BaseUI store = isBetweenLevels ? Open<ClothStore2UI>() : Open<ClothStoreUI>();
        var cell = FirstOnSale(store, isBetweenLevels ? "Content" : "NormalContent");
        var price = int.Parse(Price(Part(cell, "BtnBuy")));
        foreach (var (answer, left) in ((string, int)[])[("btnFalse", 950), ("btnTrue", 950 - price)])
        {
            Click(Part(cell, "BtnBuy"));
            Engine.StepFor(1);
            Assert.Equal((true, 950), (ConfirmTips.IsOpen, Player.Coin));
            Click(Module.GetUINode("UIAlert")!.GetAllBelow<Button>().Find(button => button.Node.Name == answer)!.Node);
            Engine.StepFor(1);
            Assert.Equal((false, left), (ConfirmTips.IsOpen, Player.Coin));
        }
    }

    [Fact]
    public void Goods_between_two_levels_are_bought_after_a_question()
    {
        OpenPlatformViews();
        Player.Coin = 1000;
        Click(Part(FirstOnSale(Open<ModelStoreUI>(), "Content"), "BtnBuy"));
        Assert.Equal((true, 1000), (ConfirmTips.IsOpen, Player.Coin));
    }

    [Theory, InlineData(0, false), InlineData(6, true)]
    public void The_store_opens_where_the_look_is_that_is_worn(int look, bool isRare)
    {
        Looks.GetTheme(look).cost = 0;
        Looks.ThemeID = look;
        var store = Open<ClothStoreUI>();
        Assert.Equal((isRare, !isRare), (store.Get("ScrollRarity")!.Active, store.Get("ScrollNormal")!.Active));
        Assert.Equal(isRare, store.Get("ToggleRarity")!.Get<Toggle>()!.IsOn);
    }

    /// <summary>The display comes with the sign of the level, which may still be loading then.</summary>
    [Fact]
    public void A_rack_of_the_display_keeps_the_sign_that_was_asked_for_last()
    {
        var sign = new Image { Sprite = Atlases.Sprite("theme/widget_1") };
        var picture = new RectNode("ThemeBg");
        picture.Add(sign);
        var roof = new Node { With = { new Node("ThemeCanvas") { With = { picture } } } };
        foreach (var look in (int[])[3, 1]) ThemeSign.Change(roof, "theme", "widget_", [look]);
        Engine.StepFor(1);
        Assert.Equal("widget_1", sign.Sprite!.Name);
    }

    [Fact]
    public void A_look_is_tried_on_and_comes_off_unless_it_is_bought()
    {
        var worn = -1;
        MsgDispatcher.AddEventListener(GameEvent.OnChangeWall, args => worn = (int)args![0]);
        (Player.Coin, var dear) = (500, Looks.ThemeList.First(theme => theme is { get: Theme.ForCoins, cost: 500 }));
        var store = Open<ClothStoreUI>();
        Assert.Equal(Looks.GetWallResByID(Looks.GetThemeConfig(0).wall), worn);
        var cell = FirstOnSale(store, "NormalContent");
        Click(Part(cell, "SkinBtn"));
        Assert.Equal((Looks.GetWallResByID(Looks.GetThemeConfig(dear.id).wall), 0), (worn, Looks.ThemeID));
        Module.Close<ClothStoreUI>();
        Engine.StepFor(1);
        Assert.Equal(Looks.GetWallResByID(Looks.GetThemeConfig(0).wall), worn);

        store = Open<ClothStoreUI>();
        cell = FirstOnSale(store, "NormalContent");
        // Progress from another device comes while the store is open.
        Looks.UpdateDataCallBack(JsonText.Write(new SkinData()));
        Click(Part(cell, "BtnBuy"));
        Engine.StepFor(1);
        Assert.Equal((0, dear.id, 0), (Player.Coin, Looks.ThemeID, Looks.GetTheme(dear.id).cost));
    }
}
