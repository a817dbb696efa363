namespace Varnlake;

/// <summary>A day of the calendar: 1 once its gift has been taken.</summary>
public sealed class Sign_Data
{
    public int day = -1, isGet = -1;
}

/// <summary>What is kept of the daily gifts.</summary>
public sealed class SignData
{
    /// <summary>How often the seventh day was reached.</summary>
    public int GetSeventh_Count;
    public int Cur_SignDay;
    public List<Sign_Data> SignDatas = [];

    /// <summary>The day of the month of the last visit; -1 for never.</summary>
    public int LastSign_Day = -1;

    /// <summary>Its date, which older saves don't know: who comes after a whole month comes on the same day of another one.</summary>
    public DateTime lastVisit;
}

/// <summary>The daily rewards: a calendar of gifts. Its window decides what may be taken. Kept with the next save.</summary>
[ModelRegister("Varnlake")]
public sealed class DailySignMode : RecordMode<SignData>
{
    const int Days = 7;

    public int[] reaward_Configs = [];

    /// <summary>Nothing is left to take on this visit.</summary>
    public bool ToDayIsDone = true;

    /// <summary>Gifts that were taken are in the purse.</summary>
    protected internal override string PlayedIn(string text) => "";

    public override void UpdateDataCallBack(string text)
    {
        base.UpdateDataCallBack(text);
        // The menu asks for every day of it.
        if (Data.SignDatas is { Count: > 0 } week && (week.Count < Days || week.Contains(null!)))
            throw new InvalidDataException("A week that was begun is not whole.");
    }

    public List<Sign_Data> SignData_List
    {
        get
        {
            if (Data.SignDatas.Count < Days || Data.SignDatas.Contains(null!)) BeginWeek();
            return Data.SignDatas;
        }
        set => Data.SignDatas = value;
    }

    public int CUR_SignDay { get => Data.Cur_SignDay; set => Data.Cur_SignDay = value; }
    public int LASTSign_Day { get => Data.LastSign_Day; set => Data.LastSign_Day = value; }
    public int GET_Seventh_Count { get => Data.GetSeventh_Count; set => Data.GetSeventh_Count = value; }

    static DateTime Today => TimeData.GetNowDateTime().Date;

    /// <summary>Its first visit is still to come.</summary>
    public bool IsNewDay => Today.Day != LASTSign_Day || Data.lastVisit != default && Data.lastVisit != Today;

    /// <summary>The first visit of a day counts; after a whole week that was taken a new one begins.</summary>
    /// <returns>The gifts of the seven days.</returns>
    public int[] CountToday()
    {
        var days = SignData_List;
        if (IsNewDay)
        {
            if (CUR_SignDay >= Days && days.TrueForAll(day => IsDone(days.IndexOf(day) + 1))) BeginWeek();
            (LASTSign_Day, Data.lastVisit, CUR_SignDay) = (Today.Day, Today, CUR_SignDay + 1);
        }
        return reaward_Configs = Gifts;
    }

    /// <summary>
    /// One for each day; 0 where there is none. The first week is a better one. It stays so until its last gift was taken and another week
    /// begins.
    /// </summary>
    int[] Gifts
    {
        get
        {
            var isFirst = GET_Seventh_Count == 0 || GET_Seventh_Count == 1 && IsTaken(Days);
            var gifts = isFirst ? Settings.Signin : Settings.Signin2;
            return [.. Enumerable.Range(0, Days).Select(day => (int)gifts.ElementAtOrDefault(day))];
        }
    }

    public bool IsTaken(int day) => SignData_List[day - 1].isGet == 1;

    /// <summary>Also on a day for which the tables have no gift: nobody could take it, and no week would ever be whole.</summary>
    bool IsDone(int day) => IsTaken(day) || Events.GetRewardConfig(Gifts.ElementAtOrDefault(day - 1)) == null;

    public void Take(int day) => SignData_List[day - 1].isGet = 1;

    /// <summary>One waits; the first of a new day comes with the visit of its window.</summary>
    public bool HasGift
    {
        get
        {
            if (IsNewDay) return true;
            for (var day = 1; day <= Math.Min(CUR_SignDay, Days); day++)
                if (!IsDone(day)) return true;
            return false;
        }
    }

    void BeginWeek()
    {
        Data.SignDatas = [.. Enumerable.Range(1, Days).Select(day => new Sign_Data { day = day, isGet = 0 })];
        Data.Cur_SignDay = 0;
    }
}
