namespace GameFrame.Fsm;

/// <summary>A state machine as its owner and its states see it: one state at a time, named data, numbered events.</summary>
/// <typeparam name="T">The owner.</typeparam>
public interface IFsm<T> where T : class
{
    string Name { get; }
    string FullName { get; }
    T Owner { get; }
    int FsmStateCount { get; }
    bool IsRunning { get; }
    bool IsDestroyed { get; }
    FsmState<T>? CurrentState { get; }

    /// <summary>Scaled seconds since the current state was entered.</summary>
    float CurrentStateTime { get; }

    void Start<TState>() where TState : FsmState<T>;
    void Start(Type stateType);
    bool HasState<TState>() where TState : FsmState<T>;
    bool HasState(Type stateType);
    TState? GetState<TState>() where TState : FsmState<T>;
    FsmState<T>? GetState(Type stateType);

    /// <summary>Goes to the current state only.</summary>
    void FireEvent(object sender, int eventId);
    void FireEvent(object sender, int eventId, object? userData);

    bool HasData(string name);
    TData? GetData<TData>(string name) where TData : Variable;
    Variable? GetData(string name);
    void SetData<TData>(string name, TData data) where TData : Variable;
    bool RemoveData(string name);
}
