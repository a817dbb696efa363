using System.Runtime.InteropServices;

namespace Awning;

/// <summary>A corner as the graphics card reads it, 32 bytes. The place is in the space of the command's camera.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct DrawVertex
{
    public Vector3 Position;
    public uint Color;
    public Vector2 Uv;

    /// <summary>For shaders that need more: second picture coordinates, or a distance and a softness.</summary>
    public Vector2 Extra;
}

/// <summary>How a command reads and writes the mask bits.</summary>
public enum MaskUse
{
    /// <summary>No test.</summary>
    None,

    /// <summary>Draws where the bits equal the value.</summary>
    Inside,

    /// <summary>Draws where they don't: an overlay with a hole.</summary>
    Outside,

    /// <summary>Draws a mask itself: inside the masks above, and adds its own bit.</summary>
    Write,

    /// <summary>Takes the mask's own bit back after everything below it.</summary>
    Erase,
}

/// <summary>One draw: a run of triangles, or one model, with all it needs.</summary>
public struct DrawCommand
{
    public int FirstIndex, IndexCount;
    public Texture? Texture;
    public Material? Material;

    /// <summary>Index into <see cref="DrawList.Cameras"/>.</summary>
    public int Camera;

    /// <summary>Cut to this part of the screen, in game pixels.</summary>
    public Box? Clip;
    public MaskUse Mask;
    public byte MaskValue;

    /// <summary>Set for a model; then there are no triangles of the list.</summary>
    public Mesh? Model;
    public Matrix4x4 ModelToWorld;

    /// <summary>Depth is tested among neighbours of one group only; 0 is without depth.</summary>
    public int DepthGroup;
}

/// <summary>A view into the scene: where it looks from, and which part of the screen it fills.</summary>
public readonly record struct DrawCamera(Matrix4x4 View, Matrix4x4 Projection, Color? Background);

/// <summary>
/// Everything of one picture in drawing order, built before any graphics call, so that tests can read it.
/// Its lists are kept from frame to frame.
/// </summary>
public sealed class DrawList
{
    readonly List<DrawVertex> vertices = [];
    readonly List<int> indices = [];
    readonly List<DrawCommand> commands = [];
    readonly List<DrawCamera> cameras = [];

    public ReadOnlySpan<DrawVertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);
    public ReadOnlySpan<DrawCommand> Commands => CollectionsMarshal.AsSpan(commands);
    public ReadOnlySpan<DrawCamera> Cameras => CollectionsMarshal.AsSpan(cameras);

    /// <summary>Grows when the content was built anew. Unchanged: what was uploaded last is still right.</summary>
    public int Version { get; private set; }

    internal void Clear()
    {
        vertices.Clear();
        indices.Clear();
        commands.Clear();
        cameras.Clear();
        Version++;
    }

    internal int Add(DrawCamera camera)
    {
        cameras.Add(camera);
        return cameras.Count - 1;
    }

    internal int Add(in DrawVertex vertex)
    {
        vertices.Add(vertex);
        return vertices.Count - 1;
    }

    internal void AddIndex(int index) => indices.Add(index);

    /// <summary>Joins the last command when nothing but the triangles differs.</summary>
    internal void Add(in DrawCommand next)
    {
        if (commands.Count > 0 && next.Model == null)
        {
            ref var last = ref CollectionsMarshal.AsSpan(commands)[^1];
            if (last.Model == null && last.Texture == next.Texture && last.Material == next.Material && last.Camera == next.Camera && last.Clip == next.Clip
                && last.Mask == next.Mask && last.MaskValue == next.MaskValue && last.DepthGroup == next.DepthGroup
                && last.FirstIndex + last.IndexCount == next.FirstIndex && next.Mask is not (MaskUse.Write or MaskUse.Erase))
            {
                last.IndexCount += next.IndexCount;
                return;
            }
        }
        commands.Add(next);
    }
}
