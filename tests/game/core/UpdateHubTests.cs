/*
 * Checks the hub that calls registered handles in each frame, or in each physics step for fixed
 * ones. Writes makes a handle that leaves its text in calls, and Frames runs one frame and
 * compares exactly what was called in it. A test therefore registers or removes handles first and
 * then asks for frame after frame.
 */
namespace Varnlake.Tests.Core;

public sealed class UpdateHubTests : GameTest
{
    readonly List<string> calls = [];

    UpdateManager.UpdateHandle Writes(string text) => () => calls.Add(text);

    /// <summary>
    /// Clears calls first, so only this frame counts; without arguments it asserts that nothing was
    /// called.
    /// </summary>
    void Frames(params string[] expected)
    {
        calls.Clear();
        Engine.Step(0.02);
        Assert.Equal(expected, calls);
    }

    [Fact]
    public void Who_comes_or_goes_during_a_frame_counts_from_the_next()
    {
        // Declared ahead of the handle, which needs its own ID to remove itself while it runs.
        var id = 0;
        id = UpdateManager.AddHandle(() =>
        {
            calls.Add("once");
            UpdateManager.RemoveHandleById(id);
            UpdateManager.AddHandle(Writes("new"));
        });
        UpdateManager.AddHandle(Writes("plain"));
        UpdateManager.AddForceHandle(Writes("forced"));
        // The forced handle comes first although it was added last, and the one added during this
        // frame has to wait for the next.
        Frames("forced", "once", "plain");
        Frames("forced", "plain", "new");
    }

    [Fact]
    public void A_handle_with_several_ids_loses_exactly_the_one_removed()
    {
        var handle = Writes("x");
        var first = UpdateManager.AddHandle(handle);
        var second = UpdateManager.AddHandle(handle);
        Assert.Equal((1, 2), (first, second));
        UpdateManager.RemoveHandleById(second);
        // Removing the same ID again must not take away the registration that first still stands
        // for.
        UpdateManager.RemoveHandleById(second);
        Frames("x");
        UpdateManager.RemoveHandleById(first);
        Frames();
        UpdateManager.AddHandle(handle);
        UpdateManager.AddHandle(handle);
        // Removal by handle takes away one registration, so one of the two stays.
        UpdateManager.RemoveHandle(handle);
        Frames("x");
    }

    [Fact]
    public void A_physics_step_knows_removals_from_the_next_frame_on()
    {
        var id = UpdateManager.AddFixedHandle(Writes("step"));
        Engine.Step(0.01);
        UpdateManager.RemoveHandleById(id);
        // Removed between frames, the handle is still called once, because the step runs before
        // the removal takes effect.
        Frames("step");
        Frames();
    }

    [Fact]
    public void After_the_last_id_counting_begins_again()
    {
        // The highest ID given out is 2147483646, one below the largest int; after it comes 1.
        UpdateManager.Instance.LastId = 2147483644;
        Assert.Equal(2147483645, UpdateManager.AddHandle(Writes("")));
        Assert.Equal(2147483646, UpdateManager.AddHandle(Writes("")));
        Assert.Equal(1, UpdateManager.AddHandle(Writes("")));
    }

    [Fact]
    public void The_hub_survives_scenes_and_comes_back_after_its_end()
    {
        UpdateManager.AddHandle(Writes("x"));
        Engine.Scenes.Replace("next");
        Frames("x");
        // The handles and the count go with the node. The next AddHandle finds a new hub, which
        // begins at 1 and no longer knows x.
        UpdateManager.Instance.Node.DestroyNow();
        Frames();
        Assert.Equal(1, UpdateManager.AddHandle(Writes("y")));
        Frames("y");
    }

    [Fact]
    public void A_delayed_call_waits_in_game_time()
    {
        TimeHelper.Delay(1, () => calls.Add("late"));
        // With the scale at 0, two seconds of frames add no game time, so the delay of 1 second
        // has not moved.
        Engine.Clock.Scale = 0;
        Engine.StepFor(2);
        Assert.Empty(calls);
        Engine.Clock.Scale = 1;
        Engine.StepFor(1.1);
        Assert.Equal(["late"], calls);
    }
}
