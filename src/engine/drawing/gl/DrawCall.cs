using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>A draw call: the triangles of a command, or quads with the picture of a model.</summary>
/// <param name="Mark">Stays the same as long as it looks the same.</param>
readonly record struct DrawCall(int Command, ImpostorQuads.Run Models, ulong Mark)
{
    /// <summary>
    /// A mark that never comes again: for what changes by itself, and for masks, whose bits only the window has.
    /// </summary>
    static ulong restless;

    public static DrawCall Of(int index, DrawList list)
    {
        ref readonly var command = ref list.Commands[index];
        if (command.Mask != MaskUse.None || command.Material?.Shader == ShaderNames.Sheen)
            return new DrawCall(index, default, ++restless);
        var mark = MarkOf(command, list);
        foreach (var corner in list.Indices.Slice(command.FirstIndex, command.IndexCount))
            mark = Mix(mark, list.Vertices.Slice(corner, 1));
        return new DrawCall(index, default, mark);
    }

    public static DrawCall Of(int index, DrawList list, ImpostorQuads.Run run, ReadOnlySpan<DrawVertex> quads) =>
        new(index, run, list.Commands[index].Mask != MaskUse.None
            ? ++restless
            : Mix(Mix(MarkOf(list.Commands[index], list), run.Texture), quads));

    static ulong MarkOf(in DrawCommand command, DrawList list)
    {
        var mark = Mix(0, [list.Cameras[command.Camera]]);
        if (command.Clip is { } clip) mark = Mix(mark, [clip]);
        if (command.Texture is { } texture)
            mark = Mix(mark, (ulong)RuntimeHelpers.GetHashCode(texture) << 32 | (uint)texture.Version);
        if (command.Material is { } material)
            mark = Mix(mark, (ulong)RuntimeHelpers.GetHashCode(material) << 32 | (uint)material.Version);
        return mark;
    }

    static ulong Mix<T>(ulong mark, ReadOnlySpan<T> values) where T : struct
    {
        var bytes = MemoryMarshal.AsBytes(values);
        foreach (var part in MemoryMarshal.Cast<byte, ulong>(bytes)) mark = Mix(mark, part);
        foreach (var rest in bytes[(bytes.Length & ~7)..]) mark = Mix(mark, rest);
        return mark;
    }

    static ulong Mix(ulong mark, ulong next) => (BitOperations.RotateLeft(mark, 27) ^ next) * 0x9E3779B97F4A7C15;
}
