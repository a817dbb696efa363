using System.Runtime.InteropServices;

namespace Awning;

/// <summary>A corner as the graphics card reads it, 32 bytes. It stands in the world; the command's camera looks at it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct DrawVertex
{
    public Vector3 Position;
    public uint Color;
    public Vector2 Uv;

    /// <summary>For shaders that need more: second picture coordinates, or a distance and a softness.</summary>
    public Vector2 Extra;

    internal readonly bool LooksLike(in DrawVertex o) => Color == o.Color && Uv == o.Uv && Extra == o.Extra;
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

    /// <summary>Sets the mask's own bit where its picture is solid, inside the masks above. Nothing is seen of it.</summary>
    Write,

    /// <summary>Takes that bit back: the same triangles again.</summary>
    Erase,
}

/// <summary>
/// A branch that fades does so as one sheet: what lies below it is kept, and then comes back over it. With the whole picture it is the
/// same, over several frames.
/// </summary>
public enum SheetUse
{
    None,

    /// <summary>Before the branch is drawn, fully there: keeps the picture so far.</summary>
    Keep,

    /// <summary>After it: the kept picture, as strong as the branch has <see cref="DrawCommand.Faded"/>.</summary>
    Return,

    /// <summary>Keeps the picture for the frames to come.</summary>
    KeepAll,

    /// <summary>That picture, as strong as the new one is still faded.</summary>
    ReturnAll,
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

    /// <summary>
    /// Bits of all masks it lies in, 2^depth - 1. For a mask that is written or erased its own is the highest of them.
    /// </summary>
    public byte MaskValue;

    /// <summary>Without triangles: all of the clip.</summary>
    public SheetUse Sheet;

    /// <summary>Set for a model; then there are no triangles of the list.</summary>
    public Mesh? Model;
    public Matrix4x4 ModelToWorld;

    /// <summary>How far a model or a sheet has faded away with the branch it stands in: 0 is fully there, 1 gone.</summary>
    public float Faded;

    /// <summary>What the renderer keeps of a model from frame to frame. None: it counts as resting.</summary>
    internal ModelMemory? Memory;

    /// <summary>Drawn around a model in this color; clear is none.</summary>
    public Color Outline;

    /// <summary>
    /// Neighbors of one group lie behind each other as their <see cref="Depth"/> says.
    /// 0 is without depth: the order of the list counts.
    /// </summary>
    public int DepthGroup;

    /// <summary>How far from the camera it stands, along its axis. What hangs on something else never stands behind it.</summary>
    public float Depth;

    /// <summary>Of all that it refers to, as they were when it came into the list.</summary>
    int versions;

    /// <summary>Seen through the same camera, clip and masks.</summary>
    internal readonly bool IsCutLike(in DrawCommand o) =>
        Camera == o.Camera && Clip == o.Clip && Mask == o.Mask && MaskValue == o.MaskValue && Sheet == o.Sheet;

    /// <summary>Versions only grow, so their sum tells any change.</summary>
    internal void NoteVersions() => versions = (Texture?.Version ?? 0) + (Material?.Version ?? 0) + (Model?.Version ?? 0);

    /// <summary>The same draw call, as long as the corners are the same too.</summary>
    internal readonly bool IsSame(in DrawCommand o) =>
        FirstIndex == o.FirstIndex && IndexCount == o.IndexCount && Texture == o.Texture && Material == o.Material
        && Model == o.Model && versions == o.versions && IsCutLike(o) && ModelToWorld == o.ModelToWorld && Faded == o.Faded
        && Memory == o.Memory && Outline == o.Outline && DepthGroup == o.DepthGroup && Depth == o.Depth;
}

/// <summary>
/// A view into the scene that fills the screen.
/// Left-handed, depth 0 to 1 from near to far; a background clears what was drawn before.
/// </summary>
public readonly record struct DrawCamera(Matrix4x4 View, Matrix4x4 Projection, Color? Background);

/// <summary>A picture or a color that goes on beside the game. It reaches over the full width of the window.</summary>
/// <param name="Texture">None is plain white.</param>
/// <param name="Version">Of that texture.</param>
/// <param name="Color">It is seen in.</param>
/// <param name="Place">In game pixels.</param>
public readonly record struct DrawBeside(Texture? Texture, int Version, Color Color, Box Place);

/// <summary>
/// Everything of one picture in drawing order, built before any graphics call, so that tests can read it.
/// Its lists are kept from frame to frame.
/// </summary>
public sealed class DrawList
{
    const double Far = 1;

    List<DrawVertex> vertices = [], verticesBefore = [];
    List<int> indices = [], indicesBefore = [];
    List<DrawCommand> commands = [], commandsBefore = [];
    List<DrawCamera> cameras = [], camerasBefore = [];
    List<DrawBeside> beside = [], besideBefore = [];

    public ReadOnlySpan<DrawVertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);
    public ReadOnlySpan<DrawCommand> Commands => CollectionsMarshal.AsSpan(commands);
    public ReadOnlySpan<DrawCamera> Cameras => CollectionsMarshal.AsSpan(cameras);

    /// <summary>What is seen beside the game, back to front.</summary>
    public ReadOnlySpan<DrawBeside> Beside => CollectionsMarshal.AsSpan(beside);

    /// <summary>Grows when the picture changes. Unchanged: what was uploaded last is still right.</summary>
    public int Version { get; private set; }

    /// <summary>
    /// How far the corners that move most have gone so far, in units of the screen's height, added up over all pictures. Any other
    /// change counts as a long way.
    /// </summary>
    internal double Way { get; private set; }

    internal void Clear()
    {
        (vertices, verticesBefore) = (verticesBefore, vertices);
        (indices, indicesBefore) = (indicesBefore, indices);
        (commands, commandsBefore) = (commandsBefore, commands);
        (cameras, camerasBefore) = (camerasBefore, cameras);
        (beside, besideBefore) = (besideBefore, beside);
        vertices.Clear();
        indices.Clear();
        commands.Clear();
        cameras.Clear();
        beside.Clear();
        Version++;
    }

    /// <summary>
    /// After the last part. What moved may have been hidden, faded away or outside the screen: then this is still the picture
    /// from before, and nobody needs to draw it again.
    /// </summary>
    internal void Complete()
    {
        if (!HasSameCommands()) Way += Far;
        else if (IsSameAsBefore()) Version--;
        else Way += WayOfCorners();
        // Nothing that is gone from the picture is held on to.
        commandsBefore.Clear();
    }

    bool HasSameCommands()
    {
        var before = CollectionsMarshal.AsSpan(commandsBefore);
        if (before.Length != commands.Count || !Cameras.SequenceEqual(CollectionsMarshal.AsSpan(camerasBefore))) return false;
        if (!Beside.SequenceEqual(CollectionsMarshal.AsSpan(besideBefore))) return false;
        for (var i = 0; i < before.Length; i++)
            if (!before[i].IsSame(Commands[i])) return false;
        return Indices.SequenceEqual(CollectionsMarshal.AsSpan(indicesBefore)) && vertices.Count == verticesBefore.Count;
    }

    bool IsSameAsBefore() =>
        MemoryMarshal.AsBytes(Vertices).SequenceEqual(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(verticesBefore)));

    double WayOfCorners()
    {
        var now = Vertices;
        var before = CollectionsMarshal.AsSpan(verticesBefore);
        var most = 0f;
        foreach (ref readonly var command in Commands)
        {
            var lens = cameras[command.Camera].Projection;
            foreach (var i in Indices.Slice(command.FirstIndex, command.IndexCount))
            {
                var looksSame = now[i].LooksLike(before[i]);
                if (looksSame && now[i].Position == before[i].Position) continue;
                // How large something is seen from afar isn't worth finding out, nor whether another color would be noticed.
                if (!looksSame || lens.M34 != 0) return Far;
                most = MathF.Max(most, Vector3.Distance(now[i].Position, before[i].Position) * lens.M22 / 2);
            }
        }
        return most;
    }

    internal int Add(DrawCamera camera)
    {
        cameras.Add(camera);
        return cameras.Count - 1;
    }

    /// <summary>What it hides from top to bottom is left out.</summary>
    internal void Add(in DrawBeside next, float height)
    {
        if (next.Color.A >= 1 && next.Place.Min.Y <= 0 && next.Place.Max.Y >= height) beside.Clear();
        beside.Add(next);
    }

    internal int Add(in DrawVertex vertex)
    {
        vertices.Add(vertex);
        return vertices.Count - 1;
    }

    internal void AddIndex(int index) => indices.Add(index);

    /// <summary>Room for so many more corners, to be filled at once; later calls make it invalid.</summary>
    internal Span<DrawVertex> TakeVertices(int count) => Take(vertices, count);
    internal Span<int> TakeIndices(int count) => Take(indices, count);

    static Span<T> Take<T>(List<T> list, int count)
    {
        var from = list.Count;
        CollectionsMarshal.SetCount(list, from + count);
        return CollectionsMarshal.AsSpan(list)[from..];
    }

    /// <summary>Of one that is in the list already.</summary>
    internal void Confine(int command, Box clip) => CollectionsMarshal.AsSpan(commands)[command].Clip = clip;

    /// <summary>Joins the last command when nothing but the triangles differs.</summary>
    internal void Add(in DrawCommand next)
    {
        if (commands.Count > 0 && next.Model == null)
        {
            ref var last = ref CollectionsMarshal.AsSpan(commands)[^1];
            if (last.Model == null && last.Texture == next.Texture && last.Material == next.Material && last.IsCutLike(next)
                && last.DepthGroup == next.DepthGroup && last.Depth == next.Depth
                && last.FirstIndex + last.IndexCount == next.FirstIndex && next.Mask is not (MaskUse.Write or MaskUse.Erase))
            {
                last.IndexCount += next.IndexCount;
                return;
            }
        }
        commands.Add(next);
        CollectionsMarshal.AsSpan(commands)[^1].NoteVersions();
    }
}
