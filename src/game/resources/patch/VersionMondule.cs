using System.Collections;
using System.Text;

namespace GameFrame;

/// <summary>How the files of a game come to the device.</summary>
public enum GPAssetPackType
{
    /// <summary>With the program.</summary>
    Disable,
    InstallTime,
    FastFollow,
    Ondemand,
}

/// <summary>
/// The first module of all: finds out where the game's bundles lie, reads their list and hands it to the resources module.
/// Nothing can be loaded before.
/// </summary>
public sealed partial class VersionMondule : GameFrameModule
{
    const double PackDelay = 0.5;

    sealed class State
    {
        // By game. What comes with the program does not change while it runs.
        public readonly Dictionary<string, IBundleServices> BundleServicesCache = [];
    }

    static State My => RunningGame.Get<State>();

    public override int Priority => ModulePriority.VersionMondule;

    public override void Init()
    {
        if (IsInit) InitCallback?.Invoke();
        else UpdateManager.Instance.StartCoroutine(CheckBundleSource());
    }

    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }
    public override void Shutdown() => IsInit = false;

    IEnumerator CheckBundleSource()
    {
        yield return KeywordEncryption.CreateWaitRoutine();
        yield return AppSetting.LoadProjectSetting();
        var game = AppSetting.VireRaziName;
        var pack = (GPAssetPackType)GameFrameEntry.GetAssetPackType(game);
        if (pack != GPAssetPackType.Disable) yield return ReadPack(game, pack);
        else if (My.BundleServicesCache.TryGetValue(game, out var known)) FinishInit(known);
        else yield return LoadStreamingABFiles(game);
    }

    IEnumerator LoadStreamingABFiles(string game)
    {
        var path = AppSetting.StreamingAssetsURL + AppSetting.ABFiles;
        Log.Info("StreamingABFiles" + path);
        var file = Read(path);
        yield return file;
        FinishInit("加载ABFileStreaming错误：", () =>
        {
            var bytes = file.GetAwaiter().GetResult();
            Log.Info(AppSetting.IsReleaseAB ? "ABFileStreaming正式：" : "ABFileStreaming测试：");
            var text = AppSetting.IsReleaseAB ? FileManager.Instance.DecryptString(bytes) : Encoding.UTF8.GetString(bytes);
            if (text == "") throw new InvalidDataException("清单文件为空");
            var provider = new StreamingAssetsProvider();
            provider.ReadStreamingPatchManifest(text);
            return My.BundleServicesCache[game] = provider;
        });
    }

    /// <summary>Files that the system's shop brings on its own.</summary>
    IEnumerator ReadPack(string game, GPAssetPackType pack)
    {
        CLog.DefaultLog("资源进行了谷歌资源分包");
        yield return Wait.Seconds(PackDelay);
        if (PackFolder(game) is { Length: > 0 } folder) yield return ReadPackList(pack, folder);
        else
        {
            CLog.Error("谷歌资源未下载完成");
            Failed();
        }
    }

    /// <summary>None before the shop has brought them.</summary>
    private static partial string? PackFolder(string game);

    /// <param name="pack">Two of the kinds lie inside the package, which the shop calls "assets".</param>
    /// <param name="folder">As the shop names it.</param>
    internal IEnumerator ReadPackList(GPAssetPackType pack, string folder)
    {
        if (pack != GPAssetPackType.Ondemand) folder = folder.Replace("assets", AppFolders.StreamingAssets);
        var path = folder + "/" + AppSetting.ABFiles;
        CLog.DefaultLog((pack == GPAssetPackType.Ondemand ? "开始读取abfile文件Ondemand:" : "开始加载谷歌分包资源abfile文件:") + path);
        var file = Read(path);
        yield return file;
        FinishInit("加载谷歌资源abfile错误：", () =>
        {
            var text = FileManager.Instance.DecryptString(file.GetAwaiter().GetResult());
            return text != "" ? new DirectoryAssetsProvider(text, folder) : throw new InvalidDataException("谷歌资源abfile文件为空");
        });
    }

    static Task<byte[]> Read(string path) => Engine.Current.Background.Run(() => File.ReadAllBytes(path));

    /// <summary>A list that cannot be read is where the game ends, unless the player tries again.</summary>
    void FinishInit(string complaint, Func<IBundleServices> readList)
    {
        IBundleServices services;
        try { services = readList(); }
        catch (Exception error)
        {
            CLog.Error(complaint + error.Message);
            Failed();
            return;
        }
        FinishInit(services);
    }

    void FinishInit(IBundleServices services)
    {
        GameFrameEntry.GetModule<ResourcesModule>().bundleServices = services;
        CLog.DefaultLog("初始化VersionMondule完成");
        Ready();
    }
}
