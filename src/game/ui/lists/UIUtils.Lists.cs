namespace GameFrame;

public static partial class UIUtils
{
    /// <summary>Shares out data among the items that are there. What is left over sleeps; what is missing is asked for.</summary>
    /// <param name="items">Parts of a view.</param>
    /// <param name="data">What they show, in order.</param>
    /// <param name="bind">Shows an element in an item.</param>
    /// <param name="create">Makes a further item for an element, and fills it.</param>
    public static void RefreshList<TItem, TData>(
        List<TItem> items, List<TData> data, Action<TItem, TData>? bind = null, Action<TData>? create = null)
        where TItem : UIObject
    {
        // The maker may add what it makes to the list.
        var count = items.Count;
        for (var i = 0; i < count; i++)
        {
            if (i < data.Count) bind?.Invoke(items[i], data[i]);
            items[i].SetActive(i < data.Count);
        }
        for (var i = count; i < data.Count; i++) create?.Invoke(data[i]);
    }
}
