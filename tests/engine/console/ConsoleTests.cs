namespace Awning.Tests;

public class ConsoleTests : IDisposable
{
    readonly ScriptedConsole gui = new();
    readonly Engine engine;
    readonly List<LogEntry> logged = [];

    public ConsoleTests()
    {
        Log.ToConsole = false;
        Log.Written += logged.Add;
        engine = new Engine(new EngineSetup { Console = gui });
    }

    public void Dispose()
    {
        engine.Dispose();
        Log.Written -= logged.Add;
    }

    sealed class Page : Component, IConsoleHandler, IKeyHandler
    {
        [NotSaved] public Action<IConsoleGui> Draw = static _ => { };
        [NotSaved] public List<Key> Keys = [];
        public int Passes;

        public void OnConsole(IConsoleGui gui)
        {
            Passes++;
            Draw(gui);
        }

        public void OnKey(KeyStroke stroke) => Keys.Add(stroke.Key);
    }

    Page Add(Action<IConsoleGui> draw) => new Node("page").Add(new Page { Draw = draw });

    [Fact]
    public void There_is_one_pass_a_frame_while_a_page_is_live_and_none_without_a_console()
    {
        var page = Add(g => g.Text("<b>你好</b>"));
        engine.StepFor(1, 0.1);
        Assert.Equal((10, "<b>你好</b>"), (page.Passes, gui.Texts.Single()));
        page.Node.Active = false;
        engine.Step();
        Assert.Equal(10, page.Passes);

        engine.Dispose();
        using var released = new Engine();
        page = Add(_ => throw new InvalidOperationException());
        released.StepFor(1, 0.1);
        Assert.Equal(0, page.Passes);
    }

    [Fact]
    public void Every_control_answers_in_the_pass_it_is_pressed_in()
    {
        var (taken, on, tab, width, argument, held) = (0, false, 0, 640f, "1", 0);
        Add(g =>
        {
            if (g.Button("Take Sample")) taken++;
            g.Text($"taken {taken}");
            on = g.Toggle("Expensive", on);
            tab = g.Choice(["A", "B"], tab);
            using (g.Columns(240, 0))
            {
                g.Text($"tab {tab} {on}");
                width = g.Slider(width, 100, 1060);
            }
            if (g.HeldButton("+")) held++;
            argument = g.Field(argument);
        });
        engine.Step();
        Assert.Equal(["Take Sample", "taken 0", "Expensive", "A", "B", "tab 0 False", "640", "+", "1"], gui.Texts);
        Assert.Equal(240, gui.Items.Single(i => i.Text == "tab 0 False").Width);
        foreach (var text in new[] { "Take Sample", "Expensive", "B" }) gui.Press(text);
        gui.Hold("+");
        gui.Slide(5000);
        gui.Type("25");
        engine.Step();
        Assert.Equal(["Take Sample", "taken 1", "Expensive", "A", "B", "tab 1 True", "1060", "+", "25"], gui.Texts);
        engine.Step();
        gui.LetGo("+");
        engine.Step();
        Assert.Equal((1, true, 1, 2), (taken, on, tab, held));
    }

    [Fact]
    public void An_error_ends_its_page_alone_and_closes_what_it_left_open()
    {
        var place = Box.At(0, 0, 1080, 1920);
        Add(g =>
        {
            using (g.Window("first", ref place))
            {
                g.Guard("command", () =>
                {
                    g.Frame();
                    g.Columns(10, 20);
                    throw new InvalidOperationException("in a command");
                });
                g.Text("goes on");
            }
            g.Columns(30);
            throw new InvalidOperationException("in a page");
        });
        Add(g => g.Text("second"));
        engine.Step();
        Assert.Equal(["first", "goes on", "second"], gui.Texts);
        Assert.All(gui.Items.Skip(1), i => Assert.Equal(0, i.Width));
        Assert.Equal(["in a command", "in a page"],
            logged.Select(l => l.Message[l.Message.IndexOf("in a", StringComparison.Ordinal)..]));
    }

    [Fact]
    public void Windows_are_read_back_and_never_lost_beyond_the_edge()
    {
        var place = Box.At(5000, -300, 100, 100);
        Add(g => { using (g.Window("w", ref place)) { } });
        engine.Step();
        Assert.Equal(Box.At(1020, 0, 100, 100), place);
        gui.Drag("w", new Vector2(-500, 200));
        engine.Step();
        Assert.Equal(Box.At(520, 200, 100, 100), place);
        gui.Scale = 4;
        engine.Step();
        Assert.Equal(1080 / 4f - 60, place.Min.X);
    }

    [Fact]
    public void What_happens_in_the_console_stays_there()
    {
        var place = Box.At(100, 100, 200, 200);
        var page = Add(g => { using (g.Window("w", ref place)) { } });
        engine.Step();
        engine.Input.Press(150, 1920 - 150);
        engine.StepFor(0.1);
        Assert.False(engine.Input.IsHeld);
        engine.Input.Release();
        engine.Input.Press(700, 700);
        engine.StepFor(0.1);
        Assert.True(engine.Input.IsHeld);

        engine.Input.Type(Key.A);
        engine.StepFor(0.1);
        gui.Type("text");
        engine.Input.Type(Key.B);
        engine.StepFor(0.1);
        Assert.Equal([Key.A, Key.A], page.Keys);

        page.Node.Active = false;
        engine.Input.Release();
        engine.Input.Press(150, 1920 - 150);
        engine.StepFor(0.1);
        Assert.True(engine.Input.IsHeld);
    }
}
