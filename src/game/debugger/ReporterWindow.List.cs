/*
 * Keeps currentLog, the rows that DrawLogs shows, in step with the full lists. New messages come
 * one by one from AddLog through Show, while a change of text, kind or collapsing rebuilds
 * everything in FilterLogs; IsShown decides in both cases. Copying works on selectedLog alone,
 * saving on all of logs whatever the filter says.
 */
namespace GameFrame.Debugger;

// What of all messages is listed, and what can be done with them.
public sealed partial class ReporterWindow
{
    Log? selectedLog;

    bool IsShown(Log log)
    {
        var isKindShown = log.logType switch
        {
            _LogType.Log => showLog,
            _LogType.Warning => showWarning,
            _LogType.Error or _LogType.Assert or _LogType.Exception => showError,
            _ => true,
        };
        // Only the message is searched, not its stack trace.
        return isKindShown && log.condition.Contains(filterText, StringComparison.CurrentCultureIgnoreCase);
    }

    /// <summary>
    /// The scroll position at which the last row is just in view: 100 rows of 34 in a height of 400
    /// give 3000. It is 0 when all rows fit.
    /// </summary>
    float End => MathF.Max(0, currentLog.Count * size.Y - ListHeight);

    /// <summary>The list follows new entries while its end is in view.</summary>
    void Show(Log log)
    {
        // Asked before the row is added, because End grows with it. Less than one row away still
        // counts as the end.
        var isAtEnd = scrollPosition.Y > End - size.Y;
        currentLog.Add(log);
        if (isAtEnd) scrollPosition.Y = End;
    }

    void FilterLogs()
    {
        currentLog.Clear();
        currentLog.AddRange((collapse ? collapsedLogs : logs).Where(IsShown));
        if (selectedLog == null) return;
        var row = currentLog.IndexOf(selectedLog);
        // The chosen message may be a repeat, which the collapsed list doesn't hold; logsDic leads
        // to the first of its kind, which it does. If that is filtered out too, the scroll
        // position stays.
        if (row < 0) row = currentLog.IndexOf(logsDic[selectedLog.condition][selectedLog.stacktrace]);
        if (row >= 0) scrollPosition.Y = row * size.Y;
    }

    /// <summary>
    /// All of these go together, since each Log points into samples by index and the memory sums
    /// count the cached texts.
    /// </summary>
    void ClearLogs()
    {
        logs.Clear();
        collapsedLogs.Clear();
        currentLog.Clear();
        logsDic.Clear();
        samples.Clear();
        cachedString.Clear();
        selectedLog = null;
        logsMemUsage = graphMemUsage = 0;
        numOfLogs = numOfLogsWarning = numOfLogsError = 0;
        numOfCollapsedLogs = numOfCollapsedLogsWarning = numOfCollapsedLogsError = 0;
        GC.Collect();
    }

    void CopyLog() => Engine.Current.Input.Clipboard = selectedLog == null
        ? "No log selected"
        : selectedLog.condition + Environment.NewLine + Environment.NewLine + selectedLog.stacktrace;

    void SaveLogs()
    {
        var path = AppFolders.Persistent + "/logs.txt";
        Awning.Log.Info("Saving logs to " + path);
        FileManager.Instance.SaveAllLines(path, logs.Select(log => $"{log.logType}\n{log.condition}\n{log.stacktrace}"));
    }
}
