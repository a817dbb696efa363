namespace Awning;

/// <summary>Nodes that end with this frame, or at a later time of the game.</summary>
sealed class DestroyQueue(Clock clock)
{
    readonly List<(Node Node, double Due)> waiting = [];

    public void Add(Node node, double seconds) => waiting.Add((node, seconds <= 0 ? double.MinValue : clock.Time + seconds));

    public void Run()
    {
        var later = 0;
        for (var i = 0; i < waiting.Count; i++)
        {
            var next = waiting[i];
            if (next.Due > clock.Time) waiting[later++] = next;
            else next.Node.DestroyNow();
        }
        waiting.RemoveRange(later, waiting.Count - later);
    }
}
