using Awning.Tests;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Net;

// What else happens to a device: the program ends in the middle of a save, and the disk is full.
public sealed partial class DevicesTests
{
    /// <summary>Nothing that the program does from now on has happened.</summary>
    sealed class Killed : Exception;

    /// <summary>Who has played here, and how far they are sure to have it.</summary>
    (string Owner, int Number) safe;
    volatile bool isDead;
    int thread, linesLeft;
    bool isDiskFull;

    /// <summary>The program has ended while the disk was full: a purchase may be at the server only, and where the play went is forgotten.</summary>
    bool hasLostNotes;

    string Wreck => Data + "wreck";

    /// <summary>The log has a line before each file of the player, so a kill after some line falls between two of them.</summary>
    void Watch(LogEntry line)
    {
        if (Environment.CurrentManagedThreadId != thread || linesLeft == 0 || --linesLeft > 0) return;
        isDead = true;
        Copy(Data, Wreck);
    }

    void Live()
    {
        if (isDead) throw new Killed();
        safe = (GlobalData.LoginUserID, Here);
    }

    /// <summary>Starts on what was on the disk at that moment.</summary>
    void Recover()
    {
        Die();
        RenewCode();
        Directory.Delete(Data, recursive: true);
        Directory.Move(Wreck, Data);
        var ((owner, played), wasFull) = (safe, isDiskFull);
        (isDead, isDiskFull, hasLostNotes) = (false, false, hasLostNotes || wasFull);
        Start();
        Boot();
        story.Add($"  {device} of {owner} with {played} is killed in a save and has {GlobalData.LoginUserID}, {Here}, {Goods.Data!.coin}");
        if (Util.ReadLoginUserInfo()?.type == LoginUserData.Tourist) guests.Add(GlobalData.LoginUserID);
        if (LastPurchase(Here) != Goods.Data.coin) Fault("half a purchase after a kill in a save");
        if (!wasFull && owner == GlobalData.LoginUserID && Here != played && Includes(played, Here)) Fault("a kill in a save loses play");
    }

    /// <summary>No save can be replaced by a new one. The few letters of the preferences still find room.</summary>
    void FillDisk(bool isFull)
    {
        if (isFull == isDiskFull) return;
        isDiskFull = true;
        story.Add(isFull ? "a full disk" : "room on the disk");
        var saves = GamePath.Instance.VireRaziDataBasePath;
        string[] files = [.. Directory.GetFiles(saves, "*.txt", SearchOption.AllDirectories), saves + "Transaction.txt"];
        if (isFull)
            foreach (var file in files) Directory.CreateDirectory(file + ".tmp");
        else
            foreach (var obstacle in Directory.GetDirectories(Data, "*.tmp", SearchOption.AllDirectories)) Directory.Delete(obstacle);
        // As when the game loses the focus.
        DataManagerPool.Instance.SaveData();
        UserDataPrefs.OnSave();
        Live();
        // During a login that saves nothing.
        isDiskFull = isFull || DataManagerPool.IsStorageDisabled;
    }
}
