using System.Globalization;
using System.Text.Json;

namespace Varnlake;

interface IConfigTable
{
    void ReadBundle();

    /// <returns>Whether there are rows that replace those of the package.</returns>
    bool ReadOnline();
}

/// <summary>
/// Rows by their key, in the order of the table. Remote configuration (an online parameter) replaces those of the package.
/// </summary>
/// <param name="onlineKey">The parameter; empty for none.</param>
/// <param name="title">What the log calls the table.</param>
/// <param name="twice">What it says of a repeated key. {0} is the parameter, {1} the key.</param>
/// <param name="colon">What it puts before the text of the parameter.</param>
/// <param name="isQuiet">It says nothing of a parameter that is not set or does not read.</param>
public class ConfigTable<TKey, T>(string onlineKey, string title, string twice, string colon, bool isQuiet)
    : Dictionary<TKey, T>, IConfigTable where T : BaseConfig where TKey : notnull
{
    void IConfigTable.ReadBundle()
    {
        Clear();
        ConfigRead.readConfigByEngineJson(this);
    }

    bool IConfigTable.ReadOnline() => onlineKey != "" && ReadOnline(onlineKey);

    /// <param name="parameter">One that counts in place of the usual one.</param>
    internal bool ReadOnline(string parameter)
    {
        if (OnlineRows.Read<T>(parameter, title + "在线参数" + colon, title, isQuiet) is not { } rows) return false;
        Clear();
        foreach (var row in rows)
            if (!TryAdd((TKey)row.UniqueID, row))
                CLog.Log(string.Format(CultureInfo.InvariantCulture, twice, parameter, row.UniqueID));
        return true;
    }
}

/// <summary>A table whose rows have numbers, as nearly all do.</summary>
public sealed class ConfigTable<T>(
    string onlineKey = "", string title = "", string twice = "表[{0}]中有相同键({1})", string colon = ":", bool isQuiet = false)
    : ConfigTable<int, T>(onlineKey, title, twice, colon, isQuiet) where T : BaseConfig;

/// <summary>What the makers of the game have changed since the package was built.</summary>
static class OnlineRows
{
    /// <summary>None when the parameter is not set or does not read: what the package brought stays then.</summary>
    public static List<T>? Read<T>(string key, string label, string title, bool isQuiet = false) where T : class
    {
        var text = AppInfoManager.Instance.GetOnlineConfigParams(key);
        NLogger.Log(0, label + text);
        if (string.IsNullOrEmpty(text))
        {
            if (!isQuiet) CLog.Log(title + "在线参数为空");
            return null;
        }
        try
        {
            CustomConfigRead<T>.ReadConfig(text, out var rows);
            if (!rows.Contains(null!)) return rows;
        }
        catch (JsonException) { }
        if (!isQuiet) CLog.Log(title + "在线参数不对");
        return null;
    }
}
