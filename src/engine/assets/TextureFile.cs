namespace Awning;

/// <summary>Pictures in bundles: PNG files. How they are drawn is no part of such a file and stands in the index.</summary>
static class TextureFile
{
    public sealed record Decoded(int Width, int Height, byte[] File, string Traits)
    {
        /// <summary>For the first texture that is made of it. Whoever needs them later reads the file again.</summary>
        public byte[]? Pixels { get; set; }
    }

    const string Hard = "hard", Tiles = "tiles", Mipmaps = "shrinks";

    public static Decoded Decode(BundleEntry entry, byte[] file)
    {
        var (width, height, pixels) = PngFile.Read(file);
        return new Decoded(width, height, file, entry.traits) { Pixels = pixels };
    }

    public static Texture Make(AssetContext context, Decoded d)
    {
        var pixels = d.Pixels ?? Read();
        d.Pixels = null;
        return new Texture(context.Name, d.Width, d.Height, pixels)
        {
            Smooth = !d.Traits.Contains(Hard),
            Tiles = d.Traits.Contains(Tiles),
            HasMipmaps = d.Traits.Contains(Mipmaps),
            Source = Read,
        };

        byte[] Read() => PngFile.Read(d.File).Pixels;
    }

    public static string TraitsOf(Texture texture)
    {
        var traits = new List<string>();
        if (!texture.Smooth) traits.Add(Hard);
        if (texture.Tiles) traits.Add(Tiles);
        if (texture.HasMipmaps) traits.Add(Mipmaps);
        return string.Join(' ', traits);
    }
}
