using System.Diagnostics;
using GameFrame;
using Varnlake.Content;

namespace Varnlake.Bench;

/// <summary>
/// Plays levels of the built game to their end, with the mouse, one after the other. A line for each: what building it took, then
/// the frames while goods fly and burst (median, the slowest twentieth, the slowest), drags, and the memory that is
/// in use: the game's own, and the whole program's.
/// </summary>
sealed class PlayTimes
{
    const float DragTime = .12f;

    readonly Engine engine;
    readonly GlRenderer renderer;
    readonly MemoryTrimmer memory;
    readonly List<double> frames = [];

    public PlayTimes(int width)
    {
        Log.ToConsole = false;
        var window = SdlWindow.Offscreen(width, width * 16 / 9);
        renderer = new GlRenderer(window, uploadsAhead: true);
        var folders = Folders.Fresh() with { Content = Places.Output };
        engine = new Engine(new EngineSetup { Window = window, Renderer = renderer, Folders = folders, Seed = 1 });
        memory = new MemoryTrimmer(engine);
    }

    static GamControl Game => Known.Game;
    static BoxContent Field => BoxContent.Instance!;

    public void Run(int levels)
    {
        Start();
        for (var level = 2; level < levels + 2; level++) Play(level);
        engine.Dispose();
    }

    void Start()
    {
        engine.Bundles.OpenBuiltIn(Path.Combine(engine.Folders.Content, "builtin.pak"));
        APPInfo.InitializeApp();
        engine.Scenes.Load(engine.Bundles.BuiltIn<SceneAsset>(nameof(VireRaziMain))!, index: 0);
        while (BoxContent.Instance?.Board == null) Frame();
        Game.EnterGame();
        for (var i = 0; i < 60; i++) Frame();
    }

    void Play(int level)
    {
        // The windows of the last win are done.
        for (var i = 0; i < 150; i++) Frame();
        ClearWindows();
        Known.Player.Level = level;
        var (first, again) = (Build(), Build());
        Game.GameState = GameState.Gaming;
        for (var i = 0; i < 30; i++) Frame();
        frames.Clear();
        var player = new CarelessPlayer(Field.Board!, new Random(level)) { Hand = Drag };
        while (player.GoesOn && player.Turn()) { }
        for (var i = 0; i < 20; i++) Frame();
        frames.Sort();
        var own = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
        Console.WriteLine($"level {level,2}  built in {first,5:F1}, again {again,4:F1}  frames "
            + $"{frames[frames.Count / 2],5:F1} {frames[frames.Count * 95 / 100],5:F1} {frames[^1],5:F1}"
            + $"  {player.Moves,3} drags  {(Field.Board!.IsWon ? "won " : "lost")}  {own:F1} MB"
            + $" of {Environment.WorkingSet / 1e6:F0}");
    }

    /// <summary>Milliseconds until it can be played.</summary>
    double Build()
    {
        var began = Stopwatch.GetTimestamp();
        Game.OnGameRestart();
        while (Field.Board == null) Frame();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }

    /// <summary>Some levels begin with a tip, and wins end with windows.</summary>
    static void ClearWindows()
    {
        GameFrameEntry.GetModule<UIModule>().CloseAllExclude<UI.MainMenu.GameUI>();
        if (Game.GameState == GameState.Pause) Game.OnGameResume();
    }

    void Drag(ModelItem good, BoxItem rack)
    {
        ClearWindows();
        engine.Input.Drag(OnScreen(good.EffectPos), OnScreen(rack.Node.Position), DragTime);
        do Frame();
        while (engine.Input.IsPlaying);
    }

    Vector2 OnScreen(Vector3 place)
    {
        var seen = Field.sceneCamera!.ToScreen(place);
        return new Vector2(seen.X, seen.Y);
    }

    void Frame()
    {
        var began = Stopwatch.GetTimestamp();
        engine.Step();
        memory.Check();
        renderer.Finish();
        frames.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
    }
}
