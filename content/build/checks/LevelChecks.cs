namespace Varnlake.Content;

/// <summary>Holds the levels of all modes against their rules.</summary>
sealed class LevelChecks(Package package, Problems problems)
{
    readonly LevelRules rules = new(package.Rows<SceneMapConfig>(), package.Rows<PushRateConfig>(), package.Rows<PrefabSizeConfig>());

    public void Run()
    {
        var normal = package.Rows<LvAConfig>();
        if (normal.Count == 0) return;
        if (normal.Count <= GameMode.loopStartLevel)
            Add<LvAConfig>([$"it needs more than {GameMode.loopStartLevel} levels."]);
        Add<LvAConfig>(rules.WrongUnlocks(normal));
        Check<LvAConfig>();
        Check<LvBConfig>();
        Check<LvCConfig>();
        Check<LvDConfig>();
        Check<LvEConfig>();
    }

    void Check<T>() where T : LvAConfig => Add<T>(rules.Mistakes(package.Rows<T>()));

    void Add<T>(IEnumerable<string> mistakes)
    {
        foreach (var what in mistakes) problems.Add($"content/tables/{typeof(T).Name}.json", what);
    }
}
