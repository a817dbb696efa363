/*
 * Checks the draw commands that Engine.View builds from the node tree: what is joined into one
 * command, cut, masked, faded or left out, and when the list is built anew. Painted steps the
 * engine once before it hands over the list, so changes made before it are included and each call
 * also lets time pass. List.Version tells whether there is a new picture.
 */
namespace Awning.Tests;

public class PaintTests : Headless
{
    readonly Canvas screen;
    readonly Texture atlas = new("atlas", 100, 100), letters = new("letters", 10, 10);

    public PaintTests() => screen = Canvas.ForScreen();

    Sprite Sprite(Border border = default) => new("s", atlas, Box.At(10, 20, 40, 30), new Vector2(0.5f), border);

    RectNode Icon(string name, float x, float y, Texture? texture = null, float size = 50) => new(name)
    {
        Size = new Vector2(size),
        Anchored = new Vector2(x, y),
        With = { new Picture { Source = texture ?? atlas } },
    };

    DrawList Painted()
    {
        Engine.Step();
        return Engine.View.List;
    }

    [Fact]
    public void What_does_not_overlap_is_drawn_together()
    {
        // A grid of cells, each a panel with an icon from the atlas and a text on it: three draws, not ninety.
        for (var i = 0; i < 30; i++)
        {
            // Cells of 100 stand 110 apart and do not touch, so parts with the same texture can be
            // joined across cells. Inside a cell icon and text overlap, which fixes their order.
            var (x, y) = (i % 5 * 110, i / 5 * 110);
            screen.Node.Put(() => new RectNode("cell")
            {
                Size = new Vector2(100),
                Anchored = new Vector2(x, y),
                With = { new Image(), Icon("icon", 0, 0), Icon("text", 0, -20, letters) },
            });
        }
        Assert.Equal([null, atlas, letters], Painted().Commands.ToArray().Select(c => c.Texture));
        Assert.All(Painted().Commands.ToArray(), c => Assert.Equal(30 * 6, c.IndexCount));

        // One picture that lies over a text has to be drawn after it.
        screen.Node.Put(() => Icon("badge", 10, -20, size: 20));
        // The badge uses the atlas but covers part of the first cell's text; joined with the
        // earlier atlas command it would end up below that text.
        Assert.Equal([null, atlas, letters, atlas], Painted().Commands.ToArray().Select(c => c.Texture));
    }

    [Fact]
    public void A_change_in_the_midst_of_another_one_fades_from_what_is_seen()
    {
        screen.Node.Put(() => Icon("icon", 0, 0));
        // The first change has nothing older to fade. Each later one comes halfway through a
        // change of one second and finds a single older picture at 0.5, so they do not pile up.
        Assert.Equal([], Change());
        Assert.Equal([(SheetUse.ReturnAll, .5f)], Change());
        Assert.Equal([(SheetUse.ReturnAll, .5f)], Change());

        // Returns what fades when the next change comes, half a second later.
        List<(SheetUse, float)> Change()
        {
            Engine.View.Dissolve.Over(1, () => { });
            // Rounding takes out the frame that Painted adds to the half second.
            List<(SheetUse, float)> sheets =
                [.. Painted().Commands.ToArray().Where(c => c.Sheet != SheetUse.None).Select(c => (c.Sheet, MathF.Round(c.Faded, 1)))];
            // Every change ends with a KeepAll sheet at 0, so it is checked here and left out of
            // the result.
            Assert.Equal((SheetUse.KeepAll, 0), sheets[^1]);
            Engine.StepFor(.5);
            return sheets[..^1];
        }
    }

    [Fact]
    public void A_change_that_asks_for_another_one_gets_it()
    {
        var seen = 0;
        // The second change is asked for from within the first one's action. Half a second has
        // room for both, and the inner action must run exactly once.
        Engine.View.Dissolve.Over(.1, () => Engine.View.Dissolve.Over(.1, () => seen++));
        Engine.StepFor(.5);
        Assert.Equal(1, seen);
    }

    [Fact]
    public void A_change_does_not_wait_for_somebody_who_cannot_tell()
    {
        // The last argument throws when it is called. The change still has to end, and the many
        // frames that follow may leave one error, not one each.
        Engine.View.Dissolve.Over(.1, () => { }, () => throw new InvalidOperationException("gone"));
        for (var frame = 0; frame < 30; frame++)
        {
            Engine.Step(.02);
            Painted();
        }
        Assert.False(Engine.View.Dissolve.IsBusy);
        Assert.Single(Errors);
    }

    /// <summary>
    /// A screen with something of everything: list, masked photo, texts, a model in a shop, a sign in the scene.
    /// </summary>
    void BuildBusyScreen()
    {
        // Two opposite corners and one triangle without area are enough to get a command.
        var mesh = new Mesh("cube", [new() { Position = new Vector3(-1) }, new() { Position = Vector3.One }], [0, 1, 0]);
        RectNode Line(int i) => new($"{i}")
        {
            Size = new Vector2(80, 40),
            With = { new Image(), new RectNode("text") { Size = new Vector2(80, 40), With = { new Label($"{i}") } } },
        };
        // Ten lines of 40 with gaps of 5 make 445 in a list of 100, so some are cut and some are
        // out of sight.
        screen.Node.Put(() => new RectNode("list")
        {
            Size = new Vector2(200, 100),
            Anchored = new Vector2(-300, 0),
            With =
            {
                new ClipRect(),
                new RectNode("rows")
                {
                    With =
                    {
                        new Column { Spacing = 5 },
                        new SizeFitter { Width = true, Height = true },
                        Enumerable.Range(0, 10).Select(Line),
                    },
                },
            },
        });
        screen.Node.Put(() => new RectNode("photo")
        {
            Size = new Vector2(100),
            With = { new Image { Sprite = Sprite() }, new Mask(), Icon("face", 20, 0) },
        });
        screen.Node.Put(() => new RectNode("shop")
        {
            Anchored = new Vector2(0, 400),
            With =
            {
                new CanvasGroup(),
                new Node("good") { LocalScale = new Vector3(50), With = { new ModelView { Mesh = mesh } } },
            },
        });
        new Node("eye") { LocalPosition = new Vector3(0, 0, -10) }.Add(new Camera());
        var rack = new Node("rack") { With = { new ModelView { Mesh = mesh }, new SpriteView { Sprite = Sprite() } } };
        var sign = rack.Put(() => new RectNode("sign")
        {
            LocalScale = new Vector3(0.01f),
            With = { new Canvas { Kind = CanvasKind.World } },
        });
        sign.Put(() => Icon("count", 0, 0, letters));
    }

    [Fact]
    public void Idle_frames_build_nothing_and_moving_ones_allocate_nothing()
    {
        BuildBusyScreen();
        Engine.Step();
        Assert.Equal(11, Engine.View.List.Commands.Length);
        var parts = Engine.Scenes.Active.Roots.SelectMany(r => r.GetAllBelow<Component>());
        foreach (var node in parts.Select(c => c.Node).Distinct().ToArray())
        {
            // A plain node has no size, and a SizeFitter sets its own, so these turn, as do the
            // canvases. The other rects are resized, which keeps the layout at work too.
            if (node is not RectNode rect || rect.Get<Canvas>() != null || rect.Get<SizeFitter>() != null)
                node.SpinTo(new Vector3(0, 0, 360), 1).Endless();
            else rect.ResizeTo(rect.Size * 1.1f, 0.7).Endless(backAndForth: true);
            node.Get<Image>()?.FadeTo(0.5f, 0.7).Endless(backAndForth: true);
        }
        // Five seconds take even the animations that go 1.4 seconds there and back through several
        // rounds, so that what is set up once is not measured as allocation.
        Engine.StepFor(5);
        Assert.Equal(0, Garbage.OfFrames(() => Engine.Step()));
        var version = Engine.View.List.Version;
        for (var i = 0; i < 100; i++) Engine.Step();
        Assert.Equal(version + 100, Engine.View.List.Version);

        Engine.Clock.Scale = 0;
        // Animations stand still with the clock at 0. The short run lets the last movement reach
        // the list before the version is noted.
        Engine.StepFor(0.1);
        version = Engine.View.List.Version;
        Engine.StepFor(1);
        Assert.Equal(version, Engine.View.List.Version);
    }

    [Fact]
    public void What_moves_unseen_leaves_the_picture_as_it_is()
    {
        // Each place hides its pulsing mark in another way. The one at 2000 is beside the screen,
        // whose edge is 540 from the middle.
        RectNode[] places =
        [
            new("off") { Active = false },
            new("nothing") { LocalScale = Vector3.Zero },
            new("outside") { Anchored = new Vector2(2000, 0) },
            new("faded") { With = { new CanvasGroup { Alpha = 0 } } },
        ];
        screen.Node.Put(() => Icon("seen", 0, 0));
        foreach (var place in places)
        {
            place.SetParent(screen.Node);
            Icon("mark", 0, 0).SetParent(place);
            place.ChildAt(0).ScaleTo(1.2f, 0.5).Endless(backAndForth: true);
        }
        Engine.StepFor(0.1);
        var version = Engine.View.List.Version;
        Engine.StepFor(1);
        Assert.Equal(version, Engine.View.List.Version);

        // The same triangles with another content are another picture.
        atlas.Write(0, 0, 1, 1, [1, 2, 3, 255]);
        Engine.Step();
        Assert.Equal(version + 1, Engine.View.List.Version);
    }

    [Fact]
    public void Groups_fade_a_branch_and_nothing_unseen_is_drawn()
    {
        RectNode Half(string name, Node below) => new(name) { With = { new CanvasGroup { Alpha = 0.5f }, below } };
        var outer = screen.Node.Put(() => Half("outer", Half("inner", Icon("icon", 0, 0))));
        // Alpha is in the top byte and multiplies down the branch: 0.5 * 0.5 * 255 = 63.75.
        Assert.Equal(64, (double)(Painted().Vertices[0].Color >> 24), 1.0);
        outer.Get<CanvasGroup>()!.Alpha = 0;
        Assert.Empty(Painted().Commands.ToArray());
        outer.Get<CanvasGroup>()!.Alpha = 1;
        Assert.Single(Painted().Commands.ToArray());
        foreach (var hide in (Action<RectNode>[])[
            n => n.LocalScale = Vector3.Zero, n => n.Anchored = new Vector2(600, 0), n => n.Active = false,
            n => n.GetBelow<Picture>()!.Color = Color.Clear, n => n.GetBelow<Picture>()!.Enabled = false])
        {
            // Each way of hiding is tried on a fresh copy while outer is off, so the single
            // command before hide is the copy's. Afterwards outer is switched on again, and each
            // round starts alike.
            var copy = (RectNode)outer.Copy(screen.Node);
            outer.Active = false;
            Assert.Single(Painted().Commands.ToArray());
            hide(copy);
            Assert.Empty(Painted().Commands.ToArray());
            copy.DestroyNow();
            outer.Active = true;
        }
    }

    [Fact]
    public void A_scroll_view_cuts_only_what_reaches_over_its_edge()
    {
        screen.Node.Put(() => new RectNode("list")
        {
            Size = new Vector2(100),
            With = { new ClipRect(), Icon("inside", 0, 0), Icon("half", 50, 0), Icon("outside", 200, 0) },
        });
        var commands = Painted().Commands.ToArray();
        // "inside" ends at 25 of 50 and needs no clip, "half" reaches from 25 to 75 and gets one,
        // "outside" starts at 175 and is dropped. The clip keeps the first two in separate
        // commands although they share the atlas.
        Assert.Equal(2, commands.Length);
        Assert.Null(commands[0].Clip);
        Assert.Equal(Box.At(490, 910, 100, 100), commands[1].Clip);
    }

    [Fact]
    public void Mask_bits_count_the_masks_up_to_a_canvas_of_its_own_order()
    {
        RectNode Masked(string name, params Node[] below) =>
            new(name) { Size = new Vector2(200), With = { new Image(), new Mask { IsVisible = false }, below } };
        var inner = screen.Node.Put(() => Masked("outer", Masked("inner", Icon("icon", 0, 0)))).ChildAt(0);
        string Uses() => string.Join(' ', Painted().Commands.ToArray().Select(c => $"{c.Mask}{c.MaskValue}"));

        // Each nested mask adds the next bit: 1 for outer, 1 + 2 = 3 for what has to lie in both.
        // After the content the masks are erased in reverse order.
        Assert.Equal("Write1 Write3 Inside3 Erase3 Erase1", Uses());
        inner.Add(new Canvas { OwnOrder = true });
        // With an order of its own, inner starts again at 1. Outer then has nothing left to cut
        // and, being invisible, gets no command.
        Assert.Equal("Write1 Inside1 Erase1", Uses());
        inner.Get<Canvas>()!.OwnOrder = false;
        inner.ChildAt(0).Get<Picture>()!.Maskable = false;
        // The only content ignores masks, so none is written. Below, they come back just before
        // the cover, which needs them.
        Assert.Equal("None0", Uses());
        inner.Put(() => new RectNode("cover") { Size = new Vector2(300), With = { new Cover() } });
        Assert.Equal("None0 Write1 Write3 Outside3 Erase3 Erase1", Uses());
    }

    sealed class Cover : Graphic
    {
        public override bool IsOutsideMasks => true;
        protected override void Build(UiMesh into) => into.AddQuad(Rect.Box, default, Color.Packed);
    }

    [Fact]
    public void Models_in_the_interface_keep_their_place_between_pictures()
    {
        var mesh = new Mesh("cube", [new() { Position = new Vector3(-1) }, new() { Position = Vector3.One }], [0, 1, 0]);
        Node Good() => new("good")
        {
            LocalScale = new Vector3(50),
            With = { new ModelView { Mesh = mesh }, new Node("lid") { With = { new ModelView { Mesh = mesh } } } },
        };
        screen.Node.Put(() => new RectNode("shop") { With = { Icon("below", 0, 0), Good(), Good(), Icon("above", 0, 0) } });
        var commands = Painted().Commands.ToArray();
        Assert.Equal([null, mesh, mesh, mesh, mesh, null], commands.Select(c => c.Model));
        // Numbers the groups from the first model on, so the test does not depend on their
        // absolute values. Each good shares a depth group with its lid but not with the other
        // good.
        Assert.Equal([0, 1, 1, 2, 2, 0], commands.Select(c => c.DepthGroup == 0 ? 0 : c.DepthGroup - commands[1].DepthGroup + 1));

        // In the scene each camera shows its layers; solid things come first, and all of them hide each other.
        var eye = new Node("eye") { LocalPosition = new Vector3(0, 0, -10) };
        // 1 << 30 is the bit of layer 30, where sprite and solid are; the sign is tied to this
        // camera by its Canvas.
        var field = eye.Add(new Camera { Layers = 1 << 30, Background = Color.Black });
        var sprite = new Node("sprite") { Layer = 30 }.Add(new SpriteView { Sprite = Sprite() });
        var solid = new Node("solid") { Layer = 30, LocalPosition = new Vector3(0, 0, 2) }.Add(new ModelView { Mesh = mesh });
        var sign = new RectNode("sign", solid.Node) { LocalScale = new Vector3(0.01f), LocalPosition = new Vector3(0, 0, 1) };
        sign.Add(new Canvas { Kind = CanvasKind.World, Camera = field });
        sign.Put(() => Icon("count", 0, 0, letters));
        commands = Painted().Commands.ToArray();
        Assert.Equal([mesh, null, null], commands.Take(3).Select(c => c.Model));
        // Depth counts from the eye at -10: the solid at 2 has 12, the sprite at 0 has 10.
        Assert.Equal([(0, 12f), (0, 10f), (0, 12f)], commands.Take(3).Select(c => (c.Camera, c.Depth)));
        Assert.Equal(9, commands.Length);
        Assert.Single(commands.Take(3).Select(c => c.DepthGroup).Distinct());
        Assert.Equal(Color.Black, Engine.View.List.Cameras[0].Background);
        Assert.True(sprite.Exists());
    }
}
