using Varnlake.UI.MainMenu;

namespace Varnlake.UI.MainMenu
{
    /// <summary>Starts things on its view before that has grown in.</summary>
    public sealed class BusyUI : PopupUI
    {
        [Part] public Button btn_Close = null!;
        [Part] public Node Badge = null!;

        public int Done { get; private set; }

        protected override void OnCreate()
        {
            StartSequence().Interval(.1).Append(() => Done++);
            Root.After(.2, () => Done++);
            OnClick(btn_Close, Close);
        }
    }
}

namespace Varnlake.Tests.UI
{
    public sealed class WindowFrameTests : WindowTest
    {
        public WindowFrameTests() => Begin(
            ViewOf<BusyUI>(() => new RectNode
            {
                With =
                {
                    new RectNode("btn_Close") { Size = new(100, 100), With = { new Image(), new Button() } },
                    new RectNode("Badge") { With = { new PopIn() } },
                },
            }),
            ViewOf<OtherUI>());

        /// <summary>A fast finger on a button of the menu, and the cross of what it opens lies just there.</summary>
        [Theory]
        [InlineData(.2, false)]
        [InlineData(.6, true)]
        public void A_double_click_does_not_hit_what_comes_up_in_its_place(double pause, bool isClosed)
        {
            var opener = new RectNode { Size = new(100, 100), With = { new Image(), new Button() } };
            opener.SetParent(Module.GetUINode(nameof(EUINode.UIMain)));
            UIObject.OnClick(opener.Get<Button>()!, () => Module.Show<BusyUI>());
            Engine.Step();
            Click(opener);
            Engine.StepFor(pause);
            Engine.Input.Click(Engine.Screen.Size.X / 2, Engine.Screen.Size.Y / 2);
            Engine.StepFor(.1);
            Assert.Equal(isClosed, Module.GetUI<BusyUI>() == null);
        }

        [Fact]
        public void The_opening_motion_ends_nothing_else()
        {
            var window = Open<BusyUI>();
            Assert.Equal((2, 1), (window.Done, window.Root.LocalScale.X));
        }

        [Fact]
        public void What_is_hidden_while_it_springs_in_stays_hidden()
        {
            var window = Open<BusyUI>();
            var badge = window.Badge;
            badge.Active = false;
            badge.SetVisible(true);
            Engine.StepFor(.1);
            Assert.NotEqual(1, badge.LocalScale.X);
            badge.SetVisible(false);
            Engine.StepFor(1);
            Assert.False(badge.IsVisible());

            badge.Active = false;
            badge.SetVisible(false);
            Engine.StepFor(1);
            Assert.False(badge.IsVisible());

            // All around it went to sleep and woke.
            window.SetActive(false);
            window.SetActive(true);
            Engine.StepFor(1);
            Assert.False(badge.IsVisible());
        }

        [Theory]
        [InlineData(true)]
        [InlineData(false)]
        public void What_comes_after_a_window_comes_once_and_the_window_always_goes(bool byItsCross)
        {
            var window = Open<BusyUI>();
            var paid = 0;
            window.CloseAction = () =>
            {
                paid++;
                throw new InvalidOperationException("the prize fails");
            };
            if (byItsCross) Module.GoBack();
            else window.CloseSelf();
            Assert.Null(Module.GetUI<BusyUI>());
            window.CloseSelf();
            Engine.StepFor(1);
            Assert.Equal((1, 1), (paid, Lines.Times("the prize fails")));
        }

        [Fact]
        public void The_back_key_needs_a_cross_that_can_be_seen()
        {
            var window = Open<BusyUI>();
            window.btn_Close.Node.SetVisible(false);
            Assert.True(Module.GoBack());
            Assert.NotNull(Module.GetUI<BusyUI>());
            window.btn_Close.Node.SetVisible(true);
            Module.GoBack();
            Assert.Null(Module.GetUI<BusyUI>());
        }

        [Fact]
        public void The_next_pop_up_comes_however_the_last_one_went()
        {
            var closings = (Action[])
            [
                () => Module.Close<BusyUI>(), () => Module.GetUI<BusyUI>()!.CloseSelf(), () => Module.GoBack(), Module.CloseAll,
                Module.CloseAllNow,
            ];
            foreach (var close in closings)
            {
                UIQueueManager.Instance.Show<BusyUI>();
                UIQueueManager.Instance.Show<OtherUI>();
                Engine.StepFor(1);
                close();
                Assert.Equal(["OtherUI"], Module.UIList.Keys);
                UIQueueManager.Instance.Close<OtherUI>();
                Engine.StepFor(1);
            }
        }
    }
}
