namespace GameFrame;

/// <summary>A row that only wants to know what to show. Its list has a provider of the same elements.</summary>
public abstract class DynamicRow<D> : DynamicBaseItem
{
    protected DynamicListProvider<D> Rows { get; private set; } = null!;

    public override void OnProvider(IDynamicListProvider provider) => Rows = (DynamicListProvider<D>)provider;

    public override void OnRenderer(int index) => Show(Rows.GetData(index));

    protected abstract void Show(D element);
}
