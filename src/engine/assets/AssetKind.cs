namespace Awning;

/// <summary>Where an asset under construction finds what it refers to.</summary>
public sealed record AssetContext(string Name, IReferences References);

/// <summary>A kind of asset.</summary>
/// <param name="Decode">Its bytes as plain data; runs on a worker thread.</param>
/// <param name="Make">The asset from that data, on the main thread.</param>
/// <param name="Write">Its bytes; none for what is only made elsewhere.</param>
public sealed record AssetKind(
    string Name,
    Type Type,
    Func<BundleEntry, byte[], object> Decode,
    Func<AssetContext, object, Asset> Make,
    Func<Asset, IReferences, byte[]>? Write);

/// <summary>An asset that is nothing but the bytes of its file. For builders that have no use for the thing itself.</summary>
/// <param name="traits">See <see cref="BundleEntry.traits"/>.</param>
public sealed class StoredAsset(string name, string kind, byte[] bytes, string traits = "") : Asset(name)
{
    public string Kind { get; } = kind;
    public byte[] Bytes { get; } = bytes;
    public string Traits { get; } = traits;
}
