using System.Runtime.InteropServices;

namespace Awning;

/// <summary>One corner of a model, 24 bytes: where it is, what it is made of and how much light reaches it.</summary>
/// <remarks>
/// Color is the square root of the linear color, so that eight bits keep dark tones apart.
/// Light that never changes (occlusion, own shadow) is baked in; the rest is worked out per pixel.
/// </remarks>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct ModelVertex
{
    public Vector3 Position;
    public sbyte NormalX, NormalY, NormalZ;

    /// <summary>How much the material's picture covers it.</summary>
    public byte Clad;
    public byte Red, Green, Blue, Gloss;
    public byte Occlusion, Shadow, Warmth, Metal;
}

/// <summary>The triangles of a model. Replace the arrays as a whole: a mesh is uploaded once and kept.</summary>
public sealed class Mesh : Asset
{
    ModelVertex[] vertices;
    int[] triangles;

    public Mesh(string name, ModelVertex[] vertices, int[] triangles) : base(name)
    {
        this.vertices = vertices;
        this.triangles = triangles;
        Measure();
    }

    public ReadOnlySpan<ModelVertex> Vertices => vertices;

    /// <summary>The renderer's copy of it.</summary>
    internal object? OnCard;

    /// <summary>Three corners a triangle, clockwise as the viewer sees its front.</summary>
    public ReadOnlySpan<int> Triangles => triangles;

    public Vector3 Min { get; private set; }
    public Vector3 Max { get; private set; }

    /// <summary>All in one plane along the axes: a wall, a plate.</summary>
    public bool IsFlat => Max - Min is var size && MathF.Min(size.X, MathF.Min(size.Y, size.Z)) < 1e-4f;

    /// <summary>Grows with each change, so that a renderer knows when to upload again.</summary>
    public int Version { get; private set; } = 1;

    public void Replace(ModelVertex[] newVertices, int[] newTriangles)
    {
        vertices = newVertices;
        triangles = newTriangles;
        Version++;
        if (Engine.IsRunning) Engine.Current.VisualVersion++;
        Measure();
    }

    void Measure()
    {
        if (vertices.Length == 0)
        {
            Min = Max = Vector3.Zero;
            return;
        }
        Min = new Vector3(float.MaxValue);
        Max = new Vector3(float.MinValue);
        foreach (ref readonly var v in vertices.AsSpan())
        {
            Min = Vector3.Min(Min, v.Position);
            Max = Vector3.Max(Max, v.Position);
        }
    }
}
