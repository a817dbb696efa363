namespace Varnlake;

/// <summary>When an event is open.</summary>
public sealed class ActDataConfig : BaseConfig
{
    public int Id;
    public string Name = "";
    public int SystemId, TimeType;

    /// <summary>Days of the week, from Monday 1 to Sunday 7, in pairs of the first and the last.</summary>
    public int[] OpenWeekTime = [];
    public List<ListArrayInt> StartTime = [], EndTime = [];
    public int CloseRegistrationTimeAdvance;

    /// <summary>For so many days a prize waits for the player.</summary>
    public int clearDataDelayDay;
    public string Describe = "", Icon = "";

    public override object UniqueID => Id;

    /// <summary>Monday is 1.</summary>
    public static int NumberOf(DateTime day) => ((int)day.DayOfWeek + 6) % 7 + 1;

    /// <summary>With this one; none when it is closed.</summary>
    public int? DaysLeft(int day)
    {
        for (var i = 0; i + 1 < OpenWeekTime.Length; i += 2)
            if (OpenWeekTime[i] <= day && day <= OpenWeekTime[i + 1]) return OpenWeekTime[i + 1] - day + 1;
        return null;
    }
}
