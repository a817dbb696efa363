using BenchmarkDotNet.Attributes;
using GameFrame;

namespace Varnlake.Bench;

/// <summary>What the framework costs in every frame, whatever the game does.</summary>
[MemoryDiagnoser]
public class CoreBenchmarks
{
    readonly ManualTime time = new();
    readonly object[] args = [true];
    Engine engine = null!;
    TimeModule timers = null!;
    int calls;

    [GlobalSetup]
    public void Set()
    {
        Log.ToConsole = false;
        engine = new Engine(new EngineSetup { Time = time });
        for (var i = 0; i < 10; i++) MsgDispatcher.AddEventListener("tick", _ => calls++);
        timers = GameFrameEntry.GetModule<TimeModule>();
        GameFrameEntry.Initialize(timers);
        for (var i = 0; i < 1000; i++)
        {
            if (i % 2 == 0) timers.AddEngineEverySecondTimer(true, () => calls++);
            else timers.SetCountDown(1_000_000, _ => { }, (_, _) => calls++);
        }
    }

    [GlobalCleanup]
    public void End() => engine.Dispose();

    [Benchmark]
    public void MessageToTenHandlers() => MsgDispatcher.SendMessage("tick", args);

    [Benchmark]
    public void FrameOfAThousandTimers()
    {
        time.Advance(1 / 60.0);
        timers.Update(1 / 60f, 1 / 60f);
    }
}
