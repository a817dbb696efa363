/*
 * Lets eight threads ask for an instance at the same moment and checks that its constructor ran
 * once and that all of them got the same object.
 */
namespace Varnlake.Tests.Core;

public sealed class InstanceTests
{
    sealed class Slow : BaseOfInstance<Slow>
    {
        public static int Made;

        public Slow()
        {
            Interlocked.Increment(ref Made);
            // Gives other threads the chance to ask while the constructor is still at work.
            Thread.Yield();
        }
    }

    [Fact]
    public void Many_first_readers_get_the_same_instance()
    {
        using var go = new Barrier(8);
        var seen = new Slow[8];
        var readers = Enumerable.Range(0, 8).Select(i => new Thread(() =>
        {
            go.SignalAndWait();
            seen[i] = Slow.Instance;
        })).ToArray();
        foreach (var reader in readers) reader.Start();
        foreach (var reader in readers) reader.Join();
        Assert.Equal(1, Slow.Made);
        Assert.All(seen, one => Assert.Same(Slow.Instance, one));
    }
}
