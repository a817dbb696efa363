namespace Varnlake;

/// <summary>What a level is played in.</summary>
public enum SceneType { Main = 0, Rack = 1, Fridge = 2 }

/// <summary>Which level is played, in which mode, and what the tables say of it.</summary>
partial class GameMode
{
    /// <summary>After the last level of the table those above this one come again.</summary>
    public const int loopStartLevel = 10;

    readonly Dictionary<(string Mode, int Level), LvAConfig> merged = [];
    List<LvAConfig>? milestones;

    /// <summary>At most one of them; none is a normal level.</summary>
    public bool IsHard, IsStep, IsChampion;

    /// <summary>The normal level after which a hard one was played last.</summary>
    public int lastHardLevel;

    /// <summary>The player has not come past it since his last win. It may still be offered, also after the program has ended.</summary>
    internal bool IsHardDue
    {
        get => Data.hardDue == Level;
        set => Data.hardDue = value ? Level : 0;
    }

    /// <summary>
    /// The level after which goods and looks are offered: the one that is won, or one before it where the program has ended on them.
    /// </summary>
    internal int OfferLevel => Data.offerLevel > 0 ? Data.offerLevel : Level;

    internal void EndOffers() => Data.offerLevel = 0;

    /// <returns>Whether it is due. Once.</returns>
    internal bool TakePigOffer()
    {
        var isDue = Data.offersPig;
        Data.offersPig = false;
        return isDue;
    }

    /// <summary>The cycle in which the tournament began the level; a win leads back there.</summary>
    public int ChampionBackCycle = -1;

    public ConfigTable<LvAConfig> DicLevel => Tables.dicLvA;
    public ConfigTable<LvBConfig> DicLevelHard => Tables.dicLvB;
    public ConfigTable<LvCConfig> DicLevelChampion => Tables.dicLvC;
    public ConfigTable<LvDConfig> DicLevelDesign => Tables.dicLvD;
    public ConfigTable<LvEConfig> DicLevelStep => Tables.dicLvE;
    public ConfigTable<SceneMapConfig> DicBuild => Tables.dicSceneMap;

    // ---- the mode

    public bool IsLevelNormal => !IsHard && !IsStep && !IsChampion;

    /// <summary>Not in a game beside it, such as a duel.</summary>
    public bool IsOnRoad => !IsStep && !IsChampion;

    /// <summary>The one that is dealt by hand.</summary>
    public bool IsFirstLevel => Level == 1 && IsLevelNormal;

    public void BackToNormalLevels() => IsHard = IsStep = IsChampion = false;

    /// <summary>Given up, with whatever was won in it.</summary>
    public void EndTournament()
    {
        (IsChampion, ChampionAddLevel, ChampionRewardLevel, IsBattleLost) = (false, NoRun, NoRun, false);
        OnSave();
    }

    /// <summary>The battle that was lost may be played again.</summary>
    public void PayBattle(int coins)
    {
        IsBattleLost = false;
        if (coins > 0) CoinChange(false, coins);
        OnSave();
    }

    /// <summary>Moves are counted, in whatever mode.</summary>
    public bool IsLevelStep => CurrentLevelConfig.stepCount > 0;

    public string ModeName => IsLevelNormal && IsLevelStep ? "NormalStep" : Mode;

    /// <summary>Whose levels are counted.</summary>
    internal string Mode => IsHard ? HardMode : IsChampion ? ChampionMode : IsStep ? StepMode : NormalMode;

    internal const string NormalMode = "Normal", HardMode = "Hard", StepMode = "Step", ChampionMode = "Champion";

    public int GameType => 1;

    /// <summary>Off only while a store's reviewers look at the game: they see a table of its own.</summary>
    public bool GetDesignMode() => !IsIOS || SDKOpenFunction.DesignMode.IsOpen();

    // ---- the level

    public LvAConfig CurrentLevelConfig => GetLevelConfigByID(Level);

    public SceneMapConfig CurrentBuildConfig => GetBuildConfigByLevelID(Level);

    /// <param name="level">The normal level. In the other modes it only says after which one they are played.</param>
    public LvAConfig GetLevelConfigByID(int level) => LevelOf(Mode, level);

    internal LvAConfig LevelOf(string mode, int level) => mode switch
    {
        not StepMode when !GetDesignMode() => Row(DicLevelDesign, level),
        HardMode => Merge(DicLevelHard, HardLevel, level),
        StepMode => Merge(DicLevelStep, StepLevel, level),
        ChampionMode => Merge(DicLevelChampion, ChampionLevel, level),
        _ => Row(DicLevel, level, loopStartLevel),
    };

    public SceneMapConfig GetBuildConfigByLevelID(int level) => DicBuild[GetLevelConfigByID(level).buildID];

    public SceneType GetCurrentSceneType() => GetSceneTypeByID(Level);
    public string GetCurrentSceneName() => GetSceneNameByID(Level);
    public SceneType GetSceneTypeByID(int level) => GetLevelConfigByID(level).scene == 1 ? SceneType.Fridge : SceneType.Rack;
    public string GetSceneNameByID(int level) => "GameScene_" + (int)GetSceneTypeByID(level);

    /// <summary>How many places stay empty when goods come up at the back of a rack.</summary>
    public int GetPopCount() => Tables.dicPushRate[CurrentLevelConfig.pop].GetPopCount(Engine.Current.Random);

    /// <summary>Boosters are offered before the level, but not where a level teaches one.</summary>
    public bool IsPreviousOpen => IsLevelNormal && !IsLevelStep && Level != 1 && (!GetDesignMode() || Level >= PreviousLevel
        && Level != HintConfig.unlockedLevel && Level != RefreshConfig.unlockedLevel
        && Level != FreezeConfig.unlockedLevel && Level != StickConfig.unlockedLevel);

    /// <summary>The level teaches a booster.</summary>
    public bool PropTipLevel => Level == HintConfig.unlockedLevel || Level == RefreshConfig.unlockedLevel;

    /// <summary>A level of another mode; goods, themes and offers are those of the normal level beside it.</summary>
    LvAConfig Merge<T>(ConfigTable<T> table, int number, int level) where T : LvAConfig
    {
        var key = (typeof(T).Name, number);
        return merged.TryGetValue(key, out var known) ? known
            : merged[key] = Row(table, number).Beside(Row(DicLevel, level, loopStartLevel), number);
    }

    /// <summary>Past the end of the table its rows come again, without the first ones.</summary>
    static T Row<T>(ConfigTable<T> table, int level, int first = 0) where T : LvAConfig =>
        table[level <= table.Count ? level : first + 1 + (level - table.Count - 1) % (table.Count - first)];

    /// <summary>From now on the level counts, even if the program ends before the player goes on.</summary>
    /// <param name="stars">Gathered in the level.</param>
    /// <param name="feedsPig">The window that comes shows how the piggy bank gets its share.</param>
    internal void NoteWin(int stars, bool feedsPig)
    {
        (Data.wonMode, Data.wonPig) = (Mode, feedsPig);
        if (IsChestReached) WinChest(Level + 1);
        if (IsLevelNormal && (CurrentLevelConfig.shop == 1 || GetLevelConfigByID(Level + 1).skin.Length > 0)) Data.offerLevel = Level;
        Data.offersPig |= CurrentLevelConfig.purchase == LvAConfig.PiggyBank;
        // Of an earlier one that nobody has shown.
        FindWonStars();
        OfferStars(IsChampion ? 0 : stars + CurrentLevelConfig.star);
    }

    /// <summary>The next level takes the place of the one that is won.</summary>
    internal void LeaveWonLevel()
    {
        if (Data.wonPig) FeedPig();
        switch (Data.wonMode)
        {
            case HardMode: Data.hardLevel++; break;
            case StepMode: Data.stepLevel++; break;
            case ChampionMode:
                Data.championLevel++;
                Data.championRewardLevel = ++Data.championAddLevel;
                Data.championLost = false;
                break;
            case NormalMode:
                Data.level++;
                Data.levelSeasonTotal++;
                IsHardDue = true;
                break;
        }
        Data.wonMode = "";
        OnSave();
    }

    // ---- milestones

    /// <summary>The present level is the last one before a chest.</summary>
    internal bool IsChestReached => IsLevelNormal && GetModelProgress(Level + 1) is (_, LvAConfig.Milestone, _, _, _, _, 100);

    public List<LvAConfig> CCList => milestones ??= [.. DicLevel.Values.Where(
        level => level.unlockItems is [var first, ..] && (first == LvAConfig.Milestone || level.id == 1))];

    /// <summary>
    /// What is unlocked at the milestones before and after, their levels, the level between them, and the way covered up to it
    /// and with it, in percent.
    /// </summary>
    public (string, string, int, int, int, int, int) GetModelProgress(int level) => Progress(level, isDone: false);

    /// <summary>The same for the level that comes next: a milestone that has been reached lies behind.</summary>
    public (string, string, int, int, int, int, int) GetModelProgress_ForMain() => Progress(Level, isDone: true);

    (string, string, int, int, int, int, int) Progress(int level, bool isDone)
    {
        var (loop, isLooping) = (DicLevel.Count - loopStartLevel, level > DicLevel.Count);
        var at = Row(DicLevel, level, loopStartLevel).id;
        var again = CCList.Where(milestone => milestone.id > loopStartLevel).ToList();
        if (again.Count == 0) return ("", "", at, at, at, 0, 0);
        var known = isLooping ? again : CCList;
        var behind = known.LastOrDefault(milestone => milestone.id < at || isDone && milestone.id == at);
        var ahead = known.FirstOrDefault(milestone => milestone.id > at || !isDone && milestone.id == at);
        var (from, to) = (behind?.id ?? again[^1].id, ahead?.id ?? again[0].id + loop);
        if (behind == null) (at, to) = (at + loop, to + loop);
        return ((behind ?? again[^1]).unlockItems[0], (ahead ?? again[0]).unlockItems[0], from, to, at,
            Percent(at - from - 1, to - from), Percent(at - from, to - from));
    }

    static int Percent(int part, int whole) => (int)((float)Math.Max(0, part) / whole * 100);
}
