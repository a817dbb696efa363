using GameFrame.Debugger;

namespace Varnlake.Tests.Debugging;

public sealed class DebuggerSystemTests : DebuggerTest
{
    sealed class Page(List<string> calls) : ScrollableDebuggerWindowBase
    {
        public override void OnEnter() => calls.Add("enter");
        public override void OnLeave() => throw new InvalidOperationException("leaving");

        protected override void DrawScrollContent(IConsoleGui gui)
        {
            gui.Text("before");
            gui.Frame();
            throw new InvalidOperationException("drawing");
        }
    }

    [Fact]
    public void Players_get_none_of_it()
    {
        SDKToolManager.Instance.IsDebugVer = false;
        StartConsole();
        DebugCostomControl.AddFunction("win", _ => { });
        ReportExtensionGameCustom.AddFunction("win", _ => { });
        Console.RegisterDebuggerWindow("Mine", new OperationsWindow());
        Engine.StepFor(0.1);
        Assert.Empty(Gui.Items);
        Assert.False(Console.Node.Active);
        Assert.Equal(0, Console.Manager!.DebuggerWindowRoot.DebuggerWindowCount);
        Assert.False(MsgDispatcher.HasEventListener("ExitGame"));
    }

    [Fact]
    public void The_small_window_opens_the_large_one_which_keeps_its_page()
    {
        AppSetting.appBuildTestApkVer = "2304191456";
        StartConsole();
        Engine.StepFor(1.1);
        Assert.Equal(["<b>帧率</b>", "2304191456", "<color=#ffffffff><b>FPS: 60.00</b></color>"], Texts);
        Open();
        Assert.Equal([LogPage, "<b>Information</b>", "<b>Profiler</b>", "<b>Other</b>", Close], Texts.Skip(1).Take(5));

        Press("<b>Information</b>", "<b>Input</b>", "<b>Touch</b>");
        string[] chosen = ["<b>Information</b>", "<b>Input</b>", "<b>Touch</b>"];
        Assert.Equal(chosen, Gui.Items.Where(i => i.Kind == "chosen").Select(i => i.Text));
        Press(Close);
        Assert.Equal("<b>帧率</b>", Texts.First());
        Open();
        Assert.Equal(chosen, Gui.Items.Where(i => i.Kind == "chosen").Select(i => i.Text));
    }

    [Fact]
    public void An_error_colors_the_frame_rate_whatever_page_is_chosen()
    {
        StartConsole();
        Open();
        Press("<b>Other</b>", Close);
        Log.Error("broken");
        Engine.Step();
        Assert.StartsWith("<color=#ff0000ff>", Texts.Last());
    }

    [Fact]
    public void A_second_console_goes_and_the_first_survives_the_scene()
    {
        StartConsole();
        var first = Console;
        StartConsole();
        Engine.Scenes.Replace("next");
        Engine.Step();
        Assert.Same(first, Console);
        Assert.Equal("<b>帧率</b>", Texts.First());
        Assert.True(Lines.Have("场景里面有多个日志系统"));
    }

    [Fact]
    public void A_broken_page_can_be_left()
    {
        StartConsole();
        var calls = new List<string>();
        Console.RegisterDebuggerWindow("Broken", new Page(calls));
        Open();
        Press("<b>Broken</b>");
        Assert.Equal("before", Texts.Last());
        Press("<b>Other</b>");
        Assert.Contains("<b>Window Settings</b>", Texts);
        Assert.Equal(["enter"], calls);
        Assert.Equal((1, 1), (Lines.Times("leaving"), Lines.Times("drawing")));
    }

    [Fact]
    public void Commands_are_there_until_the_game_is_left()
    {
        StartConsole();
        Open();
        var given = new List<string>();
        Action<string> skip = given.Add;
        DebugCostomControl.AddFunction("跳关", skip);
        DebugCostomControl.AddFunction("again", skip);
        DebugCostomControl.AddFunction("fail", _ => throw new InvalidOperationException("no such level"));
        Engine.Step();
        Press("<b>GM</b>", "fail", "跳关");
        Gui.Type("3 5");
        Press("跳关");
        Assert.Equal(["1", "3 5"], given);
        Assert.DoesNotContain("again", Texts);
        Assert.Equal((1, 1), (Lines.Times("当前已经注册过 Add"), Lines.Times("no such level")));

        // Its page was the chosen one.
        MsgDispatcher.SendMessage("ExitGame");
        Engine.Step();
        Engine.Step();
        Assert.DoesNotContain("<b>GM</b>", Texts);
        Assert.Contains(Gui.Items, i => i == new ConsoleItem("chosen", LogPage));
        DebugCostomControl.AddFunction("new", _ => { });
        Engine.Step();
        Press("<b>GM</b>");
        Assert.Equal(["3 5", "选择测试功能", "new"], Texts.TakeLast(3));
    }
}
