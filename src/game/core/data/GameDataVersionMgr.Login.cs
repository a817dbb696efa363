using System.Text.Json;

namespace GameFrame;

/// <summary>Data of the player as it came from the server.</summary>
public sealed record PlayerDataEntry(string dataKey, string? JsonData, int versionNumber);

// A login brings this device and the server into agreement, key by key: the newer copy wins. Until all of it is here, whoever
// played before goes on playing with their own data, in memory and in their own folder. So a login that ends on the way has
// nothing to put back.
public sealed partial class GameDataVersionMgr
{
    /// <summary>Of data that has gone to the server for the first time, before the server has given it a number.</summary>
    const int FirstOnServer = 1;

    readonly HashSet<string> downloads = [], uploads = [];
    readonly List<PlayerDataEntry> received = [];
    string userId = "";
    bool isFirstAccount;

    public bool IsSyncing { get; private set; }

    bool IsOtherUser => userId != GlobalData.LoginUserID;

    /// <summary>"GF_LoginSynDataOver" tells that the player goes on with the data of this account.</summary>
    /// <param name="uid">The account.</param>
    /// <param name="isNewPlayer">The server has just made it.</param>
    public void UserLogin(long uid, bool isNewPlayer)
    {
        CloseSynData();
        userId = uid.ToString();
        isFirstAccount = isNewPlayer && GlobalData.LoginUserID == "" && GlobalData.IsSynLocalData == 0;
        CLog.GameModelLog($"GameData:开始数据同步： IsNewPlayer={isNewPlayer}");
        IsSyncing = true;
        Load(GamePath.Instance.FolderOf(userId));
        Server.RequestAllSyncData();
    }

    /// <summary>Forgets a login that has not come to its end.</summary>
    public void CloseSynData()
    {
        IsSyncing = false;
        downloads.Clear();
        uploads.Clear();
        received.Clear();
    }

    public void SetServerVersions(Dictionary<string, int> server)
    {
        if (!IsSyncing)
        {
            CLog.GameModelLog("数据同步模块被关闭");
            return;
        }
        foreach (var (key, version) in server)
            if (EntryOf(key).versionNumber < version) downloads.Add(key);
        foreach (var model in DataManagerPool.Instance.Models)
            if (model.AutoSyn && IsNewerHere(model.DataKey, server)) uploads.Add(model.DataKey);
        if (downloads.Count > 0) RequestPlayerData([.. downloads]);
        foreach (var key in uploads) Upload(key);
        if (uploads.Count > 0) Save();
        EndWhenDone();
    }

    public void OnServerRecords(List<PlayerDataEntry> records)
    {
        foreach (var record in records)
        {
            if (!IsSyncing) DataManagerPool.Instance.OnServerData(record.dataKey, record.JsonData);
            // A login without it does not succeed, which is better than to play over it.
            else if (!CanBeRead(record)) CLog.Error("GameData:[" + record.dataKey + "] does not read.");
            else if (downloads.Remove(record.dataKey)) received.Add(record);
        }
        EndWhenDone();
    }

    /// <summary>The server counts for all devices of the player, so its numbers are taken over.</summary>
    public void OnDataUploaded(Dictionary<string, int> accepted)
    {
        if (!IsSyncing) Load(GamePath.Instance.VireRaziDataPath);
        foreach (var (key, version) in accepted)
        {
            EntryOf(key).versionNumber = version;
            uploads.Remove(key);
        }
        Save();
        EndWhenDone();
    }

    /// <summary>The server has given what is played here to another account: data and numbers go over to it.</summary>
    public void MoveTo(long uid)
    {
        Load(GamePath.Instance.VireRaziDataPath);
        GlobalData.LoginUserID = uid.ToString();
        GamePath.Instance.ReshVireRaziDataPath();
        folder = GamePath.Instance.VireRaziDataPath;
        DataManagerPool.Instance.SaveAccountData();
    }

    bool IsNewerHere(string key, Dictionary<string, int> server) =>
        (!server.TryGetValue(key, out var version) || version < EntryOf(key).versionNumber)
        && (!IsOtherUser || GlobalData.LoginUserID == "" || OwnText(key) != "");

    /// <summary>What the account has left here; else what is played now, which is its own or nobody's.</summary>
    void Upload(string key)
    {
        if (IsOtherUser && OwnText(key) is { Length: > 0 } text) Server.QueueDataUpload(key, text);
        else DataManagerPool.Instance.UploadChangedData([key]);
        // Should the answer get lost, the next login must not take this copy for something newer than what is played here.
        if (EntryOf(key).versionNumber < FirstOnServer) EntryOf(key).versionNumber = FirstOnServer;
    }

    string OwnText(string key) => FileCrypto.ReadGameData(FileOf(key));

    void EndWhenDone()
    {
        if (!IsSyncing || downloads.Count + uploads.Count > 0) return;
        if (IsOtherUser) DataManagerPool.Instance.ChangeAccount(userId);
        foreach (var record in received)
        {
            DataManagerPool.Instance.OnServerData(record.dataKey, record.JsonData);
            EntryOf(record.dataKey).versionNumber = record.versionNumber;
        }
        Save();
        if (isFirstAccount) GlobalData.IsSynLocalData = 1;
        CloseSynData();
        CLog.GameModelLog("Login:同步数据完成");
        MsgDispatcher.SendMessage(GlobalEventType.LoginSynDataOver);
    }

    /// <summary>By every model that would take it. A newer version of the game may have written what this one does not know.</summary>
    static bool CanBeRead(PlayerDataEntry record)
    {
        if (string.IsNullOrEmpty(record.JsonData)) return true;
        try
        {
            foreach (var model in DataManagerPool.Instance.Models)
                if (model.DataKey == record.dataKey) model.Check(record.JsonData);
            return true;
        }
        catch (JsonException) { return false; }
    }
}
