using System.Security.Cryptography;

namespace GameFrame;

/// <summary>An item for a weighted random choice.</summary>
public class RandomObject
{
    public int Weight { get; set; }
}

/// <summary>Random choices of all kinds, from one generator. Main thread only.</summary>
public static class RandomHelper
{
    static readonly Random Generator = new(BitConverter.ToInt32(RandomNumberGenerator.GetBytes(4)));

    /// <summary>From <paramref name="min"/> to <paramref name="max"/>, both included.</summary>
    public static int Random(int min, int max) => (int)Generator.NextInt64(min, (long)max + 1);

    /// <summary>Within [from, to]; a single number is that number.</summary>
    public static int Random(int[] range) => range.Length > 1 ? Random(range[0], range[1]) : range[0];

    public static T Random<T>(IReadOnlyList<T> list) => list[Generator.Next(list.Count)];

    public static bool RandomPercent(int percent) => Generator.Next(100) < percent;

    public static T RandomEnum<T>() where T : struct, Enum => Random(Enum.GetValues<T>());

    /// <summary>So many different numbers from <paramref name="min"/> to below <paramref name="max"/>, as drawn.</summary>
    public static List<int>? Randoms(int count, int min, int max)
    {
        if (max - min < count)
        {
            CLog.DefaultLog($"随机次数[{count}]大于区间值[{max - min}]");
            return null;
        }
        if (max < min)
        {
            CLog.DefaultLog($"随机区间值错误[{max}]小于[{min}]");
            return null;
        }
        var candidates = Enumerable.Range(min, max - min).ToList();
        var drawn = new List<int>();
        for (var i = 0; i < count; i++)
        {
            var index = Random(0, candidates.Count - 1);
            drawn.Add(candidates[index]);
            candidates.RemoveAt(index);
        }
        return drawn;
    }

    /// <summary>Moves every item from the third on to another place; a list of two stays as it is.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 1; i--)
        {
            var j = Random(0, i - 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>Up to <paramref name="n"/> different items. Without a copy the given list is used up in the drawing.</summary>
    public static List<T> RandomGetNum<T>(List<T> list, int n, bool copy)
    {
        var source = copy ? [.. list] : list;
        var drawn = new List<T>();
        var last = source.Count - 1;
        for (var i = 0; i < n && i < source.Count; i++, last--)
        {
            var index = Random(0, last);
            drawn.Add(source[index]);
            source[index] = source[last];
        }
        return drawn;
    }

    /// <summary>So many different items; a heavier one is likelier, but even weight 0 has a chance.</summary>
    public static List<T>? GetRandomWeight<T>(List<T>? list, int count) where T : RandomObject
    {
        if (list == null || count <= 0 || count > list.Count) return null;
        if (count == list.Count) return list;
        var total = list.Sum(item => item.Weight + 1L);
        return [.. list.OrderByDescending(item => item.Weight + Generator.NextInt64(total) + 1).Take(count)];
    }
}
