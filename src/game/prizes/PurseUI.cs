using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// What was won flies to a counter, which runs on as it lands. The one that the player sees already comes out of the dark for that;
/// boosters, which have none, get a small one below it.
/// </summary>
public sealed class PurseUI : BaseUI, IPresent
{
    const int MostIcons = 3;
    const float Look = .8f, Pitch = 190, Below = 112;

    [Part] ItemCounter Purse, Booster;

    readonly Queue<(int Item, int Amount, Vector3 From, bool IsHeard)> waiting = [];
    readonly Dictionary<int, ItemCounter> counters = [];

    /// <summary>By item: what is still on its way, and all that came.</summary>
    readonly Dictionary<int, int> coming = [], won = [];

    int flights;

    public PurseUI()
    {
        UINode = EUINode.UITip;
        // Whatever has become of the flights, the other counters tell what there is.
        AtEnd(() => MsgDispatcher.SendMessage(GameEvent.OnCoinChange));
    }

    protected override IEnumerator ClearAway() => FadeAway();

    public int CoinsInside => Coming(GameMode.CoinItem);

    /// <summary>Something is still in the air. What comes up by itself waits for that.</summary>
    internal static bool IsFilling => Module.GetUI<PurseUI>() is { flights: > 0 } purse && purse.coming.Values.Any(amount => amount != 0);

    /// <summary>The player has it already, and has not seen it land.</summary>
    int Coming(int item) => coming.GetValueOrDefault(item);

    protected override void OnCreate()
    {
        Purse.Node.Active = Booster.Node.Active = false;
        SendAll();
    }

    /// <param name="from">In the world.</param>
    /// <param name="isHeard">The first icon to land.</param>
    public void Receive(int item, int amount, Vector3 from, bool isHeard)
    {
        (coming[item], won[item]) = (Coming(item) + amount, won.GetValueOrDefault(item) + amount);
        waiting.Enqueue((item, amount, from, isHeard));
        if (viewObject != null) SendAll();
    }

    void SendAll()
    {
        while (waiting.TryDequeue(out var prize)) Send(prize.Item, prize.Amount, prize.From, prize.IsHeard);
    }

    void Send(int item, int amount, Vector3 from, bool isHeard)
    {
        if (!counters.TryGetValue(item, out var counter)) counters[item] = counter = MakeCounter(item);
        counter.number.Text = Seen(item).ToString();
        var (icons, landed, counted) = (Math.Min(MostIcons, amount), 0, 0);
        flights++;
        GamControl.I.PlayStarEffect("RewardIcon/" + Player.propDic[item], icons, Root, () => Land(++landed), () =>
        {
            // Some may not have come.
            Land(icons);
            After(Look, CloseWhenQuiet, gameTime: false);
        }, isHeard, FlightPath.Drop, 1, from, counter.icon.Node.Position);

        void Land(int number)
        {
            var due = amount * number / icons;
            if (due > counted) Count(item, due - counted);
            counted = due;
        }
    }

    void Count(int item, int amount)
    {
        const double Runs = .1;
        var (counter, before) = (counters[item], Seen(item));
        coming[item] -= amount;
        counter.number.CountTo(before, before + amount, Runs);
        counter.icon.Node.Kick();
        if (item == GameMode.CoinItem) MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }

    /// <summary>Of what has no count, such as minutes, only what was won.</summary>
    int Seen(int item) => (item == GameMode.CoinItem ? Player.Coin
        : Enum.IsDefined((PropType)item) ? Player.GetPropData((PropType)item).count : won[item]) - Coming(item);

    void CloseWhenQuiet()
    {
        if (--flights == 0) Close();
    }

    // ---- the counters

    ItemCounter MakeCounter(int item)
    {
        var purse = InSight(GameMode.CoinItem) ?? Purse;
        var place = purse.Rect.Spot(Root);
        if (item == GameMode.CoinItem) return CopyAt(purse, place);
        // They line up below the coins, towards the middle of the screen.
        var (side, before) = (place.X > 0 ? -1 : 1, counters.Keys.Count(known => known != GameMode.CoinItem));
        place.X += side * (Pitch * before - (purse.Rect.Width - Booster.Rect.Width) / 2);
        var counter = CopyAt(Booster, place - new Vector2(0, Below));
        counter.icon.ShowItem(item);
        counter.Node.Pop();
        return counter;
    }

    /// <summary>The topmost one that lies on the screen. A page may have come before the menu that it covers.</summary>
    ItemCounter? InSight(int item) => Module.UIRoot!.GetAllBelow<ItemCounter>()
        .Where(counter => counter.item == item && counter.Node.IsSeen() && Root.Box.Contains(counter.Rect.Spot(Root)))
        .OrderBy(counter => counter.Node.GetAbove<Canvas>() is { } canvas ? (canvas.SortingLayer, canvas.Order) : default).LastOrDefault();

    ItemCounter CopyAt(ItemCounter sample, Vector2 place)
    {
        var (size, copy) = (sample.Rect.Size, (RectNode)sample.Node.Copy(Root));
        (copy.Active, copy.Anchor, copy.Pivot) = (true, new Vector2(.5f), new Vector2(.5f));
        (copy.Size, copy.Anchored) = (size, place);
        return copy.Get<ItemCounter>()!;
    }
}
