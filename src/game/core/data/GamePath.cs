namespace GameFrame;

/// <summary>
/// The folders in which the game keeps its logs, preferences, saves and downloads. Each ends in "/". Those of the game and of
/// its player are empty until <see cref="FindVireRaziPath"/> has run.
/// </summary>
public sealed class GamePath
{
    readonly string assetsDataPath;

    GamePath()
    {
        RootPath = AppFolders.Persistent + "/LocalFile/";
        LogPath = RootPath + "Log/";
        UserDataPath = RootPath + "UserData/";
        assetsDataPath = RootPath + "AssetsData/";
        StreamingAssetsPath = AppFolders.StreamingAssets;
        Make(RootPath, LogPath, UserDataPath, assetsDataPath);
    }

    public static GamePath Instance => RunningGame.Get<GamePath>();

    public string PlatformFolder => "Android";
    public string RootPath { get; }
    public string LogPath { get; }
    public string UserDataPath { get; }
    public string StreamingAssetsPath { get; }

    /// <summary>What the game keeps for whoever plays.</summary>
    public string VireRaziDataBasePath { get; private set; } = "";

    /// <summary>What it keeps for the account that logged in last; without one the same as the base.</summary>
    public string VireRaziDataPath { get; private set; } = "";
    public string PatchMainfestPath { get; private set; } = "";
    public string PatchAseetsPath { get; private set; } = "";

    public void FindVireRaziPath()
    {
        ReshVireRaziDataPath();
        PatchMainfestPath = assetsDataPath + AppSetting.VireRaziName + "/";
        PatchAseetsPath = PatchMainfestPath + "Data/";
        Make(VireRaziDataPath, VireRaziDataBasePath, PatchMainfestPath, PatchAseetsPath);
    }

    /// <summary>To be called when another account has logged in.</summary>
    public void ReshVireRaziDataPath()
    {
        VireRaziDataBasePath = FolderOf("");
        VireRaziDataPath = FolderOf(GlobalData.LoginUserID);
    }

    /// <summary>What the game keeps for an account, or, under an empty name, for whoever plays.</summary>
    internal string FolderOf(string userId) =>
        RootPath + AppSetting.VireRaziName + "/" + (userId == "" ? "" : userId + "/");

    public void CreateUserDirectory(string? userId)
    {
        if (string.IsNullOrEmpty(userId)) CLog.DefaultLog("创建用户文件夹失败，用户ID为空");
        else Make(FolderOf(userId));
    }

    public static string GetXcodeIosPath()
    {
        CLog.Warning("当前平台不是IOS，此方法返回null");
        return "";
    }

    /// <summary>Where nothing can be kept the game can still be played.</summary>
    static void Make(params ReadOnlySpan<string> folders)
    {
        foreach (var folder in folders)
        {
            try { Directory.CreateDirectory(folder); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"No folder {folder}: {error.Message}");
            }
        }
    }
}
