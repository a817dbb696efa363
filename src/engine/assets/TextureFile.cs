namespace Awning;

/// <summary>Pictures in bundles: PNG files. How they are drawn is no part of such a file and stands in the index.</summary>
static class TextureFile
{
    public sealed record Decoded(int Width, int Height, byte[] File, string Traits)
    {
        /// <summary>For the first texture that is made of it. Whoever needs pixels later reads the file again.</summary>
        public Mipmaps? Ready { get; set; }
    }

    const string Hard = "hard", Tiles = "tiles", Mipmaps = "shrinks";

    public static Decoded Decode(BundleEntry entry, byte[] file)
    {
        // A pattern is also laid on surfaces, which may be far away.
        var most = entry.traits.Contains(Tiles) ? int.MaxValue : entry.traits.Contains(Mipmaps) ? Texture.Halvings : 0;
        var (width, height, pixels) = Awning.Mipmaps.Read(file, most);
        return new Decoded(width, height, file, entry.traits) { Ready = pixels };
    }

    public static Texture Make(AssetContext context, Decoded d)
    {
        var ready = d.Ready;
        d.Ready = null;
        return new Texture(context.Name, d.Width, d.Height, () => PngFile.Read(d.File).Pixels)
        {
            Smooth = !d.Traits.Contains(Hard),
            Tiles = d.Traits.Contains(Tiles),
            HasMipmaps = d.Traits.Contains(Mipmaps),
            Ready = ready,
        };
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
