namespace Awning;

// Where a node is: left-handed, y up, the viewer looks along +z, angles in degrees.
public partial class Node
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 toWorld = Matrix4x4.Identity;
    bool stale = true;

    /// <summary>In the parent's space.</summary>
    public virtual Vector3 LocalPosition
    {
        get => Alive().localPosition;
        set => Set(ref localPosition, value);
    }

    public Quaternion LocalRotation
    {
        get => Alive().localRotation;
        set => Set(ref localRotation, value);
    }

    public Vector3 LocalScale
    {
        get => Alive().localScale;
        set => Set(ref localScale, value);
    }

    /// <summary>Turned about z, then x, then y; read back as 0 to 360.</summary>
    public Vector3 LocalAngles { get => Angles.Of(LocalRotation); set => LocalRotation = Angles.ToRotation(value); }
    public Vector3 WorldAngles { get => Angles.Of(Rotation); set => Rotation = Angles.ToRotation(value); }

    public Vector3 Position
    {
        get => ToWorldMatrix.Translation;
        set => LocalPosition = parent == null ? value : parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => parent == null ? LocalRotation : parent.Rotation * LocalRotation;
        set => LocalRotation = parent == null ? value : Quaternion.Conjugate(parent.Rotation) * value;
    }

    /// <summary>Product of all scales up to the root. Setting it under a scale of 0 gives 0.</summary>
    public Vector3 WorldScale
    {
        get => parent == null ? LocalScale : parent.WorldScale * LocalScale;
        set => LocalScale = parent == null ? value : Angles.Divide(value, parent.WorldScale);
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>From its own space to the world; row vectors, as System.Numerics has them.</summary>
    public Matrix4x4 ToWorldMatrix => WorldNow;

    /// <summary>The same without a copy, for loops over everything.</summary>
    internal ref readonly Matrix4x4 WorldNow
    {
        get
        {
            Alive();
            if (stale) Refresh();
            return ref toWorld;
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, ToWorldMatrix);

    /// <summary>The way back. An axis of scale 0 gives 0, never a bad number.</summary>
    public Vector3 ToLocal(Vector3 world)
    {
        var inParent = parent == null ? world : parent.ToLocal(world);
        return Angles.Divide(Vector3.Transform(inParent - LocalPosition, Quaternion.Conjugate(localRotation)), localScale);
    }

    /// <summary>Turns it about its own axes.</summary>
    public void Turn(Vector3 degrees) => LocalRotation *= Angles.ToRotation(degrees);

    /// <summary>Writing the same value again is no change: the picture stays.</summary>
    protected void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        Alive();
        if (field.Equals(value)) return;
        field = value;
        Moved();
    }

    /// <summary>Its place, and with it that of all below, has to be worked out again when asked for.</summary>
    protected void Moved()
    {
        // Nobody sees what is switched off.
        if (isActive) Engine.VisualVersion++;
        else Engine.CheckThread();
        MarkStale();
    }

    void MarkStale()
    {
        // A stale node has only stale nodes below it, so most calls end here.
        if (stale) return;
        stale = true;
        foreach (var child in children) child.MarkStale();
    }

    /// <summary>Brings the placement up to date, from the top down.</summary>
    protected void Refresh()
    {
        if (!stale) return;
        parent?.Refresh();
        var at = Matrix4x4.CreateTranslation(Place());
        toWorld = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation) * at;
        if (parent != null) toWorld *= parent.toWorld;
        stale = false;
    }

    /// <summary>Position in the parent, from whatever decides it.</summary>
    protected virtual Vector3 Place() => localPosition;
}
