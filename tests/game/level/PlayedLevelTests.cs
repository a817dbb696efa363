/*
 * Plays levels by screen input, game messages and engine steps, then checks the board, the racks
 * and the windows that came up. Most tests call Enter, read Content.Board and either drag goods or
 * change the board directly; after a direct change they call Content.Follow before letting time
 * pass. Game.insertPause is true until a level has been begun, so tests that need its time to run
 * clear it or make a move. The tests about clocks share StartLastSecond, which leaves one second
 * on a rack, and Fidget, which keeps the pointer moving. Random play has fixed seeds, so a failure
 * can be repeated.
 */
using Varnlake.Content;
using Varnlake.Content.Modelling;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.Level;

/// <summary>Levels of every kind on the real field, played to their end with boosters in between.</summary>
public sealed class PlayedLevelTests : LevelTest
{
    /// <summary>
    /// The longest wait between two turns, in seconds. The real wait is a random share of it, so a
    /// turn may come while the one before is still being shown.
    /// </summary>
    const double Move = .35;

    /// <summary>A new player never sees the menu: his first level is still being loaded.</summary>
    [Fact]
    public void Who_comes_before_the_field_finds_it_as_large_as_anybody()
    {
        Player.Level = 1;
        // The reverse of the order in Enter: the game is restarted and entered first, and the
        // scene with the field is loaded only afterwards.
        Game.OnGameRestart();
        Game.EnterGame();
        ResLoadHelper.LoadScene("GameScene_1", null);
        Engine.StepFor(3);
        Assert.All(Content.Board!.slotList, static rack => Assert.Equal(1, rack.Motion.Grown));
    }

    /// <summary>A newcomer need not do at once what the hand shows.</summary>
    [Fact]
    public void The_guiding_hand_fetches_the_good_wherever_it_is()
    {
        Open<GameUI>();
        Enter(1);
        Engine.StepFor(1);
        var hand = (RectNode)Module.GetUI<TipAddUI>()!.Get("Hand")!;
        var (good, rack) = (Content.Board!.itemList.ElementAt(2), Content.Board.slotList[2]);
        // The player moves a good of his own choice, the third to the third rack, so the hand has
        // to look for it at a new place.
        Engine.Input.Drag(Seen(good.EffectPos), Seen(rack.Node.Position), .2f);
        Engine.StepFor(.5);
        Assert.Equal(rack, good.slot);
        // It is on its way all the time.
        var nearest = float.MaxValue;
        // The hand keeps moving, so its closest approach during 180 frames is what counts. Both
        // points are in the same local coordinates, and one frame within 12 units of the good is
        // enough.
        for (var i = 0; i < 180; i++)
        {
            Engine.Step();
            nearest = MathF.Min(nearest, Vector2.Distance(hand.Anchored, Content.CalWorldPositionToLocalRect(null, good.EffectPos)));
        }
        Assert.InRange(nearest, 0, 12);
    }

    [Fact]
    public void A_hand_on_its_way_still_finds_a_rack_that_has_just_dropped()
    {
        Enter(Tables.dicLvA.Values.First(level => level.slotFall == 1).id);
        var board = Content.Board!;
        // Remembered before any set is taken, as the places from which a fall is measured.
        var places = board.slotList.ToDictionary(rack => rack, rack => rack.Node.Position);
        board.TakeSets(2);
        BoxItem? dropped = null;
        for (var frame = 1; dropped == null && frame < 1200; frame++)
        {
            // Two sets may not be enough to make a rack fall, so another goes every 120 frames.
            // After 1200 frames without a fall dropped is still null and the test fails below.
            if (frame % 120 == 0) board.TakeSets(1);
            Content.Follow();
            Engine.Step();
            // Far enough below its first place to be told from a small movement, and with a good
            // in front that can be pressed.
            dropped = board.slotList.Find(rack => !rack.isHide && rack.Node.Position.Y < places[rack].Y - .6f && rack.frontList.Count > 0);
        }
        var good = dropped!.frontList[0];
        // Where the good would be seen had its rack not dropped. With the rack down from 2 to 1.3
        // and the good at 1.4, the press goes to 1.4 + 2 - 1.3 = 2.1.
        var before = Seen(good.EffectPos + places[dropped] - dropped.Node.Position);
        Engine.Input.Press(before.X, before.Y);
        // The press is taken in by a step, so Held can be read only after it.
        Engine.Step();
        Assert.Equal(good, Content.RackControl!.Held);
        Engine.Input.Release();
    }

    /// <summary>However soon one set follows another.</summary>
    [Fact]
    public void Racks_that_sink_come_to_their_places_and_not_through_each_other()
    {
        Enter(Tables.dicLvA.Values.First(level => level.slotFall == 1).id);
        // One generator for all the levels, so the play in a later level depends on the turns and
        // waits of the earlier ones.
        var random = new Random(1);
        // Up to twelve levels in which racks fall but don't glide and moves aren't counted. The
        // scene is loaded by the Enter above; from here a restart is enough to change the level.
        foreach (var level in Tables.dicLvA.Values.Where(level => level is { slotFall: 1, slotMove: 0, stepCount: 0 }).Take(12))
        {
            Player.Level = level.id;
            Game.OnGameRestart();
            while (Content.Board == null) Engine.Step();
            Game.EnterGame();
            Engine.StepFor(1);
            var board = Content.Board;
            // Ends with the win or when the player finds no turn. A level that is stuck is still
            // checked below.
            while (!board.IsWon && new CarefulPlayer(board, random).Turn())
            {
                Content.Follow();
                // Next(20) gives 0 to 19 and the loop includes 0, so 1 to 20 frames pass before
                // the next turn. That is how sets come to follow each other while racks are still
                // sinking.
                for (var frame = random.Next(20); frame >= 0; frame--) Watch();
            }
            // Up to 180 more frames let the last falls end before the places are compared. A win
            // stops the watching.
            for (var frame = 0; frame < 180 && !board.IsWon; frame++) Watch();
            // mapPos.Y counts in tenths of a rack's height: at 15 a rack has to stand 1.5 heights
            // up.
            if (!board.IsWon) Assert.All(Seen(), rack => Assert.Equal(rack.mapPos.Y / 10 * BoxItem.Height, rack.Motion.Home.Y, .01f));

            // Within this loop the name hides the inherited Seen that turns places into screen
            // points. The query runs when it is read, so it sees the racks as they are then.
            IEnumerable<BoxItem> Seen() => board.slotList.Where(rack => !rack.isHide);

            void Watch()
            {
                Engine.Step();
                // Racks that are inactive or turned are left out, as they aren't standing in a
                // tower at that moment.
                var standing = board.slotList.Where(rack => rack.Node.Active && rack.Motion.Turn == 0);
                foreach (var tower in standing.GroupBy(rack => rack.mapPos.X))
                {
                    var heights = tower.Select(rack => rack.Motion.Home.Y).Order().ToList();
                    // Sorted by height, each rack is compared with the one below it. At heights of
                    // 0, .9 and 1.5 racks the second gap is .6, less than .7, and the test fails.
                    // Racks passing through each other would bring a gap close to 0 on the way.
                    for (var i = 1; i < heights.Count; i++)
                        if (heights[i] - heights[i - 1] < .7f * BoxItem.Height) Assert.Fail($"Level {level.id}: {heights[i] - heights[i - 1]}");
                }
            }
        }
    }

    /// <summary>With counted moves a level is a puzzle, and a defeat tells something about it.</summary>
    [Fact]
    public void A_puzzle_lies_as_before_when_it_is_tried_again()
    {
        Enter(Tables.dicLvA.Values.First(level => level.stepCount > 0).id);
        var first = Goods();
        // One turn changes the deal, so that the first restart has something to put back.
        new CarefulPlayer(Content.Board!, new Random(1)).Turn();
        for (var attempt = 0; attempt < 3; attempt++)
        {
            Game.OnGameRestart();
            Engine.StepFor(1);
            Assert.Equal(first, Goods());
        }

        // Describes each good by its rack, kind, row and column, so a good that only changed its
        // cell makes a difference too. The column is read from the front cells, also for goods
        // further back.
        static string Goods() => string.Join(' ', Content.Board!.slotList.SelectMany(rack => rack.AllGoods.Select(good =>
            $"{rack.mapPos} {good.Kind} {good.isFront} {rack.frontTList[good.mapIndex].LocalPosition.X}")));
    }

    /// <summary>
    /// The level number is also the seed, so a row that fails plays the same way again.
    /// </summary>
    [Theory]
    // A clock, wide goods, a chain, a surprise box, falling racks, eggs, a cake, gliding racks, disguises.
    [InlineData(12), InlineData(16), InlineData(14), InlineData(19), InlineData(31), InlineData(33), InlineData(39), InlineData(41), InlineData(15)]
    public void Everything_that_happens_can_be_shown(int level)
    {
        Enter(level);
        var (board, random) = (Content.Board!, new Random(level));
        var player = new CarefulPlayer(board, random);
        string[] help = [GameEvent.UseHintProp, GameEvent.UseRefreshProp, GameEvent.UseStickProp];
        // The limit keeps a level that can't be finished from running on; the assertion after the
        // loop then fails.
        for (var turn = 0; !board.IsWon && turn < 200; turn++)
        {
            // Turns 4, 9, 14 and so on use a random booster instead of a move. When the player
            // finds no move, the goods are shuffled, so the play can go on.
            if (turn % 5 == 4) MsgDispatcher.SendMessage(help[random.Next(help.Length)], true);
            else if (!player.Turn()) MsgDispatcher.SendMessage(GameEvent.UseRefreshProp, true);
            Content.Follow();
            Engine.StepFor(Move * random.NextDouble());
        }
        Assert.True(board.IsWon);
        // Gives what follows the win a moment to run, so that its exceptions are among the
        // failures too.
        Engine.StepFor(.4);
        Assert.True(Failures == "", Failures);
    }

    /// <summary>Drags from anywhere to anywhere at any pace, with everything else in between.</summary>
    [Theory]
    // Wide goods, a chain, a surprise box; at last with goods that change places.
    [InlineData(16, 0), InlineData(14, 0), InlineData(19, 0), InlineData(33, 1)]
    public void However_wildly_one_plays_all_goods_end_where_they_belong(int level, int exchange)
    {
        // Set before Enter, so that the level is already loaded under this setting.
        Settings.ModelExchange = exchange;
        // Four different games for each row: level 16 is played with the seeds 1600 to 1603.
        for (var seed = 0; seed < 4; seed++)
        {
            var random = new Random(level * 100 + seed);
            Enter(level);
            // The board is fetched anew in each pass. The loop ends early when it is gone or won.
            for (var i = 0; i < 100 && Content.Board is { IsWon: false } board; i++)
            {
                // Disturb may have paused the game after the last drag; without this the following
                // drags would be made in a paused game.
                if (Game.GameState == GameState.Pause) Game.OnGameResume();
                var goods = board.Reachable.ToList();
                // The target may be any rack: a full one, a chained one or the one in which the
                // good already stands.
                var (good, rack) = (goods[random.Next(goods.Count)], board.slotList[random.Next(board.slotList.Count)]);
                // Both ends are up to 50 pixels off in each direction, so a drag can miss the good
                // or the rack. It takes less than .25 seconds and the next follows within .5,
                // often before the good has landed.
                Engine.Input.Drag(Near(good.EffectPos), Near(rack.Node.Position), random.NextSingle() * .25f);
                Engine.StepFor(random.NextDouble() * .5);
                Disturb(random.Next(25));
            }
            // Without an unfinished board there are no goods whose cells could be checked, so the
            // next seed takes over.
            if (Content.Board is not { IsWon: false }) continue;
            // Goods still in flight need this time to land; StandsInItsCell allows no more than
            // .01 of distance.
            Engine.StepFor(4);
            Assert.All(Content.Board.itemList, StandsInItsCell);

            Vector2 Near(Vector3 place) => Seen(place) + new Vector2(random.Next(-50, 50), random.Next(-50, 50));
        }
        Assert.True(Failures == "", Failures);
    }

    /// <summary>
    /// Called with 0 to 24, of which only 0 to 5 do something, so about three drags in four go
    /// undisturbed.
    /// </summary>
    static void Disturb(int how)
    {
        switch (how)
        {
            case 0: MsgDispatcher.SendMessage(GameEvent.UseHintProp, true); break;
            case 1: MsgDispatcher.SendMessage(GameEvent.UseRefreshProp, true); break;
            case 2: MsgDispatcher.SendMessage(GameEvent.UseStickProp, true, 3); break;
            case 3: MsgDispatcher.SendMessage(GameEvent.SetWhiteTip); break;
            case 4: Game.OnGamePause(); break;
            // Applies only while some rack is chained; otherwise the case doesn't match and
            // nothing happens.
            case 5 when Content.Board!.slotList.Find(rack => rack.isChain) is { } locked: Content.BreakAllChain(locked); break;
        }
    }

    /// <summary>What a win saves has them, though they have yet to be seen.</summary>
    [Fact]
    public void Stars_count_as_soon_as_a_set_is_complete()
    {
        Enter(6);
        var (board, before) = (Content.Board!, -1);
        var player = new CarefulPlayer(board, new Random(1));
        while (!board.IsWon && player.Turn())
        {
            // Read after the turn but before Follow. In the last pass it holds the count just
            // before the winning set is booked, and no engine step runs in the loop, so the stars
            // must have come from Follow itself.
            before = Game.StarCount;
            Content.Follow();
        }
        // If the player got stuck, the state would not be Success, so the comparison of stars
        // can't pass by itself.
        Assert.Equal((true, GameState.Success), (Game.StarCount > before, Game.GameState));
    }

    [Fact]
    public void Stars_of_a_clock_count_once_and_at_once()
    {
        Enter(12);
        var (board, reward) = (Content.Board!, Settings.TimeSlotReward);
        var rack = board.slotList.Find(rack => rack.timeSlot)!;
        // The list is copied because RemoveItem changes what AllGoods is reading.
        foreach (var good in rack.AllGoods.ToList()) rack.RemoveItem(good);
        // The kind with the most goods supplies the set. Those beyond the first three are taken
        // off their racks, so that exactly one set is left of it.
        var alike = board.itemList.GroupBy(good => good.Kind).MaxBy(alike => alike.Count())!.ToList();
        foreach (var good in alike.Skip(3)) good.slot!.RemoveItem(good);
        // The goods are put there directly, without a move by the player; DirectMatch then asks
        // for the match.
        foreach (var good in alike.Take(3)) rack.Put(good, rack.frontList, rack.frontList.Count);
        board.DirectMatch(alike[0]);
        Content.Follow();
        // Taken with no engine step since the match, which is what "at once" means here.
        var won = Game.StarCount;
        // One star for the set and the reward for the clock: a reward of 5 would make 6.
        Assert.Equal(1 + reward, won);
        Engine.StepFor(2);
        // During the two seconds the stars are shown arriving, and that must not add them a second
        // time.
        Assert.Equal(won, Game.StarCount);
    }

    [Fact]
    public void However_long_a_row_of_sets_its_text_tells_the_stars()
    {
        var texts = new List<string>();
        Enter(6);
        // The second argument of the message is the text; the list keeps the texts in the order in
        // which they are sent.
        MsgDispatcher.AddEventListener(GameEvent.StarCount, args => texts.Add((string)args![1]));
        var rows = Enumerable.Range(1, 25).ToList();
        // No step runs between the messages, so each text has to be sent while its FLY_STAR is
        // being handled. Row 1 comes first and row 25 last, as in the expected list.
        foreach (var row in rows) MsgDispatcher.SendMessage(GameEvent.FLY_STAR, row, Vector3.Zero);
        Assert.Equal(rows.Select(row => $"+{GamControl.StarsOf(row)}"), texts);
    }

    [Fact]
    public void A_thrown_good_stays_on_the_screen()
    {
        Enter(41);
        var (board, width) = (Content.Board!, Engine.Screen.Width);
        for (var i = 0; i < 12; i++)
        {
            // Even passes take the rightmost good and throw it to the right edge, odd ones the
            // leftmost to the left edge. Goods within 100 pixels of an edge are left out, so that
            // each throw has some way to go.
            var good = board.Reachable.Where(good => Seen(good.EffectPos).X is > 100 && Seen(good.EffectPos).X < width - 100)
                .MaxBy(good => i % 2 == 0 ? good.EffectPos.X : -good.EffectPos.X)!;
            var start = Seen(good.EffectPos);
            // Only X changes, and .06 seconds make it a throw and not a slow drag.
            Engine.Input.Drag(start, start with { X = i % 2 == 0 ? width - 5 : 5 }, .06f);
            while (Engine.Input.IsPlaying) Engine.Step();
            Engine.Step();
            // Checks the rack in which the good has ended, with 60 pixels of tolerance on either
            // side. A good without a rack is let through by the value 1.
            Assert.InRange(good.slot == null ? 1 : Seen(good.slot.Node.Position).X, -60, width + 60);
            Engine.StepFor(.5);
        }
    }

    [Fact]
    public void Gliding_racks_keep_even_distances_when_the_level_goes_on_after_a_break()
    {
        Enter(18);
        var level = Content.Board!.Save();
        // The level is kept both by the game and in its file, at once, so that the restart can
        // take it up again.
        Game.Save(level);
        LevelFile.Of(Player.Mode).Keep(level, atOnce: true);
        Game.OnGameRestart();
        Engine.StepFor(1);
        // Without this the restart might have dealt a new level, and even distances would say
        // nothing about one taken up again.
        Assert.NotNull(Game.Resumed);
        foreach (var row in Content.Board!.slotList.GroupBy(rack => rack.mapPos.Y))
        {
            var places = row.Select(rack => rack.Motion.Home.X).Order().ToList();
            // Racks at 0, 3 and 6 give the gaps 3 and 3. The largest and the smallest must agree,
            // and a row of a single rack would make Max throw.
            var gaps = places.Zip(places.Skip(1), (left, right) => right - left).ToList();
            Assert.Equal(gaps.Max(), gaps.Min(), .001f);
        }
    }

    /// <summary>
    /// The third value says whether the drag is quick enough to be a throw: .07 seconds for the way
    /// still count as a move, .03 don't.
    /// </summary>
    [Theory, InlineData(.3, false), InlineData(.07, false), InlineData(.03, true)]
    public void A_quick_move_inside_a_rack_ends_there_and_a_throw_in_the_next(double seconds, bool isThrown)
    {
        Enter(6);
        var racks = Content.Board!.slotList;
        // Two racks at the same height, the second somewhere to the right of the first, so that a
        // throw to the right has a rack to reach.
        var (rack, next) = racks.SelectMany(rack => racks, (rack, next) => (rack, next)).First(pair =>
            pair.next.mapPos.Y == pair.rack.mapPos.Y && pair.next.Motion.Home.X > pair.rack.Motion.Home.X);
        // Only the first front good of the left rack stays. Every cell it could move or fly to is
        // then free, and no set can clear.
        foreach (var other in next.AllGoods.Concat(rack.AllGoods.Where(other => other != rack.frontList[0])).ToList()) other.slot!.RemoveItem(other);
        // Sorted by their place from left to right, since the order in frontTList need not be
        // that. So cells[0] is the leftmost and cells[^1] the rightmost.
        var (good, cells) = (rack.frontList[0], rack.frontTList.OrderBy(cell => cell.Position.X).Select(cell => Seen(cell.Position)).ToList());
        // A slow move brings the good to the left end first, so that the timed one goes across the
        // whole rack.
        Move(Seen(good.EffectPos), cells[0], .5);
        Move(Seen(good.EffectPos), cells[^1], seconds);
        Assert.Equal(isThrown ? next : rack, good.slot);
        if (!isThrown) Assert.Equal(rack.frontTList.MaxBy(cell => cell.Position.X), rack.frontTList[good.mapIndex]);

        // Keeps to the height of the start, so that only the way to the side counts. It hides the
        // constant of the same name inside this test.
        void Move(Vector2 from, Vector2 to, double seconds)
        {
            Engine.Input.Drag(from, to with { Y = from.Y }, seconds);
            while (Engine.Input.IsPlaying) Engine.Step();
            Engine.StepFor(1);
        }
    }

    [Fact]
    public void When_another_window_comes_up_the_good_in_the_hand_goes_home()
    {
        // A level with counted moves, because there a good that was put down by mistake would also
        // cost a step.
        Enter(Tables.dicLvA.Values.First(level => level.stepCount > 0).id);
        var board = Content.Board!;
        // Another rack must have room for it. Otherwise the good would go home anyway and the test
        // would show nothing.
        var good = board.Reachable.First(good => board.slotList.Exists(rack => rack != good.slot && rack.Room >= good.Size));
        var (from, steps) = (good.slot!, board.limitStepCount);
        var (start, end) = (Seen(good.EffectPos), Seen(board.slotList.First(rack => rack != from && rack.Room >= good.Size).Node.Position));
        Engine.Input.Press(start.X, start.Y);
        Engine.Step();
        // Carried there in steps of a twentieth of the way, each with a frame of its own, and not
        // released at the end.
        for (var way = 0f; way <= 1; way += .05f)
        {
            Engine.Input.MoveTo(float.Lerp(start.X, end.X, way), float.Lerp(start.Y, end.Y, way));
            Engine.Step();
        }
        // Makes sure that the good is still in the hand right before the focus is lost.
        Assert.Equal(good, Content.RackControl!.Held);
        // The loss of focus comes instead of a release. The good hangs over a rack with room by
        // now, and still must not be put there.
        Engine.Input.Push(new InputEvent(InputKind.FocusLost));
        Engine.StepFor(1);
        Assert.Equal((from, steps), (good.slot, board.limitStepCount));
        StandsInItsCell(good);
    }

    [Fact]
    public void A_good_thrown_at_a_chained_rack_comes_home()
    {
        Enter(14);
        var board = Content.Board!;
        var chained = board.slotList.Find(rack => rack.isChain)!;
        // The other racks keep at most one good each; the chained one keeps what it has.
        foreach (var rack in board.slotList.Where(rack => rack != chained))
            foreach (var good in rack.AllGoods.Skip(1).ToList()) rack.RemoveItem(good);
        // Notes the rack of each good before the first throw. The goods themselves are compared
        // later, so one that comes home to another rack fails.
        var goods = board.Reachable.ToDictionary(good => good, good => good.slot);
        foreach (var good in goods.Keys)
        {
            Engine.Input.Drag(Seen(good.EffectPos), Seen(chained.Node.Position), .1f);
            while (Engine.Input.IsPlaying) Engine.Step();
            Engine.StepFor(1);
            Assert.Equal(goods[good], good.slot);
        }
        // With no good to throw the loop would pass without checking anything.
        Assert.NotEmpty(goods);
    }

    /// <summary>Whoever pulls at a good behind the chain has not asked for a video.</summary>
    [Theory, InlineData(0, 1), InlineData(150, 0)]
    public void A_chained_rack_is_opened_by_a_tap_only(float away, int videos)
    {
        Enter(14);
        // The sign that starts a video comes only after this time.
        Engine.StepFor(BoardView.UntilShow);
        var (chained, played) = (Content.Board!.slotList.Find(rack => rack.isChain)!, new List<bool>());
        // Each call adds one entry, so the length of the list is the number of videos.
        chained.chainItem!.BtnAD!.AddVideoBtnEvent(played.Add);
        var at = Seen(chained.Node.Position);
        // With away at 0 the pointer goes down and up in the same place, which is a tap; 150
        // pixels make it a pull, and no video may start.
        Engine.Input.Drag(at, at + new Vector2(away, 0), .2f);
        Engine.StepFor(.5);
        Assert.Equal(videos, played.Count);
    }

    /// <summary>Also while it is still being explained, and on its lower edge, close to the goods of the next rack.</summary>
    [Theory, InlineData(0), InlineData(-.06f)]
    public void A_tap_on_the_sign_of_a_show_starts_it(float up)
    {
        Open<GameUI>();
        Enter(14);
        // Set back after Enter, as the constructor has marked the chain as explained.
        Player.chainShowTip = false;
        Engine.StepFor(1);
        // After Enter and this second the sign must not be there yet, which shows that the wait
        // below is what brings it.
        Assert.Null(Content.Board!.slotList.Find(rack => rack.isChain)!.chainItem!.Sign);
        Engine.StepFor(BoardView.UntilShow);
        var (chained, played) = (Content.Board.slotList.Find(rack => rack.isChain)!, new List<bool>());
        chained.chainItem!.BtnAD!.AddVideoBtnEvent(played.Add);
        // Aims at the first child of the button. The offset is in the world and not in pixels, so
        // -.06 is a little below its middle.
        var sign = Seen(chained.chainItem.BtnAD.Node.ChildAt(0).Position + new Vector3(0, up, 0));
        Engine.Input.Drag(sign, sign, .2f);
        Engine.StepFor(.5);
        Assert.Single(played);
    }

    [Fact]
    public void Things_are_explained_once_the_magnet_has_gone()
    {
        var display = Open<GameUI>();
        // Chosen and in stock before the level is entered, so that the magnet comes at the start.
        Player.UseMagnet = true;
        Player.AddProp(PropType.Magnet, 1);
        Enter(19);
        Assert.True(Content.Magnet!.Active);
        // Stops at the first frame that has news, or after 600 frames without any, when the
        // assertion below fails.
        for (var i = 0; i < 600 && !display.HasNews; i++) Engine.Step();
        // Read in the very frame in which the news came: by then the magnet has to be gone.
        Assert.Equal((true, false), (display.HasNews, Content.Magnet.Active));
    }

    [Fact]
    public void The_first_egg_that_hatches_says_that_it_still_matches()
    {
        var display = Open<GameUI>();
        Enter(27);
        while (!display.HasNews) Engine.Step();
        // Read, and played on.
        Engine.StepFor(15);
        // What was told at the beginning has to be over before the eggs hatch. One egg may have
        // more than one shell, so the loop below cracks them until none has any left.
        BoxContent.LetNewsGo();
        Engine.StepFor(1);
        while (Content.Board!.Eggs.Any(static egg => egg.ShellsLeft > 0)) Content.View!.CrackEggs(Content.Board.Eggs);
        Assert.True(display.Tells("Ui.HatchNews"));
    }

    /// <summary>After it the goods are others, but eggs stay: they are collected.</summary>
    [Theory, InlineData(33), InlineData(35), InlineData(40), InlineData(45)]
    public void Until_the_first_move_a_level_has_the_same_deal(int level)
    {
        Enter(level);
        var (first, eggs) = (Goods(), Eggs());
        Again();
        // No move was made before this restart, so the deal has to be the same down to all that
        // Save writes.
        Assert.Equal(first, Goods());
        for (var deal = 0; deal < 3; deal++)
        {
            // Ends the state before the first move and then forgets the level; together they let
            // the restart deal anew.
            MsgDispatcher.SendMessage(GameEvent.SetInsertPause, false);
            Game.ForgetLevel();
            Again();
            Assert.NotEqual(first, Goods());
            Assert.Equal(eggs, Eggs());
        }

        // The second of stepping lets the new board come before it is read.
        void Again()
        {
            Game.OnGameRestart();
            Engine.StepFor(1);
        }

        static string Goods() => JsonText.Write(Content.Board!.Save());
        // Only the kinds of the eggs are compared, each named once and in order, so they may lie
        // elsewhere in the new deal.
        static string Eggs() =>
            string.Join(' ', Content.Board!.itemList.Where(good => good.IsEgg).Select(good => good.Kind).Distinct().Order());
    }

    [Fact]
    public void An_empty_rack_that_doesnt_fall_wears_a_sign_until_something_stands_there()
    {
        Enter(24);
        var (board, rack) = (Content.Board!, Content.Board!.slotList[0]);
        foreach (var good in rack.AllGoods.ToList()) rack.RemoveItem(good);
        // A good hangs in a cell and not on the rack itself, so goods that come or go don't change
        // this count. Only the sign does.
        var parts = rack.Node.Children.Length;
        rack.IsKept = true;
        // Setting IsKept alone shows nothing; the view is told here what the board would otherwise
        // tell it.
        Content.View!.Show(new RackKept(rack));
        Engine.StepFor(2);
        Assert.Equal(parts + 1, rack.Node.Children.Length);
        // The first good that stands in the rack has to take the sign away, so the count returns
        // to parts.
        board.Drop(board.Reachable.First(), rack);
        Content.Follow();
        Engine.StepFor(1);
        Assert.Equal(parts, rack.Node.Children.Length);
    }

    [Fact]
    public void A_tap_between_two_racks_moves_nothing()
    {
        Enter(17);
        // Both the rack and the cell are noted, so a good that only shifted inside its rack is
        // found too.
        var places = Content.Board!.itemList.ToDictionary(good => good, good => (good.slot, good.mapIndex));
        // Covers the field with a grid of 55 by 17 taps. The goods are compared after each of
        // them, so a failure comes right after the tap that caused it.
        for (var y = 500; y < 1600; y += 20)
            for (var x = 80; x < 1080; x += 60)
            {
                Engine.Input.Drag(new(x, y), new(x, y), .05f);
                Engine.StepFor(.1);
                Assert.All(places, place => Assert.Equal(place.Value, (place.Key.slot, place.Key.mapIndex)));
            }
    }

    [Fact]
    public void A_rack_that_closes_before_its_sign_has_come_shows_it_first()
    {
        Enter(6);
        var rack = Content.Board!.slotList[0];
        foreach (var good in rack.AllGoods.ToList()) rack.RemoveItem(good);
        var parts = rack.Node.Children.Length;
        // The rack is closed already while nothing of it has been shown; the view must still show
        // both events one after the other.
        rack.HasShutter = rack.isHide = true;
        // No step runs between the two, so the closing arrives before the sign has been hung.
        Content.View!.Show(new ShutterHung(rack));
        Content.View!.Show(new RackClosed(rack));
        Engine.StepFor(.9);
        // After .9 seconds the sign is there and the rack still looks open, although isHide is
        // true.
        Assert.Equal((parts + 1, true), (rack.Node.Children.Length, rack.LooksOpen));
        Engine.StepFor(2);
        // The sign is gone and the lid is down, two seconds later.
        Assert.Equal((parts, false), (rack.Node.Children.Length, rack.LooksOpen));
        // As after a new start of the program.
        Content.View.ShowAll();
        // Showing the whole state again must not hang a sign on a rack that is already closed.
        Assert.Equal(parts, rack.Node.Children.Length);
    }

    [Fact]
    public void Who_presses_a_good_and_then_a_place_is_shown_how_it_goes()
    {
        Enter(6);
        var board = Content.Board!;
        var good = board.Reachable.First();
        // Without its like, or a set might clear.
        var rack = board.slotList.First(rack => rack != good.slot && board.HasRoom(rack, good)
            && rack.frontList.TrueForAll(other => other.Kind != good.Kind));
        // The first of the three front cells that no good names as its mapIndex.
        var free = Enumerable.Range(0, 3).First(cell => rack.frontList.TrueForAll(other => other.mapIndex != cell));
        var (from, to) = (Seen(good.EffectPos), Seen(rack.frontTList[free].Position + new Vector3(0, .3f, 0)));
        // One failed try is not enough for the tip: it must be missing before the first round and
        // still before the second, and be there after both.
        for (var i = 0; i < 2; i++)
        {
            Assert.Null(Module.GetUI<TipAddUI>());
            // Start and end are the same, so each is a tap, first on the good and then on the
            // place where it should go.
            foreach (var at in (Vector2[])[from, to])
            {
                Engine.Input.Drag(at, at, .05f);
                Engine.StepFor(.6);
            }
        }
        Assert.NotNull(Module.GetUI<TipAddUI>());
        // Now the good is dragged as the tip shows it: it has to arrive, and the tip has to go.
        Engine.Input.Drag(from, to, .3f);
        Engine.StepFor(1);
        Assert.Equal((rack, null), (good.slot, Module.GetUI<TipAddUI>()));
    }

    /// <summary>
    /// Of the three only the open rack without links takes any good, so only there the lack of room
    /// is shown. The others refuse for another reason.
    /// </summary>
    [Theory, InlineData(false, 0, true), InlineData(true, 0, false), InlineData(false, 4, false)]
    public void A_wide_good_is_shown_where_it_lacks_room_only_in_racks_that_take_any(bool isShut, int links, bool isShown)
    {
        Enter(16);
        var board = Content.Board!;
        var good = board.Reachable.First(good => good.Size == 2);
        // With three cells in front, the two small goods put there below leave one free, too
        // little for a good of size 2.
        var rack = board.slotList.First(rack => rack != good.slot && rack.frontMax == 3);
        foreach (var other in rack.AllGoods.ToList()) rack.RemoveItem(other);
        (rack.isHide, rack.Links) = (isShut, links);
        // The shut rack stays empty, so that the shutter alone keeps the good out.
        var some = board.Reachable.Where(other => other.Size == 1).Take(isShut ? 0 : 2).ToList();
        foreach (var other in some) rack.Put(other, rack.frontList, some.IndexOf(other));
        Engine.Input.Drag(Seen(good.EffectPos), Seen(rack.Node.Position), .6f);
        while (Engine.Input.IsPlaying) Engine.Step();
        // The box is looked for soon after the release, as it is a passing effect.
        Engine.StepFor(.1);
        Assert.Equal(isShown, Engine.Scenes.Find("Scene/RedBox") != null);
    }

    [Fact]
    public void Who_drops_a_good_on_a_closed_rack_hears_why_it_closed()
    {
        Enter(6);
        var (board, display) = (Content.Board!, Module.Show<GameUI>()!);
        var good = board.Reachable.First();
        var rack = board.slotList.First(rack => rack != good.slot);
        // Emptied, so that the good is refused because the rack is closed and not for lack of
        // room.
        foreach (var other in rack.AllGoods.ToList()) rack.RemoveItem(other);
        (rack.HasShutter, rack.isHide, rack.Lid!.LocalScale) = (true, true, Vector3.One);
        Engine.Input.Drag(Seen(good.EffectPos), Seen(rack.Node.Position), .6f);
        while (Engine.Input.IsPlaying) Engine.Step();
        // There at the release, without any further wait; seven seconds later it has to be gone by
        // itself.
        Assert.True(display.HasNews);
        Engine.StepFor(7);
        Assert.False(display.HasNews);
    }

    /// <summary>Racks of the first come down as low as any.</summary>
    [Theory, InlineData(10), InlineData(24)]
    public void What_is_said_hides_no_rack(int level)
    {
        var display = Open<GameUI>();
        Enter(level);
        display.TellNews("Ui.NewFall");
        Engine.StepFor(1);
        var words = (RectNode)display.Get("NewsBg")!;
        // The lower edge of a rack is half its height below its middle. It is turned into the
        // coordinates of the display, and the lowest of them counts.
        var lowest = Content.Board!.slotList.Min(rack =>
            Content.CalWorldPositionToLocalRect(null, rack.Node.ToWorld(new Vector3(0, -BoxItem.Height / 2, 0))).Y);
        // The upper edge of the words must lie between the bottom of the screen and the lowest
        // rack. With the middle at -700 and a height of 100 it is at -650, so no rack may reach
        // below that.
        Assert.InRange(words.Spot(display.Root).Y + words.Height / 2, -Engine.Screen.Size.Y / 2, lowest);
    }

    [Theory, InlineData(false, false, false), InlineData(true, false, true), InlineData(true, true, false)]
    public void A_shuffle_is_recommended_where_it_helps(bool isCrowded, bool isNearlyDone, bool isPointedAt)
    {
        // The other boosters count as taught, so that the hand has only the shuffle left to point
        // at.
        foreach (var prop in Player.PropADDic.Keys) Player.GetPropData(prop).isTaught = prop != PropType.Refresh;
        Player.GetPropData(PropType.Refresh).isShown = true;
        var display = Open<GameUI>();
        // The level at which the shuffle is unlocked; below it there would be nothing to
        // recommend.
        Enter(Player.RefreshConfig.unlockedLevel);
        var board = Content.Board!;
        // Takes sets until a third or less is left: of 9 it goes on while more than 3 remain. In
        // the other rows the loop doesn't run.
        for (var sets = board.totalCount; isNearlyDone && board.totalCount * 3 > sets;) board.TakeSets(1);
        // A closed rack has no room.
        if (isCrowded) board.slotList.ForEach(rack => rack.isHide = true);
        (Game.GameState, Game.insertPause) = (GameState.Gaming, false);
        // Long enough for the hand to come where it is due, and for its absence to mean something
        // in the other two cases.
        Engine.StepFor(19);
        Assert.Equal(isPointedAt, display.Get("TryHand")!.IsActive);
    }

    /// <summary>And says no longer that it will close.</summary>
    [Fact]
    public void A_rack_that_is_opened_again_before_it_hops_stays()
    {
        (Settings.CloseLid, Settings.JumpSlot) = (1, 1);
        Enter(6);
        var (board, rack) = (Content.Board!, Content.Board!.slotList[0]);
        foreach (var good in rack.AllGoods.ToList()) rack.RemoveItem(good);
        // Taken before the sign hangs there. At the end the rack must be at the same place and
        // have the same number of children.
        var (home, parts) = (rack.Motion.Home, rack.Node.Children.Length);
        rack.HasShutter = true;
        Content.View!.Show(new ShutterHung(rack));
        Engine.StepFor(1);
        Assert.Equal(parts + 1, rack.Node.Children.Length);
        rack.isHide = true;
        Content.View!.Show(new RackClosed(rack));
        // It ducks by now.
        Engine.StepFor(.7);
        // Opens a rack again while the closing is still being shown. What was to follow, the hop
        // and the sign, must not come any more.
        board.AddSlot();
        Content.Follow();
        Engine.StepFor(3);
        Assert.Equal((false, home, parts), (rack.isHide, rack.Motion.Home, rack.Node.Children.Length));
    }

    [Fact]
    public void A_clock_is_explained_when_the_player_rests()
    {
        Enter(12);
        // Set back after Enter, because the constructor has marked the clocks as explained.
        Player.timeSlotTip = false;
        var good = Content.Board!.Reachable.First(good => good.slot!.timeSlot);
        var rack = good.slot!;
        var seen = Seen(good.EffectPos);
        Engine.Input.Press(seen.X, seen.Y);
        Engine.StepFor(2);
        // Two seconds with a good in the hand are no rest, even if the pointer stands still.
        Assert.Equal((true, false), (Content.RackControl!.IsHolding, Player.timeSlotTip));
        Engine.Input.Release();
        // On the way to the next good.
        for (var i = 0; i < 5; i++)
        {
            Engine.StepFor(.4);
            Engine.Input.MoveTo(seen.X + i, seen.Y);
        }
        Assert.True(rack.timeStarted && !Player.timeSlotTip);
        Engine.StepFor(2.2);
        // The touch has started the clock, yet it still shows its full time when it is explained.
        Assert.Equal((true, Settings.TimeSlotDuration), (Player.timeSlotTip, rack.timeLeft));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Nobody_is_stopped_in_his_run_by_a_clock_and_a_little_late_is_in_time(bool isEmptied)
    {
        var (good, rack) = StartLastSecond();
        var stars = Game.StarCount;
        // The last second runs out and .6 more pass. The clock stands at 0, but the moving hand
        // holds the window back.
        Fidget(1.6);
        Assert.Equal((0, null), (rack.timeLeft, Module.GetUI<TagFailUI>()));
        if (isEmptied)
        {
            // Leaves only the good itself, whose move to another rack then empties the rack, late
            // but still in time for the reward.
            foreach (var left in rack.AllGoods.Except([good]).ToList()) rack.RemoveItem(left);
            Content.Board!.Drop(good, Content.Board.slotList.First(other => other != rack && Content.Board.HasRoom(other, good)));
            Content.Follow();
        }
        // Now the hand rests. The window comes if the rack still has goods, and stays away if it
        // was emptied.
        Engine.StepFor(7);
        Assert.Equal((!isEmptied, isEmptied ? Settings.TimeSlotReward : 0), (Module.GetUI<TagFailUI>() != null, Game.StarCount - stars));
    }

    [Fact]
    public void Gifts_in_the_midst_of_a_level_wait_until_the_player_rests()
    {
        Enter(25);
        var isThere = false;
        // The condition is true from the start, so only the moving hand can delay the action.
        Content.AtRest(() => true, () => isThere = true);
        Fidget(6);
        Assert.False(isThere);
        Engine.StepFor(2.5);
        Assert.True(isThere);
    }

    [Fact]
    public void Restless_hands_are_not_stopped_for_a_clock_at_all()
    {
        var (_, rack) = StartLastSecond();
        // Fourteen seconds of movement are longer than a clock waits for a rest: it has stopped
        // and nothing was told.
        Fidget(14);
        Assert.Equal((null, false), (Module.GetUI<TagFailUI>(), rack.timeStarted));
        // A rest afterwards must not bring the window that was given up.
        Engine.StepFor(4);
        Assert.Null(Module.GetUI<TagFailUI>());
    }

    [Theory, InlineData("ice"), InlineData("pause"), InlineData("another window")]
    public void A_little_late_is_in_time_also_when_time_has_stood_meanwhile(string why)
    {
        var (_, rack) = StartLastSecond();
        Fidget(1.6);
        Stand(true);
        // Twelve seconds would be enough to give the clock up if they counted, but time stands.
        Engine.StepFor(12);
        Stand(false);
        Assert.Equal((0, true, null), (rack.timeLeft, rack.timeStarted, Module.GetUI<TagFailUI>()));
        // Time runs again, and with it the delay that is allowed. After these ten seconds it is
        // used up and the clock stops.
        Fidget(10);
        Assert.False(rack.timeStarted);

        // Three ways of halting the time: the freeze, a message from another window and the pause
        // of the game itself.
        void Stand(bool isOn)
        {
            if (why == "ice") Player.isFreezing = isOn;
            else if (why == "another window") MsgDispatcher.SendMessage(GlobalEventType.GamePause, isOn);
            else if (isOn) Game.OnGamePause();
            else Game.OnGameResume();
        }
    }

    [Fact]
    public void Each_clock_has_its_own_time_to_be_late()
    {
        Enter(55);
        var racks = Content.Board!.slotList.FindAll(rack => rack.timeSlot);
        foreach (var rack in racks)
        {
            // A drop on no rack leaves the good where it was but counts as a touch, which starts
            // the clock of this rack.
            Content.Board.Drop(rack.frontList[0], null);
            Content.Follow();
        }
        Game.insertPause = false;
        Fidget(2);
        (racks[0].timeLeft, racks[1].timeLeft) = (1, 7);
        // The first clock is about nine seconds late by the end and has been given up. The second
        // is about three late, so it stands at 0 and is still waiting.
        Fidget(10);
        Assert.Equal((false, true, 0), (racks[0].timeStarted, racks[1].timeStarted, racks[1].timeLeft));
    }

    [Fact]
    public void Nobody_is_stopped_for_the_clock_of_a_rack_that_he_has_left_alone()
    {
        // The goods at the back stay, unlike in the other tests. With so much left to do, no
        // window comes even though the hand rests.
        var (_, rack) = StartLastSecond(isNearlyDone: false);
        Engine.StepFor(8);
        Assert.Equal((null, false), (Module.GetUI<TagFailUI>(), rack.timeStarted));
    }

    /// <returns>A good in the rack whose time is nearly up.</returns>
    (ModelItem Good, BoxItem Rack) StartLastSecond(bool isNearlyDone = true)
    {
        // Level 12 has a rack with a clock; the good is one that can be reached in it.
        Enter(12);
        var good = Content.Board!.Reachable.First(good => good.slot!.timeSlot);
        var (rack, seen) = (good.slot!, Seen(good.EffectPos));
        // A tap is enough to start the clock, and leaves the good in its place.
        Engine.Input.Drag(seen, seen, .1f);
        Engine.StepFor(.5);
        Assert.True(rack.timeStarted);
        rack.timeLeft = 1;
        // With only the front goods left the rack is nearly done, which decides whether the player
        // is stopped for its clock.
        if (isNearlyDone)
            foreach (var behind in rack.AllGoods.Where(other => !other.isFront).ToList()) rack.RemoveItem(behind);
        return (good, rack);
    }

    /// <summary>The hand never rests.</summary>
    void Fidget(double seconds)
    {
        // Goes in strides of .4 seconds: 1.6 makes four of them. Each moves the pointer by less
        // than a pixel, and that alone keeps the player from counting as at rest.
        for (var time = 0.0; time < seconds; time += .4)
        {
            Engine.Input.MoveTo(300 + (float)time, 400);
            Engine.StepFor(.4);
        }
    }

    /// <summary>The level's and that of a rack. Whoever answers the second window would let the level run behind the first.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Of_two_clocks_that_run_out_together_one_is_told_first(bool isRackFirst)
    {
        StartLastSecond();
        // Seven seconds of rest bring the window of the rack before the time of the level runs
        // out. Otherwise the level comes first.
        if (isRackFirst) Engine.StepFor(7);
        Game.OnTimeoutFail();
        Engine.StepFor(2);
        // Exactly one of the two windows may be open, the one whose time ran out first.
        Assert.Equal((isRackFirst, !isRackFirst), (Module.GetUI<TagFailUI>() != null, Module.GetUI<TimeFailUI>() != null));
        if (!isRackFirst) return;
        // Closing the first window lets the level go on. Only a timeout after that may bring the
        // other one.
        Click(Module.GetUI<TagFailUI>()!.Get("BtnClose")!);
        Engine.StepFor(1);
        Assert.Equal(GameState.Gaming, Game.GameState);
        Game.OnTimeoutFail();
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<TimeFailUI>());
    }

    [Fact]
    public void Boosters_that_were_chosen_for_another_try_come_along()
    {
        Note(GameEvent.UseAddTimeProp, GameEvent.UseAddStarProp);
        Enter(30);
        // Drops what was sent while the level was first entered, so that only the second try is
        // counted.
        told.Clear();
        // The level lies there, running, while the window with the boosters is open.
        Game.OnGameRestart();
        Engine.StepFor(1);
        (Player.UseAddTime, Player.UseAddStar) = (true, true);
        // The boosters were chosen after the restart, so they have to be read here. Both messages
        // are sent inside the call, the time before the stars.
        Game.EnterGame();
        Assert.Equal([GameEvent.UseAddTimeProp, GameEvent.UseAddStarProp], told);
    }

    /// <summary>Other boosters are for levels before which they can be chosen.</summary>
    [Fact]
    public void Free_stars_are_doubled_in_an_extra_level_too()
    {
        Note(GameEvent.UseAddTimeProp, GameEvent.UseAddStarProp);
        Enter(30);
        Player.IsHard = true;
        Events.AddPropTime_AddTime(30);
        Events.AddPropTime_AddStar(30);
        told.Clear();
        Game.OnGameRestart();
        Engine.StepFor(1);
        Game.EnterGame();
        // Both are free, but in an extra level only the stars are used.
        Assert.Equal([GameEvent.UseAddStarProp], told);
    }

    [Fact]
    public void Who_leaves_before_the_first_move_has_his_boosters_back()
    {
        Enter(30);
        PropType[] boosters = [PropType.Magnet, PropType.AddTime, PropType.AddStar];
        // They cost nothing while this one is free.
        Events.AddPropTime_AddStar(30);
        // Once without a move and once with one, in the same test, so the second pass starts from
        // what the first gave back.
        foreach (var isPlayed in (bool[])[false, true])
        {
            var before = boosters.Select(Held).ToList();
            (Player.UseMagnet, Player.UseAddTime, Player.UseAddStar) = (true, true, true);
            Game.OnGameRestart();
            Engine.StepFor(1);
            Game.EnterGame();
            // The magnet and the time cost one each, the free stars nothing: of 3, 3 and 3 there
            // remain 2, 2 and 3.
            List<int> taken = [before[0] - 1, before[1] - 1, before[2]];
            Assert.Equal(taken, boosters.Select(Held));
            // Counts as the first move; after it the boosters are spent.
            if (isPlayed) Game.insertPause = false;
            // Left twice, because the second call must not give the boosters back once more.
            for (var i = 0; i < 2; i++) Game.LeaveLevel();
            Assert.Equal(isPlayed ? taken : before, boosters.Select(Held));
        }
    }

    [Fact]
    public void Ice_before_the_first_move_comes_back_too()
    {
        Open<GameUI>();
        Enter(30);
        Engine.StepFor(2);
        var before = Held(PropType.Freeze);
        MsgDispatcher.SendMessage(GameEvent.UseFreezeProp);
        // Taken from the stock as soon as it is used, and returned below because no move was made.
        Assert.Equal(before - 1, Held(PropType.Freeze));
        Game.LeaveLevel();
        Assert.Equal(before, Held(PropType.Freeze));
    }

    /// <summary>
    /// The last value is how many of the seconds at the end are taken from the free time.
    /// </summary>
    [Theory]
    [InlineData(30, "", 4)]
    [InlineData(30, "untouched", 0)]
    [InlineData(30, "paused", 0)]
    [InlineData(30, "at home", 0)]
    [InlineData(30, "left and taken up", 4)]
    // The magnet does not come there, or would have come at the beginning.
    [InlineData(30, "hard", 0)]
    [InlineData(30, "given later", 0)]
    [InlineData(6, "", 0)]
    [InlineData(22, "", 0)]
    public void The_time_of_a_free_booster_runs_only_where_it_helps(int level, string how, int seconds)
    {
        Open<GameUI>();
        Player.IsHard = how == "hard";
        if (how != "given later") Events.AddPropTime_Magnet(600);
        Enter(level);
        Engine.StepFor(4);
        if (how == "given later") Events.AddPropTime_Magnet(600);
        // Four seconds before the first move have cost nothing: 600 seconds are still shown as
        // 10:00.
        Assert.Equal("10:00", Events.GetPropTime_Magnet());
        if (how != "untouched") Game.insertPause = false;
        if (how is "paused" or "at home" or "left and taken up") Game.OnGamePause();
        if (how is "at home" or "left and taken up")
        {
            // Has to succeed, since the level was begun above; otherwise there would be nothing to
            // take up later.
            Assert.True(Game.PutAside());
            Game.GoBackHome();
        }
        if (how == "left and taken up")
        {
            Engine.StepFor(2);
            Game.Play();
            // The clock begins a new second with the level.
            Engine.StepFor(2.5);
            // A level that is taken up waits for a move again, so its time has to be set going a
            // second time.
            Game.insertPause = false;
        }
        // Four whole seconds and a little more, so that the fourth has surely been counted and the
        // fifth has not.
        Engine.StepFor(4.1);
        // With 4 seconds used, 596 / 60 is 9 and 596 % 60 is 56, shown as 09:56; with none it
        // stays at 10:00.
        Assert.Equal($"{(600 - seconds) / 60:00}:{(600 - seconds) % 60:00}", Events.GetPropTime_Magnet());
    }

    /// <summary>Before the first move there is nothing to keep.</summary>
    [Theory, InlineData(6), InlineData(22)]
    public void Who_goes_home_finds_his_level_as_he_left_it(int level)
    {
        Open<GameUI>();
        Enter(level);
        Assert.False(Game.PutAside());
        // The hint takes a set, which is the first move; from now on the level can be put aside.
        MsgDispatcher.SendMessage(GameEvent.UseHintProp, true);
        Engine.StepFor(2);
        (Events.SuccessiveLevel, Events.Hp) = (2, 3);
        var (left, stars, combo) = (Racks(), Game.StarCount, Game._comboCount);
        // The set taken by the hint makes a row of one, except in a level with counted steps,
        // which keeps no such count.
        Assert.Equal(Player.IsLevelStep ? 0 : 1, combo);
        Game.OnGamePause();
        Assert.True(Game.PutAside());
        Game.GoBackHome();
        Engine.StepFor(1);
        Game.Play();
        Engine.StepFor(2);
        // Everything is compared with the moment before leaving. The row of levels won and the
        // lives must be the same too, as going home is no defeat.
        Assert.Equal((left, stars, 2, 3, GameState.Gaming), (Racks(), Game.StarCount, Events.SuccessiveLevel, Events.Hp, Game.GameState));
        Assert.Equal(combo, Game._comboCount);

        static string Racks() => JsonText.Write(Content.Board!.Save());
    }

    [Theory, InlineData(GameEvent.UseHintProp), InlineData(GameEvent.UseRefreshProp), InlineData(GameEvent.UseStickProp)]
    public void Whoever_changes_the_goods_with_a_booster_has_begun(string booster)
    {
        Enter(6);
        // Makes sure that nothing has begun the level yet, so that the change below comes from the
        // booster.
        Assert.Equal((true, true), (Game.insertPause, Game.isUntouched));
        MsgDispatcher.SendMessage(booster, true);
        // Both change while the message is handled, without any step.
        Assert.Equal((false, false), (Game.insertPause, Game.isUntouched));
    }

    [Fact]
    public void Nobody_is_given_a_wand_with_nothing_left_to_turn()
    {
        Enter(25);
        // Leaves the wand as the only offer, so the window has nothing else to fall back on. The
        // keys are copied, since the dictionary changes in the loop.
        foreach (var other in Tables.dicInsertInfo.Keys.Where(offer => offer != (int)PropType.Stick).ToList()) Tables.dicInsertInfo.Remove(other);
        // First with the full board, then with a single set left, when the window must not stay
        // open.
        foreach (var hasOthers in (bool[])[true, false])
        {
            while (!hasOthers && Content.Board!.totalCount > 1) Content.Board.TakeSets(1);
            Module.Show<StickUI>();
            Engine.StepFor(1);
            Assert.Equal(hasOthers, Module.GetUI<StickUI>() != null);
            Module.Close<StickUI>();
            Engine.StepFor(1);
        }
    }

    [Fact]
    public void Racks_that_come_too_late_are_kept_for_later()
    {
        Enter(6);
        // One frame for each level is too short for its racks to be loaded, so they arrive when
        // another level is already there.
        foreach (var level in (int[])[12, 19, 26, 33, 16, 22])
        {
            Player.Level = level;
            Game.OnGameRestart();
            Engine.Step();
        }
        Engine.StepFor(1);
        // Inactive ones are included, as racks lying in the pool may be switched off.
        var waiting = Engine.Scenes.Find("pool")!.GetAllBelow<BoxItem>(inactiveToo: true);
        Assert.All(waiting, rack => Assert.True(rack.Get<ResourceItemMono>()!.IsIdle));
    }

    [Fact]
    public void A_shown_set_is_outlined_until_the_next_touch()
    {
        Enter(6);
        MsgDispatcher.SendMessage(GameEvent.SetWhiteTip);
        Assert.Equal(3, Lit);
        // The touch is on no good in particular; any touch has to end the outline.
        Engine.Input.Drag(Vector2.Zero, Vector2.Zero, .1f);
        Engine.StepFor(.5);
        Assert.Equal(0, Lit);
    }

    /// <summary>
    /// Counts the goods that wear an outline now, by their Highlight component.
    /// </summary>
    static int Lit => Content.Board!.itemList.Count(good => good.Get<Highlight>() != null);

    [Fact]
    public void What_the_magnet_takes_counts_at_once_and_is_told_when_it_hangs_there()
    {
        Enter(12);
        var told = 0;
        MsgDispatcher.AddEventListener(GameEvent.COMBO_TRIGGERED, args => told = (int)args![0]);
        Content.Board!.TakeSets(1, PropType.Magnet);
        Content.Follow();
        Engine.StepFor(.8);
        // The set is counted at .8 seconds, but the message about it has not been sent yet. It has
        // to come in the next .2.
        Assert.Equal((1, 0), (Game._comboCount, told));
        Engine.StepFor(.2);
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_restart_ends_all_that_was_still_to_come()
    {
        Enter(30);
        var nodes = 0;
        // Ten restarts, each a little later after the magnet and the shuffle have begun: from 0 to
        // 2.7 seconds in steps of .3.
        for (var i = 0; i < 10; i++)
        {
            var board = Content.Board!;
            // The action keeps the board of this pass. If it still ran after the restart, it would
            // take a set from a board that is no longer played.
            Content.View!.BringMagnet(2, () => { board.TakeSets(1, PropType.Magnet); Content.Follow(); }, () => { });
            board.Refresh();
            Content.Follow();
            Engine.StepFor(i * .3);
            Game.OnGameRestart();
            Game.EnterGame();
            // Long enough for anything left over from before the restart to show itself.
            Engine.StepFor(4);
            // A good hangs in a cell and the cell in a rack, so the grandparent must be the rack
            // that the board names.
            Assert.True(Content.Board!.itemList.All(good => good.IsAttached && good.Node.Parent!.Parent == good.slot!.Node));
            // Measured after five passes, when what is kept for reuse has been made. Five more may
            // add at most 20 components, so something left behind at each restart would soon show.
            if (i == 4) nodes = Count(Content.Node);
        }
        Assert.InRange(Count(Content.Node), 1, nodes + 20);
        Assert.True(Failures == "", Failures);

        // Hidden components are counted too, as leftovers may be inactive.
        static int Count(Node node) => node.GetAllBelow<Component>(inactiveToo: true).Count();
    }
}
