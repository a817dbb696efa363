/*
 * Plays levels through simulated drags and clicks and checks that the last move can be undone.
 * Begin enters a level and starts it, Waste or a CarefulPlayer makes moves, and TakeBack clicks
 * the button. Draw turns the state into text, so a test compares the text from before a move with
 * the one after taking it back. BeginAnew enters the level again, and TakeABreak first sends the
 * saved level through JSON.
 */
using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.Level;

/// <summary>Where moves are counted the last one can be taken back, once.</summary>
public sealed class TakeBackTests : LevelTest
{
    readonly GameUI display;

    public TakeBackTests() => display = Open<GameUI>();

    /// <summary>
    /// Being seen and being usable are separate: after a booster the button is still shown but
    /// can't be pressed.
    /// </summary>
    bool CanTakeBack => IsSeen(display, "TakeBackBg") && display.Get<Button>("BtnTakeBack")!.Interactable;

    static string Moves => Text(Goals, "StepCount");
    static StepAddUI Goals => GameFrameEntry.GetModule<UIModule>().GetUI<StepAddUI>()!;

    void Begin(int level)
    {
        Enter(level);
        MsgDispatcher.SendMessage(GameEvent.ShowGamePlay, true);
        Play();
    }

    void Play()
    {
        Click(Goals.Get("BtnStart")!);
        Engine.StepFor(1);
    }

    void Drag(ModelItem good, BoxItem rack)
    {
        Engine.Input.Drag(Seen(good.EffectPos), Seen(rack.Node.Position), .2f);
        while (Engine.Input.IsPlaying) Engine.Step();
        // One more frame after the last input lets the game react to the release.
        Engine.Step();
    }

    /// <summary>A move that brings nothing.</summary>
    void Waste()
    {
        var board = Content.Board!;
        // The move goes to another rack with room, leaves at least one good in front of the old
        // rack so that it isn't emptied, and meets fewer than two of its kind, so that it makes a
        // pair at most. First throws if the board has no such move.
        var (good, rack) = board.Reachable.SelectMany(good => board.slotList, (good, rack) => (good, rack)).First(move =>
            move.rack != move.good.slot && move.rack.Room > 0 && move.good.slot!.frontList.Count > 1
            && move.rack.frontList.Count(other => other.Kind == move.good.Kind) < 2);
        Drag(good, rack);
    }

    void TakeBack()
    {
        Click(display.Get("BtnTakeBack")!);
        // A single frame follows, so tests that compare Draw right afterwards require the data to
        // be restored before any animation has ended.
        Engine.Step();
    }

    /// <summary>
    /// The board, stars, steps and remaining sets are covered here. What is on the screen is
    /// checked separately, through Models, StandsInItsCell and the labels.
    /// </summary>
    static string Draw() => JsonText.Write(Content.Board!.Save()) + Game.StarCount + " " + Game.Steps + " " + Content.totalCount;

    static string ShownGoals => string.Join(' ', Goals.Get("Content")!.GetAllBelow<Label>().Select(label => label.Text));

    /// <summary>
    /// Without a ForgetLevel before it, this goes on with the saved level. With one, the level
    /// starts from its beginning.
    /// </summary>
    void BeginAnew()
    {
        Game.OnGameRestart();
        Game.EnterGame();
        Engine.StepFor(1.5);
        Play();
    }

    /// <summary>Each attempt goes one move further, until the level is over. The second one has eggs.</summary>
    [Theory, InlineData(43), InlineData(83)]
    public void After_any_move_the_level_can_be_as_before_it(int level)
    {
        // These count the attempts whose last move cleared a set, brought a back row forward or
        // shut a rack. The test fails unless each of them happened at least once, so that a change
        // in play can't quietly empty it.
        var (sets, rows, closed) = (0, 0, 0);
        Begin(level);
        for (var last = 1; last < 30; last++)
        {
            var (moves, before, after) = (0, (Draw(), "", Count()), Count());
            // The same seed in each attempt repeats the same choices, so attempt 5 plays the four
            // moves of attempt 4 and the one after them.
            var player = new CarefulPlayer(Content.Board!, new Random(1))
            {
                Hand = (good, rack) =>
                {
                    // A turn may ask for more moves than the attempt has left. Those are ignored,
                    // or before would no longer describe the state ahead of the last move.
                    if (moves == last || Content.limitStepCount == 0) return;
                    before = (Draw(), Moves + ShownGoals, Count());
                    Drag(good, rack);
                    after = Count();
                    // There is no pause after the last move, so that it can be taken back while
                    // its effects are still running.
                    if (++moves < last) Engine.StepFor(1);
                },
            };
            while (moves < last && player.GoesOn && player.Turn()) { }
            // The attempts end when the player can't make enough moves, or when the last one won
            // the level or used up the steps.
            if (moves < last || Content.Board is not { IsWon: false } || Content.limitStepCount == 0) break;
            if (after.Sets < before.Item3.Sets) sets++;
            if (after.Behind < before.Item3.Behind) rows++;
            if (after.Shut > before.Item3.Shut) closed++;
            MoveInsideARack();
            // While a set still bursts, or when all is quiet.
            Engine.StepFor(last % 3 * .3);
            TakeBack();
            Assert.Equal(before.Item1, Draw());
            // The data had to be right at once, but goods and racks get two seconds to reach their
            // places.
            Engine.StepFor(2);
            Assert.Equal((before.Item2, false), (Moves + ShownGoals, CanTakeBack));
            Assert.All(Content.Board.itemList, StandsInItsCell);
            Assert.All(Content.Board.slotList, static rack => Assert.Equal(!rack.isHide, rack.LooksOpen));
            // A surplus would be a model left over from a burst set or made twice, a shortfall one
            // that wasn't brought back.
            Assert.Equal(Content.Board.itemList.Count(), Models);
            Game.ForgetLevel();
            BeginAnew();
        }
        Assert.True(sets > 0 && rows > 0 && closed > 0, $"{sets} sets, {rows} rows, {closed} racks");
        Assert.True(Failures == "", Failures);

        static (int Sets, int Behind, int Shut) Count() => (Content.totalCount,
            Content.Board!.slotList.Sum(rack => rack.backList.Count), Content.Board.slotList.Count(rack => rack.isHide));
    }

    /// <summary>That costs nothing, and goes with the move before it.</summary>
    static void MoveInsideARack()
    {
        if (Content.Board!.Reachable.FirstOrDefault(good => good.slot!.Room > 0) is not { } good) return;
        // The cell is mirrored: 0 becomes 2 and 2 becomes 0, while a good in the middle cell, 1,
        // is dropped where it was.
        Content.Board.Drop(good, good.slot, 2 - good.mapIndex);
        Content.Follow();
    }

    /// <summary>On the field, those that only seem to be there included.</summary>
    static int Models => new[] { Content.slotParent!, Content.AssetLoad!.Container! }
        .Sum(static place => place.GetAllBelow<ModelItem>(inactiveToo: true).Count);

    [Fact]
    public void A_booster_is_not_taken_back_and_what_it_took_stays_away()
    {
        Begin(13);
        Assert.False(IsSeen(display, "TakeBackBg"));
        Waste();
        Engine.StepFor(.5);
        Assert.True(CanTakeBack);
        MsgDispatcher.SendMessage(GameEvent.UseHintProp, true);
        Engine.StepFor(.1);
        Assert.Equal((true, false), (IsSeen(display, "TakeBackBg"), CanTakeBack));
        // Taken after the booster, so the comparison below demands that its effect stays while the
        // later move goes.
        var before = Draw();
        Waste();
        // The set of the booster is still in the air.
        TakeBack();
        Assert.Equal(before, Draw());
        Assert.Equal(Content.Board!.itemList.Count(), Models);
    }

    /// <summary>The slip may have been the last move. Who doesn't take it back has lost, and nothing brings it back then.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_last_move_can_be_taken_back_before_the_level_is_lost(bool isTaken)
    {
        Begin(17);
        while (Content.limitStepCount > 0)
        {
            Waste();
            Engine.StepFor(.5);
        }
        var window = Module.GetUI<StepFailUI>()!;
        Engine.StepFor(1);
        if (isTaken)
        {
            Click(window.Get("BtnTakeBack")!);
            Engine.StepFor(2);
            // The step is returned and the window is gone. Spending that step again brings the
            // window back, this time without the button.
            Assert.Equal((1, "1", null, GameState.Gaming), (Content.limitStepCount, Moves, Module.GetUI<StepFailUI>(), Game.GameState));
            Waste();
            Engine.StepFor(.5);
            Assert.False(Module.GetUI<StepFailUI>()!.Get("BtnTakeBack")!.IsActive);
            return;
        }
        Game.StepRevive();
        Module.Close<StepFailUI>();
        Engine.StepFor(1);
        // Reviving gives up the move that lost the level. The next move can be taken back again,
        // since the chance wasn't used.
        Assert.False(CanTakeBack);
        Waste();
        Assert.True(CanTakeBack);
    }

    [Fact]
    public void Who_comes_back_without_moves_reads_the_goals_before_he_is_asked()
    {
        Begin(17);
        while (Content.limitStepCount > 0) Waste();
        Content.Save(atOnce: true);
        Module.Close<StepFailUI>();
        Engine.StepFor(1);
        Game.OnGameRestart();
        Game.EnterGame();
        Engine.StepFor(4);
        // Four seconds pass without the window, because the goals are still waiting for their
        // start button. Play presses it, and then the question comes.
        Assert.Null(Module.GetUI<StepFailUI>());
        Play();
        Assert.NotNull(Module.GetUI<StepFailUI>());
    }

    /// <summary>As it would be read from the disk.</summary>
    void TakeABreak()
    {
        Content.Save(atOnce: true);
        var file = LevelFile.Of(Player.Mode);
        // Writing and reading the level leaves no object shared with the running game, so whatever
        // the JSON doesn't hold is lost as it would be in a new process.
        file.Keep(JsonText.ReadObject<LevelSave>(JsonText.Write(file.Level!))!, atOnce: true);
        BeginAnew();
        Assert.NotNull(Game.Resumed);
    }

    [Fact]
    public void A_level_that_goes_on_after_a_break_knows_that_a_move_was_taken_back()
    {
        Begin(13);
        Waste();
        Engine.StepFor(.5);
        TakeBack();
        TakeABreak();
        Assert.False(IsSeen(display, "TakeBackBg"));
        Waste();
        Engine.StepFor(.5);
        // The new move would normally enable the button. It stays off because the save remembers
        // that the chance was used.
        Assert.False(CanTakeBack);
    }

    /// <summary>Also one that has cleared a set, whose goods are gone by then.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_move_can_still_be_taken_back_after_a_break(bool clears)
    {
        Begin(43);
        var (sets, before) = (Content.totalCount, Draw());
        if (!clears) Waste();
        else
        {
            var player = new CarefulPlayer(Content.Board!, new Random(1))
            {
                Hand = (good, rack) =>
                {
                    // Once a set is gone, further moves of the same turn are ignored, so before
                    // stays the state ahead of the clearing move.
                    if (Content.totalCount < sets) return;
                    before = Draw();
                    Drag(good, rack);
                    Engine.StepFor(1);
                },
            };
            while (Content.totalCount == sets && player.GoesOn && player.Turn()) { }
            Assert.True(Content.totalCount < sets);
        }
        TakeABreak();
        Assert.True(CanTakeBack);
        TakeBack();
        Assert.Equal(before, Draw());
        Engine.StepFor(2);
        Assert.All(Content.Board!.itemList, StandsInItsCell);
        Assert.Equal(Content.Board.itemList.Count(), Models);
    }

    [Fact]
    public void It_is_explained_once_and_not_in_the_first_level_of_the_kind()
    {
        Begin(13);
        Assert.False(IsTold());
        Game.ForgetLevel();
        BeginAnew();
        Assert.True(IsTold());
        TakeBack();
        Engine.StepFor(.2);
        Assert.False(IsSeen(display, "NewsBg"));
        Game.ForgetLevel();
        BeginAnew();
        Engine.StepFor(7);
        Assert.False(IsTold());

        // Makes a move itself, because the explanation is expected after one. The three calls
        // expect no, yes and no.
        bool IsTold()
        {
            Waste();
            Engine.StepFor(1);
            return display.Tells(GameUI.TakeBackNews);
        }
    }
}
