namespace Awning;

/// <summary>
/// How much room a model's picture takes, in pixels: the model itself, and around it what its shadow or outline needs.
/// </summary>
readonly struct ModelFrame
{
    /// <summary>Of an atlas. Whatever is higher is drawn smaller, and measured again for that.</summary>
    const int Highest = 2048;

    /// <summary>The model alone.</summary>
    public int Width { get; private init; }
    public int Height { get; private init; }

    /// <summary>From the model's lower left corner to its origin.</summary>
    public Vector2 Origin { get; private init; }

    /// <summary>How far the edge of the shadow fades, and how far to the right and down the shadow falls.</summary>
    public float Reach { get; private init; }
    public Vector2 Fall => new Vector2(0.6f, -0.65f) * Reach;

    /// <summary>The spot where it touches the ground: middle and half size.</summary>
    public Vector4 Foot { get; private init; }

    /// <summary>From the picture's corner to the model's, and what lies beyond the model's upper right corner.</summary>
    public Vector2 Before { get; private init; }
    public Vector2 After { get; private init; }

    /// <summary>Rows of the model that are empty, as in an open frame; none when both are 0.</summary>
    public (int From, int To) Gap { get; private init; }

    public int FullWidth => (int)(Before.X + After.X) + Width;
    public int FullHeight => (int)(Before.Y + After.Y) + Height;

    public static ModelFrame Around(Mesh mesh, in Pose pose, bool stands, bool hasOutline)
    {
        var all = Measure(mesh, pose, float.MaxValue);
        var origin = new Vector2(MathF.Ceiling(-all.Min.X) + 1, MathF.Ceiling(-all.Min.Y) + 1);
        var depth = (mesh.Max.Z - mesh.Min.Z) * pose.Up.Length();
        var reach = MathF.Max(depth * 0.12f, all.Width * 0.03f);
        var isUpright = pose.Up.Y > 0.8f * pose.Up.Length();
        var foot = stands && isUpright ? FootOf(mesh, pose, depth) : new Vector4(0, 0, 1e-3f, 1e-3f);
        var (width, height) = ((int)MathF.Ceiling(all.Max.X + origin.X) + 1, (int)MathF.Ceiling(all.Max.Y + origin.Y) + 1);
        foot += new Vector4(origin.X + reach * 0.3f, origin.Y, 0, 0);
        var edge = hasOutline ? OutlineWidth(pose) + 2 : 1;
        return new ModelFrame
        {
            Width = width,
            Height = height,
            Origin = origin,
            Reach = reach,
            Foot = foot,
            Before = Up(MathF.Max(edge + 0.4f * reach, foot.Z - foot.X), MathF.Max(edge + 1.65f * reach, foot.W - foot.Y)),
            After = Up(MathF.Max(edge + 1.6f * reach, foot.X + foot.Z - width), edge + 0.35f * reach),
            Gap = height <= Highest ? FindGap(mesh, pose, origin.Y, height) : default,
        };
    }

    /// <summary>The box of everything that lies no higher than this.</summary>
    static Box Measure(Mesh mesh, in Pose pose, float highest)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref readonly var vertex in mesh.Vertices)
        {
            if (vertex.Position.Y > highest) continue;
            var at = pose.Offset(vertex.Position);
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        return new Box(low, high);
    }

    static Vector4 FootOf(Mesh mesh, in Pose pose, float depth)
    {
        var foot = Measure(mesh, pose, mesh.Min.Y + (mesh.Max.Y - mesh.Min.Y) * 0.2f);
        return new Vector4(foot.Center.X, depth * 0.03f, foot.Width * 0.66f, depth * 0.16f);
    }

    /// <summary>The largest stretch of rows without any triangle, if it is worth leaving out.</summary>
    static (int, int) FindGap(Mesh mesh, in Pose pose, float origin, int height)
    {
        Span<bool> used = stackalloc bool[height + 1];
        var triangles = mesh.Triangles;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            float low = height, high = 0;
            for (var corner = i; corner < i + 3; corner++)
            {
                var y = Vector3.Dot(pose.Up, mesh.Vertices[triangles[corner]].Position) + origin;
                (low, high) = (MathF.Min(low, y), MathF.Max(high, y));
            }
            used[Math.Max(0, (int)low)..Math.Min(height, (int)high + 1)].Fill(true);
        }
        var (best, from) = ((From: 0, To: 0), 0);
        for (var y = 0; y <= height; y++)
        {
            if (!used[y] && y < height) continue;
            if (y - from > best.To - best.From) best = (from, y);
            from = y + 1;
        }
        return best.To - best.From > height / 6 ? best : default;
    }

    public static float OutlineWidth(in Pose pose) => 0.022f * pose.Up.Length();

    static Vector2 Up(float x, float y) => new(MathF.Ceiling(x), MathF.Ceiling(y));
}
