namespace GameFrame;

/// <summary>Shows nothing and is touched inside its polygon only.</summary>
public sealed class UIPolygonImage : EmptyGraphic
{
    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera camera) =>
        Rect.TryLocal(screenPoint, camera.Lens, out var local) && IsHit(local);
}
