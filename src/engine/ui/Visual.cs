namespace Awning;

/// <summary>
/// What draws itself without being a flat part of a canvas: a model, a sprite of the scene, particles.
/// Without an order of its own it takes that of the nearest canvas, at its own place in the tree.
/// </summary>
public abstract class Visual : Component, ISorted
{
    [Saved] bool ownOrder;
    [Saved] SortingLayer sortingLayer;
    [Saved] int order;

    public bool OwnOrder { get => ownOrder; set { ownOrder = value; Resorted(); } }
    public SortingLayer SortingLayer { get => sortingLayer; set { sortingLayer = value; Resorted(); } }
    public int Order { get => order; set { order = value; Resorted(); } }

    /// <summary>
    /// Solid things of the scene come first within their order, for the flat ones are tested against their depth.
    /// </summary>
    protected internal virtual bool IsSolid => false;

    /// <summary>Hands over what it shows now, by the painter's methods.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>Has to be called by every setter that changes the picture. Throws when destroyed.</summary>
    protected void Changed()
    {
        Alive();
        if (IsAttached) Engine.VisualVersion++;
    }
}
