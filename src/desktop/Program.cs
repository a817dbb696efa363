namespace Varnlake.Desktop;

static class Program
{
    static void Main()
    {
        using var window = new SdlWindow(new WindowSetup("Varnlake", 540, 960));
        using var engine = new Engine(new EngineSetup { Time = new SystemTime(), Window = window, Renderer = new GlRenderer(window) });
        var canvas = Canvas.ForScreen();
        var tile = new RectNode("Tile", canvas.Node) { Size = new Vector2(540, 190) };
        tile.Add(new Image { Color = Color.Parse("#5FD045") });
        tile.ScaleTo(1.2f, 0.6).Endless(backAndForth: true);
        engine.Run();
    }
}
