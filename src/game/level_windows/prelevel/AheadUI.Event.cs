namespace Varnlake.UI.MainMenu;

// What an event has to say comes up below: its countdown, and a way in, the race so far, or a prize that waits.
public partial class AheadUI
{
    /// <summary>Round the letters on the orange panel of the car race.</summary>
    static readonly Color RaceEdge = Color.Parse("8A3606");

    [Part] RectNode PnlBottom, PnlStart, PnlRank;
    [Part] Image ImgBottomBg, ImgGameIcon;
    [Part] Label TxtBottomTitle, TxtBottomTime, TxtGameTips;
    [Part] Button BtnJoin;

    /// <summary>The lightning race or the car race; none while neither is on.</summary>
    ActivitySystem? shown;

    /// <summary>The panel stands, and the racers have been seen.</summary>
    bool isUp, hasRun;

    string title = "", tip = "";

    static LightningType Lightning => Events.IsOpenLightning;
    static bool HasLightningPrize => Lightning is LightningType.endnotopenbox or LightningType.endopenbox;

    protected override void OpenLater()
    {
        if (ConfigMgr.Instance.setConfig.OpeningActivities != 1 || !Player.GetDesignMode()) return;
        if (ActControl.I.IsOpenLightning()) shown = ActivitySystem.Lightning;
        else if (Events.IsBarrierRaceOpen) shown = ActivitySystem.Barrier;
        else return;
        OnClick(BtnJoin, JoinEvent);
        PnlBottom.Active = true;
        PnlStart.Active = PnlRank.Active = false;
        NowAndEverySecond(ShowTimeLeft);
        if (shown == ActivitySystem.Lightning) ShowLightning();
        else ShowRace();
        ShowEventTexts();
        PnlBottom.SlideYTo(PnlBottom.Height - Root.Height / 2, .5).Then(() =>
        {
            isUp = true;
            RunRace();
        });
    }

    void ShowLightning()
    {
        title = "LightUI_Tog";
        if (HasLightningPrize) ShowPrize();
        else if (Lightning != LightningType.normal) ShowWayIn("Lightning");
        else
        {
            Listen(GameEvent.INITRANK, args =>
            {
                if (args is [ActivitySystem.Lightning, GetRankinglRequestData ranking, ..]) ShowLightningRank(ranking.data);
            });
            ActControl.I.ToServer_SendRanklRequestData(ActivitySystem.Lightning, oldDataFlag: false);
        }
    }

    void ShowRace()
    {
        title = "BarrierTittle";
        foreach (var words in (Label[])[TxtBottomTitle, TxtBottomTime, TxtGameTips]) words.Style = words.Style with { Line = RaceEdge };
        ImgBottomBg.SetSprite("Bottom2", "ahead");
        if (!Events.IsBarrierRacing) ShowWayIn("Cross");
        else if (Events.CheckBarrierEnd()) ShowPrize();
        else ShowRacers();
    }

    void ShowWayIn(string picture) => ShowOffer("Take part", picture, "StarLevel_Btn");
    void ShowPrize() => ShowOffer("Take part2", "GiftBox", "Claim");

    void ShowOffer(string words, string picture, string button)
    {
        tip = words;
        (PnlStart.Active, PnlRank.Active) = (true, false);
        ImgGameIcon.SetSprite(picture, "ahead");
        BtnJoin.Node.GetAllBelow<UILangText>(inactiveToo: true)[0].Key = button;
    }

    void ShowEventTexts()
    {
        if (shown != null) (TxtBottomTitle.Text, TxtGameTips.Text) = (Lang(title), tip == "" ? "" : Lang(tip));
    }

    void ShowTimeLeft()
    {
        TxtBottomTime.Text = shown == ActivitySystem.Barrier ? ActControl.I.GetBarrierLeftTime()
            : Lightning == LightningType.normal ? TimeData.LightTimeContrast(Events.LightEndTime, (int)ActivitySystem.Lightning) ?? ""
            : TimeData.ToDayCountDown();
        // The race has ended before the player's eyes.
        if (shown != ActivitySystem.Lightning || !HasLightningPrize || PnlStart.Active) return;
        ShowPrize();
        ShowEventTexts();
    }

    // ---- who is where, the first on the right

    AheadRankItem[] Places => [.. PnlRank.Children.ToArray().Select(row => row.Get<AheadRankItem>()!)];

    /// <summary>The player stands behind all others until the race is run.</summary>
    void ShowRacers()
    {
        var racers = Events.GetSortBarrierPlayerList().OrderBy(racer => racer.isPlayer).ThenBy(racer => racer.rank).ToList();
        PnlRank.Active = true;
        ShowRows(racers.Count, (row, i) => row.SetData(racers[i].isPlayer, i, racers[i].rank, racers[i].name,
            racers[i].currentLevel, racers[i].area, false, Step, racers.Count));
    }

    /// <summary>Of a room full of players those around this one, who can be passed next.</summary>
    void ShowLightningRank(GetRankinglRequestData.Data ranking)
    {
        if (PnlStart.Active || hasRun || ranking.list.Count == 0) return;
        var (all, room) = (ranking.list, Places.Length);
        var first = Math.Clamp(all.FindIndex(entry => entry.no == ranking.no) - room / 2, 0, Math.Max(0, all.Count - room));
        var near = all.Skip(first).Take(room).Select((entry, place) => (entry, place, isPlayer: entry.no == ranking.no))
            .OrderBy(racer => racer.isPlayer).ToList();
        PnlRank.Active = true;
        ShowRows(near.Count, (row, i) => row.SetData(near[i].isPlayer, i, near[i].place,
            near[i].isPlayer ? Ranking.LocalPerson.name : near[i].entry.name,
            near[i].entry.score, near[i].entry.country, true, Step, near.Count, first));
        RunRace();
    }

    float Step => PnlRank.ChildAt(1).LocalPosition.X - PnlRank.ChildAt(0).LocalPosition.X;

    void ShowRows(int count, Action<AheadRankItem, int> show)
    {
        var rows = Places;
        for (var i = 0; i < rows.Length; i++)
        {
            var row = rows[^(i + 1)];
            if (i < count) show(row, i);
            else row.ShowContent(false);
        }
    }

    /// <summary>Once the panel stands and the server has told who is where, whichever comes last.</summary>
    void RunRace()
    {
        if (!isUp || hasRun || !PnlRank.Active) return;
        hasRun = true;
        var step = Step;
        foreach (var place in Places) place.DoActoin(step);
    }

    // ---- the way there

    void JoinEvent()
    {
        var (isLightning, isRacing) = (shown == ActivitySystem.Lightning, Events.IsBarrierRacing);
        var isOver = isLightning ? HasLightningPrize : isRacing && Events.CheckBarrierEnd();
        OnClickClose(isJoining: true);
        if (!isLightning) Events.QueueBarrierUI();
        else if (isOver) UIQueueManager.Instance.Show<ThunderRewardUI>();
        else UIQueueManager.Instance.Show<ThunderUI>();
        var name = isLightning ? "LightMatch" : "Barrier";
        if (isOver) ReportManager.Instance.OnNewEvent(new activity_complete { game_name = AppSetting.VireRaziName, activity_name = name });
        else if (isLightning || !isRacing)
            ReportManager.Instance.OnNewEvent(new activity_success { game_name = AppSetting.VireRaziName, activity_name = name });
    }
}
