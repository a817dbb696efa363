/*
 * Checks FsmManager and its state machines: the order of calls to states, events, time, and
 * machines that are destroyed while the manager is at work. The steps A and B write their calls
 * into a shared list that the tests compare. The other states act on the manager from inside its
 * own loops, where a changing collection would break a careless walk.
 */
namespace Varnlake.Tests.Core;

public sealed class FsmTests : GameTest
{
    readonly List<string> calls = [];
    readonly FsmManager manager;

    public FsmTests() => manager = Started<FsmManager>();

    abstract class Step(List<string> calls) : FsmState<FsmTests>
    {
        /// <summary>
        /// When set, the state hands over to this one while it is still being entered.
        /// </summary>
        public Type? Next;

        public override void OnInit(IFsm<FsmTests> fsm)
        {
            calls.Add($"init {GetType().Name}");
            // Subscribed at init, so both states of a machine are subscribed before either is
            // entered.
            SubscribeEvent(1, (_, _, data) => calls.Add($"{GetType().Name} got {data}"));
        }

        public override void OnEnter(IFsm<FsmTests> fsm)
        {
            calls.Add($"enter {GetType().Name}");
            if (Next != null) ChangeState(fsm, Next);
        }

        public override void OnLeave(IFsm<FsmTests> fsm, bool isShutdown) => calls.Add($"leave {GetType().Name} {isShutdown}");

        public override void OnDestroy(IFsm<FsmTests> fsm)
        {
            base.OnDestroy(fsm);
            calls.Add($"destroy {GetType().Name}");
        }
    }

    sealed class A(List<string> calls) : Step(calls);
    sealed class B(List<string> calls) : Step(calls);
    sealed class Ending(FsmManager manager) : FsmState<object>
    {
        /// <summary>
        /// Removes its machine in the middle of the manager's update.
        /// </summary>
        public override void OnUpdate(IFsm<object> fsm, float elapse, float realElapse) => manager.DestroyFsm(fsm);
    }

    sealed class Counting : FsmState<object>
    {
        public int Updates;
        public override void OnUpdate(IFsm<object> fsm, float elapse, float realElapse) => Updates++;
    }

    [Fact]
    public void A_state_may_change_while_it_is_entered_and_all_are_destroyed_at_the_end()
    {
        var fsm = manager.CreateFsm(this, new A(calls) { Next = typeof(B) }, new B(calls));
        fsm.Start<A>();
        Assert.IsType<B>(fsm.CurrentState);
        // All states are initialized when the machine is created, before any is entered. A is left
        // before B is entered, although A's OnEnter has not yet returned.
        Assert.Equal(["init A", "init B", "enter A", "leave A False", "enter B"], calls);

        calls.Clear();
        Assert.True(manager.DestroyFsm(fsm));
        // Only the current state is left, with true for shutdown, but every state is destroyed, in
        // the order given.
        Assert.Equal(["leave B True", "destroy A", "destroy B"], calls);
        Assert.False(manager.DestroyFsm(fsm));
    }

    [Fact]
    public void Events_reach_the_current_state_only()
    {
        var fsm = manager.CreateFsm(this, new A(calls), new B(calls));
        fsm.Start<B>();
        calls.Clear();
        fsm.FireEvent(this, 1, "x");
        // Nobody subscribed to event 2, which is no error.
        fsm.FireEvent(this, 2);
        Assert.Equal(["B got x"], calls);
    }

    [Fact]
    public void Time_in_a_state_is_scaled_and_begins_anew()
    {
        var fsm = manager.CreateFsm(this, new A(calls), new B(calls));
        manager.Update(1, 1);
        Assert.Equal(0, fsm.CurrentStateTime);
        fsm.Start<A>();
        // The first number, the scaled time, counts: 0.5 is added and not 1, and the next update
        // adds 0 though real time passes. What passed before the start is not counted.
        manager.Update(0.5f, 1);
        manager.Update(0, 1);
        Assert.Equal(0.5f, fsm.CurrentStateTime);
    }

    [Fact]
    public void A_machine_that_ends_itself_costs_the_next_one_no_frame()
    {
        var counting = new Counting();
        manager.CreateFsm<object>("ends", this, new Ending(manager)).Start<Ending>();
        manager.CreateFsm<object>("counts", this, counting).Start<Counting>();
        manager.Update(0.1f, 0.1f);
        manager.Update(0.1f, 0.1f);
        // Two updates for two rounds: the machine after the removed one is not skipped in the
        // round of the removal.
        Assert.Equal(2, counting.Updates);
        Assert.Equal(1, manager.Count);
    }

    sealed class Leading(FsmManager manager) : FsmState<object>
    {
        public override void OnLeave(IFsm<object> fsm, bool isShutdown)
        {
            // Run during Shutdown, this also asks to destroy the machine that is just being left,
            // so the manager must bear a second request for it as well as the loss of machines it
            // has yet to reach.
            manager.DestroyFsm<object>("first");
            manager.DestroyFsm<object>("last");
        }
    }

    [Fact]
    public void The_end_of_all_survives_one_that_takes_others_along()
    {
        foreach (var name in (string[])["first", "second", "last"])
            manager.CreateFsm<object>(name, this, new Leading(manager)).Start<Leading>();
        manager.Shutdown();
        Assert.Equal(0, manager.Count);
    }

    [Fact]
    public void Misuse_is_named()
    {
        var fsm = manager.CreateFsm("a", this, new A(calls));
        // The name is part of the identity: a machine called "a" is not found without its name,
        // and an unnamed one may exist beside it.
        Assert.Null(manager.GetFsm<FsmTests>());
        Assert.Same(fsm, manager.GetFsm<FsmTests>("a"));
        Fails("Current state is invalid.", () => fsm.FireEvent(this, 1));
        // A refused start leaves the machine as it was, so the next line can still start it.
        Fails($"FSM '{typeof(FsmTests)}.a' can not start state '{typeof(B)}' which is not exist.", fsm.Start<B>);
        fsm.Start<A>();
        Fails("FSM is running, can not start again.", fsm.Start<A>);
        Fails($"Already exist FSM '{typeof(FsmTests)}.a'.", () => manager.CreateFsm("a", this, new A(calls)));
        Fails($"FSM '{typeof(FsmTests)}' state '{typeof(A)}' is already exist.",
            () => manager.CreateFsm(this, new A(calls), new A(calls)));
        Fails("FSM states is invalid.", () => manager.CreateFsm(this));
        Fails("Data name is invalid.", () => fsm.GetData(""));
    }
}
