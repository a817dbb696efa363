using System.Text.Json;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Net;

public sealed class LoginTests : LoginTest
{
    [Fact]
    public void A_guest_takes_along_what_was_played_before()
    {
        Coins = 5;
        LogIn();
        Assert.Equal(("101", AccountType.Tourist), (GlobalData.LoginUserID, ILoginProcedure.accountType));
        Assert.Equal(Saved(5), Server[Device].Data[WalletKey]);
        Assert.Equal($$"""[{"dataKey":"{{WalletKey}}","versionNumber":1}]""",
            FileCrypto.ReadGameData(GamePath.Instance.VireRaziDataPath + "GameDataVer.txt"));
        Kill();
        Assert.Equal(5, Coins);
        LogIn();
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

        // The server takes nothing for a while, and then does not know this device any more.
        Server.Says["/data/private/update"] = "{\"code\":5}";
        Coins = 71;
        Restart();
        Server.Says.Clear();
        Server.IsNewDevice = true;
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
    // Of a newer version of the game, perhaps.
    [InlineData("/data/private/get", "{\"code\":0,\"data\":{\"data\":{\"WalletMode\":\"{\\\"coin\\\":99999999999}\"},\"version\":{}}}")]
    public void A_login_that_fails_changes_nothing(string path, string? answer)
    {
        Server[Device].Put(WalletKey, Saved(70));
        Coins = 5;
        if (answer == null) Server.Silent.Add(path);
        else Server.Says[path] = answer;
        Frames(11);
        Login.CheckServerConnection();
        var earned = 5;
        End(() =>
        {
            if (earned < 100) Coins = ++earned;
        });
        Assert.Equal((earned, "", AccountType.None), (Coins, GlobalData.LoginUserID, ILoginProcedure.accountType));
        Assert.Equal(Saved(70), Server[Device].Data[WalletKey]);
        Restart();
        Assert.Equal(earned, Coins);

        Server.Silent.Clear();
        Server.Says.Clear();
        LogIn();
        Assert.Equal(70, Coins);
    }

    [Fact]
    public void A_device_on_which_nobody_played_never_has_the_newer_copy()
    {
        Coins = 5;
        LogIn();
        Server.Says["/data/private/update"] = "{\"code\":5}";
        for (var i = 0; i < 5; i++)
        {
            // As whenever the game loses the focus.
            DataManagerPool.Instance.SaveData();
            Frames(0.3);
            Server.Finish(Frame);
        }
        Server.Says.Clear();
        Server[Device].Put(WalletKey, Saved(70));
        Kill();
        LogIn();
        Assert.Equal((70, Saved(70)), (Coins, Server[Device].Data[WalletKey]));
    }

    public sealed class RoadMode : WalletMode
    {
        protected internal override long ProgressOf(string text) => text == "" ? 0 : JsonText.ReadObject<Record>(text)!.coin;
    }

    /// <summary>It may be the computer of a friend.</summary>
    [Fact]
    public void What_was_played_without_an_account_never_goes_over_one_that_has_data()
    {
        DataManagerPool.Instance.AddModel(new RoadMode());
        var road = DataManagerPool.Instance.GetModel<RoadMode>()!;
        road.Data!.coin = 90;
        road.OnSave();
        Server[Device].Put(nameof(RoadMode), Saved(70));
        LogIn();
        Assert.Equal((70, Saved(70)), (road.Data.coin, Server[Device].Data[nameof(RoadMode)]));
    }

    [Fact]
    public void What_this_device_has_lost_comes_back_from_the_server()
    {
        LogIn();
        Coins = 70;
        Restart();
        Assert.Equal(Saved(70), Server[Device].Data[WalletKey]);
        foreach (var copy in Directory.GetFiles(GamePath.Instance.VireRaziDataPath, WalletKey + "*")) File.Delete(copy);
        Kill();
        Assert.Equal(0, Coins);
        LogIn();
        Assert.Equal(70, Coins);
    }

    [Fact]
    public void A_game_without_a_server_says_so_at_once()
    {
        HttpManager.Instance.LoginTransmitter.SetBaseUrl("");
        List<int> steps = [];
        MsgDispatcher.AddEventListener("LoginProgress", step => steps.Add((int)step![0]));
        Frames(1);
        Assert.True(Login.CheckServerConnection());
        Assert.False(Login.CheckServerConnection());
        Assert.Equal([0, 1, 4], steps);
        Frames(10);
        Desktop.Answer("getNetworkingStateStatic", 0);
        HttpManager.Instance.LoginTransmitter.SetBaseUrl(Server.Address);
        Assert.True(Login.CheckServerConnection());
        Assert.Equal([0, 1, 4, 0, 1, 4], steps);
        Assert.Empty(Server.Asked);
    }

    [Fact]
    public void Coins_sent_but_not_confirmed_do_not_come_back_over_later_ones()
    {
        Coins = 5;
        Server.Silent.Add("/data/private/update");
        LogIn();
        Assert.Equal(("", Saved(5)), (GlobalData.LoginUserID, Server[Device].Data[WalletKey]));
        Coins = 60;
        Restart();
        Server.Silent.Clear();
        LogIn();
        Assert.Equal(("101", 60), (GlobalData.LoginUserID, Coins));
        Restart();
        Assert.Equal(60, Coins);
    }

    [Fact]
    public void An_answer_that_comes_after_its_login_has_failed_logs_nobody_in()
    {
        Server.Slow.Add("/auth/login");
        Frames(1);
        Login.CheckServerConnection();
        while (!Login.IsLogining) Server.Wait(Frame);
        Frames(11);
        Assert.False(Login.IsLogining);
        Server.LetGo.Set();
        Server.Finish(Frame);
        HttpManager.Instance.QueueDataUpload("a", "b");
        Frames(0.3);
        Server.Finish(Frame);
        Assert.Equal("b", Server.Nobody.Data["a"]);
    }

    [Fact]
    public void Who_leaves_in_the_middle_of_a_login_keeps_everything()
    {
        Server.Silent.Add("/auth/login");
        Frames(1);
        Login.CheckServerConnection();
        while (!Login.IsLogining) Server.Wait(Frame);
        Wallet.Data!.coin = 9;
        Server.HasLost = true;
        Restart();
        Assert.Equal(9, Coins);
    }

    [Fact]
    public void Who_has_played_elsewhere_is_logged_in_again()
    {
        LogIn();
        Assert.True(AppUserManager.Instance.IsUseServer);
        Server.Says["/data/private/get"] = "{\"code\":1005}";
        HttpManager.Instance.RequestPlayerData([WalletKey]);
        Server.Finish(Frame);
        Assert.True(AppUserManager.Instance.IsUseServer);
        Server[Device].Put(WalletKey, Saved(70));
        Server.Says["/data/private/version"] = "{\"code\":1019}";
        HttpManager.Instance.OnFocus(true);
        while (AppUserManager.Instance.IsUseServer) Server.Wait(Frame);
        Server.Says.Clear();
        End();
        Assert.Equal((true, 70), (AppUserManager.Instance.IsUseServer, Coins));
    }

    /// <summary>Whoever goes to and fro between two computers never plays an old copy for long.</summary>
    [Fact]
    public void Another_device_may_come_at_any_moment()
    {
        LogIn();
        for (var coins = 70; coins < 72; coins++)
        {
            Server[Device].Put(WalletKey, Saved(coins));
            Server.Says["/data/private/version"] = "{\"code\":1019}";
            HttpManager.Instance.OnFocus(true);
            while (AppUserManager.Instance.IsUseServer) Server.Wait(Frame);
            // The first login after that is overtaken, too.
            Frames(.5);
            Server.Finish(Frame);
            Server.Says.Clear();
            for (var wait = 0; wait < 400 && !AppUserManager.Instance.IsUseServer; wait++) Server.Wait(Frame);
            End();
            Assert.Equal((true, coins), (AppUserManager.Instance.IsUseServer, Coins));
        }
    }

    /// <summary>In the background only those come back who have something to bring.</summary>
    [Theory]
    [InlineData(5, false)]
    [InlineData(6, true)]
    public void Who_has_left_for_another_device_does_not_take_the_account_back(int coins, bool returns)
    {
        LogIn();
        Coins = 5;
        AssertSent(Device, 5);
        Server.Finish(Frame);
        Engine.Input.Push(new InputEvent(InputKind.FocusLost));
        Server.Says["/data/private/update"] = "{\"code\":1019}";
        Coins = coins;
        while (AppUserManager.Instance.IsUseServer) Server.Wait(Frame);
        Server.Says.Clear();
        Frames(1);
        Server.Finish(Frame);
        Frames(15);
        Assert.Equal(returns, AppUserManager.Instance.IsUseServer);
        Engine.Input.Push(new InputEvent(InputKind.FocusGained));
        Frames(.1);
        End();
        Assert.Equal((true, coins), (AppUserManager.Instance.IsUseServer, Coins));
    }

    [Fact]
    public void What_is_saved_at_the_very_end_still_arrives()
    {
        LogIn();
        Coins = 5;
        HttpManager.Instance.OnQuit();
        Assert.False(HttpManager.Instance.LoginTransmitter.IsUploading);
        Assert.Equal(Saved(5), Server[Device].Data[WalletKey]);
    }

    [Theory]
    [InlineData(7, 5, 5)]
    [InlineData(5, 7, 70)]
    [InlineData(5, 5, 5)]
    public void Numbers_of_older_versions_still_tell_who_is_newer(int here, int there, int coins)
    {
        LogIn();
        Coins = 5;
        Restart();
        FileCrypto.SaveGameData(
            GamePath.Instance.VireRaziDataPath + "GameDataVer.txt", $$"""[{"dataKey":"{{WalletKey}}","versionNumber":{{here}}}]""");
        FileCrypto.SaveGameData(GamePath.Instance.VireRaziDataPath + "GameDataServer.txt", "");
        Kill();
        (Server[Device].Data[WalletKey], Server[Device].Versions[WalletKey]) = (Saved(70), there);
        Server.Asked.Clear();
        LogIn();
        Assert.Equal((coins, here == there), (Coins, Server.Asked.Count == 3));
        Coins++;
        AssertSent(Device, coins + 1);
    }

    [Fact]
    public void No_word_of_a_server_becomes_the_name_of_a_file()
    {
        LogIn();
        Restart();
        Server[Device].Put(WalletKey, Saved(70));
        Server[Device].Put("../../Stolen", "{}");
        Coins = 5;
        LogIn();
        Assert.Single(Directory.GetFiles(Data, WalletKey + ".txt", SearchOption.AllDirectories), file => file.Contains("Other"));
        Assert.Empty(Directory.GetFiles(Data, "Stolen*", SearchOption.AllDirectories));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_makers_hear_how_a_save_finds_its_server(bool isFromMemory)
    {
        List<string> told = [];
        Desktop.Answer("onNewEvent", args =>
        {
            var record = JsonDocument.Parse($"{args[1]}").RootElement;
            told.Add($"{args[0]} {(record.TryGetProperty("login_keys", out var keys) ? keys : "")}".Trim());
            return null;
        });
        GameDataVersionMgr.IsUseOldDataUpload = isFromMemory;
        Coins = 5;
        LogIn();
        Assert.Equal(Saved(5), Server[Device].Data[WalletKey]);
        Assert.Equal(
        [
            "login_startsyndata", "login_SynDatachangeuser", "login_focusupload", $"login_syndata_needuploaddata {WalletKey}*",
            "login_syndata_actionsuccess",
        ], told.Where(name => name.Contains("data", StringComparison.OrdinalIgnoreCase) && !name.Contains("fsm") || name.Contains("focus")));
    }

    [Fact]
    public void The_settings_keep_to_the_accounts_of_the_build()
    {
        Desktop.Answer("getGameBizDomainStatic", "near.test");
        Assert.Equal("https://near.test:20004", ServerConst.GetLoginRootURL());
        Settings.LocalServer = 1;
        Assert.Equal(ServerConst.ServerMyRootURL_Login_2, ServerConst.GetLoginRootURL());
        Settings.LocalServer = 0;
        Desktop.Answer("getGameBizDomainStatic", _ => throw new InvalidOperationException("no"));
        Assert.Equal(ServerConst.ServerMyRootURL_Login_2, ServerConst.GetLoginRootURL());
    }
}
