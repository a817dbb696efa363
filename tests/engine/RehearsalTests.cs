namespace Awning.Tests;

public class RehearsalTests
{
    [Fact]
    public void It_goes_through_without_a_failure()
    {
        var said = new List<LogEntry>();
        Log.Written += said.Add;
        try { Rehearsal.Run(); }
        finally { Log.Written -= said.Add; }
        Assert.DoesNotContain(said, entry => entry.Kind is not LogKind.Info);
    }
}
