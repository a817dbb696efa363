namespace Varnlake.UI.MainMenu;

/// <summary>The road on which the player races against others. A level won takes him over one obstacle.</summary>
public sealed class ObstacleRaceUI : EventUI
{
    [Part] Button BtnClose, BtnPlay, BtnGet;
    [Part] Label GetText, TimeTxt;
    [Part] Node TimeBg, Alone;
    [Part] RectNode Sheet, Content, ObstacleItem;

    readonly List<ObstacleItem> rows = [];
    bool isOpen;

    protected override void OnCreate()
    {
        base.OnCreate();
        OnClick(BtnClose, GoBack);
        OnClick(BtnPlay, Play);
        OnClick(BtnGet, TakePrize);
        ShowTime(TimeTxt, ActControl.I.GetBarrierLeftTime);
        Game.HideBanner();
        AtEnd(() =>
        {
            Events.TryShowBarrierBtn();
            if (!MainUI.IsOpen) Game.ShowBanner();
        });
        ShowRace();
        // Opponents come from the server, and go on while nobody looks.
        Listen(GameEvent.BarrierRoom, ShowRace);
        ActControl.I.barrierInfoRequest(ActivitySystem.Barrier);
        ComeIn(Sheet, rows.Select(row => row.Place));
        isOpen = true;
    }

    protected override void ShowTexts() => GetText.Text = Lang(Place is 0 or 1 ? "Claim" : "Sure");

    static int? Place => Events.GetSortBarrierPlayerList().Find(racer => racer.isPlayer)?.rank;

    void ShowRace()
    {
        var racers = Events.GetSortBarrierPlayerList().FindAll(racer => racer.robotGrade != RobotGrade.Hard);
        while (rows.Count < racers.Count)
        {
            rows.Add(Add<ObstacleItem>(ObstacleItem, Content));
            // Those who join late.
            if (isOpen) rows[^1].Place.Pop();
        }
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].SetActive(i < racers.Count);
            if (i < racers.Count) rows[i].Init(racers[i]);
        }
        // Until the others come there is room to say what it is about.
        Alone.Active = racers.Count == 1;
        // Each keeps his lane, and the first lies on top.
        foreach (var racer in racers.OrderByDescending(racer => racer.rank)) rows[racers.IndexOf(racer)].Place.SiblingIndex = 0;
        RefreshEndState();
    }

    void RefreshEndState()
    {
        var isOver = Events.CheckBarrierEnd();
        (BtnGet.Node.Active, TimeBg.Active) = (isOver, !isOver);
        (BtnPlay.Node.Active, BtnClose.Node.Active) = (!isOver, !isOver);
        ShowTexts();
    }

    void Play()
    {
        // Nothing else may come up on the way into the level.
        UIQueueManager.Instance.CloseAll();
        Close();
        Game.Play();
    }

    void TakePrize()
    {
        // A present has the stage to itself. What waits comes up on the next visit.
        if (Events.HasBarrierPrize) UIQueueManager.Instance.CloseAll();
        Close();
        Events.GetBarrierReward();
        Events.ClearBarrierLevel();
    }
}
