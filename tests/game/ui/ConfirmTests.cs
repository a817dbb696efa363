/*
 * Drives the question dialog of ConfirmTips as a player would. The constructor supplies built-in
 * views for the dialog and the busy screen and starts the interface; a test then asks something,
 * clicks nodes of the view and checks what is left. Callbacks write words into calls, so that list
 * shows which answers ran and in what order. The helpers look the view up anew at each use and so
 * describe the question that is up at that moment. A click on another node soon after the last one
 * is not counted, hence the half seconds between some clicks.
 */
using Varnlake.Tests.Core;
using Varnlake.Tests.Resources;

namespace Varnlake.Tests.UI;

public sealed class ConfirmTests : InterfaceTest
{
    readonly List<string> calls = [];

    public ConfirmTests()
    {
        BuiltIn(("UI/ConfirmUI", Dialog), ("UI/LoadingUI", () => new RectNode()));
        StartInterface(new Package());
    }

    /// <summary>
    /// Takes the first child of the alert layer, so the helpers built on it need a question to have
    /// been shown first.
    /// </summary>
    Node View => Layer("UIAlert").ChildAt(0);
    Node Layer(string name) => GameFrameEntry.GetModule<UIModule>().GetUINode(name)!;
    string Text(string part) => View.Find(part)!.GetBelow<Label>()!.Text;

    /// <summary>What stands above the words.</summary>
    string Subject => View.Find("room/subject") is { IsActive: true, Children: [var only] } ? only.Name : "";

    /// <summary>
    /// Joins the active buttons in the order of the array: two answers give "btnTrue btnFalse", a
    /// message gives "btnReconnect". The hidden buttons must exist in the view too, or the lookup
    /// fails.
    /// </summary>
    string Shown =>
        string.Join(" ", ((string[])["btnTrue", "btnFalse", "btnReconnect"]).Where(name => View.Find(name)!.IsActive));

    [Fact]
    public void It_asks_with_two_buttons_or_with_one()
    {
        // With a language key instead of a second answer there is one button, and the key gives
        // its label.
        ConfirmTips.ShowConfirm("Again?", GameFrameLangKey.Login_Reconnect, () => calls.Add("again"));
        Assert.Equal(("btnReconnect", "Reconnect", "Again?"), (Shown, Text("btnReconnect"), Text("content")));
        // The new question takes the place of the unanswered one. That one is gone for good: after
        // "no" nothing is open and "again" was not called.
        ConfirmTips.ShowConfirm("Leave?", () => calls.Add("yes"), () => calls.Add("no"));
        Assert.Equal(("btnTrue btnFalse", "Yes", "No"), (Shown, Text("btnTrue"), Text("btnFalse")));
        Click(View.Find("btnFalse")!);
        Assert.Equal(["no"], calls);
        Assert.False(ConfirmTips.IsOpen);
    }

    /// <summary>A toast would lie on its upper edge.</summary>
    [Fact]
    public void What_hangs_in_the_air_makes_room_for_a_question_as_for_any_window()
    {
        MsgDispatcher.AddEventListener(GlobalEventType.MakeRoom, _ => calls.Add("room"));
        // The second question comes while the first is still up. One "room" for two questions
        // shows that room is made when the dialog opens, not again when its words change.
        for (var i = 0; i < 2; i++) ConfirmTips.ShowConfirm("Quit?", () => { }, onFalse: null);
        Assert.Equal(["room"], calls);
    }

    [Fact]
    public void Nobody_loses_a_level_while_he_reads_a_question()
    {
        // Time has to run beforehand, or the False below would say nothing about the question.
        Known.Game.GameState = GameState.Gaming;
        Assert.True(Known.Game.TimeRuns);
        ConfirmTips.ShowConfirm("Quit?", () => { }, onFalse: null);
        Assert.False(Known.Game.TimeRuns);
        ConfirmTips.CloseConfirm();
        Assert.True(Known.Game.TimeRuns);
    }

    /// <summary>A window that opened behind "Quit the game?" would have taken it.</summary>
    [Fact]
    public void The_back_key_belongs_to_the_question()
    {
        var windows = GameFrameEntry.GetModule<UIModule>();
        // AskToLeave can be left without an answer, so the back key closes it. The window put into
        // UIList throws if the key reaches it.
        ConfirmTips.AskToLeave("Quit?", "Stay", "Quit", () => calls.Add("quit"));
        windows.UIList["Behind"] = new BackTakerUI();
        Assert.Equal((true, false), (windows.GoBack(), ConfirmTips.IsOpen));
        // One that needs an answer stays.
        ConfirmTips.ShowConfirm("Which?", () => { }, () => { });
        // GoBack returns true although nothing closes: the key is used up by the question and goes
        // no further.
        Assert.Equal((true, true), (windows.GoBack(), ConfirmTips.IsOpen));
    }

    /// <summary>Beside it means no, if nothing hangs on that. A message is there to be read.</summary>
    [Fact]
    public void A_press_beside_a_question_leaves_it()
    {
        // Waits first, so that the click does not count as the second half of an earlier one, then
        // presses beside the dialog and tells whether it is still open.
        bool StaysOpen()
        {
            Engine.StepFor(.5);
            Click(View.Find("beside")!);
            return ConfirmTips.IsOpen;
        }
        // A question without a callback for no may be left, and so may AskToLeave. One with such a
        // callback stays, and so does a message with one button, even if its callback is null. The
        // empty list at the end shows that neither leaving a question nor replacing it runs an
        // answer.
        ConfirmTips.ShowConfirm("Buy it?", () => calls.Add("yes"), onFalse: null);
        Assert.False(StaysOpen());
        ConfirmTips.AskToLeave("Quit?", "Stay", "Quit", () => calls.Add("quit"));
        Assert.False(StaysOpen());
        ConfirmTips.ShowConfirm("Which?", () => calls.Add("yes"), () => calls.Add("no"));
        Assert.True(StaysOpen());
        ConfirmTips.ShowConfirm("The disk is full.", GameFrameLangKey.True, null);
        Assert.True(StaysOpen());
        Assert.Empty(calls);
    }

    sealed class BackTakerUI : BaseUI
    {
        protected override bool OnBack() => throw new InvalidOperationException("It lies behind.");
    }

    /// <summary>
    /// The second question is asked from inside the answer to the first. The dialog must therefore
    /// not be closed after the callback has run, or it would take the new question with it. The
    /// second click needs no pause, as it goes to the same button.
    /// </summary>
    [Fact]
    public void An_answer_that_asks_again_leaves_the_next_question()
    {
        ConfirmTips.ShowConfirm("first", () => ConfirmTips.ShowConfirm("second", () => calls.Add("done"), null), null);
        Click(View.Find("btnTrue")!);
        Assert.Equal((true, "second"), (ConfirmTips.IsOpen, Text("content")));
        Click(View.Find("btnTrue")!);
        Assert.Equal((false, "done"), (ConfirmTips.IsOpen, calls[0]));
    }

    [Fact]
    public void A_question_that_somebody_waits_for_comes_back()
    {
        // The last argument puts a thing to look at above the words, here a node called "apple"
        // that Subject reads back.
        ConfirmTips.ShowConfirm(
            "Take it?", () => calls.Add("yes"), "Yes", "No", () => calls.Add("no"), place => _ = new RectNode("apple", place));
        Assert.Equal(("Take it?", "apple"), (Text("content"), Subject));
        // The message pushes the question aside and shows no subject. Once it is read, the
        // question returns with its words and its apple, and its own callbacks still work: "read"
        // comes first, then "no".
        ConfirmTips.ShowConfirm("The disk is full.", GameFrameLangKey.True, () => calls.Add("read"));
        Assert.Equal(("The disk is full.", ""), (Text("content"), Subject));
        Click(View.Find("btnReconnect")!);
        Assert.Equal(("Take it?", "apple"), (Text("content"), Subject));
        // The next click goes to another button than the last one, so without this pause it would
        // be dropped.
        Engine.StepFor(.5);
        Click(View.Find("btnFalse")!);
        Assert.Equal((false, "read no"), (ConfirmTips.IsOpen, string.Join(" ", calls)));
    }

    [Fact]
    public void A_double_click_answers_only_the_question()
    {
        var behind = Plate("behind", Layer("UIWindow"));
        behind.Anchored = new Vector2(0, 200);
        UIObject.OnClick(behind.Add<Button>(), () => calls.Add("behind"));
        // The first click closes the dialog and uncovers the plate. The one right after it reaches
        // the plate too early and is dropped; half a second later the same click counts.
        ConfirmTips.ShowConfirm("Which?", () => { }, () => calls.Add("no"));
        Click(View.Find("btnFalse")!);
        Click(behind);
        Assert.Equal(["no"], calls);
        Engine.StepFor(.5);
        Click(behind);
        Assert.Equal(["no", "behind"], calls);
    }

    [Fact]
    public void A_question_whose_answer_fails_does_not_stay()
    {
        // The exception ends up in the log instead of coming out of the click, and the dialog is
        // closed all the same, so the player is not stuck behind it.
        ConfirmTips.ShowConfirm("Again?", () => throw new InvalidOperationException("the answer fails"), null);
        Click(View.Find("btnTrue")!);
        Assert.Equal((false, true), (ConfirmTips.IsOpen, Lines.Have("the answer fails")));
    }

    [Fact]
    public void The_busy_screen_is_made_once_and_fills_its_layer()
    {
        // The second call finds the view of the first, so the layer has one child. The registered
        // view is a node without a size, so its size here comes from being stretched over the
        // layer. Closing makes the view inactive.
        ConfirmTips.ShowLoadingUI();
        ConfirmTips.ShowLoadingUI();
        var view = (RectNode)Layer("UITip").ChildAt(0);
        Assert.Equal((1, Screen.Size), (Layer("UITip").ChildCount, view.Size));
        ConfirmTips.CloseLoadingUI();
        Assert.False(view.Active);
    }
}
