/*
 * Runs the request for a rating from the platform's decision to ask, through the window and its
 * buttons, to the report and the closing callback. The constructor makes a state in which asking
 * is allowed, and each test then changes one thing: the online type, the day, a switch or the
 * window itself. Ask opens the window and lets it settle, Panel and Part look into the front view,
 * and closings counts the callbacks. The saved counters in GlobalData decide whether the player
 * may be asked again, so they are checked along with the window.
 */
using KVNSDK.Evaluate;
using Varnlake.Content;
using Varnlake.Desktop;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.Sdk;

/// <summary>On a platform that has pages for rating and for feedback.</summary>
public sealed class EvaluateTests : WindowTest
{
    /// <summary>
    /// Raised by the callback given to each request, so a value of 1 shows that the window closed
    /// and that it told so only once.
    /// </summary>
    int closings;

    public EvaluateTests()
    {
        Begin(ViewOf<GrowingUI>(Closable));
        OpenPlatformViews();
        // With a reward procedure set, 0 here makes the platform refuse to ask and 1 lets it ask,
        // as the last test shows.
        Desktop.Answer("getOrganicInstallStatic", -1);
        Offer(SDKOpenFunction.ShowEvaluate, true);
        Offer(SDKOpenFunction.ShowFeedback, true);
    }

    /// <summary>
    /// The smallest GrowingUI that can be closed: one button, registered under the outlet name by
    /// which the view looks it up.
    /// </summary>
    static RectNode Closable() => Outlets.Name(
        new RectNode { With = { new RectNode("BtnClose") { With = { new Image(), new Button() } } } },
        typeof(GrowingUI), "BtnClose");

    static AppUserManager Platform => AppUserManager.Instance;
    static void Offer(SDKOpenFunction function, bool isThere) => KVNSDKManager.Instance.dicFunctionState[function] = isThere;
    string Type { set => Desktop.OnlineParams["pingjia2020"] = value; }

    /// <summary>The way that is asked in; none while there is no window.</summary>
    Node? Panel => FrontView.Top is { } front
        ? ((string[])["Old", "New", "XunWenpingjia"]).Select(front.Node.Find).Single(panel => panel!.Active) : null;

    /// <summary>
    /// Needs an open window, because it reads the front view without a check for null.
    /// </summary>
    Node Part(string name) => new OutletObjects(FrontView.Top!.Node).GetGameObject(name)!;

    /// <summary>
    /// The result is the platform's decision. The half second afterwards lets the window open
    /// before a test looks for its parts.
    /// </summary>
    bool Ask()
    {
        var isOpen = Platform.ShowEvaluate_M(() => closings++);
        Engine.StepFor(0.5);
        return isOpen;
    }

    void NextDay() => Time.UtcNow += TimeSpan.FromDays(1);

    /// <summary>
    /// The digit after the point is the fewest stars that lead to the store: with 2.5 four stars
    /// are too few, with 2.4 they are enough.
    /// </summary>
    [Theory]
    [InlineData("2.5", 5, true)]
    [InlineData("2.5", 4, false)]
    [InlineData("2.4", 4, true)]
    [InlineData("2.1", 1, true)]
    [InlineData("3.5", 4, false)]
    [InlineData("", 3, false)]
    public void Enough_stars_lead_to_the_store_and_fewer_to_a_question(string type, int stars, bool isEnough)
    {
        Type = type;
        Assert.True(Ask());
        var star = Part("NoChoise").Find($"{stars}")!;
        Click(star);
        // Enough stars have closed the window by now. Otherwise the same star is pressed again,
        // and the click must still be reported only once.
        if (FrontView.Top != null) Click(star);
        Assert.Equal((1, isEnough ? 1 : 0), (Lines.Times($"xingpinjia, click{stars}"), Lines.Times("showEvaluate")));
        // Choosing a star sets IsShowEvaluate to 1 even when the stars are too few, but the
        // callback then waits until the question is answered.
        Assert.Equal((1, isEnough, isEnough ? 1 : 0), (GlobalData.IsShowEvaluate, Panel == null, closings));
        if (isEnough) return;
        Assert.Equal(stars, Part("Choise").Children.ToArray().Count(lit => lit.IsActive));
        Assert.False(Part("NewBtnNext").IsActive);
        Click(Part("NewBtnTrue"));
        Assert.Equal((1, 1), (Lines.Times("showFeedback"), closings));
    }

    /// <summary>
    /// The last column is IsShowEvaluate afterwards. Going to the store or to feedback sets it to
    /// 1, while waiting, declining or closing leaves it at 0, so the player may be asked again.
    /// </summary>
    [Theory]
    [InlineData("1", "btnWait", "pingjia, close", 0)]
    [InlineData("1", "btnUnLike", "showFeedback", 1)]
    [InlineData("1", "btnGoEvaluate", "showEvaluate", 1)]
    [InlineData("2.51", "btnXwNo", "", 0)]
    [InlineData("2.51", "btnXwGoEvaluate", "showEvaluate", 1)]
    [InlineData("2.5", "NewBtnNext", "xingpinjia, close", 0)]
    public void Every_answer_closes_once_and_some_are_the_last(string type, string button, string told, int isLast)
    {
        Type = type;
        Ask();
        Click(Part(button));
        Assert.Equal((null, 1, isLast), (Panel, closings, GlobalData.IsShowEvaluate));
        Assert.True(Lines.Have(told));
    }

    [Fact]
    public void It_asks_once_a_day_three_times_at_most_and_always_alike()
    {
        foreach (var type in (string[])["2.4", "1", "2.51"])
        {
            Type = type;
            Assert.True(Ask());
            // The type changes in each round but the panel does not: the way of asking is fixed by
            // the first one, 2.4.
            Assert.Equal("New", Panel!.Name);
            // The third window stays open, so only two closings have been counted below, although
            // IsShowEvaluate is already 1 because of the third showing.
            if (type == "2.51") break;
            Engine.Input.Type(Key.Escape);
            Engine.StepFor(0.1);
            Assert.False(Ask());
            Assert.Null(Panel);
            NextDay();
        }
        Assert.Equal((3, 1, 2), (GlobalData.ShowEvaluateUICount, GlobalData.IsShowEvaluate, closings));
        // The last time, too, the player is heard.
        Click(Part("NoChoise").Find("4")!);
        // Four stars still reach the store although the type is now 2.51, so the limit of the
        // first type holds as well.
        Assert.Equal((1, 3), (Lines.Times("showEvaluate"), closings));
        NextDay();
        Assert.False(Ask());
    }

    [Fact]
    public void The_back_key_belongs_to_the_question_and_not_to_what_lies_behind()
    {
        var (behind, presses) = (Module.Show<GrowingUI>()!, 0);
        Engine.StepFor(1);
        behind.Get<Button>("BtnClose")!.Clicked.Add(() => presses++);
        Ask();
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(0.1);
        // The first Escape closes the question only. The button behind must not hear it until the
        // second Escape.
        Assert.Equal((null, 1, 0), (Panel, closings, presses));
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(0.1);
        Assert.Equal(1, presses);
    }

    [Fact]
    public void A_window_that_cannot_be_had_is_not_counted_and_keeps_nobody_waiting()
    {
        // A refusal is told by the result false and not by the callback. Neither the count nor the
        // day is touched, otherwise the Ask at the end would be turned down as the second one of
        // the day.
        Assert.False(Platform.ShowEvaluate_M(DomainGroup.B, () => closings++));
        Assert.False(Platform.ShowEvaluate_M(new RectNode("without parts"), () => closings++));
        Engine.StepFor(0.1);
        Assert.Null(Engine.Scenes.Find("without parts"));
        Assert.Equal((0, 0, -1), (closings, GlobalData.ShowEvaluateUICount, GlobalData.LastShowEvaluateUIDay));
        Assert.True(Ask());
    }

    [Fact]
    public void A_window_that_is_brought_along_replaces_the_last_one()
    {
        Node Brought() => Engine.Bundles.BuiltIn<Template>("UI/EvaluateUI")!.Instantiate();
        var (first, second) = (Brought(), Brought());
        EvaluateUI.Open("2.5", first, null);
        EvaluateUI.Open("2.5", second, () => closings++);
        Engine.StepFor(0.5);
        Assert.False(first.Exists());
        // Opening the same node again must keep it. Two callbacks have been handed over for it by
        // now, yet closing it calls back once.
        EvaluateUI.Open("2.5", second, () => closings++);
        Click(Part("NewBtnNext"));
        Assert.Equal((1, 1), (closings, Lines.Times("xingpinjia, close")));
    }

    /// <summary>
    /// The key is the reason expected in the log. The action gets the platform as an argument
    /// because a static member cannot reach the Desktop of the running test.
    /// </summary>
    public static TheoryData<string, Action<DesktopPlatform>> Hindrances => new()
    {
        { "网络未打开", desktop => desktop.Answer("getNetworkingStateStatic", 0) },
        { "评价开关被关闭", _ => Offer(SDKOpenFunction.ShowEvaluate, false) },
        { "pingjia2020在线参数为0", desktop => desktop.OnlineParams["pingjia2020"] = "0" },
        { "开了审核", _ => Offer(SDKOpenFunction.DesignMode, false) },
        { "时长还未达到", _ => Platform.SetFirstEvaluateTimes(600) },
    };

    [Theory]
    [MemberData(nameof(Hindrances), DisableDiscoveryEnumeration = true)]
    public void It_does_not_ask_when_it_should_not(string reason, Action<DesktopPlatform> hinder)
    {
        hinder(Desktop);
        Assert.False(Ask());
        Assert.True(Lines.Have("显示评价失败----" + reason));
        Assert.Equal((null, 0), (Panel, closings));
    }

    // ---- rating with a reward

    sealed class Reward(List<string> steps) : IDriveEvaluateProcedure
    {
        protected override void OpenDirveEvaluateUI() => steps.Add("open");
        protected override void SendReward() => steps.Add("reward");
        protected override void CloseDirveEvaluateUI() => steps.Add("close");
    }

    [Theory]
    [InlineData("3.4", 4, "open close reward")]
    [InlineData("3.5", 4, "open close")]
    public void Where_rating_is_rewarded_the_game_brings_the_only_window(string type, int stars, string expected)
    {
        var steps = new List<string>();
        Type = type;
        Desktop.Answer("getOrganicInstallStatic", 0);
        Platform.SetDriveEvaluateProcedure(new Reward(steps));
        Assert.False(Ask());
        Desktop.Answer("getOrganicInstallStatic", 1);
        Assert.True(Ask());
        // The platform shows no panel of its own here and calls back at once, without waiting for
        // the stars.
        Assert.Equal((null, 1), (Panel, closings));
        Platform.DriveEvaluateUserChoise(stars);
        // A second choice must be ignored. If it counted, the five stars would earn a reward in
        // the row with 3.5 too.
        Platform.DriveEvaluateUserChoise(5);
        // The window closes first and the reward follows about five seconds after the choice, so
        // it is still missing at 4.9 and there at 5.1.
        Engine.StepFor(4.9);
        Assert.Equal(["open", "close"], steps);
        Engine.StepFor(0.2);
        Assert.Equal(expected, string.Join(' ', steps));
        Assert.Equal(1, GlobalData.IsShowEvaluate);
    }
}
