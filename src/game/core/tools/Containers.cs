namespace GameFrame;

/// <summary>A map with two keys. Reading a first key that is new adds an empty inner map for it.</summary>
public class MultiKeyDictionary<TKey1, TKey2, TValue> : Dictionary<TKey1, Dictionary<TKey2, TValue>>
    where TKey1 : notnull where TKey2 : notnull
{
    public new Dictionary<TKey2, TValue> this[TKey1 key]
    {
        get
        {
            if (!TryGetValue(key, out var inner)) Add(key, inner = []);
            return inner;
        }
    }

    public bool ContainsKey(TKey1 key1, TKey2 key2) => TryGetValue(key1, out var inner) && inner.ContainsKey(key2);
}

/// <summary>A list under the name "Datas", the form in which tables are stored.</summary>
public class UnSerialization<T>
{
    public List<T>? Datas;

    public void Add(T item) => (Datas ??= []).Add(item);
}
