namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>Darkens everything behind a window, and keeps the pointer off it.</summary>
    public static RectNode Dark() => new RectNode("dark") { With = { new Image { Sprite = Atlases.Sprite("white"), Color = Style.Cover } } }.Stretch();

    /// <summary>
    /// A dark cover with a hole in the shape of a sprite, which window code moves and changes: a touch there goes through to what lies below.
    /// </summary>
    public static RectNode Hole(string called, string sprite = "hole")
    {
        var shape = new Image { Sprite = Atlases.Sprite(sprite) };
        var cover = new ReverseMark { Color = Style.Cover };
        // Wherever the hole is, the cover reaches beyond the screen.
        return new RectNode(called)
        {
            Size = shape.Sprite!.Size,
            With = { shape, new Mask { IsVisible = false }, new RectNode("cover") { Size = new Vector2(6000), With = { cover } } },
        };
    }

    /// <summary>A hand that shows where to press; its fingertip is the point.</summary>
    public static RectNode Hand()
    {
        var hand = Picture("hand");
        hand.Pivot = Atlases.Find("hand").Sprite.Pivot;
        return hand;
    }

    /// <summary>Twelve spokes that come and go, while something loads.</summary>
    public static RectNode Spinner()
    {
        var spokes = Enumerable.Range(0, 12).Select(i => Picture("spin").Tinted(Color.White.WithAlpha(.25f + .75f * i / 11))).ToArray();
        for (var i = 0; i < spokes.Length; i++)
        {
            spokes[i].Pivot = Atlases.Find("spin").Sprite.Pivot;
            spokes[i].Turned(-i * 30);
        }
        return Group(200, 200, spokes).With(new Turning { speed = -160, step = 30 });
    }
}
