namespace GameFrame;

/// <summary>Where a bundle lies.</summary>
public sealed class BundleAssetInfo
{
    public BundleAssetInfo(string bundleName, string localPath) => (BundleName, LocalPath) = (bundleName, localPath);

    public BundleAssetInfo(string bundleName, string localPath, string remoteUrl, int version, bool isEncrypAB)
        : this(bundleName, localPath)
    {
        (RemoteURL, Version, IsEncrypAB) = (remoteUrl, version, isEncrypAB);
        CLog.AssetBundleLog($"CreateBundleAssetInfo:BundleName=[{bundleName}] LocalPath=[{localPath}] RemoteURL=[{remoteUrl}]"
            + $" Version=[{version}]  IsEncrypAB=[{isEncrypAB}]");
    }

    public string BundleName { get; }
    public string? ObfuscatorName { get; set; }

    /// <summary>Empty when it is not on the device.</summary>
    public string LocalPath { get; }

    /// <summary>Empty when it cannot be downloaded.</summary>
    public string RemoteURL { get; } = "";
    public int Version { get; }

    /// <summary>The bundle begins behind a header.</summary>
    public bool IsEncrypAB { get; }
}

/// <summary>Where a file lies that is no bundle, such as a sound for the system's own player.</summary>
public sealed class RawAssetInfo
{
    public RawAssetInfo(string assetName, string localPath) : this(assetName, localPath, "", 0) { }

    public RawAssetInfo(string assetName, string localPath, string remoteUrl, int version, bool isInApp = true)
    {
        (AssetName, LocalPath, RemoteURL, Version, IsInAPP) = (assetName, localPath, remoteUrl, version, isInApp);
        CLog.AssetBundleLog($"CreateRawAssetInfo:AssetName=[{assetName}] LocalPath=[{localPath}] RemoteURL=[{remoteUrl}]"
            + $" Version=[{version}]");
    }

    public string AssetName { get; }
    public string LocalPath { get; }
    public string RemoteURL { get; }
    public int Version { get; }

    /// <summary>Reached by its path inside the package; otherwise <see cref="LocalPath"/> is a file of its own.</summary>
    public bool IsInAPP { get; }
}
