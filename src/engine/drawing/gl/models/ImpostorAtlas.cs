using Silk.NET.OpenGL;

namespace Awning;

/// <summary>A place in the atlas, in pixels from its lower left corner.</summary>
readonly record struct Slot(int X, int Y, int Width, int Height);

/// <summary>One large picture that holds many small ones, packed in rows. When it is full it starts again.</summary>
sealed class ImpostorAtlas : IDisposable
{
    /// <summary>Clear pixels between neighbours, so that none shines into the other.</summary>
    const int Gap = 2;

    int x = Gap, y = Gap, row;

    /// <param name="gl">Draws.</param>
    /// <param name="size">Pixels along each side.</param>
    /// <param name="texture">Made ahead, or 0.</param>
    public ImpostorAtlas(GL gl, int size, uint texture = 0)
    {
        Size = size;
        Target = new GlTarget(gl, size, size, picture: texture);
    }

    public int Size { get; }

    /// <summary>From here on a new level may fill the rest within a few frames.</summary>
    public bool IsFilling => y + row > Size / 8;
    public uint Texture => Target.Texture;
    public GlTarget Target { get; }

    /// <summary>Grows each time it starts again: slots of before are lost.</summary>
    public int Round { get; private set; } = 1;

    /// <summary>False when there is no room left.</summary>
    public bool TryAdd(int width, int height, out Slot slot)
    {
        if (x + width + Gap > Size)
        {
            (x, y) = (Gap, y + row + Gap);
            row = 0;
        }
        slot = new Slot(x, y, width, height);
        if (width + 2 * Gap > Size || y + height + Gap > Size) return false;
        x += width + Gap;
        row = Math.Max(row, height);
        return true;
    }

    public void Clear()
    {
        (x, y, row) = (Gap, Gap, 0);
        Round++;
        Target.Clear();
    }

    public void Dispose()
    {
        Round++;
        Target.Dispose();
    }
}
