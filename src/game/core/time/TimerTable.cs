namespace GameFrame;

abstract class Timer(int id)
{
    public int Id { get; } = id;

    /// <summary>Taken out of its table; it must not call anybody any more.</summary>
    public bool IsRemoved { get; set; }
}

/// <summary>
/// Timers of one kind in the order they were made. It may change while it is walked: what is new waits for the next
/// <see cref="Settle"/>, what was removed is skipped.
/// </summary>
sealed class TimerTable<T> where T : Timer
{
    readonly List<T> items = [];
    readonly Dictionary<int, T> byId = [];
    int settled;
    bool hasGaps;

    public int Count => byId.Count;

    public void Add(T timer)
    {
        items.Add(timer);
        byId.Add(timer.Id, timer);
    }

    public T? Find(int id) => byId.GetValueOrDefault(id);

    public void Remove(int id)
    {
        if (byId.Remove(id, out var timer)) timer.IsRemoved = hasGaps = true;
    }

    public void Clear()
    {
        foreach (var timer in items) timer.IsRemoved = true;
        items.Clear();
        byId.Clear();
        settled = 0;
    }

    /// <summary>Takes in what is new and closes the gaps. Not during a walk.</summary>
    public void Settle()
    {
        if (hasGaps) items.RemoveAll(static timer => timer.IsRemoved);
        hasGaps = false;
        settled = items.Count;
    }

    public Walk GetEnumerator() => new(this);

    public struct Walk(TimerTable<T> table)
    {
        int next;
        public T Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (next < table.settled)
            {
                Current = table.items[next++];
                if (!Current.IsRemoved) return true;
            }
            return false;
        }
    }
}
