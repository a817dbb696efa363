namespace Varnlake.Content;

/// <summary>
/// The pieces that views are composed of, as one nested expression: <c>using static Varnlake.Content.Kit;</c>.
/// Each takes what it shows and how large it is; where it sits, and what window code calls it, is said behind it.
/// </summary>
static partial class Kit
{
    /// <summary>A sprite at its own size, or made to fit a height. "logo" and "load_back" are found, too.</summary>
    public static RectNode Picture(Shown sprite, float height = 0)
    {
        var source = Atlases.Sprite(sprite.IsLive ? sprite.Sample : sprite.Fixed);
        var size = height > 0 ? source.Size * (height / source.Size.Y) : source.Size;
        var node = Group(size.X, size.Y).Having(new Image { Sprite = source, TakesHits = false });
        return sprite.IsLive ? node.Called(sprite.Name) : node;
    }

    /// <summary>A text on paper. Beyond one line it wraps; it gets smaller before it runs over its edges.</summary>
    public static RectNode Text(Shown words, float size = Style.Body, float width = 600, int lines = 1) =>
        Words(words, size, width, lines, Font.Default, TextStyle.Paper, Style.OnPaper);

    /// <summary>A text on a tile, ribbon or picture, edged in the color of that.</summary>
    public static RectNode Text(Hue on, Shown words, float size = Style.Body, float width = 600, int lines = 1) =>
        Words(words, size, width, lines, Font.Title, Style.On(on), Style.OnTile);

    /// <summary>A text on a dark pill.</summary>
    static RectNode Pale(Shown words, float size, float width, int lines = 1) =>
        Words(words, size, width, lines, Font.Title, TextStyle.Paper, Style.OnDark);

    /// <summary>The name of a player, who may have chosen twelve wide letters.</summary>
    public static RectNode Narrows(this RectNode name) => name.Having(new NarrowName());

    /// <summary>To the side of its room; usually texts stand in the middle.</summary>
    public static RectNode Align(this RectNode text, TextAlign align)
    {
        text.Get<Label>()!.Align = align;
        return text;
    }

    /// <summary>For a text that window code writes in other letters than its like elsewhere; also for a piece with such a text.</summary>
    public static RectNode Drawn(this RectNode piece, LetterCase letters)
    {
        piece.GetBelow<Label>(inactiveToo: true)!.Case = letters;
        return piece;
    }

    public static RectNode Tinted(this RectNode piece, Color color)
    {
        piece.Get<Graphic>()!.Color = color;
        return piece;
    }

    /// <summary>As high as its lines need.</summary>
    public static RectNode Tall(this RectNode text)
    {
        text.Get<Label>()!.Shrinks = false;
        return text.Having(new SizeFitter { Height = true });
    }

    static RectNode Words(Shown words, float size, float width, int lines, Font font, TextStyle style, Color color)
    {
        const float LineHeight = 1.2f;
        var label = new Label(words.IsLive ? words.Sample : words.Fixed)
        {
            Font = font,
            Size = size,
            Style = style,
            Color = color,
            LineHeight = LineHeight,
            Wraps = lines > 1,
            Shrinks = true,
            TakesHits = false,
            // Clocks run; their digits must not dance. A sentence with a colon is none.
            SteadyDigits = words.IsLive && words.Sample.Contains(':') && !words.Sample.Contains(' '),
        };
        var node = Group(width, lines * LineHeight * size).Having(label);
        return words.IsLive ? node.Called(words.Name) : node.Having(new UILangText { Key = words.Fixed });
    }

    /// <summary>A drawn frame or ground that covers what it belongs to, with its outline and shadow around that.</summary>
    public static RectNode Ground(Shown sprite)
    {
        var layer = Layer(sprite.IsLive ? sprite.Sample : sprite.Fixed);
        return sprite.IsLive ? layer.Called(sprite.Name) : layer;
    }

    static RectNode Layer(string sprite, float bottom = 0, float top = 0)
    {
        var place = Atlases.Find(sprite);
        var bleed = place.Plan.Bleed;
        var kind = place.Plan.Border.IsNone ? ImageKind.Simple : ImageKind.Sliced;
        return Group(0, 0).Having(new Image { Sprite = place.Sprite, Kind = kind, TakesHits = false })
            .Stretch(-bleed.Left, bottom - bleed.Bottom, -bleed.Right, top - bleed.Top);
    }

    public static RectNode Having(this RectNode piece, params ReadOnlySpan<Component> parts)
    {
        foreach (var part in parts) piece.Add(part);
        return piece;
    }
}
