namespace Varnlake;

/// <summary>The player's finger on the racks. Its own node follows the finger with what is being carried.</summary>
public sealed class BoxControl : Component
{
    public Camera? SceneCamera;

    /// <summary>How near a good is carried that comes from no rack; smaller is nearer.</summary>
    public float Depth = -0.3f;
}
