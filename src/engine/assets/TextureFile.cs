namespace Awning;

/// <summary>Pictures in bundles: PNG files. How they are drawn is no part of such a file and stands in the index.</summary>
static class TextureFile
{
    public sealed class Decoded
    {
        /// <summary>Until somebody asks for it. Another one after that reads the file again.</summary>
        public Texture? First;
        public required Func<Texture> Again;
    }

    const string Hard = "hard", Tiles = "tiles", Mipmaps = "shrinks";

    public static Decoded Decode(BundleEntry entry, byte[] file)
    {
        // A pattern is also laid on surfaces, which may be far away.
        var most = entry.traits.Contains(Tiles) ? int.MaxValue : entry.traits.Contains(Mipmaps) ? Texture.Halvings : 0;
        var (width, height, pixels) = Awning.Mipmaps.Read(file, most);
        entry.Again ??= Kept(file);
        Texture Make(Mipmaps? ready) => new(entry.name, width, height, () => ReadAgain(entry, width, height))
        {
            Smooth = !entry.traits.Contains(Hard),
            Tiles = entry.traits.Contains(Tiles),
            HasMipmaps = entry.traits.Contains(Mipmaps),
            Ready = ready,
        };
        return new Decoded { First = Make(pixels), Again = () => Make(null) };
    }

    static Func<byte[]> Kept(byte[] file) => () => file;

    /// <summary>Whatever has happened to the file since, the picture is missing then, not the whole frame.</summary>
    static byte[] ReadAgain(BundleEntry entry, int width, int height)
    {
        try
        {
            var read = PngFile.Read(entry.Again!());
            if ((read.Width, read.Height) == (width, height)) return read.Pixels;
            Log.Error($"'{entry.name}' has another size than before.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException or ContentException)
        {
            Log.Exception(error, entry.name);
        }
        return new byte[width * height * 4];
    }

    public static Texture Make(AssetContext context, Decoded decoded)
    {
        var texture = decoded.First ?? decoded.Again();
        decoded.First = null;
        return texture;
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
