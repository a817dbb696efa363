using System.Collections;
using System.Text.Json;
using GameFrame.Tools;

namespace GameFrame;

/// <summary>What kind of play the game is in, for the analytics.</summary>
public enum VireRaziModel { None, LevelModel, InterminableModel, PVPModel, Customize }

public enum EReleasePlatform { RPAndroid = 1, RPGoogle, RPIOS, RPWebGL }

/// <summary>Settings of the whole program: which game it is, how it was built and what its folders are called.</summary>
public static class AppSetting
{
    /// <summary>Bytes in front of an enciphered bundle.</summary>
    public const int BundleOffset = 512;
    public const int GameFrameRate = 60;
    public const string ExtName = ".engine3d";
    public const string UIAtlasDir = "UIAtlas/";
    public const string ConfigBundleDir = "Data/Config/";
    public const string FGUIBundleDir = "FGUI/";
    public const string ABFiles = "ABFiles.txt";
    public const string VersionFile = "Version.txt";
    public const string BusinessModuleDir = "Script/UI/";
    public const string CommonGameModule = "CommonGameModule";
    public const string BundleResDir = "Assets/GameRes/BundleRes/";
    public const string BundleArtResDir = "Assets/GameRes/ArtRes/";
    public static readonly List<string> BundleArtResFolders = ["Textures", "Prefabs", "Materials", "Model"];

    const string ProjectSettingFile = "/ProjectSetting.json";

    sealed class State
    {
        public string vireRaziName = "";
        public bool isProjectSettingLoaded;
        public bool IsGameColletion;
        public bool IsReleaseAB;
        public EReleasePlatform EPlatformType;
        public VireRaziModel vireRaziModel;
        public string vireRaziModelName = "None";
        public bool IsVersionPackage;
        public bool IsIgnoreSDK;
        public bool IsPortrait;
        public bool isHeightCtrWidthFixedWidth = true;
        public bool IsBangs;
        public float BangsPixel;
        public int GameId;
        public string? appBuildTestApkVer;
        public ProjectSetting? PSetting;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>True when the game runs inside a collection of games.</summary>
    public static ref bool IsGameColletion => ref My.IsGameColletion;
    public static ref bool IsReleaseAB => ref My.IsReleaseAB;
    public static ref EReleasePlatform EPlatformType => ref My.EPlatformType;
    public static VireRaziModel vireRaziModel { get => My.vireRaziModel; internal set => My.vireRaziModel = value; }
    public static string vireRaziModelName { get => My.vireRaziModelName; internal set => My.vireRaziModelName = value; }

    /// <summary>A build for a store's review.</summary>
    public static ref bool IsVersionPackage => ref My.IsVersionPackage;

    /// <summary>Every call to the platform then answers with its neutral value.</summary>
    public static ref bool IsIgnoreSDK => ref My.IsIgnoreSDK;

    public static ref bool IsPortrait => ref My.IsPortrait;
    public static ref bool isHeightCtrWidthFixedWidth => ref My.isHeightCtrWidthFixedWidth;
    public static ref bool IsBangs => ref My.IsBangs;
    public static ref float BangsPixel => ref My.BangsPixel;
    public static ref int GameId => ref My.GameId;
    public static ref string? appBuildTestApkVer => ref My.appBuildTestApkVer;

    /// <summary>None until it has been read, and when it could not be.</summary>
    public static ProjectSetting? PSetting { get => My.PSetting; internal set => My.PSetting = value; }

    /// <summary>The running game. Everything that is kept for a single game carries this name.</summary>
    public static string VireRaziName
    {
        get => My.vireRaziName == "" ? My.vireRaziName = NameOfFolder() : My.vireRaziName;
        set => My.vireRaziName = value;
    }

    /// <summary>The folder of the package that holds the bundles of this system, or none.</summary>
    public static string? PlatformName =>
        OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsMacOS() ? "OSX"
        : OperatingSystem.IsLinux() ? "Linux"
        : OperatingSystem.IsIOS() ? "iOS"
        : OperatingSystem.IsAndroid() ? "Android"
        : OperatingSystem.IsBrowser() ? "WebGL"
        : null;

    public static string StreamingAssetsPath =>
        $"{AppFolders.StreamingAssets}/{PlatformName}/{KeywordEncryption.GetValue(VireRaziName)}/";
    public static string ABStreamingAssetsPath => StreamingAssetsPath;
    public static string StreamingAssetsURL => StreamingAssetsPath;
    public static string PersistentDataPath => $"{AppFolders.Persistent}/{PlatformName}/";
    public static string PersistentDataURL => "file:///" + PersistentDataPath;
    public static string DataPath => AppFolders.StreamingAssets + "/";
    public static string ExportResBaseDir => StringTools.ChangePathFormat(Path.GetFullPath("ProtoConfig/Product/AssetBundles/"));

    /// <summary>Reads the project settings once; a file that cannot be read is not asked for again.</summary>
    public static IEnumerator LoadProjectSetting()
    {
        if (My.isProjectSettingLoaded) yield break;
        var path = AppFolders.StreamingAssets + ProjectSettingFile;
        var request = Engine.Current.Background.Run(() => File.ReadAllText(path));
        yield return request;
        My.isProjectSettingLoaded = true;
        try
        {
            PSetting = JsonText.ReadObject<ProjectSetting>(request.GetAwaiter().GetResult());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            CLog.Warning(error.Message);
        }
    }

    /// <summary>The folder in which the package lies.</summary>
    static string NameOfFolder() => AppFolders.StreamingAssets.Split('/') is [.., var above, _] ? above : "";
}
