namespace GameFrame;

// Which rows show which elements.
public sealed partial class DynamicList
{
    readonly Dictionary<int, DynamicRenderItem> shown = [];
    Vector2 viewSize;
    int cellCount;
    bool needsRefresh;

    void LayOutAnew()
    {
        if (!IsInitialised) return;
        LayOut(DataCount);
        foreach (var item in renderItems) item.Index = -1;
        shown.Clear();
    }

    /// <summary>Makes room for so many elements, and the rows that are going to be needed.</summary>
    void LayOut(int count)
    {
        needsRefresh = true;
        cellCount = count;
        SumSpaces();
        viewSize = Viewport.Size;
        var (length, room) = (LengthOf(count), viewSize[Axis]);
        Rect.Size = m_direction == Direction.Vertical ? Rect.Size with { Y = length } : Rect.Size with { X = length };
        // Scrolled beyond its end, a list that got shorter would be out of sight.
        MoveTo(Scrolled);
        if (scrollView.Exists())
        {
            var canScroll = keepScroll || length > room;
            (scrollView.Horizontal, scrollView.Vertical) = (canScroll && Axis == 0, canScroll && Axis == 1);
        }
        var lines = (int)MathF.Ceiling(room / LineStep) + ExtraLines;
        var needed = IsNormalList ? count : Math.Min(count, lines * PerLine);
        while (renderItems.Count < needed) AddItem();
    }

    void AddItem()
    {
        var item = makeItem!();
        var row = (RectNode)SceneObjectPoolControl.I.Spawn(prefabItem!, Node);
        row.Anchor = new Vector2(0, 1);
        row.Pivot = m_direction == Direction.Vertical ? Vector2.Zero : Vector2.One;
        item.itemObject = row;
        item.baseItem!.InstantiateNoNewItem(row);
        row.Active = false;
        renderItems.Add(item);
    }

    /// <summary>Rows whose element has left the viewport take those that have come in. The others stay as they are.</summary>
    void Refresh()
    {
        if (!IsInitialised || !IsAttached) return;
        if (viewSize != Viewport.Size) LayOut(cellCount);
        needsRefresh = false;
        var (first, end) = VisibleRange();
        (ShowMinIdx, ShowMaxIdx) = (-1, -1);
        foreach (var item in renderItems)
            if (item.Index >= 0 && !IsVisible(item.Index, first, end)) Free(item);
        var free = 0;
        for (var index = first; index < end; index++)
        {
            if (!IsVisible(index, first, end)) continue;
            if (ShowMinIdx < 0) ShowMinIdx = index;
            ShowMaxIdx = index;
            if (!shown.ContainsKey(index)) Show(index, ref free);
        }
        foreach (var item in renderItems)
            if (item.Index < 0) item.itemObject!.Active = false;
    }

    void Show(int index, ref int free)
    {
        while (free < renderItems.Count && renderItems[free].Index >= 0) free++;
        if (free == renderItems.Count) AddItem();
        var item = renderItems[free];
        item.Index = index;
        shown.Add(index, item);
        var cell = CellOf(index);
        item.itemObject!.Active = true;
        item.itemObject.Anchored3D = new Vector3(m_direction == Direction.Vertical ? cell.Min : cell.Max, 0);
        try
        {
            item.Render();
            OnNewItemRender?.Invoke();
        }
        // The other rows have to come all the same.
        catch (Exception error) { Engine.Failures.Report(error, $"row {index} of {this}"); }
    }

    void Free(DynamicRenderItem item)
    {
        shown.Remove(item.Index);
        item.Index = -1;
    }

    /// <summary>From the first element to before the last whose lines lie in the viewport.</summary>
    (int First, int End) VisibleRange()
    {
        var count = Math.Min(cellCount, DataCount);
        if (IsNormalList) return (0, count);
        var last = FirstLineAfter(Scrolled);
        var first = last * PerLine;
        while (last * PerLine < count && LineStart(last) < Scrolled + viewSize[Axis]) last++;
        return (first, Math.Min(count, last * PerLine));
    }

    /// <summary>Across the list, cells may lie outside, too.</summary>
    bool IsVisible(int index, int first, int end)
    {
        if (index < first || index >= end) return false;
        if (IsNormalList) return true;
        var cell = CellOf(index);
        return m_direction == Direction.Vertical ? cell.Min.X < viewSize.X : -cell.Max.Y < viewSize.Y;
    }
}
