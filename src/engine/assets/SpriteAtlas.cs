namespace Awning;

/// <summary>A texture atlas: small pictures that were packed onto shared pages, by name.</summary>
public sealed class SpriteAtlas : Asset
{
    readonly Dictionary<string, Sprite> sprites;

    public SpriteAtlas(string name, IEnumerable<Sprite> sprites) : base(name) => this.sprites = sprites.ToDictionary(s => s.Name);

    public Sprite? this[string sprite] => sprites.GetValueOrDefault(sprite);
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
