/*
 * Checks the reports that the game sends to the platform: their text, their order and the times in
 * them. The constructor answers five platform methods and writes each call into told as one line,
 * with the arguments parted by spaces. Reports with properties are known by their brace, and Heard
 * returns their names and empties the list, so each look covers only what came since the last one.
 * Do turns the words of a table into calls and messages, which lets whole courses of a level be
 * written as one string.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Sdk;

public sealed class ReportTests : SavedGameTest
{
    /// <summary>
    /// One line for each platform call, in the order in which they came.
    /// </summary>
    readonly List<string> told = [];

    public ReportTests()
    {
        foreach (var method in (string[])["onEvent", "onEventDuration", "onEventOnlyOnce", "onNewEvent", "onNewEventOnlyOnce"])
            Desktop.Answer(method, arguments =>
            {
                told.Add(string.Join(' ', arguments));
                return null;
            });
    }

    static ReportManager Reports => ReportManager.Instance;

    /// <summary>The names of events with properties that have come since the last look.</summary>
    string Heard()
    {
        // The name is the first argument and so ends at the first space.
        var names = told.Where(line => line.Contains('{')).Select(line => line[..line.IndexOf(' ')]).ToList();
        told.Clear();
        return string.Join(' ', names);
    }

    [Fact]
    public void A_report_has_its_name_and_what_is_known()
    {
        Reports.ReportEvent("rating", "open1", 0);
        Reports.ReportEvent("rating", "open1", 2);
        Reports.OnNewEvent(new login_nethttperror { login_uid = "bad \"name\"\\\n", login_errorcode = 5 });
        MyReportManage.Instance.CloseSetting();
        // A count of 0 is left out while 2 is appended. In the record, fields that were not set
        // are missing, quotes, backslashes and line breaks are escaped, and the name of the game
        // is added on sending.
        Assert.Equal(
        [
            "rating open1", "rating open1 2",
            """login_nethttperror {"login_uid":"bad \"name\"\\\n","login_errorcode":5,"game_name":"Varnlake"}""",
            """item_use {"mode_name":"None","activity_name":"CloseSetting","game_name":"VL_mode"}""",
        ], told);
    }

    [Fact]
    public void Without_platform_nothing_is_sent()
    {
        // The switch must silence both plain records and the start of play, which otherwise tells
        // start_first and start.
        AppSetting.IsIgnoreSDK = true;
        MyReportManage.Instance.CloseSetting();
        Reports.StartVireRazi();
        Assert.Empty(told);
    }

    /// <summary>How reports are counted is the makers' choice: by labels, by properties, or both.</summary>
    [Theory]
    [InlineData(UseReportType.OldReport, 8, "")]
    [InlineData(UseReportType.NewReport, 0, "game_start game_complete item_get")]
    [InlineData(UseReportType.ALL, 8, "game_start game_complete item_get")]
    public void Each_kind_of_report_can_be_left_out(UseReportType type, int labels, string records)
    {
        Reports.StartGameModel(VireRaziModel.LevelModel);
        // Set only after the kind of play has begun, and told is emptied next, so the reports of
        // that beginning do not count.
        ReportManager.useReportType = type;
        told.Clear();
        // With OldReport there is no record at all, so null must be accepted. The number 7 then
        // reaches the labels through the second argument.
        Reports.NewReportGameStart(type == UseReportType.OldReport ? null : new game_start { mode_level = 7 }, 7);
        Reports.NewReportGameComplete(type == UseReportType.OldReport ? null : new game_complete { mode_level = 7 }, 7);
        Reports.NewReport_item_get(new item_get());
        // Both ends of the level with and without the kind of play, the last with its number: once, and once for ever.
        Assert.Equal(labels, told.Count(line => !line.Contains('{')));
        // This label carries the level and comes only when labels are on.
        Assert.Equal(labels > 0, told.Contains("levelovertimes_Varnlake 7"));
        Assert.Equal(records, Heard());
    }

    /// <summary>Whoever takes the shared one gets it without its kind of play.</summary>
    [Fact]
    public void A_level_belongs_to_the_kind_of_play_that_is_on()
    {
        Reports.StartGameModel(VireRaziModel.LevelModel);
        // With IsNew false this is the shared object. The kind of play is not set here but filled
        // in when the record is sent, which both ends of the level must show.
        var start = Reports.GetNewReportJsonData<game_start>(ClearProperties: true, IsNew: false);
        start.mode_level = 7;
        Reports.NewReportGameStart(start);
        Reports.NewReportGameComplete(Reports.GetNewReportJsonData<game_complete>(ClearProperties: true, IsNew: false));
        Assert.Equal(2, told.Count(line => line.StartsWith("game_") && line.Contains("\"mode_name\":\"LevelModel\"")));
        Assert.Equal("", new gaming { game_name = "" }.ToJson());
    }

    /// <summary>
    /// The class name becomes the name of the event and the public field a property of it.
    /// </summary>
    sealed class af_start : AFReportBaseData { public int level = 3; }

    [Fact]
    public void Others_may_bring_records_of_their_own()
    {
        var shared = Reports.GetNewReportJsonData<tools_use>(ClearProperties: true, IsNew: false);
        (shared.tools_name, shared.tools_usetimes, shared.mode_name, shared.game_name) = ("hammer", 2, "mine", "other");
        // Without ClearProperties the shared object comes back with its values. Only IsNew gives a
        // separate one.
        Assert.Same(shared, Reports.GetNewReportJsonData<tools_use>(ClearProperties: false, IsNew: false));
        Assert.NotSame(shared, Reports.GetNewReportJsonData<tools_use>(ClearProperties: false, IsNew: true));
        // Sending overwrites the mode "mine" and the game "other" with what is really on: no kind
        // of play, so "None", and "Varnlake".
        Reports.NewReport_tools_use(shared);
        shared.ClearProperties();
        // After clearing, the name of the game is all that is left to tell. The line sent before
        // stays as it was, since told holds text.
        Reports.NewReportCustomize(shared);
        Reports.ReportAttEvent(new af_start());
        Assert.Equal(
        [
            """tools_use {"tools_name":"hammer","tools_usetimes":2,"mode_name":"None","game_name":"Varnlake"}""",
            """tools_use {"game_name":"Varnlake"}""",
            """af_start {"level":3,"att":true}""",
        ], told);
        // This helper writes numbers as strings, "7", unlike the records above.
        Assert.Equal("""{"mode_level":"7","game_name":"Varnlake"}""",
            ReportHelper.ToNewReportJsonProperties(new game_start { mode_level = 7, mode_name = "" }));
    }

    /// <summary>Whoever has the account can log in, and the log is no place for it.</summary>
    [Fact]
    public void A_login_is_reported_with_the_players_number_and_without_the_account()
    {
        // Sent while no login procedure is set, so the record has no number of a player. The
        // second one finds Uid 12 and tells it as a string.
        Reports.OnNewEvent(new login_request());
        ILoginProcedure.Current = new LoginCtr { useInfo = new() { Uid = 12, sdkUserData = new() { userId = "secret" } } };
        Reports.OnNewEvent(new login_startserver());
        Assert.DoesNotContain("login_uid", told[0]);
        Assert.Contains("\"login_uid\":\"12\"", told[1]);
        // The field for the account is present, but its value must not be the userId itself.
        Assert.Contains("login_usreid", told[1]);
        Assert.DoesNotContain("secret", told[1]);
    }

    [Fact]
    public void Time_of_play_comes_in_steps_of_thirty_seconds()
    {
        Reports.StartVireRazi();
        Assert.Equal("start_first start", Heard());
        // Two full steps of 30 seconds are told on the way. The 15.1 seconds that remain are told
        // as 15000 when the pause comes.
        Engine.StepFor(75.1);
        Engine.Step(5);
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, true);
        // Time in the pause does not count: the next and last report has just the 8 seconds played
        // after it.
        Engine.StepFor(40);
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, false);
        Engine.StepFor(8.1);
        MsgDispatcher.SendMessage(GlobalEventType.VireRaziExitLogic);
        Assert.Equal(["30000", "30000", "15000", "8000"],
            told.Where(line => line.StartsWith("playtime ")).Select(line => line.Split(' ')[^1]));
        Assert.Equal("gaming gaming gaming gaming", Heard());
    }

    [Fact]
    public void Another_kind_of_play_has_a_clock_of_its_own()
    {
        Reports.StartGameModel(VireRaziModel.LevelModel);
        // The kind of play is also appended to the name under which adverts are asked for.
        Assert.Equal(("LevelModel", "Varnlake,LevelModel"), (AppSetting.vireRaziModelName, AdsManager.Instance.GameName));
        Engine.StepFor(10.1);
        Reports.StartGameModel("");
        Reports.StartGameModel("Own");
        // A kind given as text is filed under Customize.
        Assert.Equal(VireRaziModel.Customize, AppSetting.vireRaziModel);
        // The clock of the mode is told under its own label when the mode is left, 10.1 seconds as
        // 10000.
        Assert.Contains("playtime_Varnlake LevelModel 10000", told);
        Assert.Equal("mode_start mode_gaming mode_start", Heard());
    }

    // ---- the course of a level

    void Do(string step)
    {
        switch (step)
        {
            case "start": Reports.NewReportGameStart(new game_start { mode_level = 7 }); break;
            case "fail": Reports.NewReportGameFail(new game_fail()); break;
            case "revive": Reports.NewReportGameRevive(new game_revive()); break;
            case "win": Reports.NewReportGameComplete(new game_complete()); break;
            case "pause": Reports.NewReportGamePause(new game_pause()); break;
            case "go": Reports.NewReportGameContinue(new game_continue()); break;
            case "skip": Reports.NewReportGameSkip(new game_skip()); break;
            case "quit": Reports.NewReportGameQuit(); break;
            case "stand": MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, true); break;
            case "on": MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, false); break;
            case "away": MsgDispatcher.SendMessage(GlobalEventType.GameFocus, false); break;
            // A misspelt word in a row fails the test instead of passing as a step that reports
            // nothing.
            default: throw new ArgumentException(step);
        }
    }

    /// <summary>
    /// The sign ! stands for login_nethttperror, sent in place of a report that does not fit. A
    /// revival needs a failure first, and a finished level cannot fail. A pause by call and one by
    /// message together are told once, and so is their end. Quitting is told as a pause, and a
    /// pause refused before the start does not block a later one.
    /// </summary>
    [Theory]
    [InlineData("start fail revive win", "game_start game_fail game_revive game_complete")]
    [InlineData("start revive", "game_start !")]
    [InlineData("win", "!")]
    [InlineData("start win fail", "game_start game_complete !")]
    [InlineData("start stand on", "game_start game_pause game_continue")]
    [InlineData("start pause stand on go", "game_start game_pause game_continue")]
    [InlineData("start on", "game_start !")]
    [InlineData("start quit go", "game_start game_pause game_continue")]
    [InlineData("skip start skip stand", "game_skip game_start game_skip")]
    [InlineData("away start away", "game_start game_background")]
    [InlineData("pause start stand", "! game_start game_pause")]
    public void Levels_are_reported_in_an_order_that_can_be(string steps, string expected)
    {
        foreach (var step in steps.Split(' ')) Do(step);
        Assert.Equal(expected, Heard().Replace(nameof(login_nethttperror), "!"));
    }

    [Fact]
    public void A_level_counts_the_time_that_it_runs()
    {
        Do("start");
        Engine.StepFor(12.1);
        Do("fail");
        Engine.StepFor(20);
        Do("revive");
        Engine.StepFor(5);
        Do("win");
        // The 20 seconds between failure and revival do not count, so both report 12, and 5 more
        // seconds make 17. The number is cut off at the comma, so another property has to follow
        // it.
        Assert.Equal([12, 12, 17], told.Where(line => line.Contains("_duration") && line.StartsWith("game_"))
            .Select(line => int.Parse(line.Split("\"_duration\":")[1].Split(',')[0])));
    }

    [Fact]
    public void Lessons_are_counted_over_all_runs()
    {
        Reports.NewReportGuideStart(3, "Level", 1);
        // Begins a new run with the same saved data, which is why the second lesson is number 2.
        Start();
        Reports.StartVireRazi();
        Reports.NewReportGuideStart(3, "Level", 1);
        Assert.Contains("\"guide_count\":2", told[^1]);
        // One text is not JSON and the other is JSON with an empty entry. Both must lead to a
        // fresh count.
        foreach (var damaged in (string[])["{ broken", "{\"StartguideCount\":[null]}"])
        {
            // Written before Start, so that the new run meets the damaged data. Single also fails
            // if there is more than one such file.
            File.WriteAllText(Directory.GetFiles(Data, "VarnlakeCashData.txt", SearchOption.AllDirectories).Single(), damaged);
            Start();
            Reports.StartVireRazi();
            Reports.NewReportGuideStart(3, "Level", 1);
            Assert.Contains("\"guide_count\":1", told[^1]);
        }
    }
}
