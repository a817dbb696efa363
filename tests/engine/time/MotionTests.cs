/*
 * Drives coroutines, tweens and sequences through hand-stepped frames and checks when their
 * callbacks come and which values they leave behind. A typical test hangs motion on fresh nodes,
 * moves time on with Engine.Step for one frame or Engine.StepFor for a span cut into frames, and
 * then compares recorded lines, positions or counts of what still runs. Exceptions thrown inside a
 * motion do not reach the test but are collected in Errors, which comes with the Headless base.
 */
using System.Collections;

namespace Awning.Tests;

public class MotionTests : Headless
{
    /// <summary>
    /// Coroutines are started on a component, so this empty one serves as their owner.
    /// </summary>
    sealed class Host : Component;

    [Fact]
    public void A_coroutine_that_is_ended_by_what_it_waits_for_ends_with_that()
    {
        var host = new Node().Add<Host>();
        // Declared ahead of the start because Inner captures the variable and stops the routine
        // through it.
        var (steps, outer) = (0, default(Coroutine));
        outer = host.StartCoroutine(Outer());
        Engine.StepFor(.5);
        Assert.Equal((0, false, 0), (steps, outer.IsRunning, Engine.Coroutines.Count));

        IEnumerator Outer()
        {
            // Waiting a frame first makes sure that outer is assigned before Inner uses it.
            yield return null;
            yield return Inner();
        }

        IEnumerator Inner()
        {
            outer!.Stop();
            // The count rises only when the loop is resumed after a yield, so 0 steps proves that
            // Inner got no further turn once its waiter was stopped.
            for (; ; steps++) yield return null;
        }
    }

    [Fact]
    public void Something_endless_on_a_part_without_a_node_stops_nobody_else()
    {
        var node = new Node();
        // This image belongs to no node, and its endless fade is queued ahead of the move, which
        // must still reach its end.
        new Image().FadeTo(0, 1).Endless();
        node.MoveXTo(1, .2);
        Engine.StepFor(.5);
        Assert.Equal(1, node.LocalPosition.X);
    }

    [Fact]
    public void A_wait_for_anything_that_ended_goes_on_in_the_next_frame()
    {
        var host = new Node().Add<Host>();
        var lines = new List<string>();
        IEnumerator AtOnce() { yield break; }
        IEnumerator Fails() { yield return null; throw new InvalidOperationException("broken"); }
        // The finally block runs when the routine is stopped, which puts "stopped" ahead of the
        // lines of those that waited.
        IEnumerator Long() { try { while (true) yield return null; } finally { lines.Add("stopped"); } }
        IEnumerator For(string name, object what) { yield return what; lines.Add(name); }
        var stopped = host.StartCoroutine(Long());
        host.StartCoroutine(For("at once", AtOnce()));
        host.StartCoroutine(For("failed", host.StartCoroutine(Fails())));
        host.StartCoroutine(For("long", stopped));
        host.StartCoroutine(For("done task", Task.CompletedTask));
        // Even a wait for something already finished takes until the next frame, so nothing is
        // logged by the starts themselves.
        Assert.Empty(lines);
        Engine.Step();
        Assert.Equal(["at once", "done task"], lines);
        stopped.Stop();
        Engine.Step();
        // A waiter goes on whether its routine failed or was stopped; the exception is not passed
        // on to it, which is why a single error is found below.
        Assert.Equal(["at once", "done task", "stopped", "failed", "long"], lines);
        Assert.Contains("broken", Assert.Single(Errors).Message);
    }

    [Fact]
    public void What_is_hurried_shows_its_rest_in_parts_and_calls_whom_it_passes()
    {
        // One frame is short enough to vanish when the seen values are rounded to whole numbers.
        const double Frame = 1.0 / 60;
        var (at, seen, isTold) = (0f, new List<float>(), false);
        var story = new Sequence(new Node());
        // It runs linearly from 0 to 8 in 8 seconds, so the value equals the seconds played.
        story.Insert(0, new Node().Animate(_ => 0, (_, x) => at = x, 8, 8).Ease(Ease.Linear));
        story.Insert(6, () => isTold = true);
        Engine.Step(Frame);
        foreach (var part in (double[])[.5, .5, 1])
        {
            // Hurry skips a share of what is left, not of the whole: from 0.02 half of the rest
            // leads to about 4, half of the remaining 4 to about 6, and a share of 1 to the end at
            // 8. The call at 6 seconds is jumped over on the way and must be made all the same.
            story.Hurry(part);
            Engine.Step(Frame);
            seen.Add(MathF.Round(at));
        }
        Assert.Equal([4, 6, 8], seen);
        Assert.True(isTold && !story.IsRunning);
    }

    [Fact]
    public void An_end_of_frame_comes_once_a_frame_for_each_routine()
    {
        var host = new Node().Add<Host>();
        var lines = new List<int>();
        IEnumerator Watch(Func<bool> isDone, int name)
        {
            while (!isDone())
            {
                yield return Wait.EndOfFrame;
                lines.Add(name);
                // Begun in this very phase, it waits for the next frame even when another one gives up its turn.
                if (name == 1 && lines.Count == 1) host.StartCoroutine(Watch(() => lines.Count > 5, 3));
            }
        }
        var progress = 0.4;
        host.StartCoroutine(Watch(() => progress >= 1, 1));
        var second = host.StartCoroutine(Watch(() => progress >= 1, 2));
        Engine.Step();
        Assert.Equal([1, 2], lines);
        // The second routine gives up its turn here, while the third, begun in the last frame, has
        // its first one in the next step: 1, then 3.
        second.Stop();
        Engine.Step();
        Assert.Equal([1, 2, 1, 3], lines);
        // The condition is tested after a line is added, so routine 1 logs once more before it
        // sees the progress. That makes five lines, and the sixth, by routine 3, fulfils its own
        // condition of more than 5.
        progress = 1;
        Engine.Step();
        Assert.Equal([1, 2, 1, 3, 1, 3], lines);
        Engine.Step();
        Assert.Equal((6, 0), (lines.Count, Engine.Coroutines.Count));
    }

    [Fact]
    public void One_wait_may_serve_many_routines()
    {
        var host = new Node().Add<Host>();
        // Both routines yield this same object. The second starts at 0.3 and has to end at 0.8, so
        // the moment of waking must be kept for each routine and not in the wait.
        var (tick, ends) = (Wait.Seconds(0.5), new List<double>());
        IEnumerator Steps() { yield return tick; ends.Add(Math.Round(Engine.Clock.Time, 3)); }
        host.StartCoroutine(Steps());
        Engine.StepFor(0.3, 0.1);
        host.StartCoroutine(Steps());
        Engine.StepFor(1, 0.1);
        Assert.Equal([0.5, 0.8], ends);
    }

    [Fact]
    public void A_long_frame_counts_a_third_of_a_second_in_the_game()
    {
        var steps = new Node().Add<Stepper>();
        Engine.Step(5);
        // Game time is capped at a third of a second while unscaled and real time take the full
        // five. The fixed steps follow the capped time; uncapped there would be about fifteen
        // times as many.
        Assert.Equal((1 / 3f, 5f, 5.0, 16), (Engine.Clock.Delta, Engine.Clock.UnscaledDelta, Engine.Clock.RealTime, steps.Count));
        Engine.Clock.Scale = 0;
        // With a scale of 0 no game time gathers, so even a hundred frames bring no further fixed
        // step.
        for (var i = 0; i < 100; i++) Engine.Step();
        Assert.Equal((0f, 16), (Engine.Clock.Delta, steps.Count));
    }

    sealed class Stepper : Component, IEachStep
    {
        /// <summary>
        /// Counts the fixed steps, of which one frame may bring several or none.
        /// </summary>
        public int Count;
        public void EachStep() => Count++;
    }

    [Fact]
    public void Game_time_stands_while_real_time_goes_on()
    {
        var host = new Node().Add<Host>();
        var lines = new List<string>();
        IEnumerator After(Wait wait, string name) { yield return wait; lines.Add(name); }
        host.StartCoroutine(After(Wait.Seconds(0.5), "game"));
        host.StartCoroutine(After(Wait.RealSeconds(0.5), "real"));
        host.Node.ScaleTo(2, 0.5).Then(() => lines.Add("tween"));
        host.Node.MoveXTo(1, 0.5).RealTime().Then(() => lines.Add("real tween"));
        Engine.Clock.Scale = 0;
        Engine.StepFor(2);
        // Both are due at the same moment, and the tween comes first although the routine was
        // started earlier: within a frame, tweens go ahead of waiting routines. The same order
        // shows below for game time.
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
        // Its start is read after the delay, when the first tween has reached 1.2. Halfway, at 0.3
        // seconds, the scale is therefore 1.1; a start read at this call would have been 1 and
        // left nothing to move.
        node.ScaleTo(1, 0.2).Ease(Ease.Linear).Delay(0.2);
        Engine.StepFor(0.2, 0.05);
        Assert.Equal(1.2f, node.LocalScale.X, 4);
        Engine.StepFor(0.1, 0.05);
        Assert.Equal(1.1f, node.LocalScale.X, 4);
        Engine.StepFor(0.1, 0.05);
        Assert.Equal(1, node.LocalScale.X);
    }

    [Fact]
    public void Growing_in_is_small_at_once_and_swings_over_its_end()
    {
        var node = new Node { LocalScale = new Vector3(2) };
        node.ScaleFrom(0, 0.4).Ease(Ease.OutBack);
        // The start value is written by the call itself, before any step, so the node does not
        // flash up at full size for a frame.
        Assert.Equal(Vector3.Zero, node.LocalScale);
        var largest = 0f;
        for (var i = 0; i < 8; i++)
        {
            Engine.Step(0.05);
            largest = MathF.Max(largest, node.LocalScale.X);
        }
        // OutBack overshoots by about a tenth of the way, which is 2.2 for a way from 0 to 2,
        // before it settles on the exact end.
        Assert.InRange(largest, 2.1f, 2.3f);
        Assert.Equal(new Vector3(2), node.LocalScale);
    }

    /// <summary>Whatever comes up twice in a row must not stay as small as it was.</summary>
    [Theory, InlineData(0, false), InlineData(3, false), InlineData(3, true)]
    public void What_begins_to_grow_anew_gets_as_large_as_ever(int frames, bool isPart)
    {
        var node = new Node { LocalScale = new Vector3(2) };
        var first = node.ScaleFrom(0, 0.4);
        if (isPart) new Sequence(node).Append(first);
        for (var i = 0; i < frames; i++) Engine.Step(0.05);
        // The node stands at 0 or partway up when this is called, yet the goal must be the full 2
        // that the first tween was heading for, also when that one is a member of a sequence.
        node.ScaleFrom(0, 0.4);
        for (var i = 0; i < 9; i++) Engine.Step(0.05);
        Assert.Equal(new Vector3(2), node.LocalScale);
    }

    [Fact]
    public void Of_two_on_one_property_the_later_wins_and_stopping_takes_one_target()
    {
        var canvas = Canvas.ForScreen();
        var image = new RectNode("icon", canvas.Node).Add<Image>();
        var ends = new List<string>();
        image.FadeTo(0, 1).Ease(Ease.Linear).Then(() => ends.Add("old fade"));
        image.FadeTo(1, 0.5).Ease(Ease.Linear).Then(() => ends.Add("new fade"));
        image.Node.MoveXTo(100, 1).Then(() => ends.Add("move"));
        var row = new Sequence().Append(image.Node.MoveYTo(100, 0.2)).Append(() => ends.Add("row"));
        Engine.StepFor(0.1, 0.1);
        // The later fade starts from what the earlier one has just written. After 0.1 seconds the
        // old one gives 0.9, and the new one has done a fifth of the way from there to 1: 0.9 +
        // 0.2 * 0.1 = 0.92.
        Assert.Equal(0.92f, image.Color.A, 3);
        // Stops what has the node as its target, the plain move and the member of the sequence.
        // The fades have the image as theirs and go on.
        image.Node.StopTweens();
        var at = image.Node.LocalPosition;
        Engine.StepFor(1, 0.1);
        // The rest of a sequence runs on, and the old fade goes on writing once the new one has ended.
        Assert.Equal(["row", "new fade", "old fade"], ends);
        Assert.Equal((at, 0f, false), (image.Node.LocalPosition, image.Color.A, row.IsRunning));
    }

    [Fact]
    public void A_failing_member_ends_alone_and_a_missing_target_silently()
    {
        var (good, bad, gone) = (new Node("good"), new Node("bad"), new Node("gone"));
        var ends = 0;
        // The first member throws when it writes its value. That ends this member alone: the move
        // after it still runs, and so does the final callback.
        new Sequence()
            .Append(bad.Animate(_ => 0, (_, _) => throw new InvalidOperationException("oh"), 1, 0.2))
            .Append(good.MoveXTo(1, 0.2))
            .Then(() => ends++);
        good.After(0.1, () => throw new InvalidOperationException("call")).Then(() => ends++);
        // Its own start callback destroys the target, after which the tween is dropped without an
        // error and without its end callback. The two ends counted below come from the sequence
        // and the failed call.
        gone.MoveXTo(1, 0.2).Delay(0.2).OnStart(gone.DestroyNow).Then(() => ends++);
        // A paused tween makes no progress, yet it must be dropped with its target, or the count
        // below would not be 0.
        gone.MoveYTo(1, 100).Pause();
        Engine.StepFor(0.5, 0.1);
        Assert.Equal((1f, 2, 0), (good.LocalPosition.X, ends, Engine.Tweens.Count));
        // Only the text after the last colon and blank is compared, which leaves out whatever the
        // log puts in front of the message.
        Assert.Equal(["oh", "call"], Errors.Select(e => e.Message.Split(": ")[^1]));
    }

    [Fact]
    public void Calls_due_in_one_frame_run_in_order_and_targets_may_go()
    {
        var (node, other) = (new Node("a"), new Node("b"));
        var lines = new List<int>();
        var sequence = new Sequence();
        for (var i = 20; i >= 0; i--)
        {
            // All closures of a for loop share its variable, which is -1 when the loop is over, so
            // each needs a copy of its own. Inserting from 20 down to 0 shows that times decide
            // the order, not the insertion.
            var n = i;
            sequence.Insert(n * 0.1, () => lines.Add(n));
        }
        sequence.Insert(0.3, other.ScaleTo(3, 0.5).Then(() => lines.Add(-1)));
        Engine.Step(0.25);
        Assert.Equal([0, 1, 2], lines);
        Engine.Step(0.1);
        // The scaling began at 0.3 and is under way when its target goes. Its -1 must be missing
        // from the lines, while the calls of the sequence run on to 20.
        other.DestroyNow();
        Engine.StepFor(2, 0.1);
        Assert.Equal(Enumerable.Range(0, 21), lines);
        Assert.Empty(Errors);
    }

    [Fact]
    public void After_a_long_frame_starts_ends_and_calls_come_in_the_order_of_their_times()
    {
        var node = new Node();
        var lines = new List<string>();
        // The start callback writes down the position at that moment, so "b from 1.0" proves that
        // a was brought to its end before b took its start.
        Tween Move(string name, float x, double seconds) => node.MoveXTo(x, seconds).Ease(Ease.Linear)
            .OnStart(() => lines.Add($"{name} from {node.LocalPosition.X:0.0}")).Then(() => lines.Add($"{name} ends"));
        // All of this falls into one step of 0.3 seconds: a runs to 0.2 with the call at 0.1, b
        // starts at 0.2, and the inner sequence runs from 0.25 to 0.29 with "between" at 0.27 in
        // its middle. The endless tween without length at 0.28 uses up no time and must not trap
        // the step in a loop.
        new Sequence()
            .Append(Move("a", 1, 0.2))
            .Append(Move("b", 3, 5))
            .Insert(0.1, () => lines.Add("call"))
            .Insert(0.25, new Sequence().Append(() => lines.Add("inner")).Interval(0.04).Append(() => lines.Add("inner end")))
            .Insert(0.27, () => lines.Add("between"))
            .Insert(0.28, new Node().ScaleTo(2, 0).Endless());
        Engine.Step(0.3);
        Assert.Equal(["a from 0.0", "call", "a ends", "b from 1.0", "inner", "between", "inner end"], lines);
    }

    [Fact]
    public void A_loop_begins_again_with_everything_where_it_was()
    {
        var (first, second) = (new Node("first"), new Node("second"));
        new Sequence()
            .Interval(0.2)
            .Append(first.MoveXTo(1, 0.2).Ease(Ease.Linear))
            .Append(second.MoveXTo(1, 0.2).Ease(Ease.Linear))
            .Append(first.MoveXTo(2, 0.2).Ease(Ease.Linear))
            .Endless();
        // One round takes 0.8 seconds, so this is 0.1 into the second round's pause. The first
        // node is moved twice and has to go back to 0, the start of its earlier move, not to 1,
        // the start of its later one.
        Engine.StepFor(0.9, 0.1);
        Assert.Equal((0f, 0f), (first.LocalPosition.X, second.LocalPosition.X));
        // At 1.1 seconds the second round is 0.3 old: 0.2 of pause and half of the first move.
        Engine.StepFor(0.2, 0.1);
        Assert.Equal((0.5f, 0f), (MathF.Round(first.LocalPosition.X, 3), second.LocalPosition.X));
    }

    [Fact]
    public void What_is_destroyed_can_no_longer_be_moved()
    {
        var node = new RectNode("gone", Canvas.ForScreen().Node);
        var image = node.Add<Image>();
        node.DestroyNow();
        Assert.Throws<MissingObjectException>(() => node.ScaleTo(2, 1));
        Assert.Throws<MissingObjectException>(() => image.FadeTo(0, 1));
        Assert.Throws<MissingObjectException>(() => new Sequence(node));
        // A refused call must leave nothing behind among the running tweens.
        Assert.Equal(0, Engine.Tweens.Count);
    }

    /// <summary>Whatever the frames are, the times of the outer one are a rounding error away from those of the inner.</summary>
    [Fact]
    public void A_sequence_within_another_plays_all_its_legs()
    {
        for (var length = .5; length < 2; length += .1)
        {
            var (node, begun, ends) = (new Node(), Engine.Clock.Time, new List<double>());
            // The callback reads the clock of the frame that makes the call, not the moment it was
            // due, so the comparison allows 0.03 seconds.
            var inner = new Sequence(node).Append(node.MoveXTo(100, length)).Append(() => ends.Add(Engine.Clock.Time - begun));
            inner.Legs(2);
            new Sequence(node).Insert(.3, inner);
            Engine.StepFor(5);
            Assert.Equal([.3 + length, .3 + 2 * length], ends, (due, at) => Math.Abs(due - at) < .03);
        }
    }

    [Fact]
    public void Legs_paths_turns_and_shakes_end_exactly()
    {
        var node = new Node();
        var ends = 0;
        node.MoveYTo(1, 0.3).Legs(3, backAndForth: true).Then(() => ends++);
        Engine.StepFor(0.2, 0.1);
        var there = node.LocalPosition.Y;
        // The move turns back at 0.3, so 0.2 and 0.4 seconds lie equally far from the turn and
        // give the same height. Three legs end on the way up, at 1 after 0.9 seconds.
        Engine.StepFor(0.2, 0.1);
        Assert.Equal(there, node.LocalPosition.Y, 4);
        Engine.StepFor(0.5, 0.1);
        Assert.Equal((1, 1f), (ends, node.LocalPosition.Y));

        var flying = new Node();
        flying.FlyThrough([Vector3.Zero, new Vector3(3, 3, 0), new Vector3(6, 0, 0)], 1).Ease(Ease.Linear);
        var ways = new List<float>();
        for (var i = 0; i < 10; i++)
        {
            var before = flying.Position;
            Engine.Step(0.1);
            ways.Add(Vector3.Distance(before, flying.Position));
            // The two halves of the path are equally long, so half the time must lead to the
            // middle point.
            if (i == 4) Assert.True(Vector3.Distance(new Vector3(3, 3, 0), flying.Position) < 1e-3f);
        }
        // Equal ways in equal times, but for the bends within a step.
        Assert.InRange(ways.Max() / ways.Min(), 1, 1.05);
        Assert.Equal(new Vector3(6, 0, 0), flying.Position);

        var turning = new Node { LocalAngles = new Vector3(0, 0, 350) };
        // From 350 to 10 the short way is 20 degrees through 360, of which a quarter gives 355.
        turning.TurnTo(new Vector3(0, 0, 10), 1).Ease(Ease.Linear);
        Engine.StepFor(0.25, 0.05);
        Assert.Equal(355, turning.LocalAngles.Z, 2);
        var spinning = new Node();
        // A spin keeps its full turns instead of taking the short way, which would be none here.
        // It makes 72 degrees a second backwards, so one second leads to 288.
        spinning.SpinTo(new Vector3(0, 0, -360000), 5000).Ease(Ease.Linear);
        Engine.StepFor(1, 0.05);
        Assert.Equal(360 - 72, spinning.LocalAngles.Z, 1);

        node.ShakeScale(0.5, 0.3f);
        Engine.StepFor(0.25, 0.05);
        Assert.NotEqual(Vector3.One, node.LocalScale);
        Engine.StepFor(0.3, 0.05);
        // The comparison is exact: a shake may not leave the smallest remainder in the scale.
        Assert.Equal(Vector3.One, node.LocalScale);
    }

    [Fact]
    public void Idle_frames_with_running_motion_allocate_nothing()
    {
        var host = new Node().Add<Host>();
        IEnumerator Forever() { while (true) yield return null; }
        host.StartCoroutine(Forever());
        for (var i = 0; i < 100; i++) new Node().SpinTo(new Vector3(0, 0, 360), 1).Endless();
        // Plays the first second before measuring, so that what is allocated once at the beginning
        // is not counted.
        Engine.StepFor(1);
        Assert.Equal(0, Garbage.OfFrames(() => Engine.Step()));
    }
}
