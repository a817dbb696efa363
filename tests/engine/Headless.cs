namespace Awning.Tests;

/// <summary>A headless engine for each test, with the log caught. Tests run one after another: the log is one for the program.</summary>
public abstract class Headless : IDisposable
{
    protected Engine Engine { get; } = new(new EngineSetup { Seed = 1, Folders = Folders.Fresh() });
    protected List<LogEntry> Logged { get; } = [];
    protected IEnumerable<LogEntry> Errors => Logged.Where(l => l.Kind is LogKind.Error or LogKind.Exception);

    protected Headless()
    {
        Log.ToConsole = false;
        Log.Written += Keep;
    }

    void Keep(LogEntry e) { lock (Logged) Logged.Add(e); }

    /// <summary>Lets a scripted player act, and runs frames until he is done.</summary>
    protected void Play(Action<Input> script)
    {
        script(Engine.Input);
        while (Engine.Input.IsPlaying) Engine.Step();
    }

    /// <summary>In the folders of this test, which go with it.</summary>
    protected string Write(byte[] file)
    {
        var path = Path.Combine(Directory.CreateDirectory(Engine.Folders.Temporary).FullName, Path.GetRandomFileName());
        File.WriteAllBytes(path, file);
        return path;
    }

    public virtual void Dispose()
    {
        Engine.Dispose();
        Directory.Delete(Path.GetDirectoryName(Engine.Folders.Data)!, recursive: true);
        Log.Written -= Keep;
        GC.SuppressFinalize(this);
    }
}
