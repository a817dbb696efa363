using System.Text.Json;

namespace Awning;

/// <summary>All kinds that bundles can hold, by name.</summary>
public static class AssetKinds
{
    sealed record Pixels(int Width, int Height, byte[] Bytes, string Traits);
    sealed record Model(ModelVertex[] Vertices, int[] Triangles);

    static readonly Dictionary<string, AssetKind> Kinds = [];

    static AssetKinds()
    {
        Add<TextAsset, byte[]>("text", static (_, bytes) => bytes, static (c, bytes) => new TextAsset(c.Name, bytes), static (text, _) => text.Bytes);
        Add<Template, JsonDocument>("template", ReadJson,
            static (c, json) => new Template(c.Name, BranchFile.Read(json.RootElement, c.References)[0]),
            static (template, names) => BranchFile.Write([template.Root], names));
        Add<SceneAsset, JsonDocument>("scene", ReadJson,
            static (c, json) => new SceneAsset(c.Name, () => BranchFile.Read(json.RootElement, c.References)),
            static (scene, names) => BranchFile.Write(scene.Read(), names));
        Add<Texture, Pixels>("texture", ReadPixels, MakeTexture);
        Add<Mesh, Model>("mesh", static (_, bytes) => MeshFile.Read(bytes) is var (v, t) ? new Model(v, t) : null!,
            static (c, m) => new Mesh(c.Name, m.Vertices, m.Triangles), static (mesh, _) => MeshFile.Write(mesh));
        Add<SpriteAtlas, JsonDocument>("atlas", ReadJson, AtlasFile.ReadAtlas, static (atlas, names) => AtlasFile.Write(atlas.Sprites, names));
        Add<Sprite, JsonDocument>("sprite", ReadJson, AtlasFile.ReadSprite, static (sprite, names) => AtlasFile.Write([sprite], names));
        Add<Material, JsonDocument>("material", ReadJson, MaterialFile.Read, static (material, names) => MaterialFile.Write(material, names));
        Add<MotionClip, JsonDocument>("animation", ReadJson, MotionFile.Read, static (clip, _) => MotionFile.Write(clip));
        Add<AudioClip, AudioClip>("sound", static (e, bytes) => AudioClip.Decode(e.name, bytes), static (c, sound) => sound.Named(c.Name));
        Add<DependencyManifest, Dictionary<string, string[]>>("manifest",
            static (_, bytes) => JsonSerializer.Deserialize<Dictionary<string, string[]>>(bytes)!,
            static (c, names) => new DependencyManifest(c.Name, names),
            static (manifest, _) => JsonSerializer.SerializeToUtf8Bytes(manifest.Names.ToDictionary(n => n, manifest.DependenciesOf)));
    }

    /// <summary>Adds a kind, or replaces one.</summary>
    public static void Add<TAsset, TData>(string name, Func<BundleEntry, byte[], TData> decode, Func<AssetContext, TData, TAsset> make,
        Func<TAsset, IReferences, byte[]>? write = null) where TAsset : Asset where TData : class =>
        Kinds[name] = new AssetKind(name, typeof(TAsset), decode, (context, data) => make(context, (TData)data),
            write == null ? null : (asset, names) => write((TAsset)asset, names));

    public static AssetKind? Find(string name) => Kinds.GetValueOrDefault(name);

    /// <summary>Of an asset that is to be written.</summary>
    internal static AssetKind Of(Asset asset) =>
        asset is StoredAsset stored
            ? Find(stored.Kind)! with { Write = static (a, _) => ((StoredAsset)a).Bytes }
            : Kinds.Values.FirstOrDefault(k => k.Type == asset.GetType()) ?? throw new ContentException($"'{asset.Name}' is a {asset.GetType().Name}, which no bundle can hold.");

    static JsonDocument ReadJson(BundleEntry entry, byte[] bytes) => JsonDocument.Parse(bytes);

    // How a texture is drawn is no part of a picture file; it stands in the index.
    const string Hard = "hard", Tiles = "tiles", Shrinks = "shrinks";

    static Pixels ReadPixels(BundleEntry entry, byte[] bytes)
    {
        var (width, height, pixels) = PngFile.Read(bytes);
        return new Pixels(width, height, pixels, entry.traits);
    }

    static Texture MakeTexture(AssetContext context, Pixels p) => new(context.Name, p.Width, p.Height, p.Bytes)
    {
        Smooth = !p.Traits.Contains(Hard),
        Tiles = p.Traits.Contains(Tiles),
        Shrinks = p.Traits.Contains(Shrinks),
    };

    internal static string TraitsOf(Texture texture) =>
        string.Join(' ', new[] { texture.Smooth ? "" : Hard, texture.Tiles ? Tiles : "", texture.Shrinks ? Shrinks : "" }.Where(t => t != ""));
}
