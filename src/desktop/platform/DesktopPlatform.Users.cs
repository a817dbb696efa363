namespace Varnlake.Desktop;

// The player as a user. There are no accounts, shops or friends here, and reports stay in the game's own log.
public sealed partial class DesktopPlatform
{
    void AddUsers()
    {
        Do("loginComStatic", _ => Reply("loginCallback", new { code = "0" }));
        Add(false, "showLogin", "isShowFeedback", "isShowEvaluate", "isRequestLocationInEeaOrUnknownStatic", "isShowForeignPolicy",
            "isShowShare", "gameServiceIsShowAchievements");
        Add(0, "loginServerStateStatic", "getEvaluateMode", "getOrganicInstallStatic", "getUnderAgeLimitLevelStatic", "getShareMode");
        Add("", "loginGetCurrentUserInfo", "getShareUrl", "gameGetCurDynamicLinks");
        Add(null, "loginDismissDialog", "loginAppServerStatic", "loginUploadUserDataStatic", "loginGetUserDataStatic", "showFeedback",
            "showEvaluate", "showUpdateDalogStatic", "checkNeedCertification", "showCertification", "showEligibleAgeAlertStatic",
            "showGDPRDialogStatic", "gotoPrivacyPolicyForeignStatic", "gotoTermsServiceForeignStatic", "shareText", "shareImage",
            "shareApp", "gameShareDynamicLinks", "gameServiceShowAchievements", "gameServiceUnlockAchievements");
    }

    void AddReports() => Add(null, "onEvent", "onEventDuration", "onEventOnlyOnce", "onNewEvent", "onNewEventOnlyOnce", "onEventHomeApp");
}
