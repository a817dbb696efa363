/*
 * Tests the helpers that put behaviour on nodes: click, drag and long press listeners, late
 * sprites, counting labels, gray looks, screen corners, arrow keys and delayed destruction. Most
 * tests put a plate on Screen, send pointer or key input, step the engine and compare the words in
 * calls with the expected ones in order. How far the engine is stepped between two inputs is often
 * the very thing tested, so a changed duration can change what a test proves.
 */
using Varnlake.Tests.Core;
using Varnlake.Tests.Resources;

namespace Varnlake.Tests.UI;

public sealed class HelperTests : InterfaceTest
{
    readonly List<string> calls = [];

    [Fact]
    public void A_node_has_one_handler_of_a_kind_and_a_button_many()
    {
        // A second AddClick on a plain node replaces the first, while down and up are kinds of
        // their own and stay. The overload hands its extra arguments to the handler, so "second"
        // and 2 give "second2".
        var plate = Plate("plate", Screen);
        plate.AddClick(() => calls.Add("first"));
        plate.AddClick((text, number) => calls.Add(text + number), "second", 2);
        plate.AddDown(() => calls.Add("down"));
        plate.AddUp(() => calls.Add("up"));
        Click(plate);
        Assert.Equal(["down", "up", "second2"], calls);

        calls.Clear();
        // The step lets the old plate go before the button is put on the same screen.
        plate.Destroy();
        Engine.Step();
        var button = Plate("button", Screen).Add<Button>();
        // The global event follows each handler of the button and carries the button as its first
        // argument. Two handlers thus send it twice for one click, so a listener counts handlers,
        // not clicks.
        MsgDispatcher.AddEventListener("GF_UIButtonClick", args => calls.Add($"sent {ReferenceEquals(args![0], button)}"));
        button.AddClick(() => calls.Add("first"));
        button.AddClick(() => calls.Add("second"));
        Click(button.Node);
        Assert.Equal(["first", "sent True", "second", "sent True"], calls);
    }

    [Fact]
    public void The_second_half_of_a_double_click_does_not_hit_what_has_come_up()
    {
        // The handler of the first plate brings up the next one, as a window does that opens on a
        // click. A click on it right away is dropped, and after half a second it counts.
        var (first, next) = (Plate("first", Screen), Plate("next", Screen));
        next.Active = false;
        first.Add<Button>().AddClick(() =>
        {
            calls.Add("first");
            next.Active = true;
        });
        next.Add<Button>().AddClick(() => calls.Add("next"));
        Click(first);
        Click(next);
        Assert.Equal(["first"], calls);
        Engine.StepFor(.5);
        Click(next);
        Assert.Equal(["first", "next"], calls);
    }

    [Fact]
    public void A_dragged_thing_is_not_clicked()
    {
        var plate = Plate("plate", Screen);
        var listener = DragEventListener.Get(plate);
        (listener.onBeginDrag, listener.onClick) = (_ => calls.Add("begin"), _ => calls.Add("click"));
        plate.AddDragEnd(() => calls.Add("end"));
        var middle = plate.ToScreen(Vector2.Zero);
        // Press, a move of 30 and release give "begin" and "end" but no click. The "click" in the
        // list comes from the separate Click after them.
        PointerTo(InputKind.PointerPressed, middle);
        PointerTo(InputKind.PointerMoved, middle + new Vector2(30, 0));
        PointerTo(InputKind.PointerReleased, middle + new Vector2(30, 0));
        Click(plate);
        Assert.Equal(["begin", "end", "click"], calls);

        // Hidden under the finger it never hears of the end.
        PointerTo(InputKind.PointerPressed, middle);
        // This drag has begun when the plate is hidden, so the list gains a "begin" without an
        // "end". The click afterwards still counts, which shows that the broken drag does not
        // linger.
        PointerTo(InputKind.PointerMoved, middle + new Vector2(30, 0));
        plate.Active = false;
        PointerTo(InputKind.PointerReleased, middle + new Vector2(30, 0));
        plate.Active = true;
        Click(plate);
        Assert.Equal(["begin", "end", "click", "begin", "click"], calls);
    }

    [Fact]
    public void A_long_press_is_told_once_and_is_no_click()
    {
        var plate = Plate("plate", Screen);
        // This trigger tells both kinds and decides by time: a short press is a click, a long one
        // is told while the finger is still down.
        var trigger = plate.Add<LongPressOrClickEventTrigger>();
        trigger.onLongPress += () => calls.Add("long");
        trigger.onClick += () => calls.Add("click");
        var middle = plate.ToScreen(Vector2.Zero);
        Click(plate);
        Engine.StepFor(1);
        PointerTo(InputKind.PointerPressed, middle);
        // Held for 0.7 seconds the press is not yet long; a second later it has been told, once.
        // The release then adds no click.
        Engine.StepFor(0.7, 0.1);
        Assert.Equal(["click"], calls);
        Engine.StepFor(1);
        PointerTo(InputKind.PointerReleased, middle);
        Assert.Equal(["click", "long"], calls);

        PointerTo(InputKind.PointerPressed, middle);
        // Hiding the plate under the finger must end the press, or the trigger would go on
        // counting and tell a long press once the plate is back.
        plate.Active = false;
        PointerTo(InputKind.PointerReleased, middle);
        plate.Active = true;
        Engine.StepFor(1);
        Assert.Equal(["click", "long"], calls);
    }

    [Fact]
    public void A_long_press_leaves_clicks_to_its_button_and_drags_to_its_list()
    {
        var button = Plate("button", Screen);
        button.Add<Button>().Clicked.Add(_ => calls.Add("click"));
        button.Add(new ScrollView { Content = new RectNode("content", button) { Size = new Vector2(200, 1000) } });
        // The plate lies inside the button, and its trigger takes long presses only. A click on
        // the plate must therefore get through to the button.
        var plate = Plate("plate", button);
        plate.Add<LongPressEventTrigger>().onLongPress += () => calls.Add("long");
        Click(plate);
        Engine.StepFor(1);
        Assert.Equal(["click"], calls);

        var at = plate.ToScreen(Vector2.Zero);
        PointerTo(InputKind.PointerPressed, at);
        // Two small moves, to 6 and then to 12, make a drag that belongs to the scroll view.
        // Holding on for a second after that must not become a long press.
        PointerTo(InputKind.PointerMoved, at + new Vector2(0, 6));
        PointerTo(InputKind.PointerMoved, at + new Vector2(0, 12));
        Engine.StepFor(1);
        Assert.Equal(["click"], calls);
        PointerTo(InputKind.PointerReleased, at);
        // The same hold without a move is told within a second, so it was the drag that kept the
        // one before silent.
        PointerTo(InputKind.PointerPressed, at);
        Engine.StepFor(1);
        Assert.Equal("long", calls[^1]);
    }

    [Fact]
    public void Pictures_come_late_and_only_to_those_who_are_still_there()
    {
        Sprite Cut(string name) => new(name, new Texture(name, 4, 4), Box.At(0, 0, 4, 4), Vector2.Zero);
        // The first atlas serves calls that name none, and its "Default" stands in for a missing
        // sprite. The second has no such sprite, so a wrong name there leaves the image empty and
        // writes a line to the log.
        new Package()
            .Add("uiatlas/publickicon.spriteatlas.engine3d", new SpriteAtlas("PublickIcon", [Cut("Default"), Cut("coin")]))
            .Add("uiatlas/home.spriteatlas.engine3d", new SpriteAtlas("home", [Cut("door")]))
            .Open(Engine);
        var (known, unknown, other, gone) = (NewImage(), NewImage(), NewImage(), NewImage());
        known.SetSprite("coin", autoSetSize: true);
        unknown.SetSprite("nothing");
        other.SetSprite("nothing", "home");
        gone.SetSprite("coin");
        // The image is destroyed between asking and the arrival of the atlas. The late sprite must
        // pass it by without a complaint in the log.
        gone.Node.DestroyNow();
        Engine.StepFor(0.2);
        Assert.Equal(("coin", "Default", null), (known.Sprite?.Name, unknown.Sprite?.Name, other.Sprite?.Name));
        // With autoSetSize the node takes on the size of the sprite, 4 by 4.
        Assert.Equal(new Vector2(4), known.Rect.Size);
        Assert.False(Lines.Have("destroyed"));
        Assert.True(Lines.Have("The atlas 'home' has no sprite 'nothing'."));

        Image NewImage() => Plate("image", Screen).Get<Image>()!;
    }

    [Fact]
    public void A_number_that_is_hidden_on_its_way_stays_hidden()
    {
        var label = new RectNode("count", Screen).Add(new Label());
        // The label is hidden at 0.1 of 0.2 seconds, half way. The count still runs to 10, but its
        // updates must not bring the label back.
        label.CountTo(0, 10, 0.2);
        Engine.StepFor(0.1);
        label.Node.SetVisible(false);
        Engine.StepFor(1);
        Assert.Equal(("10", false), (label.Text, label.Node.IsVisible()));
    }

    [Fact]
    public void A_gray_branch_has_no_edges_and_gets_its_looks_back()
    {
        // SetGray takes its material from the built-in bundle, so that has to be open first. The
        // loaded material goes by its path, which is what the names below are compared with.
        OpenBuiltIn(new BundleWriter("built in").Add(new Material("UIGray", "gray"), "Materials/UIGray").ToBytes());
        var plate = Plate("plate", Screen);
        var text = new RectNode("text", plate).Add(new Label("On"));
        var edge = text.Node.Add<Outline>();
        plate.SetGray();
        Assert.Equal(
            ("Materials/UIGray", "Materials/UIGray", false),
            (plate.Get<Image>()!.Material?.Name, text.Material?.Name, edge.Enabled));
        // Undoing it restores what was there before: no material of their own on image and text,
        // and the outline switched on again.
        plate.SetGray(false);
        Assert.Equal((null, null, true), (plate.Get<Image>()!.Material, text.Material, edge.Enabled));
    }

    [Fact]
    public void Corners_on_the_screen_are_counted_from_the_pivot()
    {
        var plate = Plate("plate", Screen);
        // The plate is 200 by 100 around (540, 960), which gives x from 440 to 640 and y from 910
        // to 1010. The order is left before right, and on each side the larger y first.
        Vector2[] around = [new(440, 1010), new(440, 910), new(640, 1010), new(640, 910)];
        Assert.Equal(around, Corners());
        // With the pivot in a corner of the plate the expected points stay the same: 100 and 50 to
        // either side of the pivot, not of the plate's middle.
        plate.Pivot = Vector2.Zero;
        plate.Anchored = Vector2.Zero;
        Assert.Equal(around, Corners());

        // Rounded, because the way through the camera may leave small fractions that an exact
        // comparison would not forgive.
        IEnumerable<Vector2> Corners() =>
            plate.GetRect4ScreenPointPoint(Screen.GetBelow<Camera>()!).Select(point => Vector2.Round(point));
    }

    [Fact]
    public void Arrow_keys_are_told_to_what_is_selected()
    {
        var plate = Plate("plate", Screen);
        EventListener.Get(plate).onMove += direction => calls.Add($"{direction.X} {direction.Y}");
        // Nothing is selected yet, so this key is told to nobody. The click selects the plate, and
        // only Up arrives, as (0, 1).
        Engine.Input.Type(Key.Left);
        Engine.Step();
        Click(plate);
        Engine.Input.Type(Key.Up);
        Engine.Step();
        Assert.Equal(["0 1"], calls);
    }

    [Fact]
    public void A_component_can_go_without_its_node()
    {
        var (now, later) = (Plate("now", Screen), Plate("later", Screen));
        GlobalEngineEngineAPI.Destroy(now.Get<Image>());
        // The delay is one second: at 0.9 the image is still there, at 1.1 it is gone. Without a
        // delay it goes at once, and the node remains.
        GlobalEngineEngineAPI.Destroy(later.Get<Image>(), 1);
        Engine.StepFor(0.9);
        Assert.Equal((true, false, false), (now.Exists(), now.Get<Image>().Exists(), later.Get<Image>() == null));
        Engine.StepFor(0.2);
        Assert.Null(later.Get<Image>());
    }
}
