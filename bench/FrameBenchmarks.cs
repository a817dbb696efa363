using BenchmarkDotNet.Attributes;

namespace Varnlake.Bench;

/// <summary>The logic of a busy frame, without a window: what a frame costs before anything is drawn.</summary>
[MemoryDiagnoser]
public class FrameBenchmarks
{
    sealed class Spinner : Component, IEachFrame
    {
        float angle;

        public void EachFrame() => angle = (angle + 1) % 360;
    }

    static readonly string[] Words = ["market", "toys", "shelf", "honey", "apple"];
    static readonly string[] Texts =
        [.. Enumerable.Range(0, 20).Select(i => string.Join(' ', Enumerable.Range(i, 40).Select(w => Words[w % 5] + w)))];

    Engine engine = null!;
    Label label = null!;
    int number;

    [GlobalSetup]
    public void Set()
    {
        Log.ToConsole = false;
        engine = new Engine(new EngineSetup { Seed = 1 });
        for (var i = 0; i < 300; i++) new Node("object").Add(new Spinner());
        var canvas = Canvas.ForScreen();
        for (var i = 0; i < 200; i++)
        {
            var picture = new RectNode("picture", canvas.Node)
            {
                Anchored = new Vector2(i % 10 * 100 - 450, i / 10 * 90 - 855),
                Size = new Vector2(90, 80),
            };
            picture.Add(new Image { Color = new Color(i % 7 / 7f, 0.5f, 0.5f) });
            if (i % 2 == 0) picture.ScaleTo(1.2f, 0.5).Endless(backAndForth: true);
        }
        label = new RectNode("text", canvas.Node) { Size = new Vector2(800, 400) }.Add(new Label { Wraps = true, Size = 40 });
        for (var i = 0; i < 10; i++) engine.Step();
    }

    [GlobalCleanup]
    public void End() => engine.Dispose();

    /// <summary>300 objects with a call a frame, 200 pictures, 100 of them growing and shrinking.</summary>
    [Benchmark]
    public void BusyFrame() => engine.Step();

    /// <summary>A new text of forty words, shaped, broken into lines and laid out.</summary>
    [Benchmark]
    public float TextLayout()
    {
        label.Text = Texts[number++ % Texts.Length];
        return label.PreferredHeight;
    }
}
