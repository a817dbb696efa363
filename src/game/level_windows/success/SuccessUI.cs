namespace Varnlake.UI.MainMenu;

/// <summary>After a level of the main road: its stars, and the boxes that fill up with every win.</summary>
public class SuccessUI : WinUI
{
    const double BoxesFill = .6;

    [Part] RectNode StarBox;
    [Part] Node Pig, PigAnim, WinBox;
    [Part] Label PigCoin, PigInfo, WinBoxTxt;
    [Part] Image PigFill, WinBoxBg, WinBoxFill;

    static SetConfig Settings => ConfigMgr.Instance.setConfig;

    public SuccessUI() => UINode = EUINode.UIPopup;

    protected override RectNode StarGoal => StarBox;

    /// <summary>The player has seen these coming; the level adds its own.</summary>
    static int Gathered => Player.IsLevelStep ? MovesLeft * Player.StepToStarFactor : Game.StarCount;

    protected override int CountReward() => Gathered + Player.GetLevelConfigByID(Player.Level).star;

    protected override void OnCreate()
    {
        base.OnCreate();
        var story = Unroll();
        story.Insert(.12, PigTxt.CountTo(Gathered, reward, .46));
        FillPig(story);
        FillWinBox(story);
        var boxes = new[] { StarBox.Parent!, WinBox, Pig }.Where(box => box.Active).ToList();
        for (var i = 0; i < boxes.Count; i++) story.Insert(.3 + i * .06, boxes[i].Pop(.28));
    }

    // ---- the piggy bank

    void FillPig(Sequence story)
    {
        Pig.Active = PigAnim.Active = Player.IsPigThere;
        var before = Player.SavingGoldCount;
        Player.FeedPig();
        if (!Player.IsPigThere) return;
        var now = Player.SavingGoldCount;
        story.Insert(BoxesFill, PigInfo.CountTo(before, now, 1, coins => $"{coins}/{Settings.PigMax}"));
        story.Insert(BoxesFill, PigFill.FillUp((float)before / Settings.PigMax, (float)now / Settings.PigMax, 1));
        PigCoin.Text = now.ToString();
    }

    // ---- the gift at the next milestone

    void FillWinBox(Sequence story)
    {
        var (_, next, _, _, _, before, now) = Player.GetModelProgress(Player.Level + 1);
        WinBox.Active = next == LvAConfig.Milestone;
        if (next != LvAConfig.Milestone) return;
        story.Insert(BoxesFill, WinBoxTxt.CountTo(before, now, 1.4, percent => $"{percent}%"));
        story.Insert(BoxesFill, WinBoxFill.FillUp(before / 100f, now / 100f, 1.4));
        if (now < 100) return;
        story.Insert(BoxesFill + 1.4, () =>
        {
            WinBoxBg.SetSprite("SuccessBoxOpen", "success");
            WinBoxFill.SetSprite("SuccessBoxOpen", "success");
            WinBox.Kick(1.3f);
        });
    }
}
