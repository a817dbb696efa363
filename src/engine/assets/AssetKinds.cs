/*
 * Ties the kind name of an asset to the functions that decode, make and write it. The static
 * constructor registers the built-in kinds through Add, which hides their concrete types behind
 * casts so that one dictionary can hold them. Loading starts from a name with Find, then goes
 * through Decode and Make; writing starts from an asset with Of, which picks the kind by type.
 */
using System.Text.Json;

namespace Awning;

/// <summary>All kinds that bundles can hold, by name.</summary>
public static class AssetKinds
{
    /// <summary>
    /// Holds both arrays of a mesh in one object, because Add takes only classes as decoded data: a
    /// value tuple would not compile there.
    /// </summary>
    sealed record Model(ModelVertex[] Vertices, int[] Triangles);

    /// <summary>
    /// Has no lock. A Dictionary allows parallel reads but no write beside them, so Add must not
    /// overlap Find or Of on another thread.
    /// </summary>
    static readonly Dictionary<string, AssetKind> Kinds = [];

    static AssetKinds()
    {
        Add<TextAsset, byte[]>("text",
            static (_, bytes) => bytes,
            static (context, bytes) => new TextAsset(context.Name, bytes),
            static (text, _) => text.Bytes);
        Add<Template, JsonDocument>("template", ReadJson,
            static (context, json) => new Template(context.Name, BranchFile.Read(json.RootElement, context.References)[0]),
            static (template, names) => BranchFile.Write([template.Root], names));
        // The lambda reads the branch again at each SceneAsset.Read, so the JSON document and the
        // references must stay usable as long as the asset. A template is read once, in Make.
        Add<SceneAsset, JsonDocument>("scene", ReadJson,
            static (context, json) => new SceneAsset(context.Name, () => BranchFile.Read(json.RootElement, context.References)),
            static (scene, names) => BranchFile.Write(scene.Read(), names));
        // No write function, so Write is null for this kind. A StoredAsset of kind "texture" can
        // still be written, as Of gives it one.
        Add<Texture, TextureFile.Decoded>("texture", TextureFile.Decode, TextureFile.Make);
        Add<Mesh, Model>("mesh",
            static (_, bytes) => MeshFile.Read(bytes) is var (vertices, triangles) ? new Model(vertices, triangles) : null!,
            static (context, model) => new Mesh(context.Name, model.Vertices, model.Triangles),
            static (mesh, _) => MeshFile.Write(mesh));
        Add<SpriteAtlas, JsonDocument>("atlas", ReadJson, AtlasFile.ReadAtlas,
            static (atlas, names) => AtlasFile.Write(atlas.Sprites, names));
        Add<Sprite, JsonDocument>("sprite", ReadJson, AtlasFile.ReadSprite,
            static (sprite, names) => AtlasFile.Write([sprite], names));
        Add<Material, MaterialFile.Stored>("material", Read<MaterialFile.Stored>, MaterialFile.Make, MaterialFile.Write);
        Add<MotionClip, MotionFile.Stored>("animation", Read<MotionFile.Stored>, MotionFile.Make, static (clip, _) => MotionFile.Write(clip));
        Add<SettingsAsset, JsonDocument>("settings", ReadJson, SettingsFile.Read, SettingsFile.Write);
        Add<AudioClip, Sound>("sound",
            static (entry, bytes) => Sound.Read(entry.name, bytes),
            static (context, sound) => new AudioClip(context.Name, sound));
        Add<DependencyManifest, Dictionary<string, string[]>>("manifest",
            static (_, bytes) => JsonSerializer.Deserialize<Dictionary<string, string[]>>(bytes)!,
            static (context, names) => new DependencyManifest(context.Name, names),
            static (m, _) => JsonSerializer.SerializeToUtf8Bytes(m.Names.ToDictionary(name => name, m.DependenciesOf)));
    }

    /// <summary>Adds a kind, or replaces one.</summary>
    public static void Add<TAsset, TData>(
        string name,
        Func<BundleEntry, byte[], TData> decode,
        Func<AssetContext, TData, TAsset> make,
        Func<TAsset, IReferences, byte[]>? write = null)
        where TAsset : Asset where TData : class =>
        Kinds[name] = new AssetKind(name, typeof(TAsset), decode, (context, data) => make(context, (TData)data),
            write == null ? null : (asset, names) => write((TAsset)asset, names));

    public static AssetKind? Find(string name) => Kinds.GetValueOrDefault(name);

    /// <summary>Of an asset that is to be written.</summary>
    internal static AssetKind Of(Asset asset)
    {
        // The kind name must be registered. "with" changes a copy, so the registered kind keeps
        // its own Write.
        if (asset is StoredAsset stored) return Find(stored.Kind)! with { Write = static (a, _) => ((StoredAsset)a).Bytes };
        // Subclasses match too; of several matching kinds the first in the dictionary wins.
        return Kinds.Values.FirstOrDefault(k => k.Type.IsInstanceOfType(asset))
            ?? throw new ContentException($"'{asset.Name}' is a {asset.GetType().Name}, which no bundle can hold.");
    }

    static T Read<T>(BundleEntry entry, byte[] bytes) => JsonSerializer.Deserialize<T>(bytes, JsonText.Options)!;
    /// <summary>
    /// The document reads from this array without copying it, so the bytes must not change while it
    /// is in use.
    /// </summary>
    static JsonDocument ReadJson(BundleEntry entry, byte[] bytes) => JsonDocument.Parse(bytes);
}
