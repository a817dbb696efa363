using System.Globalization;
using System.Text.Json;

namespace GameFrame;

/// <summary>
/// Reads configuration tables: text assets of the configuration bundle, named after the class of their rows. Either a plain list,
/// or, in the "engine" form, an object that holds it. A table that is missing or does not read is reported and counts as empty.
/// </summary>
public static class ConfigRead
{
    public static readonly string configAssetbundle = AppSetting.ConfigBundleDir.TrimEnd('/');

    sealed class State
    {
        public ResourcesInfo? configRes;
        public bool IsUserJsonUtility;
        public int started, finished;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>The configuration bundle; set before anything is read.</summary>
    public static ref ResourcesInfo? configRes => ref My.configRes;

    /// <summary>Which form <see cref="ReadTableByName"/> takes.</summary>
    public static ref bool IsUserJsonUtility => ref My.IsUserJsonUtility;

    // ---- lists and single records

    public static List<T>? readConfig<T>() => TextOf<T>() is { } text ? ReadRows<T>(text, isWrapped: false) : null;

    public static T? readConfigV<T>() where T : class => readConfig<T>()?.FirstOrDefault();

    /// <summary>The whole table is one record.</summary>
    public static T? readConfigVByEngineJson<T>() where T : class =>
        TextOf<T>() is { } text ? Guarded(typeof(T).Name, () => JsonText.ReadObject<T>(text)) : null;

    /// <summary>Nothing, without a word, when there is no such table. Empty rows are left out: the game can do without them.</summary>
    public static List<T>? ReadTableByName<T>(string name)
    {
        if (configRes?.LoadAsset<TextAsset>(null, name) is not { } asset) return null;
        var rows = ReadRows<T>(asset.Text, IsUserJsonUtility, name);
        if (rows.RemoveAll(static row => row == null) is > 0 and var empty) CLog.Error($"配置文件{name}不合法: {empty} empty rows");
        return rows;
    }

    // ---- tables by key

    public static void readConfig<TKey, T>(Dictionary<TKey, T> table) where T : BaseConfig where TKey : notnull =>
        Count(() => Fill(table, isWrapped: false));

    public static void readConfigByEngineJson<TKey, T>(Dictionary<TKey, T> table) where T : BaseConfig where TKey : notnull =>
        Count(() => Fill(table, isWrapped: true));

    public static void ReloadConfig<TKey, T>(Dictionary<TKey, T> table) where T : BaseConfig where TKey : notnull
    {
        table.Clear();
        Fill(table, isWrapped: false);
    }

    /// <summary>Pieces that end in "^", each under the text between its first ":" and the next ",".</summary>
    public static Dictionary<string, string>? readConfigB<T>()
    {
        Dictionary<string, string>? table = null;
        Count(() =>
        {
            if (TextOf<T>() is not { } text) return;
            table = [];
            foreach (var piece in text.Split('^')[..^1])
            {
                if (piece == "") continue;
                if (KeyOf(piece) is { Length: > 0 } key) table.Add(key, piece);
                else CLog.Error("配置文件" + typeof(T).Name + " 中数据[" + piece + "]不合法");
            }
        });
        return table;
    }

    /// <summary>Done in the first frame in which every read that was begun has ended.</summary>
    public static Task waitLoadComplate()
    {
        if (My.started == My.finished) return Task.CompletedTask;
        var done = new TaskCompletionSource();
        Engine.Current.Coroutines.Start(Wait());
        return done.Task;

        System.Collections.IEnumerator Wait()
        {
            yield return Awning.Wait.Until(() => My.started == My.finished);
            done.SetResult();
        }
    }

    static void Count(Action read)
    {
        My.started++;
        try { read(); }
        finally { My.finished++; }
    }

    static void Fill<TKey, T>(Dictionary<TKey, T> table, bool isWrapped) where T : BaseConfig where TKey : notnull
    {
        if (TextOf<T>() is not { } text) return;
        foreach (var row in ReadRows<T>(text, isWrapped))
            if (row == null) throw new ContentException($"The table {typeof(T).Name} has an empty row.");
            else if (!table.TryAdd(Key<TKey>(row.UniqueID), row)) CLog.Error($"表[{typeof(T).Name}]中有相同键({row.UniqueID})");
    }

    /// <summary>Whole numbers come in several sizes; the table decides on one.</summary>
    static TKey Key<TKey>(object id) =>
        id is TKey key ? key : (TKey)Convert.ChangeType(id, typeof(TKey), CultureInfo.InvariantCulture);

    static string? TextOf<T>()
    {
        if (configRes == null) CLog.Error("ResourcesInfo为NULL");
        if (configRes?.LoadAsset<TextAsset>(null, typeof(T).Name) is { } asset) return asset.Text;
        CLog.Error("配置文件不存在" + typeof(T).Name);
        return null;
    }

    static List<T> ReadRows<T>(string text, bool isWrapped, string? name = null) => Guarded(name ?? typeof(T).Name,
        () => isWrapped ? JsonText.ReadObject<UnSerialization<T>>(text)?.Datas : JsonText.ReadList<List<T>>(text)) ?? [];

    static T? Guarded<T>(string name, Func<T?> read) where T : class
    {
        try { return read(); }
        catch (JsonException error)
        {
            CLog.Error("配置文件" + name + "不合法:" + error.Message);
            return null;
        }
    }

    static string? KeyOf(string piece)
    {
        var colon = piece.IndexOf(':');
        var comma = colon < 0 ? -1 : piece.IndexOf(',', colon);
        return comma < 0 ? null : piece[(colon + 1)..comma].Trim('"');
    }
}

/// <summary>Tables that come as text, for example from an online parameter.</summary>
public static class CustomConfigRead<T>
{
    /// <summary>Fails on a text that is no list of rows.</summary>
    public static void ReadConfig(string text, out List<T> list) => list = JsonText.ReadList<List<T>>(text) ?? [];
}
