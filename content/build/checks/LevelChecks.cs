namespace Varnlake.Content;

/// <summary>Levels have to fit their racks and the goods that players know by then. Else they can't begin or be won.</summary>
sealed class LevelChecks(Package package, Problems problems)
{
    readonly Dictionary<int, SceneMapConfig> layouts = package.Rows<SceneMapConfig>().ToDictionary(row => row.id);
    readonly HashSet<int> pops = [.. package.Rows<PushRateConfig>().Select(row => row.id)];
    readonly Dictionary<int, PrefabSizeConfig> goods = package.Rows<PrefabSizeConfig>().ToDictionary(row => row.id);

    public void Run()
    {
        var normal = package.Rows<LvAConfig>();
        if (normal.Count == 0) return;
        if (normal.Count <= GameMode.loopStartLevel)
            problems.Add(Source<LvAConfig>(), $"it needs more than {GameMode.loopStartLevel} levels.");
        CheckUnlocks(normal);
        CheckAll(normal);
        CheckAll(package.Rows<LvBConfig>());
        CheckAll(package.Rows<LvCConfig>());
        CheckAll(package.Rows<LvDConfig>());
        CheckAll(package.Rows<LvEConfig>());
    }

    static string Source<T>() => $"content/tables/{typeof(T).Name}.json";

    void CheckAll<T>(List<T> levels) where T : LvAConfig
    {
        CheckNames(levels, "pop", level => level.pop, pops.Contains);
        CheckNames(levels, "layout", level => level.buildID, layouts.ContainsKey);
        for (var i = 0; i < levels.Count; i++)
        {
            if (levels[i].id != i + 1) problems.Add(Source<T>(), $"level {i + 1} is missing; here is {levels[i].id}.");
            foreach (var what in Mistakes(levels[i])) problems.Add(Source<T>(), $"level {levels[i].id} {what}");
        }
    }

    /// <summary>One slip in the other table is one problem here, however many levels it meets.</summary>
    void CheckNames<T>(List<T> levels, string what, Func<T, int> name, Func<int, bool> isThere) where T : LvAConfig
    {
        foreach (var lost in levels.GroupBy(name).Where(group => !isThere(group.Key)))
        {
            var (ids, more) = (string.Join(", ", lost.Take(3).Select(level => level.id)), lost.Count() - 3);
            problems.Add(Source<T>(), $"the {what} {lost.Key} is not there; wanted by level {ids}{(more > 0 ? $" and {more} more" : "")}.");
        }
    }

    IEnumerable<string> Mistakes(LvAConfig level)
    {
        if (level.duration is 0 or < -1) yield return "has no time.";
        foreach (var step in level.stepInfo)
            if (step.datas is not [var good, var has, var wanted, ..])
                yield return "has a stepInfo that is too short: a good, how many there are, and how many are wanted.";
            else if (!goods.ContainsKey(good) || wanted > has)
                yield return $"wants what it does not have of the good {good}.";
        if (level.stepCount > 0 != level.stepInfo.Count > 0) yield return "needs both stepCount and stepInfo, or none.";
        if (layouts.TryGetValue(level.buildID, out var layout) && level.stepInfo.Count == 0)
            foreach (var what in Misfits(level, layout)) yield return what;
    }

    /// <summary>A kind that takes more than one place comes in a single set of two, all others come equally often.</summary>
    static IEnumerable<string> Misfits(LvAConfig level, SceneMapConfig layout)
    {
        var racks = layout.Info.Select(rack => rack.datas[0]).ToList();
        var sizes = KindsBySize(level);
        var (usual, large) = (sizes[0], sizes[1] + sizes[2]);
        if (usual + large != level.type) yield return "has another number of kinds than sizeList says.";
        if (level.itemCount > level.type * (racks.Count / 3)) yield return "has more sets than its racks allow.";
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
    static int[] KindsBySize(LvAConfig level) => level.sizeList is [_, _, _] given ? given : [level.type, 0, 0];

    /// <summary>A level picks its kinds from what it and those before it bring.</summary>
    void CheckUnlocks(List<LvAConfig> levels)
    {
        var sizes = package.Rows<PrefabSizeConfig>().ToDictionary(good => good.name, good => good.size);
        var known = new int[4];
        foreach (var level in levels)
        {
            foreach (var name in level.unlockItems.Where(name => name != "1"))
                if (sizes.Remove(name, out var size)) known[size]++;
                else problems.Add(Source<LvAConfig>(), $"level {level.id} brings '{name}', which there is not or no longer new.");
            var wanted = KindsBySize(level);
            for (var size = 1; size <= wanted.Length; size++)
                if (wanted[size - 1] > known[size])
                    problems.Add(Source<LvAConfig>(),
                        $"level {level.id} needs {wanted[size - 1]} kinds of size {size}, players know {known[size]}.");
        }
    }
}
