using Silk.NET.OpenGL;

namespace Awning;

/// <summary>One large picture that holds many small ones.</summary>
/// <param name="gl">Draws.</param>
/// <param name="reserve">Has room for it.</param>
/// <param name="size">Pixels along each side.</param>
sealed class ImpostorAtlas(GL gl, GlReserve reserve, int size) : IDisposable
{
    /// <summary>Clear pixels around each, so that none shines into its neighbor.</summary>
    const int Margin = 1;

    readonly ShelfPacker places = new(size);

    public int Size => size;
    public uint Texture => Target.Texture;
    public GlTarget Target { get; } = new(gl, reserve, size, size);

    public bool IsEmpty => places.Top == 0;

    /// <summary>From here on a new level may fill the rest within a few frames.</summary>
    public bool IsFilling => places.Top > size / 8;
    public bool IsRoomy => places.Filled < size * 3 / 4;

    /// <summary>False when there is no room left.</summary>
    public bool TryAdd(int width, int height, out Slot slot)
    {
        var isRoom = places.TryAdd(width + 2 * Margin, height + 2 * Margin, out var place);
        slot = new Slot(place.X + Margin, place.Y + Margin, width, height);
        return isRoom;
    }

    public void Remove(Slot slot) =>
        places.Remove(new Slot(slot.X - Margin, slot.Y - Margin, slot.Width + 2 * Margin, slot.Height + 2 * Margin));

    public void Dispose() => Target.Dispose();
}
