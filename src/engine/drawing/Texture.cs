namespace Awning;

/// <summary>
/// A picture in memory: four bytes a pixel (red, green, blue, alpha, straight), rows from the bottom up. One that is only a white shape
/// has a byte a pixel, its alpha.
/// </summary>
public sealed class Texture : Asset
{
    byte[]? pixels;
    int changedFrom = int.MaxValue, changedTo;
    Silhouette? outline;
    bool isKnown;

    public Texture(string name, int width, int height, byte[]? pixels = null) : base(name)
    {
        if (width <= 0 || height <= 0) throw new ArgumentOutOfRangeException(nameof(width), $"A picture of {width} x {height}.");
        (Width, Height) = (width, height);
        this.pixels = pixels ?? new byte[width * height * 4];
        if (this.pixels.Length != width * height * 4) throw new ArgumentException("Pixels don't fit the size.", nameof(pixels));
    }

    Texture(string name, int width, int height, int depth) : base(name) =>
        (Width, Height, Depth, pixels) = (width, height, depth, new byte[width * height * depth]);

    /// <summary>An empty page for white shapes.</summary>
    internal static Texture OfShapes(string name, int width, int height) => new(name, width, height, depth: 1);

    /// <summary>Pixels that are read when somebody asks for them.</summary>
    internal Texture(string name, int width, int height, Func<byte[]> source) : base(name) =>
        (Width, Height, Source) = (width, height, source);

    public int Width { get; }
    public int Height { get; }

    /// <summary>Bytes a pixel.</summary>
    internal int Depth { get; } = 4;

    /// <summary>Where a pixel lies when the whole picture reaches from 0 to 1.</summary>
    public Vector2 Uv(Vector2 pixel) => pixel / new Vector2(Width, Height);
    public Box Uv(Box pixels) => new(Uv(pixels.Min), Uv(pixels.Max));

    /// <summary>Blends between pixels when drawn larger or smaller.</summary>
    public bool Smooth { get; init; } = true;

    /// <summary>Repeats beyond its edges.</summary>
    public bool Tiles { get; init; }

    /// <summary>How often a picture with mipmaps is halved. In still smaller copies neighbors on a page would mix.</summary>
    internal const int Halvings = 2;

    /// <summary>Comes with smaller copies, for pictures drawn much below their size.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>Grows with each change.</summary>
    public int Version { get; private set; } = 1;

    public ReadOnlySpan<byte> Pixels => Data;

    /// <summary>Reads the same pixels again. With it they are not kept once the graphics card has them.</summary>
    internal Func<byte[]>? Source { get; set; }

    /// <summary>The same pixels as the graphics card takes them; none when the renderer has to prepare them itself.</summary>
    internal Mipmaps? Ready
    {
        get;
        set
        {
            field = value;
            if (value != null) (isKnown, outline) = (true, value.Outline);
        }
    }

    /// <summary>The renderer's copy of it.</summary>
    internal object? OnCard;

    // Two halvings add a quarter and a sixteenth.
    internal override long SizeElsewhere =>
        OnCard == null && Ready == null ? 0 : (long)Width * Height * 4 * (HasMipmaps ? 21 : 16) / 16;

    byte[] Data => pixels ??= Source!();

    /// <summary>How solid it is there, 0 to 1. Where the pixels are gone, an estimate: to read them again takes longer than a frame has.</summary>
    public float AlphaAt(int x, int y) => pixels != null || !isKnown ? this[x, y].A : outline?.At(x, y) ?? 1;

    public Color this[int x, int y]
    {
        get
        {
            var at = (Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)) * Depth;
            var pixels = Data;
            if (Depth == 1) return new Color(1, 1, 1, pixels[at] / 255f);
            return new Color(pixels[at] / 255f, pixels[at + 1] / 255f, pixels[at + 2] / 255f, pixels[at + 3] / 255f);
        }
    }

    /// <summary>A block from its lower left corner, rows bottom up.</summary>
    public byte[] Read(int x, int y, int width, int height)
    {
        Check(x, y, width, height);
        var block = new byte[width * height * Depth];
        for (var row = 0; row < height; row++)
            Data.AsSpan(((y + row) * Width + x) * Depth, width * Depth).CopyTo(block.AsSpan(row * width * Depth));
        return block;
    }

    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> block)
    {
        Fill(x, y, width, height, block);
        NoteChange(y, height);
    }

    /// <summary>Writes without telling anybody, on any thread: somebody else has noted the change.</summary>
    internal void Fill(int x, int y, int width, int height, ReadOnlySpan<byte> block)
    {
        Check(x, y, width, height);
        for (var row = 0; row < height; row++)
            block.Slice(row * width * Depth, width * Depth).CopyTo(Data.AsSpan(((y + row) * Width + x) * Depth));
    }

    internal void NoteChange(int y, int height)
    {
        (Source, Ready) = (null, null);
        (changedFrom, changedTo) = (Math.Min(changedFrom, y), Math.Max(changedTo, y + height));
        Version++;
        if (Engine.IsRunning) Engine.Current.VisualVersion++;
    }

    /// <summary>The rows written since the last call, so that one new letter does not send a whole page again.</summary>
    internal (int From, int To) TakeChangedRows()
    {
        var rows = (changedFrom, changedTo);
        (changedFrom, changedTo) = (int.MaxValue, 0);
        return rows;
    }

    /// <summary>The graphics card has them now, or nobody will ask again soon.</summary>
    internal void DropPixels()
    {
        Ready = null;
        if (Source != null) pixels = null;
    }

    void Check(int x, int y, int width, int height)
    {
        if (x < 0 || y < 0 || width < 0 || height < 0 || x + width > Width || y + height > Height)
            throw new ArgumentOutOfRangeException(nameof(x),
                $"Block {x}, {y}, {width} x {height} of '{Name}', {Width} x {Height}.");
    }
}
