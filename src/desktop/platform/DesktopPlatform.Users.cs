using Varnlake.UI.MainMenu;

namespace Varnlake.Desktop;

// The player as a user. An account is a secret code; there are no shops or friends here, and reports stay in the game's own log.
public sealed partial class DesktopPlatform
{
    const string WithCode = "1";

    void AddUsers()
    {
        Do("loginComStatic", _ => AskForAccount());
        Add(true, "showLogin");
        Add(false, "isShowFeedback", "isShowEvaluate", "isRequestLocationInEeaOrUnknownStatic", "isShowForeignPolicy",
            "isShowShare", "gameServiceIsShowAchievements");
        Add(0, "loginServerStateStatic", "getEvaluateMode", "getOrganicInstallStatic", "getUnderAgeLimitLevelStatic", "getShareMode");
        Add("", "loginGetCurrentUserInfo", "getShareUrl", "gameGetCurDynamicLinks");
        Add(null, "loginDismissDialog", "loginAppServerStatic", "loginUploadUserDataStatic", "loginGetUserDataStatic", "showFeedback",
            "showEvaluate", "showUpdateDalogStatic", "checkNeedCertification", "showCertification", "showEligibleAgeAlertStatic",
            "showGDPRDialogStatic", "gotoPrivacyPolicyForeignStatic", "gotoTermsServiceForeignStatic", "shareText", "shareImage",
            "shareApp", "gameShareDynamicLinks", "gameServiceShowAchievements", "gameServiceUnlockAchievements");
    }

    void AskForAccount()
    {
        var late = LoginCtr.Instance.LateChoice;
        if (late != null || GameFrameEntry.HaveModule<UIModule>() is not { IsInit: true } windows)
        {
            TellAccount(late);
            return;
        }
        var known = Util.ReadLoginUserInfo() is { type: WithCode, userId: { } code } ? code : null;
        windows.Show<AccountUI>(known ?? AccountCode.Make(), known != null, (Action<string?>)(choice =>
        {
            if (LoginCtr.Instance.IsLogining) TellAccount(choice);
            else if ((LoginCtr.Instance.LateChoice = choice) != null) LoginCtr.Instance.ChooseAccount();
        }));
    }

    /// <param name="account">Its code, empty for the computer's own; none if the player wants to leave it as it is.</param>
    void TellAccount(string? account)
    {
        var (name, type) = account == "" ? (engine.Facts.InstallationId, LoginUserData.Tourist) : (account, WithCode);
        if (account == null) Reply("loginCallback", new { code = "0" });
        else Reply("loginCallback", new { code = "1", userInfo = $"{{userId={name}, type={type}}}" });
    }

    void AddReports() => Add(null, "onEvent", "onEventDuration", "onEventOnlyOnce", "onNewEvent", "onNewEventOnlyOnce", "onEventHomeApp");
}
