using System.Text.Json;
using GameFrame.Tools;

namespace GameFrame;

// A purchase changes the purse and what is owned, which are kept in two files. Whenever the program ends, it must have saved both or
// neither: the new texts go into a journal first, and the next start finishes what it finds there.
public sealed partial class DataManagerPool
{
    /// <param name="File">Below the folder of all local files.</param>
    /// <param name="Replaces">Digest of what stood there. If it is something else now, that is newer.</param>
    sealed record JournalEntry(string File, string Replaces, string Text);

    Dictionary<DataManagerBase, string>? transaction;

    static string Journal => GamePath.Instance.VireRaziDataBasePath + "Transaction.txt";

    /// <summary>What the change saves on its way is saved at its end, and as a whole.</summary>
    public void Transact(Action change)
    {
        if (transaction != null)
        {
            change();
            return;
        }
        transaction = [];
        try { change(); }
        finally { Commit(); }
    }

    /// <returns>Whether the text waits for the end of a transaction.</returns>
    internal bool Defer(DataManagerBase model, string text)
    {
        if (transaction == null) return false;
        transaction[model] = text;
        return true;
    }

    void Commit()
    {
        // Some have changed since they were saved.
        foreach (var model in transaction!.Keys.ToList()) Guard("保存数据", model, model.OnSave);
        var texts = transaction;
        transaction = null;
        var isLogged = texts.Keys.Count(model => model.IsKept) > 1 && WriteJournal(texts);
        foreach (var (model, text) in texts) Guard("保存数据", model, () => model.SaveLocalData(text));
        // Of a full disk, say, the next start finishes the rest.
        if (isLogged && texts.Keys.All(static model => model.IsWritten)) DeleteJournal();
    }

    static bool WriteJournal(Dictionary<DataManagerBase, string> texts)
    {
        var root = GamePath.Instance.RootPath;
        var entries = texts.Where(save => save.Key.IsKept).Select(save =>
        {
            var path = FileCrypto.PathOf(save.Key.DataKey, save.Key.AutoSyn);
            return new JournalEntry(path[root.Length..], MD5Utils.MD5(FileCrypto.ReadGameData(path)), save.Value);
        });
        return FileCrypto.SaveText(Journal, JsonText.Write(entries.ToList()));
    }

    /// <summary>Nobody reads a file before the last transaction has come to its end.</summary>
    static Dictionary<Type, DataManagerBase> Begin()
    {
        FinishTransaction();
        return [];
    }

    static void FinishTransaction()
    {
        if (FileCrypto.ReadGameData(Journal) is not { Length: > 0 } text) return;
        var isDone = true;
        try
        {
            foreach (var entry in ReadJournal(text))
            {
                var path = GamePath.Instance.RootPath + entry.File;
                if (MD5Utils.MD5(FileCrypto.ReadGameData(path)) == entry.Replaces) isDone &= FileCrypto.SaveText(path, entry.Text);
            }
        }
        catch (JsonException error)
        {
            CLog.Error("[Transaction] " + error.Message);
            SafeFile.PutAside(Journal);
            Instance.NoteDamage(Journal);
        }
        // The disk may still be full: then another start tries again.
        if (isDone) DeleteJournal();
    }

    static List<JournalEntry> ReadJournal(string text)
    {
        var entries = JsonText.ReadList<List<JournalEntry>>(text)!;
        return entries.TrueForAll(static entry => entry is { File: not null, Replaces: not null, Text: not null })
            ? entries : throw new JsonException("A part of it is missing.");
    }

    /// <summary>One that stays does no harm: it replaces nothing that is newer.</summary>
    static void DeleteJournal()
    {
        try { SafeFile.Delete(Journal); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { CLog.Error(error.Message); }
    }
}
