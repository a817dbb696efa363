using static GameFrame.AndroidClass;

namespace GameFrame;

/// <summary>What the platform does for the player as a user, method by method. Logins answer later, to <see cref="AppUserManager"/>.</summary>
public abstract class AppUserAndroid : Component
{
    // ---- accounts of the platform: what they hold is for nobody's log

    /// <summary>Whether the platform has accounts to log in with.</summary>
    public bool ShowLogin() => GameActHelper.Ask<bool>();

    /// <summary>Opens the platform's login with 1, its change of account with 0.</summary>
    public void LoginComStatic(int inOrOut) => GameActHelper.Tell([inOrOut]);
    public void LoginDismissDialog() => GameActHelper.Tell();
    public string? LoginGetCurrentUserInfo() => GameActHelper.Ask<string>(isLogged: false);
    public int LoginServerStateStatic() => GameActHelper.Ask<int>();
    public void LoginAppServerStatic() => GameActHelper.Tell();
    public void LoginUploadUserDataStatic(string keyInfo, string valueInfo) => GameActHelper.Tell([keyInfo, valueInfo], isLogged: false);
    public void LoginGetUserDataStatic(string keyInfo) => GameActHelper.Tell([keyInfo], isLogged: false);

    // ---- rating and feedback

    public bool IsShowEvaluate() => GameActHelper.Ask<bool>();
    public int GetEvaluateMode() => GameActHelper.Ask<int>();
    public void ShowEvaluate() => GameActHelper.Tell();
    public bool IsShowFeedback() => GameActHelper.Ask<bool>();
    public void ShowFeedback() => GameActHelper.Tell();

    /// <summary>Offers a newer version when there is one.</summary>
    public void ShowUpdateDalogStatic() => GameActHelper.Tell();

    /// <summary>How the player came to the game: 0 by himself, -1 when nobody knows, else through an advert.</summary>
    public int GetOrganicInstallStatic() => GameActHelper.Ask<int>();

    // ---- what the law asks for

    public void CheckNeedCertification() => GameActHelper.Tell();
    public void ShowCertification() => GameActHelper.Tell();

    /// <summary>8, 12 or 16; 0 where nobody rates games.</summary>
    public int GetUnderAgeLimitLevelStatic() => GameActHelper.Ask<int>();
    public void ShowEligibleAgeAlertStatic() => GameActHelper.Tell();
    public bool IsRequestLocationInEeaOrUnknownStatic() => GameActHelper.Ask<bool>();
    public void ShowGDPRDialogStatic() => GameActHelper.Tell();
    public bool IsShowForeignPolicy() => GameActHelper.Ask<bool>();
    public void GotoPrivacyPolicyForeignStatic() => GameActHelper.Tell();
    public void GotoTermsServiceForeignStatic() => GameActHelper.Tell();

    // ---- telling friends

    public bool IsShowShare() => GameActHelper.Ask<bool>();
    public int GetShareMode() => GameActHelper.Ask<int>();
    public string? GetShareUrl() => GameActHelper.Ask<string>();
    public void ShareText(string title, string content, string url) => GameActHelper.Tell([title, content, url]);
    public void ShareImage(string title, string content, string url, string imgFile) =>
        GameActHelper.Tell([title, content, url, imgFile]);
    public void ShareApp(int Sharetype, string title, string content, string imgFile, string[] Args, int count) =>
        ShareHelper.Tell([Sharetype, title, content, imgFile, Args, count]);
    public void GameShareDynamicLinks(string aJson) => GameActHelper.Tell([aJson]);
    public string? GameGetCurDynamicLinks() => GameActHelper.Ask<string>();

    // ---- achievements

    public bool GameServiceIsShowAchievements() => GameActHelper.Ask<bool>();
    public void GameServiceShowAchievements() => GameActHelper.Tell();
    public void GameServiceUnlockAchievements(int atype, string achievementId, int increment) =>
        GameActHelper.Tell([atype, achievementId, increment]);
}
