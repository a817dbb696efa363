namespace Varnlake.UI.MainMenu;

/// <summary>Something that a race gives, with its number.</summary>
public sealed class SparkRewardItem : BaseItem
{
    [Part] Image Icon;
    [Part] Label Count;

    public void SetData(BaseConfig.ListArrayInt prize)
    {
        Icon.ShowItem(prize.datas[0]);
        Count.Text = prize.datas[1].ToString();
    }
}
