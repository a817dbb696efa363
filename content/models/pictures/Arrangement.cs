using System.Runtime.InteropServices;

namespace Varnlake.Content.Modelling;

/// <summary>Several meshes put together as one, for pictures of more than one thing.</summary>
public static class Arrangement
{
    /// <param name="meshes">Each with the turn and place it gets; sizes may change evenly only.</param>
    public static Mesh Join(string name, params IEnumerable<(Mesh Mesh, Matrix4x4 Place)> meshes)
    {
        var vertices = new List<ModelVertex>();
        var triangles = new List<int>();
        foreach (var (mesh, place) in meshes)
        {
            var first = vertices.Count;
            foreach (var corner in mesh.Triangles) triangles.Add(first + corner);
            vertices.AddRange(mesh.Vertices);
            foreach (ref var v in CollectionsMarshal.AsSpan(vertices)[first..])
            {
                v.Position = Vector3.Transform(v.Position, place);
                var normal = Vector3.Normalize(Vector3.TransformNormal(new(v.NormalX, v.NormalY, v.NormalZ), place)) * 127;
                v.NormalX = (sbyte)MathF.Round(normal.X);
                v.NormalY = (sbyte)MathF.Round(normal.Y);
                v.NormalZ = (sbyte)MathF.Round(normal.Z);
            }
        }
        return new Mesh(name, [.. vertices], [.. triangles]);
    }
}
