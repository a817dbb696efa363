/*
 * Decides when to ask for push notifications, by itself or at the player's wish. The constructor
 * takes the thresholds from the online setting, else from the last stored one, else asks from the
 * first visit. NoticeCount remembers the request, and sends a later wish to the settings.
 */
namespace KVNSDK.Permission;

/// <summary>The permission for push notifications. The system asks once; after that its settings do.</summary>
public sealed class NoticePermissionRequest : PermissionRequestRule
{
    public NoticePermissionRequest()
    {
        if (!SDKOpenFunction.DesignMode.IsOpen() || PermissionMgr.UserNotificationPermission || WasAsked) return;
        isNeedRequestPermission = true;
        var set = AppInfoManager.Instance.GetOnlineConfigParams("Notice_touchtime");
        if (!string.IsNullOrEmpty(set))
        {
            if (ParsingParams(set))
            {
                GlobalData.NoticeTouchtime = Params;
                return;
            }
            // The last one that made sense.
            if (GlobalData.NoticeTouchtime != "" && ParsingParams(GlobalData.NoticeTouchtime)) return;
            // A failed parse may have changed one number already: "3_x" sets 3 visits before it
            // fails. So both are set anew below.
            GlobalData.NoticeTouchtime = "";
        }
        (needOpenUICount, needGameTimes) = (1, 0);
    }

    public override int Priority => PermissionPriority.PushPriority;

    static bool WasAsked => GlobalData.NoticeCount != 0;

    public override bool CheckCondition(int openUICount, float gameTimes) =>
        isNeedRequestPermission && IsSettledIn(openUICount, gameTimes);

    public override void RequestPermission()
    {
        // From here on WasAsked is true, so a new instance stays off.
        GlobalData.NoticeCount = 1;
        SDKToolManager.Instance.ShowAllowedUserNotificationStatic();
    }

    public override void ActivelyRequestPermission()
    {
        if (!SDKOpenFunction.DesignMode.IsOpen()) CLog.SdkLog("审核开，不进行推送权限申请！！！！");
        else if (WasAsked) AppInfoManager.Instance.JumpToAppSetting();
        else
        {
            CLog.SdkLog("系统申请还没有弹出，调用系统申请");
            RequestPermission();
        }
    }
}
