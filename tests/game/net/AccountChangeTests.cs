using Varnlake.Tests.Core;

namespace Varnlake.Tests.Net;

public sealed class AccountChangeTests : LoginTest
{
    static readonly string Deleted = $$"""{"code":{{HttpErrorCode.ACCOUNT_DELETED}}}""";

    readonly Accounts accounts;

    public AccountChangeTests()
    {
        accounts = OpenPlatform();
        accounts.Choose("anna");
        LogIn();
        Coins = 5;
    }

    void Change(string userId)
    {
        accounts.Choose(userId);
        Change();
    }

    void Change()
    {
        Server.HasLost = false;
        Login.CutoverLogin();
        End();
    }

    [Fact]
    public void Each_account_has_its_own_data()
    {
        Change("ben");
        Assert.Equal(("102", 0), (GlobalData.LoginUserID, Coins));
        Coins = 70;
        Change("anna");
        Assert.Equal(5, Coins);
        Restart();
        LogIn();
        Assert.Equal(("101", 5), (GlobalData.LoginUserID, Coins));
        Assert.Equal((Saved(5), Saved(70)), (Server["anna"].Data[WalletKey], Server["ben"].Data[WalletKey]));
    }

    /// <summary>A purchase shows in it, but so does the day on which the game was opened.</summary>
    public sealed class GoodsMode : WalletMode
    {
        protected internal override string PlayedIn(string text) => JsonText.ReadObject<Record>(text)!.coin.ToString();
    }

    /// <summary>Records are written when the game closes, though nobody has bought anything.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData("Monday")]
    public void To_open_the_game_is_not_worth_more_than_what_was_bought_elsewhere(string? day)
    {
        Reopen();
        LogIn();
        Change("ben");
        Coins = 7;
        AssertSent("ben", 7);
        Server.Finish(Frame);
        Reopen();
        DataManagerPool.Instance.GetModel<GoodsMode>()!.Data!.filling = day;
        DataManagerPool.Instance.SaveData();
        foreach (var key in (string[])[WalletKey, nameof(GoodsMode)]) Server["ben"].Put(key, Saved(70));
        LogIn();
        Assert.Equal((70, Saved(70)), (Coins, Server["ben"].Data[WalletKey]));
        Assert.Equal(70, DataManagerPool.Instance.GetModel<GoodsMode>()!.Data!.coin);

        void Reopen()
        {
            Kill();
            DataManagerPool.Instance.AddModel(new GoodsMode());
        }
    }

    [Theory]
    [InlineData("/auth/login")]
    [InlineData("/data/private/version")]
    [InlineData("/data/private/get")]
    public void A_change_that_fails_leaves_the_old_account_at_work(string silent)
    {
        Server["ben"].Put(WalletKey, Saved(70));
        Server.Silent.Add(silent);
        Change("ben");
        Assert.Equal(("101", 5), (GlobalData.LoginUserID, Coins));
        Coins = 6;
        AssertSent("anna", 6);
        Assert.Equal(Saved(70), Server["ben"].Data[WalletKey]);
        Assert.Equal("anna", Util.ReadLoginUserInfo()!.userId);
        Server.Silent.Clear();
        Change("ben");
        Assert.Equal(70, Coins);
    }

    [Theory]
    [InlineData("{\"code\":0}")]
    [InlineData("{\"code\":1,\"userInfo\":\"{type=7}\"}")]
    [InlineData("cancelled")]
    [InlineData(null)]
    public void A_login_of_the_platform_that_leads_nowhere_does_not_stop_the_game(string? answer)
    {
        accounts.Answer = answer;
        Change();
        Assert.False(GlobalData.IsGamePause);
        Assert.Equal(1, Engine.Clock.Scale);
        Coins = 6;
        Restart();
        Assert.Equal(6, Coins);
    }

    [Fact]
    public void A_deleted_account_is_forgotten()
    {
        HttpManager.Instance.LoginTransmitter.RequestLoginOut(0, "anna");
        Server.Finish(Frame);
        Assert.Equal(("", AccountType.None, 0), (GlobalData.LoginUserID, ILoginProcedure.accountType, Coins));
        Assert.Null(Util.ReadLoginUserInfo());
        Coins = 8;
        Restart();
        Assert.Equal(8, Coins);
        accounts.Choose("carl");
        LogIn();
        Assert.Equal((8, Saved(8)), (Coins, Server["carl"].Data[WalletKey]));
    }

    /// <summary>The server says so as soon as this device asks for something, or when it starts again.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_plays_in_an_account_that_was_deleted_elsewhere_goes_on_without_it(bool restarts)
    {
        Frames(.3);
        Server.Finish(Frame);
        Server.Says["/auth/login"] = Deleted;
        Server.Says["/data/private/update"] = $$"""{"code":{{HttpErrorCode.TOKEN_INVALID}}}""";
        Coins = 6;
        if (restarts)
        {
            Restart();
            LogIn();
        }
        while (GlobalData.LoginUserID != "") Server.Wait(Frame);
        Assert.Equal((6, false, 2), (Coins, Login.IsLogining, Lines.Times("showToast: ")));
        Assert.Null(Util.ReadLoginUserInfo());
        // Nobody is asked for another account before they want one.
        accounts.Answer = null;
        Frames(30);
        Assert.False(Login.IsLogining);
        Restart();
        Assert.Equal(6, Coins);

        Server.Says.Clear();
        accounts.Choose("carl");
        LogIn();
        Assert.Equal((6, Saved(6)), (Coins, Server["carl"].Data[WalletKey]));
    }

    [Fact]
    public void A_full_disk_only_puts_off_the_way_out_of_a_deleted_account()
    {
        Server.Says["/auth/login"] = Deleted;
        var obstacle = Directory.CreateDirectory(GamePath.Instance.VireRaziDataBasePath + WalletKey + ".txt.tmp");
        for (var start = 0; start < 2; start++)
        {
            Restart();
            LogIn();
            Assert.Equal((5, "101", "anna"), (Coins, GlobalData.LoginUserID, Util.ReadLoginUserInfo()?.userId));
        }
        obstacle.Delete();
        Restart();
        LogIn();
        Assert.Equal((5, "", null), (Coins, GlobalData.LoginUserID, Util.ReadLoginUserInfo()));
        Restart();
        Assert.Equal(5, Coins);
    }

    [Fact]
    public void The_code_of_a_deleted_account_leaves_the_own_one_at_work()
    {
        Server.Says["/auth/login"] = Deleted;
        Change("ben");
        Assert.Equal(("101", 5, 1), (GlobalData.LoginUserID, Coins, Lines.Times("showToast: ")));
        Coins = 6;
        AssertSent("anna", 6);
        Assert.Equal("anna", Util.ReadLoginUserInfo()!.userId);
    }
}
