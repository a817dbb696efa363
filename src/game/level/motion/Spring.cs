namespace Varnlake;

/// <summary>
/// A damped spring: a value that swings to its goal. A push or a new goal in the middle of a swing just adds to it: nothing
/// jumps.
/// </summary>
/// <param name="swings">A second.</param>
/// <param name="damping">1 doesn't swing over; .3 swings on three times.</param>
/// <param name="still">So near to its goal nobody sees it move.</param>
public struct Spring(float swings, float damping, float still = 1e-4f)
{
    /// <summary>That of an angle in degrees.</summary>
    public const float StillAngle = .02f;

    /// <summary>Short enough for the stiffest of them.</summary>
    const float Step = 1 / 400f;

    readonly float stiffness = swings * MathF.Tau;

    public float At { get; set; }
    public float Speed { get; private set; }
    public float Goal { get; set; }

    public void Push(float speed) => Speed += speed;

    /// <summary>As if nothing had ever happened to it.</summary>
    public void Rest() => At = Speed = Goal = 0;

    public void Move(float seconds)
    {
        if (At == Goal && Speed == 0) return;
        var steps = (int)MathF.Ceiling(seconds / Step);
        for (var i = 0; i < steps; i++)
        {
            Speed += ((Goal - At) * stiffness - 2 * damping * Speed) * stiffness * seconds / steps;
            At += Speed * seconds / steps;
        }
        // At rest it really stands, so that the screen rests, too.
        if (MathF.Abs(At - Goal) < still && MathF.Abs(Speed) < still * 100) (At, Speed) = (Goal, 0);
    }
}
