using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Awning;

/// <summary>Textures on the graphics card: sent once for each version, freed when their asset is unloaded or forgotten.</summary>
sealed unsafe class GlTextures(GL gl, ISharedContext? workers) : IDisposable
{
    sealed class Upload(GlTextures owner, Texture texture, uint id)
    {
        public readonly GlTextures Owner = owner;
        public readonly WeakReference<Texture> Source = new(texture);
        public readonly uint Id = id;
        public int Version;
        public bool IsSkin, IsOpaque;

        /// <summary>For a large window: there are no smaller copies unless it was small before.</summary>
        public bool IsLarge, HasSmaller;

        /// <summary>The card has a copy of each size down to a single pixel.</summary>
        public bool IsComplete;

        /// <summary>Only the smaller copies are there, for a window that shows nothing larger.</summary>
        public bool IsHalf;
    }

    /// <summary>Real pixels a game pixel from which on smaller copies are no gain, only slower.</summary>
    const float Large = 0.75f;

    /// <summary>The same up to which nothing is seen of whole pictures.</summary>
    const float Small = 0.55f;

    /// <summary>Bytes that are sent at once: whole pictures would need as much memory again.</summary>
    const int Strip = 1 << 18;

    /// <summary>Worker threads add to it.</summary>
    readonly List<Upload> uploads = [];
    readonly Texture white = new("white", 1, 1, [255, 255, 255, 255]);

    /// <summary>One for each thread that sends.</summary>
    [ThreadStatic] static byte[]? premultiplied;
    bool isLarge = true, isSmall;

    /// <summary>How many times pixels were sent, for tests.</summary>
    public int Sent { get; private set; }
    public int Count => uploads.Count;

    /// <summary>
    /// To be told before drawing: only in a small window pictures need their smaller copies, a fifth of all memory. In a still smaller
    /// one, which is the usual one, they need nothing else.
    /// </summary>
    public void Fit(float density) => (isLarge, isSmall) = (density >= Large, density <= Small);

    void Fit(Texture texture, Upload upload)
    {
        upload.IsLarge = isLarge;
        if (upload.IsSkin || !texture.HasMipmaps) return;
        gl.BindTexture(TextureTarget.Texture2D, upload.Id);
        Set(TextureParameterName.TextureMinFilter, (int)WhenSmaller(texture, upload));
        if (isLarge || upload.HasSmaller) return;
        gl.GenerateMipmap(TextureTarget.Texture2D);
        upload.HasSmaller = true;
    }

    static TextureMinFilter WhenSmaller(Texture texture, Upload upload) =>
        !texture.Smooth ? TextureMinFilter.Nearest
        : texture.HasMipmaps && !upload.IsLarge ? TextureMinFilter.LinearMipmapLinear
        : TextureMinFilter.Linear;

    /// <summary>On a worker thread: <see cref="Get"/> finds it ready.</summary>
    public void UploadAhead(Texture texture) => workers?.Use(() =>
    {
        Get(texture);
        // What one context has drawn, others may only use when it is done.
        gl.Finish();
    });

    /// <summary>The picture ready to draw with; none is plain white.</summary>
    public uint Get(Texture? texture)
    {
        if (texture == null || texture.IsDestroyed) texture = white;
        var upload = texture.OnCard as Upload;
        // After the window has grown it is read again.
        if (upload?.Owner != this || upload.IsHalf && (!isSmall || upload.Version != texture.Version))
            upload = Create(texture);
        if (upload.Version != texture.Version) Send(texture, upload);
        if (upload.IsLarge != isLarge) Fit(texture, upload);
        return upload.Id;
    }

    public static bool IsOpaque(Texture? texture) => texture == null || texture.OnCard is Upload { IsOpaque: true };

    /// <summary>The same picture for surfaces. One that tiles repeats, and stays calm when drawn small.</summary>
    public uint GetSkin(Texture? texture)
    {
        var id = Get(texture);
        if (texture is not { Tiles: true, OnCard: Upload { IsSkin: false } upload }) return id;
        upload.IsSkin = true;
        gl.BindTexture(TextureTarget.Texture2D, id);
        Set(TextureParameterName.TextureWrapS, (int)TextureWrapMode.Repeat);
        Set(TextureParameterName.TextureWrapT, (int)TextureWrapMode.Repeat);
        Set(TextureParameterName.TextureMinFilter, (int)TextureMinFilter.LinearMipmapNearest);
        if (!upload.IsComplete) gl.GenerateMipmap(TextureTarget.Texture2D);
        return id;
    }

    Upload Create(Texture texture)
    {
        var upload = new Upload(this, texture, gl.GenTexture()) { IsLarge = isLarge };
        upload.HasSmaller = texture.HasMipmaps && !upload.IsLarge || texture.Tiles && texture.Ready?.Count > 1;
        gl.BindTexture(TextureTarget.Texture2D, upload.Id);
        upload.IsHalf = isSmall && upload.HasSmaller && texture.Ready?.Count > 1;
        if (upload.IsHalf) GlPixels.Allocate(gl, Mipmaps.Half(texture.Width), Mipmaps.Half(texture.Height), true);
        else GlPixels.Allocate(gl, texture.Width, texture.Height, upload.HasSmaller);
        Set(TextureParameterName.TextureMagFilter, (int)(texture.Smooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest));
        Set(TextureParameterName.TextureMinFilter, (int)WhenSmaller(texture, upload));
        // First: what no texture knows is swept away.
        texture.OnCard = upload;
        lock (uploads) uploads.Add(upload);
        if (texture.HasMipmaps) Set(TextureParameterName.TextureMaxLevel, Texture.Halvings - (upload.IsHalf ? 1 : 0));
        var edge = (int)(texture.Tiles ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureWrapS, edge);
        Set(TextureParameterName.TextureWrapT, edge);
        return upload;
    }

    void Set(TextureParameterName name, int value) => gl.TexParameter(TextureTarget.Texture2D, name, value);

    /// <summary>Only the rows that changed since the last time.</summary>
    void Send(Texture texture, Upload upload)
    {
        var (from, to) = upload.Version == 0 ? (0, texture.Height) : texture.TakeChangedRows();
        if (upload.Version == 0) texture.TakeChangedRows();
        upload.Version = texture.Version;
        if (from >= to) return;
        gl.BindTexture(TextureTarget.Texture2D, upload.Id);
        if (texture.Ready is { } ready) Send(texture, ready, upload);
        else
        {
            var isOpaque = SendRows(texture, from, to);
            upload.IsOpaque = isOpaque && (to - from == texture.Height || upload.IsOpaque);
            if (upload.HasSmaller || upload.IsSkin) gl.GenerateMipmap(TextureTarget.Texture2D);
        }
        texture.DropPixels();
        Sent++;
    }

    void Send(Texture texture, Mipmaps ready, Upload upload)
    {
        var (width, height) = (texture.Width, texture.Height);
        var first = upload.IsHalf ? 1 : 0;
        for (var level = 0; level < (upload.HasSmaller ? ready.Count : 1); level++)
        {
            if (level >= first) GlPixels.Send(gl, level - first, width, height, ready[level]);
            (width, height) = (Mipmaps.Half(width), Mipmaps.Half(height));
        }
        upload.IsOpaque = ready.IsOpaque;
        upload.IsComplete = texture.Tiles;
    }

    /// <returns>Whether nothing shines through them.</returns>
    bool SendRows(Texture texture, int from, int to)
    {
        var pixels = texture.Pixels;
        var (width, row, stored) = ((uint)texture.Width, texture.Width * 4, texture.Width * texture.Depth);
        var most = Math.Max(1, Strip / row);
        var isOpaque = true;
        if (premultiplied == null || premultiplied.Length < row) premultiplied = new byte[Math.Max(Strip, row)];
        for (var y = from; y < to; y += most)
        {
            var rows = Math.Min(most, to - y);
            var strip = pixels.Slice(y * stored, rows * stored);
            var into = MemoryMarshal.Cast<byte, uint>(premultiplied.AsSpan());
            isOpaque &= texture.Depth == 1 ? Whiten(strip, into) : Premultiply(MemoryMarshal.Cast<byte, uint>(strip), into);
            fixed (byte* p = premultiplied)
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, y, width, (uint)rows, GlPixels.Format, GlPixels.Type, p);
        }
        return isOpaque;
    }

    /// <summary>Smoothing between pixels would otherwise mix in the color of clear ones. Red and blue change places.</summary>
    /// <returns>Whether nothing shines through it.</returns>
    // Runs over whole screens of pixels right at the start, when code is still slow.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static bool Premultiply(ReadOnlySpan<uint> straight, Span<uint> into)
    {
        var from = MemoryMarshal.Cast<uint, Vector<uint>>(straight);
        var to = MemoryMarshal.Cast<uint, Vector<uint>>(into);
        var all = new Vector<uint>(uint.MaxValue);
        for (var i = 0; i < from.Length; i++)
        {
            all &= from[i];
            to[i] = Premultiply(from[i]);
        }
        var isOpaque = Vector.GreaterThanOrEqualAll(all, new Vector<uint>(0xFF000000));
        for (var i = from.Length * Vector<uint>.Count; i < straight.Length; i++)
        {
            isOpaque &= straight[i] >= 0xFF000000;
            into[i] = Premultiply(new Vector<uint>(straight[i]))[0];
        }
        return isOpaque;
    }

    /// <summary>White of this alpha has it in all four bytes.</summary>
    /// <returns>Never that nothing shines through: shapes come and go.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static bool Whiten(ReadOnlySpan<byte> alpha, Span<uint> into)
    {
        var from = MemoryMarshal.Cast<byte, Vector<byte>>(alpha);
        var to = MemoryMarshal.Cast<uint, Vector<uint>>(into);
        for (var i = 0; i < from.Length; i++)
        {
            Vector.Widen(from[i], out var low, out var high);
            Vector.Widen(low, out to[i * 4], out to[i * 4 + 1]);
            Vector.Widen(high, out to[i * 4 + 2], out to[i * 4 + 3]);
            for (var part = i * 4; part < i * 4 + 4; part++) to[part] *= 0x01010101u;
        }
        for (var i = from.Length * Vector<byte>.Count; i < alpha.Length; i++) into[i] = alpha[i] * 0x01010101u;
        return false;
    }

    /// <summary>Red and blue at a time, with room between them for the product; then green.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector<uint> Premultiply(Vector<uint> pixels)
    {
        var (pair, green, half) = (new Vector<uint>(0x00FF00FF), new Vector<uint>(0x0000FF00), new Vector<uint>(0x00800080));
        var alpha = pixels >> 24;
        var rb = (pixels & pair) * alpha + half;
        rb = (rb + (rb >> 8 & pair)) >> 8 & pair;
        var g = (pixels >> 8 & new Vector<uint>(0xFF)) * alpha + new Vector<uint>(0x80);
        return alpha << 24 | rb << 16 | g + (g >> 8) & green | rb >> 16;
    }

    /// <summary>Frees the pictures that are gone.</summary>
    public void Sweep()
    {
        lock (uploads)
        {
            for (var i = uploads.Count - 1; i >= 0; i--)
            {
                if (uploads[i].Source.TryGetTarget(out var texture) && !texture.IsDestroyed && texture.OnCard == uploads[i]) continue;
                gl.DeleteTexture(uploads[i].Id);
                uploads.RemoveAt(i);
            }
        }
    }

    public void Dispose()
    {
        foreach (var upload in uploads) gl.DeleteTexture(upload.Id);
        uploads.Clear();
    }
}
