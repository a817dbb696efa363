namespace GameFrame;

/// <summary>Answers from a bundle list; all that it names lies in one folder.</summary>
public abstract class ListedAssetsProvider : IBundleServices
{
    protected PatchManifest? Manifest { get; set; }

    /// <summary>Ends in "/".</summary>
    protected abstract string Folder { get; }
    protected abstract bool IsInApp { get; }

    public bool CheckContentIntegrity(string name) => true;
    public virtual bool CheckHaveLocalAsset(string name) => Manifest?.ContainsByBundleName(name) ?? false;

    public BundleAssetInfo GetAssetBundleInfo(string name) => Find(name) is { } element
        ? new BundleAssetInfo(name, Folder + element.ObfuscatorName, "", element.Version, Manifest!.IsEncrypAB)
        : new BundleAssetInfo(name, "");

    public RawAssetInfo GetRawAssetInfo(string name) => Find(name) is { } element
        ? new RawAssetInfo(name, Folder + element.ObfuscatorName, "", element.Version, IsInApp)
        : new RawAssetInfo(name, "");

    PatchElement? Find(string name)
    {
        if (Manifest != null && Manifest.TryGetValue(name, out var element)) return element;
        CLog.Warning("Not found element in patch manifest : " + name);
        return null;
    }
}

/// <summary>What comes with the program.</summary>
public sealed class StreamingAssetsProvider : ListedAssetsProvider
{
    protected override string Folder => AppSetting.ABStreamingAssetsPath;
    protected override bool IsInApp => true;

    public void ReadStreamingPatchManifest(string text) => Manifest = new PatchManifest(text);
}

/// <summary>What lies in a folder of its own, with its own list.</summary>
public sealed class DirectoryAssetsProvider : ListedAssetsProvider
{
    public DirectoryAssetsProvider(string text, string folder)
    {
        Manifest = new PatchManifest(text);
        Folder = folder + "/";
    }

    protected override string Folder { get; }
    protected override bool IsInApp => false;

    /// <summary>Such a folder is always complete.</summary>
    public override bool CheckHaveLocalAsset(string name) => true;
}
