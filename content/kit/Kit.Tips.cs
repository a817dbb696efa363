namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>A short text over the scene.</summary>
    public static RectNode Toast(Shown words, float width = 760, int lines = 1) =>
        Group(width, 40 + lines * 52, Layer("well"), Pale(words, Style.Body, width - 80, lines));

    /// <summary>Somebody says something; the tail points down on the left, or where the window wants it.</summary>
    public static RectNode Talk(Shown words, float width = 560, int lines = 2)
    {
        var box = Layer("talk");
        return Group(width, lines * 50 + 60, box, Text(words, Style.Body, width - 80, lines))
            .Having(new SpeechBubble { Box = box, Plain = Atlases.Sprite("talk_plain") });
    }

    /// <summary>Darkens everything behind a window, and keeps the pointer off it.</summary>
    public static RectNode Dark() => Dim().Having(new Shade());

    /// <summary>The same color on a part of the screen.</summary>
    public static RectNode Dim() =>
        Group(0, 0).Having(new Image { Sprite = Atlases.Sprite("white"), Color = Style.Cover }, new Panorama()).Stretch();

    /// <summary>
    /// A dark cover with a round hole, which window code moves and changes. Touches go through the hole.
    /// </summary>
    public static RectNode Hole(string called, Color? color = null)
    {
        var (shape, dark) = (new Image { Sprite = Atlases.Sprite("hole"), TakesHits = false, MinimumAlpha = .5f }, color ?? Style.Cover);
        // Wherever the hole is, the cover reaches beyond the screen.
        var cover = Group(6000, 6000).Having(new ReverseMark { Color = dark }, new Panorama());
        // Masks cut whole pixels. The cover goes on inside by a rim with a soft edge. In small windows, too, that begins outside.
        const float Wider = 1.025f;
        return Group(shape.Sprite!.Size.X, shape.Sprite.Size.Y, cover, Picture("hole_rim").Scaled(Wider).Tinted(dark).Called("Rim"))
            .Having(shape, new Mask { IsVisible = false }).Called(called);
    }

    /// <summary>A hand that shows where to press; its fingertip is the point.</summary>
    public static RectNode Hand() => HungUp("hand");

    /// <summary>Twelve spokes that go round while something loads. What is there at once never shows them.</summary>
    /// <param name="onPaper">Dark enough for it.</param>
    public static RectNode Spinner(bool onPaper = false)
    {
        const int Count = 12;
        var color = onPaper ? Style.OnPaperQuiet : Color.White;
        var spokes = Enumerable.Range(0, Count).Select(i =>
            HungUp("spin").Turned(-i * 360 / Count).Tinted(color.WithAlpha(.25f + .75f * i / (Count - 1))));
        return Group(200, 200, [.. spokes]).Having(new Turning { speed = -160, step = 360 / Count }, new LateIn());
    }

    /// <summary>A picture that hangs by its own pivot, not by its middle.</summary>
    static RectNode HungUp(string sprite)
    {
        var picture = Picture(sprite);
        picture.Pivot = picture.Get<Image>()!.Sprite!.Pivot;
        return picture;
    }
}
