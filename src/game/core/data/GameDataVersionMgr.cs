using System.Text.Json;

namespace GameFrame;

/// <summary>How often the data of a key has been changed; -1 means never.</summary>
public sealed class GameDataVersionEntry
{
    public string dataKey = "";
    public int versionNumber = -1;
}

/// <summary>Counts the changes of synchronised data: a login sees by it whether device or server has the newer copy.</summary>
public sealed partial class GameDataVersionMgr
{
    const string VersionFile = "GameDataVer";

    Dictionary<string, GameDataVersionEntry> versions = [];
    string? folder;

    public static GameDataVersionMgr Instance => RunningGame.Get<GameDataVersionMgr>();

    /// <summary>Made by the layer that speaks with servers.</summary>
    internal static partial IDataServer Server { get; }

    public void AddGameVer(string? dataKey)
    {
        if (string.IsNullOrEmpty(dataKey))
        {
            CLog.Error("GameData:AddGameVer时，DataKey为空");
            return;
        }
        Load(GamePath.Instance.VireRaziDataPath);
        EntryOf(dataKey).versionNumber++;
        Save();
    }

    /// <summary>This device has lost the data: whatever the server has is newer.</summary>
    internal void Forget(string dataKey)
    {
        Load(GamePath.Instance.VireRaziDataPath);
        if (versions.Remove(dataKey)) Save();
    }

    public void RequestPlayerData(List<string> dataKeys) => Server.RequestPlayerData(dataKeys);

    GameDataVersionEntry EntryOf(string dataKey)
    {
        if (!versions.TryGetValue(dataKey, out var entry))
            versions[dataKey] = entry = new GameDataVersionEntry { dataKey = dataKey };
        return entry;
    }

    /// <summary>The numbers belong to an account: those of one must never end up in the file of another.</summary>
    void Load(string from)
    {
        if (folder == from) return;
        (folder, versions) = (from, []);
        // One that does not read is put aside, and the copy before it is tried.
        for (var copy = 0; copy < 2 && FileCrypto.ReadGameData(FileOf(VersionFile)) is { Length: > 0 } text; copy++)
        {
            try
            {
                foreach (var entry in JsonText.ReadList<List<GameDataVersionEntry>>(text)!) versions[entry.dataKey] = entry;
                return;
            }
            catch (JsonException error)
            {
                CLog.Error($"[{VersionFile}] {error.Message}");
                SafeFile.PutAside(FileOf(VersionFile));
            }
        }
    }

    void Save() => FileCrypto.SaveGameData(FileOf(VersionFile), JsonText.Write(versions.Values.ToList()));

    string FileOf(string dataKey) => folder + dataKey + ".txt";
}
