using GameFrame.Debugger;

namespace Varnlake.Tests.Debugging;

public sealed class ReporterWindowTests : DebuggerTest
{
    public ReporterWindowTests()
    {
        StartConsole();
        Open();
        Press("Clear");
    }

    /// <summary>The messages in the list, from top to bottom.</summary>
    IEnumerable<string> Listed => Gui.Items.Where(i => i is { Kind: "line" or "lit line", Width: 0 }).Select(i => i.Text);

    void Say(Action say)
    {
        say();
        Engine.Step();
    }

    [Fact]
    public void Messages_of_all_threads_come_in_order_and_equal_ones_can_be_one()
    {
        Log.Info("first");
        var worker = new Thread(() => Log.Info("second"));
        worker.Start();
        worker.Join();
        Say(() => Log.Info("first"));
        Assert.Equal(["first", "second", "first"], Listed);
        Press("Collapse");
        Assert.Equal(["first", "second"], Listed);
        Assert.Equal(["2", "1"], Gui.Items.Where(i => i.Width == 60).Select(i => i.Text));
        Assert.Contains("Logs 2", Texts);
    }

    [Fact]
    public void Kinds_and_a_search_narrow_the_list()
    {
        Log.Warning("Low battery");
        Log.Error("no battery");
        Say(() => Log.Info("level 7"));
        Press("Warnings 1");
        Assert.Equal(["no battery", "level 7"], Listed);
        Press("Warnings 1");
        Gui.Type("BATTERY");
        Engine.Step();
        Say(() => Log.Info("battery is back"));
        Assert.Equal(["Low battery", "no battery", "battery is back"], Listed);
    }

    [Fact]
    public void A_message_is_shown_in_full_copied_and_saved()
    {
        Press("Copy");
        Assert.Equal("No log selected", Engine.Input.Clipboard);
        Log.Write("lost\nthe save", "at Game.Save()", LogKind.Exception);
        Say(() => Log.Info("found"));
        Press("lost\nthe save");
        Assert.Equal(["lost\nthe save", "at Game.Save()"], Texts.TakeLast(2));
        Press("Copy", "Save");
        var line = Environment.NewLine;
        Assert.Equal($"lost\nthe save{line}{line}at Game.Save()", Engine.Input.Clipboard);
        Assert.Equal($"Exception\nlost\nthe save\nat Game.Save(){line}Log\nfound\n{line}",
            File.ReadAllText(AppFolders.Persistent + "/logs.txt"));
    }

    [Fact]
    public void It_begins_anew_before_it_takes_too_much_memory()
    {
        // Another page is chosen all the time.
        Press("<b>Other</b>");
        for (var i = 0; i < 15; i++) Say(() => Log.Info(new string('x', 500_000) + i));
        Press(LogPage);
        Assert.Equal(1, Lines.Times("Memory Usage Reach20 mb So It is Cleared"));
        Assert.InRange(Listed.Count(), 2, 10);
    }

    [Fact]
    public void A_new_scene_clears_it_on_demand()
    {
        Say(() => Log.Info("old"));
        Engine.Scenes.Replace("second");
        Engine.Step();
        Assert.Equal(["old"], Listed);
        Press("New scene");
        Engine.Scenes.Replace("third");
        Say(() => Log.Info("new"));
        Assert.Equal(["new"], Listed);
        Assert.Contains("third", Texts);
    }

    [Fact]
    public void Only_rows_in_view_are_drawn()
    {
        for (var i = 0; i < 5000; i++) Log.Info($"message {i}");
        Engine.Step();
        Assert.InRange(Listed.Count(), 20, 60);
        Assert.Contains("message 4999", Listed);
    }

    [Fact]
    public void Test_functions_are_a_view_beside_the_log()
    {
        var given = new List<string>();
        Assert.DoesNotContain("Functions", Texts);
        ReportExtensionGameCustom.AddFunction("one", given.Add);
        ReportExtensionGameCustom.SetFunName(given.Add, "renamed");
        Engine.Step();
        Press("Functions");
        Gui.Type("3 5");
        Press("renamed");
        Assert.Equal(["3 5"], given);
        MsgDispatcher.SendMessage("ExitGame");
        Engine.Step();
        Assert.DoesNotContain("renamed", Texts);
        Press("Logs");
        Assert.Contains("Clear", Texts);
    }
}
