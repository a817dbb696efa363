/*
 * Checks when a Shade stops the endless movements behind it, without a display. Window builds a
 * canvas of its own order under the screen and returns a badge inside it, so the window itself is
 * reached through Parent. Tweens run 10 units in 10 seconds, so a position tells how many seconds
 * a node has really moved.
 */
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

        // Only a full shade stops anything; at half alpha all three moved. Now the endless tween
        // at order 0 rests, while the one at 300 lies before the shade and the one at order 1 has
        // an end, so both go on to 3.
        group.Alpha = 1;
        Engine.StepFor(2);
        Assert.Equal([1, 3, 3], Places());

        dark.DestroyNow();
        // The rested tween goes on from 1 to 2 and does not catch up the two seconds it missed.
        Engine.StepFor(1);
        Assert.Equal([2, 4, 4], Places());
    }

    [Fact]
    public void So_does_the_scene_with_its_particles_unless_what_hides_it_is_hidden_or_fades()
    {
        var gull = new Node("gull");
        gull.MoveXTo(10, 10).Ease(Ease.Linear).Endless();
        var petals = new Node("petals").Add(new ParticleEffect { Loops = true, Burst = 0, Rate = 10, Life = new Vector2(5) });
        var picture = new RectNode("picture", Window(0).Parent!);
        picture.Add(new Shade());
        var window = picture.Parent!;
        (int, float) Now() => (petals.Count, MathF.Round(gull.LocalPosition.X));
        Engine.StepFor(1);
        Assert.Equal((0, 0), Now());

        window.LocalScale = Vector3.Zero;
        Engine.StepFor(.95);
        Assert.Equal((10, 1), Now());

        window.LocalScale = Vector3.One;
        // Nine seconds are longer than the particles' life of five, so an unchanged count of 10
        // shows that they neither age nor are born while covered.
        Engine.StepFor(9);
        Assert.Equal((10, 1), Now());

        // An alpha of .9 on the window above the shade is enough to let the scene run: 1.95
        // seconds in all give 20 particles and a gull at 1.95, rounded to 2.
        window.Add(new CanvasGroup { Alpha = .9f });
        Engine.StepFor(1);
        Assert.Equal((20, 2), Now());
    }
}
