namespace GameFrame;

public sealed partial class ResourcesModule
{
    /// <param name="assetBundleName">The bundle as the bundle list names it.</param>
    public bool CheckLocalAssetHave(string assetBundleName) => bundleServices?.CheckHaveLocalAsset(assetBundleName) ?? false;

    /// <summary>Fetches a bundle that is not on the device.</summary>
    /// <param name="assetBundleName">The bundle as the bundle list names it.</param>
    /// <param name="priority">Only for a download that waits already: a new one begins with 0.</param>
    /// <returns>The id of its download; -1 when there is nothing to fetch, or no place to fetch it from.</returns>
    public int DownloadAsset(string assetBundleName, int priority)
    {
        if (CheckLocalAssetHave(assetBundleName))
        {
            CLog.AssetBundleLog("不进行资源下载-因为资源已经存在与本地=" + assetBundleName);
            return -1;
        }
        if (bundleServices?.GetAssetBundleInfo(assetBundleName) is not { RemoteURL: not "", LocalPath: not "" } info)
        {
            CLog.Error($"[{assetBundleName}] can't be downloaded: there is no address for it.");
            return -1;
        }
        var serial = DownloadManager.Instance.HaveDownTask(info.RemoteURL);
        if (serial == -1) return DownloadManager.Instance.AddDownload(info.LocalPath, info.RemoteURL);
        ChangeDownloadPriority(serial, priority);
        CLog.AssetBundleLog("资源已经在等待下载中" + assetBundleName);
        return serial;
    }

    public void ChangeDownloadPriority(int serial, int priority) => DownloadManager.Instance.ChangeDownTaskPriority(serial, priority);
}
