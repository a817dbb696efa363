using Varnlake.Content;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.UI;

public sealed class ToastTests : WindowTest
{
    public ToastTests()
    {
        Begin(View<ToastView>());
        Started<LangModule>().SetLocalLangLibrary(LocalELangLibrary.EN, ELangType.EN);
    }

    IEnumerable<RectNode> Tips => Module.GetUI<ToastUI>()!.Root.Children.ToArray().OfType<RectNode>().Where(tip => tip.IsActive);

    /// <summary>
    /// From the oldest to the newest: the text, and how many tips' heights it stands above the place of the newest.
    /// </summary>
    string Shown => string.Join(
        ", ", Tips.Select(tip => $"{tip.GetBelow<Label>()!.Text} {(tip.Anchored.Y - Template.Anchored.Y) / Template.Height:0}"));

    RectNode Template => (RectNode)Module.GetUI<ToastUI>()!.Get("objTip")!;

    [Fact]
    public void Toasts_from_before_the_window_come_with_it_and_push_each_other_up()
    {
        foreach (var text in (string[])["one", "two", "three"]) ToastManager.Instance.Show(text);
        Engine.StepFor(0.5);
        Assert.Equal("one 2, two 1, three 0", Shown);
        ToastManager.Instance.Show("four");
        Engine.StepFor(0.08);
        Assert.Equal(4, Tips.Count());
        Engine.StepFor(0.4);
        Assert.Equal("two 2, three 1, four 0", Shown);
        ToastManager.Instance.Show("four");
        Engine.StepFor(0.4);
        Assert.Equal("two 2, three 1, four 0", Shown);
        ToastManager.Instance.Show("five");
        Module.GetUI<ToastUI>()!.Dismiss("four");
        Engine.StepFor(0.4);
        Assert.Equal("three 2, five 0", Shown);
        Module.GetUI<ToastUI>()!.DismissAll();
        Engine.StepFor(.2);
        Assert.Empty(Tips);
    }

    [Theory]
    [InlineData(1.2, false)]
    [InlineData(.3, true)]
    public void What_the_player_is_done_with_makes_room_for_a_window_and_the_reason_why_it_came_stays(double seen, bool isPressed)
    {
        ToastManager.Instance.Show("old");
        Engine.StepFor(seen);
        if (isPressed) Click(Module.UIRoot!);
        ToastManager.Instance.Show("reason");
        Engine.StepFor(.1);
        MsgDispatcher.SendMessage(GlobalEventType.MakeRoom);
        Engine.StepFor(.3);
        Assert.Equal("reason 0", Shown);
        Engine.StepFor(.8);
        Assert.Empty(Tips);
    }

    [Fact]
    public void A_toast_is_translated_and_gone_when_its_time_is_over()
    {
        ToastManager.Instance.Show("Lack of money");
        Engine.StepFor(0.2);
        Assert.Equal("Not enough\ncoins 0", Shown);
        Assert.InRange(Tips.First().GetBelow<Label>()!.Color.A, 0.1f, 0.95f);
        Engine.StepFor(2.5);
        Assert.Single(Tips);
        // It fades to the end.
        Engine.StepFor(0.3);
        Assert.InRange(Assert.Single(Tips).GetBelow<Label>()!.Color.A, 0, 0.6f);
        Engine.StepFor(0.3);
        Assert.Empty(Tips);
    }

    [Theory]
    [InlineData(TipAnima.TipAnima_Scale, 0, 0)]
    [InlineData(TipAnima.TipAnima_ScaleX, 0, 1)]
    [InlineData(TipAnima.TipAnima_ScaleY, 1, 0)]
    [InlineData(TipAnima.TipAnima_None, 1, 1)]
    public void There_are_other_ways_to_come_and_to_go(TipAnima anima, float x, float y)
    {
        var tip = new RectNode("tip", Module.UIRoot);
        ToastAnim.PlayTipAnima(tip, anima, ShowUIType.ShowIn, 0.3f);
        Assert.Equal((x, y), (tip.LocalScale.X, tip.LocalScale.Y));
        Engine.StepFor(0.4);
        Assert.Equal((1, 1), (tip.LocalScale.X, tip.LocalScale.Y));
        ToastAnim.PlayTipAnima(tip, anima, ShowUIType.ShowOut, 0.3f);
        Engine.StepFor(0.4);
        Assert.Equal((x, y), (tip.LocalScale.X, tip.LocalScale.Y));
    }
}
