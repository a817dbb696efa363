using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// Dirty rectangles: the few areas in which a picture differs from the one before. Only there it has to be drawn again, so that a
/// badge that pulses costs next to nothing, also without a graphics card.
/// </summary>
sealed class DirtyRegions
{
    /// <summary>Each costs a draw call for nearly everything that reaches into it.</summary>
    const int Most = 32;

    /// <summary>Pixels that are drawn as quickly as another area is begun.</summary>
    const float Small = 32 * 32;

    /// <summary>Part of the picture from which on drawing all of it is simpler.</summary>
    const float Much = 0.5f;

    readonly List<Box> all = [];
    readonly SameOrder order = new();
    Vector2 size;

    /// <summary>In pixels of the game's area, when not <see cref="IsWhole"/>.</summary>
    public ReadOnlySpan<Box> All => CollectionsMarshal.AsSpan(all);
    public bool IsWhole { get; private set; }

    /// <summary>Part of the picture that has to be drawn.</summary>
    public float Share { get; private set; }

    public void Clear()
    {
        all.Clear();
        (IsWhole, Share) = (false, 0);
    }

    /// <summary>Outside of what is found, both pictures are made of the same parts in the same order.</summary>
    public void Compare(DrawCalls calls, Vector2 newSize)
    {
        Clear();
        (IsWhole, Share) = (newSize != size || calls.View != calls.ViewBefore, 1);
        size = newSize;
        if (IsWhole) return;
        var before = calls.PartsBefore.All;
        var now = calls.Parts.All;
        if (calls.Before.Count != calls.All.Count) Compare(before, now);
        else
            for (var i = 0; i < calls.All.Count; i++)
            {
                var (a, b) = (calls.Before[i], calls.All[i]);
                Compare(before.Slice(a.FirstPart, a.PartCount), now.Slice(b.FirstPart, b.PartCount));
            }
        Share = 0;
        foreach (var region in all) Share += Area(region) / (size.X * size.Y);
        IsWhole = Share > Much;
        if (IsWhole) Share = 1;
    }

    void Compare(ReadOnlySpan<DrawnPart> before, ReadOnlySpan<DrawnPart> now)
    {
        if (before.Length != now.Length)
        {
            // Something came or went in the middle.
            var common = Math.Min(before.Length, now.Length);
            var (head, tail) = (0, 0);
            while (head < common && before[head].Mark == now[head].Mark) head++;
            while (tail < common - head && before[^(tail + 1)].Mark == now[^(tail + 1)].Mark) tail++;
            order.Match(before[head..^tail], now[head..^tail]);
            foreach (var place in order.Changed) Add(place);
            return;
        }
        for (var i = 0; i < now.Length; i++)
        {
            if (before[i].Mark == now[i].Mark) continue;
            Add(before[i].Place);
            Add(now[i].Place);
        }
    }

    void Add(Box place)
    {
        if (place.Width <= 0 || place.Height <= 0) return;
        // Whole pixels, and one more for soft edges.
        place = new Box(Floor(place.Min) - Vector2.One, -Floor(-place.Max) + Vector2.One);
        while (PartnerOf(place) is >= 0 and var i)
        {
            place = all[i].Around(place);
            all.RemoveAt(i);
        }
        all.Add(place);
    }

    /// <summary>The region to be joined with a new one: any that it overlaps, for nothing may be drawn twice, or one close by.</summary>
    int PartnerOf(Box place)
    {
        var (best, least) = (-1, float.MaxValue);
        for (var i = 0; i < all.Count; i++)
        {
            if (all[i].Overlaps(place)) return i;
            var more = Area(all[i].Around(place)) - Area(all[i]) - Area(place);
            if (more < least) (best, least) = (i, more);
        }
        return least <= Small || all.Count == Most ? best : -1;
    }

    static Vector2 Floor(Vector2 v) => new(MathF.Floor(v.X), MathF.Floor(v.Y));
    static float Area(Box box) => box.Width * box.Height;
}
