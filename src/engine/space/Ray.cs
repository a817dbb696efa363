namespace Awning;

/// <summary>A half line through the scene, as a camera sends it through a point of the screen.</summary>
public readonly record struct Ray
{
    public Ray(Vector3 from, Vector3 direction) => (From, Direction) = (from, Vector3.Normalize(direction));

    public Vector3 From { get; }

    /// <summary>Of length 1, so that distances along the ray are world units.</summary>
    public Vector3 Direction { get; }

    public Vector3 At(float distance) => From + Direction * distance;

    /// <summary>Distance to an endless plane. False, and 0, when the plane is parallel or lies behind.</summary>
    public bool Meets(Plane plane, out float distance)
    {
        var slope = Plane.DotNormal(plane, Direction);
        distance = MathF.Abs(slope) < 1e-7f ? -1 : -Plane.DotCoordinate(plane, From) / slope;
        if (distance >= 0) return true;
        distance = 0;
        return false;
    }
}

/// <summary>Endless planes, made from what the game knows about them.</summary>
public static class Planes
{
    public static Plane Through(Vector3 point, Vector3 normal)
    {
        normal = Vector3.Normalize(normal);
        return new Plane(normal, -Vector3.Dot(normal, point));
    }
}
