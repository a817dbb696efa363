/*
 * Plays videos from a button in a window to the callback that tells whether the prize is due. The
 * constructor sets up the views and two buttons, and the answers of both land in ends: true for
 * watched, false for broken off. While a show runs, GlobalData.IsLookVideo is set and the clock
 * stands at 0. Most tests interrupt the show in some way and then check that an answer came and
 * that flag, clock, music or pointer are as before.
 */
using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.Sdk;

/// <summary>From the button of a window to the prize, with the little show of the desktop in between.</summary>
public sealed class VideoTests : WindowTest
{
    /// <summary>
    /// The length of the show with a margin for what comes before and after it. Stepping this far
    /// from a click must reach the answer.
    /// </summary>
    const double Show = ShowScene.Length + 1.5;

    readonly List<bool> ends = [];
    readonly UIVideoBtn button, other;

    public VideoTests()
    {
        Places.UseGame();
        Begin([View<LittleShowView>(), View<ToastView>(), .. LittleShows.All.Select(show => Pack((Piece<Template>)show.Pieces.Last()))]);
        // None of these waits for the player.
        UserDataPrefs.SetString(UserDataKey.Shows, ",Juggler,Seesaw,NoRoom");
        (button, other) = (Button(1010), Button(1005));
        Engine.StepFor(.1);
    }

    /// <summary>
    /// The two buttons are 200 wide and 300 apart, so a click on one cannot hit the other. Both
    /// report into the same list.
    /// </summary>
    UIVideoBtn Button(int id)
    {
        var made = new UIVideoBtn { videoID = id };
        var node = new RectNode($"video {id}") { Size = new Vector2(200), With = { new Image(), made } };
        node.SetParent(Module.GetUINode("UIMain"));
        node.Anchored = new Vector2(id == 1010 ? 0 : 300, 0);
        made.AddVideoPlayCallBack(ends.Add);
        return made;
    }

    /// <summary>
    /// Only usable while the show's window is there.
    /// </summary>
    Button Cross => Module.GetUI<LittleShowUI>()!.Get("BtnClose")!.Get<Button>()!;

    [Fact]
    public void Watched_to_the_end_it_pays_once()
    {
        Click(button);
        // The second press falls on a request already under way and must not bring a second prize.
        Click(button);
        Engine.StepFor(1);
        Assert.Equal((true, 0f), (GlobalData.IsLookVideo, Engine.Clock.Scale));
        Engine.StepFor(Show);
        Assert.Equal([true], ends);
        Assert.Equal((false, 1f), (GlobalData.IsLookVideo, Engine.Clock.Scale));
        // Waits for another whole show, in case the second press was only put off.
        Engine.StepFor(Show);
        Assert.Single(ends);
    }

    [Fact]
    public void One_that_breaks_off_brings_nothing_and_another_may_be_played_at_once()
    {
        Click(button);
        Engine.StepFor(1);
        // Closing the window early is how a show breaks off: the answer is false, and half a
        // second later the button works again.
        Module.Close<LittleShowUI>();
        Engine.StepFor(.5);
        Assert.Equal([false], ends);
        Click(button);
        Engine.StepFor(Show);
        Assert.Equal([false, true], ends);
    }

    [Fact]
    public void While_one_is_on_its_way_no_other_button_plays()
    {
        Click(button);
        // Called directly and not by a click, so that the button's own check is tested and not
        // what covers it on the screen. The refusal is logged and gives no answer.
        other.ClickVideoBtn();
        Engine.StepFor(Show);
        Assert.Equal([true], ends);
        Assert.Equal(1, Lines.Times("目前正处于视频播放CD中"));
    }

    [Fact]
    public void Until_the_curtain_covers_it_nothing_else_can_be_pressed()
    {
        var presses = 0;
        var close = new Button();
        close.Clicked.Add(() => presses++);
        var node = new RectNode("close") { Size = new Vector2(200), With = { new Image(), close } };
        node.SetParent(Module.GetUINode("UIMain"));
        node.Anchored = new Vector2(0, 300);
        Engine.StepFor(.1);
        Click(button);
        // Presses again and again for 0.6 seconds, so that a gap at any moment before the show
        // would be found.
        for (var i = 0; i < 30; i++)
        {
            Click(close);
            Engine.StepFor(.02);
        }
        Assert.Equal((0, true), (presses, GlobalData.IsLookVideo));
    }

    [Fact]
    public void Who_looked_away_just_before_it_is_back_afterwards()
    {
        GameEntry.EnterGame = true;
        var paused = new List<object>();
        MsgDispatcher.AddEventListener(GlobalEventType.GamePause, args => paused.Add(args![0]));
        Click(button);
        // The pause comes after the click and before the show. The last GamePause message must
        // nevertheless be false, or the game would stay paused after the show.
        MsgDispatcher.SendMessage(GlobalEventType.GamePause, true);
        Engine.StepFor(Show);
        Assert.Equal([true], ends);
        Assert.Equal(false, paused[^1]);
    }

    [Fact]
    public void One_that_is_closed_before_it_opens_is_an_answer_too()
    {
        Click(button);
        while (Module.GetUI<LittleShowUI>() == null) Engine.StepFor(.01);
        Module.CloseAll();
        Engine.StepFor(1);
        Assert.Single(ends);
        Assert.Equal((false, false), (GlobalData.IsLookVideo, Engine.Pointer.IsLocked));
    }

    [Fact]
    public void A_request_right_after_another_hears_how_the_first_ends()
    {
        var heard = new List<(string, string, bool)>();
        AdsManager.Instance.ShowVide(0, (flag, ok) => heard.Add(("first", flag, ok)));
        Engine.StepFor(1);
        AdsManager.Instance.ShowVide(1, (flag, ok) => heard.Add(("second", flag, ok)));
        Engine.StepFor(Show);
        // The second request takes over the callback, so the first one is never called. The flag
        // is still "0", that of the show which was already running.
        Assert.Equal([("second", "0", true)], heard);
    }

    [Fact]
    public void A_window_that_is_gone_leaves_the_game_as_it_was()
    {
        Click(button);
        button.Node.Destroy();
        Engine.StepFor(Show);
        // The callback dies with its button, but flag and clock must still be put back, otherwise
        // the other button could not play.
        Assert.Empty(ends);
        Assert.Equal((false, 1f), (GlobalData.IsLookVideo, Engine.Clock.Scale));
        Click(other);
        Engine.StepFor(Show);
        Assert.Equal([true], ends);
    }

    [Fact]
    public void It_waits_for_whoever_looks_away()
    {
        Click(button);
        Engine.StepFor(2);
        Engine.Input.Push(new InputEvent(InputKind.FocusLost));
        // Twenty seconds without focus do not count as watched. After the return 4 seconds in all
        // are too few, and 8.5 are enough.
        Engine.StepFor(20);
        Assert.Empty(ends);
        Engine.Input.Push(new InputEvent(InputKind.FocusGained));
        Engine.StepFor(2);
        Assert.Empty(ends);
        Engine.StepFor(4.5);
        Assert.Equal([true], ends);
        Assert.Equal((false, 1f), (GlobalData.IsLookVideo, Engine.Clock.Scale));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Music_that_stood_before_stands_afterwards(bool isSilent)
    {
        // Sets the state before the show. It must be restored as it was, so music already paused
        // does not start when the show is closed.
        UIAudioManager.Instance.PauseAll(isSilent);
        Click(button);
        Engine.StepFor(1);
        Assert.True(UIAudioManager.Instance.IsPaused);
        Click(Cross);
        Engine.StepFor(1);
        Assert.Equal(isSilent, UIAudioManager.Instance.IsPaused);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_end_of_a_scene_ends_it(bool isSudden)
    {
        // Neither 0 nor 1, so the check at the end can tell a restored speed from a default one.
        Engine.Clock.Scale = .5f;
        Click(button);
        Engine.StepFor(2);
        if (isSudden) Module.CloseAllNow();
        else Module.CloseAll();
        Engine.StepFor(.1);
        Assert.Equal([false], ends);
        Assert.Equal((false, .5f), (GlobalData.IsLookVideo, Engine.Clock.Scale));
    }

    [Fact]
    public void A_failure_of_the_platform_is_an_answer_too()
    {
        // The exception must be turned into the answer false and clear the flag, so that the
        // player is not left waiting.
        MsgDispatcher.AddEventListener(GlobalEventType.ShowAdsVideo, _ => throw new InvalidOperationException("no video"));
        Click(button);
        Engine.StepFor(1);
        Assert.Equal([false], ends);
        Assert.False(GlobalData.IsLookVideo);
    }

    /// <summary>
    /// Result 0 means watched, and both fields may be numbers or strings. A missing field, another
    /// result or text that is not JSON counts as not watched, yet each of them is answered.
    /// </summary>
    [Theory]
    [InlineData("""{"videoFlag":2,"result":"0"}""", true)]
    [InlineData("""{"videoFlag":"2","result":0}""", true)]
    [InlineData("""{"result":"1"}""", false)]
    [InlineData("{}", false)]
    [InlineData("gone", false)]
    [InlineData("", false)]
    public void Only_a_plain_yes_counts_as_watched(string answer, bool isWatched)
    {
        AdsManager.Instance.ShowVide(2, (_, ok) => ends.Add(ok));
        Engine.NamedCalls.Send("KVNSDKManager", "afterVideo", answer);
        Engine.Step();
        Assert.Equal([isWatched], ends);
    }

    [Fact]
    public void A_button_follows_the_platform_and_its_row()
    {
        Assert.Equal((BtnState.Active, true), (button.CurBtnState, button.Node.Active));
        // With this status the button stays visible but does nothing: no window and no answer, not
        // even false.
        AdsManager.Instance.setVideoButtonStatus("""{"status":"1"}""");
        Click(button);
        Engine.StepFor(1);
        Assert.Equal((BtnState.ActiveNotClick, 0), (button.CurBtnState, ends.Count));
        Assert.Null(Module.GetUI<LittleShowUI>());
        button.ResetVideoBtnData(5);
        Assert.False(button.Node.Active);
        // The button hides itself again at once, so other code cannot show it while its row keeps
        // it off.
        button.Node.Active = true;
        Assert.False(button.Node.Active);
    }
}
