using System.Text;

namespace Awning;

/// <summary>A text or any other bytes.</summary>
public sealed class TextAsset(string name, byte[] bytes) : Asset(name)
{
    string? text;
    public byte[] Bytes { get; } = bytes;
    public string Text => text ??= Encoding.UTF8.GetString(Bytes);
}

/// <summary>Small pictures that were packed onto shared pages, by name.</summary>
public sealed class SpriteAtlas : Asset
{
    readonly Dictionary<string, Sprite> sprites;

    public SpriteAtlas(string name, IEnumerable<Sprite> sprites) : base(name) => this.sprites = sprites.ToDictionary(s => s.Name);

    public Sprite? this[string sprite] => sprites.GetValueOrDefault(sprite);
    public int Count => sprites.Count;
    public IEnumerable<Sprite> Sprites => sprites.Values;

    protected override void OnUnload()
    {
        foreach (var sprite in sprites.Values)
        {
            sprite.Unload();
            sprite.Texture.Unload();
        }
    }
}

/// <summary>Which bundles every bundle needs, the whole closure.</summary>
public sealed class DependencyManifest(string name, IReadOnlyDictionary<string, string[]> bundles) : Asset(name)
{
    public string[] DependenciesOf(string bundle) => bundles.GetValueOrDefault(bundle) ?? [];

    /// <summary>Names of the form "base.variant" of which one is chosen at run time; this content has none.</summary>
    public IReadOnlyList<string> Variants => [];
    public IEnumerable<string> Names => bundles.Keys;
}

/// <summary>A scene as it is stored. Every entry makes its nodes anew.</summary>
public sealed class SceneAsset(string name, Func<IReadOnlyList<Node>> read) : Asset(name)
{
    /// <summary>Drafts of all roots, with references between them.</summary>
    public IReadOnlyList<Node> Read()
    {
        using var draft = Engine.Current.Draft();
        return read();
    }
}
