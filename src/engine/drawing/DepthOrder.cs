namespace Awning;

/// <summary>
/// The painter's algorithm. Commands are drawn in the order of the list, but within a depth group from the farthest to the
/// nearest.
/// </summary>
sealed class DepthOrder
{
    int[] order = [];
    ulong[] keys = [];

    public ReadOnlySpan<int> Sort(ReadOnlySpan<DrawCommand> commands)
    {
        if (order.Length < commands.Length) (order, keys) = (new int[commands.Length * 2], new ulong[commands.Length * 2]);
        for (var i = 0; i < commands.Length; i++) order[i] = i;
        for (var from = 0; from < commands.Length;)
        {
            var to = from + 1;
            if (commands[from].DepthGroup != 0)
            {
                while (to < commands.Length && AreNeighbors(commands[from], commands[to])) to++;
                if (to - from > 1) SortGroup(commands, from, to);
            }
            from = to;
        }
        return order.AsSpan(0, commands.Length);
    }

    static bool AreNeighbors(in DrawCommand a, in DrawCommand b) => a.DepthGroup == b.DepthGroup && a.Camera == b.Camera;

    void SortGroup(ReadOnlySpan<DrawCommand> commands, int from, int to)
    {
        for (var i = from; i < to; i++) keys[i] = (ulong)~Rising(commands[i].Depth) << 32 | (uint)i;
        keys.AsSpan(from, to - from).Sort();
        for (var i = from; i < to; i++) order[i] = (int)(uint)keys[i];
    }

    /// <summary>Bits that sort like the number itself.</summary>
    static uint Rising(float depth)
    {
        // A hair's breadth is the same depth: then the order of the list counts.
        var bits = BitConverter.SingleToUInt32Bits(MathF.Round(depth * 1000) + 0f);
        return (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
    }
}
