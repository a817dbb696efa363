namespace Awning;

/// <summary>
/// Children in cells of one size, row by row from the upper left. A last row that isn't full is aligned by itself.
/// </summary>
public sealed class Grid : LayoutGroup
{
    [Saved] Vector2 cell = new(100), spacing;
    [Saved] int columns;

    public Vector2 Cell { get => cell; set { cell = value; Changed(); } }
    public Vector2 Spacing { get => spacing; set { spacing = value; Changed(); } }

    /// <summary>0 is as many as fit.</summary>
    public int Columns { get => columns; set { columns = value; Changed(); } }

    int ColumnsNow
    {
        get
        {
            if (columns > 0) return columns;
            var room = Rect.Width - Padding.Left - Padding.Right;
            // A hair of tolerance: three cells fit into exactly three cells' room.
            return Math.Max(1, (int)((room + spacing.X + 0.01f) / MathF.Max(1, cell.X + spacing.X)));
        }
    }

    private protected override float SizeOf(RectNode child, int axis) => cell[axis];

    private protected override float Content(List<RectNode> children, int axis)
    {
        var inRow = ColumnsNow;
        var count = axis == 0 ? Math.Min(inRow, children.Count) : (children.Count + inRow - 1) / inRow;
        return Length(count, axis);
    }

    private protected override void Place(List<RectNode> children, int axis, float room)
    {
        var inRow = ColumnsNow;
        for (var i = 0; i < children.Count; i++)
        {
            var (row, column) = (i / inRow, i % inRow);
            var used = axis == 0 ? Length(Math.Min(inRow, children.Count - row * inRow), 0) : Content(children, 1);
            var from = (room - used) * Before(axis) + (axis == 0 ? column : row) * (cell[axis] + spacing[axis]);
            Put(children[i], axis, from, cell[axis]);
        }
    }

    float Length(int count, int axis) => count * (cell[axis] + spacing[axis]) - spacing[axis];

    private protected override void AddState(ref HashCode state)
    {
        state.Add(cell);
        state.Add(spacing);
        state.Add(ColumnsNow);
    }
}
