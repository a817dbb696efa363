namespace GameFrame;

/// <summary>A notice that the system shows while the game is closed. Its times are written "2030-05-06 10:00".</summary>
public sealed class NotifyData
{
    public string notifyId = "", content = "", startTimeStr = "";
    public int repeatType;
    public string endTimeStr = "", title = "", imgUrl = "", mParams = "";
}

/// <summary>What the notice carried by which the player has opened the game.</summary>
public sealed record NotifyParams(string CM_TYPE, string CM_ACTION, string CM_DATAFIELD);

// Notices of the system. This platform asks nobody's leave for them.
public sealed partial class SDKToolManager
{
    public int IsAllowedUserNotificationStatic() => 0;
    public void ShowAllowedUserNotificationStatic() { }
    public void CancelUserNotificationInfoStatic() { }
    public void CreateUserNotificationInfoStatic(string title, string content, string dateStr, int type) { }
    public void CreateBadgeNumberNotificationInfoStatic(string dateStr) { }
    public void CreateUserNotificationInfoStatic_Override(string title, string content, string dateStr, int type) =>
        IsAllowedUserNotificationStatic();
    public void CreateBadgeNumberNotificationInfoStatic_Override(string dateStr) => IsAllowedUserNotificationStatic();
    public string? GetOpenAppUserInfoStatic() => null;

    public void CheckAllowedUserNotification()
    {
        CLog.SdkLog($"检查APP是否拥有消息权限结果={IsAllowedUserNotificationStatic()}");
        CLog.SdkLog("请求开启通知权限");
        ShowAllowedUserNotificationStatic();
    }

    public void CreateNotify(NotifyData notifyData) => GameShowDelayNotify(JsonText.Write(notifyData));
    public void ClearNotify(string NotifyId) => GameClearLocalNotify(NotifyId);

    public NotifyParams GetNotifyParams()
    {
        var intent = GetGlobelIntent();
        return new(Util.TextOf(intent, "CM_TYPE"), Util.TextOf(intent, "CM_ACTION"), Util.TextOf(intent, "CM_DATAFIELD"));
    }
}
