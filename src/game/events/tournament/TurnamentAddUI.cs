using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// Both sides of a duel above the racks: how far each has come, and the stars. The opponent wins some every few seconds; with
/// enough of them the level is lost.
/// </summary>
public sealed class TurnamentAddUI : BaseUI
{
    /// <summary>Seconds between the stars of a burst.</summary>
    const float BurstStep = .4f;

    /// <summary>Of the stars that the opponent needs: from here on it gets tight.</summary>
    const float Tight = .75f;

    /// <summary>How far the border moves, and for a lead of how many stars.</summary>
    const float Shift = 180, FullLead = 100;

    /// <summary>So wide is what stands on each side. It gets smaller with its ground.</summary>
    const float ScoreWidth = 510;

    [Part] StarredSide Left, Right;
    [Part("Left")] RectNode leftHalf;
    [Part("Right")] RectNode rightHalf;
    [Part] Image LeftFill, RightFill;
    [Part] RectNode LeftStar, RightStar, LeftBg_1, RightBg_1, LeftScore, RightScore, RightIce;
    [Part] Button BtnSet;

    Rival rival = null!;
    float leftBase, rightBase, playerStars;
    (float, float) shown = (-1, -1);

    /// <summary>Ice that stops clocks stops the opponent, too.</summary>
    static bool Runs => Game.TimeRuns && !Player.isFreezing;

    protected override void OnCreate()
    {
        var level = Player.CurrentLevelConfig;
        rival = new Rival(level.championInfo, Settings, Player.HardGrade, Engine.Current.Random, Player.SecondsOfSet * level.itemCount);
        Left.Show(Ranking.LocalPerson);
        Right.Show(Ranking.ChampionPerson);
        leftHalf.Width = rightHalf.Width = Root.Width / 2;
        (leftBase, rightBase) = (LeftBg_1.Width, RightBg_1.Width);
        Ranking.ChampionStarPos = LeftStar.Position;
        Ranking.ChampionRobotStar = Ranking.ChampionRobotShare = 0;
        ShowScore();

        OnClick(BtnSet, GameUI.OpenSettings);
        Listen(GameEvent.SetChampionStar, args =>
        {
            playerStars = Convert.ToSingle(args![0]);
            LeftStar.Kick(1.4f);
            ShowScore();
        });
        // Both come with each beginning and end of a frost.
        Listen(GameEvent.StopComboFill, ShowIce);
        Listen(GameEvent.ResumeComboFill, ShowIce);
        Listen(GameEvent.Success, Close);
        NowAndEverySecond(Tick);
        Root.FadeIn(.2).RealTime();
        // They meet in the middle, and must not run into each other.
        leftHalf.SlideIn(new Vector2(-leftHalf.Width, 0)).Ease(Ease.OutQuad);
        rightHalf.SlideIn(new Vector2(rightHalf.Width, 0)).Ease(Ease.OutQuad);
    }

    protected override IEnumerator ClearAway()
    {
        const double LastStars = .9;
        if (Game.GameState == GameState.Success) yield return Wait.Seconds(LastStars);
        yield return FadeAway();
    }

    void Tick()
    {
        if (!Runs) return;
        var burst = rival.Tick(Cleared);
        for (var i = 0; i < burst; i++) After(i * BurstStep, WinStar);
        if (Ranking.ChampionRobotStar >= Tight * rival.winCount) Right.Progress.Node.Kick(1.4f);
        if (Ranking.ChampionRobotStar >= rival.winCount) Game.OnChampionFail();
    }

    /// <summary>The opponent stands still, also while his bar is empty, or goes on.</summary>
    void ShowIce()
    {
        if (RightIce.Active == Player.isFreezing) return;
        RightIce.Active = Player.isFreezing;
        foreach (var part in Root.GetAllBelow<IceLook>(inactiveToo: true)) part.Show(Player.isFreezing);
        if (Player.isFreezing) RightIce.Pop(.3);
        else Right.Place.Kick(1.15f);
    }

    /// <summary>The opponent's come from his flag, as the player's come from the racks.</summary>
    void WinStar()
    {
        // Nobody goes on after the end.
        if (Game.GameState == GameState.Success) return;
        Ranking.ChampionRobotStar++;
        Ranking.ChampionRobotShare = rival.winCount > 0 ? Math.Min(1, Ranking.ChampionRobotStar / rival.winCount) : 0;
        Right.Place.Kick(1.15f);
        var star = (RectNode)RightStar.Copy(RightScore);
        star.Anchored = Right.Place.Anchored;
        star.SlideTo(RightStar.Anchored, .3).Ease(Ease.InQuad).Then(() =>
        {
            star.Destroy();
            RightStar.Kick(1.4f);
            ShowScore();
        });
    }

    void ShowScore()
    {
        var (player, opponent) = (playerStars, Ranking.ChampionRobotStar);
        (Left.Stars.Text, Right.Stars.Text) = (MathF.Round(player).ToString(), MathF.Round(opponent).ToString());
        Show(LeftFill, Left.Progress, Cleared);
        Show(RightFill, Right.Progress, Ranking.ChampionRobotShare);
        if (shown == (player, opponent)) return;
        shown = (player, opponent);
        var shift = Shift * Math.Clamp((player - opponent) / FullLead, -1, 1);
        MoveBorder(LeftBg_1, LeftScore, leftBase + shift).Then(() => Ranking.ChampionStarPos = LeftStar.Position);
        MoveBorder(RightBg_1, RightScore, rightBase - shift);
    }

    static Tween MoveBorder(RectNode ground, RectNode score, float width)
    {
        ground.WidthTo(width, .3);
        return score.ScaleTo(Math.Min(1, width / ScoreWidth), .3);
    }

    /// <summary>The share of the level's sets.</summary>
    internal static float Cleared => BoxContent.Instance is { AssetLoad.createTypeCount: > 0 and var all } room
        ? (all - room.totalCount) / (float)all : 0;

    static void Show(Image bar, Label percent, float share)
    {
        share = Math.Clamp(share, 0, 1);
        bar.FillTo(share, .3);
        percent.Text = $"{MathF.Round(share * 100)}%";
    }
}
