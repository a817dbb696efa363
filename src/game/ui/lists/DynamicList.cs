namespace GameFrame;

/// <summary>
/// A recycling (virtual) list: shows any length with the few rows that fit into its viewport. One that is scrolled out comes in
/// again at the other end with other data. It sits on the content of a scroll view, which hangs by its upper left corner.
/// </summary>
/// <remarks>First <see cref="InitRendererList"/>, once; then the provider's UpdateList whenever its data changed.</remarks>
public sealed partial class DynamicList : Component, INeedsRect, ILateFrame
{
    public enum Direction { Vertical = 0, Horizontal = 1 }

    /// <summary>Rows made beyond those that fit, so that none has to be made while it scrolls.</summary>
    const int ExtraLines = 2;

    // ---- set by the view

    public ScrollView? scrollView;

    /// <summary>What a row looks like.</summary>
    public Node? prefabItem;

    /// <summary>Of a cell; 0 is as large as the row's template.</summary>
    public Vector2 itemSize;
    public Vector2 SpacingSize;
    public Direction m_direction;

    /// <summary>Cells side by side: columns of a vertical list, rows of a horizontal one.</summary>
    public int RowOrColumnCount = 1;

    /// <summary>Further space before each line, from the first on.</summary>
    public float[] SpaceList = [];

    /// <summary>Can be pulled about even when everything fits.</summary>
    public bool keepScroll;

    /// <summary>Rows go back to the pool when the list goes.</summary>
    public bool Recycle = true;

    /// <summary>Every element has a row of its own all the time.</summary>
    public bool IsNormalList;

    readonly List<DynamicRenderItem> renderItems = [];
    IDynamicListProvider? provider;
    Func<DynamicRenderItem>? makeItem;

    /// <summary>Called after each row that got other data.</summary>
    public Action? OnNewItemRender { get; set; }

    /// <summary>First and last element in view; -1 when there is none.</summary>
    public int ShowMinIdx { get; private set; } = -1;
    public int ShowMaxIdx { get; private set; } = -1;

    bool IsInitialised => makeItem != null;
    int DataCount => provider?.GetListCount() ?? 0;

    // ---- the data

    /// <typeparam name="T">Drives a row.</typeparam>
    /// <typeparam name="D">A data element.</typeparam>
    public void InitRendererList<T, D>(DynamicListProvider<D> provider) where T : DynamicBaseItem, new()
    {
        this.provider = provider;
        provider._dynamicList = this;
        if (IsInitialised) return;
        if (itemSize == Vector2.Zero && prefabItem is RectNode template) itemSize = template.Size;
        SceneObjectPoolControl.I.CreatePool(prefabItem, 0);
        makeItem = () =>
        {
            var (item, present) = (new T(), (DynamicListProvider<D>)this.provider!);
            item.OnProvider(present);
            var render = present.CreateRenderItem();
            render.baseItem = item;
            return render;
        };
        LayOut(0);
    }

    /// <summary>Shows the present data, all of it anew.</summary>
    public void UpdateList<D>(DynamicListProvider<D> provider) => LayOutAnew();

    public void UpdateList()
    {
        if (IsNormalList) CLog.Error("普通列表模式只能使用UpdateList<>泛型方法");
        else LayOutAnew();
    }

    public void ForceRefreshDataProvider()
    {
        if (DataCount > 0) UpdateList();
    }

    /// <summary>Shows one element anew, if it is in view.</summary>
    public void UpdateItemData<D>(int index)
    {
        if (DataCount > 0) GetItem(index)?.Render();
    }

    /// <summary>Shows all that is in view anew.</summary>
    public void RefreshSoft()
    {
        foreach (var item in renderItems) item.Render();
    }

    // ---- the rows

    /// <summary>None for an element that is not in view.</summary>
    public DynamicRenderItem? GetItem(int index) => index < 0 ? null : shown.GetValueOrDefault(index);

    public void GetVisibleItems(List<BaseItem> into)
    {
        into.Clear();
        foreach (var item in renderItems)
            if (item.Index >= 0) into.Add(item.baseItem!);
    }

    public void SetSpaceList(float[] spaces) => SpaceList = spaces;
    public int GetSpaceListLength() => SpaceList.Length;

    // ---- hooks

    protected override void OnCreated()
    {
        if (prefabItem.Exists())
        {
            foreach (var child in Node.Children.ToArray())
                if (child.Name == prefabItem.Name) child.Active = false;
        }
        else CLog.Error("DynamicList组件prefabItem为空");
        scrollView?.Changed.Add(_ => Refresh());
    }

    public void LateFrame()
    {
        // The player's hand comes first.
        if (glide != null && scrollView.Exists() && scrollView.Velocity != Vector2.Zero) glide.Stop();
        if (needsRefresh) Refresh();
    }

    protected override void OnDestroyed() => Dispose();

    public void Dispose()
    {
        foreach (var item in renderItems)
            if (item.Index >= 0) Guard(item.OnHidden);
        for (var i = renderItems.Count - 1; i >= 0; i--)
        {
            Guard(renderItems[i].baseItem!.Dispose);
            if (Recycle) SceneObjectPoolControl.I.Recycle(renderItems[i].itemObject);
        }
        renderItems.Clear();
        shown.Clear();
        provider = null;
    }

    /// <summary>One row that fails must not keep the others from their end.</summary>
    void Guard(Action step)
    {
        try { step(); }
        catch (Exception error) { Engine.Failures.Report(error, $"{step.Method.Name} of a row of {this}"); }
    }
}
