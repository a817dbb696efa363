namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>A window: paper under the awning of the market, with its title on a ribbon across the upper edge.</summary>
    public static RectNode Window(Shown title, float width, float height, params Node[] inside) =>
        Window(Hue.Lagoon, title, width, height, inside);

    /// <summary>In the color of what it is about: coral for hard levels, grape for events.</summary>
    public static RectNode Window(Hue frame, Shown title, float width, float height, params Node[] inside) =>
        Notice(frame, width, height, [Ribbon(Hue.Coral, title, width - 130).AtTop(-58), .. inside]);

    /// <summary>The same without a title: for a question or a message.</summary>
    public static RectNode Notice(Hue frame, float width, float height, params Node[] inside) =>
        Sheet(frame, width, height, [Cloth(frame, width), .. inside]);

    /// <summary>The awning inside of a frame that is so wide.</summary>
    public static RectNode Cloth(Hue hue, float width) => Awning(hue, width - Frames.SheetFrame * 2).AtTop(Frames.SheetFrame);

    /// <summary>Paper in a frame.</summary>
    public static RectNode Sheet(Hue frame, float width, float height, params Node[] inside) =>
        Group(width, height, [Layer($"sheet_{frame.Name}"), .. inside]).Having(new EmptyGraphic());

    /// <summary>A bent ribbon with folded ends. The width is that of its band; the ends stand out by 72 on both sides.</summary>
    public static RectNode Ribbon(Hue hue, Shown title, float width)
    {
        // One circle for the band and the letters on it, or they would drift apart.
        var radius = width * width / 160;
        float Rise(float wide) => wide * wide / (8 * radius);

        var words = Text(hue, title, Style.Headline, width * .84f);
        words.Get<Label>()!.Style = Style.Title(hue);
        words.Having(new Bend { Rise = Rise(words.Width) });

        var (sprite, bleed) = (Atlases.Find($"ribbon_{hue.Name}").Sprite, Atlases.Find($"ribbon_{hue.Name}").Plan.Bleed);
        var wide = width + bleed.Left + bleed.Right;
        var band = Group(0, 0).Having(new Strip { Sprite = sprite, TakesHits = false }, new Bend { Rise = Rise(wide) })
            .Stretch(-bleed.Left, -bleed.Bottom, -bleed.Right, -bleed.Top);

        RectNode End() => Group(Frames.RibbonEnd, Frames.RibbonHeight, Layer($"ribbon_{hue.Name}_end"));
        return Group(width, Frames.RibbonHeight,
            End().AtLeft(-72, -18), End().AtRight(-72, -18).Mirrored(),
            band, words.At(0, 2 - (Rise(wide) - Rise(words.Width)) / 2));
    }

    public static RectNode Mirrored(this RectNode piece)
    {
        piece.LocalScale = new Vector3(-1, 1, 1);
        return piece;
    }

    /// <summary>The striped cloth with its scalloped edge, the mark of the house. Both its ends have the same color.</summary>
    public static RectNode Awning(Hue hue, float width)
    {
        const float Stripe = Frames.AwningStripe, Height = Frames.AwningHeight;
        var between = 2 * (int)((width - 2 * Stripe) / Stripe / 2) + 1;
        var natural = (between + 2) * Stripe;
        var stripes = Layer($"awning_{hue.Name}");
        stripes.Get<Image>()!.Kind = ImageKind.Tiled;

        RectNode End() => Group(Stripe, Height, Layer($"awning_{hue.Name}_end"));
        var cloth = Group(natural, Height,
            End().AtLeft(0), Group(between * Stripe, Height, stripes), End().AtRight(0).Mirrored());
        cloth.LocalScale = new Vector3(width / natural, 1, 1);
        return cloth;
    }

    /// <summary>Thick paper on a window: a row of a list.</summary>
    public static RectNode Row(float width, float height, params Node[] inside) => Paper("row", width, height, inside);

    /// <summary>The same for things to look at: prizes, goods, offers.</summary>
    public static RectNode Card(float width, float height, params Node[] inside) => Paper("card", width, height, inside);

    /// <summary>A hollow in the paper.</summary>
    public static RectNode Inset(float width, float height, params Node[] inside) => Paper("inset", width, height, inside);

    static RectNode Paper(string sprite, float width, float height, Node[] inside) =>
        Group(width, height, [Layer(sprite), .. inside]);
}
