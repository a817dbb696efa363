namespace Varnlake.UI.MainMenu;

/// <summary>An item that can be won: its picture, and how much of it or for how long.</summary>
public sealed class PrizeSign : PartGroup
{
    [Part("*PropIcon")] public Image Icon = null!;
    [Part("*PropCount")] public Label Count = null!;
    [Part("*TimeTag")] public Node TimeTag = null!;

    public RectNode Place => Icon.Rect;

    /// <param name="prize">The item and its amount. Without one there is nothing to see.</param>
    public void Show(BaseConfig.ListArrayInt? prize)
    {
        Icon.Node.Active = Count.Node.Active = prize != null;
        TimeTag.Active = prize != null && IsForAWhile(prize.datas[0]);
        if (prize == null) return;
        Icon.ShowItem(prize.datas[0]);
        Count.Text = AmountOf(prize.datas[0], prize.datas[1]);
    }

    /// <summary>Lives without end, too: all of it has the same sign.</summary>
    static bool IsForAWhile(int item) => GameMode.IsTimed(item) || item == GameMode.HeartItem;

    /// <summary>x3, 30m or 01h30m.</summary>
    internal static string AmountOf(int item, int amount) =>
        GameMode.IsTimed(item) ? TimeData.GetTimeFormatWithoutSecond(SecondsOf(item, amount))
        : item == GameMode.HeartItem ? $"{amount}m" : $"x{amount}";

    /// <summary>As counters tell it: of what holds for a while, the minutes that it has begun.</summary>
    internal static (int Amount, string Unit) CountOf(int item, int amount) =>
        GameMode.IsTimed(item) ? ((int)Math.Ceiling(SecondsOf(item, amount) / 60.0), "m") : (amount, item == GameMode.HeartItem ? "m" : "");

    /// <summary>As the player gets them: these two come in minutes.</summary>
    static int SecondsOf(int item, int amount) => item is GameMode.FreeTime or GameMode.FreeStars ? amount * 60 : amount;
}

/// <summary>The same as an item of its own.</summary>
public sealed class GiftItem : BaseItem
{
    [Part] Image Icon;
    [Part] Label Count;
    [Part] Node TimeBg;

    public RectNode Place => viewRect!;

    public void Show(BaseConfig.ListArrayInt prize) =>
        new PrizeSign { Icon = Icon, Count = Count, TimeTag = TimeBg }.Show(prize);
}
