using System.Diagnostics;
using System.Runtime.InteropServices;
using GameFrame;
using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Bench;

/// <summary>
/// Runs the built game from its start, opens its windows for the first time, and names every frame that a player could feel.
/// </summary>
static class OpeningTimes
{
    const double Slow = 12, FramesPerSecond = 60;

    /// <summary>As in the game.</summary>
    static MemoryTrimmer? memory;

    /// <summary>At once: the queue would keep each waiting until the one before is closed.</summary>
    static UIModule Windows => GameFrameEntry.GetModule<UIModule>();

    /// <param name="width">Of the window.</param>
    /// <param name="names">Of those to open; none opens all.</param>
    public static void Run(int width, params string[] names)
    {
        Log.ToConsole = false;
        using var rehearsal = new Rehearsal();
        var window = SdlWindow.Offscreen(width, width * 16 / 9);
        var renderer = new GlRenderer(window, uploadsAhead: true);
        var folders = Folders.Fresh() with { Content = Places.Output };
        using var engine = new Engine(
            new EngineSetup { Time = new SystemTime(), Window = window, Renderer = renderer, Folders = folders });
        var store = Path.Combine(folders.Content, "builtin.pak");
        engine.Bundles.OpenBuiltIn(Task.Run(async () => (await BundleContent.ReadAhead(store)).Upload(renderer)).GetAwaiter().GetResult());
        APPInfo.InitializeApp();
        engine.Scenes.Load(engine.Bundles.BuiltIn<SceneAsset>(nameof(VireRaziMain))!, index: 0);
        // What comes before it keeps nobody from seeing something.
        Time(engine, renderer, "first picture", 0);
        Time(engine, renderer, "start", 4);
        Time(engine, renderer, "win", 5, () => Known.Game.OnGameSuccess());
        Time(engine, renderer, "next level", 4, () => Windows.Close<SuccessUI>());
        var windows = typeof(MainUI).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(BaseUI)) && !type.IsAbstract && type.Namespace == typeof(MainUI).Namespace)
            .Where(type => names.Length == 0 || type == typeof(MainUI) || names.Contains(type.Name));
        // The menu comes first and stays, as it does for players, with all that they find there by and by.
        Known.Player.Level = RestTimes.MenuLevel;
        foreach (var type in windows.OrderBy(type => type != typeof(MainUI)))
        {
            Time(engine, renderer, type.Name, 0.8, () => Windows.Open(type.Namespace!, type.Name, Told(type.Name)));
            if (type != typeof(MainUI)) Windows.CloseForName(type.Name);
        }
    }

    /// <summary>What a window has to be told: without it some fail instead of opening.</summary>
    static object[] Told(string window) => window switch
    {
        nameof(UnlockItemTipUI) or nameof(BuyItemUI) => [PropType.Refresh],
        nameof(CurrencyRewardUI) => [Known.Tables.dicGiftReward.Values.First(), GiftType.Star, (Action)(() => { })],
        nameof(ClothTipUI) => [Known.Tables.dicLvA.Values.First(level => level.skin.Length > 0).id],
        nameof(LoadUI) => [(Action)(() => { })],
        _ => [],
    };

    /// <summary>
    /// Of each slow frame: the work of the main thread, and in brackets by the clock, which also counts what other programs take, and
    /// how long of that garbage was collected.
    /// </summary>
    static void Time(Engine engine, GlRenderer renderer, string what, double seconds, Action? act = null)
    {
        var pace = new FrameLimiter(engine.Clock.Source);
        memory ??= new MemoryTrimmer(engine);
        var (slow, worst) = (new List<string>(), 0.0);
        // Frames, not seconds: on a busy computer a window would be closed again while it opens.
        for (var frame = 0; frame <= seconds * FramesPerSecond; frame++)
        {
            engine.Window!.Rest(pace.Left);
            var passed = pace.Next();
            var (began, worked, collected) = (Stopwatch.GetTimestamp(), ThreadTime(), GC.GetTotalPauseDuration());
            if (frame == 1) act?.Invoke();
            engine.Frame(passed);
            memory.Check();
            renderer.Finish();
            worked = ThreadTime() - worked;
            worst = Math.Max(worst, worked);
            collected = GC.GetTotalPauseDuration() - collected;
            if (worked > Slow)
                slow.Add($"{frame}: {worked:F0} ({Stopwatch.GetElapsedTime(began).TotalMilliseconds:F0}, {collected.TotalMilliseconds:F0})");
        }
        Console.WriteLine($"{what,-20} worst {worst,6:F1} ms; over {Slow}: {string.Join(", ", slow.Take(16))}");
    }

    /// <summary>Milliseconds that this thread has worked. On Linux only; elsewhere the clock has to do.</summary>
    static double ThreadTime()
    {
        const int OfThisThread = 3;
        if (!OperatingSystem.IsLinux()) return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
        var time = new long[2];
        _ = GetTime(OfThisThread, time);
        return time[0] * 1e3 + time[1] / 1e6;
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, long[] time);
}
