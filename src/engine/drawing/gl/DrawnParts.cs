using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>Takes draw calls apart into quads, each with its place and a hash of all that makes its look.</summary>
sealed class DrawnParts
{
    /// <summary>Indices of a quad: two triangles.</summary>
    public const int Quad = 6;

    /// <summary>A mark that never comes again, for what changes by itself.</summary>
    static ulong restless;

    readonly List<DrawnPart> all = [];
    DrawList list = new();
    Matrix4x4 toScreen;
    Vector2 size, scale;
    int camera;
    Box frame, covered;
    uint tints;

    public ReadOnlySpan<DrawnPart> All => CollectionsMarshal.AsSpan(all);

    public void Begin(DrawList newList, Screen screen)
    {
        all.Clear();
        (list, size, camera) = (newList, screen.Area.Size, -1);
        scale = size / screen.Size;
    }

    /// <param name="quads">Of models, which lie on the screen already; none for the command's own triangles.</param>
    public DrawCall Add(int index, ImpostorQuads.Run run, ReadOnlySpan<DrawVertex> quads)
    {
        ref readonly var command = ref list.Commands[index];
        var first = all.Count;
        var look = Look(command);
        Aim(command);
        if (command.Model != null)
        {
            look = Mix(look, run.Texture);
            for (var i = 0; i < quads.Length; i += 4) AddPart(look, quads.Slice(i, 4));
        }
        else AddTriangles(look, list.Indices.Slice(command.FirstIndex, command.IndexCount));
        var mark = look;
        foreach (var part in All[first..]) mark = Mix(mark, part.Mark);
        // Bits of masks are only where the picture itself is drawn, so what needs them can't be kept apart from it.
        if (command.Mask != MaskUse.None) mark = ++restless;
        return new DrawCall(index, run, mark, covered, first, all.Count - first, tints == Color.White.Packed && command.Mask == MaskUse.None);
    }

    /// <summary>What a sheet keeps has to be of this very picture, so nothing from there on can be kept apart.</summary>
    public DrawCall AddSheet(int index)
    {
        ref readonly var command = ref list.Commands[index];
        Aim(command);
        var mark = Mix(Look(command), (ulong)command.Sheet << 32 | BitConverter.SingleToUInt32Bits(command.Faded));
        all.Add(new DrawnPart(mark, frame));
        return new DrawCall(index, default, ++restless, frame, all.Count - 1, 1);
    }

    void Aim(in DrawCommand command)
    {
        if (camera != command.Camera)
        {
            camera = command.Camera;
            toScreen = list.Cameras[camera].View * list.Cameras[camera].Projection;
        }
        frame = new Box(Vector2.Zero, size);
        if (command.Clip is { } clip) frame = frame.Common(new Box(clip.Min * scale, clip.Max * scale).Grow(1));
        covered = new Box(new Vector2(float.MaxValue), new Vector2(float.MinValue));
        tints = Color.White.Packed;
    }

    void AddTriangles(ulong look, ReadOnlySpan<int> corners)
    {
        Span<DrawVertex> quad = stackalloc DrawVertex[Quad];
        for (; corners.Length > 0; corners = corners[Math.Min(Quad, corners.Length)..])
        {
            var count = 0;
            for (var i = 0; i < Math.Min(Quad, corners.Length); i++)
            {
                // Both triangles of a quad share two corners.
                if (i == 3 && corners[3] == corners[2] || i == 5 && corners[5] == corners[0]) continue;
                ref var corner = ref quad[count++];
                corner = list.Vertices[corners[i]];
                var at = Vector4.Transform(corner.Position, toScreen);
                corner.Position = at.W > 0 ? new Vector3(at.X, at.Y, at.Z) / at.W : new Vector3(float.NaN);
            }
            AddPart(look, quad[..count]);
        }
    }

    void AddPart(ulong mark, ReadOnlySpan<DrawVertex> corners)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var corner in corners)
        {
            var at = (new Vector2(corner.Position.X, corner.Position.Y) + Vector2.One) / 2 * size;
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
            tints &= corner.Color;
        }
        // What reaches behind the camera may be anywhere.
        var place = float.IsNaN(low.X + high.X) ? frame : new Box(low, high).Common(frame);
        covered = covered.Around(place);
        all.Add(new DrawnPart(Mix(mark, MemoryMarshal.Cast<DrawVertex, ulong>(corners)), place));
    }

    ulong Look(in DrawCommand command)
    {
        if (command.Material?.Shader == ShaderNames.Sheen) return ++restless;
        var mark = Mix((ulong)command.Mask << 8 | command.MaskValue, MemoryMarshal.Cast<DrawCamera, ulong>([list.Cameras[command.Camera]]));
        if (command.Clip is { } clip) mark = Mix(mark, MemoryMarshal.Cast<Box, ulong>([clip]));
        if (command.Texture is { } texture)
            mark = Mix(mark, (ulong)RuntimeHelpers.GetHashCode(texture) << 32 | (uint)texture.Version);
        if (command.Material is { } material)
            mark = Mix(mark, (ulong)RuntimeHelpers.GetHashCode(material) << 32 | (uint)material.Version);
        return mark;
    }

    static ulong Mix(ulong mark, ReadOnlySpan<ulong> values)
    {
        foreach (var value in values) mark = Mix(mark, value);
        return mark;
    }

    static ulong Mix(ulong mark, ulong next) => (BitOperations.RotateLeft(mark, 27) ^ next) * 0x9E3779B97F4A7C15;
}
