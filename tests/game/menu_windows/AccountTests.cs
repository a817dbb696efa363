using Varnlake.Content;
using Varnlake.Tests.Net;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.MenuWindows;

/// <summary>The player's way to an account, with a server on this machine.</summary>
public sealed class AccountTests : GameWindowTest
{
    readonly AccountServer server = new();
    readonly string code = AccountCode.Make();

    public AccountTests()
    {
        BeginGame(View<AccountView>(), View<ToastView>());
        Started<FsmManager>();
        LoginCtr.Instance.Init(server.Address, "");
    }

    public override void Dispose()
    {
        LoginCtr.Instance.Dispose();
        server.Dispose();
        base.Dispose();
    }

    AccountUI? Window => Module.GetUI<AccountUI>();

    /// <summary>Until the window stands there and waits.</summary>
    AccountUI Ask()
    {
        LoginCtr.Instance.ChooseAccount();
        while (Window is not { IsViewReady: true }) server.Wait(Engine.Step);
        Engine.StepFor(.5);
        return Window;
    }

    void Enter(string typed)
    {
        Window!.Get<InputField>("Input")!.Text = "";
        Click(Window.Get("Input")!);
        Engine.Input.Type(typed);
        Engine.StepFor(.1);
        Click(Window.Get("BtnOther")!);
    }

    void AssertIn(string userId)
    {
        while (!LoginCtr.Instance.IsSucssLogin || LoginCtr.Instance.IsLogining) server.Wait(Engine.Step);
        Assert.Equal((userId, $"{server[userId].Uid}"), (Util.ReadLoginUserInfo()!.userId, GlobalData.LoginUserID));
    }

    [Fact]
    public void A_new_code_can_be_copied_and_used()
    {
        var window = Ask();
        Assert.Equal((true, false), (IsSeen(window, "BtnUse"), IsSeen(window, "BtnDelete")));
        Click(window.Get("BtnCopy")!);
        var shown = Text(window, "CodeTxt");
        Assert.Equal(shown, Engine.Input.Clipboard);
        Click(window.Get("BtnUse")!);
        AssertIn(shown);
        // The window knows the account now.
        window = Ask();
        Assert.Equal((shown, false, true), (Text(window, "CodeTxt"), IsSeen(window, "BtnUse"), IsSeen(window, "BtnDelete")));
    }

    [Fact]
    public void Whose_late_choice_comes_to_nothing_is_asked_again()
    {
        const int GivenUp = 80;
        var window = Ask();
        Engine.StepFor(GivenUp);
        server.Silent.Add("/sys/nowTime");
        Click(window.Get("BtnUse")!);
        while (!server.HasLost) server.Wait(Engine.Step);
        Engine.StepFor(GivenUp);
        server.Silent.Clear();
        server.HasLost = false;
        Ask();
        Assert.False(LoginCtr.Instance.IsSucssLogin);
    }

    [Fact]
    public void A_code_from_elsewhere_may_be_typed_badly_but_not_wrongly()
    {
        Ask();
        Enter(code[..^1] + (code[^1] == 'A' ? 'B' : 'A'));
        Assert.NotNull(Window);
        Enter($" {code.Replace("-", " ").ToLowerInvariant()} ");
        AssertIn(code);
    }

    [Theory]
    [InlineData("btnTrue", 9)]
    [InlineData("btnFalse", 1)]
    public void A_guest_who_gets_a_code_is_asked_what_to_take_along(string answer, int level)
    {
        OpenPlatformViews();
        Click(Ask().Get("BtnGuest")!);
        AssertIn(AppInfoManager.Instance.GetDeviceId()!);
        Player.Level = 9;

        var window = Ask();
        var account = Text(window, "CodeTxt");
        Click(window.Get("BtnUse")!);
        while (!ConfirmTips.IsOpen) server.Wait(Engine.Step);
        Engine.StepFor(.5);
        Click(new OutletObjects(Module.GetUINode("UIAlert")!.ChildAt(0)).GetGameObject(answer)!);
        AssertIn(account);
        Assert.Equal(level, Player.Level);
    }

    [Fact]
    public void Who_takes_longer_than_the_login_still_gets_in()
    {
        Ask();
        Engine.StepFor(80);
        Assert.False(LoginCtr.Instance.IsLogining);
        Enter(code);
        AssertIn(code);
    }

    [Fact]
    public void Who_does_not_get_into_another_account_hears_it()
    {
        Click(Ask().Get("BtnUse")!);
        while (!LoginCtr.Instance.IsSucssLogin) server.Wait(Engine.Step);
        Ask();
        server.Silent.Add("/auth/login");
        Enter(code);
        while (LoginCtr.Instance.IsLogining) server.Wait(Engine.Step);
        Assert.Equal(1, Lines.Times("showToast: "));
        // Who thinks better of it knows that.
        Click(Ask().Get("BtnClose")!);
        Engine.StepFor(1);
        Assert.Equal((false, 1), (LoginCtr.Instance.IsLogining, Lines.Times("showToast: ")));
    }

    [Fact]
    public void Who_waits_for_a_slow_server_sees_it()
    {
        OpenPlatformViews();
        bool IsBusy() => Module.GetUINode("UITip") is { ChildCount: > 0 } tips && tips.ChildAt(0).Active;
        server.Slow.UnionWith(["/sys/nowTime", "/auth/login"]);
        LoginCtr.Instance.ChooseAccount();
        Engine.StepFor(1);
        Assert.True(IsBusy());
        server.LetGo.Set();
        Ask();
        Assert.False(IsBusy());
        Click(Window!.Get("BtnUse")!);
        while (!LoginCtr.Instance.IsSucssLogin) server.Wait(Engine.Step);
        Assert.False(IsBusy());
    }

    [Fact]
    public void Who_closes_the_window_goes_on_as_before()
    {
        Click(Ask().Get("BtnClose")!);
        Engine.StepFor(1);
        Assert.Equal((false, false, 1), (LoginCtr.Instance.IsLogining, GlobalData.IsGamePause, Engine.Clock.Scale));
        Assert.Null(Util.ReadLoginUserInfo());
    }
}
