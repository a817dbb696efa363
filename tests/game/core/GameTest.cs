using Varnlake.Desktop;

namespace Varnlake.Tests.Core;

/// <summary>A headless engine and an empty framework for each test.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest(IAudioDevice? audio = null, ConsoleBackend? console = null)
    {
        // One whose constructor has failed is never disposed, and must not take all others along.
        if (Engine.IsRunning) EndGame();
        Lines = new Lines();
        Time = new ManualTime();
        Engine = new Engine(new EngineSetup { Seed = 1, Time = Time, Folders = Folders.Fresh(), Audio = audio, Console = console });
        Desktop = DesktopPlatform.Register(Engine);
    }

    private protected Lines Lines { get; }
    protected Engine Engine { get; }
    protected ManualTime Time { get; }

    /// <summary>The platform behind the game.</summary>
    protected DesktopPlatform Desktop { get; }

    /// <summary>A module that is ready and started on its own.</summary>
    protected static T Started<T>() where T : GameFrameModule
    {
        var module = GameFrameEntry.GetModule<T>();
        GameFrameEntry.Initialize(module);
        module.Start();
        return module;
    }

    /// <summary>From now on modules run with the frames, in whatever scene.</summary>
    protected static void DriveModules()
    {
        var node = new Node("modules");
        Engine.Current.Scenes.Keep(node);
        node.Add<Driver>();
    }

    sealed class Driver : Component, IEachFrame
    {
        public void EachFrame() => GameFrameEntry.Update(Engine.Clock.Delta, Engine.Clock.UnscaledDelta);
    }

    /// <summary>Assets that come with the program itself.</summary>
    protected void OpenBuiltIn(byte[] bundle) => Engine.Bundles.OpenBuiltIn(Write(bundle));

    /// <summary>The bundle with these tables, as the game gets it.</summary>
    private protected ResourcesInfo OpenTables(params IEnumerable<Asset> tables)
    {
        var bundle = new BundleWriter("data/config");
        foreach (var table in tables) bundle.Add(table);
        var request = Engine.Bundles.Open(Write(bundle.ToBytes()));
        while (!request.IsDone) Engine.Step();
        return new ResourcesInfo("data/config", request.Bundle);
    }

    /// <summary>Down and up again, each in a frame of its own.</summary>
    protected void Click(Node node)
    {
        Engine.Input.Click(node);
        while (Engine.Input.IsPlaying) Engine.Step();
    }

    /// <summary>Until all answers are there. The game's time must not run ahead of the server's, or requests time out.</summary>
    protected void WaitForRequests()
    {
        while (WebRequestManager.Instance.Count > 0)
        {
            Engine.Step(0.001);
            Thread.Sleep(1);
        }
    }

    string Write(byte[] file)
    {
        var path = Path.Combine(Directory.CreateDirectory(Engine.Folders.Temporary).FullName, Path.GetRandomFileName());
        File.WriteAllBytes(path, file);
        return path;
    }

    public virtual void Dispose()
    {
        EndGame();
        Directory.Delete(Path.GetDirectoryName(Engine.Folders.Data)!, recursive: true);
        Lines.Dispose();
        GC.SuppressFinalize(this);
    }

    static void EndGame()
    {
        GameFrameEntry.Shutdown();
        AssetBundles.AssetBundleManager.Shutdown();
        MsgDispatcher.ClearEvent();
        Engine.Current.Dispose();
        RunningGame.Begin();
    }
}
