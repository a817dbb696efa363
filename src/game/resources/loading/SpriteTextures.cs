namespace GameFrame;

/// <summary>Between sprites and the textures they are on.</summary>
static class SpriteTextures
{
    /// <summary>A texture of the sprite's size with a copy of its pixels.</summary>
    public static Texture Cut(Sprite sprite)
    {
        var (from, size) = (sprite.Area.Min, sprite.Size);
        var (width, height) = ((int)size.X, (int)size.Y);
        return new Texture(sprite.Name, width, height, sprite.Texture.Read((int)from.X, (int)from.Y, width, height));
    }

    /// <summary>The whole texture, hung by the given point in parts of its size.</summary>
    public static Sprite Whole(Texture texture, Vector2 pivot) =>
        new(texture.Name, texture, Box.At(0, 0, texture.Width, texture.Height), pivot);
}
