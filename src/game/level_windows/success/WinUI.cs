namespace Varnlake.UI.MainMenu;

/// <summary>
/// What a won level brings: stars, now and then as many times as the pointer says. They are paid once, whatever the player presses and
/// in which order.
/// </summary>
public abstract partial class WinUI : BaseUI
{
    protected const float NextComes = 2.5f;

    [Part] protected WinHead Head;
    [Part] protected RectNode Sheet, PigStar;
    [Part] protected Label CoinTxt, CoinGetTxt, PigTxt;
    [Part] RectNode Friend;
    [Part] Label StarsWantedTxt;
    [Part] protected Button BtnGet, BtnHome, BtnDirect, BtnWinBoxDirect;
    [Part] protected Node Bar;
    [Part] Node Hurry;

    /// <summary>Won by the level, before any multiplier.</summary>
    protected int reward;

    /// <summary>Stars that the pointer has brought beyond those.</summary>
    protected int Extra { get; private set; }

    bool isPaid, countsForWeek;

    /// <summary>When the way on has come up.</summary>
    double nextSince;

    int balance;

    /// <summary>By the box that is filled here, which may be open before the last star lands.</summary>
    readonly int wanted = Player.StarsWanted;

    /// <summary>Stars that their box shows before they are paid.</summary>
    int counted;

    protected WinUI() => (CloseAnim, StandsAlone) = (EUIAnim.ScaleOut, true);

    private protected override bool SaysHowToSkip => true;

    /// <summary>On the awning, between its head and the stars.</summary>
    internal override float? RoomForToast => 438;

    protected override void OnCreate()
    {
        Game.HideBanner();
        AtEnd(Game.ShowBanner);
        AtEnd(RankControl.I.SendRankDataUpdateInfo);
        AtEnd(ActControl.I.SendStarsToRaces);
        OnClick(BtnGet, () => Press(Collect));
        OnClick(BtnHome, GoHome);
        OnClick(BtnAD, () => Press(PayMore));
        Listen(GameEvent.CloseCommonRewardUI, Collect);
        Player.WinBackHome = false;
        reward = CountReward();
        Player.OfferStars(reward);
        CoinGetTxt.Text = reward.ToString();
        StarsWantedTxt.Text = $"/{wanted}";
        FillBox(Player.StarsCollected);
        BtnDirect.Node.Active = BtnWinBoxDirect.Node.Active = BtnHome.Node.Active = BtnGet.Node.Active = false;
        SetUpMultiplier();
    }

    protected abstract int CountReward();

    // ---- how it comes in

    /// <summary>The paper rolls down below the ribbon, and what was won comes in by weight; the way on comes last.</summary>
    protected Sequence Unroll()
    {
        var story = Entrance();
        Head.StandLow();
        Head.Rise(story);
        Sheet.Hang();
        if (OpenAnim == EUIAnim.None) story.Insert(0, Sheet.ScaleTo(1, .34).From(new Vector3(.94f, .06f, 1)).Ease(Ease.OutBack));
        story.Insert(.06, PigStar.Pop());
        story.Insert(.1, PigTxt.Node.Pop(.2));
        // First the stars are counted.
        if (OffersMore) story.Insert(NextComes - .5, Bar.Pop(.28));
        else story.Insert(NextComes - .5, LookOverNext);
        story.Insert(IsNextThere ? 0 : NextComes, ShowNext);
        // With the last star, which may bring one more digit.
        story.Insert(NextComes + .05, CenterStars);
        // Where the ways on will stand.
        story.Insert(.5, () => Hurry.Active = true);
        story.Insert(.5, Hurry.FadeIn(.2));
        story.Insert(NextComes - .45, Hurry.Need<CanvasGroup>().FadeTo(0, .15));
        story.Insert(NextComes - .3, () => Hurry.Active = false);
        return story;
    }

    /// <summary>Where the ways on come up, somebody is happy until then.</summary>
    protected virtual void Cheer(Sequence story)
    {
        const double Comes = .45, Hop = .16, Goes = .18;
        var foot = Friend.Anchored.Y;
        story.Insert(Comes, () => Friend.Active = true);
        story.Insert(Comes, Friend.Pop(.28));
        for (var at = Comes + .4; at < NextComes - 1; at += 3 * Hop)
        {
            story.Insert(at, Friend.SlideYTo(foot + 54, Hop).Ease(Ease.OutQuad));
            story.Insert(at + Hop, Friend.SlideYTo(foot, Hop).Ease(Ease.InQuad));
        }
        if (OffersMore) story.Insert(NextComes - .5 - Goes, Friend.ScaleTo(0, Goes).Ease(Ease.InBack));
    }

    /// <summary>Where nothing is offered he stays, and has his paws on the way on.</summary>
    void LookOverNext()
    {
        const float Smaller = .86f, Foot = 310;
        if (!Friend.Active) (Friend.Active, Friend.LocalScale) = (true, new Vector3(0, 0, 1));
        Friend.ScaleTo(Smaller, .3).Ease(Ease.OutBack);
        Friend.SlideYTo(Foot, .3);
    }

    /// <summary>The crown stands there already, and only the paper below it grows. They leave together.</summary>
    private protected override Node? Moving => !viewObject.Exists() ? null : IsLeaving ? Head.Node : Sheet;

    /// <summary>In builds for tests nobody waits for it.</summary>
    protected virtual bool IsNextThere => MyCustomTool.Instance is { IsTest: true };

    /// <summary>The way home stands beside the way on.</summary>
    protected virtual bool OffersHome => KnowsHome;

    /// <summary>Whoever has just begun does not leave yet.</summary>
    internal static bool KnowsHome => Player.Level > Settings.ActiveHomeLimit;

    /// <summary>Who is about to press where it says that he can skip means that, not the button that comes up there.</summary>
    void Press(Action way)
    {
        const double Meant = .3;
        if (Engine.Current.Clock.UnscaledTime >= nextSince + Meant) way();
    }

    void ShowNext()
    {
        if (isPaid) return;
        nextSince = Engine.Current.Clock.UnscaledTime;
        var way = OffersMore ? BtnAD : BtnGet;
        way.Node.Active = true;
        way.Node.Pop(.34);
        if (!OffersHome) return;
        BtnHome.Node.Active = true;
        BtnHome.Node.Pop(.28);
    }

    // ---- the pay

    void Collect()
    {
        if (!Pay(reward)) return;
        TellPaid();
        SendStars();
    }

    /// <summary>The stars were taken as they are.</summary>
    protected virtual void TellPaid() { }

    /// <summary>Where the pointer runs this stops it, too: nobody gives its stars away.</summary>
    protected virtual void GoHome()
    {
        if (isPaid) return;
        Player.WinBackHome = true;
        MyReportManage.Instance.BackHomeActive();
        if (OffersMore) PayMore();
        else Collect();
    }

    /// <summary>The pointer is stopped: that many times the stars.</summary>
    void PayMore()
    {
        var paid = (int)(reward * Multiplier);
        if (!Pay(paid)) return;
        Player.IsWinShowInterest = false;
        Extra = paid - reward;
        CountExtra();
        ShowPaid(paid);
    }

    /// <summary>Stars leave the button and count the number up to what it has become. Then the window goes by itself.</summary>
    void ShowPaid(int paid)
    {
        var flight = new IconFlight { Count = Flying, Ring = 90, Gap = .07, Fall = .3, Open = .12 };
        var story = Entrance();
        flight.Start(PigStar, Root, PigStar, i =>
        {
            var isLast = i == Flying - 1;
            PigTxt.Text = (reward + (paid - reward) * (i + 1) / Flying).ToString();
            PigStar.Kick(isLast ? 1.25f : 1.1f);
            if (!isLast) return;
            CenterStars();
            Effects.Show(EffectParams.Burst, PigStar);
        }, from: BtnAD.Rect, story);
        foreach (var way in (Button[])[BtnAD, BtnHome]) way.Node.ScaleTo(0, .16).Ease(Ease.InBack);
        story.Insert(flight.Length + .1, LeavePaid);
    }

    protected virtual void LeavePaid() => SendStars();

    bool Pay(int stars)
    {
        if (isPaid) return false;
        isPaid = true;
        StopPointer();
        balance = Player.StarsCollected;
        // Or they would be lost with those of the old season.
        RankControl.I.IsRankSeasonEnd();
        Player.TakeStars(stars);
        return true;
    }

    /// <summary>The stars fly into their box, and the window goes after the last of them. A press hurries them, and it.</summary>
    void SendStars()
    {
        const int Sent = 6;
        // Or they would come once more in the menu.
        Player.LastGetStar = 0;
        var (from, to) = (Math.Max(balance, counted), Player.StarsCollected);
        // Where they were counted before there is nothing to wait for.
        var (gap, seen) = from < to ? (.058, .3) : (.036, 0);
        var flight = new IconFlight { Count = Sent, Ring = 100, Gap = gap, Fall = .2, Open = .12 };
        var story = Entrance();
        // Over the head, with which they leave.
        flight.Start(PigStar, (RectNode)Head.Node, StarGoal, i =>
        {
            FillBox(from + (to - from) * (i + 1) / Sent);
            StarGoal.Kick();
            // Six bells on top of each other would be louder than the win.
            if (i % 2 == 0) PlaySound(AudioParams.AUDIO_STAR_GROUP[i]);
        }, story: story);
        story.Insert(flight.Length + seen, Close);
    }

    /// <summary>A box is full at most. What is too much counts for the next one.</summary>
    void FillBox(int stars) => CoinTxt.Text = Boxed(stars);

    string Boxed(int stars) => Math.Min(stars, wanted).ToString();

    /// <summary>Together with the others.</summary>
    protected Tween CountStars(double seconds)
    {
        var before = Player.StarsCollected;
        return CoinTxt.CountTo(before, counted = before + reward, seconds, Boxed);
    }

    /// <summary>Where stars are kept.</summary>
    protected abstract RectNode StarGoal { get; }

    /// <summary>The weekly ranking counts all stars, also where it is not shown.</summary>
    protected virtual void CountForWeek()
    {
        countsForWeek = true;
        AddToWeek(reward);
    }

    /// <summary>The stars on top of those for the win.</summary>
    protected virtual void CountExtra()
    {
        if (countsForWeek) AddToWeek(Extra, isMore: true);
    }

    static void AddToWeek(int stars, bool isMore = false)
    {
        Ranking.AddLocalRank(stars, isMore);
        Ranking.OnSave();
    }

    // ---- the way on

    /// <summary>Without stars, for whoever has paid them already.</summary>
    public void RankNext()
    {
        if (!isPaid) Player.OfferStars(0);
        FillBox(Player.StarsCollected);
        Close();
    }

    protected override Button BackButton => OffersMore ? BtnAD : BtnGet;

    protected override void Close()
    {
        if (IsLeaving) return;
        isPaid = true;
        Module.Close<StepAddUI>();
        base.Close();
        Player.OnSave();
    }
}
