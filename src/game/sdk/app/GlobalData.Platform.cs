namespace GameFrame;

// What the platform knows.
public static partial class GlobalData
{
    public static partial bool IsReleaseVersion => AppSetting.IsVersionPackage || !SDKToolManager.Instance.IsDebugVer;
    public static int InstallDay => SDKToolManager.Instance.GetDaysByFirstLaunch();
    public static bool ActiveVideoBtn => SDKOpenFunction.AdsVideo.IsOpen();

    /// <summary>Videos count as watched; for testing only.</summary>
    public static bool JumpVideo { get => My.jumpVideo && !IsReleaseVersion; set => My.jumpVideo = value; }
    public static bool HideVideo { get => My.hideVideo && !IsReleaseVersion; set => My.hideVideo = value; }

    /// <summary>Tells everybody when the day is another than last time.</summary>
    public static void CheckNewDay()
    {
        var before = Day;
        if (before == InstallDay) return;
        Day = InstallDay;
        MsgDispatcher.SendMessage(GlobalEventType.GameEnterNewDay, Day, before);
    }
}
