namespace Varnlake.UI.MainMenu;

/// <summary>
/// A race for stars against a room full of others, which the server runs. There are two, which differ in their length and in what
/// is kept of them; their windows are the same.
/// </summary>
abstract class Race
{
    const long Doubt = 5000;

    sealed class Memory
    {
        public readonly Dictionary<ActivitySystem, (int Place, int Score)> Seen = [];
    }

    public static readonly Race Stars = new LongRace(), Lightning = new ShortRace();

    public abstract ActivitySystem System { get; }

    /// <summary>By place.</summary>
    public abstract List<SystemListRewardConfig> Prizes { get; }

    /// <summary>The prize has not been taken yet.</summary>
    public abstract bool IsOwed { get; }

    /// <summary>The prize is taken, if there was one: the next race may come.</summary>
    protected abstract void Finish();

    /// <summary>How long one can still join; how long it goes on for those who have.</summary>
    public abstract string TimeToJoin { get; }
    public abstract string TimeLeft { get; }

    /// <summary>It has ended for the player, whose prize may still wait.</summary>
    public abstract bool IsOver { get; }

    /// <summary>By the server's clock; 0 until that has told it.</summary>
    protected abstract long EndTime { get; }

    /// <summary>Told under a clock that was ahead. The server is going to tell another one.</summary>
    bool IsEndUnknown => Tables.dicActSystem.GetValueOrDefault((int)System) is { } rules
        && EndTime > ActControl.I.serverTime + rules.CompetitionDuration * 60_000L + Doubt;

    /// <summary>Beyond doubt: by its own clock the server may still be in the last second of it.</summary>
    public bool IsLongOver => EndTime > 0 && ActControl.I.serverTime > EndTime + Doubt;

    /// <summary>As the server has told it last; without anybody when it never has.</summary>
    public abstract GetRankinglRequestData.Data LastStanding { get; }

    /// <summary>Of the player there; 0 when he is not in it.</summary>
    public int LastPlace => LastStanding is var last && last.list.Exists(entry => entry.no == last.no) ? last.no : 0;

    /// <summary>Of the player when he joined.</summary>
    protected abstract int StarsBefore { get; }

    public bool HasScored => Player.Star != StarsBefore;

    /// <summary>Where the player saw himself last; none in a race that he has not looked at yet.</summary>
    public (int Place, int Score)? Seen
    {
        get => RunningGame.Get<Memory>().Seen.TryGetValue(System, out var seen) ? seen : null;
        set
        {
            if (value is { } seen) RunningGame.Get<Memory>().Seen[System] = seen;
            else RunningGame.Get<Memory>().Seen.Remove(System);
        }
    }

    // ---- what it wins

    /// <summary>The picture of the chest; none for those who came too late.</summary>
    public string? ChestOf(int place) => RowsOf(place).LastOrDefault()?.BoxIcon;

    /// <summary>All rows that cover the place. Each begins with coins, or gives as many of them on top of what it begins with.</summary>
    public List<BaseConfig.ListArrayInt> GiftsOf(int place)
    {
        List<BaseConfig.ListArrayInt> gifts = [];
        foreach (var row in RowsOf(place))
        {
            if (row.Rewards is [{ datas: [not GameMode.CoinItem, var amount, ..] }, ..])
                gifts.Add(new() { datas = [GameMode.CoinItem, amount] });
            gifts.AddRange(ItemsOf(row));
        }
        return gifts;
    }

    /// <summary>Something without a number is nothing.</summary>
    public static IEnumerable<BaseConfig.ListArrayInt> ItemsOf(SystemListRewardConfig row) => row.Rewards.Where(item => item?.datas is [_, _, ..]);

    IEnumerable<SystemListRewardConfig> RowsOf(int place) =>
        Prizes.Where(prize => prize.Interval is [var first, var last] && first <= place && place <= last);

    /// <summary>The player has won a chest, by what is known of his place, and can still have it.</summary>
    public bool HasChest => IsOwed && HasScored && ChestOf(LastPlace) != null;

    /// <summary>Once: first the race is done with, then the prize is paid.</summary>
    /// <param name="place">Of the player; 0 when he is nowhere.</param>
    /// <param name="pay">Gives it to him.</param>
    /// <returns>What that was; nothing without a star.</returns>
    public List<BaseConfig.ListArrayInt> Settle(int place, Action<List<BaseConfig.ListArrayInt>> pay)
    {
        var won = IsOwed && HasScored ? GiftsOf(place) : [];
        DataManagerPool.Instance.Transact(() =>
        {
            Finish();
            pay(won);
        });
        return won;
    }

    /// <summary>Some days of each week.</summary>
    sealed class LongRace : Race
    {
        public override ActivitySystem System => ActivitySystem.StarLevel;
        public override List<SystemListRewardConfig> Prizes => SystemListRewardManager.Instance.GetDiscountGiftList();
        public override string TimeToJoin => TimeLeft;
        public override string TimeLeft => Events.StarOpenState == StarOpenType.normal && IsEndUnknown
            ? "" : TimeData.TimeContrast(EndTime, (int)System) ?? "";
        public override bool IsOver => Events.StarOpenState == StarOpenType.last;
        public override bool IsOwed => IsOver;
        protected override void Finish() => Events.StarOpenState = StarOpenType.hide;
        public override GetRankinglRequestData.Data LastStanding => Events.Rankdata.data;
        protected override long EndTime => Events.StarEndTime;
        protected override int StarsBefore => Events.ActivStarCount;
    }

    /// <summary>An hour.</summary>
    sealed class ShortRace : Race
    {
        public override ActivitySystem System => ActivitySystem.Lightning;
        public override List<SystemListRewardConfig> Prizes => SystemListRewardManager.Instance.GetLightningGiftList();
        public override string TimeToJoin => TimeData.ToDayCountDown();
        public override string TimeLeft =>
            EndTime == 0 || IsEndUnknown ? "" : TimeData.LightTimeContrast(EndTime, (int)System) ?? "";
        public override bool IsOver => Events.IsOpenLightning is LightningType.endnotopenbox or LightningType.endopenbox;
        public override bool IsOwed => Events.IsOpenLightning == LightningType.endnotopenbox;
        protected override void Finish() => Events.IsOpenLightning = CanJoinAgain ? LightningType.notjoin : LightningType.endopenbox;

        static bool CanJoinAgain =>
            Tables.dicActSystem.GetValueOrDefault((int)ActivitySystem.Lightning)?.CanRepeatParticipation == 1;

        /// <summary>From an earlier run only the player's own place is known.</summary>
        public override GetRankinglRequestData.Data LastStanding => ActControl.I.LightningRankData?.data ?? new()
        {
            no = Events.Light_No,
            list = Events.Light_No == 0 ? [] : [new() { no = Events.Light_No, score = Player.Star - StarsBefore }],
        };
        protected override long EndTime => Events.LightEndTime;
        protected override int StarsBefore => Events.ActivLightCount;
    }
}
