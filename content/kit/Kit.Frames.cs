namespace Varnlake.Content;

static partial class Kit
{
    const float SheetFrame = 20, RibbonHeight = 132;

    /// <summary>A window: paper under the awning of the market, with its title on a ribbon across the upper edge.</summary>
    public static RectNode Window(Shown title, float width, float height, params Node[] inside) => Window(Hue.Lagoon, title, width, height, inside);

    /// <summary>In the color of what it is about: <see cref="Hue.Coral"/> for hard levels, <see cref="Hue.Grape"/> for events.</summary>
    public static RectNode Window(Hue frame, Shown title, float width, float height, params Node[] inside) =>
        Sheet(frame, width, height, [Awning(frame, width - SheetFrame * 2).AtTop(SheetFrame), Ribbon(Hue.Coral, title, width - 130).AtTop(-58), .. inside]);

    /// <summary>Paper in a frame.</summary>
    public static RectNode Sheet(Hue frame, float width, float height, params Node[] inside) => new("sheet")
    {
        Size = new Vector2(width, height),
        With = { new EmptyGraphic(), Layer($"sheet_{frame.Name}"), inside },
    };

    /// <summary>A bent ribbon with folded ends. The width is that of its band; the ends stand out by 72 on both sides.</summary>
    public static RectNode Ribbon(Hue hue, Shown title, float width)
    {
        // One circle for the band and the letters on it, or they would drift apart.
        var radius = width * width / 160;
        float Rise(float wide) => wide * wide / (8 * radius);
        var words = Text(hue, title, Style.Headline, width * .84f);
        words.Get<Label>()!.Style = Style.Title(hue);
        words.Add(new Bend { Rise = Rise(words.Width) });
        var band = Layer($"ribbon_{hue.Name}");
        var sprite = band.Get<Image>()!;
        sprite.Remove();
        band.Add(new Strip { Sprite = sprite.Sprite, TakesHits = false });
        band.Add(new Bend { Rise = Rise(width + 40) });
        return new RectNode("ribbon")
        {
            Size = new Vector2(width, RibbonHeight),
            With =
            {
                RibbonEnd(hue).AtLeft(-72, -18),
                RibbonEnd(hue).AtRight(-72, -18).Mirrored(),
                band,
                words.At(0, 2 - (Rise(width + 40) - Rise(words.Width)) / 2),
            },
        };
    }

    static RectNode RibbonEnd(Hue hue) =>
        new("end") { Size = new Vector2(Frames.RibbonEnd, RibbonHeight), With = { Layer($"ribbon_{hue.Name}_end") } };

    static RectNode Mirrored(this RectNode piece)
    {
        piece.LocalScale = new Vector3(-1, 1, 1);
        return piece;
    }

    /// <summary>The striped cloth with its scalloped edge, the mark of the house. It ends on the same color at both sides.</summary>
    static RectNode Awning(Hue hue, float width)
    {
        const float Stripe = 58, Height = 170;
        var between = 2 * (int)((width - 2 * Stripe) / Stripe / 2) + 1;
        var natural = (between + 2) * Stripe;
        RectNode End() => new("end") { Size = new Vector2(Stripe, Height), With = { Layer($"awning_{hue.Name}_end") } };
        var cloth = new RectNode("cloth") { Size = new Vector2(between * Stripe, Height), With = { Layer($"awning_{hue.Name}") } };
        cloth.ChildAt(0).Get<Image>()!.Kind = ImageKind.Tiled;
        return new RectNode("awning")
        {
            Size = new Vector2(natural, Height),
            LocalScale = new Vector3(width / natural, 1, 1),
            With = { End().AtLeft(0), cloth, End().AtRight(0).Mirrored() },
        };
    }

    /// <summary>Thick paper on a window: a row of a list.</summary>
    public static RectNode Row(float width, float height, params Node[] inside) => Paper("row", width, height, inside);

    /// <summary>The same for things to look at: prizes, goods, offers.</summary>
    public static RectNode Card(float width, float height, params Node[] inside) => Paper("card", width, height, inside);

    /// <summary>A hollow in the paper.</summary>
    public static RectNode Inset(float width, float height, params Node[] inside) => Paper("inset", width, height, inside);

    static RectNode Paper(string sprite, float width, float height, Node[] inside) =>
        new(sprite) { Size = new Vector2(width, height), With = { Layer(sprite), inside } };
}
