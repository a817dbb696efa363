namespace Awning;

/// <summary>Nodes that end with this frame, or at a later time of the game.</summary>
public sealed class Doomed(Clock clock)
{
    readonly List<(Node Node, double Due)> waiting = [];

    internal void Add(Node node, double seconds) => waiting.Add((node, seconds <= 0 ? double.MinValue : clock.Time + seconds));

    internal void Run()
    {
        for (var i = 0; i < waiting.Count; i++)
        {
            var (node, due) = waiting[i];
            if (due > clock.Time) continue;
            waiting.RemoveAt(i--);
            node.DestroyNow();
        }
    }
}
