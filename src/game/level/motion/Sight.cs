namespace Varnlake;

/// <summary>How players see the field: from a little above, yet upright. What moves along is a picture that need not be drawn again.</summary>
public static class Sight
{
    /// <summary>So much higher is seen what stands one unit further away.</summary>
    public const float Rise = .158f;

    static readonly Vector3 Line = Vector3.Normalize(new Vector3(0, -Rise, 1));

    /// <summary>A turn about the line of sight, in degrees against the clock.</summary>
    public static Quaternion Lean(float degrees) => Quaternion.CreateFromAxisAngle(Line, degrees * MathF.PI / 180);
}
