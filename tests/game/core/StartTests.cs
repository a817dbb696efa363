/*
 * Drives the start of a game frame by frame and compares the order of events with Steps. The list
 * steps is filled from two sides: RecordedGame adds a word when one of its hooks is called, and
 * Note adds the log messages it recognises. Begin subscribes to the log and adds the node that
 * starts everything, so it has to come before the engine is stepped. Other tests go on from a
 * started game to focus, saving and the end.
 */
using GameFrame.Tests;
using Varnlake.Tests.Resources;

namespace Varnlake.Tests.Core;

public sealed class StartTests : SavedGameTest
{
    /// <summary>
    /// Mixes endings of log messages with the words RecordedGame writes, in the order expected.
    /// Note compares messages with the whole array, so a message that ends in one of the short
    /// words would be recorded too.
    /// </summary>
    static readonly string[] Steps =
    [
        "VersionMondule初始化完成", "资源模块初始化完成，开始初始化其他次级模块", "核心模块初始化完成", "core", "LoadingUIOpen", "ConfigLoadOver",
        "config", "开始初始化进游戏前的逻辑", "procedures", "controllers", "开始游戏", "game",
    ];

    readonly List<string> steps = [];

    public StartTests()
    {
        // Witness.Calls and EnterGame are static and may hold what an earlier test left.
        Witness.Calls.Clear();
        GameEntry.EnterGame = false;
        new Package().Add("data/config.engine3d", Package.Text("SetConfig", "{}")).Close();
    }

    /// <summary>
    /// With waits set, LoadingUIShow is left out and the start stands still after core until a test
    /// calls it.
    /// </summary>
    sealed class RecordedGame(List<string> steps, bool waits) : IGameStart
    {
        public override void InitPatchManager()
        {
            steps.Add("core");
            if (!waits) LoadingUIShow();
        }

        public override void InitConfig(ResourcesInfo resources)
        {
            steps.Add("config");
            // Reports the config as loaded within the same call, so that the remaining hooks can
            // follow.
            InitConfigOver();
        }

        public override void RegisterProcedure() => steps.Add("procedures");
        public override void RegisterLogicCtr() => steps.Add("controllers");
        public override void StartGame() => steps.Add("game");
    }

    /// <summary>
    /// Saves a fixed text, which the tests read back under the name of this class; renaming it
    /// changes the file they have to look for.
    /// </summary>
    sealed class Progress : DataManagerBase
    {
        public override void OnInit() { }
        public override void OnSave() => SaveLocalData("saved");
        public override void OnRelease() { }
    }

    GameStartEntry Begin(bool waits = false, bool logs = true)
    {
        // Subscribed before the node exists, so that the first message of the start is not missed.
        Log.Written += Note;
        var node = new Node("start");
        node.Add(new RecordedGame(steps, waits));
        return node.Add(new GameStartEntry
        {
            AppName = "Varnlake",
            gameId = 3001,
            isShowInitGameLog = logs,
            appDefaultLangType = ELangType.EN,
        });
    }

    void Note(LogEntry entry)
    {
        // Each element of Steps is handed to the message's EndsWith, so whatever a message begins
        // with does not matter. Without a match the result is null and the entry is ignored.
        if (Steps.FirstOrDefault(entry.Message.EndsWith) is { } step) steps.Add(step);
    }

    public override void Dispose()
    {
        // The event outlives the test; left subscribed, this instance would go on recording the
        // messages of later ones.
        Log.Written -= Note;
        base.Dispose();
    }

    [Fact]
    public void A_game_that_can_keep_nothing_starts_all_the_same()
    {
        Directory.Delete(Data, recursive: true);
        // A file now has the name of the data folder, so nothing can be created below it. Start
        // then begins a run under these conditions.
        File.WriteAllText(Data, "");
        Start();
        Begin();
        Engine.StepFor(0.5);
        Assert.Equal(Steps, steps);
    }

    /// <summary>By a virus scanner, or a backup.</summary>
    [Theory, InlineData("GlobalCashData.txt"), InlineData("VarnlakeCashData.txt"), InlineData("UserData.txt"), InlineData("LoginUserInfo.txt")]
    public void A_file_that_another_program_holds_keeps_nobody_waiting(string name)
    {
        AppSetting.VireRaziName = "Varnlake";
        // FileShare.None refuses a second opening until the end of the test, so the start meets a
        // file it can't open at all.
        using var held = new FileStream(GamePath.Instance.UserDataPath + name, FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        Begin();
        Engine.StepFor(0.5);
        Assert.Equal(Steps, steps);
    }

    [Fact]
    public void Each_step_follows_the_one_before()
    {
        Begin();
        Engine.StepFor(0.5);
        Assert.Equal(Steps, steps);
        Assert.Equal(3001, AppSetting.GameId);
        Assert.Equal(96, Utility.Converter.ScreenDpi);
    }

    [Fact]
    public void Without_its_log_the_start_is_the_same()
    {
        Begin(logs: false);
        Engine.StepFor(0.5);
        // Only the words of RecordedGame are left when the log is off, and their order must not
        // change.
        Assert.Equal(["core", "config", "procedures", "controllers", "game"], steps);
    }

    [Fact]
    public void Until_the_game_begins_only_resources_are_updated()
    {
        var low = GameFrameEntry.GetModule<Low>();
        var entry = Begin(waits: true);
        Engine.StepFor(0.5);
        Assert.Equal("core", steps[^1]);
        // Low was started when it was asked for, but half a second of frames has brought it no
        // update, since the start is still waiting.
        Assert.Equal(["start 12"], Witness.Calls);
        Assert.NotNull(low);

        entry.Get<IGameStart>()!.LoadingUIShow();
        Engine.StepFor(0.5);
        Assert.Equal("game", steps[^1]);
        Assert.Contains("update 12", Witness.Calls);
    }

    [Fact]
    public void Losing_the_focus_pauses_and_saves_once_the_player_is_in_the_game()
    {
        var entry = Begin();
        Engine.StepFor(0.5);
        // What players get keeps its log to itself.
        CLog.SetIsShowLog(true);
        var pauses = new List<object>();
        MsgDispatcher.AddEventListener("GamePause", args => pauses.Add(args![0]));
        DataManagerPool.Instance.AddModel(new Progress());

        // EnterGame is still false, so the loss of focus neither sends a pause nor writes
        // Progress.
        entry.OnFocus(false);
        Assert.Empty(pauses);
        Assert.Equal("", FileCrypto.ReadLocalDataFile("Progress", perUser: true));

        GameEntry.EnterGame = true;
        entry.OnFocus(false);
        entry.OnFocus(true);
        GlobalData.IsLookVideo = true;
        // While a video is watched, losing the focus sends no GamePause; the three changes
        // therefore give just one true and one false.
        entry.OnFocus(false);
        GlobalData.IsLookVideo = false;
        Assert.Equal([true, false], pauses);
        Assert.Equal("saved", FileCrypto.ReadLocalDataFile("Progress", perUser: true));
        Assert.Equal(2, Lines.Times("数据存储完成"));

        // The exception of a listener reaches the caller, yet the count of finished saves rises
        // from 2 to 3: saving must not depend on who listens to the pause.
        MsgDispatcher.AddEventListener("GamePause", _ => throw new InvalidOperationException());
        Assert.Throws<InvalidOperationException>(() => entry.OnFocus(false));
        Assert.Equal(3, Lines.Times("数据存储完成"));
    }

    [Fact]
    public void The_end_saves_everything_and_stops_everything()
    {
        Begin();
        Engine.StepFor(0.5);
        DataManagerPool.Instance.AddModel(new Progress());
        UserDataPrefs.SetInt("coins", 7);
        MsgDispatcher.SendMessage("ExitGame");
        Engine.Step();
        // Nobody asked for a save by name: ExitGame alone has to bring both the model and the
        // preferences to disk.
        Assert.Equal("saved", FileCrypto.ReadLocalDataFile("Progress", perUser: true));
        Assert.Contains("coins", File.ReadAllText(GamePath.Instance.UserDataPath + "UserData.txt"));

        Witness.Calls.Clear();
        // Asking for a module after the end must neither start nor update one, so the cleared list
        // stays empty.
        GameFrameEntry.GetModule<Low>();
        Engine.StepFor(0.5);
        Assert.Empty(Witness.Calls);
        Assert.False(MsgDispatcher.HasEventListener("ExitGame"));
        Assert.Null(Engine.Scenes.Find("start"));
    }

    [Fact]
    public void Without_a_game_nothing_starts()
    {
        // The node has no IGameStart beside the entry, so the start stops with a log message
        // before any module exists.
        new Node("start").Add<GameStartEntry>();
        Engine.StepFor(0.5);
        Assert.True(Lines.Have("游戏启动失败，缺少游戏启动入口脚本"));
        Assert.Empty(GameFrameEntry.GetAllModule());
    }
}
