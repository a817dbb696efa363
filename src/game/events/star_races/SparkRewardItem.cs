namespace Varnlake.UI.MainMenu;

/// <summary>Something that a race gives, with its number.</summary>
public sealed class SparkRewardItem : BaseItem
{
    [Part] Image Icon;
    [Part] Label Count;
    [Part] Node award;

    /// <param name="prize">The item and its number.</param>
    public void SetData(BaseConfig.ListArrayInt prize)
    {
        Icon.ShowItem(prize.datas[0]);
        Count.Text = prize.datas[1].ToString();
    }

    /// <summary>In a bubble, one beside the other.</summary>
    /// <param name="prize">The item and its number.</param>
    /// <param name="hasNext">A sign leads on to another one.</param>
    public void SetData(BaseConfig.ListArrayInt prize, bool hasNext)
    {
        SetData(prize);
        Count.Text = PrizeSign.AmountOf(prize.datas[0], prize.datas[1]);
        award.Active = hasNext;
    }
}
