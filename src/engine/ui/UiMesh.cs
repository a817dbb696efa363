using System.Runtime.InteropServices;

namespace Awning;

/// <summary>A corner of an interface picture or letter, in the space of its rectangle.</summary>
public struct UiVertex
{
    public Vector3 Position;
    public Vector3 Normal;
    public Vector4 Tangent;

    /// <summary>Four bytes, red lowest; see <see cref="Color.Packed"/>.</summary>
    public uint Color;
    public Vector2 Uv0, Uv1, Uv2, Uv3;
}

/// <summary>The corners and triangles of one graphic. Kept from frame to frame and filled again when something changed.</summary>
public sealed class UiMesh
{
    readonly List<UiVertex> vertices = [];
    readonly List<int> triangles = [];

    public int Count => vertices.Count;
    public Span<UiVertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<int> Triangles => CollectionsMarshal.AsSpan(triangles);

    public void Clear()
    {
        vertices.Clear();
        triangles.Clear();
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

    static UiVertex Corner(float x, float y, float u, float v, uint color) => new()
    {
        Position = new Vector3(x, y, 0), Normal = -Vector3.UnitZ, Tangent = new Vector4(1, 0, 0, -1), Color = color, Uv0 = new Vector2(u, v),
    };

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
