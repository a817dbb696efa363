namespace GameFrame;

// Where the cells lie. Lines follow each other along the list: the rows of a vertical one, the columns of a horizontal one.
public sealed partial class DynamicList
{
    // Sums of the further spaces, so that the place of a line costs nothing to know.
    float[] spaceSums = [];

    RectNode Viewport => (RectNode)Node.Parent!;
    int Axis => m_direction == Direction.Vertical ? 1 : 0;
    int PerLine => Math.Max(1, RowOrColumnCount);
    float LineStep => MathF.Max(1, itemSize[Axis] + SpacingSize[Axis]);

    /// <summary>How far the content is scrolled from its beginning.</summary>
    float Scrolled => m_direction == Direction.Vertical ? Rect.Anchored.Y : -Rect.Anchored.X;

    int LinesOf(int count) => (count + PerLine - 1) / PerLine;
    float LengthOf(int count) => LineStart(LinesOf(count));
    float LineStart(int line) => LineStep * line + (spaceSums.Length == 0 ? 0 : spaceSums[Math.Min(line, spaceSums.Length - 1)]);

    /// <summary>A cell in the content, from its upper left corner.</summary>
    Box CellOf(int index)
    {
        var (line, place) = Math.DivRem(index, PerLine);
        var corner = m_direction == Direction.Vertical
            ? new Vector2((itemSize.X + SpacingSize.X) * place, -LineStart(line))
            : new Vector2(LineStart(line), -(itemSize.Y + SpacingSize.Y) * place);
        return Box.At(corner.X, corner.Y - itemSize.Y, itemSize.X, itemSize.Y);
    }

    void SumSpaces()
    {
        if (spaceSums.Length != SpaceList.Length) spaceSums = new float[SpaceList.Length];
        var sum = 0f;
        for (var i = 0; i < SpaceList.Length; i++) spaceSums[i] = sum += SpaceList[i];
    }

    /// <summary>The first line that reaches beyond this distance from the beginning.</summary>
    int FirstLineAfter(float distance)
    {
        var (low, high) = (0, LinesOf(cellCount));
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (LineStart(middle) + itemSize[Axis] > distance) high = middle;
            else low = middle + 1;
        }
        return low;
    }
}
