namespace GameFrame.Debugger;

/// <summary>
/// The log of the game as a page: every message from every thread since the start, each with the moment it came in. What it may
/// take of the memory is limited; beyond that it begins anew. Nothing is written unless somebody saves it.
/// </summary>
public sealed partial class ReporterWindow : ScrollableDebuggerWindowBase
{
    /// <summary>The numbers of the engine's kinds.</summary>
    public enum _LogType { Error, Assert, Warning, Log, Exception }

    public enum ReportView { None, Logs, Info, Snapshot, GameCustom }

    public sealed class Log
    {
        public int count = 1;
        public _LogType logType;
        public string condition = "", stacktrace = "";

        /// <summary>Place in the list of samples.</summary>
        public int sampleId;

        public float GetMemoryUsage() => 12 + 2 * (condition.Length + stacktrace.Length);
    }

    /// <summary>How the game stood when a message came in.</summary>
    public sealed class Sample
    {
        public const float MemSize = 13;

        public float time, memory, fps;
        public byte loadedScene;
        public string fpsText = "";

        public string GetSceneName() => loadedScene == byte.MaxValue ? "AssetBundleScene" : scenes[loadedScene] ?? "";
    }

    const float Megabyte = 1024 * 1024;

    /// <summary>The frame rate is that of more frames and more seconds than these.</summary>
    const int requiredFrames = 10;
    const double updateInterval = 0.25;

    /// <summary>The names of all scenes seen so far, by their place in the build.</summary>
    static readonly string?[] scenes = new string?[byte.MaxValue];

    readonly List<Sample> samples = [];
    readonly List<Log> logs = [], collapsedLogs = [], currentLog = [], threadedLogs = [];
    readonly MultiKeyDictionary<string, string, Log> logsDic = [];
    readonly Dictionary<string, string> cachedString = [];
    float fps, logsMemUsage, graphMemUsage, gcTotalMemory;
    string fpsText = "0.000";
    double lastUpdate;
    int frames;
    Scene? currentScene;

    public int numOfLogs, numOfLogsWarning, numOfLogsError;
    public int numOfCollapsedLogs, numOfCollapsedLogsWarning, numOfCollapsedLogsError;

    /// <summary>In megabytes.</summary>
    public float maxSize = 20;

    public float TotalMemUsage => logsMemUsage + graphMemUsage;

    public override void Initialize(params object[] args)
    {
        ReadSettings();
        lastUpdate = Engine.Current.Clock.UnscaledTime;
        Awning.Log.Written += CaptureLog;
    }

    public override void Shutdown()
    {
        Awning.Log.Written -= CaptureLog;
        WriteSettings();
    }

    /// <summary>On whichever thread logs.</summary>
    void CaptureLog(LogEntry entry)
    {
        lock (threadedLogs)
            threadedLogs.Add(new Log { condition = entry.Message, stacktrace = entry.Stack, logType = (_LogType)entry.Kind });
    }

    /// <summary>Once a frame whatever page is chosen: what waits would grow, and errors would go unseen.</summary>
    public void TakeIn()
    {
        MeasureFps(Engine.Current.Clock.UnscaledTime);
        gcTotalMemory = GC.GetTotalMemory(false) / Megabyte;
        var scene = Engine.Current.Scenes.Active;
        if (scene.Index is >= 0 and < byte.MaxValue) scenes[scene.Index] ??= scene.Name;
        if (scene != currentScene && clearOnNewSceneLoaded) ClearLogs();
        currentScene = scene;
        lock (threadedLogs)
        {
            // By index: taking one in may log.
            for (var i = 0; i < threadedLogs.Count; i++) AddLog(threadedLogs[i]);
            threadedLogs.Clear();
        }
    }

    void MeasureFps(double now)
    {
        if (++frames <= requiredFrames || now - lastUpdate <= updateInterval) return;
        fps = (float)(frames / (now - lastUpdate));
        fpsText = fps.ToString("0.000");
        (lastUpdate, frames) = (now, 0);
    }

    void AddLog(Log log)
    {
        var bytes = Cache(ref log.condition) + Cache(ref log.stacktrace) + log.GetMemoryUsage();
        log.sampleId = AddSample();
        logsMemUsage += bytes / Megabyte;
        if (TotalMemUsage > maxSize)
        {
            ClearLogs();
            Awning.Log.Info($"Memory Usage Reach{maxSize} mb So It is Cleared");
            return;
        }
        var isNew = !logsDic.ContainsKey(log.condition, log.stacktrace);
        if (isNew)
        {
            collapsedLogs.Add(log);
            logsDic[log.condition][log.stacktrace] = log;
            CountIn(log, ref numOfCollapsedLogs, ref numOfCollapsedLogsWarning, ref numOfCollapsedLogsError);
        }
        else logsDic[log.condition][log.stacktrace].count++;
        CountIn(log, ref numOfLogs, ref numOfLogsWarning, ref numOfLogsError);
        logs.Add(log);
        if ((isNew || !collapse) && IsShown(log)) Show(log);
    }

    /// <summary>Equal texts are kept once. Tells what this one adds.</summary>
    int Cache(ref string text)
    {
        if (cachedString.TryGetValue(text, out var known))
        {
            text = known;
            return 0;
        }
        cachedString[text] = text;
        return text == "" ? 0 : 2 * text.Length + nint.Size;
    }

    int AddSample()
    {
        samples.Add(new Sample
        {
            time = (float)Engine.Current.Clock.RealTime,
            loadedScene = (byte)Engine.Current.Scenes.Active.Index,
            memory = gcTotalMemory,
            fps = fps,
            fpsText = fpsText,
        });
        graphMemUsage = samples.Count * Sample.MemSize / Megabyte;
        return samples.Count - 1;
    }

    static void CountIn(Log log, ref int plain, ref int warnings, ref int errors)
    {
        if (log.logType == _LogType.Log) plain++;
        else if (log.logType == _LogType.Warning) warnings++;
        else errors++;
    }
}
