namespace Varnlake;

/// <summary>The light around the edge of a good, in the colour of its profile.</summary>
public sealed class HighlightEffect : Component
{
    public Color color = Color.White;
}
