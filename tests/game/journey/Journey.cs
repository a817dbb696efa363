using Varnlake.Content;
using Varnlake.Desktop;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Journeys;

/// <summary>
/// The real game with all its content, without picture and sound, and somebody who plays it: sees racks as people do, and presses
/// the buttons of whatever window comes up.
/// </summary>
sealed partial class Journey : IDisposable
{
    /// <summary>Seconds in which any window has to show a way on.</summary>
    const double Patience = 20;
    const double Frame = .1;

    /// <summary>Seconds before the first drag of a level.</summary>
    const double Looking = 2;

    /// <summary>Minutes, with all that is lost of it and the tournaments before it.</summary>
    const double LongestLevel = 60;

    readonly Folders folders = Folders.Fresh() with { Content = Places.Output };
    readonly ManualTime time = new();
    readonly int seed;
    readonly Random random;
    readonly Action<ConfigMgr>? changeTables;

    Board? played;

    /// <summary>When the player stops in the middle of a level.</summary>
    double rests = double.MaxValue;
    CarelessPlayer? player;

    /// <param name="change">What is done to the tables at every start, before anybody uses them.</param>
    public Journey(int seed, Action<ConfigMgr>? change = null)
    {
        (this.seed, random, changeTables) = (seed, new Random(seed), change);
        Ledger = new Ledger(() => Minutes);
        try { Begin(); }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Looks into everything that the menu has, and takes part in it. Others only want to play.</summary>
    public bool IsCurious { get; init; }

    /// <summary>What went wrong on the way, each once.</summary>
    public HashSet<string> Errors { get; } = [];

    /// <summary>Those that somebody forgot to expect. The others are what the game itself says of bad content.</summary>
    public HashSet<string> Exceptions { get; } = [];

    void Note(LogEntry entry)
    {
        if (entry.Kind is LogKind.Exception) Exceptions.Add(entry.Message);
        if (entry.Kind is not (LogKind.Error or LogKind.Exception)) return;
        if (isWatching) Find(entry.Message);
        else Errors.Add(entry.Message);
    }

    public Ledger Ledger { get; }

    static GamControl Game => Known.Game;
    static GameMode Player => Known.Player;
    static UIModule Windows => Game.UIModule;
    static Engine Engine => Engine.Current;

    /// <summary>Something opens, and people watch it. What was in it they take.</summary>
    static bool ComesByItself => Windows.GetUI("EmptyQueueUI") != null && Windows.GetUI("CurrencyRewardUI") == null;
    static bool IsHome => Windows.GetUI("MainUI") is { IsViewReady: true };

    public double Minutes => time.Seconds / 60;

    // ---- the program

    void Begin()
    {
        Log.Written += Note;
        RunningGame.Begin();
        var engine = new Engine(new EngineSetup { Seed = random.Next(), Time = time, Folders = folders });
        engine.Bundles.OpenBuiltIn(Path.Combine(folders.Content, "builtin.pak"));
        DesktopPlatform.Register(engine).Answer("getGameBizDomainStatic", BuiltInServer.Open(engine));
        APPInfo.InitializeApp();
        engine.Scenes.Load(engine.Bundles.BuiltIn<SceneAsset>(nameof(VireRaziMain))!, index: 0);
        Until(() => Known.Tables.IsInitialize, "the tables");
        changeTables?.Invoke(Known.Tables);
        // The very first level begins by itself.
        Until(() => Windows.IsInit && (Game.GameState == GameState.Gaming || IsHome && Player.Level > 1), "the menu");
        Ledger.Follow();
        // Boosters are kept for another day.
        (Player.UseMagnet, Player.UseAddTime, Player.UseAddStar) = (false, false, false);
    }

    /// <param name="isKilled">It has no chance to save.</param>
    public void StartAgain(bool isKilled)
    {
        var kept = folders.Data + ".kept";
        if (isKilled) SavedGameTest.Copy(folders.Data, kept);
        Leave(isKilled);
        if (isKilled)
        {
            // Modules that end in good order save, too.
            Directory.Delete(folders.Data, recursive: true);
            Directory.Move(kept, folders.Data);
        }
        Begin();
    }

    void Leave(bool isKilled)
    {
        if (!isKilled) Engine.Scenes.Find(nameof(VireRaziMain))!.Get<VireRaziMain>()!.OnQuit();
        // A program that ends doesn't take itself apart, which only makes room for the next one here.
        Log.Written -= Note;
        GameFrameEntry.Shutdown();
        AssetBundles.AssetBundleManager.Shutdown();
        MsgDispatcher.ClearEvent();
        Engine.Dispose();
        // Each holds all that the game had loaded.
        (played, player, looksAt, wished) = (null, null, null, null);
    }

    public void Dispose()
    {
        Leave(isKilled: true);
        RunningGame.Begin();
        Directory.Delete(Path.GetDirectoryName(folders.Data)!, recursive: true);
    }

    // ---- time

    void Pass(double seconds)
    {
        for (var end = time.Seconds + seconds - Frame / 2; time.Seconds < end;) Tick(Frame);
    }

    void Until(Func<bool> isSo, string what)
    {
        for (var end = time.Seconds + Patience; !isSo(); Pass(Frame))
            if (time.Seconds > end) throw new TimeoutException($"{what} never came; open: {string.Join(' ', Windows.UIList.Keys)}");
    }

    // ---- the player

    /// <summary>Plays until the player stands before this level.</summary>
    public void PlayTo(int level)
    {
        for (var (reached, at) = (Player.Level, Minutes); Player.Level < level; PlayOn())
        {
            if (Player.Level > reached) (reached, at) = (Player.Level, Minutes);
            if (Minutes - at > LongestLevel) throw new TimeoutException($"Level {reached} never ends: {Describe()}");
        }
    }

    string Describe() => $"{Game.GameState}, {string.Join(' ', Windows.UIList.Keys)}, after {string.Join(' ', Seen.TakeLast(12))}, "
        + (BoxContent.Instance?.Board is { } board ? $"{board.itemList.Count()} goods, move {board.HasMove}" : "no board")
        + string.Concat(Exceptions.Select(error => "; " + error));

    /// <summary>One look at the screen, and what follows from it.</summary>
    public void PlayOn()
    {
        if (ComesByItself) Pass(Frame);
        else if (FindWindow() is { } window) Press(window);
        else if (BoxContent.Instance?.Board is { IsWon: false } board && Game.GameState == GameState.Gaming) Play(board);
        else Pass(Frame);
    }

    void Play(Board board)
    {
        // The clock waits for the first drag.
        if (Game.insertPause) Pass(Looking);
        // In the first level nothing can be taken before the hand has shown it.
        if (Game.insertPause && Player.Level == 1) Until(() => Windows.GetUI("TipAddUI") != null, "the guiding hand");
        if (Player.IsLevelNormal) visited.Clear();
        // Whatever came between, the player goes on where he was.
        if (board != played) (played, player) = (board, new CarelessPlayer(board, random));
        var seconds = player!.Seconds;
        while (player.GoesOn && time.Seconds < rests && Game.GameState == GameState.Gaming && FindWindow() == null && player.Turn())
        {
            BoxContent.Instance!.Follow();
            MsgDispatcher.SendMessage(GameEvent.SetInsertPause, false);
            Pass(player.Seconds - seconds);
            seconds = player.Seconds;
        }
        Pass(1);
    }
}
