using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.GameEvents;

/// <summary>The exchange of stars and the chain of gifts: things that are taken one after the other, each once.</summary>
public sealed class ExchangeTests : GameWindowTest
{
    public ExchangeTests()
    {
        BeginGame(View<StarConvertView>(), View<ContinuousExchangeView>(), View<ToastView>(), View<LittleShowView>(), View<FlyTipView>(),
            Atlas("useitem"), Atlas("starconvert"), Atlas("ContinuousExchange"));
        // A Wednesday.
        Time.UtcNow = new DateTime(2030, 7, 3, 10, 0, 0, DateTimeKind.Utc);
        Player.Level = 50;
    }

    /// <summary>As after the end of a program that had no chance to save.</summary>
    static void ReadSaves()
    {
        (Player.Coin, Player.StarX, Player.ContinuousExchangekey, Events.StarXID) = (-1, -1, -1, -1);
        Player.OnInit();
        Events.OnInit();
    }

    /// <summary>The one to be seen of all that are called so.</summary>
    static Node Seen(BaseUI window, string part) =>
        window.Root.GetAllBelow<Button>().First(button => button.Node.Name == part && button.Node.IsSeen()).Node;

    [Fact]
    public void Offers_are_paid_once_and_in_their_order()
    {
        Player.StarX = 190;
        Events.TryShowStarXBtn();
        var (window, before) = (Open<StarConvertUI>(), Held(PropType.Hint));
        ClickThrice(Seen(window, "BtnBuy"));
        Assert.Equal((130, 1, before + 1), (Player.StarX, Events.StarXID, Held(PropType.Hint)));
        ClickThrice(Seen(window, "BtnBuy"));
        Assert.Equal((30, 2, "30"), (Player.StarX, Events.StarXID, Text(window, "CoinTxt")));
        // Too few for the third one: nothing green is left to press.
        Assert.DoesNotContain(window.Root.GetAllBelow<Button>(), button => button.Node.Name == "BtnBuy" && button.Node.IsSeen());
        Player.StarX = 1000;
        for (var i = 0; i < 10; i++) Events.GetStarXReward(window.Root);
        ReadSaves();
        Assert.Equal((1000 - 140 - 180 - 220 - 280, 6, before + 1), (Player.StarX, Events.StarXID, Held(PropType.Hint)));
    }

    [Fact]
    public void A_new_week_closes_the_old_path_and_begins_another()
    {
        Events.TryShowStarXBtn();
        (Events.StarXID, Player.ContinuousExchangekey) = (3, 0);
        Open<StarConvertUI>();
        Open<ContinuousExchangeUI>();
        Player.ContinuousExchangekey = 4;
        MsgDispatcher.SendMessage(GameEvent.Receive_ContinuousExchange_Prop);
        Time.UtcNow += TimeSpan.FromDays(5);
        Engine.StepFor(2);
        Assert.Equal((true, true), (Module.GetUI<StarConvertUI>() == null, Module.GetUI<ContinuousExchangeUI>() == null));
        Assert.Equal((0, 0), (Events.StarXID, Player.ContinuousExchangekey));
    }

    [Fact]
    public void A_video_watched_over_the_end_of_the_week_still_brings_its_prize()
    {
        Events.TryShowStarXBtn();
        Player.GetStarXChestConfigByID(0).itemvalue = 1;
        var before = Held(PropType.Hint);
        Watch(Open<StarConvertUI>(), "BtnAD");
        Assert.Equal((before + 1, 0), (Held(PropType.Hint), Events.StarXID));

        ActControl.I.GetContinuousExchangeLeftTime();
        (Player.Coin, Player.ContinuousExchangekey) = (0, 1);
        Watch(Open<ContinuousExchangeUI>(), "BtnReceiveAD");
        Assert.Equal((20, 0), (Player.Coin, Player.ContinuousExchangekey));

        void Watch(BaseUI window, string button)
        {
            Click(Seen(window, button));
            Engine.StepFor(2);
            Time.UtcNow += TimeSpan.FromDays(5);
            Engine.StepFor(10);
            Assert.Null(Module.GetUI(window.GetType().Name));
            Time.UtcNow += TimeSpan.FromDays(2);
        }
    }

    [Theory]
    [InlineData(.05)]
    [InlineData(1)]
    public void A_gift_taken_makes_room_for_the_next_however_early(double after)
    {
        var window = Module.Show<ContinuousExchangeUI>()!;
        Engine.StepFor(after);
        ClickThrice(Seen(window, "BtnReceive"));
        Engine.StepFor(2);
        Assert.Equal((1, 10), (Player.ContinuousExchangekey, Player.Coin));
        var gifts = window.Get("Content")!.Children.ToArray().Cast<RectNode>()
            .Where(gift => gift.Active && gift.Find("PnlItem") != null && gift.Anchored.X == 0).ToArray();
        Assert.Equal(9, gifts.Length);
        for (var i = 0; i < gifts.Length; i++) Assert.Equal(-272 * (i + .5f), gifts[i].Anchored.Y, .5);
        // The next one wants a show, those behind it have to wait.
        Click(Seen(window, "ImgLock"));
        Engine.StepFor(.5);
        Assert.Equal((1, 1), (Player.ContinuousExchangekey, Toasts()));
        Click(Seen(window, "BtnReceiveAD"));
        Engine.StepFor(9);
        ReadSaves();
        Assert.Equal((2, 30), (Player.ContinuousExchangekey, Player.Coin));
        // What was said of it goes with the window.
        Click(Seen(window, "ImgLock"));
        Engine.StepFor(.5);
        Assert.Equal(1, Toasts());
        Click(window.Get("BtnClose")!);
        Engine.StepFor(.6);
        Assert.Equal(0, Toasts());

        int Toasts() => Module.GetUI<ToastUI>()?.Root.Children.ToArray().Count(tip => tip.Active) ?? 0;
    }

    [Fact]
    public void Nobody_is_left_with_an_empty_chain()
    {
        Open<ContinuousExchangeUI>();
        Module.Close<ContinuousExchangeUI>();
        Player.ContinuousExchangekey = 8;
        var window = Open<ContinuousExchangeUI>();
        Click(Seen(window, "BtnReceive"));
        Engine.StepFor(2);
        Click(Seen(window, "BtnReceiveAD"));
        Engine.StepFor(9);
        Assert.Equal(10, Player.ContinuousExchangekey);
        Assert.Null(Module.GetUI<ContinuousExchangeUI>());
    }
}
