namespace Varnlake.Tests.Core;

/// <summary>Collects what is logged while it lives, with a letter for the level in front.</summary>
sealed class Lines : IDisposable
{
    readonly List<string> lines = [];

    public Lines()
    {
        Log.ToConsole = false;
        Log.Written += Add;
    }

    /// <summary>So far; any thread may write another.</summary>
    public IReadOnlyList<string> All
    {
        get { lock (lines) return [.. lines]; }
    }

    public int Count => All.Count;
    public string Last => All[^1];

    public int Times(string text) => All.Count(line => line.Contains(text));
    public bool Have(string text) => Times(text) > 0;

    public void Dispose() => Log.Written -= Add;

    void Add(LogEntry entry)
    {
        lock (lines) lines.Add(entry.Kind.ToString()[0] + entry.Message);
    }
}
