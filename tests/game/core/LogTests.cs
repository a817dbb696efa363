/*
 * Checks the lines that CLog writes and the switches that silence it. Each test logs something and
 * looks at what Lines has collected, where the first letter is the level: I, W or E. Time and
 * frame come from the manual clock and the engine of GameTest, so a whole line can be compared.
 */
namespace Varnlake.Tests.Core;

public sealed class LogTests : GameTest
{
    const string Head = @"\[\d\d:\d\d:\d\d:\d{3}-\d+\]";

    [Fact]
    public void A_line_carries_time_frame_area_and_message()
    {
        // One frame makes the 1 after the dash.
        Engine.Step();
        Time.UtcNow = new DateTime(2026, 1, 2, 14, 3, 27, 45, DateTimeKind.Utc);
        CLog.Log("a", null, 3);
        Assert.Equal("I[14:03:27:045-1]<color=#F1EB0C>[GameTAG1:] </color>a, null, 3", Lines.Last);
        CLog.NetLog("x");
        Assert.Matches($"^I{Head}<color=#D95BA5>\\[NetWork:\\]x</color>$", Lines.Last);
        // Half of 255 is cut down to 127, which gives the 7F in the colour; the last of the four
        // numbers does not show.
        CLog.LogByColor(LogTAG.UI, 1, 0.5f, 0, 1, "x");
        Assert.Matches($"^I{Head}<color=#FF7F00>\\[UI:\\]x</color>$", Lines.Last);
        CLog.Warning("w");
        Assert.Matches($"^W{Head}w$", Lines.Last);
        CLog.LogProcedure("p");
        Assert.Equal("I<color=#4688BC>[Fsm:]p</color>", Lines.Last);
    }

    [Fact]
    public void A_tag_of_several_areas_needs_all_of_them()
    {
        CLog.ModulesLog("x");
        Assert.Contains("[Audio, Config, GameModel, Download, Effect:]", Lines.Last);
        CLog.StartLog("x");
        Assert.Contains("[-19:]", Lines.Last);

        // Audio is one of the areas of ModulesLog, but the others are off now, so that line is not
        // written.
        CLog.ActiveLogTag(LogTAG.Audio);
        var before = Lines.Count;
        CLog.ModulesLog("x");
        CLog.DefaultLog("x");
        Assert.Equal(before, Lines.Count);
        CLog.AudioLog("x");
        Assert.Equal(before + 1, Lines.Count);
    }

    [Fact]
    public void Switched_off_only_errors_are_written_and_nothing_else_is_formatted()
    {
        CLog.SetIsShowLog(false);
        // Its ToString throws, so the test fails as soon as one of these calls formats its
        // message.
        var message = new Unprintable();
        CLog.Log(message);
        CLog.Warning(message);
        CLog.LogProcedure(message);
        CLog.Sys(message);
        CLog.LogByColor(1, 1, 1, 1, message);
        CLog.Error("still here");
        Assert.Matches($"^E{Head}still here$", Assert.Single(Lines.All));
    }

    [Fact]
    public void Other_threads_know_no_frame()
    {
        var worker = new Thread(() => CLog.Log("worker"));
        worker.Start();
        worker.Join();
        // Nothing stands between the dash and the bracket, where the frame would be.
        Assert.Matches(@"^I\[\d\d:\d\d:\d\d:\d{3}-\]", Lines.Last);
    }

    sealed class Unprintable
    {
        public override string ToString() => throw new InvalidOperationException("formatted a line that nobody sees");
    }
}
