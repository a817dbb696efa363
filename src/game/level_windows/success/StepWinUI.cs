namespace Varnlake.UI.MainMenu;

/// <summary>After a level of counted moves: those that were left are the result, and bring stars.</summary>
public sealed class StepWinUI : WinUI
{
    [Part] RectNode StepCount, StarBox;
    [Part] Label MovesTxt;
    [Part] Image Dark;

    protected override RectNode StarGoal => StarBox;
    protected override int CountReward() => LevelStars + MovesLeft * Player.StepToStarFactor;

    protected override void CloseBefore()
    {
        if (Dark.Exists()) Dark.FadeTo(0, .2).RealTime();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (PigTxt.Text, MovesTxt.Text) = (LevelStars.ToString(), MovesLeft.ToString());
        var story = Unroll();
        story.Insert(0, Dark.FadeTo(Dark.Color.A, .25).From(0));
        story.Insert(.2, StepCount.Pop());
        story.Insert(.3, StarBox.Pop(.28));
        story.Insert(.7, () => TurnMovesIntoStars(StepCount));
        story.Insert(.6, CountStars(1));
        Cheer(story);
        CountForWeek();
    }
}
