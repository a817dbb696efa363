using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Awning;

public enum LogKind { Error = 0, Assert = 1, Warning = 2, Info = 3, Exception = 4 }

/// <summary>One line of the log. The stack is there only for warnings and worse.</summary>
public readonly record struct LogEntry(string Message, string Stack, LogKind Kind, DateTime Time);

/// <summary>
/// The one funnel for everything the program has to say, from any thread.
/// Listeners are called on the thread that logs and may log again.
/// </summary>
public static partial class Log
{
    static readonly Lock Gate = new();
    static FileStream? file;

    /// <summary>The file that lines go to; none when there is none.</summary>
    public static string? FilePath { get { lock (Gate) return file?.Name; } }

    public static event Action<LogEntry>? Written;

    /// <summary>Off in tests, where listeners read the log.</summary>
    public static bool ToConsole { get; set; } = true;

    /// <summary>Off, the terminal gets warnings and worse only; the file has the rest.</summary>
    public static bool InfoToConsole { get; set; } = true;

    public static void Info(string message) => Write(message, "", LogKind.Info);
    public static void Warning(string message) => Write(message, Stack, LogKind.Warning);
    public static void Error(string message) => Write(message, Stack, LogKind.Error);
    public static void Exception(Exception error, string where = "") =>
        Write(where == "" ? Describe(error) : $"{where}: {Describe(error)}", error.StackTrace ?? "", LogKind.Exception);

    /// <summary>Also writes to this file; an empty path ends that. Where that is impossible, the program runs without.</summary>
    public static void ToFile(string path)
    {
        lock (Gate)
        {
            file?.Dispose();
            file = null;
        }
        if (path == "") return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            // Without a buffer: each line is there when the program dies, and a failed one leaves nothing behind.
            var opened = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
            lock (Gate) file = opened;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Warning($"No log file: {e.Message}"); }
    }

    /// <summary>Only listeners read it, and the first one takes longer than a frame has.</summary>
    static string Stack => Written == null ? "" : Environment.StackTrace;

    public static void Write(string message, string stack, LogKind kind)
    {
        var entry = new LogEntry(message, stack, kind, DateTime.Now);
        Print(entry);
        if (Written is not { } listeners) return;
        foreach (Action<LogEntry> listener in listeners.GetInvocationList())
        {
            try { listener(entry); }
            catch (Exception e) { Print(entry with { Message = $"A log listener failed: {e}", Kind = LogKind.Error }); }
        }
    }

    static void Print(LogEntry entry)
    {
        var isPrinted = ToConsole && (InfoToConsole || entry.Kind != LogKind.Info);
        if (!isPrinted && file == null) return;
        var sign = entry.Kind switch { LogKind.Info => "", LogKind.Warning => "warning: ", _ => "error: " };
        // The player's calendar would take ten milliseconds to load.
        var line = string.Create(CultureInfo.InvariantCulture, $"{entry.Time:HH:mm:ss.fff} {sign}{Marks().Replace(entry.Message, "")}");
        if (entry.Kind is LogKind.Exception && entry.Stack != "") line += Environment.NewLine + entry.Stack;
        lock (Gate)
        {
            // Neither a terminal that was closed nor a full disk must fail whoever has something to say: he may be saving.
            try { if (isPrinted) (entry.Kind is LogKind.Info ? Console.Out : Console.Error).WriteLine(line); }
            catch (IOException) { }
            try { file?.Write(Encoding.UTF8.GetBytes(line + Environment.NewLine)); }
            catch (IOException) { }
        }
    }

    static string Describe(Exception e) => $"{e.GetType().Name}: {e.Message}";

    [GeneratedRegex("</?(color|b|i|size)(=[^>]*)?>")]
    private static partial Regex Marks();
}
