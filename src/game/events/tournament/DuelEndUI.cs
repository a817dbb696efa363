namespace Varnlake.UI.MainMenu;

/// <summary>
/// A level of the tournament is decided. Both flags crash together once more: one of them gets the crown, the other one tumbles
/// away. The windows of this family say who it is and where the way leads.
/// </summary>
public abstract class DuelEndUI : PopupUI
{
    /// <summary>Seconds: the flags run up, meet, and the winner stands; and how near they come to the middle.</summary>
    const double RunUp = .2, Meet = .45, Stand = .85;
    const float Touch = 70;

    [Part] protected ScoredSide Left, Right;
    [Part] protected RectNode Sheet;
    [Part] RectNode Crown, Shine;

    private protected override Node? Moving => Sheet;

    /// <returns>The time line, for what comes after the clash.</returns>
    protected Sequence ShowEnd(bool isWon)
    {
        var (winner, loser) = isWon ? (Left, Right) : (Right, Left);
        Left.Show(Ranking.LocalPerson);
        Right.Show(Ranking.ChampionPerson);
        var story = Entrance();
        foreach (var (side, x) in ((ScoredSide, float)[])[(Left, -Touch), (Right, Touch)])
        {
            var home = side.Place.Anchored;
            story.Insert(RunUp, side.Place.SlideXTo(x, Meet - RunUp).Ease(Ease.InQuad));
            story.Insert(Meet, side.Place.SlideTo(home, .4).Ease(Ease.OutBack));
        }
        story.Insert(Meet, () => DuelSide.Clash(Shine.Parent!, SortingLayer.UIPopup));
        // Whoever was a hair's breadth behind was not there. A player who gives up may have been ahead.
        const float Nearly = .99f;
        var player = isWon ? 1 : Math.Min(Nearly, TurnamentAddUI.Cleared);
        var rival = isWon ? Math.Min(Nearly, Ranking.ChampionRobotShare) : Ranking.ChampionRobotShare;
        Count(story, Left.Progress, player);
        Count(story, Right.Progress, rival);
        Honor(story, winner.Place);
        Tumble(story, loser.Place);
        return story;
    }

    static void Count(Sequence story, Label percent, float share)
    {
        percent.Text = "0%";
        story.Insert(Meet, percent.CountTo(0, (int)MathF.Round(share * 100), .5, now => $"{now}%"));
    }

    void Honor(Sequence story, RectNode flag)
    {
        Shine.Anchored = flag.Anchored;
        Crown.Anchored = flag.Anchored + new Vector2(0, flag.Height * .62f);
        story.Insert(Meet, flag.ScaleTo(1.2f, .4).Ease(Ease.OutBack));
        story.Insert(Stand, Shine.Pop(.4));
        story.Insert(Stand, Crown.SlideIn(new Vector2(0, 260), .4).Ease(Ease.OutBounce));
        story.Insert(Stand, Crown.ScaleFrom(0, .2));
    }

    static void Tumble(Sequence story, RectNode flag)
    {
        story.Insert(Meet, flag.ScaleTo(.78f, .4));
        story.Insert(Meet, flag.TurnTo(new Vector3(0, 0, 16), .4).Ease(Ease.OutBack));
        story.Insert(Stand, () => flag.Get<Image>()!.FadeTo(.55f, .3));
    }
}
