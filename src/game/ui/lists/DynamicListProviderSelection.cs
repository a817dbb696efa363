namespace UIComponent;

/// <summary>An element that can be selected.</summary>
public interface ISelectData
{
    bool Selected { get; set; }
}

/// <summary>
/// Data of which one element is selected. Its rows are driven by items that implement <see cref="IDynamicRenderSelect"/>.
/// </summary>
public class DynamicListProviderSelection<D> : DynamicListProvider<D> where D : class, ISelectData
{
    public override DynamicRenderItem CreateRenderItem() =>
        new DynamicRenderItemSeletion { dynamicListProvider = this, dynamicListProviderSelection = this };

    /// <param name="index">Below 0 nothing happens.</param>
    /// <param name="center">Also brings it to the middle.</param>
    /// <param name="duration">Seconds of the way there.</param>
    public void SetSelect(int index, bool center, float duration)
    {
        if (index < 0) return;
        var selected = GetData(index);
        Mark(index, true);
        for (var i = 0; i < datas.Count; i++)
            if (!ReferenceEquals(datas[i], selected)) Mark(i, false);
        if (center) CenteredWithIndex(index, duration);
    }

    public void KillSelect()
    {
        for (var i = 0; i < datas.Count; i++) Mark(i, false);
    }

    void Mark(int index, bool on)
    {
        if (datas[index].Selected == on) return;
        datas[index].Selected = on;
        (_dynamicList?.GetItem(index) as DynamicRenderItemSeletion)?.ShowSelection();
    }

    public sealed class DynamicRenderItemSeletion : DynamicRenderItem
    {
        IDynamicRenderSelect? dynamicRenderSelect;
        bool looksSelected;

        public required DynamicListProviderSelection<D> dynamicListProviderSelection { get; init; }

        protected override void OnBaseItemSet() => dynamicRenderSelect = baseItem as IDynamicRenderSelect;

        public override void Render()
        {
            base.Render();
            if (Index >= 0) ShowSelection();
        }

        /// <summary>A row that showed the selected element must not keep its look for the next one.</summary>
        internal void ShowSelection()
        {
            var isSelected = dynamicListProviderSelection.GetData(Index).Selected;
            if (isSelected) dynamicRenderSelect?.OnSelect();
            else if (looksSelected) dynamicRenderSelect?.OnDeSelect();
            looksSelected = isSelected;
        }
    }
}
