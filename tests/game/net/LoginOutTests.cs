using Varnlake.Tests.UI;

namespace Varnlake.Tests.Net;

public sealed class LoginOutTests : WindowTest
{
    static readonly string[] Panels =
        ["LogoutProtocolPanel", "confirmPanel1", "confirmPanel2", "LogoutSuc", "LogoutFail", "LoginUIRoot"];

    LoginOutUI window;
    int requests;

    public LoginOutTests()
    {
        Begin();
        OpenPlatformViews();
        AppSetting.IsPortrait = true;
        window = Engine.Bundles.BuiltIn<Template>("LogoutUIV")!.Instantiate().Get<LoginOutUI>()!;
        window.Show(() => requests++);
        Engine.StepFor(0.5);
    }

    Node Part(string name) => new OutletObjects(window.Node).GetGameObject(name)!;
    string Shown => string.Join(' ', Panels.Where(panel => Part(panel).IsActive));
    string Countdown => Part("LogoutTimerText").Get<Label>()!.Text[GameFrameLang.Get("Logout.uninstall").Length..];

    void GoToTheLastQuestion()
    {
        Engine.StepFor(15);
        Click(Part("ToggleChoise"));
        foreach (var button in (string[])["BtnLogout", "BtnConfirmPanel1True"])
        {
            Click(Part(button));
            Engine.StepFor(0.5);
        }
        Assert.Equal("confirmPanel2", Shown);
    }

    [Fact]
    public void The_way_on_opens_to_those_who_took_their_time_and_agree()
    {
        Assert.Equal(("LogoutProtocolPanel", "(14)"), (Shown, Countdown));
        Click(Part("ToggleChoise"));
        Assert.False(Part("BtnLogout").IsActive);
        Engine.StepFor(14.6);
        Assert.Equal((true, false, ""), (Part("BtnLogout").IsActive, Part("LogoutTimer").IsActive, Countdown));
        Click(Part("ToggleChoise"));
        Assert.Equal((false, true), (Part("BtnLogout").IsActive, Part("LogoutTimer").IsActive));

        Click(Part("BtnCancel"));
        Assert.False(window.Node.Active);
        window.Show(null);
        Engine.StepFor(0.5);
        Assert.Equal(("(14)", false), (Countdown, Part("ToggleChoise").Get<Toggle>()!.IsOn));
    }

    [Theory]
    [InlineData(true, "LogoutSuc")]
    [InlineData(false, "LogoutFail")]
    public void The_server_is_asked_once_and_its_answer_shown(bool success, string panel)
    {
        GoToTheLastQuestion();
        Click(Part("BtnConfirmPanel2Logout"));
        Click(Part("BtnConfirmPanel2Logout"));
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(1);
        Assert.Equal((1, "LoginUIRoot"), (requests, Shown));
        window.LoginOutComplete(success);
        Engine.StepFor(0.5);
        Assert.Equal(panel, Shown);
        // Only a success leaves nothing but the end of the game.
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(0.1);
        Assert.Equal(success, window.Node.Active);
    }

    [Fact]
    public void The_login_opens_the_window_and_brings_the_answers()
    {
        var login = LoginCtr.Instance;
        login.Init("", "");
        login.LogOut();
        window = FrontView.Top!.Get<LoginOutUI>()!;
        foreach (var (state, panel) in ((int, string)[])[(-1, "LogoutFail"), (2, "LogoutSuc")])
        {
            login.LogOut();
            GoToTheLastQuestion();
            Click(Part("BtnConfirmPanel2Logout"));
            MsgDispatcher.SendMessage(GlobalEventType.ReceiveLoginOut, 5);
            Assert.Equal("LoginUIRoot", Shown);
            MsgDispatcher.SendMessage(GlobalEventType.ReceiveLoginOut, state);
            Assert.Equal(panel, Shown);
        }
        Assert.Same(window.Node, FrontView.Top!.Node);
        login.Dispose();
    }

    [Fact]
    public void An_answer_at_once_and_none_at_all_both_end_the_waiting()
    {
        window.Show(() => window.LoginOutComplete(false));
        GoToTheLastQuestion();
        Click(Part("BtnConfirmPanel2Logout"));
        Assert.Equal("LogoutFail", Shown);

        window.Show(null);
        GoToTheLastQuestion();
        Click(Part("BtnConfirmPanel2Logout"));
        Engine.StepFor(29);
        Assert.Equal("LoginUIRoot", Shown);
        Engine.StepFor(2);
        Assert.Equal("LogoutFail", Shown);
    }
}
