namespace Varnlake;

/// <summary>Puts the goods of a level into the scene.</summary>
public sealed class ModelLoad : Component
{
    /// <summary>Holds every good that is on no rack.</summary>
    public Node? Container;
}
