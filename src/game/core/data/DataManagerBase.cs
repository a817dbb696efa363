using System.Text.Json;

namespace GameFrame;

/// <summary>
/// A part of the player's data: progress, skins, events. It turns its record into a text and back; where the text is kept, and
/// when it travels, is decided here.
/// </summary>
public abstract class DataManagerBase
{
    // Where the last text of this login went, with its digest.
    string lastSaveFolder = "";
    // Digest of the text for which the version stands.
    string countedMd5 = "";
    // Whose record is in memory.
    string owner = "";
    bool isStartingAnew;

    /// <summary>Off while the data is only sent.</summary>
    protected internal bool IsSaveLocal { get; set; } = true;
    protected internal bool AutoSyn { get; set; } = true;
    protected internal string LastSaveMd5 { get; set; } = "";

    internal string FilePath => FileCrypto.PathOf(DataKey, AutoSyn);

    /// <summary>False when the disk did not take the last text.</summary>
    internal bool IsWritten => DataManagerPool.Instance.UnwrittenText(FilePath) == null;

    /// <summary>While another account comes in, some still hold what belongs to the one before.</summary>
    internal bool IsOwn => !AutoSyn || owner == GlobalData.LoginUserID;

    /// <summary>On this device, too.</summary>
    internal bool IsKept => ILoginProcedure.accountType >= AccountType.None;

    /// <summary>Names the local file and the data on the server.</summary>
    public virtual string DataKey => GetType().Name;

    public abstract void OnInit();

    /// <summary>Turns the record into text and hands it to <see cref="SaveLocalData"/>.</summary>
    public abstract void OnSave();
    public abstract void OnRelease();

    public virtual void SaveLocalData(string text)
    {
        if (isStartingAnew || IsSaveLocal && DataManagerPool.Instance.Defer(this, text)) return;
        Write(text);
    }

    internal void Write(string text)
    {
        if (IsUnchanged(text)) return;
        if (IsSaveLocal) WriteLocal(text);
        Send(text);
    }

    /// <summary>The disk has no room for what belongs to it: this device keeps the file before it.</summary>
    internal void HoldBack(string text)
    {
        owner = GlobalData.LoginUserID;
        DataManagerPool.Instance.NoteUnwritten(FilePath, text);
        ForgetLastSave();
        Send(text);
    }

    public virtual string ReadLocalData() => FileCrypto.ReadLocalDataFile(DataKey, AutoSyn);

    public virtual void UpdataData(bool fromServer)
    {
        if (fromServer && IsOnServer) GameDataVersionMgr.Instance.RequestPlayerData([DataKey]);
        // Or the next login would send a fresh record over what the server still has.
        else if (!LoadLocal() && AutoSyn) GameDataVersionMgr.Instance.Forget(this);
    }

    /// <summary>
    /// Reads the text into the record; an empty one makes a new record when there is none. A text that does not read fails with
    /// <see cref="JsonException"/> and changes nothing. Whatever else fails has spoiled the record: it is dropped.
    /// </summary>
    public virtual void UpdateDataCallBack(string text) { }

    /// <summary>Fails with <see cref="JsonException"/> on a text that does not read, and changes nothing.</summary>
    protected internal virtual void Check(string text) => JsonDocument.Parse(text).Dispose();

    public virtual void SynServerTime(long serverTime) { }

    /// <summary>How far the player has come in this text. Where two devices have played apart, the higher sum of all data counts.</summary>
    protected internal virtual long ProgressOf(string text) => 0;

    /// <summary>
    /// What only the player changes in it. The rest, such as the day of the last visit, does not make this device's copy worth more than
    /// that of another.
    /// </summary>
    protected internal virtual string PlayedIn(string text) => text;

    /// <summary>Drops the record, because another account has logged in that has none yet.</summary>
    protected virtual void ForgetData() { }

    /// <summary>A new login compares with nothing that an earlier one saved.</summary>
    internal void ForgetLastSave() => LastSaveMd5 = "";

    /// <summary>A text that reads becomes the player's data, here and on the disk. Any other changes nothing.</summary>
    internal void TakeServerData(string text)
    {
        try { UpdateDataCallBack(text); }
        catch (Exception error) when (error is not JsonException)
        {
            // Half taken over it must not be saved: back to what was there.
            ForgetData();
            LoadLocal();
            throw;
        }
        ForgetLastSave();
        countedMd5 = MD5Utils.MD5(text);
        if (!DataManagerPool.Instance.Defer(this, text)) WriteLocal(text);
    }

    internal void BeginAnew()
    {
        ForgetData();
        UpdateDataCallBack("");
    }

    /// <summary>Another account plays on. It gets what was played without one, unless it has data of its own.</summary>
    internal void ChangeOwner()
    {
        LoadLocal();
        if (owner != GlobalData.LoginUserID) OnSave();
    }

    /// <summary>Sends the present data, whether or not it was sent before.</summary>
    internal void Upload()
    {
        IsSaveLocal = false;
        try { OnSave(); }
        finally { IsSaveLocal = true; }
    }

    /// <summary>
    /// While a login compares device and server, only what it asks for is sent: the server already takes everything for the new
    /// account, and memory may still hold the data of the old one.
    /// </summary>
    bool IsOnServer =>
        AutoSyn && ILoginProcedure.IsUseServer && !(IsSaveLocal && GameDataVersionMgr.Instance.IsSyncing);

    /// <summary>Only asked during a login, and never for data that the login itself wants to be sent.</summary>
    bool IsUnchanged(string text)
    {
        if (ILoginProcedure.Current is not { IsLogining: true } || !IsSaveLocal) return false;
        var (digest, folder) = (MD5Utils.MD5(text), GamePath.Instance.VireRaziDataPath);
        if (digest == LastSaveMd5 && folder == lastSaveFolder)
        {
            CLog.Log("[" + DataKey + "]数据没有发生变化，不存储");
            return true;
        }
        (LastSaveMd5, lastSaveFolder) = (digest, folder);
        return false;
    }

    void Send(string text)
    {
        // The number that the server gives it stands for just this.
        if (!IsSaveLocal) countedMd5 = MD5Utils.MD5(text);
        else if (IsOnServer) CountChange(text);
        if (IsOnServer) GameDataVersionMgr.Server.QueueDataUpload(DataKey, text);
    }

    /// <summary>
    /// Data is saved whenever the game loses the focus. If that alone made it newer, a device that only lay about would win over
    /// the one on which the player went on.
    /// </summary>
    void CountChange(string text)
    {
        var digest = MD5Utils.MD5(text);
        if (digest == countedMd5) return;
        countedMd5 = digest;
        GameDataVersionMgr.Instance.AddGameVer(DataKey);
    }

    void WriteLocal(string text)
    {
        owner = GlobalData.LoginUserID;
        if (!IsKept) return;
        var isWritten = FileCrypto.SaveDataFile(DataKey, text, AutoSyn);
        DataManagerPool.Instance.NoteUnwritten(FilePath, isWritten ? null : text);
        if (!isWritten) ForgetLastSave();
    }

    /// <returns>False when there was nothing that reads.</returns>
    bool LoadLocal()
    {
        if (DataManagerPool.Instance.UnwrittenText(FilePath) is { } missed && Reads(missed)) return true;
        for (var copy = 0; copy < 2 && ReadLocalData() is { Length: > 0 } text; copy++)
        {
            if (Reads(text)) return true;
            FileCrypto.RejectDataFile(DataKey, AutoSyn);
        }
        DataManagerPool.Instance.NoteDamage(FilePath);
        if (AutoSyn && owner != "" && owner != GlobalData.LoginUserID) StartAnew();
        else UpdateDataCallBack("");
        return false;
    }

    bool Reads(string text)
    {
        try
        {
            UpdateDataCallBack(text);
            (owner, countedMd5) = (GlobalData.LoginUserID, MD5Utils.MD5(text));
            return true;
        }
        catch (Exception error)
        {
            CLog.Error($"[{DataKey}] {error.Message}");
            if (error is not JsonException) ForgetData();
            return false;
        }
    }

    /// <summary>
    /// The record made here is not what the player has: their progress may still come from the server. Until something is
    /// played it is neither written nor sent, and it raises no version.
    /// </summary>
    void StartAnew()
    {
        isStartingAnew = true;
        try
        {
            ForgetData();
            UpdateDataCallBack("");
            (owner, countedMd5) = (GlobalData.LoginUserID, "");
        }
        finally { isStartingAnew = false; }
    }
}
