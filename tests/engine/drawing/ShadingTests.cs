namespace Awning.Tests;

public class ShadingTests : Pixels
{
    const int Size = 48, Columns = 20;

    /// <summary>The picture has whole steps of a color, so half a step is nothing. A formula that drifts a little shows as more.</summary>
    const float Rounding = 1f / 255;

    static readonly ModelVertex[] Materials =
    [
        new() { Red = 230, Green = 60, Blue = 40, Occlusion = 255, Shadow = 255 },
        new() { Red = 90, Green = 110, Blue = 100, Occlusion = 0, Shadow = 0, Gloss = 255, Warmth = 255 },
        new() { Red = 60, Green = 40, Blue = 50, Occlusion = 255, Shadow = 255, Gloss = 255 },
        new() { Red = 120, Green = 130, Blue = 150, Occlusion = 255, Shadow = 255, Metal = 255 },
        new() { Red = 160, Green = 120, Blue = 90, Occlusion = 60, Shadow = 90, Gloss = 180, Metal = 200 },
        new() { Red = 190, Green = 130, Blue = 110, Occlusion = 120, Shadow = 130, Gloss = 90, Warmth = 200 },
    ];

    /// <summary>The middle of both highlights, then evenly over all that a player can see of a ball.</summary>
    static readonly Vector3[] Normals =
        [new(-.236f, .335f, .912f), new(.500f, .147f, .853f), .. Enumerable.Range(0, 58).Select(i => OnBall(i, 58))];

    /// <summary>The formula is written twice: in C# for what the content builder draws, and for the graphics card.</summary>
    [Fact]
    public void Icons_and_the_models_of_a_level_stand_in_the_same_light()
    {
        var tiles = (
            from look in Enumerable.Range(0, Materials.Length)
            from normal in Enumerable.Range(0, Normals.Length)
            let row = (look * Normals.Length + normal) / Columns
            select (Look: Materials[look], Normal: Normals[normal], Place: new Vector3(50 + normal % Columns * 51, 100 + row * 100, 0))
        ).ToList();
        foreach (var (look, normal, place) in tiles)
            List.Add(new DrawCommand
            {
                Model = Tile(look, normal),
                Material = new Material("plain", ShaderNames.Skin),
                ModelToWorld = Matrix4x4.CreateScale(Size) * Matrix4x4.CreateTranslation(place),
                Camera = Flat,
            });
        var picture = Draw();
        foreach (var (look, normal, place) in tiles) Same(Expected(look, normal), At(picture, place.X, place.Y), Rounding);
    }

    static Vector3 OnBall(int index, int count)
    {
        const float GoldenAngle = 2.39996f;
        var z = 1 - (index + .5f) / count;
        var (sin, cos) = MathF.SinCos(index * GoldenAngle);
        return new Vector3(new Vector2(cos, sin) * MathF.Sqrt(1 - z * z), z);
    }

    /// <summary>A plate with one normal all over, whichever way it faces.</summary>
    static Mesh Tile(ModelVertex look, Vector3 normal)
    {
        var n = normal * 127;
        // The world's z leads away from the player.
        (look.NormalX, look.NormalY, look.NormalZ) = ((sbyte)n.X, (sbyte)n.Y, (sbyte)-n.Z);
        Vector3[] corners = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0.01f)];
        return new Mesh("tile", [.. corners.Select(c => look with { Position = c })], [0, 1, 2, 2, 3, 0]);
    }

    static Color Expected(ModelVertex look, Vector3 normal)
    {
        var root = new Vector3(look.Red, look.Green, look.Blue) / 255;
        // Among many things shadows are lighter, and that on purpose.
        var light = 1 - (1 - look.Shadow / 255f) * Shading.SoftShadowDepth / Shading.ShadowDepth;
        var surface = new Surface(
            root * root, look.Gloss / 255f, look.Warmth * 1.25f / 255, look.Metal / 255f, look.Occlusion / 255f, light);
        var n = normal * 127;
        var stored = Vector3.Normalize(new Vector3((sbyte)n.X, (sbyte)n.Y, (sbyte)n.Z));
        var linear = Shading.Shade(stored, Vector3.UnitZ, surface);
        static float Encoded(float c) => Math.Clamp(1.055f * MathF.Pow(c, 1 / 2.4f) - 0.055f, 0, 1);
        return new Color(Encoded(linear.X), Encoded(linear.Y), Encoded(linear.Z));
    }
}
