namespace UIComponent;

/// <summary>What a recycling list has to know of its data.</summary>
public interface IDynamicListProvider
{
    DynamicList? _dynamicList { get; set; }
    int GetListCount();
}

/// <summary>The data of a recycling list: fill <see cref="datas"/>, then call <see cref="UpdateList"/>.</summary>
public class DynamicListProvider<D> : IDynamicListProvider
{
    public readonly List<D> datas = [];

    public virtual DynamicList? _dynamicList { get; set; }

    public virtual int GetListCount() => datas.Count;
    public virtual DynamicRenderItem CreateRenderItem() => new() { dynamicListProvider = this };

    public D GetData(int index) => datas[index];
    public int IndexOf(D data) => datas.IndexOf(data);

    public void UpdateList() => _dynamicList?.UpdateList(this);
    public void UpdateItemData(int index) => _dynamicList?.UpdateItemData<D>(index);
    public void RefreshSoft() => _dynamicList?.RefreshSoft();
    public void GetVisibleItems(List<BaseItem> into) => _dynamicList?.GetVisibleItems(into);

    public void CenteredWithIndex(int index, float duration) => _dynamicList?.CenteredWithIndex(index, duration);
    public void Centered2Top(float duration) => _dynamicList?.Centered2Top(duration);

    public void Centered2Bottom(float duration)
    {
        if (GetListCount() > 0) CenteredWithIndex(GetListCount() - 1, duration);
    }
}

/// <summary>Whose rows are a kind of their own, for lists that keep all of them.</summary>
public class AlwaysShowDynamicListProvider<D> : DynamicListProvider<D>
{
    public sealed class AlwaysShowRenderItem : DynamicRenderItem;

    public override DynamicRenderItem CreateRenderItem() => new AlwaysShowRenderItem { dynamicListProvider = this };
}
