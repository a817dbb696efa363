namespace GameFrame.ObjectPool;

/// <summary>Chooses what a pool gives up, in that order.</summary>
/// <param name="candidates">All that may go: neither in use nor locked, in the order of registration.</param>
/// <param name="count">How many the pool holds above its capacity.</param>
/// <param name="expired">Whatever was last used at this time or before is out of date.</param>
public delegate List<T>? ReleaseObjectFilterCallback<T>(List<T> candidates, int count, DateTime expired) where T : ObjectBase;

/// <summary>Every pool, whatever it holds.</summary>
public abstract class ObjectPoolBase(string? name)
{
    public virtual string Name { get; } = name ?? "";
    public abstract Type ObjectType { get; }
    public abstract int Count { get; }
    public abstract int CanReleaseCount { get; }
    public abstract bool AllowMultiSpawn { get; }

    /// <summary>Real seconds between two releases that nobody asked for.</summary>
    public abstract float AutoReleaseInterval { get; set; }
    public abstract int Capacity { get; set; }

    /// <summary>Seconds that an unused object is kept; <see cref="float.MaxValue"/> for ever.</summary>
    public abstract float ExpireTime { get; set; }
    public abstract int Priority { get; set; }

    public abstract void Release();
    public abstract void Release(int count);
    public abstract void ReleaseAllUnused();
    public abstract ObjectInfo[] GetAllObjectInfos();
    public abstract void Update(float elapse, float realElapse);
    public abstract void Shutdown();
}

/// <summary>Keeps objects that are dear to make, hands them out by name and takes them back.</summary>
public interface IObjectPool<T> where T : ObjectBase
{
    string Name { get; }
    Type ObjectType { get; }
    int Count { get; }
    int CanReleaseCount { get; }
    bool AllowMultiSpawn { get; }
    float AutoReleaseInterval { get; set; }
    int Capacity { get; set; }
    float ExpireTime { get; set; }
    int Priority { get; set; }

    void Register(T obj, bool spawned);
    bool CanSpawn(string name = "");

    /// <summary>A free object of that name, or none: then make one and register it as spawned.</summary>
    T? Spawn(string name = "");

    void Unspawn(T obj);
    void Unspawn(object target);
    void SetLocked(T obj, bool locked);
    void SetLocked(object target, bool locked);
    void SetPriority(T obj, int priority);
    void SetPriority(object target, int priority);

    void Release();
    void Release(int count);
    void Release(ReleaseObjectFilterCallback<T> filter);
    void Release(int count, ReleaseObjectFilterCallback<T> filter);
    void ReleaseAllUnused();
}
