using System.Runtime.InteropServices;

namespace Awning;

/// <summary>A corner of an interface picture or letter, in the space of its rectangle.</summary>
public struct UiVertex
{
    public Vector3 Position;

    /// <summary>Four bytes, red lowest; see <see cref="Color.Packed"/>.</summary>
    public uint Color;
    public Vector2 Uv0;
}

/// <summary>The corners and triangles of one graphic. Kept from frame to frame and filled again when something changed.</summary>
public sealed class UiMesh
{
    readonly List<UiVertex> vertices = [];
    readonly List<int> triangles = [];

    public int Count => vertices.Count;
    public Span<UiVertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<int> Triangles => CollectionsMarshal.AsSpan(triangles);

    /// <summary>The flat area it covers in its own space.</summary>
    internal Box Bounds { get; private set; }

    public void Clear()
    {
        vertices.Clear();
        triangles.Clear();
    }

    internal void Measure()
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var v in Vertices)
        {
            min = Vector3.Min(min, v.Position);
            max = Vector3.Max(max, v.Position);
        }
        Bounds = Count == 0 ? default : new Box(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
    }

    public void Add(in UiVertex vertex) => vertices.Add(vertex);

    public void AddTriangle(int a, int b, int c)
    {
        triangles.Add(a);
        triangles.Add(b);
        triangles.Add(c);
    }

    /// <summary>Four corners: upper left, upper right, lower right, lower left.</summary>
    public void AddQuad(Box place, Box uv, uint color)
    {
        var first = vertices.Count;
        Add(Corner(place.Min.X, place.Max.Y, uv.Min.X, uv.Max.Y, color));
        Add(Corner(place.Max.X, place.Max.Y, uv.Max.X, uv.Max.Y, color));
        Add(Corner(place.Max.X, place.Min.Y, uv.Max.X, uv.Min.Y, color));
        Add(Corner(place.Min.X, place.Min.Y, uv.Min.X, uv.Min.Y, color));
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    internal static UiVertex Corner(float x, float y, float u, float v, uint color) => new()
    {
        Position = new Vector3(x, y, 0),
        Color = color,
        Uv0 = new Vector2(u, v),
    };

    /// <summary>Takes in another mesh, drawn before everything that is here.</summary>
    public void PutBelow(UiMesh other)
    {
        var first = vertices.Count;
        vertices.AddRange(other.Vertices);
        triangles.InsertRange(0, other.triangles);
        foreach (ref var index in CollectionsMarshal.AsSpan(triangles)[..other.triangles.Count]) index += first;
    }

    /// <summary>The corners triangle by triangle: six for each quad.</summary>
    public void CopyStream(List<UiVertex> into)
    {
        foreach (var index in triangles) into.Add(vertices[index]);
    }

    /// <summary>Replaces everything by a stream of triangles.</summary>
    public void SetStream(List<UiVertex> stream)
    {
        Clear();
        for (var i = 0; i < stream.Count; i++)
        {
            vertices.Add(stream[i]);
            triangles.Add(i);
        }
    }
}

/// <summary>A component that changes the mesh of the graphic beside it, in component order, at each rebuild.</summary>
public interface IMeshModifier
{
    void Modify(UiMesh mesh);
}

/// <summary>
/// A modifier that moves corners and leaves colors alone.
/// It also gets what lies around the picture: outlines and shadows of letters.
/// </summary>
public interface IMeshShaper : IMeshModifier;

/// <summary>
/// A component that gives the graphic beside it another material. It calls <see cref="Graphic.Changed"/> when its choice changes.
/// </summary>
public interface IMaterialModifier
{
    Material? Modify(Material? material);
}
