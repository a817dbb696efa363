/*
 * Checks the order, the moment and the arguments with which MsgDispatcher calls its listeners.
 * Most listeners only note their name in the list of calls, which is then compared. The dispatcher
 * is static, so Dispose clears it, or listeners would lead into the next test.
 */
namespace Varnlake.Tests.Core;

public sealed class MessageTests : IDisposable
{
    readonly List<string> calls = [];

    public void Dispose() => MsgDispatcher.ClearEvent();

    void First(object[]? args) => calls.Add("first");
    void Second(object[]? args) => calls.Add("second");

    [Fact]
    public void Listeners_that_come_or_go_during_a_message_count_from_the_next()
    {
        // Runs before First and takes it away, yet First still gets the current message and Second
        // does not. With the second message another Second is added, which again is not called
        // yet.
        void Change(object[]? args)
        {
            MsgDispatcher.RemoveEventListener("m", First);
            MsgDispatcher.AddEventListener("m", Second);
        }
        MsgDispatcher.AddEventListener("m", Change);
        MsgDispatcher.AddEventListener("m", First);

        MsgDispatcher.SendMessage("m");
        Assert.Equal(["first"], calls);
        calls.Clear();
        MsgDispatcher.SendMessage("m");
        Assert.Equal(["second"], calls);
    }

    [Fact]
    public void The_last_of_equal_listeners_goes_first()
    {
        MsgDispatcher.AddEventListener("m", First);
        MsgDispatcher.AddEventListener("m", Second);
        MsgDispatcher.AddEventListener("m", First);
        // The listeners are First, Second, First. Removing the last one leaves First in front;
        // removing the earlier one would turn the order round.
        MsgDispatcher.RemoveEventListener("m", First);
        MsgDispatcher.SendMessage("m");
        Assert.Equal(["first", "second"], calls);

        MsgDispatcher.RemoveEventListener("m", First);
        // No First is left by now, and removing it once more does nothing.
        MsgDispatcher.RemoveEventListener("m", First);
        MsgDispatcher.RemoveEventListener("m", Second);
        Assert.False(MsgDispatcher.HasEventListener("m"));
    }

    [Fact]
    public void Arguments_arrive_as_sent()
    {
        // Starts as an empty array so that the null below can only come from the call.
        object[]? got = [];
        MsgDispatcher.AddEventListener("m", args => got = args);
        MsgDispatcher.SendMessage("m");
        Assert.Null(got);
        object[] sent = [5, 3];
        MsgDispatcher.SendMessage("m", sent);
        // The listener gets the very array that was sent, not a copy.
        Assert.Same(sent, got);
        MsgDispatcher.SendMessageGetKey("m", 7);
        // The name of the message follows behind the arguments.
        Assert.Equal([7, "m"], got);
        MsgDispatcher.SendMessage("nobody listens");
    }

    [Fact]
    public void A_failing_listener_ends_the_message_and_reaches_the_sender()
    {
        MsgDispatcher.AddEventListener("m", First);
        MsgDispatcher.AddEventListener("m", _ => throw new InvalidOperationException());
        MsgDispatcher.AddEventListener("m", Second);
        Assert.Throws<InvalidOperationException>(() => MsgDispatcher.SendMessage("m"));
        // First ran before the exception, and Second after it was no longer reached.
        Assert.Equal(["first"], calls);
    }
}
