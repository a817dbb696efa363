namespace Varnlake;

/// <summary>Coins, stars and keys, the piggy bank, and coins for watching videos.</summary>
partial class GameMode
{
    int advertCoinAmount;

    public int Coin { get => Data.coin; set => Data.coin = value; }
    public int Star { get => Data.star; set => Data.star = value; }
    public int StarX { get => Data.starX; set => Data.starX = value; }
    public int Ckey { get => Data.ckey; set => Data.ckey = value; }

    /// <summary>Stars can be exchanged: those that are won now count for that, too.</summary>
    internal bool IsStarXOpen => Level >= StarXLevel && ActControl.I.IsStarXTimeOpen();

    /// <summary>Won with the last level.</summary>
    public int LastGetStar { get; set; }

    /// <summary>Saves what comes in; who spends saves with what was bought.</summary>
    public void CoinChange(bool add, int amount)
    {
        Data.coin += add ? amount : -amount;
        if (add) OnSave();
        Tell(GameEvent.OnCoinChange);
    }

    public void AddStar(int amount)
    {
        Data.star += amount;
        Data.starSeasonTotal += amount;
        LastGetStar = amount;
        if (IsStarXOpen) Data.starX += amount;
        OnSave();
    }

    /// <summary>Won, and not taken yet: whoever leaves the game before that has them at the next start.</summary>
    public void OfferStars(int amount)
    {
        (Data.wonStars, Data.wonStarX) = (amount, IsStarXOpen ? amount : 0);
        OnSave();
    }

    /// <param name="amount">May be more than was offered.</param>
    public void TakeStars(int amount)
    {
        // Another computer has found them meanwhile.
        if (Data.wonStars == 0) return;
        (Data.wonStars, Data.wonStarX) = (0, 0);
        AddStar(amount);
    }

    void FindWonStars()
    {
        Data.star += Data.wonStars;
        Data.starSeasonTotal += Data.wonStars;
        Data.starX += Data.wonStarX;
        (Data.wonStars, Data.wonStarX) = (0, 0);
    }

    // ---- the piggy bank

    public bool PigOpen { get => Data.pigOpen; set => Data.pigOpen = value; }
    public bool PigHalfOpen { get => Data.pighalfOpen; set => Data.pighalfOpen = value; }
    public int LookLimitADCount { get => Data.lookLimitADCount; set => Data.lookLimitADCount = value; }
    public int LookPigADCount { get => Data.lookPigADCount; set => Data.lookPigADCount = value; }

    /// <summary>Players have one by now.</summary>
    public bool IsPigThere => Level > Settings.SavingPotOpen && Settings.PigMax > 0 && (HasShop || IsChina || IsPigAD);

    /// <summary>It gets the same with every level won.</summary>
    public void FeedPig()
    {
        Data.wonPig = false;
        if (IsPigThere) SavingPotDataSave();
        else OnSave();
    }

    public int SavingGoldCount { get => Data.SavingGoldCount; set => Data.SavingGoldCount = value; }

    /// <summary>A level was won. It holds no more than it can.</summary>
    public void SavingPotDataSave()
    {
        var coins = Math.Min(Data.SavingGoldCount + Settings.PigAddCount, Settings.PigMax);
        FillSavingPot(coins, (float)coins / Settings.PigMax);
    }

    public void CloseSavingPotDataSave() => FillSavingPot(0, 0);

    internal void FillSavingPot(int coins, float part)
    {
        (Data.SavingGoldCount, Data.SavingGoldIndex) = (coins, part);
        OnSave();
    }

    /// <summary>The coins, and how full it is from 0 to 1.</summary>
    public object[] GetSavingPotCount() => [Data.SavingGoldCount, Data.SavingGoldIndex];

    // ---- the chain of gifts

    /// <summary>Steps taken today.</summary>
    public int ContinuousExchangekey { get => Data.ContinuousExchangekey; set => Data.ContinuousExchangekey = value; }
    public string ContinuousExchangeDay { get => Data.continuousExchangeDay; set => Data.continuousExchangeDay = value; }

    // ---- coins for a video, a few times a day

    public int ADCoinCount { get => Data.adCoinCount; set => Data.adCoinCount = value; }
    public DateTime LastADCoinTime { get => Data.lastADCoinTime; set => Data.lastADCoinTime = value; }

    /// <summary>Each has its coin in the shop.</summary>
    public int ADCoinsADay => Math.Clamp(Settings.ADCoinCount, 0, 10);

    /// <summary>Nobody waits for the first ones of a day, whatever has become of the clock since the last ones.</summary>
    bool IsFirstADCoin => Data.adCoinCount >= ADCoinsADay;

    DateTime NextADCoin => Data.lastADCoinTime.AddSeconds(Settings.ADCoinTime);

    /// <summary>Drawn once for each video.</summary>
    public int ADCoin => advertCoinAmount == 0 && Settings.ADCoin is [var least, var most, ..]
        ? advertCoinAmount = DataHelpTool.Range((int)least, (int)most) * 10
        : advertCoinAmount;

    /// <summary>Whether there are some now. The first question of a day begins the count anew.</summary>
    public bool CheckADCoin()
    {
        if (Tables.dicStore.Values.All(offer => offer.Type != StoreConfig.CoinsForVideo)) return false;
        var now = TimeData.GetNowDateTime();
        TimeData.CatchUp(ref Data.lastADCoinTime, now);
        if (now.Date == Data.lastADCoinTime.Date && Data.adCoinCount != -1)
        {
            // Before an update there may have been more of them.
            Data.adCoinCount = Math.Min(Data.adCoinCount, ADCoinsADay);
            return Data.adCoinCount > 0 && (IsFirstADCoin || now >= NextADCoin);
        }
        Data.adCoinCount = ADCoinsADay;
        return true;
    }

    /// <summary>The video has been watched.</summary>
    public void GetADCoin()
    {
        var amount = ADCoin;
        advertCoinAmount = 0;
        Data.adCoinCount--;
        Data.lastADCoinTime = TimeData.GetNowDateTime();
        CoinChange(true, amount);
    }

    /// <summary>Seconds until the next one.</summary>
    public int ADCoinCD() => (int)Math.Max(0, (NextADCoin - TimeData.GetNowDateTime()).TotalSeconds);
}
