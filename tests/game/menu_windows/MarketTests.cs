using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.MenuWindows;

/// <summary>The market behind the menu shows how far the player has come.</summary>
public sealed class MarketTests : GameWindowTest
{
    public MarketTests()
    {
        BeginGame([View<MainView>(), View<BotTagView>(), View<EmptyQueueView>(), View<StoreView>(), View<AheadView>(), Atlas("ahead"),
            Atlas("store"), Atlas("home"), Atlas("useitem"), Atlas("success"), Atlas("starconvert"), Atlas("market"),
            .. Market.All.Where(piece => piece is not Content.Atlas).Select(Blank)]);
        Player.FirstLogin = false;
    }

    /// <summary>Pictures take long to draw; their names are enough.</summary>
    static (string, byte[]) Blank(Piece picture) =>
        (picture.Bundle, new BundleWriter(picture.Bundle).Add(new Texture(picture.Name, 1, 1, new byte[4])).ToBytes());

    [Theory]
    [InlineData(2, 0, 3, "drink_9")]
    [InlineData(17, 1, 6, "snack_5")]
    [InlineData(93, 2, 8, "snack_4")]
    public void The_stall_grows_and_sells_what_the_player_has_met(int level, int size, int places, string newest)
    {
        Player.Level = level;
        var menu = Open<MainUI>();
        var stall = Assert.Single(Enumerable.Range(0, 3).Select(i => menu.Get($"Stall_{i}")!), stall => stall.Active);
        var goods = stall.Children.ToArray().Where(good => good.Active && good.Get<Friend>() != null)
            .Select(good => good.Get<Picture>()!.Source!.Name).ToList();
        Assert.Equal(($"stall_0_{size}", places), (stall.Get<Picture>()!.Source!.Name, goods.Distinct().Count()));
        Assert.Empty(goods.Except(Player.MetGoods()));
        Assert.Contains(newest, goods);
        Engine.StepFor(2);
        Click(stall);
        Click(stall);
        Engine.StepFor(1);
        Assert.Equal((true, TagType.Shop), (Module.GetUI<StoreUI>() != null, Player.TagType));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_larger_stall_is_only_news_to_who_has_not_seen_it(bool wasSeen)
    {
        Player.Level = 93;
        if (wasSeen) Open<MainUI>();
        Module.CloseAllNow();
        Game.IsWinnerComing = true;
        Assert.Equal(wasSeen, Open<MainUI>().Get("Stall_2")!.Active);
    }

    /// <summary>The land goes on around the game there, without them.</summary>
    [Theory]
    [InlineData(1080, 1920, true)]
    [InlineData(1400, 900, false)]
    [InlineData(400, 1000, false)]
    public void What_is_in_the_air_is_never_cut_off_within_the_window(float width, float height, bool canLeave)
    {
        Player.Level = 17;
        Engine.Screen.WindowSize = new Vector2(width, height);
        var air = Open<MainUI>().Get("Bg")!.GetAllBelow<Drift>();
        var (screen, window, isCut) = (Engine.Screen.Size, Engine.Screen.Area.Min, false);
        for (var second = 0; second < 40; second++)
        {
            Engine.StepFor(1);
            foreach (var thing in air)
            {
                var (at, half) = (thing.Rect.ToScreen(Vector2.Zero), thing.Rect.Size * thing.Rect.LocalScale.X / 2);
                var free = Vector2.Min(at, screen - at) - half;
                isCut |= thing.Node.Get<Image>()!.Color.A > .1f && (canLeave || window.X > 0 ? free.X : free.Y) < 0;
            }
        }
        Assert.Equal(canLeave, isCut);
    }

    /// <summary>Up to level 101, and on the stall as large as it is by then.</summary>
    [Fact]
    public void Each_chest_on_the_road_brings_something_for_the_stall()
    {
        var chests = 0;
        for (var level = 2; level <= 101; level++)
        {
            Player.Level = level - 1;
            var isReached = Player.IsChestReached;
            Player.Level = level;
            var isNew = Open<MainUI>().Get("Bg")!.GetAllBelow<Finery>().Any(thing => thing.level == level);
            Assert.True(isNew == isReached, $"level {level}");
            chests += isNew ? 1 : 0;
            Module.CloseAllNow();
        }
        Assert.Equal(20, chests);
    }

    /// <summary>Also on the first visit after a start, while the hand that has taken the gift rests on Play.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_a_chest_has_brought_is_put_up_before_the_players_eyes(bool isFirstVisit)
    {
        Player.Level = 15;
        Player.NoteWin(0, feedsPig: false);
        Player.LeaveWonLevel();
        Assert.Equal([16], Player.NewFinery);
        Player.FirstLogin = isFirstVisit;
        var menu = Open<MainUI>();
        var market = menu.Get("Bg")!;
        var play = ((RectNode)menu.Get("BtnStart")!).ToScreen(Vector2.Zero);
        if (isFirstVisit) Engine.Input.MoveTo(play.X, play.Y);
        Assert.False(IsThere());
        Engine.StepFor(8);
        Assert.True(IsThere());
        Assert.Empty(Player.NewFinery);
        var thing = Assert.Single(market.GetAllBelow<Finery>(), thing => thing.level == 16);
        Assert.Equal((thing.home, Vector3.One), (thing.Rect.Anchored, thing.Rect.LocalScale));

        bool IsThere() => market.GetAllBelow<Finery>().Any(thing => thing.level == 16);
    }

    [Fact]
    public void Whoever_looks_at_the_next_level_first_sees_it_when_he_comes_back()
    {
        for (var pressed = 1.2; pressed < 2.6; pressed += .2)
        {
            Player.Level = 20;
            Player.NoteWin(0, feedsPig: false);
            Player.LeaveWonLevel();
            var menu = Open<MainUI>();
            Engine.StepFor(pressed);
            Click(menu.Get("BtnStart")!);
            Engine.StepFor(1);
            Click(Module.GetUI<AheadUI>()!.Get("BtnClose")!);
            Engine.StepFor(6);
            Assert.True(Player.NewFinery.Count == 0 && menu.Get("Bg")!.GetAllBelow<Finery>().Any(thing => thing.level == 21), $"after {pressed} s");
            Module.CloseAllNow();
        }
    }

    /// <summary>They are glad, and nothing else happens. A frame is as long as the game has been minimized.</summary>
    [Theory, InlineData(0), InlineData(14)]
    public void Friends_who_are_pressed_wave(int daysAway)
    {
        Player.Level = 17;
        var market = Open<MainUI>().Get("Bg")!;
        var bear = (RectNode)market.Find("bear")!;
        Engine.StepFor(2);
        Engine.Step(daysAway * 86400);
        Engine.StepFor(1);
        Assert.All(market.GetAllBelow<Drift>(), thing => Assert.InRange(thing.Rect.Anchored.X, -900, 900));
        Click(bear);
        Engine.StepFor(.5);
        Assert.True(bear.Find("Wave")!.Active || bear.Find("Waved")!.Active);
        Assert.Equal((null, null), (Module.GetUI<StoreUI>(), MenuPageUI.NextPage));
    }

    [Fact]
    public void The_market_wears_the_look_that_was_chosen_last()
    {
        Player.Level = 17;
        var menu = Open<MainUI>();
        foreach (var look in (int[])[1, 4, 2])
        {
            Looks.ThemeID = look;
            Looks.SetSceneByTheme(Looks.GetThemeConfig(look));
        }
        Engine.StepFor(1);
        Assert.Equal(("land_2", "stall_2_1"), (Shown("Land"), Shown("Stall_1")));
        Assert.Equal(["land_2", "stall_2_1"], ((string[])["land_0", "land_1", "land_4", "land_2", "stall_0_1", "stall_1_1", "stall_4_1", "stall_2_1"])
            .Where(picture => ResLoadHelper.LoadedTexture($"market/{picture}.png") != null));

        string Shown(string part) => menu.Get(part)!.Get<Picture>()!.Source!.Name;
    }

    [Fact]
    public void Who_comes_home_with_a_win_is_waved_at()
    {
        (Player.Level, Player.WinBackHome) = (17, true);
        Assert.True(Game.CheckBackHome());
        Assert.True(IsWavedAt());
        Module.CloseAllNow();
        Game.GoBackHome();
        Assert.False(IsWavedAt());

        bool IsWavedAt()
        {
            Engine.StepFor(1);
            var bear = Module.GetUI<MainUI>()!.Get("Bg")!.Find("bear")!;
            return bear.Find("Wave")!.Active || bear.Find("Waved")!.Active;
        }
    }
}
