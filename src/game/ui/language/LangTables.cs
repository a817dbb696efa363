namespace GameFrame;

/// <summary>A row with a column for each language. One that the table leaves out is none.</summary>
public abstract class LanguageRow<T> : BaseConfig where T : class
{
    public T? zh_cn, zh_tw, en, ja, ko, ru, sp, fr, po, ge, ar, It, Ma, Vi, In, Th, PL, Tr;

    public T? this[ELangType lang] => lang switch
    {
        ELangType.ZH_CN => zh_cn,
        ELangType.ZH_TW => zh_tw,
        ELangType.EN => en,
        ELangType.JA => ja,
        ELangType.KO => ko,
        ELangType.RU => ru,
        ELangType.SP => sp,
        ELangType.Fr => fr,
        ELangType.Po => po,
        ELangType.Ge => ge,
        ELangType.AR => ar,
        ELangType.It => It,
        ELangType.Ma => Ma,
        ELangType.Vi => Vi,
        ELangType.In => In,
        ELangType.Th => Th,
        ELangType.PL => PL,
        ELangType.Tr => Tr,
        _ => null,
    };
}

/// <summary>A text in every language.</summary>
public sealed class LangData : LanguageRow<string>
{
    public string id = "";
}

/// <summary>A picture in every language: the names of the sprite and of its atlas.</summary>
public sealed class ImageData : LanguageRow<List<string>>
{
    public string? id;
}

/// <summary>A language table as a server would send it.</summary>
public sealed class LangServerConfig
{
    public string? id { get; set; }
    public string? zh_cn { get; set; }
    public string? zh_tw { get; set; }
    public string? en { get; set; }
    public string? ja { get; set; }
    public string? ko { get; set; }
    public string? ru { get; set; }
    public string? sp { get; set; }
    public string? fr { get; set; }
    public string? po { get; set; }
    public string? ge { get; set; }
    public string? ar { get; set; }
    public string? It { get; set; }
    public string? Ma { get; set; }
    public string? Vi { get; set; }
}

/// <summary>The same for pictures.</summary>
public sealed class LangImageServerConfig
{
    public string? id { get; set; }
    public List<string>? zh_cn { get; set; }
    public List<string>? zh_tw { get; set; }
    public List<string>? en { get; set; }
    public List<string>? ja { get; set; }
    public List<string>? ko { get; set; }
    public List<string>? ru { get; set; }
    public List<string>? sp { get; set; }
    public List<string>? fr { get; set; }
    public List<string>? po { get; set; }
    public List<string>? ge { get; set; }
    public List<string>? ar { get; set; }
    public List<string>? It { get; set; }
    public List<string>? Ma { get; set; }
    public List<string>? Vi { get; set; }
}
