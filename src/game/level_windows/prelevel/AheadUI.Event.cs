namespace Varnlake.UI.MainMenu;

// What an event has to say comes up below: its countdown, and a way in, the race so far, or how it ended. What that is lies in the
// event's own folder.
public partial class AheadUI
{
    /// <summary>An event that is on.</summary>
    /// <param name="Title">Key of its name.</param>
    /// <param name="Show">Fills the panel.</param>
    /// <param name="TimeLeft">Asked every second.</param>
    /// <param name="Join">Takes part from here, so that the player stays on his way into the level; false when there is nothing to join.</param>
    /// <param name="Open">Leads to the window of the event instead.</param>
    /// <param name="Rule">Key of what whoever has joined is told: he has not seen that window.</param>
    sealed record Notice(string Title, Action Show, Func<string> TimeLeft, Func<bool> Join, Action Open, string Rule);

    [Part] RectNode PnlBottom, PnlStart, PnlRank;
    [Part] Image ImgBottomBg, ImgGameIcon;
    [Part] Label TxtBottomTitle, TxtBottomTime, TxtGameTips;
    [Part] Button BtnJoin;

    Notice? notice;

    /// <summary>The panel stands, and the racers have been seen.</summary>
    bool isUp, hasRun;

    string tip = "";

    static bool TellsOfEvents => Settings.OpeningActivities == 1 && Player.GetDesignMode();

    /// <summary>Events that have something to say here: whether each is on, and what it says. Only the first one has its turn.</summary>
    static readonly (Func<bool> IsOn, Func<AheadUI, Notice> Tell)[] Notices =
    [
        (static () => ActControl.I.IsOpenLightning(), static window => window.TellLightning()),
        (static () => Events.IsBarrierRaceOpen, static window => window.TellBarrierRace()),
    ];

    static bool HasEvent => TellsOfEvents && Notices.Any(static notice => notice.IsOn());

    protected override void OpenLater()
    {
        if (!TellsOfEvents) return;
        notice = Array.Find(Notices, static notice => notice.IsOn()).Tell?.Invoke(this);
        if (notice == null) return;
        OnClick(BtnJoin, () =>
        {
            if (IsLeaving) return;
            if (notice.Join())
            {
                TellHere(notice.Rule);
                return;
            }
            OnClickClose(isJoining: true);
            notice.Open();
        });
        PnlBottom.Active = true;
        PnlStart.Active = PnlRank.Active = false;
        notice.Show();
        NowAndEverySecond(() => TxtBottomTime.Text = notice.TimeLeft());
        ShowEventTexts();
        PnlBottom.SlideYTo(covered + PnlBottom.Height - Root.Height / 2, .5).Then(() =>
        {
            isUp = true;
            RunRace();
        });
    }

    void ShowEventTexts()
    {
        if (notice != null) (TxtBottomTitle.Text, TxtGameTips.Text) = (Lang(notice.Title), tip == "" ? "" : Lang(tip));
    }

    // ---- one thing to say, and a button

    void ShowWayIn(string picture) => ShowOffer("Take part", picture, "StarLevel_Btn");

    /// <summary>Nobody is promised a prize that he has not won.</summary>
    void ShowResult(bool hasPrize, string picture)
    {
        if (hasPrize) ShowOffer("Take part2", "GiftBox", "Claim");
        else ShowOffer("Ui.RaceOver", picture, "Sure");
    }

    void ShowOffer(string words, string picture, string button)
    {
        tip = words;
        (PnlStart.Active, PnlRank.Active) = (true, false);
        ImgGameIcon.SetSprite(picture, "ahead");
        BtnJoin.Node.GetAllBelow<UILangText>(inactiveToo: true)[0].Key = button;
        ShowEventTexts();
    }

    /// <summary>The player has joined: those he is going to meet take the place of the offer.</summary>
    void ShowField(Action show)
    {
        PnlStart.Active = false;
        tip = "";
        // That one could still join for so long says nothing any more.
        TxtBottomTime.Text = notice!.TimeLeft();
        show();
        PnlRank.Pop();
    }

    // ---- who is where, the first on the right

    AheadRankItem[] Places => [.. PnlRank.Children.ToArray().Select(row => row.Get<AheadRankItem>()!)];

    float Step => PnlRank.ChildAt(0).LocalPosition.X - PnlRank.ChildAt(1).LocalPosition.X;

    /// <summary>The player stands behind all others until the race is run.</summary>
    /// <param name="show">Fills a place with the racer of that number.</param>
    void ShowRows(int count, Action<AheadRankItem, int> show)
    {
        PnlRank.Active = true;
        var rows = Places;
        for (var i = 0; i < rows.Length; i++)
        {
            var row = rows[i];
            if (i < count) show(row, i);
            else row.ShowContent(false);
        }
        RunRace();
    }

    /// <summary>The server knows nobody whom the strip could show.</summary>
    private protected virtual void ShowNobody() { }

    /// <summary>Once the panel stands and the server has told who is where, whichever comes last.</summary>
    void RunRace()
    {
        if (!isUp || hasRun || !PnlRank.Active) return;
        hasRun = true;
        var step = Step;
        foreach (var place in Places) place.DoActoin(step);
    }

    /// <summary>For the makers of the game: the player follows the notice.</summary>
    /// <param name="isOver">To a result, not into the event.</param>
    static void ReportJoining(string activity, bool isOver)
    {
        var game = AppSetting.VireRaziName;
        if (isOver) ReportManager.Instance.OnNewEvent(new activity_complete { game_name = game, activity_name = activity });
        else ReportManager.Instance.OnNewEvent(new activity_success { game_name = game, activity_name = activity });
    }
}
