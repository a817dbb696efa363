namespace Varnlake.Tests.Level;

/// <summary>Racks that glide past, on the real field.</summary>
public sealed class GlidingTests : LevelTest
{
    const int Tries = 12;

    /// <summary>The rest of a level is for sorting, not for waiting.</summary>
    [Theory, InlineData(18), InlineData(21), InlineData(50)]
    public void The_last_sets_come_together_on_the_screen_and_stay_there(int level)
    {
        const double Soon = 10, Later = 5;
        for (var seed = 0; seed < Tries; seed++)
        {
            Enter(level);
            var random = new Random(seed);
            Engine.StepFor(random.NextDouble() * 12);
            Leave(3, random);
            var (racks, places) = (Content.Board!.slotList.FindAll(rack => !rack.IsEmpty), Places());
            for (var frame = 0; frame < Soon * 60; frame++)
            {
                Engine.Step();
                NothingJumps(places);
            }
            Assert.All(racks, rack => Assert.True(IsWhole(rack), $"{seed}: {rack.Motion.Home}"));
            Engine.StepFor(Later);
            Assert.All(racks, rack => Assert.Equal(places[rack], rack.Motion.Home));
        }
    }

    [Theory, InlineData(false, .26f), InlineData(true, .03f)]
    public void Nothing_runs_away_from_a_hand_and_ice_holds_nearly_everything(bool isFrozen, float most)
    {
        for (var seed = 0; seed < Tries; seed++)
        {
            Enter(21);
            Leave(3, new Random(seed));
            Player.isFreezing = isFrozen;
            var aim = Content.Board!.slotList.Find(rack => !rack.IsEmpty && IsWhole(rack));
            if (aim == null || isFrozen && Content.Board.FindTip() == null) continue;
            var at = Seen(aim.Node.Position);
            for (var frame = 0; frame < 60; frame++)
            {
                var before = aim.Motion.Home.X;
                Engine.Input.MoveTo(at.X + frame, at.Y);
                Engine.Step();
                if (frame > 20 && IsWhole(aim) && (!isFrozen || IsSetInSight()))
                    Assert.InRange(MathF.Abs(aim.Motion.Home.X - before) * 60, 0, most);
            }
        }
        Player.isFreezing = false;

        bool IsSetInSight() => Content.Board!.slotList.Where(IsWhole).SelectMany(rack => rack.frontList).GroupBy(good => good.Kind)
            .Any(alike => alike.Count() >= 3);
    }

    [Theory, InlineData(41, 2), InlineData(6, 4)]
    public void Eggs_on_wheels_crack_with_every_second_set_only(int level, int cracks)
    {
        Enter(level);
        var board = Content.Board!;
        var egg = board.Reachable.First();
        egg.Kind = "Egg_alone";
        for (var shell = 0; shell < 6; shell++) _ = new Node("Shell", egg.Node);
        egg.InitEgg();
        var before = egg.ShellsLeft;
        for (var set = 0; set < 4; set++)
        {
            board.TakeSets(1);
            Content.Follow();
        }
        Assert.Equal(cracks, before - egg.ShellsLeft);
    }

    /// <summary>Clears the board but for some sets, which stand anywhere in as many racks as the screen has places for.</summary>
    static void Leave(int sets, Random random)
    {
        var board = Content.Board!;
        foreach (var rack in board.slotList.Where(rack => rack.isChain)) Content.BreakAllChain(rack);
        var goods = board.itemList.GroupBy(good => good.Kind).Take(sets).SelectMany(alike => alike.Take(3)).ToList();
        foreach (var good in board.itemList.Except(goods).ToList())
        {
            good.slot!.RemoveItem(good);
            good.Node.Active = false;
        }
        var places = 3 * board.slotList.Select(rack => rack.mapPos.Y).Distinct().Count();
        var racks = board.slotList.OrderBy(_ => random.Next()).Take(random.Next(4, places + 1)).ToList();
        foreach (var good in goods)
        {
            BoxItem rack;
            do rack = racks[random.Next(racks.Count)];
            while (rack.FindCell(good, rack.frontList) < 0);
            rack.Put(good, rack.frontList, rack.FindCell(good, rack.frontList));
        }
        Content.View!.ShowAll();
        foreach (var rack in board.slotList.Where(rack => rack.IsEmpty && random.Next(2) == 0)) rack.isHide = true;
    }

    static Dictionary<BoxItem, Vector3> Places() => Content.Board!.slotList.ToDictionary(rack => rack, rack => rack.Motion.Home);

    void NothingJumps(Dictionary<BoxItem, Vector3> seen)
    {
        const float Step = .1f;
        foreach (var (rack, before) in seen.ToList())
        {
            var now = rack.Motion.Home;
            if (Vector3.Distance(before, now) > Step) Assert.True(IsOut(rack, before) && IsOut(rack, now), $"{before} {now}");
            seen[rack] = now;
        }
    }

    static (float Left, float Right) Sides(BoxItem rack, Vector3 home)
    {
        var (racks, half) = (rack.Node.Parent!, new Vector3(rack.Width / 2, 0, 0));
        return (Seen(racks.ToWorld(home - half)).X, Seen(racks.ToWorld(home + half)).X);
    }

    bool IsOut(BoxItem rack, Vector3 home) => Sides(rack, home) is var (left, right) && (right < 1 || left > Engine.Screen.Width - 1);
    bool IsWhole(BoxItem rack) => Sides(rack, rack.Motion.Home) is var (left, right) && left > -1 && right < Engine.Screen.Width + 1;
}
