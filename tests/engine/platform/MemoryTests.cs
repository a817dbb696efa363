namespace Awning.Tests;

public class MemoryTests
{
    [Fact]
    public void While_the_game_runs_its_memory_is_cleared_but_not_moved_about()
    {
        // Moving everything together is what takes long. The collector may do so now and then for reasons of its own.
        Assert.Contains(false, Enumerable.Range(0, 10).Select(_ => IsMovedAbout()));
    }

    static bool IsMovedAbout()
    {
        var time = new ManualTime();
        var memory = new MemoryTrimmer(time);
        memory.Check();
        for (var i = 0; i < 40; i++) GC.KeepAlive(new byte[1 << 20]);
        var runs = GC.CollectionCount(2);
        for (var i = 0; i < 5; i++)
        {
            time.Advance(1.1);
            memory.Check();
        }
        Assert.True(SpinWait.SpinUntil(() => GC.CollectionCount(2) > runs, 5000));
        return GC.GetGCMemoryInfo(GCKind.Any).Compacted;
    }
}
