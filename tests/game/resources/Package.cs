/*
 * Writes a package that the game can load: files named by the MD5 of their bundle name, and a list
 * that describes them. Add and AddFile write at once, Needs just notes dependencies, and Close
 * stores those as a bundle before it writes the list. Open closes the package and initializes the
 * version, bundle and resource modules, one from the callback of the other. AppSetting.IsReleaseAB
 * has to stay the same from the first Add to Close, as both encrypt by it.
 */
using System.Text;

namespace Varnlake.Tests.Resources;

/// <summary>A small package of bundles in the folder where the game looks for it.</summary>
sealed class Package
{
    readonly Dictionary<string, string[]> needs = [];
    readonly List<PatchElement> elements = [];

    public Package() => Directory.CreateDirectory(Folder);

    /// <summary>
    /// File names are joined to it with a plain +, so it has to end in a separator.
    /// </summary>
    public static string Folder => AppSetting.ABStreamingAssetsPath;

    /// <summary>One bundle, with the name that the list gives it.</summary>
    public Package Add(string name, params Asset[] assets)
    {
        var bundle = new BundleWriter(name);
        foreach (var asset in assets) bundle.Add(asset);
        return AddFile(name, bundle.ToBytes());
    }

    public Package AddFile(string name, byte[] bytes)
    {
        var file = MD5Utils.MD5(name);
        File.WriteAllBytes(Folder + file, bytes);
        if (AppSetting.IsReleaseAB) FileCrypto.EncryptAssetBundle(Folder + file, null);
        // Taken after the encryption, so that digest and size describe the bytes on the disk and
        // not those of the plain bundle.
        var digest = MD5Utils.MD5File(Folder + file, out var size);
        elements.Add(new PatchElement { EName = name, ObfuscatorName = file, MD5 = digest, Size = (ulong)size });
        return this;
    }

    public Package Needs(string name, params string[] others)
    {
        needs[name] = others;
        return this;
    }

    /// <summary>Writes what every bundle needs, and the list.</summary>
    public Package Close()
    {
        // Goes through Add before the list is written, so the list names this bundle too.
        Add("Varnlake", new DependencyManifest("AssetBundleManifest", needs));
        var list = PatchManifest.Write(12, "test", AppSetting.IsReleaseAB, elements);
        File.WriteAllText(Folder + AppSetting.ABFiles, list);
        if (AppSetting.IsReleaseAB) FileCrypto.EncryptFile(Folder + AppSetting.ABFiles);
        return this;
    }

    /// <summary>Ships it and starts the modules that load from it.</summary>
    public void Open(Engine engine)
    {
        Close();
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<VersionMondule>(), () =>
            GameFrameEntry.Initialize(GameFrameEntry.GetModule<AssetbundleModule>(), () =>
                GameFrameEntry.Initialize(GameFrameEntry.GetModule<ResourcesModule>(), GameFrameEntry.Start)));
        engine.StepFor(0.3);
        Assert.True(GameFrameEntry.GetModule<ResourcesModule>().IsInit);
    }

    public static string FileOf(string name) => Folder + MD5Utils.MD5(name);

    public static TextAsset Text(string name, string text = "text") => new(name, Encoding.UTF8.GetBytes(text));
    public static Template Box(string name) => Template.Make(name, () => new RectNode());
}
