/*
 * Plays levels through the mouse and checks what the rules and the view make of it. The
 * constructor packs the real racks with plain goods and tiny wall textures, then reads the tables
 * and the player. Enter builds a level in the active scene and starts it. Drag and OnScreen turn
 * places of the field into pointer positions, and the tests then read Board, Game and the nodes,
 * or the messages gathered since the start.
 */
using Varnlake.Content;
using Varnlake.Tests.UI;
using Package = Varnlake.Tests.Resources.Package;

namespace Varnlake.Tests.Level;

/// <summary>Levels as the player has them: with the game's own scene, racks and tables, and a mouse.</summary>
public sealed class FieldTests : WindowTest
{
    /// <summary>In their order, with what they carry.</summary>
    readonly List<(string Name, object[]? Args)> messages = [];

    public FieldTests()
    {
        Places.UseGame();
        Begin(Catalogue.Bundles.Where(piece => piece.Path.StartsWith("Prefabs/Box/")).Select(Pack).Concat(Goods).Concat(Walls));
        ReadTables();
        SampleGame.LoadPlayer();
        // Registered before any level is entered, so that messages sent while a level is being
        // built are caught too.
        foreach (var name in (string[])["onItemRemoved", "LeadLevelOne", "CheckStepFail", "SetCollectBg"])
            MsgDispatcher.AddEventListener(name, args => messages.Add((name, args)));
    }

    /// <summary>
    /// Read afresh at each use, so after a restart the tests see the current field and board.
    /// Before a scene has been filled there is none.
    /// </summary>
    static BoxContent Field => BoxContent.Instance!;
    static Board Board => Field.Board!;

    /// <summary>All kinds that levels know, as plain boxes.</summary>
    static IEnumerable<(string, byte[])> Goods => Catalogue.Bundles.Where(piece => piece.Path.StartsWith("Prefabs/Item/"))
        .Select(piece => Pack(Piece.Template(piece.Path, () => new Node
        {
            Tag = "Item",
            With =
            {
                new ModelView { SharedMaterial = new Material("plain", ShaderNames.Standing) },
                new BoxCollider { Center = new Vector3(0, .2f, 0), Size = new Vector3(.3f, .4f, .3f) },
            },
        })));

    /// <summary>
    /// Three walls of a single pixel. The texture's name is what the tests compare, and the path of
    /// the bundle is where the game looks for it, such as
    /// textures/cloth_wall/clothwall_1.png.engine3d.
    /// </summary>
    static IEnumerable<(string, byte[])> Walls => Enumerable.Range(0, 3).Select(number =>
    {
        var name = $"clothwall_{number}";
        var bundle = $"textures/cloth_wall/{name}.png.engine3d";
        return (bundle, new BundleWriter(bundle).Add(new Texture(name, 1, 1)).ToBytes());
    });

    void Enter(int level)
    {
        // Must be set before the scene is filled, since the field picks its level while it is
        // being built.
        Player.Level = level;
        Scenes.Fill(Engine.Scenes.Active, GameScene.Piece.Asset.Read());
        Engine.StepFor(1);
        // Stops here with the errors and warnings of the log; otherwise the test would break later
        // on a null that says nothing about the cause.
        if (Field?.Board == null) Assert.Fail("No level.\n" + string.Join('\n', Lines.All.Where(line => line[0] is 'E' or 'W')));
        Game.EnterGame();
        Engine.StepFor(1);
    }

    [Theory]
    [InlineData("prefabs/box/")]
    [InlineData("prefabs/item/")]
    public void A_level_that_nothing_is_there_for_waits_for_its_files(string folder)
    {
        // The folders are given in small letters because bundle names are compared here, not the
        // paths in the catalogue.
        var files = Catalogue.Bundles.Select(piece => piece.Bundle).Where(name => name.StartsWith(folder))
            .Select(Package.FileOf).ToList();
        foreach (var file in files) File.Move(file, file + ".lost");
        // Enter cannot be used, as it fails when there is no board, and that is just what is
        // expected here.
        Scenes.Fill(Engine.Scenes.Active, GameScene.Piece.Asset.Read());
        Engine.StepFor(1);
        Assert.Equal((true, null), (IsToldOfFiles, Field.Board));

        foreach (var file in files) File.Move(file + ".lost", file);
        TryAgain();
        // Comparing a missing board's count with 0 gives false, so this asks for a board and for
        // goods on it.
        Assert.Equal((false, true), (IsToldOfFiles, Field.Board?.totalCount > 0));
    }

    /// <summary>
    /// Both ends are worked out before the pointer moves, so the target is where the rack stands at
    /// that moment. The wait leaves time for the good to land and for a full set to vanish.
    /// </summary>
    void Drag(ModelItem good, BoxItem rack, Vector2 past = default)
    {
        Engine.Input.Drag(OnScreen(good.EffectPos), OnScreen(rack.Node.Position) + past, .2);
        Engine.StepFor(1.5);
    }

    static Vector2 OnScreen(Vector3 place)
    {
        var seen = Field.sceneCamera!.ToScreen(place);
        return new Vector2(seen.X, seen.Y);
    }

    [Fact]
    public void The_first_level_shows_one_good_after_the_other()
    {
        Enter(1);
        // Single also demands that the lesson was announced exactly once. Its second argument
        // holds the goods in the order in which they are to be moved.
        var goods = (List<ModelItem>)messages.Single(one => one.Name == "LeadLevelOne").Args![1];
        var racks = Board.slotList;
        Drag(goods[0], racks[1]);
        Drag(goods[3], racks[2]);
        // Neither good is the one being shown, so all six stay and no step is counted.
        Assert.Equal((6, 0), (Board.itemList.Count(), Game.Steps));

        Drag(goods[2], racks[0]);
        // The right good completes its set: three of six are left, after one step.
        Assert.Equal((3, 1), (Board.itemList.Count(), Game.Steps));
        // The good was held back until now; on the layer of normal goods it can be picked.
        goods[3].Node.Layer = Const.Layer_NormalItem;
        Drag(goods[3], racks[2]);
        Assert.Equal((0, GameState.Success), (Board.itemList.Count(), Game.GameState));
        // The first argument is the kind, and the order shows which set went first.
        Assert.Equal(["drink_7", "drink_8"], messages.FindAll(one => one.Name == "onItemRemoved").ConvertAll(one => one.Args![0]));
    }

    /// <summary>
    /// After a tenth of a second the door is still open to the eye and the rack takes the good;
    /// after two seconds it is shut for good.
    /// </summary>
    [Theory, InlineData(.1, true), InlineData(2, false)]
    public void A_rack_that_was_open_when_a_good_was_picked_up_still_takes_it(double later, bool isTaken)
    {
        Enter(3);
        var (good, closing) = CloseRack();
        Engine.StepFor(later);
        Drag(good, closing);
        // Taking the good also opens the rack again by the rules, so isHide and the look of the
        // door have to agree in both cases.
        Assert.Equal((isTaken, !isTaken, isTaken), (good.slot == closing, closing.isHide, closing.LooksOpen));
    }

    [Fact]
    public void A_rack_that_glides_stays_in_its_row_when_it_is_opened_again()
    {
        Enter(Tables.dicLvA.Values.First(level => level.slotMove != 0).id);
        // The magnet comes first.
        Engine.StepFor(6);
        var (good, closing) = CloseRack();
        // A rack of the same row serves as the measure. Both glide, so only the distance between
        // them can be expected to stay.
        var beside = Board.slotList.Find(rack => rack != closing && rack.mapPos.Y == closing.mapPos.Y)!;
        var away = Away();
        Drag(good, closing);
        Assert.Equal((closing, false), (good.slot, closing.isHide));
        // If the closed rack had stood still while its row went on, the distance would differ now.
        Assert.Equal(away, Away(), .01f);

        float Away() => MathF.Abs(closing.Motion.Home.X - beside.Motion.Home.X);
    }

    /// <summary>By the rules. Its door is still open.</summary>
    /// <returns>A good of another rack, too.</returns>
    static (ModelItem Good, BoxItem Closing) CloseRack()
    {
        // Sorted by distance from the middle, so that the closed rack and the one that gives the
        // good are both well within the screen.
        var racks = Board.slotList.OrderBy(rack => MathF.Abs(rack.Motion.Home.X)).ToList();
        var (closing, good) = (racks[0], racks[1].frontList[0]);
        // Copied first, because RemoveItem changes the collection that is being walked.
        foreach (var other in closing.AllGoods.ToList()) closing.RemoveItem(other);
        closing.HasShutter = closing.isHide = true;
        // Setting isHide changes only the rules. The event and Follow carry it to the field, which
        // then begins to close the door.
        Board.Events.Add(new RackClosed(closing));
        Field.Follow();
        return (good, closing);
    }

    [Fact]
    public void A_good_that_cannot_be_taken_answers_a_press()
    {
        Enter(2);
        // Nothing that can be taken is near.
        foreach (var rack in Board.slotList)
            foreach (var good in rack.frontList.ToList()) rack.RemoveItem(good);
        // With the front emptied, a good of the back row is the only thing under the pointer.
        var behind = Board.slotList.SelectMany(rack => rack.backList).First();
        var at = OnScreen(behind.EffectPos);
        Engine.Input.Click(at.X, at.Y);
        // Only some three frames, so that the lean is read while it still swings.
        Engine.StepFor(.05);
        Assert.NotEqual(0, behind.Motion.Lean.At);
        // It answers but is not taken into the hand.
        Assert.Null(behind.Motion.Hand);
    }

    [Fact]
    public void Restarts_leave_one_set_of_racks_and_goods()
    {
        Enter(3);
        var (places, goods) = (Places(), Board.itemList.Count());
        // The second restart comes 0 to 4 frames after the first, to meet a build at different
        // stages.
        for (var round = 0; round < 5; round++)
        {
            Game.OnGameRestart();
            for (var frames = 0; frames < round; frames++) Engine.Step();
            Game.OnGameRestart();
            Engine.StepFor(.2);
            Assert.Equal(places, Places());
            // The nodes are counted besides the board's own list: goods left behind by a build
            // that was overtaken would show only there.
            Assert.Equal((goods, goods), (Board.itemList.Count(), Field.slotParent!.GetAllBelow<ModelItem>(true).Count));
        }

        // Sorted, so that a different order of the children does not count as a difference.
        static List<Vector3> Places() => [.. Field.slotParent!.Children.ToArray().Select(rack => rack.Position).OrderBy(at => (at.Y, at.X))];
    }

    [Fact]
    public void Without_room_a_good_is_back_where_it_was()
    {
        Enter(3);
        var good = Board.Reachable.First();
        // The other rack is then filled with blank goods until it has no room, whatever the level
        // had put there.
        var (rack, cell, full) = (good.slot!, good.mapIndex, Board.slotList.Find(other => other != good.slot)!);
        while (full.Room > 0) full.frontList.Add(new ModelItem());
        var at = good.Node.Position;
        Drag(good, full);
        // A refused move costs no step and leaves the good in its old cell; the node must be back
        // as well.
        Assert.Equal((rack, cell, 0), (good.slot, good.mapIndex, Game.Steps));
        Assert.True(Vector3.Distance(at, good.Node.Position) < .001f);
    }

    /// <summary>
    /// The three cases enclose the limits: a pick may miss by 45 pixels but not by 55, a drop by 55
    /// but not by 65.
    /// </summary>
    [Theory]
    [InlineData(45, 55, true)]
    [InlineData(55, 55, false)]
    [InlineData(45, 65, false)]
    public void A_finger_may_miss_by_some_pixels(int pick, int drop, bool isTaken)
    {
        Enter(3);
        // In the lowest row, so that nothing else is near below it.
        var good = Board.Reachable.MinBy(one => one.Node.Position.Y)!;
        var rack = Board.slotList.Where(one => one != good.slot && one.Room > 0).MinBy(one => one.mapPos.Y)!;
        // Half the rack's height is scaled like the parent of the racks, because its lower edge is
        // needed in world units.
        var (body, half) = (good.Motion.Body.Bounds, new Vector3(0, BoxItem.Height / 2 * Field.slotParent!.LocalScale.Y, 0));
        // Measured from the lower edge of the body, not from its middle, so that the miss does not
        // depend on the size of the good. Screen heights grow upwards, so subtracting goes below
        // it.
        var from = OnScreen(good.EffectPos) with { Y = OnScreen(body.Min).Y - pick };
        var to = OnScreen(rack.Node.Position - half) - new Vector2(0, drop);
        Engine.Input.Drag(from, to, .2);
        Engine.StepFor(1.5);
        Assert.Equal(isTaken, good.slot == rack);
    }

    /// <summary>However far that is from where the last frame has seen it.</summary>
    [Fact]
    public void A_good_comes_to_stand_where_the_finger_lets_go()
    {
        Enter(3);
        var rack = Board.slotList[0];
        // Each pair names the cell the finger rests over and the cell where it lets go. The rack
        // is emptied every time so that no cell is taken.
        foreach (var (seen, cell) in ((int, int)[])[(2, 0), (0, 2), (2, 1)])
        {
            foreach (var other in rack.AllGoods.ToList()) rack.RemoveItem(other);
            var good = Board.Reachable.First();
            Engine.Input.Press(OnScreen(good.EffectPos).X, OnScreen(good.EffectPos).Y);
            Engine.StepFor(.2);
            Engine.Input.MoveTo(Over(seen).X, Over(seen).Y);
            Engine.StepFor(.2);
            // No step lies between this move and the release. A game that used the place of the
            // last frame would put the good into the cell seen before.
            Engine.Input.MoveTo(Over(cell).X, Over(cell).Y);
            Engine.Input.Release();
            Engine.StepFor(1);
            Assert.Equal((rack, cell), (good.slot, good.mapIndex));
        }

        Vector2 Over(int cell) => OnScreen(rack.frontTList[cell].Position);
    }

    [Fact]
    public void A_layout_decides_how_large_its_goods_are()
    {
        Enter(3);
        var (usual, layout) = (Height(), Player.CurrentBuildConfig);
        // The layout is changed in place and takes effect with the next build, hence the restart.
        layout.modelSize = .5;
        Game.OnGameRestart();
        Game.EnterGame();
        Engine.StepFor(1.5);
        // Half the size gives half the height, which assumes that the level's own layout has the
        // full size of 1.
        Assert.Equal(usual / 2, Height(), .001f);

        static float Height() => Board.Reachable.First().ItemHeight;
    }

    [Fact]
    public void Goods_can_be_picked_without_racks()
    {
        Enter(3);
        // The joint starts out connected, so that its release at the end can be seen.
        var hand = new Node("hand").Add(new PickBase { SceneCamera = Field.sceneCamera, CatchJoint = new Joint { Connected = Field.Node } });
        var good = Board.Reachable.MinBy(good => good.Node.Position.Y)!;
        var foot = OnScreen(good.Motion.Body.Bounds.Min) with { X = OnScreen(good.EffectPos).X };
        // Aimed 45 pixels below the lower edge, within the miss that a pick on the field allows,
        // too.
        Assert.Equal(good.Node, hand.getObjByMousePoint(foot - new Vector2(0, 45)));
        Assert.Null(hand.getObjByMousePoint(Vector2.Zero));
        // The point is projected onto the plane in which z is zero.
        Assert.Equal(0, hand.screenToPlaneProjection(foot).Z, .001f);
        hand.onGameRestart(null);
        Assert.Null(hand.CatchJoint!.Connected);
    }

    [Fact]
    public void The_last_look_that_was_asked_for_stays()
    {
        Enter(3);
        // Cleared so that the name found below can only come from the two messages. Both are sent
        // in one frame, and the first must not win by finishing its loading late.
        Field.WallMat!.MainTexture = null;
        foreach (var number in (int[])[1, 2]) MsgDispatcher.SendMessage(GameEvent.OnChangeWall, number);
        Engine.StepFor(.2);
        Assert.Equal("clothwall_2", Field.WallMat.MainTexture?.Name);
        // A negative number means no wall at all: the node is switched off.
        MsgDispatcher.SendMessage(GameEvent.OnChangeWall, -1);
        Assert.False(Field.backGround!.Find("Wall")!.Active);
    }

    /// <summary>Each is as large as the screen.</summary>
    [Fact]
    public void Of_all_looks_only_the_one_that_is_seen_and_the_players_own_stay_in_memory()
    {
        Enter(3);
        Field.WallMat!.MainTexture = null;
        // Wall 0 is the player's own and stays throughout. Going from 1 to 2 must let go of 1, so
        // 02 is expected and not 012.
        foreach (var (number, stay) in (ReadOnlySpan<(int, string)>)[(0, "0"), (1, "01"), (2, "02"), (0, "0")])
        {
            MsgDispatcher.SendMessage(GameEvent.OnChangeWall, number);
            Engine.StepFor(.2);
            // Gives the numbers of the walls in memory, which are then joined to a text such as
            // 01.
            var known = Enumerable.Range(0, 3).Where(i => ResLoadHelper.LoadedTexture($"cloth_wall/clothwall_{i}.png") != null);
            Assert.Equal(($"clothwall_{number}", stay), (Field.WallMat.MainTexture?.Name, string.Concat(known)));
        }
    }
}
