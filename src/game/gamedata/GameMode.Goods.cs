namespace Varnlake;

// What the player knows of the goods.
partial class GameMode
{
    /// <summary>Those of one place that he has met in his levels, the newest first.</summary>
    public IEnumerable<string> MetGoods()
    {
        var single = Tables.dicPrefabSize.Values.Where(good => good.size <= 1).Select(good => good.name).ToHashSet();
        for (var level = Math.Min(Level - 1, DicLevel.Count); level > 0; level--)
            foreach (var name in DicLevel[level].unlockItems.Reverse())
                if (single.Contains(name)) yield return name;
    }
}
