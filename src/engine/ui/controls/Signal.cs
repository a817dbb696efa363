namespace Awning;

/// <summary>
/// An event of a control: its listeners are called in the order they were added, each guarded by itself.
/// They belong to the running object: a copy begins without any.
/// </summary>
public sealed class Signal<T>(Component owner)
{
    // Replaced, never changed: a listener may add and remove others while it runs.
    Action<T>[] listeners = [];

    public void Add(Action<T> listener) => listeners = [.. listeners, listener];
    public void Add(Action listener) => Add(_ => listener());
    public void Remove(Action<T> listener) => listeners = [.. listeners.Where(l => l != listener)];
    public void Clear() => listeners = [];

    internal void Raise(T value)
    {
        foreach (var listener in listeners)
        {
            try { listener(value); }
            catch (Exception e) { Engine.Current.Failures.Report(e, $"listener of {owner}"); }
        }
    }
}
