/*
 * Watches rows of racks that glide sideways, over many frames and several seeds. Leave strips a
 * board down to a few sets, Places records where each rack's motion has its home, and Sides, IsOut
 * and IsWhole turn that home into pixels to tell what is cut off by the edge. NextMove plays like
 * a person who uses only what is in sight. Random numbers come from fixed seeds, so a failure
 * whose message names its seed can be repeated.
 */
namespace Varnlake.Tests.Level;

/// <summary>Racks that glide past, on the real field.</summary>
public sealed class GlidingTests : LevelTest
{
    /// <summary>
    /// Seeds for each level. The test that plays a level to its end uses half of them, as it runs
    /// far longer.
    /// </summary>
    const int Tries = 12;

    /// <summary>The rest of a level is for sorting, not for waiting.</summary>
    [Theory, InlineData(18), InlineData(21), InlineData(28), InlineData(50)]
    public void The_last_sets_come_together_on_the_screen_and_stay_there(int level)
    {
        const double Soon = 10, Later = 5;
        for (var seed = 0; seed < Tries; seed++)
        {
            Enter(level);
            var random = new Random(seed);
            // Up to twelve seconds, so that the rows are caught at different points of their way.
            Engine.StepFor(random.NextDouble() * 12);
            Leave(3, random);
            // The racks are chosen once and must all come into sight. The places are brought up to
            // date by NothingJumps, frame by frame.
            var (racks, places) = (Content.Board!.slotList.FindAll(rack => !rack.IsEmpty), Places());
            // 600 frames, ten seconds at sixty a second.
            for (var frame = 0; frame < Soon * 60; frame++)
            {
                Engine.Step();
                NothingJumps(places);
            }
            Assert.All(racks, rack => Assert.True(IsWhole(rack), $"{seed}: {rack.Motion.Home}"));
            // None is cut off by the edge either.
            Assert.All(Content.Board.slotList, rack =>
                Assert.True(IsWhole(rack) || IsOut(rack, rack.Motion.Home), $"{seed}: {Sides(rack, rack.Motion.Home)}"));
            // Nor is there a gap beside goods where another one could stand.
            Assert.All(Content.Board.slotList.GroupBy(rack => rack.Motion.Home.Y).Where(row => row.Any(rack => !rack.IsEmpty)), row =>
                Assert.True(row.Count(IsWhole) == Math.Min(3, row.Count()), $"{seed}: {row.Count(IsWhole)} of {row.Count()}"));
            Engine.StepFor(Later);
            // Compared exactly after five more seconds: a row that only creeps would fail here.
            Assert.All(racks, rack => Assert.Equal(places[rack], rack.Motion.Home));
        }
    }

    /// <summary>Who plans with racks that stand still finds them there until nothing in sight helps on.</summary>
    [Theory, InlineData(18), InlineData(21), InlineData(28), InlineData(50)]
    public void A_row_that_has_stopped_stays_while_it_is_of_use(int level)
    {
        // In goods and frames: play starts with at most 24 goods, a row counts as standing after
        // more than 30 frames, the limit is 10800 frames or three minutes, and a move is made
        // every 240 frames or four seconds.
        const int Last = 24, Still = 30, Longest = 180 * 60, Pace = 240;
        for (var seed = 0; seed < Tries / 2; seed++)
        {
            Enter(level);
            Engine.StepFor(seed * 1.7);
            var board = Content.Board!;
            while (board.itemList.Count() > Last) board.TakeSets(1);
            // The sets were taken by the rules alone, so the field has to catch up before the
            // racks are measured.
            Content.Follow();
            // A row is known by the height of its racks, and still counts for how many frames it
            // has stood.
            var (places, still) = (Places(), new Dictionary<float, int>());
            for (var frame = 0; !board.IsWon; frame++)
            {
                Assert.True(frame < Longest, $"{seed}: {board.itemList.Count()} goods are left");
                if (frame % Pace == 0 && NextMove() is var (good, to))
                    Engine.Input.Drag(OnScreen(good.EffectPos), OnScreen(to.Node.Position), .3f);
                Engine.Step();
                foreach (var row in board.slotList.GroupBy(rack => rack.Motion.Home.Y))
                {
                    var seen = row.Where(rack => !IsOut(rack, rack.Motion.Home)).ToList();
                    // Only racks in sight count, for those outside may be moved to the other end
                    // unseen. Places still holds the frame before.
                    var stands = seen.Count > 0 && seen.TrueForAll(rack => rack.Motion.Home == places[rack]);
                    // A row that had stood longer than half a second has just moved. That is
                    // allowed only when nothing in sight offers a useful move.
                    if (!stands && still.GetValueOrDefault(row.Key) > Still)
                        Assert.True(NextMove() == null, $"{seed}: {row.Key} at {frame}");
                    still[row.Key] = stands ? still.GetValueOrDefault(row.Key) + 1 : 0;
                }
                places = Places();
            }
        }
    }

    [Fact]
    public void Only_rows_that_are_wider_than_the_screen_glide_against_each_other_and_some_are_slow()
    {
        const double Seconds = 2;
        var way = Ways(57);
        // In level 57 the middle row stands still, and the upper and lower ones go opposite ways,
        // so their product is negative.
        Assert.Equal((0, true), (way[1], way[0] * way[2] < 0));
        Assert.Equal([true, false, true], Ways(28).Select(still => still == 0));
        // The same time is measured for each level, so the distances compare like speeds: here
        // about half.
        Assert.InRange(MathF.Abs(Ways(81)[0] / way[0]), .4f, .6f);

        // Of each row, from above.
        List<float> Ways(int level)
        {
            Enter(level);
            Engine.StepFor(2);
            var before = Places();
            Engine.StepFor(Seconds);
            // Takes the middle one of the sorted shifts. A rack that jumps from one end of its row
            // to the other has a huge shift, which would spoil a mean; of five racks the third is
            // taken, and one such jump does no harm.
            return [.. before.GroupBy(place => place.Key.mapPos.Y).OrderByDescending(row => row.Key).Select(row =>
                row.Select(place => place.Key.Motion.Home.X - place.Value.X).Order().ElementAt(row.Count() / 2))];
        }
    }

    /// <summary>The last good of each set is suddenly elsewhere.</summary>
    [Fact]
    public void A_row_that_must_go_on_tells_so_first_and_not_while_a_good_is_in_the_hand()
    {
        Enter(18);
        Leave(3, new Random(1));
        // Long enough for the rows to come to rest, which the test of the last sets expects within
        // ten seconds.
        Engine.StepFor(12);
        var board = Content.Board!;
        var away = board.slotList.First(rack => IsOut(rack, rack.Motion.Home));
        // Each set now lacks a good that stands out of sight, so nothing on the screen can be
        // completed and the row has to move.
        foreach (var alike in board.itemList.GroupBy(good => good.Kind).ToList())
            away.Put(alike.First(), away.frontList, away.frontList.Count);
        // The goods were moved by the rules only; this brings their nodes to the new places.
        Content.View!.ShowAll();
        var (places, held) = (Places(), board.Reachable.First(good => good.slot != away));
        Engine.Input.Press(Seen(held.EffectPos).X, Seen(held.EffectPos).Y);
        Engine.StepFor(4);
        Assert.True(Content.RackControl!.IsHolding);
        // While the good is held for four seconds, racks in sight keep their place exactly. Those
        // that were outside may move.
        Assert.All(places, place => Assert.True(place.Key.Motion.Home == place.Value || IsOut(place.Key, place.Value)));
        Engine.Input.Release();
        // Both are frame numbers counted from the release, and 0 means that it has not happened
        // yet.
        var (told, left) = (0, 0);
        for (var frame = 1; left == 0 && frame < 600; frame++)
        {
            Engine.Step();
            if (told == 0 && board.slotList.Exists(rack => MathF.Abs(rack.Motion.Shake.At) > .001f)) told = frame;
            if (board.slotList.Exists(rack => rack.Motion.Home != places[rack] && !IsOut(rack, places[rack]))) left = frame;
        }
        // The shaking starts 1.5 to 3 seconds after the release, and the row leaves 50 to 90
        // frames after that, so the player is warned for nearly a second or more.
        Assert.InRange(told, 90, 180);
        Assert.InRange(left - told, 50, 90);
        Engine.StepFor(10);
        Assert.All(board.slotList.Where(rack => !rack.IsEmpty), rack => Assert.True(IsWhole(rack)));
    }

    /// <summary>
    /// Held 20 pixels inside the screen, since the middle of a rack that is partly cut off can lie
    /// beyond the edge.
    /// </summary>
    Vector2 OnScreen(Vector3 place) => Vector2.Clamp(Seen(place), new Vector2(20), Engine.Screen.Size - new Vector2(20));

    /// <summary>Towards a set of what is in sight, or to what others stand before.</summary>
    (ModelItem Good, BoxItem To)? NextMove()
    {
        // Closed and chained racks are left out, as is whatever the player cannot see.
        var seen = Content.Board!.slotList.FindAll(rack => rack is { isHide: false, isChain: false } && Content.RackControl!.IsSeen(rack));
        foreach (var alike in seen.SelectMany(rack => rack.frontList).GroupBy(good => good.Kind).Where(alike => alike.Count() >= 3))
        {
            // Alike goods weigh more than room: two of them in a full rack score 20, one beside
            // two free places 12.
            var to = alike.GroupBy(good => good.slot!).OrderByDescending(some => 10 * some.Count() + some.Key.Room).First().Key;
            if (to.Room > 0) return (alike.First(good => good.slot != to), to);
            // The best rack is full, so a good of another kind has to leave it first.
            if (Away(to.frontList.First(good => good.Kind != alike.Key)) is { } move) return move;
        }
        // No set is in sight, so a rack with goods behind its front is cleared, the one with the
        // fewest in front first. It is tried only if the other racks in sight have room for its
        // front; with no such rack the result is null.
        return seen.Where(rack => rack.AllModelCount > rack.frontList.Count && seen.Sum(other => other.Room) - rack.Room >= rack.frontCount)
            .OrderBy(rack => rack.frontList.Count).Select(rack => Away(rack.frontList[0])).FirstOrDefault();

        (ModelItem, BoxItem)? Away(ModelItem good) => seen.Find(rack => rack != good.slot && rack.Room > 0) is { } to ? (good, to) : null;
    }

    /// <summary>
    /// The limits are speeds in units a second, got from the way of one frame times 60.
    /// </summary>
    [Theory, InlineData(false, .26f), InlineData(true, .03f)]
    public void Nothing_runs_away_from_a_hand_and_ice_holds_nearly_everything(bool isFrozen, float most)
    {
        for (var seed = 0; seed < Tries; seed++)
        {
            Enter(21);
            // Of a single set one good or another is mostly out of sight: without the ice the rows would have to go on.
            Leave(isFrozen ? 1 : 3, new Random(seed));
            Player.isFreezing = isFrozen;
            var aim = Content.Board!.slotList.Find(rack => !rack.IsEmpty && IsWhole(rack));
            if (aim == null) continue;
            var at = Seen(aim.Node.Position);
            for (var frame = 0; frame < 60; frame++)
            {
                var before = aim.Motion.Home.X;
                // The pointer starts on the rack and moves one pixel a frame, so it counts as a
                // hand that is at work.
                Engine.Input.MoveTo(at.X + frame, at.Y);
                Engine.Step();
                // The first frames are left out because the row may need them to slow down.
                if (frame > 20 && IsWhole(aim))
                    Assert.InRange(MathF.Abs(aim.Motion.Home.X - before) * 60, 0, most);
            }
        }
        Player.isFreezing = false;
    }

    [Fact]
    public void A_place_at_the_very_edge_takes_what_is_dropped_there()
    {
        Enter(21);
        var board = Content.Board!;
        BoxItem? aim = null;
        // Waits until between 23 and 30 percent of a rack's width is in sight, looking twenty
        // times a second.
        for (var time = 0.0; aim == null && time < 30; time += .05)
        {
            Engine.StepFor(.05);
            aim = board.slotList.Find(rack => Shown(rack) is > .23f and < .3f);
        }
        // The ice keeps the rack nearly where it was found while the good is on its way.
        Player.isFreezing = true;
        foreach (var one in aim!.AllGoods.ToList())
        {
            aim.RemoveItem(one);
            one.Node.Active = false;
        }
        var good = board.Reachable.First(good => IsWhole(good.slot!));
        var (left, _) = Sides(aim, aim.Motion.Home);
        // A left side within the screen means that the right edge cuts the rack off. The drop is
        // then 10 pixels from that edge, otherwise 10 from the left one.
        Engine.Input.Drag(Seen(good.EffectPos), Seen(aim.Node.Position) with { X = left > 0 ? Engine.Screen.Width - 10 : 10 }, .3f);
        Engine.StepFor(.5);
        Player.isFreezing = false;
        Assert.Same(aim, good.slot);

        // The visible part divided by the whole width: from -75 to 25 pixels, 25 of 100 are in
        // sight, which gives .25.
        float Shown(BoxItem rack) => Sides(rack, rack.Motion.Home) is var (left, right)
            ? (MathF.Min(right, Engine.Screen.Width) - MathF.Max(left, 0)) / (right - left) : 0;
    }

    [Fact]
    public void Eggs_crack_with_every_second_set_only()
    {
        Enter(6);
        var board = Content.Board!;
        var egg = board.Reachable.First();
        egg.Kind = "Egg_alone";
        // The shells have to hang below the good before InitEgg is called, which sets it up as an
        // egg.
        for (var shell = 0; shell < 6; shell++) _ = new Node("Shell", egg.Node);
        egg.InitEgg();
        var before = egg.ShellsLeft;
        for (var set = 0; set < 4; set++)
        {
            board.TakeSets(1);
            // Called after each set, so that the field hears of the four one by one.
            Content.Follow();
        }
        // Four sets crack two shells, one for every second set.
        Assert.Equal(2, before - egg.ShellsLeft);
    }

    /// <summary>Clears the board but for some sets, which stand anywhere in as many racks as the screen has places for.</summary>
    static void Leave(int sets, Random random)
    {
        var board = Content.Board!;
        // Chains go first, so that any rack may be drawn for the goods.
        foreach (var rack in board.slotList.Where(rack => rack.isChain)) Content.BreakAllChain(rack);
        var goods = board.itemList.GroupBy(good => good.Kind).Take(sets).SelectMany(alike => alike.Take(3)).ToList();
        foreach (var good in board.itemList.Except(goods).ToList())
        {
            good.slot!.RemoveItem(good);
            good.Node.Active = false;
        }
        // Three racks of each row fit on the screen. The goods go into at least four racks and at
        // most this many, as the upper bound of Next is not included.
        var places = 3 * board.slotList.Select(rack => rack.mapPos.Y).Distinct().Count();
        var racks = board.slotList.OrderBy(_ => random.Next()).Take(random.Next(4, places + 1)).ToList();
        foreach (var good in goods)
        {
            BoxItem rack;
            // Draws again while the rack has no cell for the good, which FindCell tells by a
            // negative number.
            do rack = racks[random.Next(racks.Count)];
            while (rack.FindCell(good, rack.frontList) < 0);
            rack.Put(good, rack.frontList, rack.FindCell(good, rack.frontList));
        }
        Content.View!.ShowAll();
        // About half of the empty racks are shut, so that the rows are tried with closed racks
        // too. These draws follow the others; another order would give each seed a different
        // board.
        foreach (var rack in board.slotList.Where(rack => rack.IsEmpty && random.Next(2) == 0)) rack.isHide = true;
    }

    static Dictionary<BoxItem, Vector3> Places() => Content.Board!.slotList.ToDictionary(rack => rack, rack => rack.Motion.Home);

    void NothingJumps(Dictionary<BoxItem, Vector3> seen)
    {
        const float Step = .1f;
        foreach (var (rack, before) in seen.ToList())
        {
            var now = rack.Motion.Home;
            // A rack may leap only from one unseen place to another, as it does when it changes to
            // the other end of its row. In sight, .1 a frame is the most.
            if (Vector3.Distance(before, now) > Step) Assert.True(IsOut(rack, before) && IsOut(rack, now), $"{before} {now}");
            // Writes into the caller's dictionary, which thereby holds the latest homes when the
            // loop ends.
            seen[rack] = now;
        }
    }

    static (float Left, float Right) Sides(BoxItem rack, Vector3 home)
    {
        // A home is given in the space of the racks' parent, so each side is taken there and then
        // brought into the world and onto the screen.
        var (racks, half) = (rack.Node.Parent!, new Vector3(rack.Width / 2, 0, 0));
        return (Seen(racks.ToWorld(home - half)).X, Seen(racks.ToWorld(home + half)).X);
    }

    /// <summary>
    /// One pixel is allowed for rounding, here and in IsWhole. The two are not opposites: a rack
    /// from -30 to 100 is neither out nor whole, but cut off by the edge.
    /// </summary>
    bool IsOut(BoxItem rack, Vector3 home) => Sides(rack, home) is var (left, right) && (right < 1 || left > Engine.Screen.Width - 1);
    bool IsWhole(BoxItem rack) => Sides(rack, rack.Motion.Home) is var (left, right) && left > -1 && right < Engine.Screen.Width + 1;
}
