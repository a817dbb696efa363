namespace GameFrame;

/// <summary>Empty lists, lent for a moment and given back. Main thread only.</summary>
public static class ListPool<T>
{
    static readonly StackPool<List<T>> Pool = new(list => list.Clear());

    public static List<T> Get() => Pool.Get();
    public static void Release(List<T> list) => Pool.Release(list);
}

/// <summary>Empty sets, lent for a moment and given back. Main thread only.</summary>
public static class HashSetPool<T>
{
    static readonly StackPool<HashSet<T>> Pool = new(set => set.Clear());

    public static HashSet<T> Get() => Pool.Get();
    public static void Release(HashSet<T> set) => Pool.Release(set);
}

/// <summary>Keeps what was given back on a stack and makes a new one when it is empty.</summary>
sealed class StackPool<T>(Action<T> clear) where T : class, new()
{
    readonly Stack<T> unused = [];

    public T Get() => unused.TryPop(out var item) ? item : new T();

    public void Release(T item)
    {
        if (unused.Contains(item)) return;
        clear(item);
        unused.Push(item);
    }
}
