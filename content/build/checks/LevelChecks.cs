namespace Varnlake.Content;

/// <summary>Holds the levels of all modes against their rules.</summary>
sealed class LevelChecks(Package package, Problems problems)
{
    const int FirstPuzzles = 10;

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
        if (problems.All.Count == 0) CheckMoves();
    }

    /// <summary>
    /// Counted moves are those of the best way and some more: two for the first puzzles, a share of them later. Levels of the road hold up
    /// everybody who plays along without a plan, so they may give more.
    /// </summary>
    void CheckMoves()
    {
        var trial = new Trial(package);
        var mistakes = trial.Levels.Where(level => level.stepCount > 0 && level is not LvDConfig).AsParallel().AsOrdered().Select(level =>
        {
            var best = PuzzleSolver.CountMoves(() => trial.Deal(level, seed: 0));
            var fair = best + (level is LvEConfig && level.id > FirstPuzzles
                ? PuzzleSolver.Spare(best, level.id / (float)trial.Tables.dicLvE.Count)
                : PuzzleSolver.LeastSpare);
            var isFair = best > 0 && (level is LvEConfig ? level.stepCount == fair : level.stepCount >= fair);
            return (level, What: isFair ? "" : $"level {level.id} gives {level.stepCount} moves; {best} are the best way, and {fair} fair.");
        });
        foreach (var (level, what) in mistakes.Where(mistake => mistake.What != ""))
            problems.Add($"content/tables/{(level is LvEConfig ? nameof(LvEConfig) : nameof(LvAConfig))}.json", what);
    }

    void Check<T>() where T : LvAConfig => Add<T>(rules.Mistakes(package.Rows<T>()));

    void Add<T>(IEnumerable<string> mistakes)
    {
        foreach (var what in mistakes) problems.Add($"content/tables/{typeof(T).Name}.json", what);
    }
}
