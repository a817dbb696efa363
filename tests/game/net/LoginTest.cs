using CommonGameModule.Login;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Net;

/// <summary>A game with coins to lose, and a server on this machine.</summary>
public abstract class LoginTest : SavedGameTest
{
    /// <summary>The platform's accounts. Without an answer its login stays open.</summary>
    private protected sealed class Accounts : IPlatformClass
    {
        public string? Answer;

        public object? Call(string method, object?[] arguments)
        {
            if (method == "showLogin") return true;
            if (Answer != null) Engine.Current.NamedCalls.Send("KVNSDKManager", "loginCallback", Answer);
            return null;
        }

        public void Choose(string userId) => Answer = $$"""{"code":"1","userInfo":"{userId={{userId}}, type=7}"}""";
    }

    readonly FsmManager machines;

    protected LoginTest()
    {
        SDKToolManager.Instance.HasNetwork = () => true;
        machines = Started<FsmManager>();
        Begin();
    }

    private protected AccountServer Server { get; } = new();
    protected virtual LoginProcedureBase Login => LoginCtr.Instance;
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

    private protected Accounts OpenPlatform()
    {
        var accounts = new Accounts();
        Engine.Platform.Register("com.mirelth.game.GameActHelper", accounts);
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
        Assert.True(Login.CheckServerConnection());
        End();
    }

    /// <summary>
    /// Time flies while no answer is on its way. Otherwise a frame takes as long as it lasts, however slow the machine.
    /// </summary>
    protected void End()
    {
        Server.HasLost = false;
        while (machines.GetFsm<LoginProcedureBase>()!.CurrentState is not (IdelState or LoginSuccess))
        {
            var isWaiting = !Server.HasLost && WebRequestManager.Instance.Count > 0;
            Frame(isWaiting ? 0.001 : 0.05);
            if (isWaiting) Thread.Sleep(1);
        }
        Assert.False(Login.IsLogining);
    }

    void Begin()
    {
        DataManagerPool.Instance.AddModel(new WalletMode());
        Login.Init(Server.Address, "");
    }

    void Frame(double seconds)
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
