using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.UI;

public sealed class WindowTableTests : WindowTest
{
    static UIQueueManager Queue => UIQueueManager.Instance;

    public WindowTableTests() =>
        Begin(ViewOf<GrowingUI>(() => new RectNode { With = { new Image() } }), ViewOf<OtherUI>(), ViewOf<ThirdUI>());

    string Open => string.Join(" ", Module.UIList.Keys);

    [Fact]
    public void A_window_opens_once_until_it_is_closed()
    {
        var first = Module.Show<GrowingUI>(1);
        Assert.Same(first, Module.Show<GrowingUI>(2));
        Engine.StepFor(0.6);
        Module.Close<GrowingUI>();
        var second = Module.Show<GrowingUI>();
        Assert.NotSame(first, second);
        first!.CloseSelf();
        Assert.Same(second, Module.GetUI<GrowingUI>());
        Engine.StepFor(0.05);
        Assert.Equal(2, Module.GetUINode("UIPopup")!.ChildCount);
        Engine.StepFor(0.5);
        Assert.Same(second!.Root, Assert.Single(Module.GetUINode("UIPopup")!.Children.ToArray()));
    }

    [Fact]
    public void Windows_are_opened_by_name_and_closed_all_but_one()
    {
        Module.Code = typeof(OtherUI).Assembly;
        Assert.IsType<OtherUI>(Module.Open("Varnlake.UI.MainMenu", "OtherUI"));
        Assert.Null(Module.Open("Varnlake.UI.MainMenu", "NoSuchUI"));
        Assert.True(Lines.Have("NoSuchUI"));
        Module.Show<GrowingUI>();
        Module.Show<ThirdUI>();
        Module.CloseAllExclude<GrowingUI>();
        Assert.Equal("GrowingUI", Open);
        Module.CloseAll();
        Assert.Equal("", Open);
    }

    [Fact]
    public void The_end_of_the_interface_ends_every_window()
    {
        var windows = (BaseUI[])[Module.Show<LeadingUI>()!, Module.Show<OtherUI>()!, Module.Show<ThirdUI>()!];
        Module.Shutdown();
        Assert.All(windows, window => Assert.True(window.IsViewReady));
        Assert.Empty(Module.UIList);
    }

    [Theory]
    [InlineData(EUIAnim.None, 0)]
    [InlineData(EUIAnim.FadeIn, 0.5)]
    [InlineData(EUIAnim.FadeOut, 0.35)]
    [InlineData(EUIAnim.ScaleIn, 0.5)]
    [InlineData(EUIAnim.ScaleOut, 0.2)]
    public void Each_motion_has_its_length_and_its_end(EUIAnim anim, double seconds)
    {
        var view = new RectNode("view", Module.UIRoot);
        var image = view.Add(new Image { Color = Color.White.WithAlpha(0.8f) });
        var coroutine = Engine.Coroutines.Start(Module.UIAnim(view, anim));
        // Nothing may flash in the frame before the motion.
        Assert.Equal(anim == EUIAnim.ScaleIn ? 0 : 1, view.LocalScale.X);
        Assert.Equal(anim == EUIAnim.FadeIn ? 0 : 0.8f, image.Color.A);
        var start = Engine.Clock.Time;
        while (coroutine.IsRunning) Engine.Step(0.01);
        Assert.InRange(Engine.Clock.Time - start, seconds, seconds + 0.041);
        Assert.Equal(anim == EUIAnim.ScaleOut ? 0 : 1, view.LocalScale.X);
        Assert.Equal(anim == EUIAnim.FadeOut ? 0 : 0.8f, image.Color.A);
    }

    [Theory]
    [InlineData(720, 1280, 1080, 1920, 0, 0)]
    [InlineData(720, 1280, 1536, 2048, 1, 120)]
    [InlineData(1080, 1920, 1080, 1920, 0, 0)]
    [InlineData(1280, 720, 1536, 2048, 0, 0)]
    public void The_interface_keeps_the_width_of_its_design(
        float width, float height, float screenWidth, float screenHeight, float match, float margin)
    {
        Module.canvas!.Get<CanvasAdaptive>()!.Remove();
        Module.Canvas!.Reference = new Vector2(width, height);
        Module.canvas!.Add<CanvasAdaptive>();
        Engine.Screen.Size = new Vector2(screenWidth, screenHeight);
        Engine.Step();
        Assert.Equal(match, Module.Canvas.Match);
        Assert.Equal((margin, -margin), (Module.UIRoot!.OffsetMin.X, Module.UIRoot.OffsetMax.X));
    }

    [Fact]
    public void A_layer_that_is_missing_is_told_once()
    {
        Assert.Same(Module.canvas, Module.GetUINode("UINowhere"));
        Assert.Same(Module.canvas, Module.GetUINode("UINowhere"));
        Assert.Equal(1, Lines.Times("未找到UI节点:UINowhere"));
    }

    // ---- the queue

    [Fact]
    public void Pop_ups_come_one_after_the_other()
    {
        Queue.Show<GrowingUI>();
        Queue.Show<OtherUI>();
        Queue.Show<OtherUI>();
        Queue.ShowDirect<ThirdUI>();
        Assert.Equal(("GrowingUI", 2), (Open, Queue.GetCount()));
        Queue.Close<OtherUI>();
        Queue.Close<GrowingUI>();
        Assert.Equal("ThirdUI", Open);
        Queue.Close<ThirdUI>();
        Assert.Equal("OtherUI", Open);
        Queue.Close<OtherUI>();
        Assert.Equal("", Open);
        Queue.Show<ThirdUI>();
        Assert.Equal("ThirdUI", Open);
    }

    [Fact]
    public void A_window_opened_by_another_way_does_not_move_the_queue()
    {
        Queue.Show<GrowingUI>();
        Queue.Show<OtherUI>();
        Queue.Show<ThirdUI>();
        Module.Show<OtherUI>();
        Queue.Close<OtherUI>();
        Assert.Equal(("GrowingUI", 1), (Open, Queue.GetCount()));
        Queue.Close<GrowingUI>();
        Assert.Equal("ThirdUI", Open);
        Queue.CloseAll();
        Assert.Equal("", Open);
    }

    [Fact]
    public void What_nobody_has_asked_for_lets_something_else_be_seen_first()
    {
        var isBusy = true;
        Queue.Offer<GrowingUI>(() => isBusy);
        Queue.Offer<OtherUI>(() => isBusy);
        Engine.StepFor(.2);
        Assert.Equal(("", false, 1), (Open, Queue.IsFree, Queue.GetCount()));
        // It is not to come any more; nor are those that wait behind it.
        Queue.Close<GrowingUI>();
        Engine.StepFor(.2);
        Assert.Equal(("", 0), (Open, Queue.GetCount()));
        isBusy = false;
        Engine.StepFor(.1);
        Assert.Equal("OtherUI", Open);
        Queue.CloseAll();
        isBusy = true;
        Queue.Offer<GrowingUI>(() => isBusy);
        Queue.CloseAll();
        isBusy = false;
        Engine.StepFor(.2);
        Assert.Equal(("", true), (Open, Queue.IsFree));
    }

    [Fact]
    public void Whoever_asks_for_something_that_waits_far_behind_gets_it_at_once()
    {
        var isBusy = true;
        Queue.Offer<GrowingUI>(() => isBusy);
        Queue.Offer<OtherUI>(() => isBusy);
        Queue.Show<OtherUI>();
        Assert.Equal(("OtherUI", 1), (Open, Queue.GetCount()));
        isBusy = false;
        Queue.Close<OtherUI>();
        Engine.StepFor(.1);
        Assert.Equal("GrowingUI", Open);
    }

    [Fact]
    public void One_that_cannot_open_holds_nobody_up()
    {
        RecordingUI.FailsIn = "made";
        Queue.Show<GrowingUI>();
        Queue.Show<RecordingUI>();
        Queue.Show<ButtonUI>();
        Queue.Show<OtherUI>();
        Queue.Close<GrowingUI>();
        Engine.StepFor(0.2);
        Assert.Equal(("OtherUI", 0), (Open, Queue.GetCount()));
    }
}
