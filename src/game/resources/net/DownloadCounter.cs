/*
 * Measures the joint download speed over a sliding window of real time. RecordDownloadedLength
 * adds bytes to the newest node of a queue; Update ages the nodes, drops the expired ones and
 * divides the remaining bytes by the time covered. Changing either interval starts the measurement
 * afresh.
 */
namespace GameFrame;

/// <summary>The speed of all downloads together, over the last seconds.</summary>
sealed class DownloadCounter
{
    sealed class DownloadCounterNode
    {
        public long DownloadedLength;

        /// <summary>Since its first byte.</summary>
        public float ElapseSeconds;
    }

    readonly Queue<DownloadCounterNode> nodes = [];
    DownloadCounterNode? newest;
    float updateInterval, recordInterval, covered, untilUpdate;

    public DownloadCounter(float updateInterval, float recordInterval) =>
        (UpdateInterval, RecordInterval) = (updateInterval, recordInterval);

    /// <summary>Seconds after which the speed is computed again.</summary>
    public float UpdateInterval { get => updateInterval; set => Set(ref updateInterval, value, "Update interval is invalid."); }

    /// <summary>Seconds that count.</summary>
    public float RecordInterval { get => recordInterval; set => Set(ref recordInterval, value, "Record interval is invalid."); }

    /// <summary>Bytes a second.</summary>
    public float CurrentSpeed { get; private set; }

    public void RecordDownloadedLength(int length)
    {
        if (length <= 0) return;
        // A node takes bytes until it is UpdateInterval old, so chunks share nodes instead of each
        // adding one.
        if (newest == null || newest.ElapseSeconds >= UpdateInterval) nodes.Enqueue(newest = new DownloadCounterNode());
        newest.DownloadedLength += length;
    }

    public void Update(float elapseSeconds, float realElapseSeconds)
    {
        if (nodes.Count == 0) return;
        // Counts only time measured so far: 3 MB in the first 2 seconds give 1.5 MB a second, not
        // 0.3 over a window of 10.
        covered = Math.Min(covered + realElapseSeconds, RecordInterval);
        untilUpdate -= realElapseSeconds;
        foreach (var node in nodes) node.ElapseSeconds += realElapseSeconds;
        while (nodes.TryPeek(out var oldest) && oldest.ElapseSeconds >= RecordInterval) nodes.Dequeue();
        // The newest node is last in the queue, so it expires only when the queue empties;
        // Shutdown then drops the reference, or later bytes would land in a node that is no longer
        // counted.
        if (nodes.Count == 0) Shutdown();
        else if (untilUpdate <= 0)
        {
            CurrentSpeed = covered > 0 ? nodes.Sum(static node => node.DownloadedLength) / covered : 0;
            // Adding keeps the overshoot of a late frame, so the rhythm does not drift.
            untilUpdate += UpdateInterval;
        }
    }

    /// <summary>Forgets what has come.</summary>
    public void Shutdown()
    {
        nodes.Clear();
        (newest, CurrentSpeed, covered, untilUpdate) = (null, 0, 0, 0);
    }

    void Set(ref float interval, float value, string refusal)
    {
        if (value <= 0) throw new GameFrameException(refusal);
        interval = value;
        Shutdown();
    }
}
