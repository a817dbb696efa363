using System.Runtime.CompilerServices;
using AssetBundles;

namespace GameFrame;

// Unloading, and what is on the device.
public sealed partial class ResourcesModule
{
    const string Config = "data/config";

    /// <param name="name">The bundle as the bundle list names it.</param>
    public ResourcesInfo? GetBundleInfo(string name) => _loadedAssetBundle.GetValueOrDefault(name);

    /// <param name="assetBundleName">Path of the bundle; capitals do not matter.</param>
    public void UnloadUnusedBundle(string assetBundleName)
    {
        var name = BundleNames.Of(assetBundleName);
        if (GetBundleInfo(name) is { } loaded) UnloadUnusedBundle(loaded);
        else CLog.Warning("卸载资源失败，未找到资源：[" + name + "]");
    }

    public void UnloadUnusedBundle(ResourcesInfo? resources)
    {
        if (resources == null) return;
        CLog.AssetBundleLog("准备卸载资源：[" + resources.bundleName + "]");
        if (resources.IsReleased)
        {
            CLog.Warning("卸载资源失败,资源已经被释放了[" + resources.bundleName + "]");
            return;
        }
        // The record of a failed load was never in the table, where another one may be by now.
        if (GetBundleInfo(resources.bundleName) == resources) _loadedAssetBundle.Remove(resources.bundleName);
        resources.Unload(notify: true);
    }

    /// <summary>The file is whole but doesn't fit the program, as after half an update. Another try reads it again.</summary>
    internal void Discard(ResourcesInfo resources)
    {
        UnloadUnusedBundle(resources);
        AssetBundleManager.Discard(resources.bundleName);
    }

    public void UnloadAllAssetBundle(string[] keep) => UnloadAllAssetBundle(keep.ToList());

    /// <summary>Unloads everything but the configuration and the given paths. Whoever waits for a load gets no record.</summary>
    [OverloadResolutionPriority(1)]
    public void UnloadAllAssetBundle(List<string> keep)
    {
        CLog.AssetBundleLog("ResourcesModule:开始卸载所有资源");
        keep.Add(Config);
        var kept = KeptNames(keep);
        CLog.AssetBundleLog("ResourcesModule：开始卸载资源异常，"
            + $"_loaderCache个数[{_loaderCache.Count}]和_loadedAssetBundle个数[{_loadedAssetBundle.Count}]");
        var loaders = _loaderCache.Values.ToArray();
        foreach (var name in _loaderCache.Keys)
        {
            if (kept.Contains(name)) continue;
            if (_loadedAssetBundle.Remove(name, out var loaded)) loaded.Unload(notify: true);
            _loaderCache.Remove(name);
        }
        if (!GlobalData.IsReleaseVersion) CompareTables();
        StopLoads();
        AssetBundleManager.UnloadAllExcept(kept);
        foreach (var loader in loaders) loader.FireEvent(null);
    }

    static HashSet<string> KeptNames(List<string> paths)
    {
        var kept = new HashSet<string>();
        foreach (var path in paths)
        {
            var name = BundleNames.Of(path);
            CLog.AssetBundleLog((kept.Add(name) ? "ResourcesModule:保留资源[" : "ResourcesModule:资源重复[") + name + "]");
        }
        return kept;
    }

    void CompareTables()
    {
        if (_loaderCache.Count == _loadedAssetBundle.Count) return;
        CLog.Warning("ResourcesModule：卸载资源异常，"
            + $"_loaderCache个数[{_loaderCache.Count}]和_loadedAssetBundle个数[{_loadedAssetBundle.Count}]不一样");
        CLog.Warning("ResourcesModule：_loaderCache=" + string.Concat(_loaderCache.Keys.Select(name => name + "|")));
        CLog.Warning("ResourcesModule：_loadedAssetBundle=" + string.Concat(_loadedAssetBundle.Keys.Select(name => name + "|")));
    }

    void StopLoads()
    {
        if (host.Exists()) host.StopCoroutines();
        foreach (var loader in _loaderCache.Values)
            if (loader.State == LoadState.State_Loading) loader.Reset();
        pending.Clear();
        queue.Clear();
        freeSlots = LoadLimit;
    }
}
