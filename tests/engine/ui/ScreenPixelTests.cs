/*
 * Draws nodes through the real GlRenderer into an offscreen window and compares single pixels. The
 * constructor lays a white ground on the canvas, the tests put nodes over it, and See runs one
 * frame before it reads the picture, so that what was just put or changed is drawn.
 */
namespace Awning.Tests;

/// <summary>The whole way from nodes to pixels, with the real renderer and no display.</summary>
public class ScreenPixelTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1), White = Color.White;
    readonly GlRenderer renderer;
    readonly Engine engine;
    readonly Canvas canvas;

    public ScreenPixelTests()
    {
        Log.ToConsole = false;
        var window = SdlWindow.Offscreen(270, 480);
        renderer = new GlRenderer(window);
        engine = new Engine(new EngineSetup { Window = window, Renderer = renderer, Seed = 1 });
        canvas = Canvas.ForScreen();
        // At 2000 units the ground is larger than both sides of the canvas (1080 by 1920), so a
        // point that nothing else covers reads as white.
        canvas.Node.Put(() => Plain(Vector2.Zero, 2000, White));
    }

    static RectNode Plain(Vector2 at, float size, Color color) =>
        new("plain") { Anchored = at, Size = new Vector2(size), With = { new Image { Color = color } } };

    /// <summary>Colors at points from the middle of the screen, in canvas units.</summary>
    Color[] See(params Vector2[] points)
    {
        engine.Frame(1 / 60.0);
        var picture = renderer.Read();
        // Four canvas units make one pixel of the 270 by 480 window: (-320, 0) is read at column
        // (-320 + 540) / 4 = 55 and row 960 / 4 = 240.
        return [.. points.Select(p => picture[(int)((p.X + 540) / 4), (int)((p.Y + 960) / 4)])];
    }

    sealed class Cover : Image
    {
        public override bool IsOutsideMasks => true;
    }

    [Fact]
    public void Masks_clips_and_holes_cut_what_lies_below_them()
    {
        canvas.Node.Put(() => new RectNode("list")
        {
            Size = new Vector2(200),
            Anchored = new Vector2(-300, 0),
            With = { new ClipRect(), Plain(new Vector2(100, 0), 200, Red) },
        });
        RectNode Masked(float size, params Node[] below) =>
            new("mask") { Size = new Vector2(size), With = { new Image(), new Mask { IsVisible = false }, below } };
        canvas.Node.Put(() => new RectNode("nested")
        {
            Anchored = new Vector2(200, 0),
            With = { Masked(300, Masked(200, Plain(new Vector2(100, 0), 200, Green)), Plain(new Vector2(0, 150), 100, Blue)) },
        });
        // The clip spans x -400 to -200 and red begins at -300, so only -300 to -200 is red. Green
        // begins at 200 and the inner mask ends it at 300. Blue lies in the outer mask alone,
        // which cuts it at y 150: 120 is blue, 180 is not.
        Assert.Equal([White, Red, White, White, Green, White, Blue, White], See(
            new(-320, 0), new(-250, 0), new(-180, 0),
            new(180, 0), new(250, 0), new(320, 0), new(200, 120), new(200, 180)));

        RectNode Sheet() => new("cover") { Size = new Vector2(3000), With = { new Cover { Color = Blue } } };
        canvas.Node.Put(() => Masked(100, Sheet()));
        // An image outside masks is drawn where the mask is not: the mask of 100 leaves a white
        // hole to 50 units from the middle, and blue begins beyond it.
        Assert.Equal([White, Blue], See(new(0, 0), new(0, 100)));
    }

    [Fact]
    public void Bad_numbers_end_neither_the_frame_nor_the_program()
    {
        ModelVertex Corner(float x, float y, float z) => new() { Position = new Vector3(x, y, z) };
        var mesh = new Mesh("body", [Corner(0, 0, 0), Corner(1, 0, 1), Corner(0, 1, 1), Corner(1, 1, 0)], [0, 1, 2, 1, 2, 3]);
        var model = new Node("good", canvas.Node) { With = { new ModelView { Mesh = mesh } } };
        var tiles = new RectNode("tiles", canvas.Node);
        tiles.Add(new Image { Sprite = new Sprite("s", new Texture("t", 8, 8)), Kind = ImageKind.Tiled });
        var eye = new Node("eye").Add(new Camera { Order = -1 });
        foreach (var bad in new[] { 1e7f, 1e20f, -1e38f, 1e-40f, float.NaN, float.PositiveInfinity })
        {
            model.LocalScale = new Vector3(bad);
            tiles.Size = new Vector2(bad, 8);
            (eye.Near, eye.Far) = (-1, bad);
            engine.Frame(0.1);
        }
        // With the spoilt nodes out of the picture, a white pixel shows that the renderer still
        // draws properly after the bad frames.
        model.Active = tiles.Active = eye.Node.Active = false;
        Assert.Equal([White], See(Vector2.Zero));
    }

    public void Dispose()
    {
        engine.Dispose();
        GC.SuppressFinalize(this);
    }
}
