namespace Varnlake.Desktop;

/// <summary>A toy for the start-up picture: rings on a peg, the largest below, a ball on top.</summary>
static class RingTower
{
    static readonly string[] Colors = ["#E83B46", "#FF8A2B", "#FFC928", "#3FBF4C", "#2F8DF0"];

    public static Mesh Build()
    {
        List<ModelVertex> vertices = [];
        List<int> triangles = [];
        var height = 0f;
        for (var i = 0; i < Colors.Length; i++)
        {
            var (outer, thick) = (0.17f - 0.021f * i, 0.05f - 0.003f * i);
            Turn(vertices, triangles, outer - thick, thick, height + thick, Colors[i]);
            height += thick * 1.72f;
        }
        Turn(vertices, triangles, 0, 0.052f, height + 0.04f, "#8E4BE0");
        return new Mesh("ring tower", [.. vertices], [.. triangles]);
    }

    /// <summary>A ring around the y axis; without a middle it is a ball.</summary>
    static void Turn(List<ModelVertex> vertices, List<int> triangles, float middle, float thick, float height, string color)
    {
        const int Around = 56, Across = 24;
        var first = vertices.Count;
        for (var i = 0; i <= Around; i++)
        {
            for (var j = 0; j <= Across; j++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
                var (up, outwards) = MathF.SinCos(middle > 0 ? j * MathF.Tau / Across : (j / (float)Across - 0.5f) * MathF.PI);
                var normal = new Vector3(cos * outwards, up, sin * outwards);
                vertices.Add(Vertex(new Vector3(cos * middle, height, sin * middle) + normal * thick, normal, Color.Parse(color)));
                if (i == Around || j == Across) continue;
                var at = first + i * (Across + 1) + j;
                triangles.AddRange([at, at + 1, at + Across + 1, at + 1, at + Across + 2, at + Across + 1]);
            }
        }
    }

    static ModelVertex Vertex(Vector3 at, Vector3 normal, Color color) => new()
    {
        Position = at,
        NormalX = (sbyte)(normal.X * 127),
        NormalY = (sbyte)(normal.Y * 127),
        NormalZ = (sbyte)(normal.Z * 127),
        // The root of the linear colour.
        Red = (byte)(MathF.Pow(color.R, 1.1f) * 255),
        Green = (byte)(MathF.Pow(color.G, 1.1f) * 255),
        Blue = (byte)(MathF.Pow(color.B, 1.1f) * 255),
        Gloss = 190,
        Occlusion = (byte)(150 + 105 * Math.Clamp(0.7f + normal.Y * 0.6f, 0, 1)),
        Shadow = (byte)(110 + 145 * Math.Clamp(0.9f + normal.Y, 0, 1)),
        Warmth = 120,
    };
}
