namespace Awning;

// Mask bits are written when the first thing inside comes up and taken back when something outside follows.
public sealed partial class Painter
{
    readonly Dictionary<int, DrawCommand> shapes = [];
    readonly List<int> open = [];

    /// <summary>Has exactly the bits of this mask and those above it set; tells their value.</summary>
    byte Open(int mask)
    {
        while (open.Count > 0 && !IsWithin(mask, open[^1])) Close();
        Write(mask);
        return ValueOf(mask);
    }

    void CloseAll()
    {
        while (open.Count > 0) Close();
    }

    void Close()
    {
        list.Add(shapes[open[^1]] with { Mask = MaskUse.Erase });
        open.RemoveAt(open.Count - 1);
    }

    void Write(int mask)
    {
        if (mask < 0 || open.Contains(mask)) return;
        Write(order.Masks[mask].Above);
        if (!shapes.TryGetValue(mask, out var shape)) shapes[mask] = shape = ShapeOf(mask);
        list.Add(shape);
        open.Add(mask);
    }

    DrawCommand ShapeOf(int mask)
    {
        var (graphic, _, _, eye) = order.Masks[mask];
        var first = (Vertex: list.Vertices.Length, Index: list.Indices.Length);
        if (graphic.HasPicture)
        {
            Place(graphic.Mesh, graphic.Node.WorldNow, 1);
            AddTriangles(graphic.Mesh, first.Vertex);
        }
        return new DrawCommand
        {
            FirstIndex = first.Index,
            IndexCount = list.Indices.Length - first.Index,
            Texture = graphic.Texture,
            Camera = eye,
            Mask = MaskUse.Write,
            MaskValue = ValueOf(mask),
        };
    }

    byte ValueOf(int mask) => (byte)((1 << order.Masks[mask].Depth) - 1);

    bool IsWithin(int mask, int outer)
    {
        while (mask >= 0 && mask != outer) mask = order.Masks[mask].Above;
        return mask == outer;
    }
}
