/*
 * Plays pointer input to buttons, toggles, sliders, scroll views and dropdowns on a canvas and
 * checks their state and what their listeners heard. Plate, Member and List build the controls,
 * and Play hands input to the engine. Listeners write into the shared list of lines, so its
 * content and order show who was told what and when. The screen measures 1080 by 1920 with y
 * pointing up, and a plate without a position is centered on (540, 960).
 */
namespace Awning.Tests;

public class ControlTests : Headless
{
    readonly RectNode canvas;
    readonly List<string> lines = [];

    /// <summary>
    /// xUnit makes a new instance for each test, so canvas and lines start fresh every time.
    /// </summary>
    public ControlTests()
    {
        canvas = Canvas.ForScreen().Rect;
        canvas.Add<HitTester>();
    }

    /// <summary>
    /// A bare rectangle has nothing the pointer could hit, so an EmptyGraphic is added. Without a
    /// parent the plate goes on the canvas.
    /// </summary>
    RectNode Plate(string name, Node? on = null, float width = 100, float height = 100, Vector2 at = default)
    {
        var rect = new RectNode(name, on ?? canvas) { Size = new Vector2(width, height), Anchored = at };
        rect.Add<EmptyGraphic>();
        return rect;
    }

    /// <summary>
    /// Writes down each state it is shown, so that steps passed through on the way can be checked,
    /// not just the last one.
    /// </summary>
    sealed class Look : Component, IControlLook
    {
        [NotSaved] public List<ControlState> Seen = [];
        public void Show(ControlState state) => Seen.Add(state);
    }

    [Fact]
    public void A_button_calls_all_its_listeners_and_none_when_switched_off()
    {
        // Lies around the button as its parent and must stay silent, both when the button takes
        // the click and when the button is switched off.
        var below = Plate("below", null, 500, 500).Add<Button>();
        below.Clicked.Add(() => lines.Add("below"));
        var button = Plate("button", below.Node).Add<Button>();
        var look = button.Node.Add<Look>();
        // Throws on purpose and comes first: the listeners after it must still be called, and the
        // error must turn up once in Errors.
        button.Clicked.Add(() => throw new InvalidOperationException("oh"));
        // Empties the list while it is being called. The call under way still reaches "last", but
        // later only "again" is left.
        button.Clicked.Add(b => { lines.Add(b.Node.Name); b.Clicked.Clear(); });
        button.Clicked.Add(() => lines.Add("last"));
        Play(i => i.Click(button.Node));
        Assert.Equal(["button", "last"], lines);
        Assert.Single(Errors);
        Assert.Equal([ControlState.Hovered, ControlState.Pressed, ControlState.Hovered], look.Seen);

        button.Clicked.Add(() => lines.Add("again"));
        button.Interactable = false;
        Play(i => i.Click(button.Node));
        Assert.Equal(2, lines.Count);
        button.Interactable = true;
        // Submitting presses the button without any pointer.
        Engine.Pointer.Submit(button.Node);
        Assert.Equal("again", lines[^1]);
    }

    /// <summary>Whoever sorts goods when a window comes up would buy what it offers.</summary>
    [Theory, InlineData(60, 1), InlineData(200, 0)]
    public void A_hand_that_carries_something_across_a_button_does_not_press_it(float way, int clicks)
    {
        // The plate reaches from 290 to 790, so drags from 440 to 500 and to 640 both end on the
        // button. Only the length of the way decides whether it is a click.
        var button = Plate("button", null, 500, 200).Add<Button>();
        button.Clicked.Add(() => lines.Add("click"));
        Play(i => i.Drag(new Vector2(440, 960), new Vector2(440 + way, 960), .2));
        Assert.Equal(clicks, lines.Count);
    }

    [Fact]
    public void Switched_off_and_on_below_a_resting_pointer_it_still_looks_touched()
    {
        var button = Plate("button").Add<Button>();
        Play(i => i.Press(540, 960));
        // The first round runs with the pointer held down. The release at its end leaves the
        // pointer resting on the button, which is the second round.
        foreach (var state in (ControlState[])[ControlState.Pressed, ControlState.Hovered])
        {
            Assert.Equal(state, button.State);
            button.Node.Active = false;
            button.Node.Active = true;
            Engine.Step();
            Assert.Equal(state, button.State);
            Play(i => i.Release());
        }
    }

    /// <summary>
    /// Sets the members 150 apart, counted by the children already there, so plates 100 high do not
    /// overlap. The listener is added last and does not hear the toggle being set up.
    /// </summary>
    Toggle Member(string name, ToggleGroup group, bool on = false)
    {
        var plate = Plate(name, group.Node, at: new Vector2(0, 150 * group.Node.ChildCount));
        var toggle = plate.Add(new Toggle { IsOn = on, Group = group });
        // The group is asked at the moment of the call, so a line also shows whom it already
        // counts as on.
        toggle.Changed.Add(now => lines.Add($"{name} {now} of {group.On?.Node.Name}"));
        return toggle;
    }

    [Fact]
    public void In_a_group_the_one_that_goes_off_speaks_first()
    {
        var group = Plate("tabs").Add<ToggleGroup>();
        // Both a and c ask to be on. The one that joined first keeps its place.
        var (a, b, c) = (Member("a", group, on: true), Member("b", group), Member("c", group, on: true));
        Assert.False(c.IsOn);
        // The second click hits the one that is on already. It stays on and nobody is told.
        Play(i => { i.Click(b.Node); i.Click(b.Node); });
        Assert.Equal(["a False of b", "b True of b"], lines);
        // Code cannot leave the group without a choice either: b stays on and no line is added.
        b.IsOn = false;
        b.IsOn = true;
        Assert.Equal(2, lines.Count);

        // Whoever goes off may send the player elsewhere: the first wish is then void.
        b.Changed.Add(on => { if (!on) c.IsOn = true; });
        // While b tells that it goes off, its listener turns c on. That puts a off again before a
        // has said it is on, so "a True" is never heard.
        a.IsOn = true;
        Assert.Equal(["b False of a", "a False of c", "c True of c"], lines[2..]);
        Assert.Same(c, group.On);
    }

    [Fact]
    public void A_copied_group_keeps_its_own_members()
    {
        var group = Plate("tabs").Add<ToggleGroup>();
        var (a, b) = (Member("a", group, on: true), Member("b", group));
        group.Node.Active = false;
        var copy = group.Node.Copy(canvas).Get<ToggleGroup>()!;
        // If the copied toggles still belonged to the first group, this would switch off a there
        // and leave the copy's own first member on.
        copy.Node.ChildAt(1).Get<Toggle>()!.IsOn = true;
        Assert.Equal(("b", false), (copy.On!.Node.Name, copy.Node.ChildAt(0).Get<Toggle>()!.IsOn));
        Assert.Equal((true, false), (a.IsOn, b.IsOn));
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_tells_changes_only()
    {
        var slider = Plate("slider", null, 400, 50).Add<Slider>();
        slider.Fill = new RectNode("fill", slider.Node)
        {
            AnchorMin = Vector2.Zero,
            AnchorMax = Vector2.One,
            Excess = Vector2.Zero,
        };
        slider.Changed.Add(v => lines.Add(v.ToString("0.00")));
        slider.Value = 0.5f;
        // Setting the same value again tells nobody, so "0.50" is heard once.
        slider.Value = 0.5f;
        Assert.Equal(200, slider.Fill.Width, 3);
        // Not a number is taken as 0, which is the "0.00" below.
        slider.Value = float.NaN;
        // The slider reaches from 340 to 740: pressing at 440 gives 100 / 400 = 0.25, and 900 lies
        // past the end and gives 1.
        Play(i => i.Drag(new Vector2(440, 960), new Vector2(900, 960), 0));
        Assert.Equal(["0.50", "0.00", "0.25", "1.00"], lines);
    }

    (ScrollView View, RectNode Content) List(float length)
    {
        var view = Plate("view", null, 500, 500).Add<ScrollView>();
        // Hung by its top edge, so Anchored.Y is 0 at the start and grows as the list scrolls. It
        // ends at the length less the view's 500.
        var content = new RectNode("content", view.Node)
        {
            Size = new Vector2(500, length),
            Pivot = new Vector2(0.5f, 1),
            Anchor = new Vector2(0.5f, 1),
        };
        view.Content = content;
        // Each line holds the vertical position, 1 at the start and 0 at the end, and whether the
        // list was moving when it was told.
        view.Changed.Add(at => lines.Add($"{at.Y:0.00} {view.Velocity.Y != 0}"));
        Engine.Step();
        return (view, content);
    }

    [Fact]
    public void The_wheel_scrolls_until_rest_and_code_is_heard_too()
    {
        var (view, content) = List(5000);
        Play(i => { i.MoveTo(540, 960); i.Turn(-1); });
        Engine.StepFor(5);
        Assert.InRange(content.Anchored.Y, 300, 400);
        Assert.Equal(Vector2.Zero, view.Velocity);
        Assert.All(lines, l => Assert.EndsWith("True", l));
        // Five seconds are 300 frames at 60 a second. Fewer than 290 lines mean that the view
        // falls silent once it rests.
        Assert.InRange(lines.Count, 30, 290);
        lines.Clear();
        view.Vertical = false;
        // 4900 is past the end at 5000 - 500 = 4500. The view leaves it there while it may not
        // scroll vertically, and brings it back once it may.
        content.Anchored = new Vector2(0, 4900);
        Engine.StepFor(1);
        Assert.Equal(4900, content.Anchored.Y);
        view.Vertical = true;
        Engine.StepFor(2);
        Assert.Equal(4500, content.Anchored.Y, 1);
        view.Position = new Vector2(0, 0.5f);
        Assert.Equal(2250, content.Anchored.Y, 1);
        Engine.StepFor(1);
        // A position set by code is told as well, with no velocity.
        Assert.Equal("0.50 False", lines[^1]);
        view.Position = Vector2.UnitY;
        Assert.Equal(0, content.Anchored.Y, 1);
    }

    [Fact]
    public void A_drag_on_a_button_scrolls_the_list_and_the_throw_ends_at_the_edge()
    {
        var (view, content) = List(2000);
        var button = Plate("button", content, 500, 200).Add<Button>();
        button.Clicked.Add(() => lines.Add("click"));
        Play(i => i.Drag(new Vector2(540, 800), new Vector2(540, 1000), 0.2));
        Assert.DoesNotContain("click", lines);
        Assert.InRange(content.Anchored.Y, 150, 400);
        // The drag covers 200 in 0.2 seconds, about 1000 a second, so the list must still be fast
        // when let go.
        Assert.True(view.Velocity.Y > 500);
        Engine.StepFor(0.1);
        Assert.InRange(content.Anchored.Y, 250, 500);
        // Pressing catches the gliding list, and it must not creep on while the pointer is held.
        Play(i => i.Press(540, 1000));
        var caught = content.Anchored.Y;
        Engine.StepFor(0.5);
        Assert.Equal(caught, content.Anchored.Y);
        Play(i => i.Release());

        var highest = 0f;
        // Fast enough to shoot past the end at 2000 - 500 = 1500. The list may overshoot by up to
        // 200 and must then settle back.
        view.Velocity = new Vector2(0, 9000);
        for (var i = 0; i < 300; i++)
        {
            Engine.Step();
            highest = MathF.Max(highest, content.Anchored.Y);
        }
        Assert.Equal(1500, content.Anchored.Y, 1);
        Assert.InRange(highest, 1501, 1700);
    }

    [Fact]
    public void A_gliding_list_makes_no_garbage()
    {
        var (view, _) = List(50000);
        // The listener that List adds builds a string for each change, which would count as
        // garbage here.
        view.Changed.Clear();
        var told = 0;
        view.Changed.Add((Vector2 _) => told++);
        void Glide()
        {
            view.Velocity = new Vector2(0, 3000);
            Engine.StepFor(1);
        }
        // The first glide gets one-time costs out of the way and shows one change a frame. At
        // 50000 long, neither glide reaches the end.
        Glide();
        Assert.Equal(60, told);
        Assert.Equal(0, Garbage.Of(Glide));
    }

    [Fact]
    public void A_short_list_comes_back_to_its_start()
    {
        var (view, content) = List(200);
        Assert.Equal(Vector2.UnitY, view.Position);
        Play(i => { i.Press(540, 1100); i.MoveTo(540, 1000); i.MoveTo(540, 900); });
        // The pointer went down by 200, but a list with nothing to scroll gives way by less than
        // half of that.
        Assert.InRange(content.Anchored.Y, -99, -20);
        Play(i => i.Release());
        Engine.StepFor(2);
        Assert.Equal(0, content.Anchored.Y, 2);
    }

    [Fact]
    public void A_dropdown_opens_its_list_and_takes_the_choice()
    {
        var drop = Plate("drop", null, 300, 80).Add<Dropdown>();
        drop.Caption = new RectNode("caption", drop.Node).Add<Label>();
        drop.List = new RectNode("list", drop.Node)
        {
            Size = new Vector2(300, 80),
            Pivot = new Vector2(0.5f, 1),
            Anchored = new Vector2(0, -40),
        };
        // The entry is a pattern that stays in the list as its first child. The options are shown
        // by copies of it.
        drop.Entry = Plate("entry", drop.List, 300, 80);
        drop.Entry.Add<Button>();
        // The text lets presses through to the button of its entry.
        new RectNode("text", drop.Entry).Add(new Label { TakesHits = false });
        drop.Options = ["red", "green", "blue"];
        drop.Changed.Add(i => lines.Add($"{i}"));
        Play(i => i.Click(drop.Node));
        // The pattern and three copies make four children, and three rows of 80 make the height of
        // 240.
        Assert.Equal((true, 4, 240f), (drop.IsOpen, drop.List.ChildCount, drop.List.Height));
        // Child 0 is the pattern, so child 3 is the option with index 2.
        Play(i => i.Click(drop.List.ChildAt(3)));
        Assert.Equal((false, 2, "blue", 1), (drop.IsOpen, drop.Index, drop.Caption.Text, drop.List.ChildCount));
        // A click outside closes the list without a choice, so no line is added.
        Play(i => { i.Click(drop.Node); i.Click(100, 100); });
        Assert.False(drop.IsOpen);
        // Index 2 no longer exists among one option, so the choice falls back to 0 and that is
        // told.
        drop.Options = ["only"];
        Assert.Equal(["2", "0"], lines);
        Assert.Equal("only", drop.Caption.Text);
    }
}
