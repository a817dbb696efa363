/*
 * Looks up video buttons by id in a dictionary kept in the State that RunningGame hands out. A
 * lookup first loads the table unless it is marked as loaded; an id without a row is logged and
 * gives null.
 */
namespace GameFrame;

/// <summary>The table of all video buttons. It is read when the first of them is shown.</summary>
public static class VideoBtnManager
{
    internal const string Table = "VideoBtnConfig";

    sealed class State
    {
        public Dictionary<int, VideoBtnData> table = [];
        public bool isLoaded;
    }

    static State My => RunningGame.Get<State>();

    public static VideoBtnData? GetVideoBtnData(int id)
    {
        LoadVideoBtnData();
        if (My.table.TryGetValue(id, out var row)) return row;
        Log.Info($"未找到视频按钮数据===[{id}]");
        return null;
    }

    public static void LoadVideoBtnData()
    {
        if (My.isLoaded) return;
        if (ConfigRead.configRes == null)
        {
            // isLoaded stays false here, so the next lookup tries again.
            CLog.Error("videoBtn:配置文件AB资源为null");
            return;
        }
        CLog.Log("videoBtn:读取视频按钮数据");
        // A fresh dictionary, so that no rows from before a reload linger. Of two rows with one id
        // the first stays.
        My.table = [];
        foreach (var row in ConfigRead.ReadTableByName<VideoBtnData>(Table) ?? [])
            if (!My.table.TryAdd(row.id, row)) CLog.Error($"表[视频表]中有相同键({row.id})");
        My.isLoaded = true;
    }

    public static void SetVideoBtnData(Dictionary<int, VideoBtnData> rows) => (My.table, My.isLoaded) = (rows, true);

    /// <summary>The next reader gets the tables of then.</summary>
    public static void MarkNeedReload() => My.isLoaded = false;
}
