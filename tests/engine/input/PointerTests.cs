namespace Awning.Tests;

public class PointerTests : Headless
{
    sealed class Plate : Graphic
    {
        protected override void Build(UiMesh into) { }
    }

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
    sealed class Submittable : Diary, ISubmitHandler { public void OnSubmit() => Write("submit"); }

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

    sealed class Selectable : Diary, ISelectHandler
    {
        public void OnSelect() => Write("select");
        public void OnDeselect() => Write("deselect");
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
        rect.Add<Plate>();
        foreach (var handler in handlers)
        {
            handler.Lines = lines;
            rect.Add(handler);
        }
        return rect;
    }

    string Play(Action<Input> script)
    {
        lines.Clear();
        script(Engine.Input);
        while (Engine.Input.IsPlaying) Engine.Step(0.02);
        Engine.Step(0.02);
        return string.Join(", ", lines);
    }

    [Fact]
    public void A_click_is_told_in_its_promised_order()
    {
        var button = Plate("a", 300, 300, 100, null, new Clickable(), new Selectable(), new Hoverable(), new Pressable());
        Plate("label", 300, 300, 50, button);
        Assert.Equal("a enter, a press, a select, a release, a click", Play(i => i.Click(300, 300)));
        Assert.Equal("a press, a release, a click", Play(i => i.Click(300, 330)));
        Assert.Equal("a exit, a deselect", Play(i => i.Click(600, 600)));
        Assert.Equal("a enter, a press, a select, a release, a exit", Play(i => i.Drag(new(300, 300), new(600, 600), 0.1)));
    }
}
