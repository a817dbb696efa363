namespace Awning;

/// <summary>
/// Looks into the scene along its node's z axis: in perspective, or flat (orthographic) for the interface.
/// Cameras draw over each other by <see cref="Order"/>, the field first and the interface over it.
/// </summary>
public sealed class Camera : Component
{
    [Saved] bool isFlat;
    [Saved] float angle = 60, halfHeight = 5, near = 0.3f, far = 1000, rise;
    [Saved] int layers = -1, order;
    [Saved] Color? background;

    /// <summary>Without perspective: <see cref="HalfHeight"/> counts, not <see cref="Angle"/>.</summary>
    public bool IsFlat { get => isFlat; set { isFlat = value; Changed(); } }

    /// <summary>From the lower to the upper edge of the view, in degrees.</summary>
    public float Angle { get => angle; set { angle = value; Changed(); } }

    /// <summary>From the middle to the upper edge, in world units.</summary>
    public float HalfHeight { get => halfHeight; set { halfHeight = value; Changed(); } }
    public float Near { get => near; set { near = value; Changed(); } }
    public float Far { get => far; set { far = value; Changed(); } }

    /// <summary>
    /// Shows what stands one unit behind something else so many units above it, as if seen from higher up. Upright lines stay
    /// upright, and all that lies as deep as the origin of the world stays where it is.
    /// </summary>
    public float Rise { get => rise; set { rise = value; Changed(); } }

    /// <summary>Bit n shows the models and effects on layer n. What lies on a canvas is drawn whatever its layer.</summary>
    public int Layers { get => layers; set { layers = value; Resorted(); } }
    public int Order { get => order; set { order = value; Resorted(); } }

    /// <summary>Clears the screen with it; none draws over what is there.</summary>
    public Color? Background { get => background; set { background = value; Changed(); } }

    public Lens Lens
    {
        get
        {
            var screen = Engine.Screen.Size;
            var height = isFlat ? halfHeight : MathF.Tan(angle * MathF.PI / 360);
            var half = new Vector2(height * screen.X / screen.Y, height);
            return new Lens(Node.Position, Node.Rotation, half, isFlat, screen) { Rise = rise };
        }
    }

    public Ray RayAt(Vector2 screenPoint) => Lens.RayAt(screenPoint);
    public Vector3 ToScreen(Vector3 world) => Lens.ToScreen(world);
    public Vector3 ToWorld(Vector3 screenPoint) => Lens.ToWorld(screenPoint);

    internal bool Shows(int layer) => (layers >> layer & 1) != 0;

    protected override void OnEnabled() => Engine.View.Cameras.Add(this);
    protected override void OnDisabled() => Engine.View.Cameras.Remove(this);

    void Changed()
    {
        Alive();
        if (IsAttached) Engine.VisualVersion++;
    }
}
