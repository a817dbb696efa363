namespace Awning;

/// <summary>A bounding box in the world, along its axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Size => Max - Min;
    public Vector3 Center => (Min + Max) / 2;
}

/// <summary>
/// The box by which a model is touched. It turns, moves and scales with its node; a ray cast sees each change at once.
/// </summary>
public sealed class BoxCollider : Component
{
    [Saved] Vector3 center;
    [Saved] Vector3 size = Vector3.One;

    /// <summary>In the node's own space.</summary>
    public Vector3 Center { get => center; set { Alive(); center = value; } }
    public Vector3 Size { get => size; set { Alive(); size = value; } }

    /// <summary>The smallest upright box around it in the world.</summary>
    public Bounds Bounds
    {
        get
        {
            var toWorld = Node.ToWorldMatrix;
            var middle = Vector3.Transform(center, toWorld);
            var half = (Vector3.Abs(new Vector3(toWorld.M11, toWorld.M12, toWorld.M13)) * MathF.Abs(size.X)
                + Vector3.Abs(new Vector3(toWorld.M21, toWorld.M22, toWorld.M23)) * MathF.Abs(size.Y)
                + Vector3.Abs(new Vector3(toWorld.M31, toWorld.M32, toWorld.M33)) * MathF.Abs(size.Z)) / 2;
            return new Bounds(middle - half, middle + half);
        }
    }

    protected override void OnEnabled() => Engine.Space.Add(this);
    protected override void OnDisabled() => Engine.Space.Remove(this);

    /// <summary>Where a ray enters the box. One that begins inside doesn't; a box scaled to nothing is never hit.</summary>
    internal bool Meets(Ray ray, out float distance)
    {
        distance = 0;
        if (!Matrix4x4.Invert(Node.ToWorldMatrix, out var toLocal)) return false;
        // In the node's space the box is upright. The direction keeps its scale there, so distances stay those of the world.
        var from = Vector3.Transform(ray.From, toLocal) - center;
        var way = Vector3.TransformNormal(ray.Direction, toLocal);
        var half = Vector3.Abs(size) / 2;
        float enter = 0, leave = float.MaxValue;
        for (var axis = 0; axis < 3; axis++)
        {
            if (way[axis] == 0)
            {
                if (MathF.Abs(from[axis]) > half[axis]) return false;
                continue;
            }
            var near = (-half[axis] - from[axis]) / way[axis];
            var far = (half[axis] - from[axis]) / way[axis];
            enter = MathF.Max(enter, MathF.Min(near, far));
            leave = MathF.Min(leave, MathF.Max(near, far));
        }
        distance = enter;
        return enter > 0 && enter <= leave;
    }
}
