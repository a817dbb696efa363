using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// A level is won, for those who like to compete: with every win the player climbs in the ranking of the week, and with a video once
/// more.
/// </summary>
public sealed class RankSuccessUI : SuccessUI
{
    const int Stars = 5;
    const float TellsUpTo = 22;

    /// <summary>Seconds that it takes for a place.</summary>
    const double Place = .1;

    [Part] WeekStandings Standings;
    [Part] Label RankTimeTxt;
    [Part] Node Title;

    SuccessSortItem me = null!;
    int starsBefore;
    Sequence? climb;
    bool hasCounted;

    public RankSuccessUI() => CloseAnim = EUIAnim.None;

    /// <summary>In builds for tests that have no adverts nobody waits for either way.</summary>
    protected override bool IsNextThere => MyCustomTool.Instance is { IsTest: true, HasADs: false };
    protected override bool OffersHome => KnowsHome || IsNextThere;

    protected override void OnCreate()
    {
        base.OnCreate();
        // After this window an advert has its turn with every win, unless the player has seen one or goes home.
        Player.IsWinShowInterest = true;
        var left = (int)Ranking.GetTime().TotalSeconds;
        RankTimeTxt.Text = TimeData.GetCorrespondingTimeStr(left, withMonths: false) ?? TimeData.GetTimeFormatWithoutSecond(left);
        me = Add<SuccessSortItem>(Standings.SortItem, Standings.Rank);
        Standings.Show(me);
        starsBefore = Ranking.StarsOf(Ranking.LocalPerson);
        AddRank(reward);
    }

    /// <summary>At once: the climb takes the time.</summary>
    protected override void ShowStarsWon(Sequence story) => story.Insert(.12, PigTxt.CountTo(Game.StarCount, reward, .46));

    /// <summary>The climb does.</summary>
    protected override void CountForWeek() { }

    /// <summary>The ranking has his place.</summary>
    protected override void Cheer(Sequence story) { }

    /// <summary>The ranking's title makes room for it, and comes back.</summary>
    protected override void TellPaid()
    {
        var title = Title.Need<CanvasGroup>();
        title.FadeTo(0, .08);
        title.FadeTo(1, .16).Delay(.42);
        MsgDispatcher.SendMessage(GameEvent.StarCount, Vector2.Zero, $"+{reward}", CountType.Star, TellsUpTo);
    }

    protected override void GoHome()
    {
        Player.IsWinShowInterest = false;
        base.GoHome();
    }

    /// <summary>It goes without a motion of its own, and takes along what it has said about the stars.</summary>
    protected override IEnumerator ClearAway()
    {
        Module.GetUI<ComboNumUI>()?.FadeAll();
        return FadeAway();
    }

    /// <summary>At once, unless the others still pass: they would change places before the player's eyes.</summary>
    protected override void CountExtra()
    {
        hasCounted = climb is not { IsRunning: true };
        if (hasCounted) CountMore();
    }

    /// <summary>The stars of a video bring further places.</summary>
    protected override void LeavePaid()
    {
        climb?.Finish();
        if (!hasCounted) CountMore();
        Climb(base.LeavePaid);
    }

    void CountMore()
    {
        Ranking.AddLocalRank(Extra, isMore: true);
        Ranking.OnSave();
    }

    /// <param name="stars">That are won.</param>
    public void AddRank(int stars)
    {
        Ranking.AddLocalRank(stars);
        Climb();
    }

    /// <param name="callBack">Comes after it.</param>
    void Climb(Action? callBack = null)
    {
        // The player's row comes forward, and sets off. The first climb fills the time until the way on comes; nobody waits for a second.
        var (forward, setsOff, longest) = callBack == null ? (.5, 1.5, 2.4) : (0, .5, .8);
        climb = Entrance();
        var places = Ranking.addCount;
        var seconds = Math.Min(places * Place, longest);
        // In the frame after the window's first, or that would take too long.
        var story = climb;
        climb.Insert(0, () =>
        {
            Ranking.OnSave();
            Standings.Climb(story, setsOff, places, seconds);
        });
        climb.Insert(forward, ComeForward);
        climb.Insert(setsOff + seconds + .1, me.Final);
        climb.Insert(setsOff + seconds + .1, me.ResetScale);
        climb.Insert(setsOff + seconds + .3, () => me.TellGain(Ranking.StarsOf(Ranking.LocalPerson) - starsBefore));
        if (callBack != null) climb.Insert(setsOff + seconds + .6, callBack);
    }

    void ComeForward()
    {
        me.SetYellow();
        me.ShowStar();
        PlaySound(AudioParams.RankStar);
        new IconFlight { Count = Stars, Size = 70 }.Start(PigStar, Root, me.Goal, _ => me.DoStar());
    }
}
