/*
 * Presents the game's phases through a single state machine that this module owns and FsmManager
 * updates, which is why its own Update is empty. Register must come first, since it creates the
 * machine; StartProcedure then enters the first phase. Later changes come from the procedures
 * themselves, through the ChangeState they inherit. Shutdown gives the machine up, and Register is
 * needed again.
 */
namespace GameFrame.Procedure;

/// <summary>The phases of the game, one of which is current.</summary>
public interface IProcedureManager
{
    ProcedureBase? CurrentProcedure { get; }
    float CurrentProcedureTime { get; }
    void StartProcedure<T>() where T : ProcedureBase;
    void StartProcedure(Type procedureType);
    bool HasProcedure<T>() where T : ProcedureBase;
    bool HasProcedure(Type procedureType);
    T? GetProcedure<T>() where T : ProcedureBase;
    ProcedureBase? GetProcedure(Type procedureType);
}

/// <summary>Keeps the procedures as the states of one machine, which the state-machine module drives.</summary>
public sealed class ProcedureManager : GameFrameModule, IProcedureManager
{
    FsmManager? manager;
    IFsm<IProcedureManager>? fsm;

    public override int Priority => ModulePriority.ProcedurePriority;
    /// <summary>
    /// Null between Register and StartProcedure. The cast holds because Register takes nothing but
    /// procedures.
    /// </summary>
    public ProcedureBase? CurrentProcedure => (ProcedureBase?)Procedures.CurrentState;
    public float CurrentProcedureTime => Procedures.CurrentStateTime;

    /// <summary>
    /// Throws before Register and after Shutdown; Init alone is not enough.
    /// </summary>
    IFsm<IProcedureManager> Procedures => fsm ?? throw new GameFrameException("You must initialize procedure first.");

    public override void Init() => Ready();
    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }

    public override void Shutdown()
    {
        // When everything shuts down, the machine has gone before with its manager.
        if (fsm != null) manager?.DestroyFsm(fsm);
        fsm = null;
        manager = null;
        IsInit = false;
    }

    public void Register(params ProcedureBase[] procedures)
    {
        manager = GameFrameEntry.GetModule<FsmManager>();
        // The machine has no name, so a second Register throws while the first machine exists.
        // OnInit of the procedures runs inside this call, before fsm is set, so they must use the
        // machine passed to them.
        fsm = manager.CreateFsm<IProcedureManager>(this, procedures);
    }

    /// <summary>
    /// Throws when a procedure is already current.
    /// </summary>
    public void StartProcedure<T>() where T : ProcedureBase => Procedures.Start<T>();
    public void StartProcedure(Type procedureType) => Procedures.Start(procedureType);
    public bool HasProcedure<T>() where T : ProcedureBase => Procedures.HasState<T>();
    public bool HasProcedure(Type procedureType) => Procedures.HasState(procedureType);
    public T? GetProcedure<T>() where T : ProcedureBase => Procedures.GetState<T>();
    public ProcedureBase? GetProcedure(Type procedureType) => (ProcedureBase?)Procedures.GetState(procedureType);
}
