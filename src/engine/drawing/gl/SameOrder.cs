namespace Awning;

/// <summary>
/// Finds the parts that two pictures draw in the same order (a longest common subsequence). Something that grows over its neighbors changes
/// which of them are drawn together, and so their order: all that matters is who lies over whom.
/// </summary>
sealed class SameOrder
{
    readonly Dictionary<ulong, int> places = [];

    /// <summary>Of each part of the new picture: its place in the old one, or -1; and which part of the new one precedes it in the best row.</summary>
    readonly List<int> found = [], previous = [];

    /// <summary>For each length the row that ends earliest in the old picture, as the place of its last part in the new one.</summary>
    readonly List<int> ends = [];
    readonly List<Box> changed = [];

    /// <summary>Where the others lie, in either picture.</summary>
    public List<Box> Changed => changed;

    public void Match(ReadOnlySpan<DrawnPart> before, ReadOnlySpan<DrawnPart> now)
    {
        places.Clear();
        found.Clear();
        previous.Clear();
        ends.Clear();
        changed.Clear();
        for (var i = 0; i < before.Length; i++) places.TryAdd(before[i].Mark, i);
        for (var i = 0; i < now.Length; i++)
        {
            found.Add(places.Remove(now[i].Mark, out var place) ? place : -1);
            previous.Add(-1);
            if (found[i] >= 0) Append(i);
        }
        var (old, next) = (before.Length - 1, now.Length - 1);
        for (var same = ends.Count > 0 ? ends[^1] : -1; same >= 0; same = previous[same])
        {
            for (; next > same; next--) changed.Add(now[next].Place);
            for (; old > found[same]; old--) changed.Add(before[old].Place);
            (old, next) = (old - 1, next - 1);
        }
        for (; next >= 0; next--) changed.Add(now[next].Place);
        for (; old >= 0; old--) changed.Add(before[old].Place);
    }

    void Append(int part)
    {
        var (low, high) = (0, ends.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (found[ends[middle]] < found[part]) low = middle + 1;
            else high = middle;
        }
        if (low > 0) previous[part] = ends[low - 1];
        if (low == ends.Count) ends.Add(part);
        else ends[low] = part;
    }
}
