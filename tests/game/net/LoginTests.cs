using Varnlake.Tests.Core;

namespace Varnlake.Tests.Net;

public sealed class LoginTests : LoginTest
{
    const string WalletKey = nameof(WalletMode);

    string Device => AppInfoManager.Instance.GetDeviceId();
    static string Saved(int coins) => $$"""{"coin":{{coins}},"filling":null}""";

    [Fact]
    public void A_guest_takes_along_what_was_played_before()
    {
        Coins = 5;
        LogIn();
        Assert.Equal(("101", AccountType.Tourist), (GlobalData.LoginUserID, ILoginProcedure.accountType));
        Assert.Equal(Saved(5), Server[Device].Data[WalletKey]);
        Coins = 6;
        Restart();
        Assert.Equal(6, Coins);
        Assert.Equal(Saved(6), Server[Device].Data[WalletKey]);

        // Nothing is newer anywhere.
        Server.Asked.Clear();
        LogIn();
        Assert.Equal(["/sys/nowTime", "/auth/login", "/data/private/version"], Server.Asked);
        Assert.Contains("\"userCategory\":null", Server.LastLogin);
        Assert.False(Lines.Have(Device) || Lines.Have("token-101"));
    }

    [Fact]
    public void The_newer_copy_wins()
    {
        Coins = 5;
        LogIn();
        Restart();
        Server[Device].Put(WalletKey, Saved(70));
        LogIn();
        Assert.Equal(70, Coins);

        // The server takes nothing for a while.
        Server.Says["/data/private/update"] = "{\"code\":5}";
        Coins = 71;
        Restart();
        Server.Says.Clear();
        Assert.Equal(Saved(70), Server[Device].Data[WalletKey]);
        LogIn();
        Assert.Equal((71, Saved(71)), (Coins, Server[Device].Data[WalletKey]));
    }

    [Theory]
    [InlineData("/sys/nowTime", null)]
    [InlineData("/auth/login", null)]
    [InlineData("/auth/login", "{\"code\":1006,\"msg\":\"no\"}")]
    [InlineData("/auth/login", "<html>{}</html>")]
    [InlineData("/auth/login", "{\"code\":0}")]
    [InlineData("/auth/login", "{\"code\":0,\"data\":{\"uid\":0,\"token\":\"x\"}}")]
    [InlineData("/data/private/version", null)]
    [InlineData("/data/private/get", null)]
    [InlineData("/data/private/get", "{\"code\":0,\"data\":{\"data\":{\"WalletMode\":\"{\\\"coin\"},\"version\":{}}}")]
    public void A_login_that_fails_changes_nothing(string path, string? answer)
    {
        Server[Device].Put(WalletKey, Saved(70));
        Coins = 5;
        if (answer == null) Server.Silent.Add(path);
        else Server.Says[path] = answer;
        Frames(11);
        Login.CheckServerConnection();
        Frames(0.1);
        Wallet.Data!.coin = 6;
        Server.HasLost = false;
        End();
        Assert.Equal((6, "", AccountType.None), (Coins, GlobalData.LoginUserID, ILoginProcedure.accountType));
        Assert.Equal(Saved(70), Server[Device].Data[WalletKey]);
        Restart();
        Assert.Equal(6, Coins);

        Server.Silent.Clear();
        Server.Says.Clear();
        LogIn();
        Assert.Equal(70, Coins);
    }
}
