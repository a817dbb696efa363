using System.IO.Compression;
using System.Text;

namespace Awning;

/// <summary>
/// Makes a bundle: the assets that it is asked for, in their order, and whatever they refer to that has no place elsewhere.
/// The same assets always give the same bytes.
/// </summary>
/// <param name="elsewhere">Address of an asset that comes with another bundle; none for one that has to come along.</param>
public sealed class BundleWriter(string name, Func<Asset, string?>? elsewhere = null) : IReferences
{
    // Archives keep a time with every file; the earliest they can say.
    static readonly DateTimeOffset NoTime = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Packs a picture into a file. It takes its time; who builds often keeps the results.</summary>
    public Func<Texture, byte[]> Encode { get; init; } = static p => PngFile.Write(p.Width, p.Height, p.Pixels);

    readonly BundleIndex index = new() { name = name };
    readonly List<Asset> assets = [];
    readonly Dictionary<Asset, string> addresses = new(ReferenceEqualityComparer.Instance);
    readonly HashSet<(string Kind, string Name)> names = [];

    /// <summary>The first one is the main asset.</summary>
    /// <param name="called">What it is asked for by, when that isn't its name.</param>
    public BundleWriter Add(Asset asset, string? called = null)
    {
        called ??= asset.Name;
        if (!Enter(asset, called, hidden: false)) throw new ContentException($"'{name}' holds two things called '{called}'.");
        return this;
    }

    /// <summary>Writes everything; nothing can be added after that.</summary>
    public byte[] ToBytes()
    {
        using var memory = new MemoryStream();
        using (var zip = new ZipArchive(memory, ZipArchiveMode.Create, leaveOpen: true))
        {
            // The list grows while it is written: assets bring along what they refer to.
            for (var i = 0; i < assets.Count; i++)
            {
                var entry = index.assets[i];
                Put(zip, entry.file, Write(assets[i], entry), isPacked: entry.kind is "texture" or "sound");
            }
            Put(zip, BundleIndex.File, Encoding.UTF8.GetBytes(JsonText.Write(index)), isPacked: false);
        }
        return memory.ToArray();
    }

    byte[] Write(Asset asset, BundleEntry entry)
    {
        if (asset is StoredAsset stored) entry.traits = stored.Traits;
        if (asset is Texture picture)
        {
            entry.traits = TextureFile.TraitsOf(picture);
            return Encode(picture);
        }
        return AssetKinds.Of(asset).Write is { } write
            ? write(asset, this)
            : throw new ContentException($"'{asset.Name}' can't be written; a {entry.kind} comes as a file.");
    }

    bool Enter(Asset asset, string called, bool hidden)
    {
        var kind = AssetKinds.Of(asset).Name;
        if (!names.Add((kind, called))) return false;
        assets.Add(asset);
        var file = $"{called}.{(kind == "texture" ? "png" : kind)}";
        index.assets.Add(new BundleEntry { name = called, kind = kind, file = file, hidden = hidden });
        addresses[asset] = "local:" + called;
        if (asset is not SpriteAtlas atlas) return true;
        foreach (var sprite in atlas.Sprites) addresses[sprite] = $"sprite:{sprite.Name}|local:{called}";
        return true;
    }

    static void Put(ZipArchive zip, string file, byte[] bytes, bool isPacked)
    {
        var entry = zip.CreateEntry(file, isPacked ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
        entry.LastWriteTime = NoTime;
        using var stream = entry.Open();
        stream.Write(bytes);
    }

    string IReferences.NameOf(Asset asset)
    {
        if (addresses.TryGetValue(asset, out var known)) return known;
        if (asset is Font) return "builtin:" + asset.Name;
        if (elsewhere?.Invoke(asset) is { } address) return address;
        // Of a page with many pictures only the one that is shown comes along.
        var packed = asset is Sprite sprite ? sprite.Alone() : asset;
        var (free, number) = (asset.Name, 2);
        while (!Enter(packed, free, hidden: true)) free = $"{asset.Name} {number++}";
        return addresses[asset] = addresses[packed];
    }

    Asset? IReferences.Find(string address, Type kind) => throw new InvalidOperationException("It is written, not read.");
}
