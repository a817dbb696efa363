namespace Varnlake;

/// <summary>Moments at which an advert may come.</summary>
public enum NOTFICTION
{
    Level_Win_Next = 1,
    Level_Win_Home = 2,
    Level_Fail_Restart = 3,
    Level_Fail_Home = 4,
    Level_Pause_Home = 5,
    Level_Pause_Close = 6,
    Level_Pause_Continue = 7,
    Level_Pause_Restart = 8,
    InsertProp_Get = 9,
    BuyHp_Home = 10,
    Insert_Time = 11,
}

/// <summary>Decides by the table whether a break in the game brings an advert.</summary>
public sealed class InsertManager
{
    const string Place = "Varnlake";

    readonly Dictionary<int, int> moduleCounters = [];

    public static InsertManager Instance => RunningGame.Get<InsertManager>();

    /// <summary>Called once, when the tables are there.</summary>
    public void RegistAddMessage()
    {
        foreach (var moment in Enum.GetValues<NOTFICTION>())
            MsgDispatcher.AddEventListener(moment.ToString(), _ => MoudleTrigger(moment));
        if (AdsManager.Instance is not { } adverts) return;
        // The game is silent exactly as long as an advert covers it.
        adverts.InterstPlayCallBack += isShown => MsgDispatcher.SendMessage(GameEvent.SetVideoPause, isShown);
        adverts.InterstCloseCallBack += () => MsgDispatcher.SendMessage(GameEvent.SetVideoPause, false);
    }

    /// <summary>Tells everybody who listens for it by its name.</summary>
    public void CallEvent(NOTFICTION moment) => MsgDispatcher.SendMessage(moment.ToString());

    /// <summary>Every rule is asked, for each counts how often that happens.</summary>
    public void MoudleTrigger(NOTFICTION moment)
    {
        var rules = Tables.dicInsertType.Values.Where(rule => rule.id == (int)moment).ToList();
        if (rules.Count == 0) return;
        CLog.Log($"---------------------------->event{(int)moment}");
        foreach (var rule in rules)
            if (Holds(rule) && rule.moudle == InsertTypeConfig.Adverts && MyCustomTool.Instance.HasADs)
            {
                if (rule.eventID == (int)NOTFICTION.Insert_Time) AdsManager.Instance?.ShowTimerInterst(Place, false);
                else AdsManager.Instance?.ShowInterstNew(Place, false);
            }
    }

    bool Holds(InsertTypeConfig rule)
    {
        try
        {
            var conditions = EvCondit.Parse(rule.condition);
            var holding = conditions.Count(condition => Holds(condition, rule.moudle));
            return rule.condition.Contains('|') ? holding > 0 : holding == conditions.Count;
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            CLog.Error($"InsertTypeConfig {rule.id}: '{rule.condition}' {error.Message}");
            return false;
        }
    }

    bool Holds(EvCondit condition, int module) => condition.mType switch
    {
        EvCondit.Always => true,
        EvCondit.FromLevel => Player.Level > condition.mValue_1,
        EvCondit.Often => IsTurn(module, condition.mValue_1),
        EvCondit.OftenFromLevel => Player.Level > condition.mValue_1 && IsTurn(module, condition.mValue_2),
        EvCondit.Interval => IsLongAgo(condition.mValue_1),
        _ => false,
    };

    /// <summary>All but every so many times.</summary>
    bool IsTurn(int module, int every)
    {
        var count = moduleCounters.GetValueOrDefault(module) + 1;
        var isTurn = count < every;
        moduleCounters[module] = isTurn ? count : 0;
        return isTurn;
    }

    /// <summary>From now on the time counts anew, whatever else keeps the advert away.</summary>
    static bool IsLongAgo(int seconds)
    {
        var now = TimeHelper.ToTimestampLong(Engine.Current.Clock.Now);
        if (now - Player.InsertCD < seconds * 1000L) return false;
        CLog.Log($"----------------------condition.mType{EvCondit.Interval}");
        Player.InsertCD = now;
        return true;
    }
}
