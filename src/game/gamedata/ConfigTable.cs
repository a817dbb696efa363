using System.Globalization;
using System.Text.Json;

namespace Varnlake;

interface IConfigTable
{
    void ReadBundle();
    void ReadOnline();
}

/// <summary>Rows by their id, in the order of the table. An online parameter replaces those of the package.</summary>
/// <param name="onlineKey">The parameter; empty for none.</param>
/// <param name="title">What the log calls the table.</param>
/// <param name="twice">What it says of a repeated id. {0} is the parameter, {1} the id.</param>
/// <param name="colon">What it puts before the text of the parameter.</param>
public sealed class ConfigTable<T>(
    string onlineKey = "", string title = "", string twice = "表[{0}]中有相同键({1})", string colon = ":")
    : Dictionary<int, T>, IConfigTable where T : BaseConfig
{
    void IConfigTable.ReadBundle()
    {
        Clear();
        ConfigRead.readConfigByEngineJson(this);
    }

    void IConfigTable.ReadOnline()
    {
        if (onlineKey == "" || OnlineRows.Read<T>(onlineKey, title + "在线参数" + colon, title) is not { } rows) return;
        Clear();
        foreach (var row in rows)
            if (!TryAdd((int)row.UniqueID, row))
                CLog.Log(string.Format(CultureInfo.InvariantCulture, twice, onlineKey, row.UniqueID));
    }
}

/// <summary>What the makers of the game have changed since the package was built.</summary>
static class OnlineRows
{
    /// <summary>None when the parameter is not set or does not read: what the package brought stays then.</summary>
    public static List<T>? Read<T>(string key, string label, string title) where T : class
    {
        var text = AppInfoManager.Instance.GetOnlineConfigParams(key);
        NLogger.Log(0, label + text);
        if (string.IsNullOrEmpty(text))
        {
            CLog.Log(title + "在线参数为空");
            return null;
        }
        try
        {
            CustomConfigRead<T>.ReadConfig(text, out var rows);
            if (!rows.Contains(null!)) return rows;
        }
        catch (JsonException) { }
        CLog.Log(title + "在线参数不对");
        return null;
    }
}
