namespace Awning;

/// <summary>One thing inside a bundle.</summary>
public sealed class BundleEntry
{
    /// <summary>What code asks for, with its capitals.</summary>
    public string name = "";

    /// <summary>One of <see cref="AssetKinds"/>.</summary>
    public string kind = "";
    public string file = "";

    /// <summary>What its kind has to know and the file does not say.</summary>
    public string traits = "";

    /// <summary>Only for references from inside the bundle.</summary>
    public bool hidden;

    /// <summary>Its file once more, for what is seldom needed: to keep the bytes would cost as much memory as some pictures.</summary>
    internal Func<byte[]>? Again { get; set; }
}

/// <summary>The "index.json" of a bundle. The first visible entry is the main one.</summary>
public sealed class BundleIndex
{
    public const string File = "index.json";
    public string name = "";
    public List<BundleEntry> assets = [];
}
