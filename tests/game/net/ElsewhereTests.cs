using Varnlake.Tests.Level;

namespace Varnlake.Tests.Net;

/// <summary>The player has the game on two computers. On the other one he has bought something, and won no level.</summary>
public sealed class ElsewhereTests : LoginTest
{
    const int NewLook = 77, Price = 900, ChestCoins = 80, WeekCoins = 300;

    readonly Accounts accounts;
    bool isLoaded;

    public ElsewhereTests()
    {
        accounts = OpenPlatform();
        accounts.Choose("anna");
        LogIn();
        Player.CoinChange(true, 1000);
    }

    AccountServer.Account There => Server["anna"];

    private protected override void Load()
    {
        Started<UIModule>();
        Started<TimeModule>();
        SampleGame.Begin(isLoaded ? null : 3);
        isLoaded = true;
        for (var id = 1; id <= 1100; id++) Tables.dicPersonName.Add(id, new PersonNameConfig { Id = id, Name = $"P{id}", Area = id % 30 });
        Settings.RankSpeed = [500, 20, 40, 100, 5, 10, 10, 1, 3];
        Tables.dicUseItem.Add(5, new UseItemConfig { id = 5, type = (int)ItemGroup.WinChest, propParams = ["401"] });
        Tables.dicUseItem.Add(8001, new UseItemConfig { id = 8001, type = (int)ItemGroup.RankChest, wholesalePrice = [1, 9], propParams = ["801"] });
        Tables.dicGiftReward.Add(401, Coins(401, ChestCoins));
        Tables.dicGiftReward.Add(801, Coins(801, WeekCoins));

        static GiftRewardConfig Coins(int id, int coins) => new() { Id = id, ActivityReward = [new() { datas = [GameMode.CoinItem, coins] }] };
    }

    void BuyElsewhere()
    {
        var purse = JsonText.ReadObject<Varnlake.GameData>(There.Data["GameMode"])!;
        purse.coin -= Price;
        There.Put("GameMode", JsonText.Write(purse));
        var looks = JsonText.ReadObject<SkinData>(There.Data["ThemeMode"])!;
        looks.wallID = NewLook;
        There.Put("ThemeMode", JsonText.Write(looks));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void What_the_game_pays_before_the_login_does_not_undo_a_purchase(bool isWeekOver)
    {
        Player.HasWonChest = !isWeekOver;
        Ranking.GetTime();
        Ranking.LocalPerson.rank = 5;
        Ranking.OnSave();
        Restart();
        BuyElsewhere();
        if (isWeekOver) Time.UtcNow += TimeSpan.FromDays(8);
        Pay();
        Assert.Equal(1000 + (isWeekOver ? WeekCoins : ChestCoins), Player.Coin);
        LogIn();
        Assert.Equal((1000 - Price, NewLook), (Player.Coin, Looks.WallID));
        // The other copy has it to get as well.
        Pay();
        Assert.Equal(1000 - Price + (isWeekOver ? WeekCoins : ChestCoins), Player.Coin);

        void Pay()
        {
            if (isWeekOver) Ranking.CheckRankReward();
            else Events.FindWinChest();
        }
    }

    /// <summary>The results of a level stand on the screen here.</summary>
    [Fact]
    public void Stars_that_have_been_found_already_are_not_paid_again()
    {
        Player.NoteWin(60, feedsPig: true);
        Frames(.4);
        Server.Finish(Frame);
        Restart();
        Assert.Equal(60, Player.Star);
        Player.TakeStars(60);
        Assert.Equal(60, Player.Star);
    }

    /// <summary>Half of a purchase would stay there if the program was killed then.</summary>
    [Fact]
    public void An_upload_that_hangs_while_the_player_looks_at_his_account_does_not_come_after_a_newer_one()
    {
        Frames(.4);
        Server.Finish(Frame);
        Server.Slow.Add("/data/private/update");
        Player.CoinChange(true, 1);
        Wait(20);
        Server.Slow.Clear();
        accounts.Answer = """{"code":"0"}""";
        LoginCtr.Instance.ChooseAccount();
        Wait(20);
        Player.CoinChange(true, 10);
        Looks.WallID = NewLook;
        Wait(40);
        Server.LetGo.Set();
        Wait(40);
        Server.Finish(Frame);
        Assert.Equal(1011, JsonText.ReadObject<Varnlake.GameData>(There.Data["GameMode"])!.coin);

        void Wait(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                Frame(.01);
                Thread.Sleep(5);
            }
        }
    }
}
