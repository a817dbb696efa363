namespace Varnlake.Desktop;

static class Program
{
    const string Name = "Varnlake";

    static void Main()
    {
        ProgramEnd.HearSignals();
        var folders = AppFolders.OfThisSystem();
        using var claim = SingleInstance.ClaimOrActivateFirst(folders, AppFolders.Claim);
        if (claim == null)
        {
            Console.WriteLine($"{Name} is open already.");
            return;
        }
        Log.InfoToConsole = DesktopPlatform.IsDebugVersion;
        Log.ToFile(Path.Combine(folders.Log, "last.log"));
        var store = Path.Combine(folders.Content, "builtin.pak");
        Task<BundleContent>? reading = BundleContent.ReadAhead(store);
        using var rehearsal = new Rehearsal();
        // The window first: loading the graphics driver takes longest, and fonts are looked for meanwhile.
        var setup = new WindowSetup(Name, 540, 960) { SizeFile = Path.Combine(folders.Data, "Window.txt") };
        if (OfGraphics(() => new SdlWindow(setup)) is not { } window || !HasLetters()
            || OfGraphics(() => new GlRenderer(window, uploadsAhead: true)) is not { } renderer) return;
        var read = reading;
        reading = Task.Run(async () => (await read).Upload(renderer));
        using var closing = new CancellationTokenSource();
        SingleInstance.Listen(folders, window.ComeForward, closing.Token);
        using var engine = new Engine(new EngineSetup
        {
            Time = new SystemTime(),
            Window = window,
            Renderer = renderer,
            Audio = new SdlAudioDevice(),
            Folders = folders,
            Console = OpenConsole(),
        });
        var platform = DesktopPlatform.Register(engine);
        BuiltInServer.StandIn(engine);
        StartFailure.Guard(() =>
        {
            var content = reading ?? BundleContent.ReadAhead(store);
            // Another try reads it again.
            reading = null;
            engine.Bundles.OpenBuiltIn(content.GetAwaiter().GetResult());
            Enter(engine, window);
            platform.WatchWindow();
        });
        Run(engine);
        // Whoever starts the game again while this one saves gets a new one.
        closing.Cancel();
    }

    /// <summary>They come with the program, unless it was built on a computer without them.</summary>
    static bool HasLetters()
    {
        try { return new Font("any", [new Typeface("Quicksand")]).Has('A'); }
        catch (InvalidOperationException error)
        {
            Log.Error(error.Message);
            MessageBox.Show(Name, $"""
                {Name} found no font on this computer,
                so it couldn't show you a single word.

                Please install one, such as "Noto Sans".
                """);
            Environment.ExitCode = 1;
            return false;
        }
    }

    /// <returns>None where the computer's graphics can't have it, of which the player is told.</returns>
    static T? OfGraphics<T>(Func<T> make) where T : class
    {
        try { return make(); }
        catch (GraphicsException error)
        {
            Tell(error);
            return null;
        }
    }

    static void Tell(GraphicsException error)
    {
        Log.Error(error.Message);
        // The system doesn't wrap lines.
        MessageBox.Show(Name, $"""
            {Name} needs graphics with OpenGL 3.3 or newer,
            which this computer doesn't offer.

            A newer driver for the graphics card often helps.
            """);
        Environment.ExitCode = 1;
    }

    static ConsoleBackend? OpenConsole() =>
#if DEBUG
        new ImGuiConsole();
#else
        null;
#endif

    static void Enter(Engine engine, SdlWindow window)
    {
        if (engine.Bundles.BuiltIn<Sprite>("Start/icon") is { } icon) window.SetIcon(icon.Texture);
        APPInfo.InitializeApp();
        PackageVersion.Check(engine.Bundles.BuiltIn<TextAsset>("Config/" + PackageVersion.Table));
        AppBuildVersion.ShowAppBuildVersion();
        var scene = engine.Bundles.BuiltIn<SceneAsset>(nameof(VireRaziMain)) ?? throw new ContentException("There is no first scene.");
        // Read here, where the player is told if that fails.
        var roots = scene.Read();
        engine.Scenes.Load(new SceneAsset(scene.Name, () => roots), index: 0);
    }

    static void Run(Engine engine)
    {
        try
        {
            engine.Run();
        }
        // Some of it is made with the first pictures.
        catch (GraphicsException error) { Tell(error); }
        catch (Exception error)
        {
            // The end of the engine still saves, which the end of a crashed process would not.
            Log.Exception(error, Name);
            Environment.ExitCode = 1;
        }
    }
}
