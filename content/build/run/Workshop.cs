namespace Varnlake.Content;

/// <summary>Works on many things at once. Each worker has an engine of its own: nodes live in that of their thread.</summary>
static class Workshop
{
    public static void Each<T>(IReadOnlyList<T> items, Action<T> work)
    {
        var next = -1;
        void Run()
        {
            using var engine = new Engine();
            for (int i; (i = Interlocked.Increment(ref next)) < items.Count;) work(items[i]);
        }
        var count = Math.Min(Environment.ProcessorCount, items.Count);
        var workers = Enumerable.Range(0, count).Select(_ => new Thread(Run)).ToList();
        workers.ForEach(w => w.Start());
        workers.ForEach(w => w.Join());
    }
}
