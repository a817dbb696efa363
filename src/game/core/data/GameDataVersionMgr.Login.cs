using System.Text.Json;

namespace GameFrame;

/// <summary>Data of the player as it came from the server.</summary>
public sealed record PlayerDataEntry(string dataKey, string? JsonData, int versionNumber);

// A login brings this device and the server into agreement. All keys together are one save, which comes from one side: a purchase
// changes several of them. Who has not played since the last agreement takes the other's copy. Where both have played, the player goes
// on from where they have come further, and the other copy stays in the folder "Other" of the account. Until all of it is here, whoever
// played before goes on playing with their own data, in memory and in their own folder. So a login that ends on the way has nothing to
// put back.
public sealed partial class GameDataVersionMgr
{
    readonly HashSet<string> downloads = [], uploads = [];
    readonly List<PlayerDataEntry> received = [];
    readonly List<DataManagerBase> lacking = [];
    Dictionary<string, int> onServer = [];
    string userId = "";
    bool isUseOldDataUpload = true;

    /// <summary>A login sends what is in memory. Off: what each file holds, and no model saves for it.</summary>
    public static ref bool IsUseOldDataUpload => ref Instance.isUseOldDataUpload;

    public bool IsSyncing { get; private set; }

    /// <summary>The last login has brought progress from another device.</summary>
    public bool HasArrived { get; private set; }

    bool IsOtherUser => userId != GlobalData.LoginUserID;

    static IEnumerable<DataManagerBase> Synced => DataManagerPool.Instance.Models.Where(model => model.AutoSyn);

    /// <summary>"GF_LoginSynDataOver" tells that the player goes on with the data of this account.</summary>
    /// <param name="uid">The account.</param>
    /// <param name="isNewDevice">It has data, and has never been here. That alone decides nothing: somebody may have played here, too.</param>
    /// <param name="isNewPlayer">The server has just made it.</param>
    public void UserLogin(long uid, bool isNewDevice, bool isNewPlayer)
    {
        CloseSynData();
        userId = uid.ToString();
        var isFirstAccount = isNewPlayer && GlobalData.LoginUserID == "" && GlobalData.IsSynLocalData == 0;
        CLog.GameModelLog($"GameData:开始数据同步： IsNewPlayer={isNewPlayer} IsFocusUpdate={isNewDevice}");
        LoginReport.ReportLoginStartSynData(uid, isNewDevice, isNewPlayer);
        if (IsOtherUser) LoginReport.ReportLoginSynDataChangeUser(GlobalData.LoginUserID);
        if (isNewDevice) LoginReport.ReportLoginFocusUpdate();
        if (isFirstAccount) LoginReport.ReportLoginFocusUpload();
        IsSyncing = true;
        Load(GamePath.Instance.FolderOf(userId));
        if (IsOtherUser) BeginAccount();
        Server.RequestAllSyncData();
    }

    /// <summary>
    /// The program may have ended when the account had its data here, and before the preferences said who plays. What was played since
    /// goes on from there. Notes without data are of no use to anybody else.
    /// </summary>
    void BeginAccount()
    {
        if (GlobalData.LoginUserID != "" || !IsFirstAccount)
        {
            if (Synced.All(model => OwnText(model.DataKey) == "")) versions.Clear();
            return;
        }
        if (Synced.Sum(model => model.ProgressOf(NobodysText(model.DataKey))) < Synced.Sum(model => model.ProgressOf(OwnText(model.DataKey)))) return;
        DeleteSaves(folder!);
    }

    /// <summary>Forgets a login that has not come to its end.</summary>
    public void CloseSynData()
    {
        IsSyncing = false;
        downloads.Clear();
        uploads.Clear();
        received.Clear();
        lacking.Clear();
    }

    public void SetServerVersions(Dictionary<string, int> server)
    {
        if (!IsSyncing)
        {
            CLog.GameModelLog("数据同步模块被关闭");
            return;
        }
        // Each becomes the name of a file, so what this game doesn't know stays there.
        onServer = server.Where(copy => Synced.Any(model => model.DataKey == copy.Key)).ToDictionary();
        if (onServer.Any(copy => copy.Value > EntryOf(copy.Key).LastOnServer))
        {
            downloads.UnionWith(onServer.Keys);
            LoginReport.ReportLoginSynDataNeedUpdateData(downloads);
            Server.RequestPlayerData([.. downloads]);
        }
        else Upload();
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
        if (IsSyncing && received.Count > 0 && downloads.Count == 0) Decide();
    }

    /// <summary>What has gone to the server may be there, whether or not an answer comes.</summary>
    public void OnUploading(Dictionary<string, string> texts)
    {
        if (!IsSyncing) Load(GamePath.Instance.VireRaziDataPath);
        foreach (var (key, text) in texts) EntryOf(key).copy.Send(Digest(key, text));
        Save();
    }

    /// <summary>The server counts for all devices of the player, so its numbers are taken over.</summary>
    public void OnDataUploaded(Dictionary<string, int> accepted)
    {
        if (!IsSyncing) Load(GamePath.Instance.VireRaziDataPath);
        foreach (var (key, version) in accepted)
        {
            EntryOf(key).Agree(version, EntryOf(key).copy.known.LastOrDefault(""));
            uploads.Remove(key);
        }
        Save();
        EndWhenDone();
    }

    /// <summary>After a login, good or bad: what was played meanwhile has not gone anywhere.</summary>
    public void UploadChanges()
    {
        if (ILoginProcedure.IsUseServer) DataManagerPool.Instance.UploadChangedData(FindChanges());
    }

    /// <summary>Somebody has written to the server since this device had the same: this device itself, or another.</summary>
    void Decide()
    {
        var isFromHere = received.All(copy => EntryOf(copy.dataKey).copy.known.Append(Digest(copy.dataKey, TextOf(copy.dataKey)))
            .Contains(Digest(copy.dataKey, copy.JsonData)));
        var hasPlayed = Synced.Any(model => HasPlayed(model.DataKey));
        if (!isFromHere && (IsFirstVisit || IsFurtherThere(hasPlayed)))
        {
            // What the other copy does not have, it has never bought.
            lacking.AddRange(Synced.Where(model => !onServer.ContainsKey(model.DataKey) && (hasPlayed || OwnText(model.DataKey) == "")));
            if (hasPlayed) KeepAside(Synced.Select(model => (model.DataKey, TextOf(model.DataKey))));
            EndWhenDone();
            return;
        }
        if (!isFromHere) KeepAside(received.Select(copy => (copy.dataKey, copy.JsonData ?? "")));
        foreach (var copy in received) EntryOf(copy.dataKey).Agree(copy.versionNumber, Digest(copy.dataKey, copy.JsonData));
        received.Clear();
        Upload();
    }

    /// <summary>
    /// What was played without an account never goes over one that has data, however far it is: this may be the computer of a friend.
    /// </summary>
    bool IsFirstVisit => GlobalData.LoginUserID == ""
        && Synced.All(model => OwnText(model.DataKey) == "" && EntryOf(model.DataKey).copy.known.Count == 0);

    /// <summary>
    /// Of two that have come equally far the one counts that is played here, unless all of it had gone to the server: then the other has
    /// most likely begun with it. A device that has lost its notes doesn't know whether anybody has played, so how far it is counts first.
    /// </summary>
    bool IsFurtherThere(bool hasPlayed)
    {
        var here = Synced.Sum(model => model.ProgressOf(TextOf(model.DataKey)));
        var there = Synced.Sum(model => model.ProgressOf(received.Find(copy => copy.dataKey == model.DataKey)?.JsonData ?? ""));
        return here < there || here == there && (!hasPlayed || Synced.All(model => IsKnown(model.DataKey)));
    }

    bool IsKnown(string key) => EntryOf(key).copy.known.Exists(digest => IsSamePlay(digest, Digest(key, TextOf(key))));

    /// <summary>What the game gives by itself, before any login, doesn't weigh more than what was bought on another device.</summary>
    public void Give(Action pay)
    {
        Load(GamePath.Instance.VireRaziDataPath);
        var isKnown = !ILoginProcedure.IsUseServer && Synced.All(model => IsKnown(model.DataKey));
        pay();
        if (!isKnown) return;
        foreach (var model in Synced) EntryOf(model.DataKey).copy.Send(Digest(model.DataKey, TextOf(model.DataKey)));
        Save();
    }

    void KeepAside(IEnumerable<(string Key, string Text)> copy)
    {
        foreach (var (key, text) in copy)
            if (text != "") FileCrypto.SaveGameData(folder + "Other/" + key + ".txt", text);
    }

    /// <summary>All in which the server differs, in one request.</summary>
    void Upload()
    {
        foreach (var model in Synced)
            if (IsMissingThere(model.DataKey) || HasChanged(model.DataKey)) uploads.Add(model.DataKey);
        if (uploads.Count > 0) LoginReport.ReportLoginSynDataNeedUploadData(uploads);
        if (GlobalData.LoginUserID == "" && uploads.Any(key => OwnText(key) == "")) NoteFirstAccount();
        foreach (var key in uploads)
        {
            var saved = !IsUseOldDataUpload ? TextOf(key) : IsOtherUser ? OwnText(key) : "";
            if (saved != "") Server.QueueDataUpload(key, saved);
            else DataManagerPool.Instance.UploadChangedData([key]);
        }
        EndWhenDone();
    }

    /// <summary>Also when the server has gone back to an older state.</summary>
    bool IsMissingThere(string key) =>
        (!onServer.TryGetValue(key, out var number) || number < EntryOf(key).LastOnServer)
        && (!IsOtherUser || GlobalData.LoginUserID == "" || OwnText(key) != "");

    /// <summary>Nobody had anything newer, or anything at all.</summary>
    void AgreeAtLast(string key)
    {
        if (EntryOf(key).copy.known.Count > 0) return;
        EntryOf(key).Agree(onServer.GetValueOrDefault(key, -1), Digest(key, TextOf(key)));
    }

    void EndWhenDone()
    {
        if (!IsSyncing || downloads.Count + uploads.Count > 0) return;
        HasArrived = received.Count > 0;
        if (GlobalData.LoginUserID == "" && !HasArrived && Synced.All(model => IsFromNobody(model.DataKey)))
        {
            GlobalData.IsSynLocalData = 1;
            NoteFirstAccount();
        }
        if (IsOtherUser) DataManagerPool.Instance.ChangeAccount(userId);
        // A part of it alone would be a mixture of two saves, which looks as if it had been played here.
        DataManagerPool.Instance.Transact(TakeOver);
        LoginReport.ReportLoginSynDataActionSucess();
        CloseSynData();
        UploadChanges();
        CLog.GameModelLog("Login:同步数据完成");
        MsgDispatcher.SendMessage(GlobalEventType.LoginSynDataOver);
    }

    void TakeOver()
    {
        foreach (var copy in received)
        {
            DataManagerPool.Instance.OnServerData(copy.dataKey, copy.JsonData);
            EntryOf(copy.dataKey).Agree(copy.versionNumber, Digest(copy.dataKey, copy.JsonData));
        }
        DataManagerPool.Instance.BeginAnew(lacking);
        // Also what has just begun anew: from now on all that differs from it has been played.
        DataManagerPool.Instance.SaveAccountData();
        foreach (var model in Synced) AgreeAtLast(model.DataKey);
        Save();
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
