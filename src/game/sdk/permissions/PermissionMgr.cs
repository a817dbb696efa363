namespace KVNSDK.Permission;

public enum PermissionType { Push = 0, IDFA = 1 }

/// <summary>Of several requests that are due the highest is made.</summary>
public static class PermissionPriority
{
    public const int PushPriority = 10, IDFAPriority = 20;
}

/// <summary>Asks for permissions of the system once the player has settled in: at most one a visit to the home screen.</summary>
public static class PermissionMgr
{
    sealed class State
    {
        public readonly OrderedDictionary<PermissionType, PermissionRequestRule> permissionRequests = [];
        public bool isEnabled;
    }

    static State My => RunningGame.Get<State>();

    public static bool UserNotificationPermission => SDKToolManager.Instance.IsAllowedUserNotificationStatic() == 1;
    public static bool IDFAPermission => AppInfoManager.Instance.GetATTrackStateStatic() == 1;

    public static void DefineRequestPermission(PermissionType type)
    {
        if (My.permissionRequests.ContainsKey(type))
        {
            CLog.SdkLog($"权限申请错误---重复的权限申请=[{type}]");
            return;
        }
        PermissionRequestRule? rule = type switch
        {
            PermissionType.IDFA => new IdfaRequestRule(),
            PermissionType.Push => new NoticePermissionRequest(),
            _ => null,
        };
        if (rule == null) return;
        My.permissionRequests.Add(type, rule);
        My.isEnabled = true;
    }

    /// <summary>The player wants it.</summary>
    public static void ActivelyRequestPermission(PermissionType type)
    {
        if (My.permissionRequests.TryGetValue(type, out var rule)) rule.ActivelyRequestPermission();
        else CLog.SdkLog($"没有定义[{type}]权限");
    }

    /// <param name="openHomeUITimes">Visits to the home screen, this one included.</param>
    /// <param name="gameTimes">Seconds of play.</param>
    public static void TryRequestDefined(int openHomeUITimes, float gameTimes)
    {
        CLog.SdkLog($"IDFA:触发申请权限OpenHomeUITimes=[{openHomeUITimes}] GameTimes=[{gameTimes}]");
        if (!My.isEnabled) return;
        CLog.SdkLog("IDFA:寻找定义的权限");
        My.permissionRequests.Values.Where(rule => rule.CheckCondition(openHomeUITimes, gameTimes))
            .MaxBy(static rule => rule.Priority)?.RequestPermission();
    }

    public static void Reset()
    {
        My.isEnabled = false;
        My.permissionRequests.Clear();
    }
}
