namespace Awning;

/// <summary>
/// The dark behind a pop-up. What moves without end on the canvases below rests as long as the dark is fully there, and then goes on
/// from where it was: nobody looks at it, and a screen on which nothing moves costs nothing.
/// </summary>
public sealed class Shade : Component
{
    bool IsDark => Get<CanvasGroup>() is not { Alpha: < 1 };

    protected override void OnEnabled() => Engine.View.Shades.Add(this);
    protected override void OnDisabled() => Engine.View.Shades.Remove(this);

    internal bool Covers(Node node) => IsDark && PlaceOf(node) is { } place && PlaceOf(Node) is { } own && place.CompareTo(own) < 0;

    /// <summary>In the draw order, as far as canvases decide it; none for what stands in the scene.</summary>
    static (SortingLayer, int)? PlaceOf(Node node)
    {
        (SortingLayer, int)? place = null;
        for (var at = node; at != null; at = at.Parent)
        {
            if (at.Get<Canvas>() is not { } canvas) continue;
            if (canvas.OwnOrder) return (canvas.SortingLayer, canvas.Order);
            place = default;
        }
        return place;
    }
}
