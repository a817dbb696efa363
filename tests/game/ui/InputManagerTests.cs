/*
 * Tests how InputManager turns raw input into touches, clicks, pinches and keys. The constructor
 * adds listeners that write a word into told, and Told compares the whole list in order and
 * empties it, so a missing or an extra event fails alike. Input takes two ways: events pushed into
 * the engine and handled by a step, or lists of fingers handed straight to Take, one list for each
 * frame.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.UI;

public sealed class InputManagerTests : GameTest
{
    readonly List<string> told = [];

    public InputManagerTests()
    {
        InputManager.AddTouchBeginListener((x, y) => told.Add($"begin {x},{y}"));
        InputManager.AddTouchMoveListener((x, y) => told.Add($"move {x},{y}"));
        InputManager.AddTouchHoldListener((_, _) => told.Add("hold"));
        InputManager.AddTouchEndListener((_, _) => told.Add("end"));
        InputManager.AddClickListener((_, _) => told.Add("click"));
        // Writes the number of fingers and the id of the last one, so "2 move 1" means two
        // fingers, the last with id 1.
        InputManager.AddMulTouchMoveListener((count, touches) => told.Add($"{count} move {touches[^1].id}"));
        InputManager.AddMulTouchHoldListener((count, _) => told.Add($"{count} hold"));
        InputManager.AddMulTouchEndListener(() => told.Add("all end"));
        InputManager.AddScaleListener(value => told.Add($"scale {value:0.##}"));
        InputManager.AddKeyDownListener(key => told.Add($"{key} down"));
        InputManager.AddKeyUpListener(key => told.Add($"{key} up"));
        InputManager.AddKeyHoldListener(keys => told.Add($"{keys.Count} held"));
    }

    /// <summary>
    /// Tests speak in screen coordinates but the engine takes window ones, hence the conversion.
    /// The step makes each call a frame of its own.
    /// </summary>
    void Mouse(InputKind what, float x, float y)
    {
        Engine.Input.Push(new InputEvent(what, Engine.Screen.ToWindow(new Vector2(x, y))));
        Engine.Step();
    }

    void Told(params string[] expected)
    {
        Assert.Equal(expected, told);
        told.Clear();
    }

    [Theory]
    [InlineData(49, true)]
    [InlineData(50, false)]
    public void The_mouse_clicks_when_it_is_let_go_near_the_press(float away, bool clicks)
    {
        // Only the distance between press and release decides: the pointer goes 300 away in
        // between, and coming back to within 49 still clicks, while 50 does not. The step without
        // input gives the "hold". With the mouse the click is told before the end.
        Mouse(InputKind.PointerPressed, 100, 200);
        Mouse(InputKind.PointerMoved, 400, 200);
        Engine.Step();
        Mouse(InputKind.PointerReleased, 100 + away, 200);
        Engine.Step();
        Told(["begin 100,200", "move 400,200", "hold", .. clicks ? ["click"] : Array.Empty<string>(), "end"]);
    }

    [Fact]
    public void A_lost_focus_ends_a_drag_without_a_click()
    {
        // The pointer has not moved, so letting go here would be a click. Losing the focus gives
        // the end alone.
        Mouse(InputKind.PointerPressed, 100, 200);
        Engine.Input.Push(new InputEvent(InputKind.FocusLost));
        Engine.Step();
        Told("begin 100,200", "end");
    }

    [Fact]
    public void To_a_finger_a_lost_focus_is_neither_an_end_nor_a_click()
    {
        Mouse(InputKind.PointerPressed, 100, 200);
        told.Clear();
        Engine.Input.Push(new InputEvent(InputKind.FocusLost));
        Engine.Step();
        // Drops what the step told by way of the mouse, so that the check below covers only
        // GetTouchInput, called by hand.
        told.Clear();
        InputManager.Instance.GetTouchInput();
        Told();
    }

    static Touch Finger(float x, TouchPhase phase) => new(new Vector2(x, 0), default, phase);

    [Fact]
    public void Fingers_tap_pinch_and_let_go()
    {
        var manager = InputManager.Instance;
        // With a finger the end comes before the click, the other way round than with the mouse.
        manager.Take([Finger(10, TouchPhase.Began)]);
        manager.Take([Finger(10, TouchPhase.Ended)]);
        manager.Take([]);
        Told("begin 10,0", "end", "click", "all end");

        // A second finger ends nothing, and the one that stays goes on without a new beginning.
        manager.Take([Finger(10, TouchPhase.Began)]);
        // The fingers are 100 apart here and 200 in the next frame, which is told as scale 2. When
        // the second one lifts, neither "end" nor "all end" is told, and the first moves on to 20
        // without another "begin".
        manager.Take([Finger(10, TouchPhase.Stationary), Finger(110, TouchPhase.Began)]);
        manager.Take([Finger(10, TouchPhase.Stationary), Finger(210, TouchPhase.Moved)]);
        manager.Take([Finger(10, TouchPhase.Moved), Finger(210, TouchPhase.Ended)]);
        manager.Take([Finger(20, TouchPhase.Moved)]);
        Told("begin 10,0", "2 hold", "2 move 1", "scale 2", "move 20,0");
    }

    [Fact]
    public void A_held_key_goes_down_once()
    {
        // A key press tells "down" and then "held", its repeat tells only "held", and the release
        // only "up". That makes two "1 held" for three events in a single step.
        Engine.Input.Push(new InputEvent(InputKind.KeyDown, Key: Key.A));
        Engine.Input.Push(new InputEvent(InputKind.KeyDown, Key: Key.A, Repeat: true));
        Engine.Input.Push(new InputEvent(InputKind.KeyUp, Key: Key.A));
        Engine.Step();
        Told("A down", "1 held", "1 held", "A up");
    }

    [Fact]
    public void A_listener_that_fails_leaves_no_key_down()
    {
        void Fail(Key key) => throw new InvalidOperationException();
        // Added after the recording listener, so "A up" is written before this one throws. The key
        // must still be forgotten: otherwise the next press would pass for a held key and tell no
        // second "A down".
        InputManager.AddKeyUpListener(Fail);
        foreach (var kind in (InputKind[])[InputKind.KeyDown, InputKind.KeyUp, InputKind.KeyDown])
            Engine.Input.Push(new InputEvent(kind, Key: Key.A));
        Engine.Step();
        Told("A down", "1 held", "A up", "A down", "1 held");
    }

    [Fact]
    public void After_the_end_of_the_framework_nobody_is_told()
    {
        // The listeners are not removed here, so the silence afterwards comes from the shutdown
        // alone.
        GameFrameEntry.Shutdown();
        Mouse(InputKind.PointerPressed, 1, 2);
        Mouse(InputKind.PointerReleased, 1, 2);
        Told();
    }
}
