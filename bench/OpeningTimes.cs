using System.Diagnostics;
using GameFrame;
using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Bench;

/// <summary>
/// Runs the built game from its start, opens its windows for the first time, and names every frame that a player could feel.
/// </summary>
static class OpeningTimes
{
    const double Slow = 12;

    /// <summary>At once: the queue would keep each waiting until the one before is closed.</summary>
    static UIModule Windows => GameFrameEntry.GetModule<UIModule>();

    public static void Run(int width)
    {
        Log.ToConsole = false;
        Rehearsal.Begin();
        var window = SdlWindow.Offscreen(width, width * 16 / 9);
        var renderer = new GlRenderer(window, uploadsAhead: true);
        var folders = Folders.Fresh() with { Content = Places.Output };
        using var engine = new Engine(
            new EngineSetup { Time = new SystemTime(), Window = window, Renderer = renderer, Folders = folders });
        var store = Path.Combine(folders.Content, "builtin.pak");
        engine.Bundles.OpenBuiltIn(Task.Run(async () => (await BundleContent.ReadAhead(store)).Upload(renderer)).GetAwaiter().GetResult());
        APPInfo.InitializeApp();
        engine.Scenes.Load(engine.Bundles.BuiltIn<SceneAsset>(nameof(VireRaziMain))!, index: 0);
        Time(engine, renderer, "start", 4);
        Time(engine, renderer, "settings", 1.5, () => Windows.Show<SetUI>());
        Time(engine, renderer, "name", 1.5, () => Windows.Show<ChangeNameUI>());
        Time(engine, renderer, "menu", 2, () => Windows.Show<MainUI>());
        Time(engine, renderer, "shop", 1.5, () => Windows.Show<StoreUI>());
        Time(engine, renderer, "skins", 1.5, () => Windows.Show<ClothStoreUI>());
        Time(engine, renderer, "sign-in", 1.5, () => Windows.Show<DailySignUI>());
    }

    /// <summary>Of each slow frame: its length, and in brackets what all cores together spent on it.</summary>
    static void Time(Engine engine, GlRenderer renderer, string what, double seconds, Action? act = null)
    {
        var pace = new FrameLimiter(engine.Clock.Source);
        var start = Stopwatch.GetTimestamp();
        var (slow, worst) = (new List<string>(), 0.0);
        for (var frame = 0; Stopwatch.GetElapsedTime(start).TotalSeconds < seconds; frame++)
        {
            engine.Window!.Rest(pace.Left);
            var passed = pace.Next();
            var (began, cores) = (Stopwatch.GetTimestamp(), Process.GetCurrentProcess().TotalProcessorTime);
            if (frame == 1) act?.Invoke();
            engine.Frame(passed);
            renderer.Finish();
            var took = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
            worst = Math.Max(worst, took);
            cores = Process.GetCurrentProcess().TotalProcessorTime - cores;
            if (took > Slow) slow.Add($"{frame}: {took:F0} ({cores.TotalMilliseconds:F0})");
        }
        Console.WriteLine($"{what,-10} worst {worst,6:F1} ms; over {Slow}: {string.Join(", ", slow.Take(16))}");
    }
}
