using System.Text;

namespace GameFrame;

/// <summary>
/// Small settings and flags that survive a restart. All of them are in memory; <see cref="OnSave"/> writes the whole table.
/// Before <see cref="OnInit"/> reads give their defaults and writes do nothing.
/// </summary>
public static class UserDataPrefs
{
    static Dictionary<string, UserVariable>? table;

    static string FilePath => GamePath.Instance.UserDataPath + GameConst.UserDataFileName;

    public static void OnInit()
    {
        if (table != null)
        {
            CLog.DefaultLog("UserDataPrefs已经初始化");
            return;
        }
        table = [];
        var stored = SafeFile.Read(FilePath, bytes => UserDataFile.Read(Encoding.UTF8.GetString(bytes)),
            error => CLog.Error($"{FilePath}: {error.Message}"));
        foreach (var variable in stored ?? [])
            if (!string.IsNullOrEmpty(variable.Key)) table[variable.Key] = variable;
    }

    public static void OnSave()
    {
        if (DataManagerPool.IsStorageDisabled) CLog.Warning("UserDataPrefs数据存储功能被禁用了");
        else if (table != null) FileManager.Instance.SaveFile(FilePath, UserDataFile.Write(table.Values), utf8: true);
    }

    public static void SetInt(string? key, int value)
    {
        if (Entry(key) is { } entry) entry.IntVar = value;
    }

    public static void SetFloat(string? key, float value)
    {
        if (Entry(key) is { } entry) entry.FloatVar = value;
    }

    public static void SetString(string? key, string? value)
    {
        if (value != null && Entry(key) is { } entry) entry.StrVar = value;
    }

    public static int GetInt(string? key, int defaultValue = 0) => Find(key)?.IntVar ?? defaultValue;
    public static float GetFloat(string? key, float defaultValue = 0) => Find(key)?.FloatVar ?? defaultValue;
    public static string GetString(string? key, string defaultValue = "") => Find(key)?.StrVar ?? defaultValue;

    public static bool HasKey(string? key) => Find(key) != null;

    public static void DeleteKey(string? key)
    {
        if (HasKey(key)) table!.Remove(key!);
    }

    public static void DeleteAll() => table?.Clear();

    static UserVariable? Find(string? key) => string.IsNullOrEmpty(key) ? null : table?.GetValueOrDefault(key);

    static UserVariable? Entry(string? key)
    {
        if (table == null || string.IsNullOrEmpty(key)) return null;
        if (!table.TryGetValue(key, out var entry)) table[key] = entry = new UserVariable { Key = key };
        return entry;
    }
}
