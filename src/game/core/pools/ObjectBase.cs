namespace GameFrame.ObjectPool;

/// <summary>Something kept in a pool: the real object, the name it is asked for by, and what the pool must know of it.</summary>
public abstract class ObjectBase
{
    int hashCode;

    protected ObjectBase(object target) : this("", target) { }
    protected ObjectBase(string name, object target) : this(name, target, false, 0) { }
    protected ObjectBase(string name, object target, bool locked) : this(name, target, locked, 0) { }
    protected ObjectBase(string name, object target, int priority) : this(name, target, false, priority) { }

    protected ObjectBase(string? name, object? target, bool locked, int priority)
    {
        Name = name ?? "";
        Target = target ?? throw new GameFrameException($"Target '{name}' is invalid.");
        Locked = locked;
        Priority = priority;
        LastUseTime = Engine.Current.Clock.Now;
    }

    public string Name { get; }
    public object Target { get; }

    /// <summary>A locked object is only released when the whole pool goes.</summary>
    public bool Locked { get; set; }

    /// <summary>The lowest is released first.</summary>
    public int Priority { get; set; }

    public DateTime LastUseTime { get; internal set; }

    /// <summary>The target has ended without the pool. It is never handed out again and goes first of all.</summary>
    internal virtual bool IsGone => false;

    /// <summary>That of the target, unless another one was set.</summary>
    public virtual int HashCode
    {
        get => hashCode == 0 ? hashCode = Target.GetHashCode() : hashCode;
        set => hashCode = value;
    }

    public virtual void OnSpawn() { }
    public virtual void OnUnspawn() { }

    /// <summary>Frees the target for good. Called once, when the pool drops the object.</summary>
    public abstract void Release();
}

/// <summary>The state of one pooled object, for whoever looks at the pool.</summary>
public readonly record struct ObjectInfo(string Name, bool Locked, int Priority, DateTime LastUseTime, int SpawnCount)
{
    public bool IsInUse => SpawnCount > 0;
}
