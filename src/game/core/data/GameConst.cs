namespace GameFrame;

/// <summary>Fixed names and numbers of the framework.</summary>
public static class GameConst
{
    public const string UserDataFileName = "UserData.txt";
    public const string VireRaziMainScene = "VireRaziMain";
    public const int ReportIntervalTimes = 30;
    public const string KeywordEncryption = "buildpackege";
    public const string GameInfoFileName = "GADConfig";
    public const string GPGameAssetsPackName = "_AssetPack";

    /// <summary>Key of the player-data files. A build that sets another one cannot read the files written before.</summary>
    public static string LocalDataKey { get; } = Setting("Varnlake.LocalDataKey", "rimPax");

    /// <summary>Key of the other enciphered texts and of the bundle header.</summary>
    public static string TextKey { get; } = Setting("Varnlake.TextKey", "KyMarlot");

    /// <summary>Under which older versions kept the last account.</summary>
    public static string LoginUserKey { get; } = Setting("Varnlake.LoginUserKey", "OstVelin");

    /// <summary>Where the table of server addresses lies: a file or an address; empty for a build without servers.</summary>
    public static string DomainTable => Setting("Varnlake.DomainTable", "");

    /// <summary>A value of the build, from its runtime configuration.</summary>
    internal static string Setting(string name, string usual) =>
        AppContext.GetData(name) as string is { Length: > 0 } set ? set : usual;
}
