/*
 * Stores a mesh's arrays as they lie in memory, so a change to the fields of ModelVertex makes
 * files written before it read wrongly.
 */
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>A model as bytes: the number of corners, the corners, the triangles.</summary>
public static class MeshFile
{
    public static byte[] Write(Mesh mesh) =>
    [
        .. BitConverter.GetBytes(mesh.Vertices.Length),
        .. MemoryMarshal.AsBytes(mesh.Vertices),
        .. MemoryMarshal.AsBytes(mesh.Triangles),
    ];

    public static (ModelVertex[] Vertices, int[] Triangles) Read(byte[] file)
    {
        var corners = BitConverter.ToInt32(file);
        var vertices = file.AsSpan(4, corners * Marshal.SizeOf<ModelVertex>());
        // No triangle count is stored: after 3 corners, indices run from byte 4 + 3 * 24 = 76 to
        // the end.
        var triangles = file.AsSpan(4 + vertices.Length);
        return (MemoryMarshal.Cast<byte, ModelVertex>(vertices).ToArray(), MemoryMarshal.Cast<byte, int>(triangles).ToArray());
    }
}
