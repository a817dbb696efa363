namespace Varnlake;

/// <summary>Lets a thing swing, swell and squash on top of where it stands. At rest it does nothing.</summary>
public sealed class Springy : Component, ILateFrame
{
    /// <summary>Degrees; larger by this part; flatter by this part.</summary>
    public Spring Lean = new(3, .16f, Spring.StillAngle), Size = new(5, .3f), Squash = new(5.5f, .3f);

    /// <summary>It swings about this point, in its own units.</summary>
    Vector3 hook;

    public Pace Pace { get; set; }

    Vector3 place, scale;
    Quaternion turn;
    bool isHome = true;

    /// <param name="node">Gets one, unless it has.</param>
    /// <param name="hook">About which it swings, from its middle.</param>
    public static Springy On(Node node, Vector3 hook = default) => node.Get<Springy>() ?? node.Add(new Springy { hook = hook });

    /// <summary>As if nothing had ever happened to it.</summary>
    public void Rest()
    {
        Lean.Rest();
        Size.Rest();
        Squash.Rest();
        if (!isHome) GoHome();
    }

    public void LateFrame()
    {
        if (IsStill(Lean) && IsStill(Size) && IsStill(Squash))
        {
            if (!isHome) GoHome();
            return;
        }
        if (isHome) (place, scale, turn, isHome) = (Node.LocalPosition, Node.LocalScale, Node.LocalRotation, false);
        var seconds = Engine.Clock.Delta;
        Lean.Move(seconds);
        Size.Move(seconds);
        Squash.Move(seconds);
        var (lean, size) = (Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Lean.At * MathF.PI / 180), 1 + Size.At);
        Node.LocalRotation = turn * lean;
        Node.LocalScale = scale * new Vector3(size * (1 + Squash.At * .8f), size * (1 - Squash.At), size);
        Node.LocalPosition = place + (hook - Vector3.Transform(hook, lean)) * scale;
    }

    static bool IsStill(Spring spring) => spring.At == spring.Goal && spring.Speed == 0;

    void GoHome() => (Node.LocalPosition, Node.LocalScale, Node.LocalRotation, isHome) = (place, scale, turn, true);
}
