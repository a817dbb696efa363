using System.Runtime.InteropServices;

namespace Awning;

// Fewer draws: what needs the same picture is drawn together wherever nothing lies between.
public sealed partial class Painter
{
    /// <summary>One mesh, waiting in the batch it belongs to.</summary>
    struct Piece
    {
        public UiMesh Mesh;
        public int FirstVertex, Next;
    }

    /// <summary>All that has to be the same for two things to be drawn together.</summary>
    readonly record struct Look(
        Texture? Texture, Material? Material, int Clip, int Mask, bool IsOutside, int DepthGroup, float Depth);

    struct Batch
    {
        public Look Look;
        public int First, Last;
        public Mesh? Model;
        public Matrix4x4 ModelToWorld;
        public Color Outline;
        public float Faded;
        public ModelMemory? Memory;
    }

    /// <summary>How many batches back a piece looks for its like.</summary>
    const int Reach = 64;

    readonly List<Piece> pieces = [];
    readonly CoverGrid cover = new();
    Batch[] batches = new Batch[16];
    int batchCount;

    void Add(in Piece piece, Box box, in Look look)
    {
        var index = pieces.Count;
        pieces.Add(piece);
        var under = cover.TopUnder(box);
        var at = FindBatch(look, under);
        if (at < 0)
        {
            ref var fresh = ref Start(look, box);
            fresh.First = fresh.Last = index;
            return;
        }
        ref var batch = ref batches[at];
        CollectionsMarshal.AsSpan(pieces)[batch.Last].Next = index;
        batch.Last = index;
        Cover(box, at);
    }

    /// <summary>One that looks the same, with nothing later under the piece.</summary>
    int FindBatch(in Look look, int under)
    {
        for (var at = batchCount - 1; at >= Math.Max(under, batchCount - Reach) && at >= 0; at--)
            if (batches[at].Model == null && IsAlike(batches[at].Look, look)) return at;
        return -1;
    }

    ref Batch Start(in Look look, Box box)
    {
        if (batchCount == batches.Length) Array.Resize(ref batches, batchCount * 2);
        Cover(box, batchCount);
        ref var batch = ref batches[batchCount++];
        (batch.Look, batch.First, batch.Last, batch.Model) = (look, -1, -1, null);
        return ref batch;
    }

    // Written out: the record's own comparison asks a comparer for each field.
    static bool IsAlike(in Look a, in Look b) =>
        a.Texture == b.Texture && a.Material == b.Material && a.Clip == b.Clip && a.Mask == b.Mask && a.IsOutside == b.IsOutside
        && a.DepthGroup == b.DepthGroup && a.Depth == b.Depth;

    /// <summary>Writes the collected batches of a camera to the list.</summary>
    void Flush()
    {
        for (var i = 0; i < batchCount; i++) Write(batches[i]);
        CloseAll();
        // Nothing that was unloaded meanwhile is held on to.
        Array.Clear(batches, 0, batchCount);
        batchCount = 0;
        pieces.Clear();
        cover.Clear(engine.Screen.Size);
    }

    void Write(in Batch batch)
    {
        var look = batch.Look;
        var value = look.Mask < 0 ? (byte)0 : Open(look.Mask);
        var first = list.Indices.Length;
        for (var i = batch.First; i >= 0; i = pieces[i].Next) AddTriangles(pieces[i].Mesh, pieces[i].FirstVertex);
        list.Add(new DrawCommand
        {
            FirstIndex = first,
            IndexCount = list.Indices.Length - first,
            Texture = look.Texture,
            Material = look.Material,
            Camera = item.Eye,
            Clip = look.Clip < 0 ? null : clips[look.Clip],
            Mask = look.Mask < 0 ? MaskUse.None : look.IsOutside ? MaskUse.Outside : MaskUse.Inside,
            MaskValue = value,
            Model = batch.Model,
            ModelToWorld = batch.ModelToWorld,
            Faded = batch.Faded,
            Memory = batch.Memory,
            Outline = batch.Outline,
            DepthGroup = look.DepthGroup,
            Depth = look.Depth,
        });
    }

    void AddTriangles(UiMesh mesh, int firstVertex)
    {
        var from = mesh.Triangles;
        var to = list.TakeIndices(from.Length);
        for (var i = 0; i < from.Length; i++) to[i] = from[i] + firstVertex;
    }
}
