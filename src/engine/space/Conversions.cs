namespace Awning;

/// <summary>Ways between the screen, the world and the space of a rectangle, whose origin is its pivot.</summary>
public static class Conversions
{
    /// <summary>
    /// Where a screen point lies in a rectangle's own space, also outside of it.
    /// False, and 0, when the view never meets its plane.
    /// </summary>
    public static bool TryLocal(this RectNode rect, Vector2 screenPoint, Lens lens, out Vector2 local) =>
        Meet(rect.WorldNow, lens.RayAt(screenPoint), out local);

    /// <summary>The same by its own canvas.</summary>
    public static Vector2 ToLocal(this RectNode rect, Vector2 screenPoint) =>
        rect.TryLocal(screenPoint, rect.OwnLens(), out var local) ? local : Vector2.Zero;

    /// <summary>A point of its own space on the screen, by its own canvas.</summary>
    public static Vector2 ToScreen(this RectNode rect, Vector2 local)
    {
        var at = rect.OwnLens().ToScreen(rect.ToWorld(new Vector3(local, 0)));
        return new Vector2(at.X, at.Y);
    }

    /// <summary>Upper left, lower left, upper right, lower right, in the world.</summary>
    public static Vector3[] Corners(this RectNode rect)
    {
        var box = rect.Box;
        return
        [
            rect.ToWorld(new Vector3(box.Min.X, box.Max.Y, 0)), rect.ToWorld(new Vector3(box.Min, 0)),
            rect.ToWorld(new Vector3(box.Max, 0)), rect.ToWorld(new Vector3(box.Max.X, box.Min.Y, 0)),
        ];
    }

    static Lens OwnLens(this Node node) =>
        node.GetAbove<Canvas>()?.Lens ?? throw new InvalidOperationException($"'{node.Name}' lies on no canvas.");

    /// <summary>
    /// Where a ray meets the plane of a node, in the node's own space. A flat scale such as (1, 1, 0) doesn't matter.
    /// </summary>
    internal static bool Meet(in Matrix4x4 toWorld, Ray ray, out Vector2 local)
    {
        var right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        var normal = Vector3.Cross(right, up);
        var area = normal.LengthSquared();
        var slope = Vector3.Dot(normal, ray.Direction);
        local = Vector2.Zero;
        if (area < 1e-20f || slope * slope < 1e-12f * area) return false;
        var distance = Vector3.Dot(normal, toWorld.Translation - ray.From) / slope;
        if (distance < 0) return false;
        var at = ray.At(distance) - toWorld.Translation;
        local = new Vector2(Vector3.Dot(Vector3.Cross(at, up), normal), Vector3.Dot(Vector3.Cross(right, at), normal)) / area;
        return true;
    }
}
