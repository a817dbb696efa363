namespace Awning.Tests;

public class ModelTests : Pixels
{
    /// <summary>A cube of one colour with its front face towards the viewer, one unit wide.</summary>
    static Mesh Cube(string name, byte red, byte green, byte blue)
    {
        List<ModelVertex> vertices = [];
        List<int> triangles = [];
        foreach (var face in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
        {
            var side = new Vector3(face.Y, face.Z, face.X);
            var other = Vector3.Cross(face, side);
            var first = vertices.Count;
            foreach (var (a, b) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
            {
                vertices.Add(new ModelVertex
                {
                    Position = (face + side * a + other * b) / 2,
                    NormalX = (sbyte)(face.X * 127),
                    NormalY = (sbyte)(face.Y * 127),
                    NormalZ = (sbyte)(face.Z * 127),
                    Red = red,
                    Green = green,
                    Blue = blue,
                    Occlusion = 255,
                    Shadow = 255,
                });
            }
            foreach (var corner in (ReadOnlySpan<int>)[0, 1, 2, 2, 3, 0]) triangles.Add(first + corner);
        }
        return new Mesh(name, [.. vertices], [.. triangles]);
    }

    DrawCommand Model(Mesh mesh, float x, float y, float size, float depth = 0) => new()
    {
        Model = mesh,
        ModelToWorld = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(x, y, 0),
        Camera = Flat,
        DepthGroup = 1,
        Depth = depth,
    };

    [Fact]
    public void A_lit_model_shows_its_colour_and_the_nearer_one_covers_the_farther()
    {
        List.Add(Model(Cube("near", 220, 30, 30), 500, 900, 300, depth: 1));
        List.Add(Model(Cube("far", 30, 30, 220), 600, 900, 300, depth: 2));
        var picture = Draw();

        var (near, far) = (At(picture, 500, 900), At(picture, 700, 900));
        Assert.True(near.R > 0.6f && near.B < 0.3f, $"Saw {near.Hex}.");
        Assert.True(far.B > 0.6f && far.R < 0.3f, $"Saw {far.Hex}.");
        Same(Renderer.Backdrop, At(picture, 200, 900));
    }
}
