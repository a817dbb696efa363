namespace Varnlake;

/// <summary>Every table of the game, read once at the start. A new one is a line here.</summary>
public sealed class ConfigMgr
{
    // Online parameters are asked for in this order.
    public readonly ConfigTable<LvAConfig> dicLvA = new("varnlake_level", "关卡表");
    public readonly ConfigTable<LvCConfig> dicLvC = new("varnlake_levelchampion", "锦标赛关卡表");
    public readonly ConfigTable<LvBConfig> dicLvB = new("varnlake_levelhard", "困难关卡表");
    public readonly ConfigTable<LvEConfig> dicLvE = new("varnlake_levelstep", "步数关卡表");
    public readonly ConfigTable<LvDConfig> dicLvD = new();
    public readonly ConfigTable<UseItemConfig> dicUseItem = new("varnlake_prop", "道具表");
    public readonly ConfigTable<StoreConfig> dicStore = new("varnlake_shop", "商城表", "商城中有相同键");
    public readonly ConfigTable<SceneMapConfig> dicSceneMap = new("varnlake_build", "建造表", "建造表在线参数配置有相同键({1})", "：");
    public readonly ConfigTable<PrefabSizeConfig> dicPrefabSize = new();
    public readonly ConfigTable<LookalikeConfig> dicLookalike = new();
    public readonly ConfigTable<PushRateConfig> dicPushRate = new();
    public readonly ConfigTable<PersonNameConfig> dicPersonName = new();

    /// <summary>All zero until it has been read.</summary>
    public SetConfig setConfig = new();

    public static ConfigMgr Instance => RunningGame.Get<ConfigMgr>();

    public bool IsInitialize { get; private set; }

    /// <summary>The bundle that holds the tables; known before they are read.</summary>
    public void SetConfigABRes(ResourcesInfo bundle) => ConfigRead.configRes = bundle;

    public void Initialize()
    {
        ConfigRead.IsUserJsonUtility = true;
        if (IsInitialize) return;
        var tables = GetType().GetFields().Select(field => field.GetValue(this)).OfType<IConfigTable>().ToList();
        ReadBundle(tables);
        var wasPlayable = IsPlayable;
        ReadOnlineSettings();
        foreach (var table in tables) table.ReadOnline();
        if (wasPlayable && !IsPlayable)
        {
            CLog.Error("The game can't be played with what is set online; it is ignored.");
            ReadBundle(tables);
        }
        IsInitialize = true;
    }

    /// <summary>Everything that a level looks up is there, or the player would be stuck in it.</summary>
    bool IsPlayable =>
        AreLevels(dicLvA, GameMode.loopStartLevel + 1) && AreLevels(dicLvB) && AreLevels(dicLvC) && AreLevels(dicLvE)
        && Enum.GetValues<PropType>().All(prop => dicUseItem.ContainsKey((int)prop))
        && setConfig.RevivePrice.Length > 0 && (setConfig.HpOpen == 0 || setConfig.HpMax > 0);

    /// <summary>Numbered from 1 without a gap.</summary>
    bool AreLevels<T>(ConfigTable<T> table, int least = 1) where T : LvAConfig =>
        table.Count >= least && Enumerable.Range(1, table.Count).All(table.ContainsKey)
        && table.Values.All(level => dicSceneMap.ContainsKey(level.buildID) && dicPushRate.ContainsKey(level.pop));

    void ReadBundle(List<IConfigTable> tables)
    {
        foreach (var table in tables) table.ReadBundle();
        setConfig = ConfigRead.readConfigVByEngineJson<SetConfig>() ?? setConfig;
    }

    /// <summary>They count whole: what the parameter leaves out is zero.</summary>
    void ReadOnlineSettings()
    {
        const string Title = "设置表";
        if (OnlineRows.Read<SetConfig>("rack_setting", Title + "获取配置数据:", Title) is not { } rows) return;
        if (rows is [var settings, ..]) setConfig = settings;
        else CLog.Log(Title + "在线参数不对");
    }
}
