namespace Varnlake;

/// <summary>
/// What levels need to begin and to be won: they have to fit their racks and the goods that players know by then. The builder asks it of
/// all tables, the game of those that were changed online.
/// </summary>
public sealed class LevelRules(
    IEnumerable<SceneMapConfig> layouts, IEnumerable<PushRateConfig> pops, IReadOnlyCollection<PrefabSizeConfig> goods)
{
    const int MostSets = 100;

    /// <summary>Seconds for a set. Players need about seven.</summary>
    const int LeastTime = 4;

    readonly Dictionary<int, SceneMapConfig> layouts = layouts.ToDictionary(row => row.id);
    readonly HashSet<int> pops = [.. pops.Where(row => row.percentage.Length >= 2).Select(row => row.id)];
    readonly HashSet<int> ids = [.. goods.Select(row => row.id)];
    readonly Dictionary<string, int> sizes = goods.DistinctBy(good => good.name).ToDictionary(good => good.name, good => good.size);

    /// <summary>Of a table of whatever mode.</summary>
    public IEnumerable<string> Mistakes(IReadOnlyList<LvAConfig> levels)
    {
        foreach (var what in Missing(levels, "pop", level => level.pop, pops.Contains)) yield return what;
        foreach (var what in Missing(levels, "layout", level => level.buildID, layouts.ContainsKey)) yield return what;
        for (var i = 0; i < levels.Count; i++)
        {
            if (levels[i].id != i + 1) yield return $"level {i + 1} is missing; here is {levels[i].id}.";
            foreach (var what in Mistakes(levels[i])) yield return $"level {levels[i].id} {what}";
        }
    }

    /// <summary>One slip in the other table is one mistake here, however many levels it meets.</summary>
    static IEnumerable<string> Missing(IEnumerable<LvAConfig> levels, string what, Func<LvAConfig, int> name, Func<int, bool> isThere)
    {
        foreach (var lost in levels.GroupBy(name).Where(group => !isThere(group.Key)))
        {
            var (ids, more) = (string.Join(", ", lost.Take(3).Select(level => level.id)), lost.Count() - 3);
            yield return $"the {what} {lost.Key} is not there; wanted by level {ids}{(more > 0 ? $" and {more} more" : "")}.";
        }
    }

    /// <summary>Of the normal levels: each picks its kinds from what it and those before it bring.</summary>
    public IEnumerable<string> WrongUnlocks(IEnumerable<LvAConfig> levels)
    {
        if (sizes.Count < ids.Count) yield return "there are two goods of one name.";
        var (unknown, known) = (new Dictionary<string, int>(sizes), new int[4]);
        foreach (var level in levels)
        {
            var (wanted, fresh) = (KindsBySize(level), new int[4]);
            foreach (var name in level.unlockItems.Where(name => name != LvAConfig.Milestone))
            {
                if (name == null || !unknown.Remove(name, out var size))
                {
                    yield return $"level {level.id} brings '{name}', which there is not or no longer new.";
                    continue;
                }
                size = Math.Clamp(size, 1, 3);
                known[size]++;
                // The first level has goods of its own.
                if (level.id > 1 && ++fresh[size] > wanted[size - 1]) yield return $"level {level.id} brings '{name}', but has no place for it.";
            }
            for (var size = 1; size <= wanted.Length; size++)
                if (wanted[size - 1] > known[size])
                    yield return $"level {level.id} needs {wanted[size - 1]} kinds of size {size}, players know {known[size]}.";
        }
    }

    IEnumerable<string> Mistakes(LvAConfig level)
    {
        if (level.duration is 0 or < -1) yield return "has no time.";
        else if (level.duration > 0 && level.duration < (long)LeastTime * level.itemCount)
            yield return $"has {level.duration} seconds for {level.itemCount} sets.";
        if (level.scene == 1) yield return "wants the fridge, a scene that the package doesn't have.";
        if (level.type < 1 || level.stepInfo.Count == 0 && level.itemCount < 1) yield return "has no goods.";
        foreach (var step in level.stepInfo)
            if (step?.datas is not [var good, var has, var wanted, ..])
                yield return "has a stepInfo that is too short: a good, how many there are, and how many are wanted.";
            else if (has > MostSets) yield return $"has {has} sets of the good {good}.";
            else if (!ids.Contains(good) || wanted > has)
                yield return $"wants what it does not have of the good {good}.";
        if (level.stepCount > 0 != level.stepInfo.Count > 0) yield return "needs both stepCount and stepInfo, or none.";
        else if (level.stepCount < level.stepInfo.Sum(step => step?.datas is [_, _, var wanted, ..] ? (long)wanted : 0))
            yield return $"wants more sets than its {level.stepCount} moves allow.";
        if (!layouts.TryGetValue(level.buildID, out var layout)) yield break;
        if (layout.Size is not [> 0, > 0, ..] || layout.Info.Exists(rack => rack?.datas is not [_, _, _, ..]))
            yield return $"has the layout {level.buildID}, which lacks its size or the place of a rack.";
        else if (level.stepInfo.Count == 0)
            foreach (var what in Misfits(level, layout)) yield return what;
    }

    /// <summary>A kind that takes more than one place comes in a single set of two, all others come equally often.</summary>
    static IEnumerable<string> Misfits(LvAConfig level, SceneMapConfig layout)
    {
        var racks = layout.Info.Select(rack => rack.datas[0]).ToList();
        var sizes = KindsBySize(level);
        var (usual, large) = (sizes[0], sizes[1] + sizes[2]);
        if (usual + large != level.type || sizes.Min() < 0) yield return "has another number of kinds than sizeList says.";
        if (level.itemCount > level.type * (racks.Count / 3)) yield return "has more sets than its kinds and racks allow.";
        var each = (level.itemCount + level.type - 1) / Math.Max(1, level.type);
        var needed = usual * each + large;
        if (large > 0 && level.itemCount != needed) yield return $"needs {needed} sets for its kinds.";
        if (sizes[1] > 0 && racks.All(rack => rack is not (10 or 20))) yield return "has no rack for two goods of two places.";
        if (sizes[2] > 0 && !racks.Contains(20)) yield return "has no rack for two goods of three places.";
        if (racks.Contains(30) != level.blindCount > 0) yield return "needs blindCount exactly when it has surprise boxes.";
        // Goods fill the backs first, and come forward when there are none in front.
        if (level.easy != 1 && level.itemCount <= racks.Count) yield return "would begin without a free place.";
    }

    /// <summary>How many kinds take one place, two and three.</summary>
    public static int[] KindsBySize(LvAConfig level) => level.sizeList switch
    {
        [var two, var three] => [level.type - two - three, two, three],
        [_, _, _] given => given,
        _ => [level.type, 0, 0],
    };
}
