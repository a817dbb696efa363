/*
 * Runs two vertical gradients over a hand-made quad and reads the vertex colors back by height.
 * Letters builds a quad from y 0 to 100, Modify changes that mesh in place, and ColorAt returns
 * the first vertex found at a height. Colors are packed with red in the lowest byte and alpha in
 * the highest.
 */
namespace Varnlake.Tests.UI;

public sealed class TextGradientTests
{
    const uint Opaque = 0xFF000000;

    static readonly Box Letter = new(new Vector2(10, 0), new Vector2(20, 100));

    static UiMesh Letters(uint color = 0xFFFFFFFF)
    {
        var mesh = new UiMesh();
        mesh.AddQuad(Letter, new Box(Vector2.Zero, Vector2.One), color);
        return mesh;
    }

    static uint ColorAt(UiMesh mesh, float height)
    {
        foreach (var vertex in mesh.Vertices)
            if (MathF.Abs(vertex.Position.Y - height) < 0.01f) return vertex.Color;
        throw new ArgumentException($"nothing at {height}");
    }

    [Fact]
    public void Two_colors_meet_at_the_center()
    {
        var mesh = Letters();
        // The quad has no vertex halfway up, so a loose one is added there; half of 255 is cut to
        // 0x7F.
        mesh.Add(new UiVertex { Position = new Vector3(0, 50, 0) });
        var gradient = new TextVerticalGradientTwoColor();
        gradient.Modify(mesh);
        Assert.Equal(0xFFFFFFFF, ColorAt(mesh, 100));
        Assert.Equal(0xFF7F7F7F, ColorAt(mesh, 50));
        Assert.Equal(Opaque, ColorAt(mesh, 0));

        gradient.center = 1;
        gradient.Modify(mesh);
        // The first pass left the bottom black, so white here shows that Modify replaces colors
        // and does not multiply them.
        Assert.Equal(0xFFFFFFFF, ColorAt(mesh, 0));
    }

    [Fact]
    public void A_line_without_height_has_the_bottom_color()
    {
        var mesh = new UiMesh();
        // Top and bottom are both 7, so a share of the height would be zero divided by zero.
        mesh.Add(new UiVertex { Position = new Vector3(1, 7, 0) });
        new TextVerticalGradientTwoColor { bottomColor = new Color(1, 0, 0) }.Modify(mesh);
        Assert.Equal(Opaque | 0xFF, ColorAt(mesh, 7));
    }

    [Fact]
    public void Every_letter_gets_five_bands()
    {
        var mesh = Letters();
        var gradient = new TextVerticalGradientThreeColor { colorTop = Color.White, MultiplyTextColor = true };
        gradient.Modify(mesh);
        // Five bands of six vertices each, none shared between triangles.
        Assert.Equal((30, 30), (mesh.Count, mesh.Triangles.Length));
        Assert.Equal(0xFEFEFEFEu, ColorAt(mesh, 100));
        Assert.Equal(0xFFFFFFFF, ColorAt(mesh, 85));
        Assert.Equal(Opaque | 0xFF0000, ColorAt(mesh, 30));
        Assert.Equal(new Vector3(20, 85, 0), mesh.Vertices[2].Position);
        // The texture is cut at the same share as the height, so the letter keeps its shape.
        Assert.Equal(0.85f, mesh.Vertices[2].Uv0.Y, 3);

        mesh.Clear();
        gradient.Modify(mesh);
        Assert.Equal(0, mesh.Count);
    }
}
