namespace Awning;

/// <summary>Pictures in bundles: PNG files. How they are drawn is no part of such a file and stands in the index.</summary>
static class TextureFile
{
    public sealed record Decoded(int Width, int Height, byte[] Pixels, string Traits);

    const string Hard = "hard", Tiles = "tiles", Shrinks = "shrinks";

    public static Decoded Decode(BundleEntry entry, byte[] file)
    {
        var (width, height, pixels) = PngFile.Read(file);
        return new Decoded(width, height, pixels, entry.traits);
    }

    public static Texture Make(AssetContext context, Decoded d) => new(context.Name, d.Width, d.Height, d.Pixels)
    {
        Smooth = !d.Traits.Contains(Hard),
        Tiles = d.Traits.Contains(Tiles),
        Shrinks = d.Traits.Contains(Shrinks),
    };

    public static string TraitsOf(Texture texture)
    {
        var traits = new List<string>();
        if (!texture.Smooth) traits.Add(Hard);
        if (texture.Tiles) traits.Add(Tiles);
        if (texture.Shrinks) traits.Add(Shrinks);
        return string.Join(' ', traits);
    }
}
