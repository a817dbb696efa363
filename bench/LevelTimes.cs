using System.Diagnostics;
using Varnlake.Content;

namespace Varnlake.Bench;

using Theme = Content.Theme;

/// <summary>
/// Times whole frames of a full level, drawing included, until the last pixel is there. Each line: median, the slowest
/// twentieth and the quickest frame in milliseconds, and what all cores together spent on one.
/// </summary>
static class LevelTimes
{
    const int Frames = 300;

    public static void Run(string[] args)
    {
        Places.UseGame();
        Log.ToConsole = false;
        TimeLogic();
        foreach (var width in new[] { 540, 1080 })
        {
            var window = SdlWindow.Offscreen(width, width * 16 / 9);
            var renderer = new GlRenderer(window) { KeepsWhatStays = !args.Contains("whole") };
            using var engine = new Engine(new EngineSetup { Window = window, Renderer = renderer, Seed = 1 });
            var scene = Fill(engine);
            for (var i = 0; i < 40; i++) engine.Step();
            void Time(string what, Action<int> change) =>
                Console.WriteLine($"{width,5}  {Measure(engine, renderer, change)}  {what}");
            Time("something unseen changes", _ => engine.VisualVersion++);
            Time("one good is dragged", i =>
                scene.Front[3].LocalPosition = new Vector3(MathF.Sin(i * 0.05f), MathF.Cos(i * 0.05f), -0.5f));
            Time("three goods turn", i =>
            {
                for (var k = 0; k < 3; k++) scene.Front[k * 5].LocalAngles = new Vector3(0, i * 3, 0);
            });
            Time("all goods grow in", i =>
            {
                foreach (var good in scene.Front) good.LocalScale = new Vector3(MathF.Max(0.01f, i % 30 / 29f));
            });
            for (var theme = 1; theme < Theme.All.Count; theme++)
            {
                var air = LevelSample.Copy($"ClothEffect/E_{theme}", engine.Scenes.Find("backGround")!);
                Time($"the air of theme {theme} moves", _ => { });
                air.DestroyNow();
            }
            if (args.Length > 0 && args[0] != "whole") PngFile.Save(renderer.Read(), Path.Combine(args[0], $"level{width}.png"));
        }
    }

    /// <summary>
    /// Everything but the drawing itself, while a good is dragged: what a frame takes on its one thread, and what it leaves
    /// for the collector.
    /// </summary>
    static void TimeLogic()
    {
        using var engine = new Engine(new EngineSetup { Time = new ManualTime(), Seed = 1 });
        var good = Fill(engine).Front[3];
        void Frame(int i)
        {
            good.LocalPosition += new Vector3(MathF.Sin(i * 0.1f) * 0.02f, MathF.Cos(i * 0.1f) * 0.02f, 0);
            engine.Step();
        }
        // So long until all of it is compiled at full speed.
        var warm = Stopwatch.GetTimestamp();
        for (var i = 0; Stopwatch.GetElapsedTime(warm).TotalSeconds < 1.5; i++) Frame(i);
        var times = new double[Frames];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Frame(i);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Console.WriteLine($"logic  {Spread(times, "F3")}  {bytes / Frames} bytes a frame");
    }

    /// <summary>Twelve racks with 72 goods, and all bars and buttons around them.</summary>
    internal static LevelSample Fill(Engine engine)
    {
        Scenes.Fill(engine.Scenes.Active, GameScene.Piece.Asset.Read());
        var level = new LevelSample(Theme.Corner, isFull: true);
        Canvas.ForScreen().Node.Put(LevelBars.Make).Stretch();
        return level;
    }

    static string Measure(Engine engine, GlRenderer renderer, Action<int> change)
    {
        var times = new double[Frames];
        var cores = Process.GetCurrentProcess().TotalProcessorTime;
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            change(i);
            engine.Step();
            renderer.Finish();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        cores = Process.GetCurrentProcess().TotalProcessorTime - cores;
        return $"{Spread(times, "F2")}  cores {cores.TotalMilliseconds / Frames,6:F2}";
    }

    static string Spread(double[] times, string digits)
    {
        Array.Sort(times);
        return string.Join(" ", new[] { Frames / 2, Frames * 95 / 100, 0 }.Select(i => times[i].ToString(digits).PadLeft(6)));
    }
}
