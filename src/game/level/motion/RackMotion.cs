namespace Varnlake;

/// <summary>How a rack gives when something happens to it. Its goods ride along.</summary>
public sealed class RackMotion : Component, ILateFrame
{
    const double Reaction = .3;

    /// <summary>Down by so many units; flatter by this part; larger while it waits for what is carried over it.</summary>
    public Spring Dip, Squash, Swell;

    /// <summary>Sideways: no.</summary>
    public Spring Shake;

    /// <summary>Its place among the racks. Whatever moves a rack for long moves this.</summary>
    public Vector3 Home;

    /// <summary>Where it was before it dropped, and when it did.</summary>
    Vector3 left;
    double droppedAt = double.MinValue;

    /// <summary>Its size and turn at rest.</summary>
    public Vector3 Size = Vector3.One;
    public Quaternion Facing = Quaternion.Identity;

    /// <summary>From 0 to that size.</summary>
    public float Grown = 1;

    /// <summary>Degrees, about its middle; and those of a motion that goes on for long.</summary>
    public Spring Lean;
    public float Turn;

    /// <summary>It is about to be elsewhere all of a sudden.</summary>
    public void Drop() => (left, droppedAt) = (Home, Engine.Clock.Time);

    /// <summary>Its place as the player knows it: a hand on its way can't follow a rack that has just dropped.</summary>
    public Vector3 KnownHome => Engine.Clock.Time - droppedAt < Reaction ? left : Home;

    public void LateFrame()
    {
        var seconds = Engine.Clock.Delta;
        Dip.Move(seconds);
        Squash.Move(seconds);
        Swell.Move(seconds);
        Shake.Move(seconds);
        Lean.Move(seconds);
        Stand();
    }

    /// <summary>At its place, as if nothing had ever happened to it.</summary>
    public void Rest()
    {
        (Dip, Squash, Swell, Shake) = (new(4.5f, .38f), new(4.5f, .38f), new(5, .5f), new(7, .16f));
        (Lean, Turn) = (new(3.5f, .25f, Spring.StillAngle), 0);
        Stand();
    }

    void Stand()
    {
        const float Forward = 4;
        Node.LocalPosition = Home + new Vector3(Shake.At, -Dip.At, -Swell.At * Forward);
        Node.LocalScale = Size * Grown * new Vector3(1 + Swell.At + Squash.At * .6f, 1 + Swell.At - Squash.At, 1 + Swell.At - Squash.At);
        Node.LocalRotation = Lean.At + Turn == 0 ? Facing : Sight.Lean(Lean.At + Turn) * Facing;
    }
}
