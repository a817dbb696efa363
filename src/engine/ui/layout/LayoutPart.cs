namespace Awning;

/// <summary>What knows how large it would like to be: texts, and layouts with all they hold.</summary>
public interface IMeasured
{
    float PreferredWidth { get; }

    /// <summary>At its present width.</summary>
    float PreferredHeight { get; }
}

/// <summary>
/// Decides about sizes and places once a frame, before drawing, and at <see cref="Layouts.LayOut"/>. What it placed can be moved
/// by hand: in a frame it decides anew only when something it depends on has changed. Switched off, all stays as it is.
/// </summary>
public abstract class LayoutPart : Component, INeedsRect
{
    /// <summary>Called for widths (0), then for heights (1), from the top of the tree down.</summary>
    /// <param name="anew">Also when nothing changed since the last time.</param>
    internal abstract void Apply(int axis, bool anew);

    /// <summary>Has to be called by every setter.</summary>
    protected void Changed()
    {
        Alive();
        if (IsAttached) Engine.LayoutChanged();
    }
}

/// <summary>Left out by the layout above it.</summary>
public sealed class IgnoreLayout : Component;

public static class Layouts
{
    /// <summary>Lays out a branch now, for code that reads sizes before the next drawing.</summary>
    public static void LayOut(this Node branch)
    {
        for (var axis = 0; axis < 2; axis++) Apply(branch, axis);
    }

    static void Apply(Node node, int axis)
    {
        foreach (var part in node.Components)
            if (part is LayoutPart { Enabled: true } layout) layout.Apply(axis, anew: true);
        foreach (var child in node.Children)
            if (child.Active) Apply(child, axis);
    }

    /// <summary>What a rectangle wants for itself; without anything that measures, what it has.</summary>
    internal static float Preferred(RectNode node, int axis)
    {
        var most = -1f;
        foreach (var part in node.Components)
            if (part is IMeasured measured && part.Enabled)
                most = MathF.Max(most, axis == 0 ? measured.PreferredWidth : measured.PreferredHeight);
        return most < 0 ? node.Size[axis] : most;
    }

    /// <summary>Its present size, or the one that its own fitter is about to give it.</summary>
    internal static float Size(RectNode node, int axis) =>
        node.Get<SizeFitter>() is { Enabled: true } fitter && fitter.Fits(axis) ? Preferred(node, axis) : node.Size[axis];

    internal static void SetSize(RectNode node, int axis, float size)
    {
        if (axis == 0) node.Width = size;
        else node.Height = size;
    }
}
