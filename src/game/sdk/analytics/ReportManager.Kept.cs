using System.Text.Json;

namespace GameFrame;

/// <summary>Where the player came from: the class is the event, and goes to those who count such things.</summary>
public abstract class AFReportBaseData
{
    public bool att;
    public string GetEventKey() => GetType().Name;
}

// Records that are used again and again, and reports of any other kind.
public sealed partial class ReportManager
{
    readonly Dictionary<string, NewReportJsonProperties> dicJsonData = [];

    /// <summary>The record that all share: to be filled and sent at once.</summary>
    /// <param name="ClearProperties">Without it, what the last one wrote is still there.</param>
    /// <param name="IsNew">One of its own instead, unless it is the first.</param>
    public T GetNewReportJsonData<T>(bool ClearProperties, bool IsNew) where T : NewReportJsonProperties, new()
    {
        if (!dicJsonData.TryGetValue(typeof(T).Name, out var record)) dicJsonData[typeof(T).Name] = record = new T();
        else if (IsNew) record = new T();
        record.game_name = Game;
        if (ClearProperties) record.ClearProperties();
        return (T)record;
    }

    public void NewReportCustomize(NewReportJsonProperties record) => OnNewEvent(record);

    public void ReportAttEvent(AFReportBaseData record)
    {
        var eventId = record.GetEventKey();
        if (!record.att) CLog.Warning($"AF归因上报[{eventId}],att属性设置错误");
        record.att = true;
        var jsonProperties = JsonSerializer.Serialize(record, record.GetType(), JsonText.Options);
        CLog.ReportLog($"AF归因上报：key[{eventId}]--JsonProperties[{jsonProperties}]");
        OnNewEvent(eventId, jsonProperties);
    }
}
