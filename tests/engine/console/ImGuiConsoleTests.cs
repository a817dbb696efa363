namespace Awning.Tests;

public sealed class ImGuiConsoleTests : IDisposable
{
    readonly Engine engine = new(new EngineSetup { Console = new ImGuiConsole() });
    readonly Page page;

    public ImGuiConsoleTests()
    {
        page = new Node("page").Add(new Page());
        engine.StepFor(0.1);
    }

    public void Dispose() => engine.Dispose();

    /// <summary>A button whose text never stays, and a long list below it.</summary>
    sealed class Page : Component, IConsoleHandler
    {
        int passes;
        Box place = Box.At(0, 0, 400, 800);
        [NotSaved] public Vector2 Scrolled;
        [NotSaved] public int Presses, Chosen = -1;

        public void OnConsole(IConsoleGui gui)
        {
            using (gui.Window("w", ref place))
            {
                if (gui.Button($"pass {passes++}", 100)) Presses++;
                using (gui.Scroll(ref Scrolled, 500))
                    for (var i = 0; i < 100; i++)
                        if (gui.Line($"line {i}", 30)) Chosen = i;
            }
        }
    }

    void Drag(float x, float from, float to)
    {
        engine.Input.Drag(new Vector2(x, 1920 - from), new Vector2(x, 1920 - to), 0.2);
        engine.StepFor(0.5);
    }

    [Fact]
    public void A_button_answers_though_its_text_changes_while_it_is_held()
    {
        Drag(200, 100, 100);
        Assert.Equal(1, page.Presses);
    }

    [Fact]
    public void A_list_is_moved_by_its_page_the_wheel_and_a_finger()
    {
        page.Scrolled.Y = 300;
        engine.StepFor(0.1);
        Assert.Equal(300, page.Scrolled.Y);
        Drag(200, 500, 400);
        Assert.InRange(page.Scrolled.Y, 380, 400);
        Assert.Equal(-1, page.Chosen);
        Drag(200, 400, 400);
        Assert.InRange(page.Chosen, 15, 25);

        var before = page.Scrolled.Y;
        engine.Input.Turn(-1);
        engine.StepFor(0.2);
        Assert.True(page.Scrolled.Y > before);
    }
}
