using System.Collections;

namespace Awning;

/// <summary>
/// Warm-up of the just-in-time compiler: a small scene with a bit of everything runs through an engine of its own, on a worker
/// thread, while the window still opens. Whatever code the runtime has to get ready for it, it then has ready for the first
/// frames of the game.
/// </summary>
public sealed class Rehearsal : IDisposable
{
    readonly Task running = Task.Run(Run);

    /// <summary>Waits until it is over or has failed: it must not draw letters any more while the program ends.</summary>
    public void Dispose() => Task.WaitAny(running);

    internal static void Run()
    {
        using var engine = new Engine();
        var page = Canvas.ForScreen().Node.Put(() => new RectNode("page")
        {
            With =
            {
                new Image { Color = Color.White },
                new Mask(),
                new Column { Spacing = 10 },
                new RectNode("title") { With = { new Label("Hello, <b>world</b>!") { Wraps = true, ReadsMarks = true } } },
                new RectNode("picture") { With = { new Image { Color = Color.White } } },
            },
        });
        page.ScaleTo(1.1f, 0.03);
        page.SlideTo(Vector2.One, 0.03);
        page.TurnTo(Vector3.UnitZ * 90, 0.03);
        page.Get<Image>()!.FadeTo(0.5f, 0.03);
        page.Put(() => new RectNode("copy"));
        engine.Coroutines.Start(Wait());
        engine.StepFor(0.1);
        page.Destroy();
        engine.Step();

        static IEnumerator Wait()
        {
            yield return Awning.Wait.Seconds(0.05);
        }
    }
}
