using System.Collections;

namespace Varnlake;

/// <summary>The login of this game.</summary>
public sealed class LoginCtr : LoginProcedureBase
{
    const double SecondsBetweenReturns = 10;

    /// <summary>The player wants to hear how it goes, and has said which account it is.</summary>
    bool isAsked, isChosen;
    bool isReturning;
    double nextReturn;

    public static LoginCtr Instance => RunningGame.Get<LoginCtr>();

    /// <summary>The account of a player who has taken more time to choose than the login waits. It is for the next one.</summary>
    public string? LateChoice { get; set; }

    public static LoginCtr GetInstance() => Instance;

    /// <summary>The player wants to save. Whoever has an account already may choose another.</summary>
    public void ChooseAccount()
    {
        isAsked = true;
        var isKnown = Util.ReadLoginUserInfo() != null;
        if (!CheckServerConnection())
        {
            isAsked = false;
            ToastManager.Instance.Show("Varnlake.Login.ConnectFail");
        }
        if (isKnown) ChooseChangeUser();
        if (IsWaiting) ConfirmTips.ShowLoadingUI();
    }

    public override void Init(string url, string appVersion)
    {
        base.Init(url, appVersion);
        MsgDispatcher.AddEventListener(LoginEvent.LoginProgress, ShowProgress);
    }

    /// <summary>Whoever has asked for the login sees that a server is thinking, and nothing else can be pressed.</summary>
    void ShowProgress(object[]? args)
    {
        var isAtServer = args is [(int)User_LoginProgress.E_LoginServer_Begin];
        isChosen |= isAtServer;
        if (isAsked && isAtServer) ConfirmTips.ShowLoadingUI();
        else ConfirmTips.CloseLoadingUI();
    }

    /// <summary>Into another account.</summary>
    public void ChooseChangeUser() => CutoverLogin();

    public long GetLoginUid() => Uid;

    /// <summary>
    /// The player has gone on with another device. Once they are back, this one takes the newest copy. In the background it would only take
    /// the account away from the device that is played on, unless it has something to bring there. A server that refuses every login is
    /// not asked all the time.
    /// </summary>
    public override void LoginInvalid(int code)
    {
        if (!isReturning) Engine.Current.Coroutines.Start(Return());
    }

    IEnumerator Return()
    {
        isReturning = true;
        var (clock, input) = (Engine.Current.Clock, Engine.Current.Input);
        var hasNews = GameDataVersionMgr.Instance.HasPlayed();
        while (!hasNews && !input.HasFocus || clock.UnscaledTime < nextReturn) yield return null;
        isReturning = false;
        nextReturn = clock.UnscaledTime + SecondsBetweenReturns;
        // Without an account the player would be asked for one.
        if (Util.ReadLoginUserInfo() != null) CheckServerConnection();
    }

    public override void SuccessToConnectionServer()
    {
        CLog.Log(LogTAG.Login, "服务器验证成功");
        Login();
    }

    public override void LoginFail(LoginFailCode code)
    {
        base.LoginFail(code);
        if (code == LoginFailCode.AccountDeleted)
        {
            Tell("Ui.AccountGone");
            if (Util.ReadLoginUserInfo() == null) Tell("Ui.StaysHere");
        }
        // Who has left the choice of accounts knows it.
        else if (code == LoginFailCode.ServerConnection || isAsked && isChosen) Tell("Varnlake.Login.ConnectFail");
        (isAsked, isChosen, LateChoice) = (false, false, null);
    }

    static void Tell(string languageKey) => SDKToolManager.Instance.ShowToast(new Lang(languageKey).Value);

    public override void LoginSuccess()
    {
        CLog.Log(LogTAG.Login, "登录成功！");
        GameEntry.EnterGame = true;
        if (isAsked) ToastManager.Instance.Show(GameDataVersionMgr.Instance.HasArrived ? "Ui.Arrived" : "Ui.Saved");
        (isAsked, isChosen, LateChoice) = (false, false, null);
    }

    public override void ShowBindConfirmTips() =>
        ConfirmTips.ShowConfirm(new Lang("Ui.TakeAlong").Value, () => AnswerBind(true), () => AnswerBind(false));

    public override void Dispose()
    {
        MsgDispatcher.RemoveEventListener(LoginEvent.LoginProgress, ShowProgress);
        base.Dispose();
        RunningGame.Slot<LoginCtr>() = null;
    }
}
