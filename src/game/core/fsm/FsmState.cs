namespace GameFrame.Fsm;

public delegate void FsmEventHandler<T>(IFsm<T> fsm, object sender, object? userData) where T : class;

/// <summary>One state of a machine. It is made once, lives as long as the machine, and may be entered many times.</summary>
public abstract class FsmState<T> where T : class
{
    readonly Dictionary<int, FsmEventHandler<T>?> events = [];

    /// <summary>Once, when the machine is made.</summary>
    public virtual void OnInit(IFsm<T> fsm) { }
    public virtual void OnEnter(IFsm<T> fsm) { }
    public virtual void OnUpdate(IFsm<T> fsm, float elapse, float realElapse) { }
    public virtual void OnLeave(IFsm<T> fsm, bool isShutdown) { }
    public virtual void OnDestroy(IFsm<T> fsm) => events.Clear();

    /// <summary>Handlers run in the order of subscription, while this state is the current one.</summary>
    protected void SubscribeEvent(int eventId, FsmEventHandler<T>? handler)
    {
        if (handler == null) throw new GameFrameException("Event handler is invalid.");
        events[eventId] = events.GetValueOrDefault(eventId) + handler;
    }

    protected void UnsubscribeEvent(int eventId, FsmEventHandler<T>? handler)
    {
        if (handler == null) throw new GameFrameException("Event handler is invalid.");
        if (events.TryGetValue(eventId, out var present)) events[eventId] = present - handler;
    }

    protected void ChangeState<TState>(IFsm<T>? fsm) where TState : FsmState<T> => ChangeState(fsm, typeof(TState));

    /// <summary>Takes effect before it returns.</summary>
    protected void ChangeState(IFsm<T>? fsm, Type stateType)
    {
        if (fsm == null) throw new GameFrameException("FSM is invalid.");
        ((Fsm<T>)fsm).ChangeState(stateType);
    }

    internal void OnEvent(IFsm<T> fsm, object sender, int eventId, object? userData)
    {
        if (events.TryGetValue(eventId, out var handler)) handler?.Invoke(fsm, sender, userData);
    }
}
