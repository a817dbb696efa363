namespace GameFrame.Procedure;

/// <summary>A top-level phase of the game's life. Enters and leaves with a line in the log.</summary>
public abstract class ProcedureBase : FsmState<IProcedureManager>
{
    public override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        CLog.LogProcedure($"Enter '{GetType().FullName}' procedure.");
    }

    public override void OnLeave(IFsm<IProcedureManager> fsm, bool isShutdown)
    {
        base.OnLeave(fsm, isShutdown);
        CLog.LogProcedure($"Leave '{GetType().FullName}' procedure.");
    }
}
