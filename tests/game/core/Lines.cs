namespace Varnlake.Tests.Core;

/// <summary>Collects what is logged while it lives, with a letter for the level in front.</summary>
sealed class Lines : IDisposable
{
    readonly List<string> lines = [];

    public Lines()
    {
        EngineLink.Written += Add;
    }

    public IReadOnlyList<string> All => lines;
    public int Count => lines.Count;
    public string Last => lines[^1];

    public bool Have(string text) => lines.Any(line => line.Contains(text));

    public void Dispose()
    {
        EngineLink.Written -= Add;
        CLog.SetIsShowLog(true);
        CLog.ActiveLogTag((LogTAG)(-1));
    }

    void Add(char kind, string text)
    {
        lock (lines) lines.Add(kind + text);
    }
}
