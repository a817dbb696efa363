using GameFrame.Debugger;

namespace Varnlake.Tests.Debugging;

public sealed class DebuggerLayoutTests : DebuggerTest
{
    void OpenSettings()
    {
        Open();
        Press("<b>Other</b>");
    }

    [Fact]
    public void What_is_changed_on_its_page_is_kept()
    {
        StartConsole();
        OpenSettings();
        Assert.Equal(Box.At(0, 0, 1080, 1920), Console.WindowRect);
        Gui.Drag("<b>游戏日志系统</b>", new Vector2(50, 60));
        Gui.Hold("-");
        Engine.Step();
        Gui.LetGo("-");
        Press("2.0x");
        Assert.Equal((Box.At(50, 60, 1059, 1899), 2), (Console.WindowRect, Console.WindowScale));
        Assert.Equal((50, 1059, 2), (Engine.Settings.GetFloat("Debugger.Window.X"),
            Engine.Settings.GetFloat("Debugger.Window.Width"), Engine.Settings.GetFloat("Debugger.Window.Scale")));

        Press("Reset Layout");
        Assert.Equal((DebuggerSystem.DefaultWindowRect, 1), (Console.WindowRect, Console.WindowScale));
        Assert.Equal(1080, Engine.Settings.GetFloat("Debugger.Window.Width"));
    }

    [Fact]
    public void A_layout_from_another_screen_is_within_reach()
    {
        (string, float)[] layout =
            [("Icon.X", 5000), ("Window.X", -9000), ("Window.Y", 9000), ("Window.Width", 1), ("Window.Scale", 0)];
        foreach (var (name, value) in layout) Engine.Settings.Set("Debugger." + name, value);
        StartConsole();
        Assert.Equal(0.5f, Console.WindowScale);
        Assert.True(Console.IconRect.Min.X < 1080 / 0.5f);
        OpenSettings();
        Assert.Equal(100, Console.WindowRect.Width);
        Assert.True(Console.WindowRect is { Max.X: > 0, Min.Y: < 1920 / 0.5f });
    }

    [Fact]
    public void At_a_large_scale_the_window_still_fits_the_screen()
    {
        StartConsole();
        OpenSettings();
        Press("4.0x");
        Assert.Equal(1080 / 4f, Gui.Items[0].Width);
        Press("1.0x");
        Assert.Equal(1080, Gui.Items[0].Width);
    }
}
