namespace GameFrame;

/// <summary>
/// Localization: the game's texts and pictures in the player's language, from two tables that are read when first needed.
/// </summary>
public sealed partial class LangModule : GameFrameModule
{
    internal const string TextTable = "LanguageConfig", ImageTable = "MLanguageImageConfig";

    static readonly IReadOnlyList<string> m_EmptyImage = ["", ""];

    readonly Dictionary<string, LangData> m_LangDict = [];
    readonly Dictionary<string, ImageData> m_ImageDict = [];
    bool m_IsLangLoaded, m_IsImageLoaded;

    public override int Priority => ModulePriority.LangModule;

    // ---- texts; a key that the table does not have stands for itself

    /// <summary>With the line breaks that the table writes as \n.</summary>
    public string Get(string? key) => Get(key, m_LangType).Replace("\\n", "\n");

    /// <summary>As it stands in the table. An empty cell is an empty text, not that of another language.</summary>
    public string Get(string? key, ELangType lang)
    {
        ReadTexts();
        if (key == null) return "";
        return Enum.IsDefined(lang) && m_LangDict.TryGetValue(key, out var row) ? row[lang] ?? "" : key;
    }

    /// <summary>With the arguments in the places of {0}, {1} and so on.</summary>
    public string GetFormat(string key, params object?[] args) => GetFormat(key, m_LangType, args);

    public string GetFormat(string key, ELangType lang, params object?[] args)
    {
        var text = Get(key, lang).Replace("\\n", "\n");
        try
        {
            return string.Format(text, args);
        }
        catch (FormatException error)
        {
            CLog.Error($"{key} ({lang}): {error.Message}");
            return text;
        }
    }

    // ---- pictures: the names of the sprite and of its atlas, both empty when there is none

    public IReadOnlyList<string> GetImageData(string? key) => GetImageData(key, m_LangType);

    public IReadOnlyList<string> GetImageData(string? key, ELangType lang)
    {
        ReadImages();
        return key != null && m_ImageDict.TryGetValue(key, out var row) && row[lang] is { Count: >= 2 } names
            ? names : m_EmptyImage;
    }

    // ---- the tables

    public void SetLangData(Dictionary<string, LangData>? table)
    {
        m_IsLangLoaded = true;
        if (table == null) return;
        m_LangDict.Clear();
        foreach (var (key, row) in table) m_LangDict.Add(key, row);
    }

    public void SetImageData(Dictionary<string, ImageData> table)
    {
        m_IsImageLoaded = true;
        m_ImageDict.Clear();
        foreach (var (key, row) in table) m_ImageDict.Add(key, row);
    }

    void ReadTexts()
    {
        if (m_IsLangLoaded || !IsConfigThere()) return;
        CLog.LangLog("Lang:设置多语言数据");
        foreach (var row in ConfigRead.ReadTableByName<LangData>(TextTable) ?? [])
            if (!m_LangDict.TryAdd(row.id, row)) CLog.Error("表[语言表]中有相同键(" + row.id + ")");
        m_IsLangLoaded = true;
    }

    void ReadImages()
    {
        if (m_IsImageLoaded || !IsConfigThere()) return;
        CLog.LangLog("Lang:设置多语言数据图片");
        foreach (var row in ConfigRead.ReadTableByName<ImageData>(ImageTable) ?? [])
            if (!m_ImageDict.TryAdd(row.id ?? "", row)) CLog.Error("表[多语言图片表]中有相同键(" + row.id + ")");
        m_IsImageLoaded = true;
    }

    static bool IsConfigThere()
    {
        if (ConfigRead.configRes != null) return true;
        CLog.Error("Lang:配置文件AB资源为null");
        return false;
    }

    public override void Init() => Ready();
    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }
    public override void Shutdown() => m_LangDict.Clear();
}
