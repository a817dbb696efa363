namespace GameFrame;

/// <summary>What the platform knows about the program.</summary>
public sealed class AppInfoManager : Component
{
    const int FirstGameId = 3000, LastGameId = 5000;

    public static AppInfoManager Instance => RunningGame.Slot<AppInfoManager>()!;

    /// <summary>What the makers have set since the game was built, by key. A desktop has no service that brings it.</summary>
    public Dictionary<string, string> OnlineParams { get; } = [];

    /// <summary>Empty when it is not set.</summary>
    public string? GetOnlineConfigParams(string key)
    {
        if (AppSetting.IsIgnoreSDK) return null;
        CLog.SdkLog("getOnlineConfigParams:" + key);
        return OnlineParams.GetValueOrDefault(key, "");
    }

    public void SetGameId(int gameId)
    {
        if (gameId is < FirstGameId or > LastGameId)
        {
            var text = $"GameID=[{gameId}]错误";
            CLog.Error(text);
            SDKToolManager.Instance.ShowToast(text);
        }
        AppSetting.GameId = gameId;
        CLog.SdkLog("setGameId:" + gameId);
    }

    /// <summary>The number of the system's language; <see cref="SystemLanguage.Other"/> for one that has none.</summary>
    public int GetLocaleLanguageCode()
    {
        if (AppSetting.IsIgnoreSDK) return 0;
        var code = SystemLanguage.CodeOf(Engine.SystemLanguage);
        CLog.SdkLog("getLocaleLanguageCode:" + code);
        return code;
    }

    /// <summary>1 for simplified Chinese, else 0.</summary>
    public int GetSystemLanguage()
    {
        if (AppSetting.IsIgnoreSDK) return 0;
        var code = SystemLanguage.CodeOf(Engine.SystemLanguage) == SystemLanguage.SimplifiedChinese ? 1 : 0;
        CLog.SdkLog("getSystemLanguage:" + code);
        return code;
    }

    /// <summary>Tells installations apart, and nothing about the machine.</summary>
    public string GetDeviceId() => AppSetting.IsIgnoreSDK ? "" : Engine.Facts.InstallationId;

    /// <summary>Two letters; empty when the system names only a language.</summary>
    public string GetOsCountryCode() =>
        !AppSetting.IsIgnoreSDK && Engine.SystemLanguage.Split('-', '_') is [_, .., { Length: 2 } country]
            ? country.ToUpperInvariant()
            : "";

    /// <summary>The shop that the game came from; a desktop has none.</summary>
    public string GetAppChannel() => "";

    /// <summary>Not 0 while a store looks at the game, which then keeps some things to itself.</summary>
    public int GetDesignModeStatic() => AndroidClass.GameActHelper.Ask<int>();

    protected override void OnCreated() => RunningGame.Slot<AppInfoManager>() = this;
}
