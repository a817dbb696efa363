using System.Text;

namespace Awning;

/// <summary>
/// Atomic writes, for files that cannot be lost. New content goes into a temporary file beside the old one, is flushed to the
/// disk and then takes its place, while the old one stays as the last good copy. Whatever ends a write (a kill, a full disk, a
/// power cut), the old or the new content is there to be read.
/// </summary>
public static class SafeFile
{
    const string Fresh = ".tmp", LastGood = ".bak", Damaged = ".damaged";
    const int Tries = 10;

    // Neither readable nor movable just now. They are moved before anything is written in their place.
    static readonly HashSet<string> Stuck = [];

    /// <summary>Replaces the file. After a failure the old content stands, and the error reaches the caller.</summary>
    /// <param name="keepOld">Keep the content before it as the last good copy.</param>
    public static void Write(string path, byte[] content, bool keepOld = true)
    {
        Replace(path, keepOld && content.Length > 0, file => file.Write(content));
        // Emptied on purpose: a copy from before would bring the content back.
        if (content.Length == 0) File.Delete(path + LastGood);
    }

    /// <summary>In UTF-8, without a mark at the start.</summary>
    public static void Write(string path, string text, bool keepOld = true) =>
        Write(path, Encoding.UTF8.GetBytes(text), keepOld);

    /// <summary>Replaces one file by a copy of another.</summary>
    public static void Copy(string from, string to)
    {
        using var source = File.OpenRead(from);
        Replace(to, keepOld: false, source.CopyTo);
    }

    /// <summary>Puts a file in the place of another; there is no moment without either.</summary>
    public static void Move(string from, string to)
    {
        if (Path.GetFullPath(from) == Path.GetFullPath(to)) return;
        File.Move(from, to, overwrite: true);
        File.Delete(from + LastGood);
    }

    /// <summary>Deletes the file and its last good copy; that one alone would bring the old content back.</summary>
    public static void Delete(string path)
    {
        if (!Directory.Exists(Path.GetDirectoryName(Path.GetFullPath(path)))) return;
        File.Delete(path + LastGood);
        File.Delete(path);
    }

    /// <summary>
    /// The newest copy that can be read: the file itself, else its last good copy; none when both are missing or empty.
    /// A copy that does not open or does not decode is reported and put aside, so that no later write destroys it.
    /// </summary>
    public static T? Read<T>(string path, Func<byte[], T> decode, Action<Exception> failed) where T : class
    {
        foreach (var copy in Copies(path))
        {
            if (IsStuck(copy)) continue;
            try
            {
                if (ReadBytes(copy) is { Length: > 0 } content) return decode(content);
            }
            catch (Exception error)
            {
                failed(error);
                MoveAsideOrLater(copy);
            }
        }
        return null;
    }

    /// <summary>For a reader that finds out later that the content is bad: the next read gives the copy before it.</summary>
    public static void PutAside(string path) => MoveAsideOrLater(File.Exists(path) ? path : path + LastGood);

    static string[] Copies(string path) => [path, path + LastGood];

    static void Replace(string path, bool keepOld, Action<FileStream> fill)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        var fresh = path + Fresh;
        try
        {
            using (var file = new FileStream(fresh, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            {
                fill(file);
                file.Flush(flushToDisk: true);
            }
            foreach (var copy in Copies(path))
                if (IsStuck(copy)) MoveAside(copy);
            Patiently(() => PutInPlace(fresh, path, keepOld));
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
    }

    static bool PutInPlace(string fresh, string path, bool keepOld)
    {
        if (keepOld && new FileInfo(path) is { Exists: true, Length: > 0 }) File.Replace(fresh, path, path + LastGood);
        else File.Move(fresh, path, overwrite: true);
        return true;
    }

    static byte[]? ReadBytes(string path)
    {
        try { return Patiently(() => File.ReadAllBytes(path)); }
        catch (Exception e) when (IsMissing(e)) { return null; }
    }

    static void MoveAsideOrLater(string path)
    {
        try { MoveAside(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            lock (Stuck) Stuck.Add(path);
        }
    }

    static void MoveAside(string path)
    {
        var free = path + Damaged;
        for (var i = 2; File.Exists(free); i++) free = path + Damaged + i;
        if (File.Exists(path)) File.Move(path, free);
        lock (Stuck) Stuck.Remove(path);
    }

    static bool IsStuck(string path)
    {
        lock (Stuck) return Stuck.Contains(path);
    }

    /// <summary>Virus scanners and backup programs hold a file for a moment; a few short waits outlast them.</summary>
    static T Patiently<T>(Func<T> work)
    {
        for (var tried = 1; ; tried++)
        {
            try { return work(); }
            catch (Exception e) when (tried < Tries && e is IOException or UnauthorizedAccessException && !IsMissing(e))
            {
                Thread.Sleep(20);
            }
        }
    }

    static bool IsMissing(Exception e) => e is FileNotFoundException or DirectoryNotFoundException;
}
