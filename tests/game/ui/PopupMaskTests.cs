using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.UI;

public sealed class PopupMaskTests : WindowTest
{
    void BeginWithMask(params IEnumerable<(string, byte[])> views)
    {
        Begin(views.Append(View<BlackMaskView>()));
        DataManagerPool.Instance.AddModel(new GameMode());
        DataManagerPool.Instance.AddModel(new ActMode());
        Game.OnInit();
    }

    [Fact]
    public void The_dark_mask_lies_under_the_pop_ups_as_long_as_there_is_one()
    {
        BeginWithMask(ViewOf<GrowingUI>(), ViewOf<OtherUI>());
        Module.Show<OtherUI>();
        Engine.StepFor(0.5);
        Assert.Null(Module.GetUI<BlackMaskUI>());

        Module.Show<GrowingUI>();
        Engine.StepFor(1);
        Assert.Equal("BlackMaskUI", Engine.Pointer.HitAt(new Vector2(540, 960))!.Parent!.Name);
        Assert.Equal(200, Module.GetUI<BlackMaskUI>()!.Root.Get<Canvas>()!.Order);

        // What comes to light can be touched before the last shade is gone.
        Module.Close<GrowingUI>();
        Engine.StepFor(0.4);
        Assert.Null(Engine.Pointer.HitAt(new Vector2(540, 960)));
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<BlackMaskUI>());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_press_beside_a_window_closes_it_only_if_nothing_hangs_on_it(bool closes)
    {
        BeginWithMask(ViewOf<GrowingUI>(),
            ViewOf<CasualUI>(() => new RectNode { With = { new RectNode("BtnClose") { With = { new Image(), new Button() } } } }));
        if (closes) Open<CasualUI>();
        else Open<GrowingUI>();
        Engine.Input.Click(20, 40);
        Engine.StepFor(.1);
        // The second press of a double click reaches nothing behind it.
        Assert.NotNull(Engine.Pointer.HitAt(new Vector2(20, 40)));
        Engine.StepFor(.9);
        Assert.Equal((closes, closes), (!Module.HasWindowOn(EUINode.UIPopup), Engine.Pointer.HitAt(new Vector2(20, 40)) == null));
    }

    [Fact]
    public void One_pop_up_comes_when_the_one_before_is_gone_and_the_dark_stays_between()
    {
        BeginWithMask(ViewOf<GrowingUI>(), ViewOf<VanishingUI>());
        Module.Show<GrowingUI>();
        Engine.StepFor(1);
        var dark = Module.GetUI<BlackMaskUI>();
        var next = Module.Show<VanishingUI>()!;
        Module.Close<GrowingUI>();
        for (var i = 0; i < 30; i++)
        {
            Engine.Step();
            Assert.Same(dark, Module.GetUI<BlackMaskUI>());
            Assert.InRange(Module.GetUINode(nameof(EUINode.UIPopup))!.Children.ToArray().Count(view => view.Active), 0, 1);
        }
        Assert.True(next.IsViewReady);
    }

    [Fact]
    public void Nothing_comes_up_behind_a_question()
    {
        Begin(ViewOf<GrowingUI>());
        OpenPlatformViews();
        ConfirmTips.AskToLeave("Quit?", "Stay", "Quit", () => { });
        var next = Module.Show<GrowingUI>()!;
        Engine.StepFor(1);
        Assert.False(next.IsViewReady);
        ConfirmTips.CloseConfirm();
        Engine.StepFor(.1);
        Assert.True(next.IsViewReady);
    }

    [Fact]
    public void It_grows_light_behind_the_last_pop_up_also_while_the_game_stands()
    {
        BeginWithMask(ViewOf<GrowingUI>(), ViewOf<VanishingUI>());
        var leaving = Module.Show<VanishingUI>()!;
        Module.Show<GrowingUI>();
        Engine.StepFor(1);
        Engine.Clock.Scale = 0;
        leaving.Go();
        Engine.StepFor(0.3);
        Assert.NotNull(Module.GetUI<BlackMaskUI>());

        Engine.Clock.Scale = 1;
        Module.Close<GrowingUI>();
        Engine.StepFor(0.25);
        Engine.Clock.Scale = 0;
        Engine.StepFor(0.5);
        Assert.Null(Module.GetUI<BlackMaskUI>());
        Assert.Equal(0, Module._GetUINode(nameof(EUINode.UIWindow))!.ChildCount);
        Assert.NotNull(Module.GetUI<VanishingUI>());
    }
}
