namespace Varnlake.Tests.Core;

/// <summary>A headless engine and an empty framework a test.</summary>
public abstract class GameTest : IDisposable
{
    readonly SynchronizationContext? frames;

    protected GameTest(IAudioDevice? audio = null, ConsoleBackend? console = null)
    {
        Lines = new Lines();
        Time = new ManualTime();
        Engine = new Engine(new EngineSetup { Seed = 1, Time = Time, Folders = Folders.Fresh(), Audio = audio, Console = console });
        GameFrameEntry.IsStarted = false;
        frames = SynchronizationContext.Current;
    }

    private protected Lines Lines { get; }
    protected Engine Engine { get; }
    protected ManualTime Time { get; }

    /// <summary>
    /// For requests that a test may leave open: the runner puts itself in their way, and would wait for ever for a next frame.
    /// </summary>
    protected void LeaveOpen() => SynchronizationContext.SetSynchronizationContext(frames);

    /// <summary>A module that is ready and started on its own.</summary>
    protected static T Started<T>() where T : GameFrameModule
    {
        var module = GameFrameEntry.GetModule<T>();
        GameFrameEntry.Initialize(module);
        module.Start();
        return module;
    }

    public virtual void Dispose()
    {
        GameFrameEntry.Shutdown();
        AssetBundles.AssetBundleManager.Shutdown();
        VersionMondule.Reset();
        StartFailure.Reset();
        MsgDispatcher.ClearEvent();
        Engine.Dispose();
        Directory.Delete(Path.GetDirectoryName(Engine.Folders.Data)!, recursive: true);
        Lines.Dispose();
        GC.SuppressFinalize(this);
    }
}
