using System.Collections;

namespace Awning.Tests;

public class MotionTests : Headless
{
    sealed class Host : Component;

    [Fact]
    public void A_wait_for_anything_that_ended_goes_on_in_the_next_frame()
    {
        var host = new Node().Add<Host>();
        var lines = new List<string>();
        IEnumerator AtOnce() { yield break; }
        IEnumerator Fails() { yield return null; throw new InvalidOperationException("broken"); }
        IEnumerator Long() { try { while (true) yield return null; } finally { lines.Add("stopped"); } }
        IEnumerator For(string name, object what) { yield return what; lines.Add(name); }
        var stopped = host.StartRoutine(Long());
        host.StartRoutine(For("at once", AtOnce()));
        host.StartRoutine(For("failed", host.StartRoutine(Fails())));
        host.StartRoutine(For("long", stopped));
        host.StartRoutine(For("done task", Task.CompletedTask));
        Assert.Empty(lines);
        Engine.Step();
        Assert.Equal(["at once", "done task"], lines);
        stopped.Stop();
        Engine.Step();
        Assert.Equal(["at once", "done task", "stopped", "failed", "long"], lines);
        Assert.Contains("broken", Assert.Single(Errors).Message);
    }

    [Fact]
    public void Game_time_stands_while_real_time_goes_on()
    {
        var host = new Node().Add<Host>();
        var lines = new List<string>();
        IEnumerator After(Wait wait, string name) { yield return wait; lines.Add(name); }
        host.StartRoutine(After(Wait.Seconds(0.5), "game"));
        host.StartRoutine(After(Wait.RealSeconds(0.5), "real"));
        host.Node.ScaleTo(2, 0.5).Then(() => lines.Add("tween"));
        host.Node.MoveXTo(1, 0.5).RealTime().Then(() => lines.Add("real tween"));
        Engine.Clock.Scale = 0;
        Engine.StepFor(2);
        Assert.Equal(["real tween", "real"], lines);
        Engine.Clock.Scale = 1;
        Engine.StepFor(1);
        Assert.Equal(["real tween", "real", "tween", "game"], lines);
    }

    [Fact]
    public void A_delayed_tween_takes_its_start_when_it_begins()
    {
        var node = new Node();
        node.ScaleTo(1.2f, 0.2).Ease(Ease.Linear);
        node.ScaleTo(1, 0.2).Ease(Ease.Linear).Delay(0.2);
        Engine.StepFor(0.2, 0.05);
        Assert.Equal(1.2f, node.LocalScale.X, 4);
        Engine.StepFor(0.1, 0.05);
        Assert.Equal(1.1f, node.LocalScale.X, 4);
        Engine.StepFor(0.1, 0.05);
        Assert.Equal(1, node.LocalScale.X);
    }

    [Fact]
    public void Calls_due_in_one_frame_run_in_order_and_targets_may_go()
    {
        var (node, other) = (new Node("a"), new Node("b"));
        var lines = new List<int>();
        var sequence = new Sequence();
        for (var i = 20; i >= 0; i--)
        {
            var n = i;
            sequence.Insert(n * 0.1, () => lines.Add(n));
        }
        sequence.Insert(0.3, other.ScaleTo(3, 0.5).Then(() => lines.Add(-1)));
        Engine.Step(0.25);
        Assert.Equal([0, 1, 2], lines);
        Engine.Step(0.1);
        other.DestroyNow();
        Engine.StepFor(2, 0.1);
        Assert.Equal(Enumerable.Range(0, 21), lines);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Legs_paths_turns_and_shakes_end_exactly()
    {
        var node = new Node();
        var ends = 0;
        node.MoveYTo(1, 0.3).Legs(3, backAndForth: true).Then(() => ends++);
        Engine.StepFor(0.95, 0.05);
        Assert.Equal((1, 1f), (ends, node.LocalPosition.Y));

        var flying = new Node();
        flying.FlyThrough([new Vector3(1, 0, 0), new Vector3(2, 0, 0)], 1).Ease(Ease.Linear);
        Engine.StepFor(0.5, 0.05);
        Assert.Equal(1, flying.Position.X, 3);
        Engine.StepFor(0.5, 0.05);
        Assert.Equal(new Vector3(2, 0, 0), flying.Position);

        var turning = new Node { LocalAngles = new Vector3(0, 0, 350) };
        turning.TurnTo(new Vector3(0, 0, 10), 1).Ease(Ease.Linear);
        Engine.StepFor(0.25, 0.05);
        Assert.Equal(355, turning.LocalAngles.Z, 2);
        var spinning = new Node();
        spinning.SpinTo(new Vector3(0, 0, -360000), 5000).Ease(Ease.Linear);
        Engine.StepFor(1, 0.05);
        Assert.Equal(360 - 72, spinning.LocalAngles.Z, 1);

        node.ShakeScale(0.5, 0.3f);
        Engine.StepFor(0.25, 0.05);
        Assert.NotEqual(Vector3.One, node.LocalScale);
        Engine.StepFor(0.3, 0.05);
        Assert.Equal(Vector3.One, node.LocalScale);
    }

    [Fact]
    public void Idle_frames_with_running_motion_allocate_nothing()
    {
        var host = new Node().Add<Host>();
        IEnumerator Forever() { while (true) yield return null; }
        host.StartRoutine(Forever());
        for (var i = 0; i < 100; i++) new Node().SpinTo(new Vector3(0, 0, 360), 1).Endless();
        Engine.StepFor(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Engine.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
