using System.Collections;

namespace AssetBundles;

// Which files are loaded, on their way or failed, and how many hold them.
public sealed partial class AssetBundleManager
{
    /// <summary>The bundle once it and all that it needs are there.</summary>
    /// <param name="assetBundleName">The bundle as the bundle list names it.</param>
    /// <param name="error">Why it will not come.</param>
    public static LoadedAssetBundle? GetLoadedAssetBundle(string assetBundleName, out string? error)
    {
        var needed = DependenciesOf(assetBundleName);
        error = My.m_LoadErrors.GetValueOrDefault(assetBundleName);
        foreach (var name in needed) error ??= My.m_LoadErrors.GetValueOrDefault(name);
        if (error != null || !My.m_LoadedAssetBundles.TryGetValue(assetBundleName, out var bundle)) return null;
        foreach (var name in needed)
            if (!My.m_LoadedAssetBundles.ContainsKey(name)) return null;
        return bundle;
    }

    /// <summary>The file while it is on its way.</summary>
    public static BundleRequest? GetAssetBundleWWW(string assetBundleName) =>
        My.m_LoadingRequests.GetValueOrDefault(assetBundleName);

    /// <summary>Holds the bundle and all that it needs once less. A bundle that nobody holds is left alone.</summary>
    public static void UnloadAssetBundle(string assetBundleName)
    {
        var name = RemapVariantName(assetBundleName);
        if (My.m_LoadedAssetBundles.GetValueOrDefault(name) is { m_ReferencedCount: > 0 }) GiveBack(name);
    }

    /// <summary>Out of memory at once, whoever holds it: the next load reads the file again.</summary>
    internal static void Discard(string assetBundleName)
    {
        if (My.m_LoadedAssetBundles.TryGetValue(assetBundleName, out var bundle)) Drop(bundle, withAssets: true);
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
        if (My.m_DependencyCache.TryGetValue(name, out var known)) return known;
        if (!HasManifest) return [];
        return My.m_DependencyCache[name] = Array.ConvertAll(AssetBundleManifestObject!.DependenciesOf(name), RemapVariantName);
    }

    // ---- one bundle

    static void Hold(string name)
    {
        if (My.m_LoadedAssetBundles.TryGetValue(name, out var bundle))
        {
            bundle.m_ReferencedCount++;
            My.m_UnloadCandidates.Remove(bundle);
        }
        else if (My.m_LoadingRequests.ContainsKey(name)) My.m_PendingReferences[name]++;
        else LoadFile(name);
    }

    static void Release(string name)
    {
        if (My.m_PendingReferences.GetValueOrDefault(name) > 0) My.m_PendingReferences[name]--;
        if (!My.m_LoadedAssetBundles.TryGetValue(name, out var bundle) || bundle.m_ReferencedCount == 0) return;
        if (--bundle.m_ReferencedCount > 0) return;
        bundle.m_retrieveStartTime = Utility.AssetUnloadinterval;
        My.m_UnloadCandidates.Add(bundle);
    }

    /// <summary>An earlier failure no longer counts.</summary>
    static void LoadFile(string name)
    {
        My.m_LoadErrors.Remove(name);
        var path = ResolveBundlePath(name, out var offset);
        if (path == "")
        {
            My.m_LoadErrors[name] = $"{name} is not in the bundle list.";
            return;
        }
        My.m_LoadingRequests.Add(name, Engine.Current.Bundles.Open(path, offset));
        My.m_PendingReferences.Add(name, 1);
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
        foreach (var (name, request) in My.m_LoadingRequests)
        {
            if (!request.IsDone) continue;
            My.m_LoadingRequests.Remove(name);
            My.m_PendingReferences.Remove(name, out var references);
            if (request.Bundle == null)
            {
                Log.Warning($"{name}: {request.Error}");
                My.m_LoadErrors[name] = $"{name} is not a valid asset bundle.";
            }
            else if (references == 0) request.Bundle.Unload(withAssets: true);
            else My.m_LoadedAssetBundles.Add(name, new LoadedAssetBundle(request.Bundle, name) { m_ReferencedCount = references });
        }
    }

    // ---- release

    static void TickUnloadCandidates(float elapse)
    {
        for (var i = My.m_UnloadCandidates.Count - 1; i >= 0; i--)
        {
            var bundle = My.m_UnloadCandidates[i];
            bundle.m_retrieveStartTime -= elapse;
            // Whoever still shows something of it keeps that.
            if (bundle.m_retrieveStartTime <= 0) Drop(bundle, withAssets: false);
        }
    }

    static void Drop(LoadedAssetBundle bundle, bool withAssets)
    {
        bundle.m_AssetBundle.Unload(withAssets);
        My.m_LoadedAssetBundles.Remove(bundle.m_assetBundleName);
        My.m_UnloadCandidates.Remove(bundle);
    }

    static void ForgetBundles()
    {
        Engine.Current.Bundles.UnloadAll(withAssets: true);
        foreach (var late in My.m_LoadingRequests.Values) Engine.Current.Coroutines.Start(DropOnArrival(late));
        My.m_LoadedAssetBundles.Clear();
        My.m_LoadingRequests.Clear();
        My.m_PendingReferences.Clear();
        My.m_LoadErrors.Clear();
        My.m_DependencyCache.Clear();
        My.m_UnloadCandidates.Clear();
    }

    static IEnumerator DropOnArrival(BundleRequest late)
    {
        while (!late.IsDone) yield return null;
        late.Bundle?.Unload(withAssets: true);
    }
}
