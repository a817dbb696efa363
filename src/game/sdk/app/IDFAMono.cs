namespace GameFrame;

/// <summary>The offer in a window: a button to allow it, one to take the reward, or a word that it was taken.</summary>
public sealed class IDFAMono : Component, IEachFrame
{
    public Button? btnOpenIDFA, btnReceiveAward;
    public Node? objReceiveTips;

    /// <summary>What the game gives.</summary>
    [NotSaved] public Action? ReceiveAwardCallBack;

    IDFAEnterState startIDFAState;
    double nextCheckTime;

    protected override void OnStarted()
    {
        startIDFAState = IDFAHelper.RefreshIDFAState();
        nextCheckTime = Engine.Clock.Time;
        btnOpenIDFA?.AddClick(IDFAHelper.ClickOpenIDFABtn);
        btnReceiveAward?.AddClick(OnReceiveAward);
        RefreshEnterBtns();
    }

    /// <summary>Whoever allows it while the offer is in sight has earned the reward without another click.</summary>
    public void EachFrame()
    {
        if (IDFAHelper.iDFAState == IDFAEnterState.ReceiveAward || Engine.Clock.Time <= nextCheckTime) return;
        nextCheckTime++;
        var state = IDFAHelper.RefreshIDFAState();
        if (startIDFAState != IDFAEnterState.NoOpenIDFA || state != IDFAEnterState.NoReceiveAward) return;
        IDFAHelper.SetIDFAOpened();
        OnReceiveAward();
    }

    void OnReceiveAward()
    {
        IDFAHelper.ReceiveIDFAAward();
        RefreshEnterBtns();
        ReceiveAwardCallBack?.Invoke();
    }

    void RefreshEnterBtns()
    {
        Show(btnOpenIDFA?.Node, IDFAEnterState.NoOpenIDFA);
        Show(btnReceiveAward?.Node, IDFAEnterState.NoReceiveAward);
        Show(objReceiveTips, IDFAEnterState.ReceiveAward);
    }

    static void Show(Node? part, IDFAEnterState state)
    {
        if (part != null) part.Active = IDFAHelper.iDFAState == state;
    }
}
