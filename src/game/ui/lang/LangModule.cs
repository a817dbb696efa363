namespace GameFrame;

/// <summary>The game's texts in the language of the player.</summary>
public sealed class LangModule : GameFrameModule
{
    const string Table = "LanguageConfig";

    readonly Dictionary<string, LangData> m_LangDict = [];
    bool m_IsLangLoaded;

    public override int Priority => 30;

    /// <summary>The same for those who come before the modules.</summary>
    public static ELangType LangTypeStatic { get; private set; } = ELangType.EN;

    public ELangType LangType { get; private set; } = LangTypeStatic;

    /// <summary>Chooses the language to start with. What the package's settings say comes before what the game says.</summary>
    public void SetLocalLangLibrary(LocalELangLibrary langLibrary, ELangType defaultLang)
    {
        (GlobalData.localELangLibrary, GlobalData.appDefaultLangType) = (langLibrary, defaultLang);
        LangType = LangTypeStatic = AppSetting.PSetting is { } setting && setting.VerifyLangValue() ? setting.DefaultLang : defaultLang;
    }

    /// <summary>In the present language, with the line breaks that the table writes as \n.</summary>
    public string Get(string? key) => Get(key, LangType).Replace("\\n", "\n");

    /// <summary>The key itself when the table does not have it, or no such language.</summary>
    public string Get(string? key, ELangType lang)
    {
        if (!m_IsLangLoaded) Load();
        if (key == null) return "";
        return Enum.IsDefined(lang) && m_LangDict.TryGetValue(key, out var row) ? row[lang] : key;
    }

    public override void Init() => Ready();
    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }
    public override void Shutdown() => m_LangDict.Clear();

    void Load()
    {
        if (ConfigRead.configRes == null)
        {
            CLog.Error("Lang:配置文件AB资源为null");
            return;
        }
        CLog.LangLog("Lang:设置多语言数据");
        foreach (var row in ConfigRead.ReadTableByName<LangData>(Table) ?? [])
            if (!m_LangDict.TryAdd(row.id, row)) CLog.Error("表[语言表]中有相同键(" + row.id + ")");
        m_IsLangLoaded = true;
    }
}
