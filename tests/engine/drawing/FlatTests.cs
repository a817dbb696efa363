namespace Awning.Tests;

public class FlatTests : Pixels
{
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    [Fact]
    public void Pictures_lie_in_order_and_blend_by_their_alpha()
    {
        var half = new Texture("half", 2, 1, [0, 0, 255, 255, 0, 255, 0, 0]) { Smooth = false };
        Quad(Box.At(100, 100, 400, 400), Red);
        Quad(Box.At(200, 200, 400, 400), Green.WithAlpha(0.5f));
        Quad(Box.At(600, 100, 400, 400), Color.White, new DrawCommand { Texture = half });
        var picture = Draw();

        Same(Red, At(picture, 150, 150));
        Same(new Color(0.5f, 0.5f, 0), At(picture, 300, 300));
        Same(Blue, At(picture, 700, 300));
        Same(Renderer.Backdrop, At(picture, 900, 300));
    }
}
