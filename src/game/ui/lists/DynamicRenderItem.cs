namespace GameFrame;

/// <summary>A row of a recycling list, and the element that it shows now.</summary>
public class DynamicRenderItem
{
    DynamicBaseItem? item;

    public IDynamicListProvider? dynamicListProvider { get; init; }
    public RectNode? itemObject { get; internal set; }

    /// <summary>Of its element; -1 while the row is free.</summary>
    public int Index { get; internal set; } = -1;

    /// <summary>What fills the row.</summary>
    public DynamicBaseItem? baseItem
    {
        get => item;
        internal set
        {
            item = value;
            OnBaseItemSet();
        }
    }

    protected virtual void OnBaseItemSet() { }

    public virtual void Render()
    {
        if (Index >= 0) item!.OnRenderer(Index);
    }

    /// <summary>The list goes while the row is in view.</summary>
    public void OnHidden() => (item as IDynamicHidden)?.OnHidden();
}

/// <summary>Fills a row of a recycling list with one element after the other.</summary>
public abstract class DynamicBaseItem : BaseItem
{
    /// <summary>Where its elements come from. Once, before there is a view.</summary>
    public virtual void OnProvider(IDynamicListProvider provider) { }

    /// <summary>The row shows this element from now on.</summary>
    public abstract void OnRenderer(int index);

    /// <summary>Leaves the object to the list, which gives it back to the pool.</summary>
    public override void Dispose()
    {
        viewObject = null;
        base.Dispose();
    }
}

/// <summary>For rows that want to know when the list takes them away.</summary>
public interface IDynamicHidden
{
    void OnHidden();
}

/// <summary>For rows that look different when they are selected.</summary>
public interface IDynamicRenderSelect
{
    void OnSelect();
    void OnDeSelect();
}
