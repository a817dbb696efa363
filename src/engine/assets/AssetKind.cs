namespace Awning;

/// <summary>Where an asset under construction finds what it refers to.</summary>
public sealed record AssetContext(string Name, IReferences References);

/// <summary>
/// A kind of asset: how its bytes are decoded, on a worker thread and into plain data, how the object is made of that
/// on the main thread, and how it is written. What is only made elsewhere can't be written.
/// </summary>
public sealed record AssetKind(string Name, Type Type, Func<BundleEntry, byte[], object> Decode, Func<AssetContext, object, Asset> Make,
    Func<Asset, IReferences, byte[]>? Write);

/// <summary>An asset that is nothing but the bytes of its file. For builders that have no use for the thing itself.</summary>
/// <param name="traits">See <see cref="BundleEntry.traits"/>.</param>
public sealed class StoredAsset(string name, string kind, byte[] bytes, string traits = "") : Asset(name)
{
    public string Kind { get; } = kind;
    public byte[] Bytes { get; } = bytes;
    public string Traits { get; } = traits;
}
