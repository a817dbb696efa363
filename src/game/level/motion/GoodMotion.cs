namespace Varnlake;

/// <summary>
/// How a good moves. The rules say at once where it belongs; this brings it there. Its place is a glide that runs out, its lean,
/// squash and size are springs on top, so whatever happens in the middle of a motion goes on from there. All of it moves the
/// picture in its own plane, which needs no new drawing of the model.
/// </summary>
public sealed class GoodMotion : Component, ILateFrame
{
    static readonly Quaternion ToPlayer = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);

    /// <summary>Degrees; flatter by this part; larger by this part; how far it hops.</summary>
    public Spring Lean, Squash, Size, Hop;

    /// <summary>A pose on top of all that, for tweens: width and height, place, and lean in degrees.</summary>
    public Vector2 Stretch = Vector2.One;
    public Vector3 Shift;
    public float Turn;

    /// <summary>From 0 to its full size, and that.</summary>
    public float Grown = 1, Whole = 1;

    Glide glide;
    Vector3 rest;

    /// <summary>From 1, where it hangs by its middle, to 0, where it stands on its foot.</summary>
    float hang;
    BoxCollider? body;

    public BoxCollider Body => body ??= Node.Get<BoxCollider>()!;

    /// <summary>While it is in the player's hand.</summary>
    public Carried? Hand { get; private set; }

    /// <summary>Game time at which it stands where it belongs.</summary>
    public double Arrival { get; set; }

    // ---- where it belongs

    /// <summary>Stands there at once.</summary>
    /// <param name="offset">From the cell, for wide goods.</param>
    public void Stand(Node cell, Vector3 offset)
    {
        Calm();
        (Hand, rest, Lean, Squash, Size, Hop) = (null, offset, new(3.2f, .32f, Spring.StillAngle), new(5.5f, .36f), new(5, .62f), new(4, .45f));
        Arrival = Engine.Clock.Time;
        Node.SetParent(cell);
        Pose(0);
    }

    /// <summary>Goes into the player's hand.</summary>
    /// <param name="middle">Where its middle is in the world.</param>
    public void Take(Node hand, Vector3 middle)
    {
        const float AtOnce = .04f, Larger = .10f;
        Calm();
        Node.SetParent(hand);
        (Hand, hang) = (new Carried(middle), 1);
        // Seen in the very frame of the press.
        (Size.At, Size.Goal) = (MathF.Max(Size.At, AtOnce), Larger);
        Size.Push(2.2f);
        Squash.Push(-2.4f);
        Pose(0);
    }

    /// <summary>Hangs it into a cell and lets it glide there from where it is.</summary>
    public void GlideTo(Node cell, Vector3 offset, Glide how)
    {
        var foot = Hand == null ? Node.Position : Hand.Middle - new Vector3(0, Body.Bounds.Size.Y / 2, 0);
        Calm();
        // It may not have been seen yet.
        Node.Active = true;
        (Hand, rest, Size.Goal, Lean.Goal) = (null, offset, 0, 0);
        Node.SetParent(cell);
        var now = Engine.Clock.Time;
        (glide, Arrival) = (how with { From = cell.ToLocal(foot) - offset, Since = now }, now + how.Length);
        Pose(0);
    }

    /// <summary>Begins a motion later, unless the good has gone elsewhere by then.</summary>
    /// <param name="delay">Seconds until then.</param>
    /// <param name="seconds">That it will take.</param>
    /// <param name="call">Begins it.</param>
    public void Later(double delay, double seconds, Action call)
    {
        Node.StopTweens();
        Arrival = Engine.Clock.Time + delay + seconds;
        Node.After(delay, call);
    }

    /// <param name="seconds">Until it has its size.</param>
    /// <param name="from">Part of it.</param>
    public void Grow(double seconds, float from = 0)
    {
        Grown = from;
        this.Animate(static m => m.Grown, static (m, value) => m.Grown = value, 1, seconds).Then(() => Squash.Push(-3));
    }

    /// <summary>See <see cref="Stretch"/>, <see cref="Shift"/> and <see cref="Turn"/>.</summary>
    public void PoseTo(Vector2 stretch, Vector3 shift, float turn, double seconds)
    {
        var (from, at, turned) = (Stretch, Shift, Turn);
        this.Animate(static _ => 0, (m, part) => (m.Stretch, m.Shift, m.Turn) = (
            Vector2.Lerp(from, stretch, part), Vector3.Lerp(at, shift, part), float.Lerp(turned, turn, part)), 1, seconds);
    }

    /// <summary>Nothing that was still to come, and no pose.</summary>
    void Calm()
    {
        this.StopTweens();
        Node.StopTweens();
        (Stretch, Shift, Turn, Grown, glide) = (Vector2.One, Vector3.Zero, 0, 1, default);
    }

    // ---- each frame

    public void LateFrame() => Pose(Engine.Clock.Delta);

    void Pose(float seconds)
    {
        if (Hand != null) Lean.Goal = Hand.Follow(seconds);
        Lean.Move(seconds);
        Squash.Move(seconds);
        Size.Move(seconds);
        Hop.Move(seconds);
        hang = Hand != null ? 1 : MathF.Max(0, hang - seconds / .1f);
        var (size, lean) = ((1 + Size.At) * Grown * Whole, Sight.Lean(Lean.At + Turn));
        // Depth goes with height, and it leans about the line of sight: so its picture still fits.
        var tall = size * Stretch.Y * (1 - Squash.At);
        var scale = new Vector3(size * Stretch.X * (1 + Squash.At * .8f), tall, tall);
        var middle = new Vector3(0, Body.Size.Y / 2 * scale.Y * hang, 0);
        var foot = Place(middle) + middle - Vector3.Transform(middle, lean)
            + Shift + new Vector3(0, MathF.Max(0, Hop.At) - Sight.Rise * Shift.Z, 0);
        (Node.LocalPosition, Node.LocalRotation, Node.LocalScale) = (foot, lean * ToPlayer, scale);
    }

    Vector3 Place(Vector3 middle)
    {
        if (Hand != null) return Node.Parent!.ToLocal(Hand.Middle) - middle;
        return rest + glide.At(Engine.Clock.Time);
    }
}
