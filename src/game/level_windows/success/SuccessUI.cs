namespace Varnlake.UI.MainMenu;

/// <summary>After a level of the main road: its stars, and the boxes that fill up with every win.</summary>
public class SuccessUI : WinUI
{
    const double BoxesFill = .6;

    [Part] RectNode StarBox;
    [Part] Node StarCard, Pig, PigAnim, WinBox;
    [Part] Label PigCoin, PigInfo, WinBoxTxt;
    [Part] Image PigFill, WinBoxBg, WinBoxFill;

    public SuccessUI() => (UINode, OpenAnim) = (EUINode.UIPopup, EUIAnim.ScaleIn);

    protected override RectNode StarGoal => StarBox;

    protected override int CountReward() =>
        LevelStars + (Player.IsLevelStep ? MovesLeft * Player.StepToStarFactor : Game.StarCount);

    protected override void OnCreate()
    {
        base.OnCreate();
        OnClick(BtnWinBoxDirect, TakeWinBox);
        var story = Unroll();
        if (Player.IsLevelStep)
        {
            PigTxt.Text = LevelStars.ToString();
            story.Insert(.7, () => TurnMovesIntoStars(Module.GetUI<StepAddUI>()?.Get("StepCount") as RectNode));
            Cheer(story);
        }
        else ShowStarsWon(story);
        // It is full with the last star.
        story.Insert(NextComes - 1, CountStars(1));
        FillPig(story);
        FillWinBox(story);
        TellEggs(story);
        CountForWeek();
        var boxes = new[] { StarCard, WinBox, Pig }.Where(box => box.Active).ToList();
        for (var i = 0; i < boxes.Count; i++) story.Insert(.3 + i * .06, boxes[i].Pop(.28));
    }

    /// <summary>The wait for the way on tells where they come from.</summary>
    protected virtual void ShowStarsWon(Sequence story)
    {
        TurnTimeIntoStars(story);
        Cheer(story);
    }

    // ---- the piggy bank

    void FillPig(Sequence story)
    {
        var before = Player.SavingGoldCount;
        // Nothing falls into a full one.
        (Pig.Active, PigAnim.Active) = (Player.IsPigThere, Player.IsPigThere && before < Settings.PigMax);
        Player.FeedPig();
        if (!Player.IsPigThere) return;
        var now = Player.SavingGoldCount;
        story.Insert(BoxesFill, PigInfo.CountTo(before, now, 1, Tell));
        story.Insert(BoxesFill, PigFill.FillUp((float)before / Settings.PigMax, (float)now / Settings.PigMax, 1));
        PigCoin.Text = now.ToString();
        // It is there for the first time.
        if (Player.Level == Settings.SavingPotOpen + 1 && before == 0) story.Insert(BoxesFill, () => ToastManager.Instance.Show("Ui.PigNews"));

        static string Tell(int coins) => coins < Settings.PigMax ? $"{coins}/{Settings.PigMax}" : Lang("Full");
    }

    /// <summary>Their basket stands at home. A full one comes after this window.</summary>
    static void TellEggs(Sequence story)
    {
        if (Events.EggsWon == 0 || !Events.IsCollectOpen || Events.IsCollectCanGet) return;
        var wanted = Player.GetCollectChestConfigByID(Events.CollectID).price;
        story.Insert(BoxesFill, () => ToastManager.Instance.Show(
            Lang("Ui.EggsWon").Replace("XX", Events.CollectCount.ToString()).Replace("YY", wanted.ToString())));
    }

    // ---- the gift at the next milestone

    /// <summary>At once, in the place of this window, which takes the stars as soon as the player has what was in it.</summary>
    void TakeWinBox()
    {
        BtnWinBoxDirect.Node.Active = false;
        if (!Player.HasWonChest) return;
        SetVisible(false);
        Events.GetWinReward(() => SetVisible(true));
    }

    /// <summary>A hard level lies beside the road: nobody comes nearer to the gift by it.</summary>
    void FillWinBox(Sequence story)
    {
        var (_, next, from, to, at, before, now) = Player.GetModelProgress(Player.Level + 1);
        // The first coins come in such a box, too. Nobody shall take it for this one.
        WinBox.Active = next == LvAConfig.Milestone && Player.IsLevelNormal && Game.FirstCoins == 0;
        if (!WinBox.Active) return;
        story.Insert(BoxesFill, WinBoxTxt.CountTo(at - from - 1, at - from, 1, won => $"{won}/{to - from}"));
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
