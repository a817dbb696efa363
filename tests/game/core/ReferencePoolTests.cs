/*
 * Tests that ReferencePool reuses objects, counts them, reports misuse and can be used from
 * several threads. The pool is static, so its state outlives a test and Dispose has to reset it.
 */
using System.Collections.Concurrent;

namespace Varnlake.Tests.Core;

public sealed class ReferencePoolTests : IDisposable
{
    sealed class Note : IReference
    {
        public string? Text;
        public void Clear() => Text = null;
    }

    public void Dispose()
    {
        // Left on, the strict check would also apply to later tests.
        ReferencePool.EnableStrictCheck = false;
        ReferencePool.ClearAll();
    }

    [Fact]
    public void A_reference_comes_back_empty_and_everything_is_counted()
    {
        ReferencePool.ClearAll();
        var note = ReferencePool.Acquire<Note>();
        note.Text = "x";
        ReferencePool.Release(note);
        Assert.Same(note, ReferencePool.Acquire(typeof(Note)));
        Assert.Null(note.Text);
        ReferencePool.Add<Note>(3);
        ReferencePool.Remove<Note>(9);
        // Acquiring twice creates one note and reuses it: 2 acquired, 1 released, 1 in use. Add(3)
        // brings the added to 4 and the resting to 3; Remove(9) can take only those 3, leaving 0.
        Assert.Equal(
            new ReferencePoolInfo(typeof(Note), 0, 1, 2, 1, 4, 3),
            Assert.Single(ReferencePool.GetAllReferencePoolInfos()));
    }

    [Fact]
    public void The_strict_check_finds_misuse()
    {
        ReferencePool.EnableStrictCheck = true;
        var note = ReferencePool.Acquire<Note>();
        ReferencePool.Release(note);
        Fails("The reference has been released.", () => ReferencePool.Release(note));
        Fails("Reference type is not a non-abstract class type.", () => ReferencePool.Acquire(typeof(IReference)));
        // A string is a class that can be created, but it is no IReference.
        Fails("Reference type 'System.String' is invalid.", () => ReferencePool.Add(typeof(string), 1));
    }

    [Fact]
    public void Threads_never_share_a_reference()
    {
        var held = new ConcurrentDictionary<Note, bool>();
        Parallel.For(0, 4, _ =>
        {
            for (var i = 0; i < 20000; i++)
            {
                var note = ReferencePool.Acquire<Note>();
                // Note has no equality of its own, so TryAdd fails only if another thread holds
                // this same object.
                Assert.True(held.TryAdd(note, true));
                Assert.True(held.TryRemove(note, out var _));
                ReferencePool.Release(note);
            }
        });
        // Counts changed without a lock would lose updates and not end at 0.
        Assert.Equal(0, ReferencePool.GetAllReferencePoolInfos().Single(info => info.Type == typeof(Note)).UsingReferenceCount);
    }
}
