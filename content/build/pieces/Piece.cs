using System.Runtime.CompilerServices;

namespace Varnlake.Content;

/// <summary>What the game loads by one address. It is made when first asked for, and then stays the same.</summary>
class Piece
{
    static readonly ConditionalWeakTable<Asset, Piece> Homes = new();

    readonly Lazy<IReadOnlyList<Asset>> assets;

    /// <param name="path">As code asks for it, with its capitals: "Prefabs/Item/drink_7".</param>
    /// <param name="ending">What the name of the bundle has behind it: ".prefab".</param>
    /// <param name="make">Gets the name that the main asset has to have; the first one is the main one.</param>
    public Piece(string path, string ending, Func<string, IReadOnlyList<Asset>> make)
    {
        (Path, Ending) = (path, ending);
        assets = new(() =>
        {
            var made = make(Name);
            foreach (var asset in made) Settle(asset);
            return made;
        });
    }

    void Settle(Asset asset)
    {
        Homes.Add(asset, this);
        if (asset is SpriteAtlas atlas)
            foreach (var sprite in atlas.Sprites) Homes.Add(sprite, this);
    }

    public string Path { get; }
    public string Ending { get; }

    /// <summary>The last part of the path, up to its first point.</summary>
    public string Name => Path[(Path.LastIndexOf('/') + 1)..].Split('.')[0];
    public string Bundle => (Path + Ending).ToLowerInvariant() + AppSetting.ExtName;
    public IReadOnlyList<Asset> Assets => assets.Value;

    public override string ToString() => Path;

    /// <summary>Where an asset is to be had; none when it only comes along with what shows it.</summary>
    public static Piece? Of(Asset asset) => Homes.TryGetValue(asset, out var home) ? home : null;

    // ---- the kinds of things

    /// <summary>Something that the game makes copies of.</summary>
    public static Piece<Template> Template(string path, Func<Node> view) =>
        new(path, ".prefab", name => Awning.Template.Make(name, view));

    /// <param name="roots">Made anew whenever the scene is entered.</param>
    public static Piece<SceneAsset> Scene(string name, Func<IReadOnlyList<Node>> roots) =>
        new("Scene/" + name, ".engine", last => new SceneAsset(last, roots));

    public static Piece<Material> Material(string path, string shader, Action<Material>? set = null) => new(path, ".mat", name =>
    {
        var material = new Material(name, shader);
        set?.Invoke(material);
        return material;
    });

    /// <summary>A picture on its own, for the scene.</summary>
    /// <param name="path">With its ending.</param>
    /// <param name="traits">"tiles" repeats it, "shrinks" keeps it smooth when it is drawn small.</param>
    public static Piece Picture(string path, Drawing drawing, string traits = "") =>
        new(path, "", name => [new StoredAsset(name, "texture", drawing.File, traits)]);

    /// <summary>A sound as a file.</summary>
    /// <param name="path">With its ending.</param>
    public static Piece Sound(string path, Func<byte[]> encode) =>
        new(path, "", name => [new StoredAsset(name, "sound", BuildCache.Bytes(encode))]);
}

/// <summary>A piece with one asset, for others to refer to: <c>SharedMaterial = Materials.Goods.Asset</c>.</summary>
sealed class Piece<T>(string path, string ending, Func<string, T> make)
    : Piece(path, ending, name => [make(name)]) where T : Asset
{
    public T Asset => (T)Assets[0];
}
