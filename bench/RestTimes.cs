using System.Diagnostics;
using GameFrame;
using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Bench;

/// <summary>
/// What the game takes while nobody touches it, at sixty frames a second: the share of a core that all threads take together, then
/// median, the slowest twentieth and the slowest frame in milliseconds. That is what makes a laptop warm.
/// </summary>
static class RestTimes
{
    /// <summary>The player of this level has seen every event.</summary>
    internal const int MenuLevel = 51;

    const int Frames = 600;
    const double FramesPerSecond = 60;

    /// <summary>Buttons below this width stand at the edges of the menu, a dozen of them. The stall in its middle has none of its own.</summary>
    const float Small = 200;

    static UIModule Windows => GameFrameEntry.GetModule<UIModule>();

    public static void Run()
    {
        Places.UseGame();
        Log.ToConsole = false;
        foreach (var width in new[] { 540, 1080 }) TimeLevel(width);
        // The game can only be started once.
        foreach (var width in new[] { 1080, 540 })
        {
            RunningGame.Begin();
            TimeMenu(width);
        }
    }

    static void TimeLevel(int width)
    {
        using var engine = Open(width, out var renderer);
        LevelTimes.Fill(engine);
        engine.StepFor(2);
        Time(engine, renderer, "a level");
        LevelSample.Copy("ClothEffect/E_1", engine.Scenes.Find("backGround")!);
        engine.StepFor(2);
        Time(engine, renderer, "a level with gulls");
    }

    /// <summary>The built game, with a player who has seen every event.</summary>
    static void TimeMenu(int width)
    {
        using var engine = Open(width, out var renderer);
        engine.Bundles.OpenBuiltIn(Path.Combine(engine.Folders.Content, "builtin.pak"));
        APPInfo.InitializeApp();
        engine.Scenes.Load(engine.Bundles.BuiltIn<SceneAsset>(nameof(VireRaziMain))!, index: 0);
        while (BoxContent.Instance?.Board == null) engine.Step();
        engine.StepFor(3);
        Known.Player.Level = MenuLevel;
        Windows.Open(typeof(MainUI).Namespace!, nameof(MainUI));
        // News come up one after the other.
        for (var i = 0; i < 12; i++)
        {
            engine.StepFor(1);
            AwaitFiles(engine);
            foreach (var name in Windows.UIList.Keys.Except([nameof(MainUI), nameof(BotTagUI)]).ToArray()) Windows.CloseForName(name);
        }
        Time(engine, renderer, $"the menu of level {MenuLevel}");
        foreach (var page in new[] { nameof(StoreUI), nameof(TurnamentUI) })
        {
            var window = Windows.Open(typeof(MainUI).Namespace!, page)!;
            while (!window.IsViewReady) engine.Step();
            AwaitFiles(engine);
            engine.StepFor(3);
            Time(engine, renderer, $"the same with {page} over it");
            Windows.CloseForName(page);
            engine.StepFor(1);
        }
        foreach (var button in Windows.UIRoot!.GetAllBelow<Button>())
            if (button.Rect.Width is > 0 and < Small) button.Node.Add(new RedDotScale());
        Time(engine, renderer, "the same while all small buttons pulse");
        Windows.Show<SetUI>(SetUI.FromMenu);
        engine.StepFor(3);
        Time(engine, renderer, "the same with a window over it");
        GameFrameEntry.Shutdown();
    }

    /// <summary>They come in real time, which is slower than the game's clock here: without them nothing is there that could move.</summary>
    static void AwaitFiles(Engine engine)
    {
        while (engine.Background.Running > 0)
        {
            Thread.Sleep(1);
            engine.Step();
        }
    }

    static Engine Open(int width, out GlRenderer renderer)
    {
        var window = SdlWindow.Offscreen(width, width * 16 / 9);
        renderer = new GlRenderer(window);
        var folders = Folders.Fresh() with { Content = Places.Output };
        return new Engine(new EngineSetup { Window = window, Renderer = renderer, Folders = folders, Seed = 1 });
    }

    static void Time(Engine engine, GlRenderer renderer, string what)
    {
        // So long until all of it is compiled at full speed.
        var warm = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(warm).TotalSeconds < 2) engine.Step();
        var times = new double[Frames];
        var cores = Process.GetCurrentProcess().TotalProcessorTime;
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            engine.Step();
            renderer.Finish();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        cores = Process.GetCurrentProcess().TotalProcessorTime - cores;
        Array.Sort(times);
        Console.WriteLine($"{engine.Window!.PixelSize.X,5}  {cores.TotalSeconds / Frames * FramesPerSecond,6:P1} of a core  "
            + $"{times[Frames / 2],6:F2} {times[Frames * 95 / 100],6:F2} {times[^1],6:F2}  {what}");
    }
}
