namespace Awning.Tests;

public class ShadeTests : Headless
{
    readonly Canvas screen;

    public ShadeTests() => screen = Canvas.ForScreen();

    RectNode Window(int order)
    {
        var window = new RectNode($"window {order}", screen.Node);
        window.Add(new Canvas { OwnOrder = true, SortingLayer = SortingLayer.UIWindow, Order = order });
        return new RectNode("badge", window);
    }

    [Fact]
    public void What_moves_without_end_rests_behind_the_dark_and_goes_on_from_there()
    {
        var (behind, before, once) = (Window(0), Window(300), Window(1));
        behind.MoveXTo(10, 10).Ease(Ease.Linear).Endless();
        before.MoveXTo(10, 10).Ease(Ease.Linear).Endless();
        once.MoveXTo(10, 10).Ease(Ease.Linear);
        var dark = (RectNode)Window(200).Parent!;
        var group = dark.Add(new CanvasGroup { Alpha = .5f });
        dark.Add(new Shade());
        Engine.StepFor(1);
        float[] Places() => [.. new[] { behind, before, once }.Select(n => MathF.Round(n.LocalPosition.X, 1))];
        Assert.Equal([1, 1, 1], Places());

        group.Alpha = 1;
        Engine.StepFor(2);
        Assert.Equal([1, 3, 3], Places());

        dark.DestroyNow();
        Engine.StepFor(1);
        Assert.Equal([2, 4, 4], Places());
    }
}
