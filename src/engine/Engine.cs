using System.Diagnostics;

namespace Awning;

/// <summary>What an engine is made with. Whatever is left out is replaced by its silent form.</summary>
public sealed class EngineSetup
{
    public ITimeSource Time { get; init; } = new ManualTime();
    public IWindow? Window { get; init; }
    public IRenderer? Renderer { get; init; }
    public IAudioDevice? Audio { get; init; }

    /// <summary>None is a fresh place below the temporary folder, made when first asked for.</summary>
    public Folders? Folders { get; init; }

    /// <summary>None in what players get: then nothing of the console is ever called.</summary>
    public ConsoleBackend? Console { get; init; }

    /// <summary>Same sequence in every run, for tests.</summary>
    public int? Seed { get; init; }
}

/// <summary>
/// The running engine: one a thread. <see cref="Frame"/> is the whole order of a frame, from top to bottom.
/// Without window and renderer it runs headless, with the same objects, layout, events, tweens and coroutines.
/// </summary>
public sealed class Engine : IDisposable
{
    [ThreadStatic] static Engine? current;

    readonly MainThread mainThread;
    readonly SynchronizationContext? before;
    Folders? folders;
    SavedValues? settings;
    readonly long[] changes = new long[Enum.GetValues<Pace>().Length];
    int drafts;
    long visualVersion;
    double stepsDone;
    bool isEnding;

    public Engine(EngineSetup? setup = null)
    {
        if (current != null) throw new InvalidOperationException("An engine already runs on this thread.");
        setup ??= new EngineSetup();
        SystemLanguage = Cultures.Fix();
        if (setup.Window != null) UnhandledErrors.Watch();
        current = this;
        Clock = new Clock(setup.Time);
        Failures = new Failures(Clock);
        Calls = new ComponentCalls(Failures);
        DestroyQueue = new DestroyQueue(Clock);
        Random = setup.Seed is { } seed ? new RandomSource(new Random(seed)) : new RandomSource(new Random());
        folders = setup.Folders;
        Window = setup.Window;
        Renderer = setup.Renderer;
        Audio = new Audio(setup.Audio ?? new NullAudioDevice());
        mainThread = new MainThread(Failures);
        before = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(mainThread);
        Scenes = new Scenes(this);
        Background = new Background(this);
        Screen = new Screen();
        Space = new Space();
        Input = new Input(this);
        Pointer = new Pointer(this);
        Coroutines = new Coroutines(this);
        Tweens = new Tweens(Clock, Failures);
        GlyphCache = new GlyphCache(this);
        Console = new DeveloperConsole(this, setup.Console);
        View = new View(this);
        Bundles = new Bundles(this);
        NamedCalls = new NamedCalls(this);
        Facts = new Facts(this);
    }

    /// <summary>The engine of this thread. Other threads have none: scene objects live on the main thread only.</summary>
    public static Engine Current => current ?? throw new InvalidOperationException("No engine runs on this thread.");
    public static bool IsRunning => current != null;

    public Clock Clock { get; }
    public Failures Failures { get; }
    public Scenes Scenes { get; }
    public Background Background { get; }
    public Screen Screen { get; }
    public Space Space { get; }
    public Input Input { get; }
    public Pointer Pointer { get; }
    public Coroutines Coroutines { get; }
    public Tweens Tweens { get; }
    public GlyphCache GlyphCache { get; }
    public View View { get; }
    public Bundles Bundles { get; }
    public NamedCalls NamedCalls { get; }
    public PlatformBridge Platform { get; } = new();
    public LocalHosts LocalHosts { get; } = new();
    public Facts Facts { get; }
    public RandomSource Random { get; }

    /// <summary>What the player's system speaks, such as "de-CH". Tests set another.</summary>
    public string SystemLanguage { get; set; }
    public Folders Folders => folders ??= Folders.Fresh();

    /// <summary>Saved when told to and at the end.</summary>
    public SavedValues Settings => settings ??= new SavedValues(Path.Combine(Folders.Data, "Settings.json"));
    public IWindow? Window { get; }
    public IRenderer? Renderer { get; }
    public Audio Audio { get; }
    public bool IsHeadless => Window == null;

    /// <summary>Set when the window was closed or the game wants to end; the loop then stops.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>
    /// Grows with everything that could change the picture, and so with every change of a scene object: here those from
    /// other threads are caught. Unchanged means: draw the last one again.
    /// </summary>
    public long VisualVersion
    {
        get => visualVersion;
        internal set
        {
            CheckThread();
            visualVersion = value;
            changes[(int)Pace] = value;
        }
    }

    /// <summary>Of whatever moves at this moment.</summary>
    internal Pace Pace { get; set; }

    /// <summary>The last visual version that came from something of this pace.</summary>
    internal long LastChange(Pace pace) => changes[(int)pace];

    /// <summary>Grows with everything that could change what is drawn in which order: the tree, switches, sorting.</summary>
    internal long OrderVersion { get; private set; }

    /// <summary>Grows with everything that layouts depend on: the tree, sizes, texts. Mere moves don't count.</summary>
    internal long LayoutVersion { get; private set; }

    internal void OrderChanged()
    {
        OrderVersion++;
        LayoutChanged();
    }

    internal void LayoutChanged()
    {
        LayoutVersion++;
        VisualVersion++;
    }

    internal DeveloperConsole Console { get; }
    internal ComponentCalls Calls { get; }
    internal DestroyQueue DestroyQueue { get; }
    internal bool IsDrafting => drafts > 0;

    /// <summary>One frame. This order is a promise to all code above.</summary>
    public void Frame(double seconds)
    {
        if (!Input.IsAwake()) return;   // minimized: the game stands
        Clock.Begin(seconds);
        if (Window != null) Screen.WindowSize = Window.PixelSize;
        Audio.Step(seconds);
        Input.Begin();                  // 1  window and input events; focus, pause, quit
        Background.Deliver();           // 2  finished background work, then continuations
        mainThread.Run();
        NamedCalls.Deliver();
        Calls.RunStarts();              // 3  pending start hooks
        RunSteps();                     // 4  physics steps
        Pointer.Run();                  // 5  pointer and key events
        Calls.RunFrame();               // 6  per-frame calls
        Tweens.Run();                   // 7  tweens, before coroutines: a wait as long as a tween finds it finished
        Coroutines.Run();               // 8  coroutines
        Calls.RunStarts();              // 9  start hooks that came up, late calls
        Calls.RunLate();
        GlyphCache.Prepare();
        View.Draw();                    // 10 layout, meshes, drawing
        Console.Run();                  // 11 developer console
        Coroutines.RunEndOfFrame();     // 12 end-of-frame waits
        DestroyQueue.Run();             // 13 deferred destruction
        Input.End();
    }

    /// <summary>Headless: moves all clocks, the wall clock too, and runs one frame.</summary>
    public void Step(double seconds = 1.0 / 60)
    {
        (Clock.Source as ManualTime)?.Advance(seconds);
        Frame(seconds);
    }

    /// <summary>As many frames of this length as fill the time.</summary>
    public void StepFor(double seconds, double frame = 1.0 / 60)
    {
        for (var left = seconds; left > 1e-9; left -= frame) Step(Math.Min(frame, left));
    }

    /// <summary>Frames in the window, sixty a second, until the game wants to end. None while it is minimized.</summary>
    public void Run()
    {
        var window = Window ?? throw new InvalidOperationException("Without window frames are stepped by hand.");
        var pace = new FrameLimiter(Clock.Source);
        var memory = new MemoryTrimmer(this);
        // Ended from outside, the game still says goodbye and saves.
        ProgramEnd.HearSignals(Quit);
        while (!IsQuitting)
        {
            // Only once the game has been told, or its sound would play on.
            while (Input.IsPaused && !IsQuitting && window.SleepMinimized()) { }
            if (!Background.Await(pace.Left)) window.Rest(pace.Left);
            Frame(pace.Next());
            memory.Check();
            if (Clock.Frame == 1) TellStart();
        }
    }

    static void TellStart()
    {
        var passed = DateTime.Now - Process.GetCurrentProcess().StartTime;
        Log.Info($"First picture {passed.TotalSeconds:F2} s after the start.");
    }

    public void Quit() => IsQuitting = true;

    internal void TellFocus(bool on) => Calls.TellFocus(on);

    /// <summary>
    /// Gives memory back that is no longer needed. The game stands for a moment: call it while a loading screen covers everything.
    /// </summary>
    public void TrimMemory()
    {
        if (!IsHeadless) Task.Run(MemoryTrimmer.GiveBack);
    }

    internal void TellPause(bool on)
    {
        if (on) TrimMemory();
        Audio.Mixer.Paused = on;
        Calls.TellPause(on);
    }

    void RunSteps()
    {
        var due = Math.Floor(Clock.Time / Clock.Step + 1e-6);
        for (; stepsDone < due; stepsDone++) Calls.RunSteps();
    }

    internal void CheckThread()
    {
        if (Environment.CurrentManagedThreadId != mainThread.Id)
            throw new InvalidOperationException("Scene objects may be used on the main thread only.");
    }

    /// <summary>Until disposed, nodes without parent are drafts of templates instead of parts of the scene.</summary>
    internal DraftScope Draft()
    {
        drafts++;
        return new DraftScope(this);
    }

    internal readonly struct DraftScope(Engine engine) : IDisposable
    {
        public void Dispose() => engine.drafts--;
    }

    /// <summary>The display is gone, and with it all that could be drawn: the game can only save.</summary>
    internal void EndWithoutWindow()
    {
        if (!isEnding)
        {
            isEnding = IsQuitting = true;
            Log.Warning("The display is gone.");
            Calls.TellQuit();
            settings?.Save();
        }
        ProgramEnd.Now(1);
    }

    /// <summary>Quit hooks, then destruction of everything.</summary>
    public void Dispose()
    {
        if (current != this || isEnding) return;
        isEnding = IsQuitting = true;
        // While the game saves, or the end of the device would cut the sound off with a click.
        Audio.Mixer.FallSilent();
        Calls.TellQuit();
        Scenes.ClearAll();
        settings?.Save();
        GlyphCache.Dispose();
        Console.Dispose();
        Audio.End();
        Renderer?.Dispose();
        Window?.Dispose();
        SynchronizationContext.SetSynchronizationContext(before);
        current = null;
    }
}
