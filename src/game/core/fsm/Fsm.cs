/*
 * Runs one state machine, whose states are fixed in the constructor and found by their type. Start
 * enters the first state, ChangeState leaves the current one and enters another, and Update and
 * FireEvent reach only the current one. Both ways in go through Enter, which resets the time in
 * the state. Shutdown leaves the current state, destroys all of them and empties the tables, so
 * the machine cannot be started again.
 */
namespace GameFrame.Fsm;

sealed class Fsm<T> : FsmBase, IFsm<T> where T : class
{
    /// <summary>
    /// Keyed by the exact runtime type, so asking for a base class finds nothing. The order is the
    /// one given, and OnDestroy follows it.
    /// </summary>
    readonly OrderedDictionary<Type, FsmState<T>> states = [];
    readonly Dictionary<string, Variable> datas = [];
    float stateTime;
    bool isDestroyed;

    public Fsm(string? name, T? owner, FsmState<T>?[]? given) : base(name)
    {
        Owner = owner ?? throw new GameFrameException("FSM owner is invalid.");
        if (given is not { Length: > 0 }) throw new GameFrameException("FSM states is invalid.");
        foreach (var state in given)
        {
            if (state == null) throw new GameFrameException("FSM states is invalid.");
            if (!states.TryAdd(state.GetType(), state))
                throw new GameFrameException($"FSM '{Key}' state '{state.GetType().FullName}' is already exist.");
            // Runs inside the loop, so a state sees only itself and those before it: given A, B
            // and C, HasState for C is still false during the OnInit of A.
            state.OnInit(this);
        }
    }

    public T Owner { get; }
    public FsmState<T>? CurrentState { get; private set; }
    public override Type OwnerType => typeof(T);
    public override int FsmStateCount => states.Count;
    public override bool IsRunning => CurrentState != null;
    public override bool IsDestroyed => isDestroyed;
    public override string? CurrentStateName => CurrentState?.GetType().FullName;
    public override float CurrentStateTime => stateTime;

    string Key => Utility.Text.GetFullName(typeof(T), Name);

    public void Start<TState>() where TState : FsmState<T> => Start(typeof(TState));

    public void Start(Type stateType)
    {
        if (IsRunning) throw new GameFrameException("FSM is running, can not start again.");
        Enter(GetState(stateType) ?? throw new GameFrameException(
            $"FSM '{Key}' can not start state '{stateType.FullName}' which is not exist."));
    }

    public void ChangeState(Type stateType)
    {
        var current = Running();
        // Looked up before OnLeave, so an unknown type throws while the current state is still
        // untouched.
        var next = GetState(stateType) ?? throw new GameFrameException(
            $"FSM '{Key}' can not change state to '{stateType.FullName}' which is not exist.");
        // The old state is still CurrentState during this call. Changing to the type that is
        // already current leaves and enters it again, with its time back at 0.
        current.OnLeave(this, false);
        Enter(next);
    }

    public bool HasState<TState>() where TState : FsmState<T> => HasState(typeof(TState));
    public bool HasState(Type stateType) => states.ContainsKey(stateType);
    public TState? GetState<TState>() where TState : FsmState<T> => (TState?)GetState(typeof(TState));
    public FsmState<T>? GetState(Type stateType) => states.GetValueOrDefault(stateType);

    public void FireEvent(object sender, int eventId) => FireEvent(sender, eventId, null);
    public void FireEvent(object sender, int eventId, object? userData) => Running().OnEvent(this, sender, eventId, userData);

    public bool HasData(string name) => datas.ContainsKey(Checked(name));
    /// <summary>
    /// Throws an InvalidCastException when the name holds another kind of variable; a missing name
    /// gives null.
    /// </summary>
    public TData? GetData<TData>(string name) where TData : Variable => (TData?)GetData(name);
    public Variable? GetData(string name) => datas.GetValueOrDefault(Checked(name));
    public void SetData<TData>(string name, TData data) where TData : Variable => datas[Checked(name)] = data;
    public bool RemoveData(string name) => datas.Remove(Checked(name));

    public override void Update(float elapse, float realElapse)
    {
        if (CurrentState is not { } state) return;
        // Added before OnUpdate, so a first update of 0.1 already shows 0.1 there. If OnUpdate
        // changes the state, the new one gets its first update with the next call.
        stateTime += elapse;
        state.OnUpdate(this, elapse, realElapse);
    }

    public override void Shutdown()
    {
        // The flag tells the state that no other state follows.
        CurrentState?.OnLeave(this, true);
        CurrentState = null;
        stateTime = 0;
        foreach (var state in states.Values) state.OnDestroy(this);
        states.Clear();
        datas.Clear();
        isDestroyed = true;
    }

    void Enter(FsmState<T> state)
    {
        stateTime = 0;
        CurrentState = state;
        // Comes last because OnEnter may change the state at once: the inner change then completes
        // first, and nothing here overwrites it afterwards.
        state.OnEnter(this);
    }

    FsmState<T> Running() => CurrentState ?? throw new GameFrameException("Current state is invalid.");

    static string Checked(string name) =>
        string.IsNullOrEmpty(name) ? throw new GameFrameException("Data name is invalid.") : name;
}
