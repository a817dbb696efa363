/*
 * Creates, finds, drives and ends the object pools of the game. Each pool lies in one ordered
 * dictionary under a key made from the exact type of its objects and a name, so the same name may
 * serve several types. The generic methods and those that take a Type lead to the same lookups and
 * to the same Create, which builds the pool by reflection. Update passes the time on to the pools
 * in the order of their creation, while Release and ReleaseAllUnused go by priority. A pool stays
 * until it is destroyed or the manager shuts down, and its objects then end with it, even those in
 * use.
 */
using System.Reflection;

namespace GameFrame.ObjectPool;

/// <summary>
/// All object pools, by the type they hold and a name. Leaving a setting out of a creation call means: no limit, never out of
/// date, priority 0. Pools are asked to release on their own as often as their objects go out of date.
/// </summary>
public interface IObjectPoolManager
{
    int Count { get; }

    bool HasObjectPool<T>(string name = "") where T : ObjectBase;
    bool HasObjectPool(Type objectType, string name = "");
    /// <summary>
    /// Null when there is no such pool; nothing is created on the way.
    /// </summary>
    IObjectPool<T>? GetObjectPool<T>(string name = "") where T : ObjectBase;
    ObjectPoolBase? GetObjectPool(Type objectType, string name = "");

    /// <param name="sort">By priority, the lowest first, instead of by age.</param>
    ObjectPoolBase[] GetAllObjectPools(bool sort = false);

    /// <summary>Its objects have one user at a time.</summary>
    IObjectPool<T> CreateSingleSpawnObjectPool<T>(
        string name = "", int capacity = int.MaxValue, float expireTime = float.MaxValue, int priority = 0)
        where T : ObjectBase;
    ObjectPoolBase CreateSingleSpawnObjectPool(
        Type objectType, string name = "", int capacity = int.MaxValue, float expireTime = float.MaxValue, int priority = 0);

    /// <summary>Its objects may have any number of users at once.</summary>
    IObjectPool<T> CreateMultiSpawnObjectPool<T>(
        string name = "", int capacity = int.MaxValue, float expireTime = float.MaxValue, int priority = 0)
        where T : ObjectBase;
    ObjectPoolBase CreateMultiSpawnObjectPool(
        Type objectType, string name = "", int capacity = int.MaxValue, float expireTime = float.MaxValue, int priority = 0);

    /// <summary>
    /// False when there is no such pool.
    /// </summary>
    bool DestroyObjectPool<T>(string name = "") where T : ObjectBase;
    bool DestroyObjectPool(Type objectType, string name = "");
    bool DestroyObjectPool<T>(IObjectPool<T> pool) where T : ObjectBase;
    bool DestroyObjectPool(ObjectPoolBase pool);

    /// <summary>
    /// Brings each pool down towards its capacity and drops what is out of date; the next method
    /// drops all that is neither in use nor locked.
    /// </summary>
    void Release();
    void ReleaseAllUnused();
}

public sealed partial class ObjectPoolManager : GameFrameModule, IObjectPoolManager
{
    /// <summary>
    /// In the order of creation. The key comes from Utility.Text.GetFullName, and lookup, creation
    /// and destruction must all form it in the same way.
    /// </summary>
    readonly OrderedDictionary<string, ObjectPoolBase> pools = [];

    public override int Priority => ModulePriority.ObjectPoolPriority;
    public int Count => pools.Count;

    public override void Init() => Ready();
    public override void Start() { }

    public override void Update(float elapse, float realElapse)
    {
        // By index, because an object that is released on the way may create or destroy pools, and
        // an enumeration would throw after such a change.
        for (var i = 0; i < pools.Count; i++) pools.GetAt(i).Value.Update(elapse, realElapse);
    }

    public override void Shutdown()
    {
        // One by one: the end of an object may end other pools.
        while (pools.Count > 0)
        {
            var pool = pools.GetAt(0).Value;
            // Taken out before it ends, so that code run by its objects can no longer find this
            // pool.
            pools.RemoveAt(0);
            pool.Shutdown();
        }
        IsInit = false;
    }

    public bool HasObjectPool<T>(string name = "") where T : ObjectBase => HasObjectPool(typeof(T), name);
    public bool HasObjectPool(Type objectType, string name = "") =>
        pools.ContainsKey(Utility.Text.GetFullName(Checked(objectType), name));
    /// <summary>
    /// The cast holds because Create stores an ObjectPool of exactly this type under the key. A
    /// pool of a derived type has another key and is not found.
    /// </summary>
    public IObjectPool<T>? GetObjectPool<T>(string name = "") where T : ObjectBase =>
        (IObjectPool<T>?)GetObjectPool(typeof(T), name);
    public ObjectPoolBase? GetObjectPool(Type objectType, string name = "") =>
        pools.GetValueOrDefault(Utility.Text.GetFullName(Checked(objectType), name));

    /// <summary>
    /// A new array each time, so callers may create or destroy pools while they walk through it.
    /// The sort is stable: pools of equal priority stay in the order of creation.
    /// </summary>
    public ObjectPoolBase[] GetAllObjectPools(bool sort = false) =>
        sort ? [.. pools.Values.OrderBy(pool => pool.Priority)] : [.. pools.Values];

    public IObjectPool<T> CreateSingleSpawnObjectPool<T>(
        string name = "", int capacity = int.MaxValue, float expireTime = float.MaxValue, int priority = 0)
        where T : ObjectBase =>
        (IObjectPool<T>)Create(typeof(T), name, false, capacity, expireTime, priority);

    public ObjectPoolBase CreateSingleSpawnObjectPool(
        Type objectType, string name = "", int capacity = int.MaxValue, float expireTime = float.MaxValue, int priority = 0) =>
        Create(objectType, name, false, capacity, expireTime, priority);

    public IObjectPool<T> CreateMultiSpawnObjectPool<T>(
        string name = "", int capacity = int.MaxValue, float expireTime = float.MaxValue, int priority = 0)
        where T : ObjectBase =>
        (IObjectPool<T>)Create(typeof(T), name, true, capacity, expireTime, priority);

    public ObjectPoolBase CreateMultiSpawnObjectPool(
        Type objectType, string name = "", int capacity = int.MaxValue, float expireTime = float.MaxValue, int priority = 0) =>
        Create(objectType, name, true, capacity, expireTime, priority);

    public bool DestroyObjectPool<T>(string name = "") where T : ObjectBase => DestroyObjectPool(typeof(T), name);
    /// <summary>
    /// The cast expects a pool that also derives from ObjectPoolBase, as those made here do. Null
    /// passes the cast and throws in the next overload.
    /// </summary>
    public bool DestroyObjectPool<T>(IObjectPool<T> pool) where T : ObjectBase => DestroyObjectPool((ObjectPoolBase)pool);
    /// <summary>
    /// Goes by type and name and not by the instance: whatever pool has that key now is the one
    /// that ends.
    /// </summary>
    public bool DestroyObjectPool(ObjectPoolBase pool) =>
        pool == null ? throw new GameFrameException("Object pool is invalid.") : DestroyObjectPool(pool.ObjectType, pool.Name);

    public bool DestroyObjectPool(Type objectType, string name = "")
    {
        var key = Utility.Text.GetFullName(Checked(objectType), name);
        if (!pools.TryGetValue(key, out var pool)) return false;
        // Unlike in Shutdown of the manager, the pool can still be found while its objects end,
        // and leaves the dictionary afterwards.
        pool.Shutdown();
        return pools.Remove(key);
    }

    public void Release()
    {
        // A pool that is destroyed during this walk is still in the array, but it is empty by then
        // and its release does nothing.
        foreach (var pool in GetAllObjectPools(sort: true)) pool.Release();
    }

    public void ReleaseAllUnused()
    {
        foreach (var pool in GetAllObjectPools(sort: true)) pool.ReleaseAllUnused();
    }

    ObjectPoolBase Create(Type objectType, string name, bool multi, int capacity, float expireTime, int priority)
    {
        var key = Utility.Text.GetFullName(Checked(objectType), name);
        // A second pool for the same type and name is refused rather than returned, so callers
        // that may come twice ask HasObjectPool or GetObjectPool first.
        if (pools.ContainsKey(key)) throw new GameFrameException($"Already exist object pool '{key}'.");
        // The type is known only at run time, so the generic pool is closed over it here.
        // DoNotWrapExceptions lets the GameFrameException for a negative capacity or expire time
        // reach the caller as it is, not inside a TargetInvocationException.
        var pool = Activator.CreateInstance(
            typeof(ObjectPool<>).MakeGenericType(objectType),
            BindingFlags.Public | BindingFlags.Instance | BindingFlags.DoNotWrapExceptions,
            null, [name, multi, capacity, expireTime, priority], null);
        // Added only after the constructor has succeeded, so refused settings leave no entry
        // behind and the key stays free.
        pools.Add(key, (ObjectPoolBase)pool!);
        return (ObjectPoolBase)pool!;
    }

    static Type Checked(Type objectType)
    {
        if (objectType == null) throw new GameFrameException("Object type is invalid.");
        // Checked here because MakeGenericType would fail on the constraint with an exception of
        // its own. ObjectBase itself passes, while typeof(string) is refused.
        if (!typeof(ObjectBase).IsAssignableFrom(objectType))
            throw new GameFrameException($"Object type '{objectType.FullName}' is invalid.");
        return objectType;
    }
}
