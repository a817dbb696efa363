namespace Varnlake.Desktop;

static class Program
{
    const string Name = "Varnlake";

    static void Main()
    {
        var folders = Folders.For(Name, Path.Combine(AppContext.BaseDirectory, "content"), "VARNLAKE_DATA");
        Log.ToFile(Path.Combine(folders.Log, "last.log"));
        var window = new SdlWindow(new WindowSetup(Name, 540, 960) { Icon = FirstPictures.Icon() });
        using var engine = new Engine(new EngineSetup
        {
            Time = new SystemTime(),
            Window = window,
            Renderer = new GlRenderer(window),
            Audio = new SdlAudioDevice(),
            Folders = folders,
        });
        FirstScene.Build();
        engine.Run();
    }
}
