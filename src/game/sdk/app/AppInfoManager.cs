namespace GameFrame;

/// <summary>What the shop has written about itself.</summary>
public sealed record ChannelInfo(string chnlAzb, string chnlAb, string chnlFlag, string chnlCountry);

/// <summary>What the platform knows about the program, and what can be read out of it.</summary>
public sealed class AppInfoManager : AppInfoAndroid
{
    const int FirstGameId = 3000, LastGameId = 5000;

    /// <summary>Kinds of shops are numbered from 1 in this order.</summary>
    static readonly string[] Channels = ["oppo", "vivo", "xiaomi", "huawei", "google", "toutiao"];

    ChannelInfo? channelInfo;

    /// <summary>Hears the next answer; whoever asks later takes the place of who asked before.</summary>
    Action<string>? OsCountryCodeCallBack;

    public static AppInfoManager Instance => RunningGame.Slot<AppInfoManager>()!;

    public string? GetOnlineConfigParams_Override(string paramKey) => GetOnlineConfigParams(paramKey);

    public void SetGameId(int gameId)
    {
        if (gameId is < FirstGameId or > LastGameId)
        {
            var text = $"GameID=[{gameId}]错误";
            CLog.Error(text);
            SDKToolManager.Instance.ShowToast(text);
        }
        AppSetting.GameId = gameId;
        AndroidClass.GameActHelper.Tell([gameId]);
    }

    // ---- the shop that the game came from

    /// <summary>Its kind, 0 for any other, and the number it has put behind its name.</summary>
    public (int Kind, int Number) GetAppChannel_Override()
    {
        var channel = GetAppChannel();
        if (string.IsNullOrEmpty(channel)) CLog.SdkLog("AppInfo:APPChannel为空");
        var kind = Array.FindIndex(Channels, name => channel?.Contains(name, StringComparison.Ordinal) == true);
        return kind < 0 ? (0, 0) : (kind + 1, GetAppChannelChild(channel!, Channels[kind]));
    }

    public int GetAppChannelChild(string Channel, string key) => int.TryParse(Channel.Replace(key, ""), out var number) ? number : 0;

    /// <summary>Asked once.</summary>
    public ChannelInfo GetChannelInfoStatic_Override()
    {
        if (channelInfo != null) return channelInfo;
        var text = GetChannelInfoStatic();
        string Read(string key) => Util.TextOf(text, key);
        return channelInfo = new(Read("chnlAzb"), Read("chnlAb"), Read("chnlFlag"), Read("chnlCountry"));
    }

    // ---- the country, as a service knows it

    public void GetOnlineOsCountryCode_Override(Action<string> CallBack)
    {
        OsCountryCodeCallBack = CallBack;
        GetOnlineOsCountryCode();
    }

    internal void OnlineIsoCountryCodeCallback(string data)
    {
        CLog.SdkLog("AppInfo:收到设备地区回调：" + data);
        var country = Util.TextOf(data, "result");
        if (country == "")
        {
            CLog.SdkLog("AppInfo:通过在线参数获取的设备地区为null，调用本地的：");
            country = GetOsCountryCode() ?? "";
        }
        OsCountryCodeCallBack?.Invoke(country);
    }

    // ---- leave to follow the player for adverts, which this platform never gives

    public string? GetIDFA() => null;
    public int GetATTrackStateStatic() => TrackState;
    internal int TrackState { get; set; }
    public void ShowAllowedUserATTrackStatic() => CLog.SdkLog("调用代理层showAllowedUserATTrackStatic:");

    protected override void OnCreated() => RunningGame.Slot<AppInfoManager>() = this;
}
