/*
 * Checks the geometry of canvases: how a root canvas derives its size from the screen, how points
 * convert between world, screen and rectangle, and that a nested canvas keeps its own size. A
 * hundred canvas units make one world unit, and the canvas is centred on the origin, which
 * explains the divisions by 100 and 200.
 */
namespace Awning.Tests;

public class CanvasTests : Headless
{
    /// <summary>
    /// The canvas is the screen divided by a scale blended from both sides, with a match of 0 for
    /// width and 1 for height. In the third case 2048 / 1280 = 1.6 gives 960 by 1280. In the last
    /// the ratios are 4 and 1, and their geometric mean of 2 gives 2000 by 500; a plain average of
    /// 2.5 would give 1600 by 400.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1080, 1920, 0, 1080, 1920)]
    [InlineData(1080, 1920, 1080, 2340, 0, 1080, 2340)]
    [InlineData(720, 1280, 1536, 2048, 1, 960, 1280)]
    [InlineData(1000, 1000, 4000, 1000, 0.5, 2000, 500)]
    public void A_root_canvas_fits_the_screen(
        float refWidth, float refHeight, float width, float height, float match, float canvasWidth, float canvasHeight)
    {
        var canvas = Canvas.ForScreen();
        canvas.Reference = new Vector2(refWidth, refHeight);
        canvas.Match = match;
        // Set after the canvas is made, so the canvas has to follow a change of the screen.
        Engine.Screen.Size = new Vector2(width, height);
        Assert.Equal(canvasWidth, canvas.Rect.Width, 2);
        Assert.Equal(canvasHeight, canvas.Rect.Height, 2);
        Assert.Equal(canvasHeight / 200, canvas.Camera!.HalfHeight, 4);
        Assert.Equal(Vector3.Zero, canvas.Node.Position);
        var corner = new RectNode("corner", canvas.Node) { AnchorMin = Vector2.One, AnchorMax = Vector2.One };
        Assert.True(Vector3.Distance(new Vector3(canvasWidth, canvasHeight, 0) / 200, corner.Position) < 1e-4f);
        Assert.Equal(new Vector2(width, height), Vector2.Round(corner.ToScreen(Vector2.Zero)));
    }

    [Fact]
    public void World_screen_and_rectangle_convert_both_ways()
    {
        var eye = new Node("eye") { LocalPosition = new Vector3(1, 2, -10), LocalAngles = new Vector3(9, 0, 0) };
        var field = eye.Add(new Camera { Angle = 40 });
        var world = new Vector3(2, 1, 3);
        var onScreen = field.ToScreen(world);
        // The third screen coordinate is the depth along the view direction, not the distance from
        // the eye; ToWorld needs it to find the way back.
        Assert.Equal(Vector3.Dot(world - eye.Position, eye.Forward), onScreen.Z, 3);
        Assert.True(Vector3.Distance(world, field.ToWorld(onScreen)) < 1e-3f);
        var ray = field.RayAt(new Vector2(onScreen.X, onScreen.Y));
        Assert.True(Vector3.Distance(world, ray.At(Vector3.Distance(eye.Position, world))) < 1e-3f);
        var middle = field.ToScreen(eye.ToWorld(new Vector3(0, 0, 5)));
        Assert.Equal(new Vector2(540, 960), Vector2.Round(new Vector2(middle.X, middle.Y)));

        var canvas = Canvas.ForScreen();
        var rect = new RectNode("rect", canvas.Node)
        {
            Size = new Vector2(100, 50),
            Pivot = new Vector2(0, 1),
            Anchored = new Vector2(40, 30),
            LocalAngles = new Vector3(0, 0, 90),
        };
        // The pivot lies at 580, 990 on the screen. The rectangle is turned by 90 degrees, so 500
        // pixels upwards are 500 along its own x axis. Points outside the rectangle convert as
        // well.
        Assert.True(rect.TryLocal(new Vector2(540 + 40, 960 + 30 + 500), canvas.Lens, out var local));
        Assert.Equal(new Vector2(500, 0), Vector2.Round(local));
        Assert.Equal(new Vector2(580, 1490), Vector2.Round(rect.ToScreen(local)));
        // The order is upper left, lower left, upper right, lower right in the rectangle's own
        // view; the quarter turn makes its width of 100 run upwards and its height of 50 sideways.
        Assert.Equal(
            [new Vector3(0.4f, 0.3f, 0), new Vector3(0.9f, 0.3f, 0), new Vector3(0.4f, 1.3f, 0), new Vector3(0.9f, 1.3f, 0)],
            rect.Corners().Select(c => Vector3.Round(c * 1000) / 1000));
        // Seen edge on, the plane runs along the line of sight and has no single point there, so
        // the conversion fails and leaves zero.
        rect.LocalAngles = new Vector3(0, 90, 0);
        Assert.False(rect.TryLocal(new Vector2(540, 960), canvas.Lens, out local));
        Assert.Equal(Vector2.Zero, local);
    }

    [Fact]
    public void A_canvas_on_its_way_to_its_place_keeps_its_size()
    {
        var screen = Canvas.ForScreen().Node;
        var template = Template.Make("burst", () => new RectNode { Size = new Vector2(680, 400), With = { new Canvas() } });
        // Until SetParent the canvas has no parent, like a root canvas that would take its size
        // from the screen; the size from the template must survive that moment.
        var burst = (RectNode)template.Instantiate();
        burst.SetParent(screen);
        Assert.Equal((new Vector2(680, 400), Vector3.One), (burst.Size, burst.LocalScale));
    }
}
