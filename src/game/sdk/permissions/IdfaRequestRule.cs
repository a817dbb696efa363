/*
 * Decides when to ask for advert tracking. The constructor settles whether to ask and from which
 * visit and second; PermissionMgr then calls CheckCondition, and RequestPermission if no due rule
 * ranks higher.
 */
namespace KVNSDK.Permission;

/// <summary>For the permission to recognize the player in other programs' adverts.</summary>
public sealed class IdfaRequestRule : PermissionRequestRule
{
    const int NotAskedYet = -1;

    public IdfaRequestRule()
    {
        // While DesignMode is closed the online setting is not read, so the inherited 2 visits and
        // 60 seconds hold.
        if (!SDKOpenFunction.DesignMode.IsOpen())
        {
            isNeedRequestPermission = true;
            return;
        }
        var set = AppInfoManager.Instance.GetOnlineConfigParams("IDFA_touchtime");
        // With DesignMode open, a missing or unreadable setting turns the rule off.
        isNeedRequestPermission = !string.IsNullOrEmpty(set) && ParsingParams(set);
        if (isNeedRequestPermission) GlobalData.IDFATouchtime = Params;
    }

    public override int Priority => PermissionPriority.IDFAPriority;

    public override bool CheckCondition(int openUICount, float gameTimes)
    {
        CLog.SdkLog($"IDFA:触发检查权限OpenHomeUITimes=[{openUICount}] GameTimes=[{gameTimes}] "
            + $"isNeedRequestPermission=[{isNeedRequestPermission}]");
        if (!isNeedRequestPermission) return false;
        // The platform's state is read only with DesignMode open; otherwise the visits and seconds
        // decide alone.
        var state = SDKOpenFunction.DesignMode.IsOpen() ? AppInfoManager.Instance.GetATTrackStateStatic() : NotAskedYet;
        CLog.SdkLog("IDFA:当前IDFA的状态" + state);
        CLog.SdkLog($"IDFA:needOpenUICount={needOpenUICount} OpenUICount={openUICount} "
            + $"needGameTimes={needGameTimes} GameTimes={gameTimes} ");
        return state == NotAskedYet && IsSettledIn(openUICount, gameTimes);
    }

    public override void RequestPermission()
    {
        CLog.SdkLog("IDFA:申请IDFA权限");
        AppInfoManager.Instance.ShowAllowedUserATTrackStatic();
    }
}
