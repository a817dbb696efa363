namespace Varnlake.Tests.Net;

/// <summary>A guest gets an account. The game asks whether it shall have what the guest has played.</summary>
public sealed class GuestDataTests : LoginTest
{
    sealed class AskingLogin : LoginProcedureBase
    {
        public bool? Answer;

        public override void SuccessToConnectionServer() => Login();
        public override void LoginSuccess() { }

        /// <summary>The game goes on behind the question.</summary>
        public override void ShowBindConfirmTips()
        {
            Coins++;
            if (Answer is { } bind) AnswerBind(bind);
            else base.ShowBindConfirmTips();
        }
    }

    readonly AskingLogin login = new();

    private protected override LoginProcedureBase Login => login;

    [Fact]
    public void A_server_that_does_not_take_it_gets_no_part_of_it_either()
    {
        LogIn();
        Coins = 5;
        login.Answer = true;
        Server.Says["/data/bind"] = "{\"code\":5}";
        OpenPlatform().Choose("anna");
        login.CutoverLogin();
        End(() =>
        {
            if (Coins < 50) Coins++;
        });
        AssertSent(Device, 50);
        Assert.Equal(("101", 50), (GlobalData.LoginUserID, Coins));
        Assert.Empty(Server["anna"].Data);
    }

    /// <summary>The guest has saved more often than the account.</summary>
    [Fact]
    public void What_the_account_gets_from_elsewhere_next_is_newer()
    {
        LogIn();
        for (Coins = 1; Coins < 6; Coins++) AssertSent(Device, Coins);
        AssertSent(Device, 6);
        Server.Finish(Frame);
        login.Answer = true;
        OpenPlatform().Choose("anna");
        Server.Says["/data/private/update"] = "{\"code\":5}";
        login.CutoverLogin();
        End();
        Coins = 6;
        Frames(.3);
        Server.Finish(Frame);
        Kill();
        Server.Says.Clear();
        Server["anna"].Put(WalletKey, Saved(70));
        LogIn();
        Assert.Equal((70, Saved(70)), (Coins, Server["anna"].Data[WalletKey]));
    }

    [Theory]
    [InlineData(true, 6)]
    [InlineData(false, 0)]
    [InlineData(null, 0)]
    public void The_account_gets_it_only_if_the_player_says_so(bool? answer, int coins)
    {
        LogIn();
        Coins = 5;
        Frames(0.3);
        Server.Finish(Frame);
        login.Answer = answer;
        OpenPlatform().Choose("anna");
        login.CutoverLogin();
        End();
        Assert.Equal(("102", coins), (GlobalData.LoginUserID, Coins));
        Frames(0.3);
        Server.Finish(Frame);
        Assert.Equal(answer == true ? Saved(6) : null, Server["anna"].Data.GetValueOrDefault(WalletKey));
        Coins += 2;
        AssertSent("anna", coins + 2);
        Assert.Equal(Saved(5), Server[Device].Data[WalletKey]);
        Restart();
        LogIn();
        Assert.Equal(coins + 2, Coins);
    }
}
