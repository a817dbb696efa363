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

    /// <summary>The day of the month of the last gift; -1 for never.</summary>
    public int LastSign_Day = -1;
}

/// <summary>The calendar of daily gifts. Its window decides what may be taken. Kept with the next save.</summary>
[ModelRegister("Varnlake")]
public sealed class DailySignMode : RecordMode<SignData>
{
    const int Days = 7;

    public int[] reaward_Configs = [];

    /// <summary>Nothing is left to take on this visit.</summary>
    public bool ToDayIsDone = true;

    public List<Sign_Data> SignData_List
    {
        get
        {
            if (Data.SignDatas is not { Count: > 0 }) BeginWeek();
            return Data.SignDatas!;
        }
        set => Data.SignDatas = value;
    }

    public int CUR_SignDay { get => Data.Cur_SignDay; set => Data.Cur_SignDay = value; }
    public int LASTSign_Day { get => Data.LastSign_Day; set => Data.LastSign_Day = value; }
    public int GET_Seventh_Count { get => Data.GetSeventh_Count; set => Data.GetSeventh_Count = value; }

    void BeginWeek()
    {
        Data.SignDatas = [.. Enumerable.Range(1, Days).Select(day => new Sign_Data { day = day, isGet = 0 })];
        Data.Cur_SignDay = 0;
    }
}
