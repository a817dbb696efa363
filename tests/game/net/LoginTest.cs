using CommonGameModule.Login;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Net;

/// <summary>A game with coins to lose, and a server on this machine.</summary>
public abstract class LoginTest : SavedGameTest
{
    /// <summary>The platform's accounts. Without an answer its login stays open.</summary>
    private protected sealed class Accounts
    {
        public string? Answer;

        public object? Reply()
        {
            if (Answer != null) Engine.Current.NamedCalls.Send("KVNSDKManager", "loginCallback", Answer);
            return null;
        }

        public void Choose(string userId) => Answer = $$"""{"code":"1","userInfo":"{userId={{userId}}, type=7}"}""";
    }

    FsmManager machines = null!;

    protected LoginTest()
    {
        // Everybody is a guest, unless a test says otherwise.
        Desktop.Answer("showLogin", false);
        Begin();
    }

    private protected AccountServer Server { get; } = new();
    private protected virtual LoginProcedureBase Login => LoginCtr.Instance;
    protected string Device => AppInfoManager.Instance.GetDeviceId()!;
    protected static WalletMode Wallet => DataManagerPool.Instance.GetModel<WalletMode>()!;

    protected static int Coins
    {
        get => Wallet.Data!.coin;
        set
        {
            Wallet.Data!.coin = value;
            Wallet.OnSave();
        }
    }

    protected const string WalletKey = nameof(WalletMode);
    protected static string Saved(int coins) => $$"""{"coin":{{coins}},"filling":null}""";

    private protected Accounts OpenPlatform()
    {
        var accounts = new Accounts();
        Desktop.Answer("showLogin", true);
        Desktop.Answer("loginComStatic", _ => accounts.Reply());
        return accounts;
    }

    /// <summary>Ends the program as a player does, and starts it again.</summary>
    protected void Restart()
    {
        Login.Dispose();
        UserDataPrefs.OnSave();
        DataManagerPool.Instance.SaveData();
        Frames(0.3);
        Server.Finish(Frame);
        Kill();
    }

    /// <summary>Starts the program again on what it has written so far.</summary>
    protected void Kill()
    {
        Login.Dispose();
        HttpManager.Instance.SetToken(null);
        Start();
        Begin();
    }

    protected void Frames(double seconds)
    {
        for (var left = seconds; left > 0; left -= 0.05) Frame(0.05);
    }

    /// <summary>A whole login, to its good or bad end.</summary>
    protected void LogIn()
    {
        // The last one may have found no server.
        Frames(11);
        Server.HasLost = false;
        Assert.True(Login.CheckServerConnection());
        End();
    }

    protected void End(Action? meanwhile = null)
    {
        while (machines.GetFsm<LoginProcedureBase>()!.CurrentState is not (IdelState or LoginSuccess))
        {
            Server.Wait(Frame);
            meanwhile?.Invoke();
        }
        Assert.False(Login.IsLogining);
    }

    /// <summary>What is saved now reaches the account, whatever else is still open.</summary>
    protected void AssertSent(string userId, int coins)
    {
        for (var wait = 0; wait < 5000 && Server[userId].Data.GetValueOrDefault(WalletKey) != Saved(coins); wait++)
        {
            Frame(0.001);
            Thread.Sleep(1);
        }
        Assert.Equal(Saved(coins), Server[userId].Data[WalletKey]);
    }

    void Begin()
    {
        machines = Started<FsmManager>();
        Load();
        Login.Init(Server.Address, "");
    }

    /// <summary>What is kept of the player.</summary>
    private protected virtual void Load() => DataManagerPool.Instance.AddModel(new WalletMode());

    protected void Frame(double seconds)
    {
        Engine.Step(seconds);
        machines.Update((float)Engine.Clock.Delta, (float)Engine.Clock.UnscaledDelta);
    }

    public override void Dispose()
    {
        Login.Dispose();
        Server.Dispose();
        base.Dispose();
    }
}
