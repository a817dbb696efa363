using System.Text.Json;

namespace GameFrame;

/// <summary>How often the data of a key has been changed; -1 means never.</summary>
public sealed class GameDataVersionEntry
{
    public string dataKey = "";
    public int versionNumber = -1;

    /// <summary>In a file of its own.</summary>
    internal ServerCopy copy = new();

    internal int LastOnServer => copy.known.Count == 0 ? versionNumber : copy.number;

    internal void Agree(int number, string digest) => (versionNumber, copy) = (number, new ServerCopy { number = number, known = [digest] });
}

/// <summary>What the server has of a key.</summary>
sealed class ServerCopy
{
    /// <summary>The server's own number when it and this device last had the same.</summary>
    public int number = -1;

    /// <summary>
    /// Digests of what they had, and of whatever has gone to the server since without an answer. A copy on the server that is none of
    /// these comes from another device. Older versions of the game have left none.
    /// </summary>
    public List<string> known = [];

    public void Send(string digest)
    {
        // Nothing is agreed on yet.
        if (known.Count == 0) known.Add("");
        if (known.Count == 1 || known[^1] != digest) known.Add(digest);
    }
}

/// <summary>Counts the changes of synchronized data: a login sees by it whether device or server has the newer copy.</summary>
public sealed partial class GameDataVersionMgr
{
    const string VersionFile = "GameDataVer", CopyFile = "GameDataServer";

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
        // By itself, since a transaction may be on its way to the disk. Data that is still missing there must not look newer.
        if (DataManagerPool.Instance.IsAllWritten) FileCrypto.SaveGameData(FileOf(VersionFile), VersionText);
    }

    /// <summary>This device has lost the data: whatever the server has is newer. Unless there has never been any.</summary>
    internal void Forget(DataManagerBase model)
    {
        Load(GamePath.Instance.VireRaziDataPath);
        if (!versions.TryGetValue(model.DataKey, out var entry) || entry.copy.known is [""]) return;
        // Nothing has been played in what is here now.
        entry.Agree(-1, Digest(model, OwnText(model.DataKey)));
        Save();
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
        foreach (var entry in Read(VersionFile, JsonText.ReadList<List<GameDataVersionEntry>>) ?? []) versions[entry.dataKey] = entry;
        foreach (var (key, copy) in Read(CopyFile, JsonText.ReadObject<Dictionary<string, ServerCopy>>) ?? []) EntryOf(key).copy = copy;
    }

    /// <summary>A file that does not read is put aside, and the copy before it is tried.</summary>
    T? Read<T>(string file, Func<string, T?> read) where T : class
    {
        for (var copy = 0; copy < 2 && OwnText(file) is { Length: > 0 } text; copy++)
        {
            try { return read(text); }
            catch (JsonException error)
            {
                CLog.Error($"[{file}] {error.Message}");
                SafeFile.PutAside(FileOf(file));
            }
        }
        return null;
    }

    void Save()
    {
        DataManagerPool.Instance.SaveBeside(FileOf(VersionFile), VersionText);
        DataManagerPool.Instance.SaveBeside(
            FileOf(CopyFile), JsonText.Write(versions.ToDictionary(entry => entry.Key, entry => entry.Value.copy)));
    }

    string VersionText => JsonText.Write(versions.Values.ToList());

    string FileOf(string dataKey) => folder + dataKey + ".txt";
}
