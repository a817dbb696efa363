namespace GameFrame;

/// <summary>How often the data of a key has been changed; -1 means never.</summary>
public sealed class GameDataVersionEntry
{
    public string dataKey = "";
    public int versionNumber = -1;
}

/// <summary>Counts the changes of synchronised data: a login sees by it whether device or server has the newer copy.</summary>
public sealed class GameDataVersionMgr
{
    const string VersionFile = "GameDataVer";

    static GameDataVersionMgr? instance;

    Dictionary<string, GameDataVersionEntry> versions = [];
    string? folder;

    public static GameDataVersionMgr Instance => instance ??= new GameDataVersionMgr();

    public void AddGameVer(string? dataKey)
    {
        if (string.IsNullOrEmpty(dataKey))
        {
            CLog.Error("GameData:AddGameVer时，DataKey为空");
            return;
        }
        LoadForAccount();
        if (!versions.TryGetValue(dataKey, out var entry))
            versions[dataKey] = entry = new GameDataVersionEntry { dataKey = dataKey };
        entry.versionNumber++;
        FileCrypto.SaveDataFile(VersionFile, JsonText.Write(versions.Values.ToList()), perUser: true);
    }

    public void RequestPlayerData(List<string> dataKeys) => HttpManager.Instance.RequestPlayerData(dataKeys);

    /// <summary>The numbers belong to an account: those of one must never end up in the file of another.</summary>
    void LoadForAccount()
    {
        if (folder == GamePath.Instance.VireRaziDataPath) return;
        (folder, versions) = (GamePath.Instance.VireRaziDataPath, []);
        var text = FileCrypto.ReadLocalDataFile(VersionFile, perUser: true);
        if (text == "") return;
        foreach (var entry in JsonText.ReadList<List<GameDataVersionEntry>>(text)!) versions[entry.dataKey] = entry;
    }

    /// <summary>As at the start of the program.</summary>
    internal static void Reset() => instance = null;
}
