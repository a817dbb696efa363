namespace Varnlake;

/// <summary>Lives and the clock that brings them back, boosters that are free for a while, and the streak of levels won.</summary>
[ModelRegister("Varnlake")]
public sealed partial class ActMode : RecordMode<ActivityData>
{
    int livesTimer;

    /// <summary>Since the program began.</summary>
    int freeSecondsPlayed;

    protected override string OldKey => "ActivityModel";

    /// <summary>Clocks and calendars. Their prizes are elsewhere.</summary>
    protected internal override string PlayedIn(string text) => "";

    public int AllFailCount { get => Data.allFailCount; set { Data.allFailCount = value; OnSave(); } }
    public int AllPropCount { get => Data.allPropCount; set { Data.allPropCount = value; OnSave(); } }

    /// <summary>More wins bring no more.</summary>
    public const int LongestStreak = 3;

    public int SuccessiveLevel { get => Data.successiveLevel; set => Data.successiveLevel = value; }
    public bool IsSuccessiveOpen => IsSuccessiveOpenAt(Player.Level);
    static bool IsSuccessiveOpenAt(int level) => Settings.SuccessiveOpen == 1 && level >= Settings.SuccessiveLevel && Player.IsOnRoad;

    /// <summary>Levels won in a row, which the next defeat ends.</summary>
    public bool HasStreak => IsSuccessiveOpen && SuccessiveLevel > 0 && !Player.IsHard;

    // ---- when things happened. Kept with the next save

    /// <summary>When the server was last heard, by its own clock; 0 for never.</summary>
    public long LastTime { get => Data.lastTime; set => Data.lastTime = value; }
    public long TimeDifference { get => Data.timeDifference; set => Data.timeDifference = value; }

    /// <summary>When the game was first started here, the end of the gift chain's week, and the last day on which the game was opened.</summary>
    public DateTime DownLoadTime { get => Data.downLoadTime; set => Data.downLoadTime = value; }
    public DateTime ContinuousExchangeTime { get => Data.continuousExchangeTime; set => Data.continuousExchangeTime = value; }
    public string GameDayInterval { get => Data.gameDayInterval; set => Data.gameDayInterval = value; }

    // ---- lives

    public bool HpOpen => Settings.HpOpen == 1;
    public int HpMax => Math.Max(0, Settings.HpMax);

    /// <summary>Seconds until a life comes back.</summary>
    public int HpSpeed => Settings.HpSpeed;

    /// <summary>Coins for all lives at once.</summary>
    public int HpPrice => Settings.HpPrice;
    public bool HasHpAD => Settings.HasHpAD == 1;

    public int Hp
    {
        get => IsInfiniteHp ? HpMax : Data.hp;
        set => Data.hp = Math.Clamp(value, 0, HpMax);
    }

    /// <summary>A level needs one, where there are any. A tournament takes keys instead.</summary>
    public bool HasLife => !HasLives || Hp > 0;

    /// <summary>Only as long as the server vouches for the time.</summary>
    public bool IsInfiniteHp => TimeData.connect && Now < Data.InfiniteHpTime;

    /// <summary>The picture of the player's lives.</summary>
    public string HeartSprite => IsInfiniteHp ? "item_2006" : "item_2006_2";

    public DateTime InfiniteHpTime { get => Data.InfiniteHpTime; set => Data.InfiniteHpTime = value; }

    public DateTime LastRecoverTime { get => Data.lastRecoverTime; set { Data.lastRecoverTime = value; OnSave(); } }

    public void AddHp(int count)
    {
        Hp += count;
        OnSave();
    }

    /// <summary>From a certain level on lost ones cost a life. Nobody hears of lives before.</summary>
    public bool HasLives => HpOpen && Player.Level >= Settings.HpReduceLevel;

    /// <summary>Of the level that is being played.</summary>
    public bool LossCostsLife => HasLives && !IsInfiniteHp && !Player.IsChampion && !Player.IsHard;

    /// <summary>A level was lost.</summary>
    public void ReduceHp()
    {
        if (HpOpen && IsInfiniteHp) Data.hp = HpMax;
        if (!LossCostsLife) return;
        if (Hp >= HpMax) Data.lastRecoverTime = DeviceNow;
        Hp--;
        MyReportManage.Instance.Hp_Reduce();
        OnSave();
    }

    public void AddInfiniteTime(int minutes) => Extend(ref Data.InfiniteHpTime, TimeSpan.FromMinutes(minutes));

    /// <summary>Brings what has come back while nobody played. From then on lives come back by themselves.</summary>
    public void InitHp()
    {
        if (HpSpeed > 0) Hp = (int)Math.Min(HpMax, Hp + SinceRecovery() / HpSpeed);
        if (Hp == HpMax) Data.lastRecoverTime = DeviceNow;
        else if (SinceRecovery() >= HpSpeed)
        {
            // One more, as a welcome.
            Data.lastRecoverTime = DeviceNow;
            Hp++;
        }
        if (livesTimer == 0) livesTimer = GameFrameEntry.GetModule<TimeModule>().AddEngineEverySecondTimer(false, Recover);
        OnSave();
    }

    /// <summary>The time to the next life or, without end, that until they are counted again.</summary>
    public string GetHpTime()
    {
        if (IsInfiniteHp) return TimeLeft(Data.InfiniteHpTime);
        if (Hp >= HpMax) return GameFrameEntry.GetModule<LangModule>().Get("Full");
        return TimeData.GetNormolTimeFormat((int)Math.Max(0, HpSpeed - SinceRecovery()));
    }

    public string GetHp() => IsInfiniteHp ? "" : Hp.ToString();

    /// <summary>All that have come due: the computer may have slept for hours since the last look.</summary>
    void Recover()
    {
        var due = HpSpeed > 0 ? SinceRecovery() / HpSpeed : 0;
        if (due < 1) return;
        Data.lastRecoverTime = Data.lastRecoverTime.AddSeconds(due * HpSpeed);
        Hp = (int)Math.Min(HpMax, Hp + due);
        OnSave();
    }

    /// <summary>In whole seconds.</summary>
    long SinceRecovery()
    {
        TimeData.CatchUp(ref Data.lastRecoverTime, DeviceNow);
        return (long)(DeviceNow - Data.lastRecoverTime).TotalSeconds;
    }

    // ---- boosters that are free for a while. It is a time of play: it runs only in levels that have got them for free

    public bool IsPropTime_Magnet => IsFree(PropType.Magnet);
    public bool IsPropTime_AddTime => IsFree(PropType.AddTime);
    public bool IsPropTime_AddStar => IsFree(PropType.AddStar);

    public string GetPropTime_Magnet() => GetFreeTime(PropType.Magnet);
    public string GetPropTime_AddTime() => GetFreeTime(PropType.AddTime);
    public string GetPropTime_AddStar() => GetFreeTime(PropType.AddStar);

    /// <summary>For a while it costs none, and always comes along.</summary>
    internal bool IsFree(PropType booster) => FreeSeconds(booster) > 0;
    internal string GetFreeTime(PropType booster) => IsFree(booster) ? TimeData.GetNormolTimeFormat(FreeSeconds(booster)) : "";

    /// <param name="item">Such a time, as it is won.</param>
    internal int FreeMinutes(int item) => FreeSeconds((PropType)(item - GameMode.FreeMagnet + (int)PropType.Magnet)) / 60;

    ref int FreeSeconds(PropType booster) =>
        ref booster == PropType.Magnet ? ref Data.freeMagnet : ref booster == PropType.AddTime ? ref Data.freeClock : ref Data.freeStars;

    public void AddPropTime_Magnet(int seconds) => AddFreeTime(PropType.Magnet, TimeSpan.FromSeconds(seconds));
    public void AddPropTime_AddTime(int minutes) => AddFreeTime(PropType.AddTime, TimeSpan.FromMinutes(minutes));
    public void AddPropTime_AddStar(int minutes) => AddFreeTime(PropType.AddStar, TimeSpan.FromMinutes(minutes));

    void AddFreeTime(PropType booster, TimeSpan time)
    {
        Lengthen(booster, time);
        OnSave();
    }

    void Lengthen(PropType booster, TimeSpan time)
    {
        ref var left = ref FreeSeconds(booster);
        left = (int)Math.Clamp(left + time.TotalSeconds, 0, int.MaxValue);
    }

    /// <summary>A second of play has gone by in a level that has got these for free.</summary>
    internal void CountFreeTime(List<PropType> boosters)
    {
        const int SaveEvery = 15;
        var running = boosters.FindAll(IsFree);
        foreach (var booster in running) FreeSeconds(booster)--;
        // The first one, too: else whoever kills the program again and again would play for nothing.
        if (running.Count > 0 && freeSecondsPlayed++ % SaveEvery == 0) OnSave();
    }

    // ---- the clock

    /// <summary>What still runs goes on for longer.</summary>
    void Extend(ref DateTime end, TimeSpan time)
    {
        var start = end < Now ? Now : end;
        end = time < DateTime.MaxValue - start ? start + time : DateTime.MaxValue;
        OnSave();
    }

    static string TimeLeft(DateTime end) => end < Now ? "" : TimeData.GetNormolTimeFormat((int)(end - Now).TotalSeconds);

    static DateTime Now => TimeData.GetNowDateTime();
    static DateTime DeviceNow => Engine.Current.Clock.Now;
}
