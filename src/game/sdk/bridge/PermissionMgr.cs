namespace GameFrame;

/// <summary>Asks for permissions of the system once the player has settled in. A desktop has none to ask for.</summary>
public static class PermissionMgr
{
    public static void TryRequestDefined(int openUICount, float gameTimes) =>
        CLog.SdkLog($"IDFA:触发申请权限OpenHomeUITimes=[{openUICount}] GameTimes=[{gameTimes}]");
}
