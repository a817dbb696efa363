/*
 * Plays a level with its display, Hud, and checks the booster buttons, their tips, the
 * introduction of new boosters, the combo bar, the news text and the eggs that fly to their
 * counter. A test first sets the boosters with Unlock or Teach, then calls Play with the seconds
 * on the clock, and from there moves time with Engine.StepFor. Settings changed later need another
 * Play to show. Messages go in through MsgDispatcher as the game would send them, and Note names
 * those that are recorded in told. The timings are close to the limits on purpose, so added steps
 * can shift a check to the wrong side.
 */
using Varnlake.Content;
using Varnlake.Tests.Level;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.LevelWindows;

/// <summary>The boosters at the foot of a level, their tips, and the combo bar that stands with the clock.</summary>
public sealed class BoosterBarTests : GameUITest
{
    /// <summary>
    /// The eggs at the end of the class are clones of this template, which is why they are found
    /// there as "2007(Clone)".
    /// </summary>
    private protected override IEnumerable<(string, byte[])> Views =>
        [Pack(Piece.Template("Prefabs/RewardIcon/2007", () => new RectNode()))];

    /// <summary>
    /// Opens all boosters and marks them as taught, so that neither card nor pointing hand gets in
    /// the way. The 10 is the number of seconds one freeze lasts.
    /// </summary>
    void Unlock()
    {
        foreach (var prop in Enum.GetValues<PropType>())
            (Player.GetPropConfig(prop).unlockedLevel, Player.GetPropData(prop).isTaught) = (1, true);
        Player.GetPropConfig(PropType.Freeze).itemvalue = 10;
    }

    [Fact]
    public void A_booster_is_locked_until_its_level_then_used_one_at_a_time()
    {
        // Comes before Play, so nothing is missed; the order of the names doesn't matter, as told
        // keeps the order of sending.
        Note("UseHintProp", "HintTip", "ResetWhiteTip", "ResetRefreshTip");
        Play(100);
        Assert.True(IsSeen(Hud, "HintLock") && !IsSeen(Hud, "BtnHint"));
        Assert.Equal("Lv.5", Text(Hud, "HintLockTxt"));
        Click(Hud.Get("BtnHintLock")!);
        Assert.Empty(told);

        Unlock();
        // The buttons take their lock and count when a level begins, so Unlock shows after a new
        // Play.
        Play(100);
        Assert.Equal((false, "4"), (IsSeen(Hud, "HintLock"), Text(Hud, "HintTxt")));
        Click(Hud.Get("BtnHint")!);
        // False says that the use is not free. The three resets follow it, so the waiting times
        // for the tips start over.
        Assert.Equal(["UseHintProp False", "HintTip", "ResetWhiteTip", "ResetRefreshTip"], told);
        // Won meanwhile.
        Game.GameState = GameState.Success;
        Click(Hud.Get("BtnHint")!);
        Assert.Equal(4, told.Count);
    }

    [Fact]
    public void A_booster_tells_what_it_does_while_the_pointer_rests_on_it()
    {
        Unlock();
        // An open shuffle would bring its own tip after about 11.5 seconds and keep TipBg up, and
        // the last check would then say nothing about the pointer.
        Player.GetPropConfig(PropType.Refresh).unlockedLevel = 99;
        Play(100);
        var freeze = (RectNode)Hud.Get("BtnFreeze")!;
        MoveTo(freeze.ToScreen(freeze.Box.Center));
        // After .3 seconds of rest there is no tip yet, after .7 there is; a pointer that merely
        // passes shows nothing.
        Engine.StepFor(.3);
        Assert.False(IsSeen(Hud, "TipBg"));
        Engine.StepFor(.4);
        Assert.Equal((true, false), (IsSeen(Hud, "TipBg"), IsSeen(Hud, "BtnTipClose")));
        // Meanwhile a set is outlined for whoever has paused.
        Engine.StepFor(13);
        MoveTo(new Vector2(540, 1000));
        Engine.StepFor(.1);
        Assert.False(IsSeen(Hud, "TipBg"));

        void MoveTo(Vector2 at) => Engine.Input.MoveTo(at.X, at.Y);
    }

    [Fact]
    public void Boosters_won_are_counted_on_their_button_when_they_have_landed()
    {
        Unlock();
        Play(100);
        // The stock rises to 6 at once, but the button keeps its 4 until the flying icons have
        // landed. Whoever needs the true number has to ask the stock, not the label.
        Player.AddProp(PropType.Hint, 2);
        Events.RewardAni((int)PropType.Hint, 2, new RectNode("from", Module.UIRoot));
        Engine.Step();
        Assert.Equal(("4", 6), (Text(Hud, "HintTxt"), Held(PropType.Hint)));
        Engine.StepFor(3);
        Assert.Equal("6", Text(Hud, "HintTxt"));
    }

    [Fact]
    public void Time_is_frozen_for_free_or_for_one_of_the_player_s()
    {
        Unlock();
        Play(100);
        // Free and of double length: 2 × 10 seconds, and the stock stays at 4. The press below
        // adds 10 for one booster, 30 in all, so the clock still shows 01:40 after 30.5 seconds
        // and 01:39 one second later.
        MsgDispatcher.SendMessage("UseFreezeProp", true, 2);
        Assert.Equal(4, Held(PropType.Freeze));
        // A double click is one press.
        Click(Hud.Get("BtnFreeze")!);
        Click(Hud.Get("BtnFreeze")!);
        Assert.Equal(3, Held(PropType.Freeze));
        Engine.StepFor(30.5);
        Assert.Equal(("01:40", false), (TimeLeft, Player.isFreezing));
        Engine.StepFor(1);
        Assert.Equal("01:39", TimeLeft);
    }

    [Fact]
    public void One_tip_at_a_time_and_a_move_ends_it()
    {
        Unlock();
        Play(100);
        Engine.StepFor(11.5);
        Assert.True(IsSeen(Hud, "RefreshCycle") && IsSeen(Hud, "TipBg"));
        Engine.StepFor(5);
        string[] rings = ["HintCycle", "RefreshCycle", "FreezeCycle", "StickCycle"];
        // Exactly one ring of the four, whichever it is by then.
        Assert.Single(rings, ring => IsSeen(Hud, ring));
        MsgDispatcher.SendMessage("HintTip");
        Assert.DoesNotContain(rings, ring => IsSeen(Hud, ring));
        // The message starts the wait anew: 10.5 seconds are too short for the next tip, while
        // 11.5 were enough at the start.
        Engine.StepFor(10.5);
        Assert.DoesNotContain(rings, ring => IsSeen(Hud, ring));
    }

    /// <summary>A set that can be made is shown instead, if there is one.</summary>
    [Fact]
    public void Where_no_set_can_be_made_the_shuffle_is_offered_until_the_player_moves()
    {
        Unlock();
        // Shorter than the 14 seconds stepped below, so the time for showing a set is over when
        // the shuffle is checked.
        Settings.WhiteTipCD = 12;
        Play(100);
        Engine.StepFor(14);
        Assert.True(IsSeen(Hud, "RefreshCycle") && IsSeen(Hud, "TipBg"));
        MsgDispatcher.SendMessage("ResetWhiteTip");
        Assert.False(IsSeen(Hud, "RefreshCycle") || IsSeen(Hud, "TipBg"));
    }

    /// <summary>
    /// From 45 seconds, 33.5 are left at the first check and the shuffle is shown to both. With
    /// 29.5 left the freeze takes its place, but where it is locked the shuffle stays.
    /// </summary>
    [Theory, InlineData(1, true), InlineData(99, false)]
    public void When_time_is_short_the_tip_is_how_to_stop_it_for_who_can(int unlockedLevel, bool isFreeze)
    {
        Unlock();
        Player.FreezeConfig.unlockedLevel = unlockedLevel;
        Play(45);
        Engine.StepFor(11.5);
        Assert.Equal((true, false), (IsSeen(Hud, "RefreshCycle"), IsSeen(Hud, "FreezeCycle")));
        Engine.StepFor(4);
        Assert.Equal((!isFreeze, isFreeze), (IsSeen(Hud, "RefreshCycle"), IsSeen(Hud, "FreezeCycle")));
    }

    /// <summary>
    /// A booster is new when its unlock level equals the player's level. The loop puts all of them
    /// at 9 first, so the line for the chosen one has to come after it.
    /// </summary>
    void Teach(PropType prop)
    {
        foreach (var other in Enum.GetValues<PropType>()) Player.GetPropConfig(other).unlockedLevel = 9;
        Player.GetPropConfig(prop).unlockedLevel = Player.Level;
        Player.GetPropConfig(PropType.Freeze).itemvalue = 10;
    }

    /// <summary>
    /// The card needs a moment to appear, and after the press its booster flies for a while. When
    /// this returns, the button at the foot can be checked.
    /// </summary>
    void TakeCard()
    {
        Engine.StepFor(.2);
        Click(Module.GetUI<UnlockItemTipUI>()!.Get("BtnGet")!);
        Engine.StepFor(1.5);
    }

    [Fact]
    public void A_new_booster_is_presented_once_before_the_level()
    {
        Teach(PropType.Hint);
        Play(100);
        Engine.StepFor(.2);
        // Coins that land meanwhile change nothing.
        MsgDispatcher.SendMessage("OnCoinChange");
        Assert.False(IsSeen(Hud, "BtnHint"));
        // This local text is the count on the card; it hides the recorded messages of the same
        // name within this test.
        var told = Module.GetUI<UnlockItemTipUI>()!.Get("CountTxt")!.Get<Label>()!.Text;
        TakeCard();
        Assert.Equal(("+4", "4"), (told, Hud.Get("HintTxt")!.Get<Label>()!.Text));
        Assert.Equal((true, false, null), (IsSeen(Hud, "BtnHint"), IsSeen(Hud, "TipBg"), Module.GetUI<UnlockItemTipUI>()));
        Play(100);
        Engine.StepFor(.5);
        Assert.Null(Module.GetUI<UnlockItemTipUI>());
    }

    [Fact]
    public void A_new_booster_flies_to_its_place_by_itself()
    {
        Teach(PropType.Hint);
        Play(100);
        // Nobody presses anything here: the card still stands after 1.5 seconds and has gone by
        // itself after 7.5.
        Engine.StepFor(1.5);
        Assert.NotNull(Module.GetUI<UnlockItemTipUI>());
        Engine.StepFor(6);
        Assert.Equal((null, true, "4"), (Module.GetUI<UnlockItemTipUI>(), IsSeen(Hud, "BtnHint"), Hud.Get("HintTxt")!.Get<Label>()!.Text));
    }

    /// <summary>
    /// When it helps, and only pointed at: the player plays on below it, and whatever he does leaves it there for a while. Nobody is
    /// taught twice.
    /// </summary>
    [Theory]
    [InlineData(PropType.Freeze, "Freeze", 63)]
    [InlineData(PropType.Hint, "Hint", 18)]
    public void A_new_one_is_pointed_at_once_when_it_helps(PropType prop, string name, double tooEarly)
    {
        Teach(prop);
        Play(100);
        TakeCard();
        // TakeCard has already let 1.5 seconds pass since the press, so they are taken off. Five
        // seconds later the hand must be there.
        Engine.StepFor(tooEarly - 1.5);
        Assert.False(IsSeen(Hud, "TryHand"));
        Engine.StepFor(5);
        // This message ends an ordinary tip, but the hand has to outlast it.
        MsgDispatcher.SendMessage("HintTip");
        Assert.Equal((true, true, true), (IsSeen(Hud, "TryHand"), IsSeen(Hud, "TipBg"), IsSeen(Hud, name + "Cycle")));
        Assert.Equal((GameState.Gaming, false), (Game.GameState, Game.insertPause));
        Engine.StepFor(16);
        // The hand must be gone for both, the ring just for the hint. With little time left the
        // freeze may have its ring again as an ordinary tip.
        Assert.False(IsSeen(Hud, "TryHand") || Hud.Get(name + "Cycle")!.Active && prop == PropType.Hint);
        Play(100);
        Engine.StepFor(tooEarly + 5);
        Assert.False(IsSeen(Hud, "TryHand"));
    }

    /// <summary>Whatever becomes of the level meanwhile.</summary>
    [Fact]
    public void Whoever_has_taken_the_card_never_sees_it_again()
    {
        Teach(PropType.Refresh);
        Play(100);
        Engine.StepFor(.2);
        // Closed without being taken, the card doesn't count as seen and comes back with the next
        // Play.
        Module.Close<UnlockItemTipUI>();
        Play(100);
        TakeCard();
        Assert.Equal((true, 4), (Player.GetPropData(PropType.Refresh).isShown, Held(PropType.Refresh)));
        Play(100);
        Engine.StepFor(.5);
        Assert.Null(Module.GetUI<UnlockItemTipUI>());
    }

    /// <summary>They kept one beside the others.</summary>
    [Theory]
    [InlineData("""{"type":3002,"count":3,"isTried":false}""", 4, false)]
    [InlineData("""{"type":3002,"count":3,"isTried":true}""", 3, true)]
    [InlineData("""{"type":3005,"count":3,"isTried":false}""", 3, false)]
    public void Boosters_of_older_versions_are_one_number(string saved, int count, bool isKnown)
    {
        // An untried 3002 gets the spare one added, 3 + 1 = 4; a tried one keeps 3 and counts as
        // taught. Type 3005 gets nothing added.
        var booster = JsonText.ReadObject<PropData>(saved)!;
        // Nor does it come once more with the next save.
        var again = JsonText.ReadObject<PropData>(JsonText.Write(booster))!;
        Assert.Equal((count, count, isKnown), (booster.count, again.count, again.isTaught));
    }

    [Theory]
    [InlineData(2, 4)]
    [InlineData(8, 2)]
    public void Combos_leave_less_and_less_time(int combo, double seconds)
    {
        Note("COMBO_TRIGGERED");
        Play(100);
        // Play may have sent combo messages of its own; from here on the last entry belongs to
        // this test.
        told.Clear();
        var bar = Hud.Get<Image>("ProgressCombo")!;
        // While time is frozen the combo bar stands still too, so it is still full after 9.5
        // seconds.
        MsgDispatcher.SendMessage("UseFreezeProp", true);
        MsgDispatcher.SendMessage("COMBO_TRIGGERED", combo);
        // A look at the settings changes nothing.
        Game.OnGamePause();
        Game.OnGameResume();
        Engine.StepFor(9.5);
        Assert.Equal(1, bar.Fill);
        Engine.StepFor(6);
        MsgDispatcher.SendMessage("COMBO_TRIGGERED", combo);
        // Nor is it lost while the player looks at something else.
        MsgDispatcher.SendMessage(GlobalEventType.GamePause, true);
        Engine.StepFor(9);
        MsgDispatcher.SendMessage(GlobalEventType.GamePause, false);
        // Combo 2 leaves 4 seconds and combo 8 leaves 2. The bar is almost empty 0.1 before the
        // end, and 0.1 after it the combo is reported as lost with -1.
        Engine.StepFor(seconds - 0.1);
        Assert.InRange(bar.Fill, 0.00001f, 0.2f);
        Engine.StepFor(0.2);
        Assert.Equal((0, "COMBO_TRIGGERED -1"), (bar.Fill, told[^1]));
    }

    [Fact]
    public void A_set_while_the_last_combo_fades_away_is_seen()
    {
        Play(100);
        foreach (var combo in (int[])[2, GamControl.NoCombo]) MsgDispatcher.SendMessage("COMBO_TRIGGERED", combo);
        Engine.StepFor(0.1);
        // Arrives 0.1 seconds into the fading. The fade must be stopped, or it would go on to hide
        // the new combo; full alpha after half a second shows that it was.
        MsgDispatcher.SendMessage("COMBO_TRIGGERED", 1);
        Engine.StepFor(0.5);
        Assert.Equal(("Combo x1", 1), (Text(Hud, "TxtCombo"), Hud.Get("ProgressComboParent")!.Need<CanvasGroup>().Alpha));
    }

    /// <summary>Its stars come up there.</summary>
    [Fact]
    public void Words_and_combo_leave_with_the_win()
    {
        Play(100);
        Hud.TellNews("Ui.ShutterNews", [default, new Vector2(0, 400)]);
        MsgDispatcher.SendMessage("COMBO_TRIGGERED", 1);
        Engine.StepFor(.3);
        MsgDispatcher.SendMessage(GameEvent.OnGameSuccess);
        Engine.StepFor(1);
        Assert.Equal((false, 0, false), (Hud.Get("NewsBg")!.Active, Hud.Get("ProgressComboParent")!.Need<CanvasGroup>().Alpha, Game.insertPause));
    }

    [Fact]
    public void A_flame_beats_as_long_as_it_is_explained()
    {
        Play(100, level => level.uiHard = 1);
        Hud.TellNewsOfFlame("Ui.FlameNews");
        Engine.StepFor(2);
        Assert.NotEqual(Vector3.One, Hud.Get("HardTag")!.LocalScale);
        Hud.LetNewsGo();
        Engine.StepFor(2);
        // Ending the beat isn't enough: the tag has to return to its full size from wherever the
        // beat left it.
        Assert.Equal((Vector3.One, false), (Hud.Get("HardTag")!.LocalScale, Hud.HasNews));
    }

    /// <summary>Until the next move, or until the words have gone by themselves.</summary>
    [Fact]
    public void Nobody_loses_time_by_reading()
    {
        Play(100);
        MsgDispatcher.SendMessage("COMBO_TRIGGERED", 1);
        Engine.StepFor(1.5);
        var (time, combo) = (TimeLeft, Hud.Get<Image>("ProgressCombo")!.Fill);
        Hud.TellNews("Ui.ShutterNews");
        Engine.StepFor(20);
        Assert.Equal((time, combo), (TimeLeft, Hud.Get<Image>("ProgressCombo")!.Fill));
        Hud.LetNewsGo();
        Engine.StepFor(1.5);
        // Compares the pair, so it is enough that one of the two has moved on.
        Assert.NotEqual((time, combo), (TimeLeft, Hud.Get<Image>("ProgressCombo")!.Fill));
        Assert.False(Game.insertPause);
    }

    [Fact]
    public void Eggs_leave_from_where_they_were_found_one_after_the_other()
    {
        Play(100);
        for (var i = 0; i < 2; i++) MsgDispatcher.SendMessage("PlayStarEffect_Egg", 1, new Vector2(100, 200));
        Engine.StepFor(0.4);
        var eggs = Hud.Root.Children.ToArray().OfType<RectNode>().Where(node => node.Name == "2007(Clone)");
        // After 0.4 seconds both still wait at the place where they were found.
        Assert.Equal([new Vector2(100, 200), new Vector2(100, 200)], eggs.Select(egg => egg.Anchored));
        Engine.StepFor(1.12);
        // The first has landed after 1.52 seconds and the second by 1.62, so the counter goes up
        // one by one, not by two at once.
        Assert.Equal("x1", Text(Hud, "CollectEggCount"));
        Engine.StepFor(0.1);
        Assert.Equal("x2", Text(Hud, "CollectEggCount"));
    }
}
