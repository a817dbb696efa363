using System.Globalization;
using System.Text;

namespace GameFrame;

/// <summary>The bundle list "ABFiles.txt" that lies beside the bundles: a header, then one line for each file.</summary>
public sealed class PatchManifest
{
    // What the two further fields say does not matter; that they are there marks the bundles.
    const string Encrypted = "|enc|1";

    public PatchManifest(string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            CLog.AssetBundleLog("清单文件为空");
            return;
        }
        var lines = text.Split('\n');
        var header = lines[0].Split('|');
        ResourceVersion = int.Parse(header[0], CultureInfo.InvariantCulture);
        ResourceVersionData = header[1];
        IsEncrypAB = header.Length >= 4;
        foreach (var line in lines.AsSpan(1))
            if (PatchElement.Read(line, ResourceVersion) is { } element) DicPatchInfo.Add(element.EName, element);
    }

    /// <summary>Bundles begin behind a header of <see cref="AppSetting.BundleOffset"/> bytes.</summary>
    public bool IsEncrypAB { get; }
    public int ResourceVersion { get; }
    public string ResourceVersionData { get; } = "";
    public Dictionary<string, PatchElement> DicPatchInfo { get; } = [];

    public bool TryGetValue(string name, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out PatchElement? element) =>
        DicPatchInfo.TryGetValue(name, out element);

    /// <summary>1: the given one is newer, or not known here. 0: as new as ours. 2: ours is newer.</summary>
    public int CheckVer(PatchElement element)
    {
        if (!TryGetValue(element.EName, out var ours) || element.Version > ours.Version) return 1;
        return element.Version == ours.Version ? 0 : 2;
    }

    public bool ContainsByMD5(PatchElement element) => TryGetValue(element.EName, out var ours) && ours.MD5 == element.MD5;
    public bool ContainsByBundleName(string name) => DicPatchInfo.ContainsKey(name);

    /// <summary>The text that <see cref="PatchManifest(string)"/> reads.</summary>
    public static string Write(int version, string versionData, bool isEncrypted, IEnumerable<PatchElement> elements)
    {
        var text = new StringBuilder();
        text.Append(CultureInfo.InvariantCulture, $"{version}|{versionData}{(isEncrypted ? Encrypted : "")}\n");
        foreach (var element in elements) text.Append(element.GetFileString()).Append('\n');
        return text.ToString();
    }
}
