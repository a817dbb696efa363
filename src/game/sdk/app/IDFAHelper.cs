namespace GameFrame;

public enum IDFAEnterState
{
    /// <summary>Nothing to ask for.</summary>
    NoIDFA = 0,
    NoOpenIDFA = 1,
    NoReceiveAward = 2,
    ReceiveAward = 3,
}

/// <summary>
/// A reward for players who let adverts follow them. Whether they do is known to the platform; what they were given, to the
/// preferences.
/// </summary>
public static class IDFAHelper
{
    const int Unasked = -1, Allowed = 1, NotHere = 2;

    sealed class State
    {
        public IDFAEnterState iDFAState;
    }

    static State My => RunningGame.Get<State>();

    public static IDFAEnterState iDFAState { get => My.iDFAState; private set => My.iDFAState = value; }

    static AppInfoManager Info => AppInfoManager.Instance;

    /// <summary>Whether the game should offer it now.</summary>
    public static bool RefreshIDFAEnterState()
    {
        RefreshIDFAState();
        if (Info.GetOnlineConfigParams("IDFA_Game_" + AppSetting.VireRaziName) != "1")
        {
            CLog.SdkLog("IDFA:在线参数配置错误");
            return false;
        }
        if (!SDKOpenFunction.DesignMode.IsOpen())
        {
            CLog.SdkLog("IDFA:审核状态，不开启入口");
            return false;
        }
        CLog.SdkLog($"IDFA:iDFAState={iDFAState}");
        return iDFAState is IDFAEnterState.NoOpenIDFA or IDFAEnterState.NoReceiveAward;
    }

    public static IDFAEnterState RefreshIDFAState()
    {
        var leave = Info.GetATTrackStateStatic();
        if (leave == Allowed)
        {
            ReportIDFAOnce("Open");
            GlobalData.IDFAIsOpen = 1;
        }
        else if (leave != NotHere)
        {
            if (GlobalData.IDFAIsOpen == 1) ReportIDFAOnce("Close");
            GlobalData.IDFAIsOpen = 0;
        }
        return iDFAState = GlobalData.IDFAReceiveAward != 0 ? IDFAEnterState.ReceiveAward
            : leave switch { NotHere => IDFAEnterState.NoIDFA, Allowed => IDFAEnterState.NoReceiveAward, _ => IDFAEnterState.NoOpenIDFA };
    }

    /// <summary>The offer is seen.</summary>
    public static void ClickIDFAEnterBtn() => ReportIDFAOnce("Show");

    /// <summary>Asks the player, or leads to the page where an earlier answer can be changed.</summary>
    public static void ClickOpenIDFABtn()
    {
        if (iDFAState != IDFAEnterState.NoOpenIDFA) return;
        ReportIDFAOnce("Click");
        if (Info.GetATTrackStateStatic() == Unasked) Info.ShowAllowedUserATTrackStatic();
        else Info.ShowPreferences();
    }

    public static void ReceiveIDFAAward()
    {
        GlobalData.IDFAReceiveAward = 1;
        UserDataPrefs.OnSave();
        iDFAState = IDFAEnterState.ReceiveAward;
    }

    /// <summary>The player has allowed it while the offer was in sight.</summary>
    public static void SetIDFAOpened()
    {
        if (iDFAState == IDFAEnterState.NoReceiveAward) GlobalData.IDFAIsOpen = 1;
    }

    static void ReportIDFAOnce(string label) =>
        ReportManager.Instance.OnEventOnlyOnce("IDFAreward", $"{label}_{AppSetting.VireRaziName}");
}
