namespace Awning;

/// <summary>All boxes that can be touched, and the numbers of a physics world that is never simulated.</summary>
public sealed class Space
{
    readonly List<BoxCollider> boxes = [];
    readonly uint[] apart = new uint[32];

    public Vector3 Gravity { get; set; } = new(0, -9.81f, 0);
    public float SleepThreshold { get; set; } = 0.005f;

    /// <summary>Whether things on two layers shall meet.</summary>
    public bool Meet(int layer, int other) => (apart[layer] >> other & 1) == 0;

    public void SetMeet(int layer, int other, bool meet)
    {
        apart[layer] = meet ? apart[layer] & ~(1u << other) : apart[layer] | 1u << other;
        apart[other] = meet ? apart[other] & ~(1u << layer) : apart[other] | 1u << layer;
    }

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
