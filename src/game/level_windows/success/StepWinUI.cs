namespace Varnlake.UI.MainMenu;

/// <summary>After a level of counted moves: those that are left become stars.</summary>
public sealed class StepWinUI : WinUI
{
    const int Flying = 5;

    [Part] RectNode StepCount, StarBox;
    [Part] Label MovesTxt;
    [Part] Image Dark;

    protected override RectNode StarGoal => StarBox;

    static int LevelStars => Player.GetLevelConfigByID(Player.Level).star;

    protected override int CountReward() => LevelStars + MovesLeft * Player.StepToStarFactor;

    protected override void OnCreate()
    {
        base.OnCreate();
        (PigTxt.Text, MovesTxt.Text) = (LevelStars.ToString(), MovesLeft.ToString());
        var story = Unroll();
        story.Insert(0, Dark.FadeTo(Dark.Color.A, .25).From(0));
        story.Insert(.2, StepCount.Pop());
        story.Insert(.3, StarBox.Pop(.28));
        story.Insert(.7, TurnMovesIntoStars);
    }

    /// <summary>Each star takes its part of the moves along; what is lost to rounding comes with the last.</summary>
    void TurnMovesIntoStars()
    {
        var (moves, stars, part) = ((float)MovesLeft, LevelStars, MovesLeft / (float)Flying);
        new IconFlight { Count = Flying, Ring = 60, Gap = .1, Fall = .3, Open = .12 }.Start(PigStar, Root, PigStar, i =>
        {
            var isLast = i == Flying - 1;
            moves = isLast ? 0 : moves - part;
            stars = isLast ? reward : stars + (int)(part * Player.StepToStarFactor);
            MsgDispatcher.SendMessage(GameEvent.ChangeMoveCount, moves);
            (PigTxt.Text, MovesTxt.Text) = (stars.ToString(), ((int)moves).ToString());
            PigStar.Kick(isLast ? 1.25f : 1.1f);
            if (i == 0) PlaySound(AudioParams.Reward);
            if (isLast) GameFrameEntry.GetModule<EffectModule>().Show(1, PigStar);
        }, from: StepCount);
    }

    protected override void ShowNext()
    {
        base.ShowNext();
        if (Player.Level <= ConfigMgr.Instance.setConfig.ActiveHomeLimit) return;
        BtnHome.Node.Active = true;
        BtnHome.Node.Pop(.28);
    }
}
