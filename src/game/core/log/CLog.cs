/*
 * Builds the lines of the log and hands them to Awning.Log. Tagged methods meet in Write, which
 * asks IsWritten, joins the arguments and adds the head and the colour. Errors, warnings,
 * procedure lines and system lines go out directly, so the tags do not filter them. The two
 * switches belong to the running game and take effect from the next line on.
 */
using System.Globalization;
using System.Text;

namespace GameFrame;

/// <summary>
/// The log of the whole game. A line carries the time, the frame and, for tagged lines, the area it belongs to.
/// Any thread may log; a line that is filtered out is dropped before anything is formatted.
/// </summary>
public class CLog
{
    /// <summary>
    /// Five areas in one value, 62. With Audio off, the test in IsWritten leaves 60, which is not
    /// 62, so the line is dropped.
    /// </summary>
    const LogTAG Modules = LogTAG.Audio | LogTAG.Config | LogTAG.GameModel | LogTAG.Download | LogTAG.Effect;
    /// <summary>
    /// Has every bit but those of Audio and Download, so switching these two off does not silence
    /// it, while any other missing bit does.
    /// </summary>
    const LogTAG Start = ~(LogTAG.Audio | LogTAG.Download);
    const string NetColor = "D95BA5";
    const string ReportColor = "00FF00";

    sealed class State
    {
        /// <summary>
        /// Volatile, as one thread may set a switch while others read it.
        /// </summary>
        public volatile bool isShowLog = true;
        /// <summary>
        /// -1 has all bits set, so every tag and combination passes at first.
        /// </summary>
        public volatile LogTAG activeTags = (LogTAG)(-1);
    }

    static State My => RunningGame.Get<State>();

    public static void SetIsShowLog(bool show) => My.isShowLog = show;
    public static void ActiveLogTag(LogTAG tags) => My.activeTags = tags;

    /// <summary>Written even while logging is off.</summary>
    public static void Error(params object?[] args) => Awning.Log.Error(Head() + ObjectsToString(args));

    public static void Warning(params object?[] args)
    {
        if (My.isShowLog) Awning.Log.Warning(Head() + ObjectsToString(args));
    }

    public static void LogProcedure(params object?[] args)
    {
        // Carries neither time nor frame, unlike the lines that use Head.
        if (My.isShowLog) Awning.Log.Info($"<color=#4688BC>[Fsm:]{ObjectsToString(args)}</color>");
    }

    public static void Sys(params object?[] args)
    {
        if (My.isShowLog) Awning.Log.Info($"<color=#FF8000>[SYS:]{ObjectsToString(args)}</color>");
    }

    public static void Log(params object?[] args) => Write(LogTAG.GameTAG1, null, args);
    public static void Log(LogTAG tag, params object?[] args) => Write(tag, null, args);
    /// <summary>
    /// The colour is given as hex digits without the leading #, which Write adds; null or empty
    /// gives the default look.
    /// </summary>
    public static void LogByColor(LogTAG tag, string color, params object?[] args) => Write(tag, color, args);

    public static void LogByColor(float r, float g, float b, float a, params object?[] args) =>
        LogByColor(LogTAG.GameTAG1, r, g, b, a, args);

    public static void LogByColor(LogTAG tag, float r, float g, float b, float a, params object?[] args)
    {
        // Asked here as well as in Write, so that no colour is formatted for a line that will be
        // dropped.
        if (IsWritten(tag)) Write(tag, Hex(r) + Hex(g) + Hex(b), args);
    }

    public static void NetLog(params object?[] args) => Write(LogTAG.NetWork, NetColor, args);
    public static void AssetBundleLog(params object?[] args) => Write(LogTAG.AssetBundles, null, args);
    public static void BundleErrorLog(params object?[] args) => Write(LogTAG.AssetBundles, null, args);
    public static void AudioLog(params object?[] args) => Write(LogTAG.Audio, null, args);
    public static void GameModelLog(params object?[] args) => Write(LogTAG.GameModel, null, args);
    public static void DownloadLog(params object?[] args) => Write(LogTAG.Download, null, args);
    public static void EffectLog(params object?[] args) => Write(LogTAG.Effect, null, args);
    public static void LangLog(params object?[] args) => Write(LogTAG.Lang, null, args);
    public static void UILog(params object?[] args) => Write(LogTAG.UI, null, args);
    public static void ReportLog(params object?[] args) => Write(LogTAG.Report, ReportColor, args);
    public static void SdkLog(params object?[] args) => Write(LogTAG.SDK, null, args);
    public static void AdsLog(params object?[] args) => Write(LogTAG.Ads, null, args);
    public static void DefaultLog(params object?[] args) => Write(LogTAG.GFDefault, null, args);
    public static void ModulesLog(params object?[] args) => Write(Modules, null, args);
    public static void StartLog(params object?[] args) => Write(Start, null, args);

    /// <summary>The objects as one text: "a, null, 3".</summary>
    public static string ObjectsToString(object?[]? args, string? prefix = null)
    {
        var text = new StringBuilder(prefix);
        // A single null passed to a params method arrives as a null array, which gives the prefix
        // alone, not "null".
        for (var i = 0; i < (args?.Length ?? 0); i++)
        {
            if (i > 0) text.Append(", ");
            text.Append(args![i]?.ToString() ?? "null");
        }
        return text.ToString();
    }

    static void Write(LogTAG tag, string? color, object?[]? args)
    {
        if (!IsWritten(tag)) return;
        var message = ObjectsToString(args);
        // Without a colour only the tag is tinted; with one, the message is too.
        Awning.Log.Info(string.IsNullOrEmpty(color)
            ? $"{Head()}<color=#F1EB0C>[{tag}:] </color>{message}"
            : $"{Head()}<color=#{color}>[{tag}:]{message}</color>");
    }

    /// <summary>A combined tag needs all of its areas.</summary>
    static bool IsWritten(LogTAG tag) => My.isShowLog && (My.activeTags & tag) == tag;

    static string Head()
    {
        // Only the main thread has an engine, and with it a clock that counts frames.
        var clock = Engine.IsRunning ? Engine.Current.Clock : null;
        // Without an engine the system time is used and the frame stays blank, as in
        // "[12:30:05:007-]".
        var now = clock?.Now ?? DateTime.Now;
        // The invariant culture keeps the colons, which in a custom format stand for the culture's
        // own time separator.
        return $"[{now.ToString("HH:mm:ss:fff", CultureInfo.InvariantCulture)}-{clock?.Frame}]";
    }

    /// <summary>
    /// Clamping keeps the result at two digits, and the cast cuts off the fraction: 0.5 gives
    /// 127.5, then 127, then "7F", while 2 gives "FF".
    /// </summary>
    static string Hex(float channel) => ((int)(Math.Clamp(channel, 0, 1) * 255)).ToString("X2");
}
