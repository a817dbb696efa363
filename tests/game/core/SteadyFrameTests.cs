/*
 * Guards the frame loop against garbage: with timers, handles, listeners and a state machine at
 * work, a hundred frames must allocate nothing.
 */
namespace Varnlake.Tests.Core;

public sealed class SteadyFrameTests : GameTest
{
    sealed class Idle : FsmState<object>;

    [Fact]
    public void A_hundred_steady_frames_allocate_nothing()
    {
        Started<ObjectPoolManager>();
        Started<FsmManager>().CreateFsm<object>(this, new Idle()).Start<Idle>();
        var timers = Started<TimeModule>();
        var calls = 0;
        for (var i = 0; i < 50; i++)
        {
            timers.AddEngineEverySecondTimer(i % 2 == 0, () => calls++);
            timers.SetEveryMilliSecond((_, _) => calls++, 1);
            timers.SetCountDown(1000, _ => { }, (_, _) => calls++);
            timers.AddLoopTimer(1, _ => calls++, true, false);
            UpdateManager.AddHandle(() => calls++);
            MsgDispatcher.AddEventListener("tick", _ => calls++);
        }
        GameFrameEntry.Start();
        // Made once out here, for an array built inside the loop would itself be counted.
        object[] args = [this];

        void Run(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                Time.Advance(0.05);
                GameFrameEntry.Update(0.05f, 0.05f);
                UpdateManager.Instance.EachFrame();
                UpdateManager.Instance.EachStep();
                MsgDispatcher.SendMessage("tick");
                MsgDispatcher.SendMessage("tick", args);
            }
        }

        // These frames take the allocations that happen once, such as growing lists, out of the
        // measurement.
        Run(50);
        calls = 0;
        Assert.Equal(0, Garbage.Of(() => Run(100)));
        // Proves the handlers ran. Each of the 50 rounds gives four calls a frame (millisecond
        // timer, handle, two messages), so going beyond that also needs the slower timers.
        Assert.True(calls > 100 * 50 * 4);
    }
}
