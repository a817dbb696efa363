using System.Text.Json;

namespace GameFrame;

/// <summary>How often a lesson was begun, or ended.</summary>
public sealed class GuideCashData
{
    public int guideId, count;
}

/// <summary>What reports count over several runs of one game.</summary>
public sealed class CashData
{
    public List<GuideCashData> StartguideCount = [], CompleteguideCount = [];

    /// <summary>Events that are sent once only, and have been.</summary>
    public List<string> OnceReportKeys = [];

    /// <summary>Always empty; older versions read them.</summary>
    public List<string> OnceReportEvent = [], EventReportQueue = [], EventReportFailQueue = [];

    /// <summary>The one of this lesson; a new one when it is the first time.</summary>
    public static GuideCashData GetGuideCashData(int guideId, List<GuideCashData> list)
    {
        // A damaged file may have lines that are nothing.
        if (list.Find(guide => guide?.guideId == guideId) is { } known) return known;
        list.Add(new GuideCashData { guideId = guideId });
        return list[^1];
    }
}

/// <summary>The same over all games of a collection.</summary>
public sealed class GlobalCashData
{
    public List<string> GameIsplayed = [];
    public string lastGameName = "";
}

/// <summary>Keeps both in files of their own, which are only read at the start.</summary>
public static class CashDataUtility
{
    sealed class State
    {
        public CashData Game = new();
        public GlobalCashData Global = new();
    }

    static State My => RunningGame.Get<State>();

    public static CashData SDKCashData => My.Game;
    public static GlobalCashData SDKGlobalCashData => My.Global;

    static string GameFile => GamePath.Instance.UserDataPath + AppSetting.VireRaziName + "CashData.txt";
    static string GlobalFile => GamePath.Instance.UserDataPath + "GlobalCashData.txt";

    public static void ReadCashData()
    {
        My.Game = Read(GameFile, "数据", My.Game);
        My.Global = Read(GlobalFile, "全局数据", My.Global);
    }

    public static void SaveCashData() => Save(GameFile, "数据", SDKCashData);
    public static void SaveGlobalCashData() => Save(GlobalFile, "全局数据", SDKGlobalCashData);

    static void Save<T>(string path, string name, T record)
    {
        var text = JsonText.Write(record);
        CLog.SdkLog($"缓存SDK{name}:{text}");
        FileManager.Instance.SaveFile(path, text, utf8: true);
    }

    /// <summary>A file that does not read changes nothing; an empty one begins anew.</summary>
    static T Read<T>(string path, string name, T known) where T : class, new()
    {
        if (!FileManager.Instance.IsFileExists(path)) return known;
        try
        {
            var text = FileManager.Instance.ReadFileText(path, utf8: true);
            CLog.SdkLog($"读取SDK{name}:{text}");
            return text == "" ? new T() : JsonText.ReadObject<T>(text) ?? new T();
        }
        // Another program may hold it. Nobody has to wait for the game because of that.
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            CLog.SdkLog($"{typeof(T).Name}数据异常：{error.Message}");
            return known;
        }
    }
}
