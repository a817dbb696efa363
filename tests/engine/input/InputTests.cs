/*
 * Pushes window, pointer and key events into the engine's input and checks what the game gets to
 * see of them. Events wait in a queue until Engine.Step takes them in, so what is pushed between
 * two steps belongs to the coming frames. Touches puts the current touches into one string to
 * compare. AppDiary records the calls a component gets, and Front stands for something lying over
 * the game that takes presses and keys for itself.
 */
namespace Awning.Tests;

public class InputTests : Headless
{
    /// <summary>
    /// The line "frame" shows whether a frame ran at all, and that the other calls come before it.
    /// </summary>
    sealed class AppDiary : Component, IAppEvents, IKeyHandler, IEachFrame
    {
        [NotSaved] public List<string> Lines = [];
        public void OnFocus(bool focused) => Lines.Add($"focus {focused}");
        public void OnPause(bool paused) => Lines.Add($"pause {paused}");
        public void OnQuit() => Lines.Add("quit");
        public void OnKey(KeyStroke s) => Lines.Add($"{s.Key} {(s.IsDown ? "down" : "up")}{(s.IsRepeat ? " again" : "")}");
        public void EachFrame() => Lines.Add("frame");
    }

    Input Input => Engine.Input;

    string Touches => string.Join(' ', Input.Touches.ToArray().Select(t => $"{t.Phase} {t.Position.X:0},{t.Position.Y:0}"));

    [Fact]
    public void The_game_reads_the_same_screen_in_every_window()
    {
        // A wide window, a narrower one, and one that only nearly has the game's shape. The middle
        // of each must be the middle of the game, give or take 2 for rounding.
        foreach (var window in new[] { new Vector2(1920, 1080), new Vector2(800, 1200), new Vector2(537, 961) })
        {
            Engine.Screen.WindowSize = window;
            Assert.Equal(new Vector2(1080, 1920), Engine.Screen.Size);
            Input.Push(new InputEvent(InputKind.PointerPressed, window / 2));
            Engine.Step();
            Assert.InRange(Vector2.Distance(new Vector2(540, 960), Input.Position), 0, 2);
            Assert.True(Input.IsPressed);
            Input.Release();
            Engine.Step();
        }
        Engine.Screen.WindowSize = new Vector2(1920, 1080);
        Engine.Step();
        // In a window of 1920 by 1080 the game is about 607 wide and starts near 656, so 100 lies
        // beside it. A press begun there stays outside even when the pointer moves onto the game.
        Input.Push(new InputEvent(InputKind.PointerPressed, new Vector2(100, 500)));
        Input.Push(new InputEvent(InputKind.PointerMoved, new Vector2(960, 540)));
        Engine.Step();
        Assert.Equal((false, false, ""), (Input.IsPressed, Input.IsHeld, Touches));
    }

    [Fact]
    public void A_press_is_one_touch_until_the_frame_of_its_release()
    {
        Input.Press(100, 200);
        Engine.Step();
        Assert.Equal("Began 100,200", Touches);
        Engine.Step();
        Assert.Equal("Stationary 100,200", Touches);
        // The touch is held at the edge, so -50 becomes 0, but IsOverScreen at the end still knows
        // that the pointer is outside.
        Input.MoveTo(90, -50);
        Engine.Step();
        Assert.Equal("Moved 90,0", Touches);
        Input.Release();
        Engine.Step();
        Assert.Equal("Ended 90,0", Touches);
        // The touch can still be seen in the frame of its release, though nothing is held any
        // more.
        Assert.Equal((false, false, true), (Input.IsPressed, Input.IsHeld, Input.IsReleased));
        Engine.Step();
        Assert.Equal("", Touches);
        Assert.False(Input.IsOverScreen);
    }

    [Fact]
    public void Clicks_shorter_than_a_frame_are_seen_one_after_the_other()
    {
        var seen = new List<string>();
        // All is pushed before the first step. Each press and each release gets a frame of its
        // own, so no click is lost, and the move between them is no touch.
        Input.Click(10, 10);
        Input.MoveTo(500, 500);
        Input.Click(20, 20);
        for (var i = 0; i < 5; i++)
        {
            Engine.Step();
            seen.Add(Touches);
        }
        Assert.Equal(["Began 10,10", "Ended 10,10", "Began 20,20", "Ended 20,20", ""], seen);
    }

    [Fact]
    public void A_lost_focus_releases_everything_and_a_minimized_game_stands()
    {
        var diary = new Node().Add<AppDiary>();
        void Window(params InputKind[] kinds)
        {
            foreach (var kind in kinds) Input.Push(new InputEvent(kind));
            // Cleared after pushing and before the step, so the lines hold only what this one
            // frame told.
            diary.Lines.Clear();
            Engine.Step();
        }
        Input.Press(300, 300);
        Input.Push(new InputEvent(InputKind.KeyDown, Key: Key.A));
        Engine.Step();
        Input.Push(new InputEvent(InputKind.KeyDown, Key: Key.A, Repeat: true));
        Engine.Step();
        Assert.Equal(["A down", "frame", "A down again", "frame"], diary.Lines);

        // Losing the focus twice is told once. The held key is let go without any event for it,
        // and the touch is canceled instead of ended.
        Window(InputKind.FocusLost, InputKind.FocusLost);
        Assert.Equal(("Canceled 300,300", true), (Touches, Input.IsInterrupted));
        Assert.Equal(["focus False", "A up", "frame"], diary.Lines);
        Window(InputKind.Minimized);
        Assert.Equal(["pause True", "frame"], diary.Lines);
        var time = Engine.Clock.Time;
        // Neither this step nor the one with the focus gained runs a frame or moves the clock. The
        // focus is told only after the window is restored.
        Window();
        Window(InputKind.FocusGained);
        Assert.Equal((0, time), (diary.Lines.Count, Engine.Clock.Time));
        Window(InputKind.Restored);
        Assert.Equal(["pause False", "focus True", "frame"], diary.Lines);
        Window(InputKind.FocusLost);
        // A press shows that the window has the focus, even if no event has said so.
        Window(InputKind.PointerPressed);
        Assert.Equal(["focus True", "frame"], diary.Lines);
        // Minimizing takes the focus too, and this is told before the pause.
        Window(InputKind.Minimized);
        Assert.Equal(["focus False", "pause True", "frame"], diary.Lines);
        Window(InputKind.CloseAsked);
        Assert.True(Engine.IsQuitting);
        diary.Lines.Clear();
        Engine.Dispose();
        // Being asked to close only marks the engine as quitting. Components hear of it when the
        // engine is disposed.
        Assert.Equal(["quit"], diary.Lines);
    }

    /// <summary>
    /// Covers the upper part of the screen, above 1000, and takes keys only while told to.
    /// </summary>
    sealed class Front : IInputFront
    {
        public bool TakesKeys { get; set; }
        public bool Covers(Vector2 point) => point.Y > 1000;
    }

    [Fact]
    public void What_lies_in_front_of_the_game_keeps_its_presses_and_keys()
    {
        var front = new Front { TakesKeys = true };
        Input.Front = front;
        Input.Press(10, 1500);
        Input.Turn(1);
        Input.Type(Key.Escape);
        Engine.Step();
        // The press began on what lies in front, so it stays there even when moved to a place that
        // is not covered.
        Input.MoveTo(10, 10);
        Engine.Step();
        Assert.Equal(("", 0f, false), (Touches, Input.Wheel, Input.Keyboard.WentDown(Key.Escape)));
        Input.Release();
        // A new press after the release, begun at an uncovered place, belongs to the game.
        Input.Press(10, 10);
        Input.Turn(-2);
        front.TakesKeys = false;
        Input.Type(Key.Escape);
        Input.Type("hé");
        Engine.Step();
        Assert.Equal(("Began 10,10", -2f, true), (Touches, Input.Axis("Mouse ScrollWheel"), Input.Keyboard.WentDown(Key.Escape)));
        Assert.Equal("hé", Input.Keyboard.Text);
        // Typed text and a key going down last for one frame only.
        Engine.Step();
        Assert.Equal(("", false), (Input.Keyboard.Text, Input.Keyboard.WentDown(Key.Escape)));
    }
}
