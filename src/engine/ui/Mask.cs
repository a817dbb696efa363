namespace Awning;

/// <summary>
/// Cuts everything below to the shape of the graphic beside it. Masks can lie inside each other.
/// A canvas with its own place in the draw order is free of the masks and clips above it.
/// </summary>
public sealed class Mask : Component
{
    [Saved] bool isVisible = true;

    /// <summary>Shows the shape itself too.</summary>
    public bool IsVisible
    {
        get => isVisible;
        set
        {
            isVisible = value;
            Resorted();
        }
    }
}
