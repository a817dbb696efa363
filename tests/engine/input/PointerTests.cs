namespace Awning.Tests;

public class PointerTests : Headless
{
    /// <summary>Writes down what it is told, for the kinds of events it shall handle.</summary>
    abstract class Diary : Component
    {
        [NotSaved] public List<string> Lines = null!;
        protected void Write(string what) => Lines.Add($"{Node.Name} {what}");
    }

    sealed class Pressable : Diary, IPressHandler
    {
        public void OnPress(PointerEvent e) => Write("press");
        public void OnRelease(PointerEvent e) => Write("release");
    }

    sealed class Clickable : Diary, IClickHandler { public void OnClick(PointerEvent e) => Write("click"); }
    sealed class Droppable : Diary, IDropHandler { public void OnDrop(PointerEvent e) => Write("drop"); }
    sealed class Scrollable : Diary, IScrollHandler { public void OnScroll(PointerEvent e) => Write($"scroll {e.Wheel}"); }

    sealed class Hoverable : Diary, IHoverHandler
    {
        public void OnEnter(PointerEvent e) => Write("enter");
        public void OnExit(PointerEvent e) => Write("exit");
    }

    sealed class Draggable : Diary, IDragHandler
    {
        public void OnDragBegin(PointerEvent e) => Write("begin");
        public void OnDrag(PointerEvent e) => Write($"drag {e.Movement.X:0}");
        public void OnDragEnd(PointerEvent e) => Write("end");
    }

    sealed class Quiet : Component, IHoverHandler, IDragHandler
    {
        public static int Drags;
        public void OnDrag(PointerEvent e) => Drags++;
    }

    sealed class Selectable : Diary, ISelectHandler
    {
        public void OnSelect() => Write("select");
        public void OnDeselect() => Write($"deselect after {frames}");
        public void WhileSelected() => frames++;
        int frames;
    }

    sealed class Touchable : Diary, IModelHandler
    {
        public void OnModelPress(PointerEvent e) => Write("model press");
        public void OnModelRelease(PointerEvent e) => Write("model release");
    }

    readonly List<string> lines = [];
    readonly RectNode canvas;

    public PointerTests()
    {
        canvas = Canvas.ForScreen().Rect;
        canvas.Add<HitTester>();
    }

    /// <summary>A plate at a point of the screen, with these handlers.</summary>
    RectNode Plate(string name, float x, float y, float size = 100, Node? on = null, params Diary[] handlers)
    {
        var rect = new RectNode(name, on ?? canvas) { Size = new Vector2(size) };
        rect.Position = canvas.ToWorld(new Vector3(x - 540, y - 960, 0));
        rect.Add<EmptyGraphic>();
        foreach (var handler in handlers)
        {
            handler.Lines = lines;
            rect.Add(handler);
        }
        return rect;
    }

    string Told(Action<Input> script)
    {
        lines.Clear();
        Play(script);
        Engine.Step();
        return string.Join(", ", lines);
    }

    [Fact]
    public void A_click_is_told_in_its_promised_order()
    {
        var button = Plate("a", 300, 300, 100, null, new Clickable(), new Selectable(), new Hoverable(), new Pressable());
        Plate("label", 300, 300, 50, button);
        Assert.Equal("a enter, a press, a select, a release, a click", Told(i => i.Click(300, 300)));
        Assert.Equal("a press, a release, a click", Told(i => i.Click(300, 330)));
        Assert.Equal("a exit, a deselect after 6", Told(i => i.Click(600, 600)));
        Assert.Equal("a enter, a press, a select, a exit, a release", Told(i => i.Drag(new(300, 300), new(600, 600), 0.1)));
        Assert.Equal("a enter, a press, a release, a exit", Told(i =>
        {
            i.Press(300, 300);
            i.Push(new InputEvent(InputKind.PointerReleased, Engine.Screen.ToWindow(new(600, 300))));
        }));
        Assert.Empty(Errors);
    }

    sealed class Once : Diary, IClickHandler
    {
        public void OnClick(PointerEvent e)
        {
            Write("once");
            Remove();
        }
    }

    sealed class Farewell : Component
    {
        [NotSaved] public Action Call = null!;
        protected override void OnDestroyed() => Call();
    }

    [Fact]
    public void What_goes_during_an_event_costs_nobody_else_anything()
    {
        Plate("a", 300, 300, 100, null, new Once(), new Clickable());
        Assert.Equal("a once, a click", Told(i => i.Click(300, 300)));

        // A window that asks at its end what lies under the pointer finds the one below.
        var window = Plate("window", 300, 300, 200);
        Plate("part", 300, 300, 100, window);
        Engine.Step();
        var seen = new List<string?>();
        void Look() => seen.Add(Engine.Pointer.HitAt(new Vector2(300, 300))?.Name);
        window.ChildAt(0).Add(new Farewell { Call = Look });
        window.Add(new Farewell { Call = Look });
        window.DestroyNow();
        Assert.Equal(["a", "a"], seen);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_drag_is_taken_over_and_a_click_comes_before_its_end()
    {
        var list = Plate("list", 500, 500, 800, null, new Draggable(), new Scrollable());
        Plate("button", 300, 300, 100, list, new Pressable(), new Clickable());
        Plate("both", 600, 300, 100, list, new Clickable(), new Draggable(), new Droppable());
        Assert.Equal("button press, button release, button click", Told(i => i.Drag(new(300, 300), new(309, 300), 0)));
        Assert.Equal("button press, list begin, button release, list drag 10, list end",
            Told(i => i.Drag(new(300, 300), new(310, 300), 0)));
        Assert.Equal("both begin, both drag 20, both click, both end", Told(i => i.Drag(new(600, 300), new(620, 300), 0)));
        Assert.Equal("both begin, both drag -300, both end", Told(i => i.Drag(new(600, 300), new(300, 300), 0)));
        Assert.Equal("list begin, list drag 300, both drop, list end", Told(i => i.Drag(new(300, 500), new(600, 300), 0)));
        Assert.Equal("list scroll -2", Told(i => i.Turn(-2)));
    }

    [Fact]
    public void A_lost_focus_lets_go_without_click_or_drop()
    {
        Plate("a", 300, 300, 300, null, new Pressable(), new Clickable(), new Draggable(), new Droppable());
        Assert.Equal("a press, a begin, a drag 50, a release, a end", Told(i =>
        {
            i.Press(300, 300);
            i.MoveTo(350, 300);
            i.Push(new InputEvent(InputKind.FocusLost));
            i.Release();
        }));
    }

    [Fact]
    public void A_click_that_closes_its_window_still_covers_what_lies_behind()
    {
        var button = Plate("button", 300, 300).Add<Button>();
        button.Clicked.Add(button.Node.DestroyNow);
        var at = new Vector2(300, 300);
        var seen = new List<(int, bool)>();
        Engine.Input.Click(300, 300);
        for (var i = 0; i < 3; i++)
        {
            Engine.Step();
            seen.Add((Engine.Input.Touches.Length, Engine.Pointer.IsOverInterface(at)));
        }
        Assert.Equal([(1, true), (1, true), (0, false)], seen);
    }

    [Fact]
    public void A_branch_can_cover_what_lies_behind_without_an_answer()
    {
        Plate("behind", 300, 300, 100, null, new Clickable());
        var branch = new RectNode("branch", canvas);
        Plate("part", 300, 300, 100, branch, new Pressable(), new Clickable(), new Hoverable());
        var group = branch.Add(new CanvasGroup { Interactable = false });
        Assert.Equal("", Told(i => i.Click(300, 300)));
        Assert.True(Engine.Pointer.IsOverInterface(new Vector2(300, 300)));
        group.Enabled = false;
        Assert.Contains("part click", Told(i => i.Click(300, 300)));
    }

    [Fact]
    public void Only_branches_with_a_tester_are_touched_and_a_lock_covers_all()
    {
        var at = new Vector2(300, 300);
        var other = new RectNode("other").Add(new Canvas { Kind = CanvasKind.Overlay });
        var child = new RectNode("child", other.Node) { Size = new Vector2(4000) };
        child.Add<EmptyGraphic>();
        Assert.False(Engine.Pointer.IsOverInterface(at));
        var tester = child.Add<HitTester>();
        var pointer = Engine.Pointer;
        Assert.Equal((true, true, false),
            (pointer.IsOverInterface(at), pointer.IsOver(other, at), pointer.IsOver(canvas.Get<Canvas>()!, at)));
        tester.Enabled = false;
        Assert.False(Engine.Pointer.IsOverInterface(at));

        Plate("a", 300, 300, 100, null, new Pressable(), new Clickable());
        Assert.Equal("a press, a release", Told(i =>
        {
            i.Press(300, 300);
            Engine.Step();
            using var hold = Engine.Pointer.Lock();
            Engine.Step();
            i.Release();
        }));
        var first = Engine.Pointer.Lock();
        using (Engine.Pointer.Lock()) { }
        Assert.Equal("", Told(i => i.Click(300, 300)));
        Assert.True(Engine.Pointer.IsOverInterface(new Vector2(900, 900)));
        first.Dispose();
        first.Dispose();
        Assert.Equal("a press, a release, a click", Told(i => i.Click(300, 300)));
    }

    [Fact]
    public void Models_are_touched_through_the_camera_that_shows_them_also_beneath_windows()
    {
        var eye = new Node("eye") { LocalPosition = new Vector3(0, 0, -20) }.Add(new Camera { Layers = 1 << 30 });
        var model = new Node("model") { Layer = 30 };
        model.Add<BoxCollider>();
        model.Add(new Touchable { Lines = lines });
        var hidden = new Node("hidden") { Layer = 7, LocalPosition = new Vector3(0, 0, -5) };
        hidden.Add<BoxCollider>();
        hidden.Add(new Touchable { Lines = lines });
        Plate("window", 540, 960, 500);
        Assert.Equal("model model press, model model release", Told(i => i.Click(540, 960)));
        Assert.Equal("model model press", Told(i => i.Drag(new(540, 960), new(900, 960), 0)));
        eye.Enabled = false;
        Assert.Equal("", Told(i => i.Click(540, 960)));
    }

    [Fact]
    public void A_resting_or_moving_pointer_allocates_nothing()
    {
        for (var i = 0; i < 100; i++) Plate("p", i * 10, i * 10, 100).Add<Quiet>();
        Engine.Input.Press(500, 500);
        void Frames()
        {
            for (var i = 0; i < 100; i++)
            {
                if (i >= 50) Engine.Input.Push(new InputEvent(InputKind.PointerMoved, new Vector2(500, 500 + i % 2)));
                Engine.Step();
            }
        }
        Frames();
        Assert.Equal(0, Garbage.Of(Frames));
        var told = Quiet.Drags;
        Frames();
        Assert.InRange(Quiet.Drags - told, 49, 50);
    }
}
