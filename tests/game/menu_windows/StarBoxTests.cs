using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.MenuWindows;

/// <summary>The star box in the menu: its stars come flying, and when it is full it opens by itself.</summary>
public sealed class StarBoxTests : GameWindowTest
{
    public StarBoxTests() => BeginGame(View<MainView>(), View<BotTagView>(), View<StarBoxPreviewView>(), View<EmptyQueueView>(), View<AheadView>(),
        View<CurrencyRewardView>(), View<ToastView>(), View<PurseView>(), View<SetView>(), View<DailySignView>(),
        Atlas("ahead"), Atlas("home"), Atlas("useitem"), Atlas("success"), Atlas("starconvert"));

    [Fact]
    public void A_full_star_box_opens_once_and_nothing_is_left_running_when_the_menu_goes()
    {
        (Player.Level, Player.Star, Player.FirstLogin) = (9, Player.TargetStar + 5, false);
        var menu = Open<MainUI>();
        Engine.StepFor(4);
        Assert.Equal((1, "5"), (Player.StarBoxLevel, Text(menu, "StarBoxTxt").Split('/')[0]));
        Module.Close<MainUI>();
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<BotTagUI>());
        Player.Star = Player.TargetStar;
        Engine.StepFor(3);
        Assert.Equal(1, Player.StarBoxLevel);
    }

    [Fact]
    public void A_press_while_the_box_leaps_keeps_nothing_else_waiting()
    {
        (Player.Level, Player.Star, Player.LastGetStar, Player.FirstLogin) = (19, Player.TargetStar + 20, 20, false);
        var menu = Open<MainUI>();
        Engine.StepFor(1.6);
        Click(menu.Get("BtnSet")!);
        Engine.StepFor(1);
        Click(Module.GetUI<SetUI>()!.Get("BtnClose")!);
        Engine.StepFor(1);
        Assert.Equal((0, null), (Player.StarBoxLevel, Module.GetUI<CurrencyRewardUI>()));
        Click(menu.Get("BtnSign")!);
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<DailySignUI>());
    }

    [Fact]
    public void Coins_are_counted_when_they_come_out_of_their_box()
    {
        (Player.Level, Player.Coin, Player.FirstLogin) = (9, 450, false);
        var menu = Open<MainUI>();
        Events.ShowRewardUI(new GiftRewardConfig { ActivityReward = [new() { datas = [2001, 100] }] }, GiftType.Star, null);
        Player.CoinChange(true, 100);
        Engine.StepFor(2.5);
        Assert.Equal((550, "450"), (Player.Coin, Text(menu, "CoinTxt")));
        Click(Module.GetUI<CurrencyRewardUI>()!.Get("collectBtn")!);
        Engine.StepFor(2);
        Assert.Equal("550", Text(menu, "CoinTxt"));
    }

    /// <summary>What is due at one moment comes on one page. Who has stars for a whole row wants to play, too.</summary>
    [Theory]
    [InlineData(2, 2), InlineData(5, 3)]
    public void Stars_for_several_boxes_open_them_side_by_side(int full, int opened)
    {
        (Player.Level, Player.FirstLogin) = (9, false);
        Player.StarBoxLevel = full;
        (Player.Star, Player.StarBoxLevel) = (Player.CostStar, 0);
        Open<MainUI>();
        Engine.StepFor(4);
        var page = Module.GetUI<CurrencyRewardUI>()!;
        var boxes = page.Root.Children.ToArray().Count(part => part.Active && part.Name.StartsWith("Box_2"));
        Assert.Equal((opened, opened), (Player.StarBoxLevel, boxes));
        Assert.Equal($"x{Player.Coin}", page.Root.GetAllBelow<Label>().First(label => label.Node.Name == "Count" && label.Node.IsActive).Text);
        Click(page.Get("collectBtn")!);
        Engine.StepFor(4);
        Assert.Equal((true, true), (Module.GetUI<CurrencyRewardUI>() == null, Module.GetUI<EmptyQueueUI>() == null));
    }

    [Fact]
    public void Star_boxes_hold_what_was_promised_and_only_boosters_that_are_known()
    {
        for (var box = 0; box < 20; box++)
        {
            // The later ones count on boosters that everybody has by then. The first one opens before the bulb is presented.
            Player.StarBoxLevel = box % 4;
            Player.Level = Player.StarBoxLevel == 0 ? 4 : 5;
            var preview = Open<StarBoxPreviewUI>();
            var (gift, coins) = (Events.GetStarRewardConfig()!, Player.Coin);
            Assert.Equal(gift.ActivityReward.Count, Cards(preview, "Prizes").Count);
            // Coins alone are for those who know no booster.
            Assert.Equal(Player.Level > 4, gift.ActivityReward.Count > 1);
            Assert.All(gift.ActivityReward, item => Assert.True(item.datas[0] == 2001 || Player.Level > 4 && item.datas[0] == (int)PropType.Hint));
            Events.GetStarReward();
            Assert.Equal(gift.ActivityReward.Where(item => item.datas[0] == 2001).Sum(item => item.datas[1]), Player.Coin - coins);
            Module.CloseAllNow();
            Engine.StepFor(.5);
        }
    }

    [Theory]
    // What the player has would cover the new price of the opened box, or not.
    [InlineData(95, 2), InlineData(7, 3)]
    public void Dearer_boxes_take_no_stars_back_not_even_for_a_moment(int stars, int dearer)
    {
        (Player.Level, Player.StarBoxLevel) = (9, 1);
        Player.Star = Player.CostStar + stars;
        foreach (var item in Tables.dicUseItem.Values) item.itemvalue *= dearer;
        Assert.StartsWith($"{stars}/", Text(Open<MainUI>(), "StarBoxTxt"));
    }

    [Theory]
    [InlineData(50, false)]
    // They fill the box, on the first way home after the start of the game.
    [InlineData(120, true)]
    public void Stars_won_are_not_counted_before_they_have_come(int stars, bool isFirst)
    {
        (Player.Level, Player.Star, Player.LastGetStar, Player.FirstLogin) = (9, stars, 20, isFirst);
        Assert.Equal(isFirst, stars >= Player.TargetStar);
        var menu = Module.Show<MainUI>()!;
        while (!menu.IsViewReady) Engine.Step();
        var seen = new List<int>();
        for (var i = 0; i < 300 && Player.StarBoxLevel == 0; i++)
        {
            seen.Add(int.Parse(Text(menu, "StarBoxTxt").Split('/')[0]));
            Assert.False(seen[^1] < Player.TargetStar && menu.Get("StarRed")!.IsVisible());
            // Coins from elsewhere show everything anew.
            if (i % 20 == 0) MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
            Engine.Step();
        }
        Assert.Equal((stars - 20, stars), (seen[0], seen[^1]));
        Assert.Equal(seen.Order(), seen);
    }

    /// <summary>They came on the last visit: only the box itself is still to be opened.</summary>
    [Fact]
    public void After_a_restart_the_star_box_has_all_its_stars()
    {
        (Player.Level, Player.Star) = (9, 120);
        var menu = Module.Show<MainUI>()!;
        while (!menu.IsViewReady) Engine.Step();
        Assert.StartsWith("120/", Text(menu, "StarBoxTxt"));
    }

    [Fact]
    public void A_star_box_is_the_only_surprise_of_a_visit()
    {
        (Player.Level, Player.Star, Player.FirstLogin) = (9, Player.TargetStar, false);
        Open<MainUI>();
        Engine.StepFor(4);
        Click(Module.GetUI<CurrencyRewardUI>()!.Get("collectBtn")!);
        Engine.StepFor(1);
        Game.LimitShowUI<StarBoxPreviewUI>();
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<StarBoxPreviewUI>());
    }

    [Theory]
    [InlineData(0, 0, true), InlineData(1, 1, false)]
    public void The_piggy_bank_comes_up_by_itself_when_no_present_does(int fullBoxes, int opened, bool isOffered)
    {
        (Player.Level, Player.SavingGoldCount) = (20, Settings.PigStage);
        Player.Star = fullBoxes * Player.TargetStar;
        Open<MainUI>();
        Engine.StepFor(4);
        Assert.Equal((opened, isOffered), (Player.StarBoxLevel, Player.PigHalfOpen));
    }

    [Theory]
    [InlineData("BtnStar", 1)]
    [InlineData("BtnStart", 0)]
    public void A_press_while_the_star_box_comes_decides_about_it(string button, int boxes)
    {
        // The window before the level stands over the menu.
        Player.Level = 19;
        for (var moment = 0.2; moment < 1.6; moment += 0.2)
        {
            (Player.StarBoxLevel, Player.FirstLogin, Player.LastGetStar) = (0, false, 20);
            Player.Star = Player.TargetStar + 20;
            var menu = Open<MainUI>();
            Engine.StepFor(moment);
            Click(menu.Get(button)!);
            Engine.StepFor(3);
            Assert.Equal((moment, boxes), (moment, Player.StarBoxLevel));
            Module.CloseAllNow();
            UIQueueManager.Instance.CloseAll();
            Engine.StepFor(1);
        }
    }

    /// <summary>He was too quick for it.</summary>
    [Theory]
    [InlineData(.6), InlineData(1.4)]
    public void Who_turns_back_before_a_level_gets_the_box_that_was_still_to_come(double moment)
    {
        (Player.Level, Player.Star, Player.LastGetStar, Player.FirstLogin) = (19, Player.TargetStar, 20, false);
        var menu = Open<MainUI>();
        Engine.StepFor(moment);
        Click(menu.Get("BtnStart")!);
        Engine.StepFor(2);
        Click(Module.GetUI<AheadUI>()!.Get("BtnClose")!);
        Engine.StepFor(5);
        Assert.Equal((1, true), (Player.StarBoxLevel, Module.GetUI<CurrencyRewardUI>() != null));
    }
}
