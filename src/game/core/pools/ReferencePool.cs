namespace GameFrame;

/// <summary>Small reusable objects by type, for any thread.</summary>
public static partial class ReferencePool
{
    sealed class State
    {
        public readonly OrderedDictionary<Type, ReferenceCollection> Collections = [];
        public bool EnableStrictCheck;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>Finds misuse, such as giving a reference back twice, at a price for every call.</summary>
    public static ref bool EnableStrictCheck => ref My.EnableStrictCheck;

    public static int Count => My.Collections.Count;

    public static ReferencePoolInfo[] GetAllReferencePoolInfos()
    {
        lock (My.Collections) return [.. My.Collections.Values.Select(one => one.Info)];
    }

    public static void ClearAll()
    {
        lock (My.Collections)
        {
            foreach (var one in My.Collections.Values) one.RemoveAll();
            My.Collections.Clear();
        }
    }

    public static T Acquire<T>() where T : class, IReference, new() => Of(typeof(T)).Acquire() as T ?? new T();
    public static IReference Acquire(Type type) => Of(Checked(type)).Acquire() ?? Make(type);

    public static void Release(IReference reference)
    {
        if (reference == null) throw new GameFrameException("Reference is invalid.");
        Of(Checked(reference.GetType())).Release(reference);
    }

    public static void Add<T>(int count) where T : class, IReference, new() => Add(typeof(T), count);

    public static void Add(Type type, int count)
    {
        var collection = Of(Checked(type));
        for (var i = 0; i < count; i++) collection.Add(Make(type));
    }

    public static void Remove<T>(int count) where T : class, IReference => Remove(typeof(T), count);
    public static void Remove(Type type, int count) => Of(Checked(type)).Remove(count);
    public static void RemoveAll<T>() where T : class, IReference => RemoveAll(typeof(T));
    public static void RemoveAll(Type type) => Of(Checked(type)).RemoveAll();

    static IReference Make(Type type) => (IReference)Activator.CreateInstance(type)!;

    static Type Checked(Type type)
    {
        if (!EnableStrictCheck) return type;
        if (type == null) throw new GameFrameException("Reference type is invalid.");
        if (!type.IsClass || type.IsAbstract) throw new GameFrameException("Reference type is not a non-abstract class type.");
        if (!typeof(IReference).IsAssignableFrom(type))
            throw new GameFrameException($"Reference type '{type.FullName}' is invalid.");
        return type;
    }

    static ReferenceCollection Of(Type type)
    {
        if (type == null) throw new GameFrameException("ReferenceType is invalid.");
        lock (My.Collections)
        {
            if (!My.Collections.TryGetValue(type, out var collection)) My.Collections.Add(type, collection = new(type));
            return collection;
        }
    }
}
