namespace Varnlake.UI.MainMenu;

// The levels: the one before, the one to play, seven to come, and the gift at the end of the road.
public sealed partial class MainUI
{
    const int FirstAhead = 3, LastAhead = 9;

    [Part] Label LevelCountTxt, LevelCount_1, LevelCount_2, StepLevel, BoxTargetTxt;
    [Part] UILangText StartTxt, LevelWord;
    [Part] RectNode LevelCountGroup;
    [Part] Image BoxFill;

    int nextGift;

    void TellNextGift() => TellGift(nextGift);

    static void TellGift(int level) => Tell(Lang("Ui.GiftAhead").Replace("XX", level.ToString()));

    static void Tell(string words) => Module.GetUI<BotTagUI>()?.Tell(words);

    void ShowLevels()
    {
        var level = Player.Level;
        LevelCountTxt.Text = LevelCount_2.Text = level.ToString();
        LevelCount_1.Text = (level - 1).ToString();
        // Where the program ended in the midst of a level, that one goes on.
        StartTxt.Key = GamControl.IsLeft(GameMode.NormalMode) ? "Ui.Continue" : "Ui.Play";
        var isHardLeft = GamControl.IsLeft(GameMode.HardMode);
        (LevelWord.Key, LevelCountTxt.Node.Active) = (isHardLeft ? "Chanllenge Match" : "Level", !isHardLeft);
        StepLevel.Text = $"{Lang("Level")} {Player.StepLevel}";
        BtnStep.Node.SetVisible(Player.IsStepOpen && level >= Player.StepStartLevel);

        Mark(LevelCount_1.Node.Parent!, level - 1, isAhead: false);
        Mark(LevelCount_2.Node.Parent!, level, isAhead: false);
        for (var slot = FirstAhead; slot <= LastAhead; slot++)
        {
            var (stone, number) = (LevelCountGroup.Find("LevelSlot_" + slot)!, level + slot - 2);
            stone.Find("LevelCount_3")!.Get<Label>()!.Text = number.ToString();
            Mark(stone, number, isAhead: true);
        }
    }

    /// <summary>What is special about a level: it is hard, or a gift waits behind it.</summary>
    void Mark(Node stone, int level, bool isAhead)
    {
        var (tag, isHard) = (stone.Find("LvTag")!, level > 0 && Player.GetLevelConfigByID(level).uiHard == 1);
        if (isAhead) stone.Find("DoubleSlot")!.Get<Image>()!.SetSprite(isHard ? "slot_red" : "slot_blue", "home");
        var hasGift = level >= 2 && Player.GetLevelConfigByID(level + 1).unlockItems is [LvAConfig.Milestone, ..];
        if (isHard) tag.Get<Image>()!.SetSprite("lv_head", "home");
        else if (hasGift) tag.Get<Image>()!.SetSprite("lv_box", "home");
        tag.SetVisible(isHard || hasGift);
        // A press on the road is not meant for the stall behind it.
        tag.Get<Image>()!.TakesHits = true;
        stone.AddClick(() =>
        {
            ClickSound();
            // The stone itself is smaller the further away it lies.
            foreach (var part in stone.Children) part.Kick(1.15f);
            if (level < Player.Level) Tell(Lang("Ui.LevelDone").Replace("XX", level.ToString()));
            else if (isHard) Tell(Lang("Ui.FlameNews"));
            else if (hasGift) TellGift(level + 1);
            else if (isAhead) Tell(Lang("Ui.LevelAhead").Replace("XX", level.ToString()));
            // It waits to be played.
            else BtnStart.Node.Kick(1.1f);
        });
        // That gift is taken.
        tag.Get<Image>()!.Color = Color.White.WithAlpha(!isHard && level < Player.Level ? .4f : 1);
    }

    /// <summary>How far it is to the next goods, and from which level on there are some.</summary>
    void ShowNextGift()
    {
        var (_, _, _, milestone, level, _, percent) = Player.GetModelProgress_ForMain();
        nextGift = milestone - level + Player.Level;
        BoxTargetTxt.Text = $"Lv{nextGift}";
        BoxFill.Fill = percent switch { 0 => 0, 100 => 1, _ => percent / 100f * .8f + .1f };
    }
}
