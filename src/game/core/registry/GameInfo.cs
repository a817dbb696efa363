namespace GameFrame;

/// <summary>A game of the collection, from the table that comes with the program.</summary>
public sealed class GameInfo
{
    public int GameIndex;
    public string GameName = "";

    /// <summary>0: everything comes with the program.</summary>
    public int GPAssetPackType;
    public string? GPAssetPackName;
}

public static partial class GameFrameEntry
{
    public static int GetAssetPackType(string name) => My.gameInfos?.GetValueOrDefault(name)?.GPAssetPackType ?? 0;

    /// <summary>The first game of a name counts.</summary>
    internal static void SetGameInfos(string text)
    {
        var infos = new Dictionary<string, GameInfo>();
        foreach (var info in JsonText.ReadList<GameInfo[]>(text) ?? [])
            if (!infos.TryAdd(info.GameName, info)) CLog.Warning("多玩法信息表中有重复的GameName=[" + info.GameName + "]");
        My.gameInfos = infos;
        CLog.DefaultLog("加载多玩法信息配置表成功" + text);
    }
}
