namespace GameFrame.Fsm;

/// <summary>What the manager knows of every state machine, whoever owns it.</summary>
public abstract class FsmBase(string? name)
{
    public virtual string Name { get; } = name ?? "";

    /// <summary>The key under which the manager keeps it.</summary>
    public virtual string FullName { get; internal set; } = "";

    public abstract Type OwnerType { get; }
    public abstract int FsmStateCount { get; }
    public abstract bool IsRunning { get; }
    public abstract bool IsDestroyed { get; }
    public abstract string? CurrentStateName { get; }
    public abstract float CurrentStateTime { get; }

    public abstract void Update(float elapse, float realElapse);
    public abstract void Shutdown();
}
