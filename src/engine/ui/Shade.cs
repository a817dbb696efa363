namespace Awning;

/// <summary>
/// The dark behind a pop-up, or a picture that hides the scene. What moves without end below rests as long as it is fully there, and
/// then goes on from where it was: nobody looks at it, and a screen on which nothing moves costs nothing.
/// </summary>
public sealed class Shade : Component
{
    bool IsDark
    {
        get
        {
            for (var at = Node; at != null; at = at.Parent)
                if (at.LocalScale == Vector3.Zero || at.Get<CanvasGroup>() is { Alpha: < 1 }) return false;
            return true;
        }
    }

    protected override void OnEnabled() => Engine.View.Shades.Add(this);
    protected override void OnDisabled() => Engine.View.Shades.Remove(this);

    internal bool Covers(Node node) => IsDark && PlaceOf(node).CompareTo(PlaceOf(Node)) < 0;

    /// <summary>In the draw order, as far as canvases decide it. What stands in the scene lies below them all.</summary>
    static (SortingLayer, int) PlaceOf(Node node)
    {
        var place = (SortingLayer.Default, int.MinValue);
        for (var at = node; at != null; at = at.Parent)
        {
            if (at.Get<Canvas>() is not { } canvas) continue;
            if (canvas.OwnOrder) return (canvas.SortingLayer, canvas.Order);
            place = default;
        }
        return place;
    }
}
