using Varnlake.Content.Modelling;
using System.Collections.Concurrent;

namespace Varnlake.Content;

/// <summary>The meshes of models. Making one takes half a second, so it is kept until the model changes.</summary>
static class Meshes
{
    static readonly ConcurrentDictionary<ModelEntry, Lazy<Mesh>> Known = new();

    public static Mesh Of(ModelEntry model) => Known.GetOrAdd(model, static m => new Lazy<Mesh>(() =>
    {
        var (vertices, triangles) = MeshFile.Read(Kept.Bytes(() => MeshFile.Write(m.Build())));
        return new Mesh(m.Name, vertices, triangles);
    })).Value;
}
