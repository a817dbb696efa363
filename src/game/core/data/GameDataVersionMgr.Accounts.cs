namespace GameFrame;

// What is played here goes over to another account, back to nobody, or away with the account.
public sealed partial class GameDataVersionMgr
{
    /// <summary>The server has given what is played here to another account: data and numbers go over to it.</summary>
    /// <returns>False when the disk has not taken all of it.</returns>
    public bool MoveTo(long uid)
    {
        Load(GamePath.Instance.VireRaziDataPath);
        GlobalData.LoginUserID = uid.ToString();
        GamePath.Instance.ReshVireRaziDataPath();
        folder = GamePath.Instance.VireRaziDataPath;
        // The other account counts by itself. With the guest's numbers, whatever comes there next would look older than this.
        foreach (var entry in versions.Values) entry.copy.number = -1;
        DataManagerPool.Instance.Transact(() =>
        {
            Save();
            DataManagerPool.Instance.SaveAccountData();
        });
        return DataManagerPool.Instance.IsAccountWritten;
    }

    /// <summary>Another device has deleted the account. Whoever plays here keeps what they have, as if there had never been one.</summary>
    /// <returns>False when the disk has no room for it. Then it stays where it is.</returns>
    public bool LeaveAccount()
    {
        var account = GlobalData.LoginUserID;
        if (account == "") return true;
        Load(GamePath.Instance.VireRaziDataBasePath);
        KeepAside(Synced.Select(model => (model.DataKey, OwnText(model.DataKey))));
        GlobalData.LoginUserID = "";
        GamePath.Instance.ReshVireRaziDataPath();
        DataManagerPool.Instance.SaveAccountData();
        var isSaved = DataManagerPool.Instance.IsAccountWritten;
        if (isSaved) ForgetFirstAccount();
        else GlobalData.LoginUserID = account;
        GamePath.Instance.ReshVireRaziDataPath();
        return isSaved;
    }

    /// <summary>
    /// The player wants to begin afresh, so nothing of it must be left for the next account of this device: nor what was played before it
    /// and has gone into an account.
    /// </summary>
    public bool DeleteAccount()
    {
        if (GlobalData.LoginUserID == "") return true;
        var deleted = GlobalData.LoginUserID;
        if (GlobalData.IsSynLocalData == 1) DeleteSaves(GamePath.Instance.VireRaziDataBasePath);
        ForgetFirstAccount();
        DataManagerPool.Instance.ChangeAccount("");
        DeleteData(deleted);
        return true;
    }

    /// <summary>Whatever this device has kept for an account.</summary>
    internal void DeleteData(string account)
    {
        var path = GamePath.Instance.FolderOf(account);
        FileManager.Instance.DeletDir(path);
        DataManagerPool.Instance.ForgetUnwritten(path);
        if (folder == path) folder = null;
    }

    static void DeleteSaves(string path)
    {
        foreach (var file in Synced.Select(model => path + model.DataKey + ".txt"))
        {
            FileManager.Instance.DeleteFile(file);
            DataManagerPool.Instance.ForgetUnwritten(file);
        }
    }

    /// <summary>Names the account into which goes what was played without one; several if logins were cut off.</summary>
    static string FirstAccount => GamePath.Instance.VireRaziDataBasePath + "FirstAccount.txt";

    bool IsFirstAccount => FileCrypto.ReadGameData(FirstAccount).Split(' ').Contains(userId);

    void NoteFirstAccount()
    {
        if (!IsFirstAccount) FileCrypto.SaveGameData(FirstAccount, FileCrypto.ReadGameData(FirstAccount) + " " + userId);
    }

    static void ForgetFirstAccount()
    {
        GlobalData.IsSynLocalData = 0;
        FileManager.Instance.DeleteFile(FirstAccount);
    }
}
