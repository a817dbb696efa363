namespace Awning;

/// <summary>
/// How something that fills the screen goes on to both sides, in a window that is wider than the game, or above and below it in a
/// higher one. It comes, goes and moves with its node.
/// </summary>
public sealed class Panorama : Visual
{
    [Saved] Material? surface;
    [Saved] Box place;

    /// <summary>Has the whole picture, of which the screen covers the middle. None: the color of the graphic it belongs to goes on.</summary>
    public Material? Surface { get => surface; set { surface = value; Changed(); } }

    /// <summary>Where that picture lies in the space of the node.</summary>
    public Box Place { get => place; set { place = value; Changed(); } }

    protected internal override void Draw(Painter painter)
    {
        if (surface == null && Node is RectNode rect && rect.Get<Graphic>() is { } graphic)
            painter.Beside(null, graphic.Color, rect.Box, rect.WorldNow);
        else if (surface?.MainTexture is { } picture && picture.Exists()) painter.Beside(picture, Color.White, place, Node.WorldNow);
    }
}
