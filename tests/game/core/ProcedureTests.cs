/*
 * Tests that ProcedureManager runs its procedures as states of a machine owned by FsmManager, from
 * registration through a change of state to shutdown.
 */
namespace Varnlake.Tests.Core;

public sealed class ProcedureTests : GameTest
{
    public sealed class First : ProcedureBase
    {
        /// <summary>
        /// Leaves at the first update, so a single Update of the machines is enough to reach
        /// Second.
        /// </summary>
        public override void OnUpdate(IFsm<IProcedureManager> fsm, float elapse, float realElapse) => ChangeState<Second>(fsm);
    }

    public sealed class Second : ProcedureBase;
    public sealed class Unknown : ProcedureBase;

    [Fact]
    public void Procedures_follow_each_other_and_say_so()
    {
        var machines = Started<FsmManager>();
        var procedures = Started<ProcedureManager>();
        // Before Register there is no machine to ask, which is an error; after it, and before
        // StartProcedure, the answer is null.
        Fails("You must initialize procedure first.", () => _ = procedures.CurrentProcedure);

        procedures.Register(new First(), new Second());
        Assert.Null(procedures.CurrentProcedure);
        Assert.Equal("GameFrame.Procedure.IProcedureManager", machines.GetAllFsms()[0].FullName);
        procedures.StartProcedure<First>();
        machines.Update(1, 1);
        Assert.IsType<Second>(procedures.CurrentProcedure);
        Assert.Null(procedures.GetProcedure<Unknown>());

        // The machines go first; the procedures must cope with that.
        GameFrameEntry.Shutdown();
        // Exactly once: Second is left when its machine ends, and the procedure manager must not
        // leave it again.
        Assert.Equal(1, Lines.Times($"Enter '{typeof(Second)}' procedure."));
        Assert.Equal(1, Lines.Times($"Leave '{typeof(Second)}' procedure."));
    }
}
