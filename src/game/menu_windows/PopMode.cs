using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>From where the piggy bank is opened.</summary>
public enum SavingType { Main_Panel = 0, PlayEnd_Panel = 1 }

/// <summary>When things that come once a day came last.</summary>
public sealed class PopData
{
    public DateTime lastPig = ActivityData.Never, lastDiscount = ActivityData.Never, lastStarMatch = ActivityData.Never;

    /// <summary>By the name of their windows, or of the part of the menu that said hello.</summary>
    public Dictionary<string, DateTime> lastOffers = [];
}

/// <summary>What comes up by itself when the player enters the menu.</summary>
[ModelRegister("Varnlake")]
public sealed class PopMode : RecordMode<PopData>
{
    public DateTime LastPig { get => Data.lastPig; set => Store(ref Data.lastPig, value); }
    public DateTime LastDiscount { get => Data.lastDiscount; set => Store(ref Data.lastDiscount, value); }
    public DateTime LastStarMatch { get => Data.lastStarMatch; set => Store(ref Data.lastStarMatch, value); }

    protected internal override string PlayedIn(string text) => "";

    /// <summary>Once in a run, when the player knows the game a little.</summary>
    public void CheckLogin()
    {
        Ranking.CheckRankReward();
        var now = TimeData.GetNowDateTime();
        if (HasRoom && HasDayPassed(LastPig, now))
        {
            CheckPiggyBank();
            LastPig = now;
        }
        if (HasDayPassed(LastDiscount, now))
        {
            ActControl.I.InitTimeSave();
            LastDiscount = now;
        }
    }

    /// <summary>Also after a clock that was fast, or nothing would come until then.</summary>
    static bool HasDayPassed(DateTime last, DateTime now) => last > now || (now - last).TotalDays > 1;

    /// <summary>When it is half full, and when it is full.</summary>
    static void CheckPiggyBank()
    {
        var coins = (int)Player.GetSavingPotCount()[0];
        var (isFull, isHalfFull) = (coins >= Settings.PigMax, coins >= Settings.PigStage);
        if (coins == 0 || Player.PigOpen && Player.PigHalfOpen || !(isFull && !Player.PigOpen || isHalfFull && !Player.PigHalfOpen)) return;
        Game.LimitShowUI<PigUI>(SavingType.Main_Panel);
        if (isFull) Player.PigOpen = true;
        else Player.PigHalfOpen = true;
    }

    /// <summary>The next one of the chain.</summary>
    internal static bool IsGiftFree
    {
        get
        {
            var (chain, next) = (Tables.dicContinuousExchange, Player.ContinuousExchangekey + 1);
            return ActControl.I.IsContinuousExchangeTimeOpen() && next <= chain.Count
                && Player.Level >= Settings.TreasureLevel && chain.GetValueOrDefault(next) is { Type: 0 };
        }
    }

    /// <summary>On this visit to the menu something may still come up by itself.</summary>
    static bool HasRoom => Game.LimitCount > 0;

    /// <summary>It has never been in the menu before.</summary>
    public bool IsFirstHello(string part) => !Data.lastOffers.ContainsKey(part);

    public void KeepHello(string part)
    {
        Data.lastOffers[part] = TimeData.GetNowDateTime();
        OnSave();
    }

    void Store(ref DateTime time, DateTime now)
    {
        time = now;
        OnSave();
    }
}
