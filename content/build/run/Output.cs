using System.Text;

namespace Varnlake.Content;

/// <summary>
/// The folder that the game reads: settings, the store that comes with the program, and the bundles under names that tell
/// nothing, with their list. Files that are right already are left alone; bundles that are no more are deleted.
/// </summary>
sealed class Output(string folder, bool isPlain, string? system = null)
{
    // Nobody compares versions of what comes with the program.
    const int Version = 1;

    readonly Dictionary<string, byte[]> files = [];
    readonly string bundleFolder = BundleFolder(folder, system);

    /// <summary>The store that comes with the program.</summary>
    public const string BuiltIn = "builtin.pak";
    public const string Settings = "ProjectSetting.json";

    /// <summary>Where the bundles lie for a system; none is this one.</summary>
    public static string BundleFolder(string folder, string? system = null) =>
        Path.Combine(folder, system ?? AppSetting.PlatformName ?? "", Package.Game);

    public (int Written, long Bytes) Write(
        byte[] builtIn, IReadOnlyDictionary<string, byte[]> bundles, LocalELangLibrary languages)
    {
        var settings = new ProjectSetting { langLibrary = (int)languages, defaultLang = (int)ELangType.EN };
        files[Path.Combine(folder, Settings)] = Encoding.UTF8.GetBytes(JsonText.Write(settings));
        files[Path.Combine(folder, BuiltIn)] = builtIn;
        var list = bundles.OrderBy(b => b.Key, StringComparer.Ordinal).Select(b => Add(b.Key, b.Value)).ToList();
        var digest = MD5Utils.MD5(string.Concat(list.Select(e => e.MD5)));
        var text = Encoding.UTF8.GetBytes(PatchManifest.Write(Version, digest, !isPlain, list));
        if (!isPlain) text = XXTEAHelper.Encrypt(text, GameConst.TextKey);
        files[Path.Combine(bundleFolder, AppSetting.ABFiles)] = text;
        return (Write(), files.Values.Sum(f => (long)f.Length));
    }

    PatchElement Add(string name, byte[] bundle)
    {
        var file = isPlain ? bundle : FileCrypto.EncryptAssetBundle(bundle, null);
        var hidden = MD5Utils.MD5(name);
        files[Path.Combine(bundleFolder, hidden)] = file;
        return new PatchElement
        {
            EName = name,
            ObfuscatorName = hidden,
            MD5 = MD5Utils.MD5ByteFile(file),
            Size = (ulong)file.Length,
            Version = Version,
        };
    }

    int Write()
    {
        Directory.CreateDirectory(bundleFolder);
        var changed = files.Where(f => !IsThere(f.Key, f.Value)).ToList();
        foreach (var (path, bytes) in changed) File.WriteAllBytes(path, bytes);
        foreach (var path in Directory.GetFiles(bundleFolder).Where(IsBundle))
            if (!files.ContainsKey(path)) File.Delete(path);
        return changed.Count;
    }

    static bool IsBundle(string path) => Path.GetFileName(path) is { Length: 32 } name && name.All(char.IsAsciiHexDigitLower);

    public static bool IsThere(string path, byte[] bytes) =>
        new FileInfo(path) is { Exists: true } file && file.Length == bytes.Length
        && File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes);
}
