using System.Text.Json;

namespace Awning;

/// <summary>Where an asset under construction finds what it refers to.</summary>
public sealed record AssetContext(string Name, IReferences References);

/// <summary>
/// A kind of asset: how its bytes are decoded, on a worker thread and into plain data,
/// and how the object is made of that on the main thread.
/// </summary>
public sealed record AssetKind(string Name, Type Type, Func<string, byte[], object> Decode, Func<AssetContext, object, Asset> Make);

/// <summary>All kinds that bundles can hold, by name.</summary>
public static class AssetKinds
{
    sealed record Picture(int Width, int Height, byte[] Pixels);
    sealed record Model(ModelVertex[] Vertices, int[] Triangles);

    static readonly Dictionary<string, AssetKind> Kinds = [];

    static AssetKinds()
    {
        Add<TextAsset, byte[]>("text", static (_, bytes) => bytes, static (c, bytes) => new TextAsset(c.Name, bytes));
        Add<Template, JsonDocument>("template", ReadJson, static (c, json) => new Template(c.Name, BranchFile.Read(json.RootElement, c.References)[0]));
        Add<SceneAsset, JsonDocument>("scene", ReadJson, static (c, json) => new SceneAsset(c.Name, () => BranchFile.Read(json.RootElement, c.References)));
        Add<Texture, Picture>("texture", ReadPicture, static (c, p) => new Texture(c.Name, p.Width, p.Height, p.Pixels));
        Add<Mesh, Model>("mesh", static (_, bytes) => MeshFile.Read(bytes) is var (v, t) ? new Model(v, t) : null!, static (c, m) => new Mesh(c.Name, m.Vertices, m.Triangles));
        Add<SpriteAtlas, JsonDocument>("atlas", ReadJson, AtlasFile.ReadAtlas);
        Add<Sprite, JsonDocument>("sprite", ReadJson, AtlasFile.ReadSprite);
        Add<Material, JsonDocument>("material", ReadJson, MaterialFile.Read);
        Add<AudioClip, AudioClip>("sound", static (name, bytes) => AudioClip.Decode(name, bytes), static (c, sound) => sound.Named(c.Name));
        Add<DependencyManifest, Dictionary<string, string[]>>("manifest",
            static (_, bytes) => JsonSerializer.Deserialize<Dictionary<string, string[]>>(bytes)!, static (c, names) => new DependencyManifest(c.Name, names));
    }

    /// <summary>Adds a kind, or replaces one.</summary>
    public static void Add<TAsset, TData>(string name, Func<string, byte[], TData> decode, Func<AssetContext, TData, TAsset> make)
        where TAsset : Asset where TData : class =>
        Kinds[name] = new AssetKind(name, typeof(TAsset), decode, (context, data) => make(context, (TData)data));

    public static AssetKind? Find(string name) => Kinds.GetValueOrDefault(name);

    static JsonDocument ReadJson(string name, byte[] bytes) => JsonDocument.Parse(bytes);

    static Picture ReadPicture(string name, byte[] bytes)
    {
        var (width, height, pixels) = PngFile.Read(bytes);
        return new Picture(width, height, pixels);
    }
}
