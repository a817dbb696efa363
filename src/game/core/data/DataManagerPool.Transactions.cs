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

    // By their files: the last texts for which the disk had no room.
    readonly Dictionary<string, string> unwritten = [];

    // What changes together with the models and is none, by files.
    Dictionary<string, string> beside = [];
    bool hasJournal;

    static string Journal => GamePath.Instance.VireRaziDataBasePath + "Transaction.txt";

    /// <summary>The first journal takes longer than a frame has. A worker thread writes one for nobody.</summary>
    internal static void WarmUp() => ReadJournal(JsonText.Write(new List<JournalEntry> { new("", MD5Utils.MD5(""), "") }));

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

    /// <summary>One of which the disk did not take the last text is saved together with the others that it has missed.</summary>
    /// <returns>Whether the text waits for the end of a transaction.</returns>
    internal bool Defer(DataManagerBase model, string text)
    {
        if (transaction == null && model.IsWritten) return false;
        Transact(() => transaction![model] = text);
        return true;
    }

    /// <summary>The disk has taken everything so far.</summary>
    internal bool IsAllWritten => unwritten.Count == 0;

    /// <summary>For what is only true together with the models. Alone while nothing else waits for the disk.</summary>
    internal void SaveBeside(string path, string text)
    {
        if (transaction == null && IsAllWritten) FileCrypto.SaveText(path, text);
        else Transact(() => beside[path] = text);
    }

    /// <summary>What this file should hold and doesn't: not yet, or since the disk had no room, also in the last run.</summary>
    internal string? UnwrittenText(string path) =>
        transaction?.FirstOrDefault(change => change.Key.FilePath == path).Value ?? unwritten.GetValueOrDefault(path);

    /// <summary>The file or folder is deleted.</summary>
    internal void ForgetUnwritten(string deleted)
    {
        foreach (var path in unwritten.Keys.Where(path => path.StartsWith(deleted, StringComparison.Ordinal)).ToList()) unwritten.Remove(path);
    }

    /// <param name="path">Of the file.</param>
    /// <param name="text">None when it has been written.</param>
    internal void NoteUnwritten(string path, string? text)
    {
        if (text == null) unwritten.Remove(path);
        else unwritten[path] = text;
    }

    void Commit()
    {
        // What the disk has missed so far comes along: the new journal takes the place of the old one.
        var missed = Models.Where(static model => model.IsOwn && !model.IsWritten);
        // Some have changed since they were saved.
        foreach (var model in transaction!.Keys.Union(missed).ToList()) Guard("保存数据", model, model.OnSave);
        var (texts, files) = (transaction, beside);
        (transaction, beside) = (null, []);
        var isShared = texts.Keys.Count(static model => model.IsKept) + files.Count > 1;
        if (isShared && !WriteJournal(texts, files))
        {
            // A part of it alone would be paid and not owned, or the other way round.
            foreach (var (path, text) in files) NoteUnwritten(path, text);
            foreach (var (model, text) in texts) Guard("保存数据", model, () => model.HoldBack(text));
            return;
        }
        hasJournal |= isShared;
        foreach (var (model, text) in texts) Guard("保存数据", model, () => model.Write(text));
        foreach (var (path, text) in files) NoteUnwritten(path, FileCrypto.SaveText(path, text) ? null : text);
        // Of a full disk, say, the next start finishes the rest.
        if (hasJournal && unwritten.Count == 0) DeleteJournal();
    }

    bool WriteJournal(Dictionary<DataManagerBase, string> texts, Dictionary<string, string> others)
    {
        // Another account may have left some, too.
        var files = new Dictionary<string, string>(unwritten);
        foreach (var (path, text) in others) files[path] = text;
        foreach (var (model, text) in texts)
            if (model.IsKept) files[model.FilePath] = text;
        return FileCrypto.SaveText(Journal, JsonText.Write(files.Select(static file => EntryOf(file.Key, file.Value)).ToList()));
    }

    static JournalEntry EntryOf(string path, string text) =>
        new(path[GamePath.Instance.RootPath.Length..], MD5Utils.MD5(FileCrypto.ReadGameData(path)), text);

    /// <summary>Nobody reads a file before the last transaction has come to its end.</summary>
    Dictionary<Type, DataManagerBase> Begin()
    {
        FinishTransaction();
        return [];
    }

    void FinishTransaction()
    {
        unwritten.Clear();
        if (FileCrypto.ReadGameData(Journal) is not { Length: > 0 } text) return;
        try
        {
            foreach (var entry in ReadJournal(text))
            {
                var path = GamePath.Instance.RootPath + entry.File;
                if (MD5Utils.MD5(FileCrypto.ReadGameData(path)) == entry.Replaces && !FileCrypto.SaveText(path, entry.Text))
                    unwritten[path] = entry.Text;
            }
        }
        catch (JsonException error)
        {
            CLog.Error("[Transaction] " + error.Message);
            SafeFile.PutAside(Journal);
            NoteDamage(Journal);
        }
        // The disk may still be full: then the game goes on with them, and another start tries again.
        if (unwritten.Count == 0) DeleteJournal();
        else hasJournal = true;
    }

    static List<JournalEntry> ReadJournal(string text)
    {
        var entries = JsonText.ReadList<List<JournalEntry>>(text)!;
        return entries.TrueForAll(static entry => entry is { File: not null, Replaces: not null, Text: not null })
            ? entries : throw new JsonException("A part of it is missing.");
    }

    /// <summary>One that stays does no harm: it replaces nothing that is newer.</summary>
    void DeleteJournal()
    {
        hasJournal = false;
        try { SafeFile.Delete(Journal); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { CLog.Error(error.Message); }
    }
}
