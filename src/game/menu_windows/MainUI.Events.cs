namespace Varnlake.UI.MainMenu;

// Events: their buttons come and go with their days and tell what there is to know at a glance.
public sealed partial class MainUI
{
    /// <summary>Seconds in which the server tells the time.</summary>
    const float ServerAnswers = 1.3f;

    [Part] Button BtnLightning, BtnStarChallenge, BtnBarrier, BtnStarX, BtnContinuousExchange;
    [Part] Label LightingTimeTxt, LightingRankTxt, finsished_txt, no_txt, BarrierTimeTxt, BarrierRankTxt, StarXTxt, TxtContinuousExchangeTime;
    [Part] Node LightingRed, StarRaceRed, BarrierRed, StarXRed;

    void BindEvents()
    {
        OnClick(BtnLightning, OpenLightning);
        OnClick(BtnStarChallenge, OpenStarRace);
        OnClick(BtnBarrier, Events.QueueBarrierUI);
        OnClick(BtnStarX, () => UIQueueManager.Instance.Show<StarConvertUI>());
        OnClick(BtnContinuousExchange, () => UIQueueManager.Instance.Show<ContinuousExchangeUI>());
        OnClick(BtnCollect, OpenEggs);
        foreach (var news in (string[])[GameEvent.LIGHTINIT, GameEvent.ISSTARTOPEN, GameEvent.SetBarrierBtn, GameEvent.SetStarXBtn,
            GameEvent.OPENEACIBTN, GameEvent.CLOSEACIBTN, GameEvent.Receive_ContinuousExchange_Prop]) Listen(news, ShowEvents);
    }

    static void OpenLightning()
    {
        switch (Events.IsOpenLightning)
        {
            case LightningType.endnotopenbox or LightningType.endopenbox:
                UIQueueManager.Instance.Show<ThunderRewardUI>();
                break;
            case LightningType.normal:
                MyReportManage.Instance.OpenLightMatch(true);
                UIQueueManager.Instance.Show<ThunderStartUI>();
                break;
            default:
                UIQueueManager.Instance.Show<ThunderUI>();
                break;
        }
    }

    static void OpenStarRace()
    {
        switch (Events.StarOpenState)
        {
            case StarOpenType.normal:
                MyReportManage.Instance.OpenStarMatch(true);
                UIQueueManager.Instance.Show<SparkleStartUI>();
                break;
            case StarOpenType.last:
                UIQueueManager.Instance.Show<SparkleRewardUI>();
                break;
            default:
                UIQueueManager.Instance.Show<SparkleUI>();
                break;
        }
    }

    // ---- what is to be seen of them

    void ShowEvents()
    {
        ShowLightning();
        ShowStarRace();
        ShowBarrierRace();
        Show(BtnStarX, Events.IsStarXOpen, StarXTxt, ActControl.I.GetStarXLeftTime(), StarXRed, Events.IsStarXCanGet);
        Show(BtnContinuousExchange, IsGiftChainOpen, TxtContinuousExchangeTime, ActControl.I.GetContinuousExchangeLeftTime());
        CollectTimeTxt.Text = ActControl.I.GetCollectLeftTime();
    }

    /// <param name="mark">In the corner, when something waits.</param>
    /// <param name="place">Of the player in a race; there instead of it.</param>
    static void Show(Button button, bool isOpen, Label time, string text, Node? mark = null, bool waits = false, Label? place = null,
        int rank = 0)
    {
        time.Text = text;
        mark?.SetVisible(waits);
        place?.Text = $"#{rank}";
        place?.Node.Parent!.SetVisible(rank > 0 && !waits);
        if (button.Node.Active == isOpen) return;
        button.Node.Active = isOpen;
        if (isOpen) button.Node.Pop();
    }

    void ShowLightning()
    {
        var race = Race.Lightning;
        BeginLightningAnew();
        var time = Events.IsOpenLightning == LightningType.normal ? race.TimeLeft : race.TimeToJoin;
        // It may just have ended by that.
        var (state, isOpen) = (Events.IsOpenLightning, ActControl.I.IsOpenLightning());
        var hasChest = state == LightningType.endnotopenbox;
        Show(BtnLightning, isOpen && state != LightningType.close || hasChest, LightingTimeTxt, race.IsOver ? Lang("MainMenuUI_Finish") : time,
            LightingRed, hasChest, LightingRankTxt, state is LightningType.normal or LightningType.endopenbox ? Events.Light_No : 0);
    }

    /// <summary>Whoever has taken his chest waits until the days of that race are over.</summary>
    static void BeginLightningAnew()
    {
        var isTaken = Events.IsOpenLightning is LightningType.endopenbox or LightningType.close;
        if (Events.IsOpenLightning == LightningType.not || isTaken && ActControl.I.serverTime >= Events.LightAEndTime)
            Events.IsOpenLightning = LightningType.notjoin;
    }

    void ShowStarRace()
    {
        var (isOpen, time) = (ActControl.I.isOpenStarLevel(), Race.Stars.TimeLeft);
        var (state, isOver) = (Events.StarOpenState, Race.Stars.IsOver);
        // In its last hour nobody joins any more.
        Show(BtnStarChallenge, isOpen && state != StarOpenType.hide && (isOver || time != ""), finsished_txt,
            isOver ? Lang("MainMenuUI_Finish") : time, StarRaceRed, isOver, no_txt,
            state == StarOpenType.normal ? Events.Rankdata.data.no : 0);
    }

    void ShowBarrierRace()
    {
        var isRacing = Events.IsBarrierRacing;
        var own = isRacing ? Events.GetSortBarrierPlayerList().Find(racer => racer.isPlayer) : null;
        // A way in, or a result.
        var waits = !isRacing || Events.CheckBarrierEnd();
        Show(BtnBarrier, Events.IsBarrierRaceOpen, BarrierTimeTxt, ActControl.I.GetLeftTime(ActivitySystem.Barrier), BarrierRed, waits,
            BarrierRankTxt, own?.rank + 1 ?? 0);
    }

    static bool IsGiftChainOpen => Player.Level >= Settings.TreasureLevel && ActControl.I.IsContinuousExchangeTimeOpen()
        && Player.ContinuousExchangekey < ConfigMgr.Instance.dicContinuousExchange.Count;

    // ---- what has happened meanwhile

    /// <summary>Results come up by themselves as soon as the time is known for sure, unless the player is on the way by then.</summary>
    void RefreshEvents()
    {
        if (!Player.GetDesignMode()) return;
        if (!TimeData.connect) ActControl.I.ToServer_SendTime();
        After(TimeData.connect ? 0 : ServerAnswers, () =>
        {
            if (IsOnTheWay) return;
            ForgetOldRaces();
            ActControl.I.OptimizeActivity();
            ShowEvents();
        }, gameTime: false);
    }

    /// <summary>Whoever was away for days begins anew.</summary>
    static void ForgetOldRaces()
    {
        if (ActControl.I.isLeave || !TimeData.connect) return;
        ActControl.I.isLeave = true;
        if (!ActControl.I.IsSaveDays(ActivitySystem.Lightning) && Race.Lightning.IsOver) Events.IsOpenLightning = LightningType.notjoin;
        if (ActControl.I.IsSaveDays(ActivitySystem.StarLevel) || Events.StarEndTime > ActControl.I.serverTime) return;
        (Events.StarNode, Events.ActivStarCount, Events.StarAEndTime, Events.StarEndTime) = ("", 0, 0, 0);
        (Events.LightningState, Events.StarOpenState) = (LightningType.notjoin, StarOpenType.notjoin);
    }
}
