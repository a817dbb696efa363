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
        public Box Box;
    }

    struct Batch
    {
        public DrawCommand Command;
        public int Mask, First, Last;
        public Box Box;
    }

    /// <summary>How far back a piece looks for its like.</summary>
    const int Reach = 64;

    readonly List<Piece> pieces = [];
    readonly List<Batch> batches = [];

    void Add(in Piece piece, in DrawCommand command)
    {
        pieces.Add(piece);
        var index = pieces.Count - 1;
        var at = FindBatch(command, piece.Box);
        if (at < 0)
        {
            Start(command, piece.Box);
            CollectionsMarshal.AsSpan(batches)[^1].First = CollectionsMarshal.AsSpan(batches)[^1].Last = index;
            return;
        }
        ref var batch = ref CollectionsMarshal.AsSpan(batches)[at];
        CollectionsMarshal.AsSpan(pieces)[batch.Last].Next = index;
        batch.Last = index;
        batch.Box = new Box(Vector2.Min(batch.Box.Min, piece.Box.Min), Vector2.Max(batch.Box.Max, piece.Box.Max));
    }

    void Start(in DrawCommand command, Box box) => batches.Add(new Batch { Command = command, Mask = item.Mask, First = -1, Last = -1, Box = box });

    /// <summary>The last batch of its kind with nothing over it that this piece would have to cover.</summary>
    int FindBatch(in DrawCommand command, Box box)
    {
        var all = CollectionsMarshal.AsSpan(batches);
        for (var i = all.Length - 1; i >= 0 && i >= all.Length - Reach; i--)
        {
            ref readonly var batch = ref all[i];
            if (batch.Mask == item.Mask && IsAlike(batch.Command, command)) return i;
            if (batch.Box.Overlaps(box) && Covers(batch, box)) return -1;
        }
        return -1;
    }

    static bool IsAlike(in DrawCommand a, in DrawCommand b) =>
        a.Texture == b.Texture && a.Material == b.Material && a.Model == null && a.Mask == b.Mask && a.DepthGroup == b.DepthGroup && a.Depth == b.Depth && a.Clip == b.Clip;

    bool Covers(in Batch batch, Box box)
    {
        if (batch.First < 0) return true;
        var all = CollectionsMarshal.AsSpan(pieces);
        for (var i = batch.First; i >= 0; i = all[i].Next)
            if (all[i].Box.Overlaps(box)) return true;
        return false;
    }

    /// <summary>Writes the collected batches of a camera to the list.</summary>
    void Flush()
    {
        foreach (ref readonly var batch in CollectionsMarshal.AsSpan(batches))
        {
            var command = batch.Command;
            if (batch.Mask >= 0) command.MaskValue = Open(batch.Mask);
            command.FirstIndex = list.Indices.Length;
            for (var i = batch.First; i >= 0; i = pieces[i].Next) AddTriangles(pieces[i].Mesh, pieces[i].FirstVertex);
            command.IndexCount = list.Indices.Length - command.FirstIndex;
            list.Add(command);
        }
        CloseAll();
        batches.Clear();
        pieces.Clear();
    }

    void AddTriangles(UiMesh mesh, int firstVertex)
    {
        var from = mesh.Triangles;
        var to = list.TakeIndices(from.Length);
        for (var i = 0; i < from.Length; i++) to[i] = from[i] + firstVertex;
    }
}
