namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>How much the player has of something: an icon that hangs out on the left, and a number.</summary>
    public static RectNode Counter(Shown icon, Shown number, float width = 240, params Node[] inside) => new("counter")
    {
        Size = new Vector2(width, Wells.Tall),
        With =
        {
            Layer("well"),
            Text(Hue.Lagoon, number, Style.Value, width - Wells.Tall * 1.25f).At(Wells.Tall * .38f, 0),
            Picture(icon, Wells.Tall * 1.42f).AtLeft(-Wells.Tall * .55f),
            inside,
        },
    };

    /// <summary>The same with a button to get more. <paramref name="more"/> is what window code calls that.</summary>
    public static RectNode Counter(Shown icon, Shown number, string more, float width = 300) => new("counter")
    {
        Size = new Vector2(width, Wells.Tall),
        With =
        {
            Layer("well"),
            Text(Hue.Lagoon, number, Style.Value, width - Wells.Tall * 2).At(-Wells.Tall * .06f, 0),
            Picture(icon, Wells.Tall * 1.42f).AtLeft(-Wells.Tall * .55f),
            IconButton(Hue.Leaf, "ic_plus", Wells.Tall - 4).AtRight(2).Called(more),
        },
    };

    /// <summary>A bar that window code fills, by the name of its filling.</summary>
    public static RectNode Bar(Hue hue, string filling, float width, float sample = .6f) => Bar(hue, filling, width, sample, Wells.Low);

    /// <summary>The same as high as a counter, with room for words.</summary>
    public static RectNode TallBar(Hue hue, string filling, float width, float sample = .6f) => Bar(hue, filling, width, sample, Wells.Tall);

    static RectNode Bar(Hue hue, string filling, float width, float sample, int height)
    {
        var low = height == Wells.Low ? "_low" : "";
        var fill = new BarFill { Sprite = Atlases.Sprite($"fill_{hue.Name}{low}"), Fill = sample, TakesHits = false };
        return new RectNode("bar")
        {
            Size = new Vector2(width, height),
            With = { Layer($"well{low}"), new RectNode("filling") { With = { fill } }.Stretch(Wells.Gap, Wells.Gap, Wells.Gap, Wells.Gap).Called(filling) },
        };
    }

    /// <summary>A count on the corner of something, or an exclamation mark.</summary>
    public static RectNode Badge(Shown count) => new("badge")
    {
        Size = new Vector2(48, 48),
        With = { Layer("badge"), Text(Hue.Coral, count, 32, 44) },
    };

    /// <summary>
    /// A switch. Window code finds it by its name, and what it shows and hides by those of the two marks.
    /// </summary>
    public static RectNode Switch(string on, string off)
    {
        var lit = new RectNode("on") { With = { Layer("switch_on") } }.Stretch().Called(on);
        var knob = new RectNode("knob") { Size = new Vector2(70, 76), Anchored = new Vector2(33, 2), With = { Layer("switch_knob"), new SwitchKnob { on = lit, travel = 33 } } };
        return new RectNode("switch")
        {
            Size = new Vector2(136, 68),
            With = { new EmptyGraphic(), new Button(), new RectNode("off") { With = { Layer("switch_off") } }.Stretch().Called(off), lit, knob },
        };
    }

    /// <summary>A row of the settings: a picture, a word, and something to choose with.</summary>
    public static RectNode Choice(Shown icon, Shown words, float width, Node choose) => Row(width, 100,
        Picture(icon, 84).AtLeft(20, 2),
        Text(words, Style.Value, width - 320).Align(TextAlign.Left).AtLeft(122, 2),
        ((RectNode)choose).AtRight(24, 2));

    /// <summary>A short text over the scene.</summary>
    public static RectNode Toast(Shown words, float width = 760) => new("toast")
    {
        Size = new Vector2(width, 92),
        With = { Layer("dark"), Pale(words, Style.Body, width - 80) },
    };

    /// <summary>Somebody says something; the tail points down on the left.</summary>
    public static RectNode Talk(Shown words, float width = 560, int lines = 2) => new("talk")
    {
        Size = new Vector2(width, lines * 50 + 60),
        With = { Layer("talk"), Text(words, Style.Body, width - 80, lines) },
    };
}
