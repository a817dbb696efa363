/*
 * Holds one table of entries by key in the state of the running game, which OnInit fills from the
 * file and OnSave writes back. Reads go through Find and leave the table alone, while the setters
 * go through Entry, which adds a missing key. Changes and deletions stay in memory until the next
 * OnSave.
 */
using System.Text;

namespace GameFrame;

/// <summary>
/// Small settings and flags that survive a restart. All of them are in memory; <see cref="OnSave"/> writes the whole table.
/// Before <see cref="OnInit"/> reads give their defaults and writes do nothing.
/// </summary>
public static class UserDataPrefs
{
    sealed class State
    {
        /// <summary>
        /// Null until OnInit has run, which is also how a second OnInit is recognised and ignored.
        /// </summary>
        public Dictionary<string, UserVariable>? table;
    }

    static State My => RunningGame.Get<State>();

    static string FilePath => GamePath.Instance.UserDataPath + GameConst.UserDataFileName;

    public static void OnInit()
    {
        if (My.table != null)
        {
            CLog.DefaultLog("UserDataPrefs已经初始化");
            return;
        }
        // Set before the file is read, so the setters work even when nothing could be loaded.
        My.table = [];
        var stored = SafeFile.Read(FilePath, bytes => UserDataFile.Read(Encoding.UTF8.GetString(bytes)),
            error => CLog.Error($"{FilePath}: {error.Message}"));
        if (stored == null) DataManagerPool.Instance.NoteDamage(FilePath);
        // Entries without a key are dropped, and of two with the same key the later one wins.
        foreach (var variable in stored ?? [])
            if (!string.IsNullOrEmpty(variable.Key)) My.table[variable.Key] = variable;
    }

    public static void OnSave()
    {
        if (DataManagerPool.IsStorageDisabled) CLog.Warning("UserDataPrefs数据存储功能被禁用了");
        else if (My.table != null) FileManager.Instance.SaveFile(FilePath, UserDataFile.Write(My.table.Values), utf8: true);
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
        // A null value is ignored: the old text stays and no entry is made.
        if (value != null && Entry(key) is { } entry) entry.StrVar = value;
    }

    /// <summary>
    /// The default stands in only for a missing entry: after SetString("a", "x"), GetInt("a", 5)
    /// gives 0, because the entry exists and its whole number was never set.
    /// </summary>
    public static int GetInt(string? key, int defaultValue = 0) => Find(key)?.IntVar ?? defaultValue;
    public static float GetFloat(string? key, float defaultValue = 0) => Find(key)?.FloatVar ?? defaultValue;
    public static string GetString(string? key, string defaultValue = "") => Find(key)?.StrVar ?? defaultValue;

    public static bool HasKey(string? key) => Find(key) != null;

    public static void DeleteKey(string? key)
    {
        if (HasKey(key)) My.table!.Remove(key!);
    }

    public static void DeleteAll() => My.table?.Clear();

    static UserVariable? Find(string? key) => string.IsNullOrEmpty(key) ? null : My.table?.GetValueOrDefault(key);

    static UserVariable? Entry(string? key)
    {
        if (My.table == null || string.IsNullOrEmpty(key)) return null;
        if (!My.table.TryGetValue(key, out var entry)) My.table[key] = entry = new UserVariable { Key = key };
        return entry;
    }
}
