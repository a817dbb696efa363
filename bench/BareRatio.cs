using System.Diagnostics;

namespace Varnlake.Bench;

/// <summary>
/// Draws the same picture through the engine, which moves something in every frame and so builds it anew,
/// and with nothing but the needed calls to the graphics card. Prints how much longer the engine takes.
/// </summary>
static class BareRatio
{
    const int Rounds = 40, Frames = 20;

    public static void Run()
    {
        foreach (var width in new[] { 540, 1080 })
        {
            var window = SdlWindow.Offscreen(width, width * 16 / 9);
            var renderer = new GlRenderer(window);
            using var engine = new Engine(new EngineSetup { Window = window, Renderer = renderer, Seed = 1 });
            var moving = Build();
            for (var i = 0; i < 40; i++) engine.Step();
            using var bare = new BarePicture(window, engine.View.List, width, width * 16 / 9);
            var (picture, barePicture) = (renderer.Read(), Show(bare, renderer));
            var (ours, theirs) = (new List<double>(), new List<double>());
            for (var round = 0; round < Rounds; round++)
            {
                ours.Add(Time(i =>
                {
                    moving.Anchored = new Vector2(0, i % 2);
                    engine.Step();
                }, renderer));
                theirs.Add(Time(_ => bare.Draw(), renderer));
            }
            var ratio = Median(ours.Zip(theirs, (a, b) => a / b));
            Console.WriteLine($"{width,5}  engine {Median(ours):F3} ms, bare {Median(theirs):F3} ms, ratio {ratio:F3}, "
                + $"difference of the pictures {Difference(picture, barePicture):P2}");
        }
    }

    /// <summary>200 pictures, half of them with a texture, on a full background.</summary>
    static RectNode Build()
    {
        var canvas = Canvas.ForScreen();
        var pixels = new byte[64 * 64 * 4];
        new Random(1).NextBytes(pixels);
        var sprite = new Sprite("noise", new Texture("noise", 64, 64, pixels));
        // The lowest of all moves, so that nothing of the picture before can be kept.
        var background = canvas.Node.Put(() =>
            new RectNode { With = { new Image { Color = Color.Parse("#9AD8D8") } } }.Stretch(-10, -10, -10, -10));
        for (var i = 0; i < 200; i++)
        {
            var picture = new RectNode("picture", canvas.Node)
            {
                Anchored = new Vector2(i % 10 * 100 - 450, i / 10 * 90 - 855),
                Size = new Vector2(130, 110),
            };
            var color = new Color(i % 7 / 7f, i % 5 / 5f, i % 3 / 3f, 0.8f);
            picture.Add(new Image { Sprite = i % 2 == 0 ? sprite : null, Color = color });
        }
        return background;
    }

    static Texture Show(BarePicture bare, GlRenderer renderer)
    {
        bare.Draw();
        return renderer.Read();
    }

    static double Time(Action<int> draw, GlRenderer renderer)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++)
        {
            draw(i);
            renderer.Finish();
        }
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;
    }

    static double Median(IEnumerable<double> values) => values.Order().ElementAt(Rounds / 2);

    static double Difference(Texture a, Texture b)
    {
        long sum = 0;
        for (var i = 0; i < a.Pixels.Length; i++) sum += Math.Abs(a.Pixels[i] - b.Pixels[i]);
        return sum / 255.0 / a.Pixels.Length;
    }
}
