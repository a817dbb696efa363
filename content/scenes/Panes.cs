namespace Varnlake.Content;

/// <summary>Flat pieces of the shop room, to lay pictures on. Their origin is their middle.</summary>
static class Panes
{
    /// <summary>Stands before the player.</summary>
    public static Mesh Upright(string name, float width, float height) =>
        Make(name, new Vector3(width / 2, 0, 0), new Vector3(0, height / 2, 0));

    /// <summary>Lies in its own x-z plane; z is the picture's height.</summary>
    public static Mesh Lying(string name, float width, float depth) =>
        Make(name, new Vector3(width / 2, 0, 0), new Vector3(0, 0, depth / 2));

    static Mesh Make(string name, Vector3 right, Vector3 up)
    {
        var white = new ModelVertex { NormalZ = -127, Red = 255, Green = 255, Blue = 255, Occlusion = 255, Shadow = 255 };
        ReadOnlySpan<Vector3> corners = [-right - up, up - right, up + right, right - up];
        var vertices = new ModelVertex[corners.Length];
        for (var i = 0; i < vertices.Length; i++) vertices[i] = white with { Position = corners[i] };
        return new Mesh(name, vertices, [0, 1, 2, 2, 3, 0]);
    }
}
