namespace GameFrame;

/// <summary>Keeps atlases with the object that needs them.</summary>
public sealed class SpriteAtlasList : Component
{
    public SpriteAtlas[] AtlasList = [];
}
