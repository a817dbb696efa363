using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>What a text that rises is about.</summary>
public enum CountType { Txt = 0, Star = 1 }

/// <summary>Its color, of those that take turns otherwise.</summary>
static class CountColor
{
    public const int Leaf = 0, Grape = 4;
}

/// <summary>Chests, and what they hold.</summary>
partial class ActMode
{
    /// <summary>The gift drawn from the chest on the road.</summary>
    public int WinBoxID { get; set; }

    /// <summary>The gift drawn from the star box; -1 while none is open.</summary>
    public int StarBoxID { get => Data.starBoxID; set => Data.starBoxID = value; }

    // ---- gifts

    /// <summary>Shows what was won. What comes after it comes also if it can't be shown.</summary>
    public void ShowRewardUI(int id, GiftType type, Action? onClose = null) => ShowRewardUI(GetRewardConfig(id), type, onClose);

    /// <param name="beside">Other boxes, which were opened with it: the gift is what all of them held.</param>
    /// <param name="finery">The level whose chest holds something for the stall, too; 0 for none.</param>
    /// <param name="place">In the car race, which has a chest of its own for each; 0 elsewhere.</param>
    internal void ShowRewardUI(
        GiftRewardConfig? gift, GiftType type, Action? onClose, GiftType[]? beside = null, int finery = 0, int place = 0)
    {
        onClose ??= static () => { };
        var box = gift == null ? null : Windows.Show<CurrencyRewardUI>(gift, type, onClose, beside ?? [], finery, place);
        CountCoins();
        if (box == null) onClose();
    }

    static void CountCoins() => MsgDispatcher.SendMessage(GameEvent.OnCoinChange);

    // ---- icons that fly to the counters

    /// <summary>Room that an amount takes.</summary>
    const float AmountWidth = 300, AmountHeight = 100;

    /// <summary>One that rises is gone when the last icon lands: what comes up next waits for that only.</summary>
    const float AmountRises = 250, AmountIsRead = .45f;

    /// <param name="anchors">Where the items are shown; taken in turn. Amounts from places close to each other rise above each other.</param>
    /// <param name="stays">Seconds for which the amounts stand where the items were; 0 if they rise.</param>
    public void RewardAni(List<BaseConfig.ListArrayInt> items, List<RectNode> anchors, float stays = 0)
    {
        if (anchors.Count == 0) return;
        // What stands still is read one by one, and needs less room.
        var width = stays > 0 ? AmountWidth / 2 : AmountWidth;
        var told = new List<Vector2>();
        for (var i = 0; i < items.Count; i++)
            if (items[i]?.datas is [var id, not 0 and var count, ..])
            {
                var anchor = anchors[i % anchors.Count];
                var at = anchor.Spot(Windows.UIRoot!);
                while (told.Exists(other => Math.Abs(other.X - at.X) < width && Math.Abs(other.Y - at.Y) < AmountHeight))
                    at.Y += AmountHeight;
                Fly(id, count, anchor, at, stays, isFirst: told.Count == 0);
                told.Add(at);
            }
        CountCoins();
    }

    public void RewardAni(int item, int count, RectNode anchor) => RewardAni([new() { datas = [item, count] }], [anchor]);

    /// <param name="told">Where its amount rises, or stays for some seconds.</param>
    static void Fly(int item, int count, RectNode anchor, Vector2 told, float stays, bool isFirst)
    {
        var (amount, unit) = PrizeSign.CountOf(item, count);
        if (Player.propDic.ContainsKey(item)) Windows.Show<PurseUI>()?.Receive(item, amount, anchor.Position, isFirst);
        // The amount is told once, by whoever hears this.
        var (height, seconds) = stays > 0 ? (0, stays) : (AmountRises, AmountIsRead);
        MsgDispatcher.SendMessage(GameEvent.StarCount, told, $"+{amount}{unit}", CountType.Txt,
            item == GameMode.CoinItem ? CountColor.Grape : CountColor.Leaf, height, seconds);
    }

    // ---- the chest on the road, and the star box

    public void SetWinBoxID() => WinBoxID = Draw(Player.GetWinChestConfig);

    public GiftRewardConfig? GetWinRewardConfig() => GetRewardConfig(WinBoxID);

    /// <summary>The player has won something that waits to be opened: the chest of a milestone, full star boxes, chests for eggs.</summary>
    internal bool HasWonGifts => IsWinChestDue || Player.IsStarBoxFull || IsEggChestDue;

    bool IsWinChestDue => Player.HasWonChest && Player.WinChestList.Count > 0;

    /// <summary>What eggs have opened. The hunt knows when that is.</summary>
    private partial bool IsEggChestDue { get; }

    /// <returns>What lay in it.</returns>
    private partial GiftRewardConfig? TakeEggChest();

    /// <summary>All of it comes at once, right after the win.</summary>
    /// <param name="onClose">Comes in any case.</param>
    public void GetWinReward(Action onClose)
    {
        List<(GiftRewardConfig? Gift, GiftType Box)> won = [];
        var finery = 0;
        if (IsWinChestDue)
        {
            finery = Player.NewFinery.LastOrDefault();
            TakeWinChest();
            won.Add((GetWinRewardConfig(), GiftType.Complete));
        }
        while (IsEggChestDue) won.Add((TakeEggChest(), GiftType.Egg));
        ShowWithStarBoxes(won, onClose, finery);
    }

    /// <summary>The program has ended between a win and its chest: the player finds what was in it.</summary>
    internal void FindWinChest()
    {
        if (Player.HasWonChest && Player.WinChestList.Count > 0) GameDataVersionMgr.Instance.Give(TakeWinChest);
    }

    void TakeWinChest()
    {
        SetWinBoxID();
        DataManagerPool.Instance.Transact(() =>
        {
            (Player.HasWonChest, Player.WinBoxLevel) = (false, Player.WinBoxLevel + 1);
            AddReward(WinBoxID);
            Player.OnSave();
        });
        ReportChest("winBox");
    }

    /// <summary>Saves: the player may have been shown what is in it.</summary>
    public void SetStarBoxID()
    {
        if (StarBoxID > 0) return;
        StarBoxID = Draw(Player.GetStarChestConfig);
        OnSave();
    }

    public GiftRewardConfig? GetStarRewardConfig() => GetRewardConfig(StarBoxID);

    /// <summary>The player opens the star box. There may be stars for the next ones, too.</summary>
    /// <param name="onClose">Comes in any case.</param>
    public void GetStarReward(Action? onClose = null) =>
        ShowWithStarBoxes([(GetRewardConfig(TakeStarBox()), GiftType.Star)], onClose);

    /// <summary>What is due at one moment is one joy, and one press to take it all.</summary>
    void ShowWithStarBoxes(List<(GiftRewardConfig? Gift, GiftType Box)> all, Action? onClose, int finery = 0)
    {
        const int Most = 3;
        // Reviewers have enough for a whole row at any time.
        while (Player.IsStarBoxFull && (all.Count == 0 || all.Count < Most && Player.GetDesignMode()))
            all.Add((GetRewardConfig(TakeStarBox()), GiftType.Star));
        if (all.Count == 0) onClose?.Invoke();
        else ShowRewardUI(all.Count == 1 ? all[0].Gift : Together(all.Select(box => box.Gift)), all[0].Box, onClose,
            [.. all.Skip(1).Select(box => box.Box)], finery);
    }

    /// <summary>As one gift: of the same thing there is more, and coins come first.</summary>
    static GiftRewardConfig Together(IEnumerable<GiftRewardConfig?> gifts)
    {
        var known = gifts.OfType<GiftRewardConfig>().ToList();
        return new GiftRewardConfig
        {
            ActivityReward = [.. Sum(known.SelectMany(gift => gift.ActivityReward)).OrderBy(item => item.datas[0] != GameMode.CoinItem)],
            Twice = known.Select(gift => gift.Twice).DefaultIfEmpty().Min(),
        };
    }

    static List<BaseConfig.ListArrayInt> Sum(IEnumerable<BaseConfig.ListArrayInt> items) =>
        [.. items.GroupBy(item => item.datas[0], item => item.datas[1])
            .Select(item => new BaseConfig.ListArrayInt { datas = [item.Key, item.Sum()] })];

    /// <returns>The gift that was in it.</returns>
    int TakeStarBox()
    {
        SetStarBoxID();
        var gift = StarBoxID;
        DataManagerPool.Instance.Transact(() =>
        {
            (StarBoxID, Player.StarBoxLevel) = (None, Player.StarBoxLevel + 1);
            AddReward(gift);
            Player.OnSave();
            OnSave();
        });
        ReportChest("star");
        return gift;
    }

    static void ReportChest(string name) => ReportManager.Instance.OnNewEvent(
        new activity_reward { game_name = "Varnlake", activity_name = name, activity_param1 = "reward" });

    // ---- chests of events

    /// <param name="anchors">Where its things fly off, in turn.</param>
    void Open(UseItemConfig chest, IEnumerable<RectNode> anchors, string activity, int number) =>
        RewardAni(Take(chest, activity, number)?.ActivityReward ?? [], [.. anchors]);

    /// <param name="chest">It holds one gift.</param>
    /// <param name="activity">The event, as the makers of the game know it.</param>
    /// <param name="number">Of the chest, from 0.</param>
    GiftRewardConfig? Take(UseItemConfig chest, string activity, int number)
    {
        var gift = GetGift(chest);
        DataManagerPool.Instance.Transact(() =>
        {
            AddReward(gift);
            Player.OnSave();
            OnSave();
        });
        ReportPrize(activity, number);
        return gift;
    }

    static void ReportPrize(string activity, int number) => ReportManager.Instance.OnNewEvent(new item_get
    {
        game_name = "Varnlake",
        activity_name = activity,
        activity_param1 = "reward",
        mode_level = number,
    });

    static UIModule Windows => GameFrameEntry.GetModule<UIModule>();
}
