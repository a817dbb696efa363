namespace GameFrame;

/// <summary>A link that opens the game, as the platform gets it.</summary>
public sealed class DynamicLinksData
{
    public string title = "", content = "", urlparam = "";
}

// Telling friends about the game.
public sealed partial class AppUserManager
{
    /// <summary>A build for a store's review does not offer it.</summary>
    public bool IsShowShare_Override() => !AppSetting.IsVersionPackage && IsShowShare();

    /// <param name="DefaultTitle">Said unless the makers have set other words since.</param>
    /// <param name="Url">Not used: the platform knows the link.</param>
    public void ShowShare(string DefaultTitle, string Url)
    {
        var words = AppInfoManager.Instance.GetOnlineConfigParams("EnShare") is { Length: > 0 } set ? set : DefaultTitle;
        var link = GetShareUrl() ?? "";
        ShareText(words + link, words + link, link);
    }

    public void ShowShareApp(int ShareType, string Title, string DefaulContent) => ShowShareApp(ShareType, Title, DefaulContent, "", []);
    public void ShowShareApp(int ShareType, string Title, string DefaulContent, string[] Args) =>
        ShowShareApp(ShareType, Title, DefaulContent, "", Args);
    public void ShowShareApp(int ShareType, string Title, string DefaulContent, string ShareImg, string[] Args) =>
        ShareApp(ShareType, Title, DefaulContent, ShareImg, Args, 0);

    public void FirebaseDynamicLinks(string Title, string DefaulContent, string urlparam) => GameShareDynamicLinks(
        JsonText.Write(new DynamicLinksData { title = Title, content = DefaulContent, urlparam = urlparam }));
    public string? FirebaseGetDynamicLinks() => GameGetCurDynamicLinks();

    public bool IsShowGameCollection() => AppInfoManager.Instance.ShowMoreGameStatic();
}
