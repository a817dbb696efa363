using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.UI;

public sealed class WindowLifeTests : WindowTest
{
    static readonly string[] Bound =
    [
        "normalize", "component", "initialize", "visible True", "skin", "create", "close loading", "refresh", "texts",
    ];

    readonly List<string> messages = [];

    public WindowLifeTests()
    {
        RecordingUI.FailsIn = "";
        Begin(
            ViewOf<RecordingUI>(),
            ViewOf<GrowingUI>(() => new RectNode { With = { new Image() } }),
            ViewOf<LateUI>(),
            ViewOf<BackUI>(),
            ViewOf<FadingUI>(() => new RectNode { With = { new CanvasGroup() } }),
            ViewOf<OtherUI>(),
            ViewOf<SlowUI>(),
            ViewOf<ButtonUI>(ButtonView),
            Pack(Piece.Template("UI/MainMenu/BareUI", () => new RectNode { With = { new UIOutlet() } })));
        RecordingUI.Steps.Clear();
        foreach (var name in (string[])["OpenUI", "CloseUI"])
            MsgDispatcher.AddEventListener(name, args => messages.Add($"{name} {args![0].GetType().Name}"));
    }

    static RectNode ButtonView() => new()
    {
        With =
        {
            new RectNode("BtnGo") { Size = new(200, 100), With = { new Image(), new Button() } },
            new RectNode("Star"),
        },
    };

    [Fact]
    public void The_hooks_run_in_one_order_and_the_last_ones_in_a_later_frame()
    {
        var steps = RecordingUI.Steps;
        Module.Show<RecordingUI>(7, "seven");
        Module.Refresh<RecordingUI>();
        Assert.Equal(["made", "show loading"], steps);
        while (steps.Count < 3) Engine.Step();
        Assert.Equal(["made", "show loading", .. Bound], steps);
        Assert.Empty(messages);
        Engine.Step();
        Engine.Step();
        Assert.Equal("open later", steps[^1]);
        Assert.Equal(["OpenUI RecordingUI"], messages);

        steps.Clear();
        Module.Close<RecordingUI>();
        Engine.StepFor(0.1);
        Assert.Equal(["close before", "visible False", "dispose"], steps);
        Assert.Equal("CloseUI RecordingUI", messages[^1]);
        Assert.Equal(0, Module.GetUINode("UIWindow")!.ChildCount);
    }

    [Fact]
    public void Whoever_takes_long_to_come_says_so()
    {
        Engine.Background.HeadlessDelay = 20;
        Module.Show<SlowUI>();
        Engine.StepFor(0.1);
        Assert.True(Module.Loading!.IsVisible());
        Assert.NotNull(Engine.Pointer.HitAt(Engine.Screen.Size / 2));
        Engine.StepFor(1);
        Assert.False(Module.Loading!.IsVisible());
    }

    [Fact]
    public void Whoever_is_closed_on_the_way_is_not_waited_for()
    {
        Engine.Background.HeadlessDelay = 20;
        Module.Show<SlowUI>();
        Engine.StepFor(0.1);
        Assert.True(Module.Loading!.IsVisible());
        Module.Close<SlowUI>();
        Assert.False(Module.Loading!.IsVisible());
    }

    [Fact]
    public void Closed_before_it_has_a_view_it_ends_and_the_late_view_goes()
    {
        Engine.Background.HeadlessDelay = 20;
        var window = Module.Show<RecordingUI>()!;
        Module.Close<RecordingUI>();
        Engine.StepFor(0.2);
        Assert.True(window.IsViewReady);
        Assert.Equal(["CloseUI RecordingUI"], messages);
        Engine.StepFor(1);
        Assert.Equal(["made", "show loading", "close before", "visible False", "dispose"], RecordingUI.Steps);
        Assert.Equal(0, Module.GetUINode("UIWindow")!.ChildCount);
    }

    [Fact]
    public void Closed_while_it_still_opens_it_is_never_reported_open()
    {
        Module.Show<GrowingUI>();
        Engine.StepFor(0.2);
        Module.Close<GrowingUI>();
        Engine.StepFor(1);
        Assert.Equal(["CloseUI GrowingUI"], messages);
    }

    [Fact]
    public void One_that_closes_itself_while_it_is_made_is_never_seen()
    {
        var window = Module.Show<LateUI>()!;
        while (!window.IsViewReady) Engine.Step();
        for (var view = window.Root; view.Exists(); Engine.Step()) Assert.Equal(0, view.LocalScale.X);
        Engine.Step();
        Assert.Equal(["CloseUI LateUI"], messages);
    }

    [Fact]
    public void Closed_while_it_fades_in_it_only_fades_out()
    {
        var window = Module.Show<FadingUI>()!;
        while (!window.IsViewReady) Engine.Step();
        Engine.StepFor(.1);
        Module.Close<FadingUI>();
        var group = window.Root.Get<CanvasGroup>()!;
        for (var before = group.Alpha; group.Exists(); Engine.Step())
        {
            Assert.InRange(group.Alpha, 0, before);
            before = group.Alpha;
        }
    }

    [Fact]
    public void The_back_key_belongs_to_a_pop_up_from_its_request_to_its_end()
    {
        Module.Show<BackUI>();
        Engine.StepFor(.1);
        Module.Show<GrowingUI>();
        Assert.True(Module.GoBack());
        Engine.StepFor(1);
        Module.Close<GrowingUI>();
        Assert.True(Module.GoBack());
        Assert.Equal(0, Module.GetUI<BackUI>()!.Presses);
        Engine.StepFor(1);
        Assert.True(Module.GoBack());
        Assert.Equal(1, Module.GetUI<BackUI>()!.Presses);
    }

    [Fact]
    public void Windows_come_and_go_while_the_game_stands()
    {
        Engine.Clock.Scale = 0;
        var window = Module.Show<GrowingUI>()!;
        Engine.StepFor(1);
        Assert.Equal(1, window.Root.LocalScale.X);
        Module.Close<GrowingUI>();
        Engine.StepFor(1);
        Assert.Equal(["OpenUI GrowingUI", "CloseUI GrowingUI"], messages);
    }

    [Fact]
    public void Hidden_while_it_still_opens_it_stays_so_until_it_is_shown_again()
    {
        var window = Module.Show<GrowingUI>()!;
        Engine.StepFor(0.2);
        window.SetVisible(false);
        Engine.StepFor(1);
        Assert.Equal(0, window.Root.LocalScale.X);
        window.SetVisible(true);
        Assert.Equal((1, "OpenUI GrowingUI"), (window.Root.LocalScale.X, messages[0]));
    }

    [Theory]
    [InlineData("made")]
    [InlineData("show loading")]
    [InlineData("component")]
    [InlineData("create")]
    [InlineData("refresh")]
    public void A_window_that_fails_to_open_is_gone_and_can_be_opened_again(string step)
    {
        RecordingUI.FailsIn = step;
        var next = 0;
        if (Module.Show<RecordingUI>() is { } window) window.CloseAction = () => next++;
        Engine.StepFor(0.2);
        Assert.True(Lines.Have(step + " fails"));
        Assert.Null(Module.GetUI<RecordingUI>());
        Assert.Equal(0, Module.GetUINode("UIWindow")!.ChildCount);
        // What was to come after it still comes, unless it never got that far.
        Assert.Equal(step is "made" or "show loading" ? 0 : 1, next);

        RecordingUI.FailsIn = "";
        Module.Show<RecordingUI>();
        Engine.StepFor(0.2);
        Assert.Equal("open later", RecordingUI.Steps[^1]);
    }

    [Fact]
    public void A_view_that_is_missing_or_lacks_a_part_is_named()
    {
        Module.Show<ThirdUI>();
        Module.Show<BareUI>();
        Engine.StepFor(0.2);
        Assert.True(Lines.Have("There is no view 'UI/MainMenu/ThirdUI'."));
        Assert.True(Lines.Have("The view of BareUI lacks BtnGo (Button), Star (Node)."));
        Assert.Empty(Module.UIList);
    }

    [Fact]
    public void Whatever_a_window_has_started_ends_with_it()
    {
        var window = Module.Show<ButtonUI>()!;
        Engine.StepFor(2.5);
        MsgDispatcher.SendMessage("call");
        Assert.Equal((202, 1), (window.Seconds, window.Calls));
        // The sample lies behind its copies.
        Assert.Equal([true, true, true, false], window.Root.Children.ToArray().Select(part => part.Active));
        Module.Close<ButtonUI>();
        Engine.StepFor(0.5);
        window.StartLate();
        Engine.StepFor(3);
        MsgDispatcher.SendMessage("call");
        Assert.Equal((202, 1), (window.Seconds, window.Calls));
        Assert.False(MsgDispatcher.HasEventListener("call"));
        // One failure of theirs is told and ends nothing else.
        Assert.Equal([2, 2], window.Items.Select(item => item.Seconds));
        Assert.True(Lines.Have("first second fails"));
    }

    [Fact]
    public void A_second_click_does_nothing_on_a_closing_window_nor_behind_it()
    {
        var (next, behind) = (0, 0);
        var under = new RectNode("under", Module.UIRoot) { Size = new(200, 100) };
        under.Add<Image>();
        under.AddClick(() => behind++);
        var window = Module.Show<ButtonUI>()!;
        window.CloseAction = () => next++;
        Engine.StepFor(0.1);
        var button = window.BtnGo;
        Click(button);
        Click(button);
        Assert.Equal((1, 1, 0), (window.Clicks, next, behind));
        Engine.StepFor(0.5);
        Click(under);
        Assert.Equal(1, behind);
    }

    [Fact]
    public void Windows_lie_over_each_other_in_the_order_of_their_opening()
    {
        Module.Show<OtherUI>();
        Module.Show<GrowingUI>();
        Module.Show<ButtonUI>();
        Engine.StepFor(0.1);
        Canvas? CanvasOf(string layer, int at) => Module.GetUINode(layer)!.ChildAt(at).Get<Canvas>();
        Assert.Equal((10, 13), (CanvasOf("UIWindow", 0)!.Order, CanvasOf("UIWindow", 1)!.Order));
        Assert.Null(CanvasOf("UIPopup", 0));

        Module.CloseAllNow();
        Module.UIWindowCanvasSortingOrderBy300 = true;
        Module.Show<OtherUI>();
        Module.Show<ButtonUI>();
        Engine.StepFor(0.1);
        Assert.Equal((100, 300), (CanvasOf("UIWindow", 0)!.Order, CanvasOf("UIWindow", 1)!.Order));
    }

    [Fact]
    public void Arguments_are_taken_by_place_or_by_kind()
    {
        var window = Module.Show<OtherUI>(3, "text")!;
        Assert.Equal(
            (3, "text", 0, "text"),
            (window.GetArg<int>(0), window.GetArg<string>(1), window.GetArg<int>(5), window.GetArg<string>()));
        Assert.Null(Module.Show<GrowingUI>()!.GetArg<string>());
    }
}
