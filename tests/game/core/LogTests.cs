namespace Varnlake.Tests.Core;

public sealed class LogTests : IDisposable
{
    const string Head = @"\[\d\d:\d\d:\d\d:\d{3}-\d*\]";

    readonly Lines lines = new();

    public void Dispose() => lines.Dispose();

    [Fact]
    public void A_line_carries_time_area_and_message()
    {
        CLog.Log("a", null, 3);
        Assert.Matches($"^I{Head}<color=#F1EB0C>\\[GameTAG1:\\] </color>a, null, 3$", lines.Last);
        CLog.NetLog("x");
        Assert.Matches($"^I{Head}<color=#D95BA5>\\[NetWork:\\]x</color>$", lines.Last);
        CLog.LogByColor(LogTAG.UI, 1, 0.5f, 0, 1, "x");
        Assert.Matches($"^I{Head}<color=#FF7F00>\\[UI:\\]x</color>$", lines.Last);
        CLog.Warning("w");
        Assert.Matches($"^W{Head}w$", lines.Last);
        CLog.LogProcedure("p");
        Assert.Equal("I<color=#4688BC>[Fsm:]p</color>", lines.Last);
    }

    [Fact]
    public void A_tag_of_several_areas_needs_all_of_them()
    {
        CLog.ModulesLog("x");
        Assert.Contains("[Audio, Config, GameModel, Download, Effect:]", lines.Last);
        CLog.StartLog("x");
        Assert.Contains("[-19:]", lines.Last);

        CLog.ActiveLogTag(LogTAG.Audio);
        var before = lines.Count;
        CLog.ModulesLog("x");
        CLog.DefaultLog("x");
        Assert.Equal(before, lines.Count);
        CLog.AudioLog("x");
        Assert.Equal(before + 1, lines.Count);
    }

    [Fact]
    public void Switched_off_only_errors_are_written_and_nothing_is_formatted()
    {
        CLog.SetIsShowLog(false);
        var message = new Unprintable();
        CLog.Log(message);
        CLog.Warning(message);
        CLog.LogProcedure(message);
        CLog.Sys(message);
        CLog.LogByColor(1, 1, 1, 1, message);
        CLog.Error("still here");
        Assert.Matches($"^E{Head}still here$", Assert.Single(lines.All));
    }

    [Fact]
    public void Only_the_main_thread_knows_the_frame()
    {
        CLog.MainThreadId = Environment.CurrentManagedThreadId;
        CLog.Log("main");
        Assert.Matches(@"-\d+\]", lines.Last);
        var worker = new Thread(() => CLog.Log("worker"));
        worker.Start();
        worker.Join();
        Assert.Matches(@"^I\[\d\d:\d\d:\d\d:\d{3}-\]", lines.Last);
    }

    sealed class Unprintable
    {
        public override string ToString() => throw new InvalidOperationException("formatted a line that nobody sees");
    }
}
