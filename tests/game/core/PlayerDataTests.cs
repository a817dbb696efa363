/*
 * Tests how the models of DataManagerPool are saved, recovered after damage, moved between
 * accounts and sent to the server. The constructor connects a login that does nothing and a test
 * server, then Load has the pool create the models, each with its own file or a fresh record. A
 * test typically changes a record, saves it through the pool, blocks or spoils a file and calls
 * Restart, so that what it asserts next comes from disk and not from memory. Wallet, Device and
 * Shelf ask the pool on each use and therefore stay right after a restart.
 */
using Varnlake.Tests.Net;

namespace Varnlake.Tests.Core;

/// <summary>
/// The name must equal the AppSetting.VireRaziName that Start sets, or CreateModels leaves the
/// model out, as it does ForeignMode.
/// </summary>
[ModelRegister("Varnlake")]
public class WalletMode : DataManagerBase
{
    public sealed class Record
    {
        /// <summary>
        /// Field names are the keys of the saved JSON: a fresh record is written as
        /// {"coin":0,"filling":null}, which the upload tests compare letter by letter.
        /// </summary>
        public int coin;
        public string? filling;
    }

    public Record? Data;
    /// <summary>
    /// Makes OnSave throw before it writes, to imitate a model with a fault of its own.
    /// </summary>
    public bool Fails;

    public override void OnInit() => UpdataData(true);

    public override void OnSave()
    {
        if (Fails) throw new InvalidOperationException("no");
        if (Data != null) SaveLocalData(JsonText.Write(Data));
    }

    public override void OnRelease() { }

    /// <summary>
    /// Empty text means nothing was stored and leaves a record in memory as it is. Only when there
    /// is still none afterwards is a fresh one made and passed to OnSave.
    /// </summary>
    public override void UpdateDataCallBack(string text)
    {
        if (text != "") Data = JsonText.ReadObject<Record>(text);
        if (Data != null) return;
        Data = new Record();
        OnSave();
    }

    /// <summary>
    /// The parsed record is dropped; an exception is the only sign that the text does not fit this
    /// model.
    /// </summary>
    protected internal override void Check(string text) => JsonText.ReadObject<Record>(text);
    /// <summary>
    /// Without this, UpdateDataCallBack("") would keep the record of the account before.
    /// </summary>
    protected override void ForgetData() => Data = null;
}

/// <summary>
/// Behaves as WalletMode does, but the type's name gives it a file of its own, DeviceMode.txt, and
/// AutoSyn is false.
/// </summary>
[ModelRegister("Varnlake", autoSyn: false)]
public sealed class DeviceMode : WalletMode;

[ModelRegister("Varnlake")]
public sealed class ShelfMode : WalletMode;

[ModelRegister("AnotherGame")]
public sealed class ForeignMode : WalletMode;

public sealed class PlayerDataTests : SavedGameTest
{
    sealed class Login : ILoginProcedure
    {
        public override void Init(string url, string appVersion) { }
        public override void loginCallback(int code, string userData) { }
    }

    readonly Login login = new();
    readonly AccountServer server = new();

    /// <summary>
    /// The base constructor has already run Start, so the data folder and preferences exist here.
    /// Login and server are set before the models load.
    /// </summary>
    public PlayerDataTests()
    {
        AppUserManager.Instance.LoginProcedure = login;
        HttpManager.Instance.Init(server.Address);
        Load();
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    static DataManagerPool Pool => DataManagerPool.Instance;
    /// <summary>
    /// All three are typed as WalletMode, so Buy and Coins can treat them alike.
    /// </summary>
    static WalletMode Wallet => Pool.GetModel<WalletMode>()!;
    static WalletMode Device => Pool.GetModel<DeviceMode>()!;
    static WalletMode Shelf => Pool.GetModel<ShelfMode>()!;
    string Folder => Data + "/LocalFile/Varnlake/";
    string WalletFile => Folder + "WalletMode.txt";

    static void Load()
    {
        Pool.OnInit();
        Pool.CreateModels(typeof(WalletMode).Assembly);
    }

    /// <summary>
    /// Saves nothing first: whatever was only in memory is lost, as in a crash.
    /// </summary>
    static void Restart()
    {
        Start();
        Load();
    }

    void Save(int coin)
    {
        Wallet.Data!.coin = coin;
        Pool.SaveData();
    }

    /// <summary>
    /// Switches the id and the folder only. The models are not reloaded here, so a test that wants
    /// the account's data calls UpdataData(false) afterwards.
    /// </summary>
    void LogInAs(string user)
    {
        GlobalData.LoginUserID = user;
        GamePath.Instance.ReshVireRaziDataPath();
        GamePath.Instance.CreateUserDirectory(user);
    }

    /// <summary>
    /// Gives the engine and server time to finish, then takes the last text received for the key,
    /// or "" if there was none. The server's data is cleared for all keys, so the next call sees
    /// only what arrived since; some tests call it just for that.
    /// </summary>
    string Uploaded(string key)
    {
        for (var i = 0; i < 4; i++) Engine.Step();
        server.Finish(Engine.Step);
        var text = server.Nobody.Data.GetValueOrDefault(key, "");
        server.Nobody.Data.Clear();
        return text;
    }

    /// <summary>Has no room for a file until it is disposed.</summary>
    sealed class FullDisk : IDisposable
    {
        readonly DirectoryInfo block;

        /// <summary>
        /// A folder stands where the temporary file would be written, so the write fails. The file
        /// x inside keeps that folder from being removed as an empty one.
        /// </summary>
        public FullDisk(string file) => File.WriteAllText(Path.Combine((block = Directory.CreateDirectory(file + ".tmp")).FullName, "x"), "");
        public void Dispose() => block.Delete(recursive: true);
    }

    /// <summary>A coin goes from one file to the other.</summary>
    static void Buy(WalletMode what) => Pool.Transact(() =>
    {
        // The gain is saved before the payment, so without the transaction a stop in between would
        // leave a coin owned but unpaid. From (3, 0, 0), buying for Device gives (2, 1, 0); the
        // sum stays 3.
        what.Data!.coin++;
        what.OnSave();
        Wallet.Data!.coin--;
        Wallet.OnSave();
    });

    static (int, int, int) Coins => (Wallet.Data!.coin, Device.Data!.coin, Shelf.Data!.coin);

    /// <summary>The disk was full, and then the power went.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Purchases_of_which_a_part_could_not_be_written_are_finished_as_soon_as_they_can_be(bool isFullAtTheNextStart)
    {
        Save(3);
        // Only Device's file is blocked; the wallet, the shelf and the journal can still be
        // written. The two purchases lead from (3, 0, 0) over (2, 1, 0) to (1, 1, 1), and Device's
        // part has to wait in the journal.
        using (new FullDisk(Folder + "DeviceMode.txt"))
        {
            Buy(Device);
            Buy(Shelf);
            if (isFullAtTheNextStart)
            {
                Restart();
                Assert.Equal((1, 1, 1), Coins);
                // A purchase made while an older one is still waiting must not push it out: (1, 1,
                // 1) becomes (0, 1, 2), with Device's coin still there.
                Buy(Shelf);
            }
        }
        Restart();
        Assert.Equal(isFullAtTheNextStart ? (0, 1, 2) : (1, 1, 1), Coins);
        // A journal left behind would be applied again at a later start, over newer saves.
        Assert.False(File.Exists(Folder + "Transaction.txt"));
    }

    /// <summary>Neither paid nor owned, or both.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_purchase_without_room_for_its_journal_is_saved_as_a_whole_or_not_at_all(bool hasRoomInTheEnd)
    {
        Save(3);
        using (new FullDisk(Folder + "Transaction.txt"))
        {
            Buy(Device);
            // An ordinary save must not write one half of the purchase while the journal cannot be
            // written.
            Pool.SaveData();
        }
        // Only the wallet is asked to save, yet Device must get its coin too, giving (2, 1, 0).
        // Without this call the files still say (3, 0, 0).
        if (hasRoomInTheEnd) Wallet.OnSave();
        Restart();
        Assert.Equal(hasRoomInTheEnd ? (2, 1, 0) : (3, 0, 0), Coins);
    }

    [Fact]
    public void What_the_disk_did_not_take_is_still_there_after_a_login()
    {
        Save(3);
        using (new FullDisk(WalletFile))
        {
            Save(7);
            // The file holds 3 and the 7 exists only in memory, so changing the account must not
            // drop it. The 8 belongs to account 1 and must not show up on the way back.
            Pool.ChangeAccount("1");
            Save(8);
            Pool.ChangeAccount("");
            Assert.Equal(7, Wallet.Data!.coin);
        }
        Pool.SaveData();
        Restart();
        Assert.Equal(7, Wallet.Data!.coin);
    }

    [Fact]
    public void Only_the_running_game_s_models_are_made()
    {
        Assert.NotNull(Wallet);
        Assert.False(Pool.GetModel<DeviceMode>()!.AutoSyn);
        // A model that was not made gives null and a log line, not an exception.
        Assert.Null(Pool.GetModel<ForeignMode>());
        Assert.True(Lines.Have("未找到[Varnlake.Tests.Core.ForeignMode]数据管理器"));
        // A second model of a type already present is refused with a log line.
        Pool.AddModel(new WalletMode());
        Assert.True(Lines.Have("已添加过数据管理器:"));
    }

    [Theory]
    [InlineData(0.5)]
    [InlineData(0)]
    public void A_save_that_was_cut_gives_the_one_before_it(double part)
    {
        Save(100);
        Save(200);
        var whole = File.ReadAllBytes(WalletFile);
        // The cast rounds down: of 33 bytes, 0.5 keeps 16, and 0 leaves an empty file. Even the
        // empty one must count as damaged and lead to the backup with 100, not to a new record.
        File.WriteAllBytes(WalletFile, whole[..(int)(whole.Length * part)]);
        Restart();
        Assert.Equal(100, Wallet.Data!.coin);
    }

    [Fact]
    public void A_save_held_by_another_program_is_never_replaced_by_a_fresh_record()
    {
        Save(100);
        // With no backup to fall back on, the locked file is the only copy of the 100.
        File.Delete(WalletFile + ".bak");
        using (new FileStream(WalletFile, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) Restart();
        Assert.Equal(0, Wallet.Data!.coin);
        // Each save keeps the one before it as a backup, so the second pushes the old content out
        // of there too. The 100 must have been set aside by then.
        Pool.SaveData();
        Pool.SaveData();

        // The player's progress is still there, under another name.
        File.Copy(WalletFile + ".damaged", WalletFile, overwrite: true);
        Restart();
        Assert.Equal(100, Wallet.Data!.coin);
    }

    [Fact]
    public void Who_has_lost_both_copies_can_be_told_where_they_are()
    {
        Save(100);
        Save(200);
        Cut(WalletFile);
        Restart();
        // The backup has saved the day, so 100 is back and no damage is reported.
        Assert.Equal((100, null), (Wallet.Data!.coin, Pool.DamagedFolder));

        Save(300);
        Cut(WalletFile);
        Cut(WalletFile + ".bak");
        Restart();
        // DamagedFolder has no slash at its end, but Folder does. Were it null, the sum would be
        // "/" and the comparison would fail.
        Assert.Equal((0, Folder), (Wallet.Data!.coin, Pool.DamagedFolder + "/"));
        // Once.
        Restart();
        Assert.Null(Pool.DamagedFolder);

        // Nine bytes leave a file that is neither empty nor readable. A file shorter than that
        // would make the range throw.
        static void Cut(string file) => File.WriteAllBytes(file, File.ReadAllBytes(file)[..9]);
    }

    [Theory]
    [InlineData("[null]")]
    [InlineData("[{\"File\":\"Varnlake/WalletMode.txt\"}]")]
    [InlineData("[{")]
    public void A_damaged_journal_stops_nobody(string journal)
    {
        Save(100);
        // Written through FileCrypto, so the fault lies in the JSON inside: an entry that is null,
        // an entry with a file but no text, or a list that breaks off.
        FileCrypto.SaveGameData(Folder + "Transaction.txt", journal);
        Restart();
        Assert.Equal((100, Folder), (Wallet.Data!.coin, Pool.DamagedFolder + "/"));
        Restart();
        Assert.Null(Pool.DamagedFolder);
    }

    [Fact]
    public void A_text_that_its_model_cannot_read_gives_the_one_before_it()
    {
        Save(100);
        // The file itself is intact, but "many" is no int, so only the model's Check can reject
        // it. The save before it, 100, must then be used.
        FileCrypto.SaveDataFile("WalletMode", "{\"coin\":\"many\"}", perUser: true);
        Restart();
        Assert.Equal(100, Wallet.Data!.coin);
        Save(150);
        Restart();
        Assert.Equal(150, Wallet.Data!.coin);
    }

    [Theory]
    [InlineData(AccountType.None, true, false)]
    [InlineData(AccountType.TryGame, false, false)]
    [InlineData(AccountType.Account, true, true)]
    public void The_kind_of_account_decides_where_data_goes(AccountType account, bool isWritten, bool isSent)
    {
        // Loading has already saved a fresh record; without this, File.Exists would prove nothing
        // about the save below.
        File.Delete(WalletFile);
        ILoginProcedure.accountType = account;
        Save(7);
        Assert.Equal(isWritten, File.Exists(WalletFile));
        Assert.Equal(isSent, File.Exists(Folder + "GameDataVer.txt"));
        Assert.Equal(isSent ? "{\"coin\":7,\"filling\":null}" : "", Uploaded("WalletMode"));
        Assert.Equal("", Uploaded("DeviceMode"));
    }

    [Fact]
    public void During_a_login_only_changes_are_written()
    {
        ILoginProcedure.accountType = AccountType.Account;
        login.IsLogining = true;
        // Empties the server of what was sent earlier, so that the next call reports this save
        // alone.
        Uploaded("WalletMode");
        Wallet.SaveLocalData("{\"coin\":1}");
        Assert.Equal("{\"coin\":1}", Uploaded("WalletMode"));
        Wallet.SaveLocalData("{\"coin\":1}");
        Assert.Equal("", Uploaded("WalletMode"));
        Assert.True(Lines.Have("[WalletMode]数据没有发生变化，不存储"));

        // The folder of another account has not got it yet.
        LogInAs("2");
        // The text equals the last one saved, but the comparison must not carry over to a folder
        // that has no file.
        Wallet.SaveLocalData("{\"coin\":1}");
        Assert.True(File.Exists(Folder + "2/WalletMode.txt"));
    }

    [Fact]
    public void What_a_sync_asks_for_is_sent_again_after_a_failed_one()
    {
        ILoginProcedure.accountType = AccountType.Account;
        for (var attempt = 0; attempt < 2; attempt++)
        {
            // Each round begins a login and ends it without a result. The record is the same both
            // times, so the second upload proves that unchanged data is sent again on request.
            login.IsLogining = true;
            Uploaded("WalletMode");
            var written = File.GetLastWriteTimeUtc(WalletFile);
            // A key without a model is passed over and does not stop the ones after it. The file's
            // time must not change, since this only sends.
            Pool.UploadChangedData(["Unknown", "WalletMode"]);
            Assert.Equal("{\"coin\":0,\"filling\":null}", Uploaded("WalletMode"));
            Assert.Equal(written, File.GetLastWriteTimeUtc(WalletFile));
            login.IsLogining = false;
        }
    }

    [Fact]
    public void Coins_spent_before_a_login_are_on_the_disk_when_it_begins()
    {
        Save(100);
        Wallet.Data!.coin = 60;
        // Setting this must save the 60 by itself, as nothing else has. From then on saving is
        // disabled, so the 0 never reaches the disk.
        login.IsLogining = true;
        Save(0);
        Assert.True(Lines.Have("数据存储功能被禁用了"));
        Restart();
        Assert.Equal(60, Wallet.Data!.coin);
    }

    [Fact]
    public void Another_account_starts_with_its_own_data()
    {
        Save(5);
        LogInAs("1");
        // Played without an account until now: it belongs to whoever logs in first.
        Wallet.UpdataData(false);
        Assert.Equal(5, Wallet.Data!.coin);
        Save(100);

        ILoginProcedure.accountType = AccountType.Account;
        LogInAs("2");
        Wallet.UpdataData(false);
        Assert.Equal(0, Wallet.Data!.coin);
        // The fresh record of account 2 stays in memory: nothing is sent and no file made,
        // although UpdateDataCallBack calls OnSave.
        Assert.Equal("", Uploaded("WalletMode"));
        Assert.Empty(Directory.GetFiles(Folder + "2"));

        LogInAs("1");
        Wallet.UpdataData(false);
        Assert.Equal(100, Wallet.Data!.coin);
    }

    [Fact]
    public void Data_from_the_server_replaces_only_what_it_can()
    {
        Save(5);
        // Neither an empty text nor one that breaks off may replace the 5, in memory or on disk.
        Pool.OnServerData("WalletMode", "");
        Pool.OnServerData("WalletMode", "{\"coin\":");
        Restart();
        Assert.Equal(5, Wallet.Data!.coin);
        Pool.OnServerData("WalletMode", "{\"coin\":9,\"filling\":\"my name\"}");
        Restart();
        Assert.Equal((9, "my name"), (Wallet.Data!.coin, Wallet.Data.filling));
        // What a player has typed must not end up in the log.
        Assert.False(Lines.Have("my name"));
    }

    [Fact]
    public void One_model_that_fails_stops_neither_the_others_nor_its_own_next_save()
    {
        Wallet.Fails = true;
        Pool.GetModel<DeviceMode>()!.Data!.coin = 3;
        Pool.UploadChangedData(["WalletMode"]);
        Save(1);
        // One line comes from the upload and one from Save(1). In that same save Device, which
        // comes with its 3, is still written.
        Assert.Equal(2, Lines.Times("保存数据[WalletMode]时发生异常="));
        Wallet.Fails = false;
        Save(2);
        Restart();
        Assert.Equal((2, 3), (Wallet.Data!.coin, Pool.GetModel<DeviceMode>()!.Data!.coin));
    }
}
