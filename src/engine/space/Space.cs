namespace Awning;

/// <summary>All boxes that can be touched.</summary>
public sealed class Space
{
    readonly List<BoxCollider> boxes = [];

    /// <summary>The node of the nearest box on these layers (bit n is layer n) within the length, or none.</summary>
    public Node? RayCast(Ray ray, float length, int layerMask = -1)
    {
        Node? nearest = null;
        foreach (var box in boxes)
        {
            if ((layerMask >> box.Node.Layer & 1) == 0 || !box.Meets(ray, out var distance) || distance > length) continue;
            (nearest, length) = (box.Node, distance);
        }
        return nearest;
    }

    internal void Add(BoxCollider box) => boxes.Add(box);
    internal void Remove(BoxCollider box) => boxes.Remove(box);
}

/// <summary>Ties an object to another by name only: nothing is simulated.</summary>
public class Joint : Component
{
    public Node? Connected;
}

/// <summary>A <see cref="Joint"/> that would turn about an axis.</summary>
public class HingeJoint : Joint;
