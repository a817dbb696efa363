namespace GameFrame;

/// <summary>What the platform knows about the program.</summary>
public sealed class AppInfoManager : Component
{
    const int FirstGameId = 3000, LastGameId = 5000;

    public static AppInfoManager Instance { get; private set; } = null!;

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

    protected override void OnCreated() => Instance = this;
}
