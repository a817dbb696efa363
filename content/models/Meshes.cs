using System.Collections.Concurrent;

namespace Varnlake.Content;

/// <summary>The meshes of models. Making one takes half a second, so it is kept until the model changes.</summary>
static class Meshes
{
    static readonly ConcurrentDictionary<ModelEntry, Lazy<Mesh>> Known = new();

    static readonly ConcurrentDictionary<(ModelEntry Model, float Distance), Lazy<Mesh>> Moved = new();

    public static Mesh Of(ModelEntry model) => Known.GetOrAdd(model, static m => new Lazy<Mesh>(() =>
    {
        var (vertices, triangles) = MeshFile.Read(BuildCache.Bytes(() => MeshFile.Write(m.Build())));
        return new Mesh(m.Name, vertices, triangles);
    })).Value;

    /// <summary>
    /// The same shape with its origin so far in front of it. Things in the scene lie over each other as their origins do, and a
    /// roof has to lie over what stands below it.
    /// </summary>
    public static Mesh Before(ModelEntry model, float distance) =>
        Moved.GetOrAdd((model, distance), static key => new Lazy<Mesh>(() => Move(Of(key.Model), key.Distance))).Value;

    static Mesh Move(Mesh mesh, float distance)
    {
        var vertices = mesh.Vertices.ToArray();
        for (var i = 0; i < vertices.Length; i++) vertices[i].Position.Z += distance;
        return new Mesh(mesh.Name, vertices, mesh.Triangles.ToArray());
    }
}
