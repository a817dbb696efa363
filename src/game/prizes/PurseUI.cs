using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// What was won flies to a counter, which runs on as it lands. That of the coins comes out of the dark for it. Boosters fly to where the
/// player sees how many there are; otherwise they get a small counter of their own.
/// </summary>
public sealed class PurseUI : BaseUI, IPresent
{
    const int MostIcons = 3;
    const double Dawn = .16;
    const float Look = .8f, Pitch = 226, Below = 112;

    /// <summary>Between lives and flag there is room for a smaller counter. A second one hides the flag for a while.</summary>
    const float PastLives = 354, Small = .75f, Apart = 166;
    const int MostPastLives = 2;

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
    internal static bool IsFilling => Module.GetUI<PurseUI>() is { } purse
        && (purse.waiting.Count > 0 || purse.flights > 0 && purse.coming.Values.Any(amount => amount != 0));

    /// <summary>The player has it already, and has not seen it land.</summary>
    int Coming(int item) => coming.GetValueOrDefault(item);

    /// <summary>Not to be shown yet by who tells how many there are.</summary>
    internal static int OnTheWay(PropType booster) => Module.GetUI<PurseUI>()?.Coming((int)booster) ?? 0;

    protected override void OnCreate()
    {
        Purse.Node.Active = Booster.Node.Active = false;
        // The window has its ribbon where the counters are. What hasn't landed yet is the player's all the same.
        Listen(GlobalEventType.MakeRoom, Close);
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
        if (!counters.TryGetValue(item, out var counter) || !counter.Exists()) counters[item] = counter = MakeCounter(item);
        counter.number?.Text = Seen(item) + UnitOf(item);
        var (icons, landed, counted) = (Math.Min(MostIcons, amount), 0, 0);
        flights++;
        Game.PlayStarEffect("RewardIcon/" + Player.propDic[item], icons, Root, () => Land(++landed), () =>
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
        // It may have gone with its window.
        if (counter.Exists())
        {
            counter.number?.CountTo(before, before + amount, Runs, count => count + UnitOf(item));
            counter.icon.Node.Kick();
        }
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }

    /// <summary>Of what has no count only what was won.</summary>
    int Seen(int item) => (item == GameMode.CoinItem ? Player.Coin
        : GameMode.IsTimed(item) ? Events.FreeMinutes(item)
        : Enum.IsDefined((PropType)item) ? Player.GetPropData((PropType)item).count : won[item]) - Coming(item);

    static string UnitOf(int item) => PrizeSign.CountOf(item, 0).Unit;

    void CloseWhenQuiet()
    {
        if (--flights == 0) Close();
    }

    // ---- the counters

    ItemCounter MakeCounter(int item)
    {
        if (item != GameMode.CoinItem && InSight(item) is { number: null } seen) return seen;
        var purse = InSight(GameMode.CoinItem) ?? Purse;
        var place = purse.Rect.Spot(Root);
        if (item == GameMode.CoinItem) return CopyAt(purse, place);
        var (others, apart) = (counters.Values.Where(counter => counter.Exists() && counter.Node.Parent == Root
            && counter.item != GameMode.CoinItem).ToList(), (purse.Rect.Width + Booster.Rect.Width) / 2);
        // In the menu they line up below the coins. In a level the stars are there, so they stand below the clock; in a window of the menu
        // its ribbon is, but two fit behind the lives. The next ones take their places over.
        var isPastLives = place.X <= 0 && Module.IsGameCovered;
        if (isPastLives && others.Count == MostPastLives)
        {
            others.ForEach(static other => other.Node.Destroy());
            others.Clear();
        }
        place += place.X > 0 ? new Vector2(Booster.Rect.Spot(Root).X - place.X + Pitch * others.Count, -2 * Below)
            : isPastLives ? new Vector2(apart + PastLives + Apart * others.Count, 0)
            : new Vector2(Booster.Rect.Width - apart + Pitch * others.Count, -Below);
        var counter = CopyAt(Booster, place);
        counter.item = item;
        counter.icon.ShowItem(item);
        if (isPastLives) counter.Node.LocalScale = new Vector3(Small);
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
        // It may be dark there yet.
        copy.FadeIn(Dawn).RealTime();
        return copy.Get<ItemCounter>()!;
    }
}
