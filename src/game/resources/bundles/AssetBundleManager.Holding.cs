using System.Collections;

namespace AssetBundles;

// Which files are loaded, on their way or failed, and how many hold them.
public sealed partial class AssetBundleManager
{
    static readonly Dictionary<string, LoadedAssetBundle> m_LoadedAssetBundles = [];
    static readonly Dictionary<string, BundleRequest> m_LoadingRequests = [];

    // How many wait for a file that is on its way.
    static readonly Dictionary<string, int> m_PendingReferences = [];
    static readonly Dictionary<string, string> m_LoadErrors = [];
    static readonly Dictionary<string, string[]> m_DependencyCache = [];
    static readonly List<LoadedAssetBundle> m_UnloadCandidates = [];

    /// <summary>The bundle once it and all that it needs are there.</summary>
    /// <param name="assetBundleName">The bundle as the bundle list names it.</param>
    /// <param name="error">Why it will not come.</param>
    public static LoadedAssetBundle? GetLoadedAssetBundle(string assetBundleName, out string? error)
    {
        var needed = DependenciesOf(assetBundleName);
        error = m_LoadErrors.GetValueOrDefault(assetBundleName);
        foreach (var name in needed) error ??= m_LoadErrors.GetValueOrDefault(name);
        if (error != null || !m_LoadedAssetBundles.TryGetValue(assetBundleName, out var bundle)) return null;
        foreach (var name in needed)
            if (!m_LoadedAssetBundles.ContainsKey(name)) return null;
        return bundle;
    }

    /// <summary>The file while it is on its way.</summary>
    public static BundleRequest? GetAssetBundleWWW(string assetBundleName) =>
        m_LoadingRequests.GetValueOrDefault(assetBundleName);

    /// <summary>Holds the bundle and all that it needs once less. A bundle that nobody holds is left alone.</summary>
    public static void UnloadAssetBundle(string assetBundleName)
    {
        var name = RemapVariantName(assetBundleName);
        if (m_LoadedAssetBundles.GetValueOrDefault(name) is { m_ReferencedCount: > 0 }) GiveBack(name);
    }

    /// <summary>Takes a load back, also one of which only a part has arrived.</summary>
    internal static void GiveBack(string assetBundleName)
    {
        Release(assetBundleName);
        foreach (var name in DependenciesOf(assetBundleName)) Release(name);
    }

    /// <summary>Holds the bundle and all that it needs once more, and loads what is not there.</summary>
    internal static void LoadAssetBundle(string assetBundleName, bool isManifest)
    {
        WriteLog(LogType.Info, "Loading Asset Bundle " + (isManifest ? "Manifest: " : ": ") + assetBundleName);
        Hold(assetBundleName);
        foreach (var name in DependenciesOf(assetBundleName))
        {
            CLog.AssetBundleLog("加载资源包[" + assetBundleName + "]的依赖资源[" + name + "]");
            Hold(name);
        }
    }

    static string[] DependenciesOf(string name)
    {
        if (m_DependencyCache.TryGetValue(name, out var known)) return known;
        if (!HasManifest) return [];
        return m_DependencyCache[name] = Array.ConvertAll(AssetBundleManifestObject!.DependenciesOf(name), RemapVariantName);
    }

    // ---- one bundle

    static void Hold(string name)
    {
        if (m_LoadedAssetBundles.TryGetValue(name, out var bundle))
        {
            bundle.m_ReferencedCount++;
            m_UnloadCandidates.Remove(bundle);
        }
        else if (m_LoadingRequests.ContainsKey(name)) m_PendingReferences[name]++;
        else LoadFile(name);
    }

    static void Release(string name)
    {
        if (m_PendingReferences.GetValueOrDefault(name) > 0) m_PendingReferences[name]--;
        if (!m_LoadedAssetBundles.TryGetValue(name, out var bundle) || bundle.m_ReferencedCount == 0) return;
        if (--bundle.m_ReferencedCount > 0) return;
        bundle.m_retrieveStartTime = Utility.AssetUnloadinterval;
        m_UnloadCandidates.Add(bundle);
    }

    /// <summary>An earlier failure no longer counts.</summary>
    static void LoadFile(string name)
    {
        m_LoadErrors.Remove(name);
        var path = ResolveBundlePath(name, out var offset);
        if (path == "")
        {
            m_LoadErrors[name] = $"{name} is not in the bundle list.";
            return;
        }
        m_LoadingRequests.Add(name, Engine.Current.Bundles.Open(path, offset));
        m_PendingReferences.Add(name, 1);
    }

    static string ResolveBundlePath(string name, out int offset)
    {
        var info = GameFrameEntry.GetModule<ResourcesModule>().bundleServices?.GetAssetBundleInfo(name);
        offset = info is { IsEncrypAB: true } ? AppSetting.BundleOffset : 0;
        if (!string.IsNullOrEmpty(info?.LocalPath)) return info.LocalPath;
        CLog.Warning($"[{name}]本地资源未找到 offset={offset}");
        return "";
    }

    static void TakeLoadedFiles()
    {
        foreach (var (name, request) in m_LoadingRequests)
        {
            if (!request.IsDone) continue;
            m_LoadingRequests.Remove(name);
            m_PendingReferences.Remove(name, out var references);
            if (request.Bundle == null)
            {
                Log.Warning($"{name}: {request.Error}");
                m_LoadErrors[name] = $"{name} is not a valid asset bundle.";
            }
            else if (references == 0) request.Bundle.Unload(withAssets: true);
            else m_LoadedAssetBundles.Add(name, new LoadedAssetBundle(request.Bundle, name) { m_ReferencedCount = references });
        }
    }

    // ---- release

    static void TickUnloadCandidates(float elapse)
    {
        for (var i = m_UnloadCandidates.Count - 1; i >= 0; i--)
        {
            var bundle = m_UnloadCandidates[i];
            bundle.m_retrieveStartTime -= elapse;
            // Whoever still shows something of it keeps that.
            if (bundle.m_retrieveStartTime <= 0) Drop(bundle, withAssets: false);
        }
    }

    static void Drop(LoadedAssetBundle bundle, bool withAssets)
    {
        bundle.m_AssetBundle.Unload(withAssets);
        m_LoadedAssetBundles.Remove(bundle.m_assetBundleName);
        m_UnloadCandidates.Remove(bundle);
    }

    static void ForgetBundles()
    {
        Engine.Current.Bundles.UnloadAll(withAssets: true);
        foreach (var late in m_LoadingRequests.Values) Engine.Current.Coroutines.Start(DropOnArrival(late));
        m_LoadedAssetBundles.Clear();
        m_LoadingRequests.Clear();
        m_PendingReferences.Clear();
        m_LoadErrors.Clear();
        m_DependencyCache.Clear();
        m_UnloadCandidates.Clear();
    }

    static IEnumerator DropOnArrival(BundleRequest late)
    {
        while (!late.IsDone) yield return null;
        late.Bundle?.Unload(withAssets: true);
    }
}
