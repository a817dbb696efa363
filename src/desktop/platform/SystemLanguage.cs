namespace Varnlake.Desktop;

/// <summary>The platform's numbers for languages.</summary>
static class SystemLanguage
{
    public const int SimplifiedChinese = 1, TraditionalChinese = 2, Other = -1;

    /// <param name="name">As systems write it: "de", "pt-BR", "zh-Hant-HK". Without a name it is English.</param>
    public static int CodeOf(string name) => name.Split('-', '_')[0].ToLowerInvariant() switch
    {
        "" or "c" or "en" => 0,
        "zh" => IsTraditional(name) ? TraditionalChinese : SimplifiedChinese,
        "fr" => 3,
        "it" => 4,
        "de" => 5,
        "es" => 6,
        "ru" => 9,
        "ko" => 10,
        "ja" => 11,
        "pt" => 13,
        "ar" => 14,
        "pl" => 16,
        "tr" => 17,
        "id" => 22,
        "vi" => 23,
        "ms" => 25,
        "th" => 26,
        _ => Other,
    };

    static bool IsTraditional(string name) =>
        name.Contains("Hant", StringComparison.OrdinalIgnoreCase)
        || !name.Contains("Hans", StringComparison.OrdinalIgnoreCase) && name[^2..].ToUpperInvariant() is "TW" or "HK" or "MO";
}
