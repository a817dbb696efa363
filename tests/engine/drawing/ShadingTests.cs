namespace Awning.Tests;

public class ShadingTests : Pixels
{
    const int Size = 150;

    static readonly Vector3[] Normals =
    [
        new(0, 0, 1), new(-0.4f, 0.6f, 0.69f), new(0.7f, 0.1f, 0.7f), new(0, -0.8f, 0.6f), new(-0.9f, -0.2f, 0.38f), new(0.3f, 0.95f, 0.1f),
    ];

    static readonly ModelVertex[] Materials =
    [
        new() { Red = 230, Green = 60, Blue = 40, Occlusion = 255, Shadow = 255 },
        new() { Red = 200, Green = 180, Blue = 40, Occlusion = 120, Shadow = 255, Gloss = 255 },
        new() { Red = 160, Green = 170, Blue = 190, Occlusion = 255, Shadow = 255, Gloss = 180, Metal = 255 },
        new() { Red = 240, Green = 170, Blue = 140, Occlusion = 200, Shadow = 255, Warmth = 200 },
    ];

    [Fact]
    public void Icons_and_the_models_of_a_level_stand_in_the_same_light()
    {
        for (var y = 0; y < Materials.Length; y++)
            for (var x = 0; x < Normals.Length; x++)
                List.Add(new DrawCommand
                {
                    Model = Tile(Materials[y], Normals[x]),
                    Material = new Material("plain", ShaderNames.Skin),
                    ModelToWorld = Matrix4x4.CreateScale(Size) * Matrix4x4.CreateTranslation(PlaceOf(x, y)),
                    Camera = Flat,
                });
        var picture = Draw();
        for (var y = 0; y < Materials.Length; y++)
            for (var x = 0; x < Normals.Length; x++)
                Same(Expected(Materials[y], Normals[x]), At(picture, PlaceOf(x, y).X, PlaceOf(x, y).Y));
    }

    static Vector3 PlaceOf(int x, int y) => new(100 + x * 175, 400 + y * 300, 0);

    /// <summary>A plate with one normal all over, whichever way it faces.</summary>
    static Mesh Tile(ModelVertex look, Vector3 normal)
    {
        var n = Vector3.Normalize(normal) * 127;
        // The world's z leads away from the player.
        (look.NormalX, look.NormalY, look.NormalZ) = ((sbyte)n.X, (sbyte)n.Y, (sbyte)-n.Z);
        Vector3[] corners = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0.01f)];
        return new Mesh("tile", [.. corners.Select(c => look with { Position = c })], [0, 1, 2, 2, 3, 0]);
    }

    static Color Expected(ModelVertex look, Vector3 normal)
    {
        var root = new Vector3(look.Red, look.Green, look.Blue) / 255;
        var surface = new Surface(root * root, look.Gloss / 255f, look.Warmth * 1.25f / 255, look.Metal / 255f, look.Occlusion / 255f, 1);
        var linear = Shading.Shade(Vector3.Normalize(normal), Vector3.UnitZ, surface);
        static float Encoded(float c) => Math.Clamp(1.055f * MathF.Pow(c, 1 / 2.4f) - 0.055f, 0, 1);
        return new Color(Encoded(linear.X), Encoded(linear.Y), Encoded(linear.Z));
    }
}
