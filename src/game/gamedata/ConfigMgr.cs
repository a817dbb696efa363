namespace Varnlake;

/// <summary>Every table of the game, read once at the start. A new one is a line here.</summary>
public sealed class ConfigMgr
{
    const string TwiceInList = "在线参数配置有相同键({1})", WideColon = "：";

    /// <summary>Tables that others read.</summary>
    static readonly string[] Elsewhere =
    [
        LangModule.TextTable, LangModule.ImageTable, EffectModule.Table, VideoBtnManager.Table,
        nameof(SensitiveWordConfig), nameof(LittleShowConfig),
    ];

    // Online parameters are asked for in this order.
    public readonly ConfigTable<LvAConfig> dicLvA = new("varnlake_level", "关卡表");
    public readonly ConfigTable<LvCConfig> dicLvC = new("varnlake_levelchampion", "锦标赛关卡表");
    public readonly ConfigTable<LvBConfig> dicLvB = new("varnlake_levelhard", "困难关卡表");
    public readonly ConfigTable<LvEConfig> dicLvE = new("varnlake_levelstep", "步数关卡表");
    public readonly ConfigTable<SkinComboConfig> dicSkinCombo = new("varnlake_theme", "主题表");
    public readonly ConfigTable<GiftRewardConfig> dicGiftReward = new("varnlake_reward", "奖励表");
    public readonly ConfigTable<UseItemConfig> dicUseItem = new("varnlake_prop", "道具表");
    public readonly ConfigTable<StoreConfig> dicStore = new("varnlake_shop", "商城表", "商城中有相同键");
    public readonly ConfigTable<InsertTypeConfig> dicInsertType = Listed<InsertTypeConfig>("varnlake_ad", "广告表", isQuiet: true);
    public readonly ConfigTable<PrefabShopConfig> dicPrefabShop = Listed<PrefabShopConfig>("varnlake_modelshop", "模型商城表");
    public readonly ConfigTable<ModelTypeConfig> dicModelType = Listed<ModelTypeConfig>("varnlake_riddles", "谜题表");
    public readonly ConfigTable<SceneMapConfig> dicSceneMap = Listed<SceneMapConfig>("varnlake_build", "建造表");
    public readonly ConfigTable<ActDataConfig> dicActData = Listed<ActDataConfig>("varnlake_dailyactivity_1", "活动时间表");
    public readonly ConfigTable<ContinuousExchangeConfig> dicContinuousExchange =
        Listed<ContinuousExchangeConfig>("varnlake_ContinuousExchange", "无尽宝藏表");

    // Only the package has these.
    public readonly ConfigTable<LvDConfig> dicLvD = new();
    public readonly ConfigTable<PrefabSizeConfig> dicPrefabSize = new();
    public readonly ConfigTable<LookalikeConfig> dicLookalike = new();
    public readonly ConfigTable<PushRateConfig> dicPushRate = new();
    public readonly ConfigTable<InsertInfoConfig> dicInsertInfo = new();
    public readonly ConfigTable<ActSystemConfig> dicActSystem = new();
    public readonly ConfigTable<SystemListRewardConfig> dicSystemListReward = new();
    public readonly ConfigTable<PersonNameConfig> dicPersonName = new();
    public readonly ConfigTable<string, DeleGoodsConfig> dicDeleGoods = new("", "", "", "", false);
    public readonly ConfigTable<WallPaperConfig> dicWallPaper = new();
    public readonly ConfigTable<FloorPaperConfig> dicFloorPaper = new();
    public readonly ConfigTable<SlotPaperConfig> dicSlotPaper = new();
    public readonly ConfigTable<BasePaperConfig> dicBasePaper = new();
    public readonly ConfigTable<WidgetPaperConfig> dicWidgetPaper = new();
    public readonly ConfigTable<EffectPaperConfig> dicEffectPaper = new();
    public readonly ConfigTable<GiftRewardBConfig> dicGiftRewardB = new();
    public readonly ConfigTable<AudioConfig> dicAudio = new();

    /// <summary>All zero until it has been read.</summary>
    public SetConfig setConfig = new();

    public static ConfigMgr Instance => RunningGame.Get<ConfigMgr>();
    public static ConfigMgr GetInstance => Instance;

    public bool IsInitialize { get; private set; }

    /// <summary>The bundle that holds the tables; known before they are read.</summary>
    public void SetConfigABRes(ResourcesInfo bundle) => ConfigRead.configRes = bundle;

    /// <summary>The same for the package of the game, which has to be whole and of this version of the program; else it fails.</summary>
    public void Initialize(ResourcesInfo package)
    {
        PackageVersion.Check(package.LoadAsset<TextAsset>(null, PackageVersion.Table));
        var missing = TableNames.Where(name => package.LoadAsset<TextAsset>(null, name) == null).ToList();
        if (missing.Count > 0) throw new ContentException($"The package lacks {string.Join(", ", missing)}.");
        SetConfigABRes(package);
        Initialize();
        if (IsPlayable) return;
        IsInitialize = false;
        throw new ContentException("The game can't be played with the tables of the package.");
    }

    public void Initialize()
    {
        ConfigRead.IsUserJsonUtility = true;
        if (IsInitialize) return;
        var tables = GetType().GetFields().Select(field => field.GetValue(this)).OfType<IConfigTable>().ToList();
        ReadBundle(tables);
        var wasPlayable = IsPlayable;
        var isChanged = ReadOnlineSettings();
        foreach (var table in tables) isChanged |= table.ReadOnline();
        if (wasPlayable && isChanged && !IsSound)
        {
            CLog.Error("The game can't be played with what is set online; it is ignored. " + LevelMistakes.FirstOrDefault());
            ReadBundle(tables);
        }
        IsInitialize = true;
    }

    /// <summary>The plan of events for those who have played for a while.</summary>
    public void ReadDailyActivity_2() => dicActData.ReadOnline("varnlake_dailyactivity_2");

    /// <summary>Of all tables, also of those that others read.</summary>
    public static IEnumerable<string> TableNames =>
    [
        .. typeof(ConfigMgr).GetFields().Select(table => table.FieldType)
            .Select(type => type.IsGenericType ? type.GetGenericArguments()[^1].Name : type.Name),
        .. Elsewhere,
    ];

    /// <summary>Everything that a level looks up is there, or the player would be stuck in it.</summary>
    bool IsPlayable =>
        AreLevels(dicLvA, GameMode.loopStartLevel + 1) && AreLevels(dicLvB) && AreLevels(dicLvC) && AreLevels(dicLvE)
        && Enum.GetValues<PropType>().All(prop => dicUseItem.ContainsKey((int)prop))
        && setConfig.RevivePrice.Length > 0 && (setConfig.HpOpen == 0 || setConfig.HpMax > 0);

    /// <summary>Numbered from 1 without a gap.</summary>
    bool AreLevels<T>(ConfigTable<T> table, int least = 1) where T : LvAConfig =>
        table.Count >= least && Enumerable.Range(1, table.Count).All(table.ContainsKey)
        && table.Values.All(level => dicSceneMap.ContainsKey(level.buildID) && dicPushRate.ContainsKey(level.pop));

    /// <summary>Nobody can get stuck in any level.</summary>
    internal bool IsSound => IsPlayable && !LevelMistakes.Any();

    IEnumerable<string> LevelMistakes
    {
        get
        {
            var rules = new LevelRules(dicSceneMap.Values, dicPushRate.Values, dicPrefabSize.Values);
            return rules.WrongUnlocks(dicLvA.Values).Concat(rules.Mistakes([.. dicLvA.Values])).Concat(rules.Mistakes([.. dicLvB.Values]))
                .Concat(rules.Mistakes([.. dicLvC.Values])).Concat(rules.Mistakes([.. dicLvE.Values]));
        }
    }

    void ReadBundle(List<IConfigTable> tables)
    {
        foreach (var table in tables) table.ReadBundle();
        setConfig = ConfigRead.readConfigVByEngineJson<SetConfig>() ?? setConfig;
    }

    /// <summary>They count whole: what the parameter leaves out is zero.</summary>
    /// <returns>Whether there are any.</returns>
    bool ReadOnlineSettings()
    {
        const string Title = "设置表";
        if (OnlineRows.Read<SetConfig>("rack_setting", Title + "获取配置数据:", Title) is not { } rows) return false;
        if (rows is [var settings, ..]) setConfig = settings;
        else CLog.Log(Title + "在线参数不对");
        return rows.Count > 0;
    }

    static ConfigTable<T> Listed<T>(string onlineKey, string title, bool isQuiet = false) where T : BaseConfig =>
        new(onlineKey, title, title + TwiceInList, WideColon, isQuiet);
}
