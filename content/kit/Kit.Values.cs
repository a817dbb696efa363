namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>How much the player has of something: an icon that hangs out on the left, and a number.</summary>
    /// <param name="more">What window code calls the button to get more; none has no such button.</param>
    public static RectNode Counter(Shown icon, Shown number, float width = 240, string more = "")
    {
        const float Tall = Wells.Tall;
        var picture = Picture(icon, Tall * 1.42f).AtLeft(-Tall * .55f);
        var counter = Group(width, Tall, Layer("well"), picture);
        var value = Text(Hue.Lagoon, number, Style.Value, width - Tall * (more == "" ? 1.25f : 2));
        counter.With.Add(value.At(Tall * (more == "" ? .38f : -.06f), 0));
        if (more != "") counter.With.Add(IconButton(Hue.Leaf, "ic_plus", Tall - 4).AtRight(2).Called(more));
        return Item(icon.IsLive ? icon.Sample : icon.Fixed) is not 0 and var item
            ? counter.Having(new ItemCounter { item = item, icon = picture.Get<Image>()!, number = value.Get<Label>()! }) : counter;
    }

    /// <summary>Whose picture it is; 0 for anything else.</summary>
    public static int Item(string sprite) => int.TryParse(sprite.Replace("item_", ""), out var item) ? item : 0;

    /// <summary>A bar that window code fills, by the name of its filling.</summary>
    public static RectNode Bar(Hue hue, string filling, float width, float sample = .6f) =>
        Bar($"fill_{hue.Name}_low", "well_low", filling, width, Wells.Low, sample);

    /// <summary>The same as high as a counter, with room for words.</summary>
    public static RectNode TallBar(Hue hue, string filling, float width, float sample = .6f) =>
        Bar($"fill_{hue.Name}", "well", filling, width, Wells.Tall, sample);

    /// <summary>Something lies over the beginning of the bar, this wide.</summary>
    public static RectNode Behind(this RectNode bar, float width)
    {
        bar.ChildAt(1).Get<BarFill>()!.covered = width / bar.Width;
        return bar;
    }

    static RectNode Bar(string fill, string well, string filling, float width, float height, float sample)
    {
        const float Gap = Wells.Gap;
        var inside = Group(0, 0).Having(new BarFill { Sprite = Atlases.Sprite(fill), Fill = sample, TakesHits = false });
        return Group(width, height, Layer(well), inside.Stretch(Gap, Gap, Gap, Gap).Called(filling));
    }

    /// <summary>A picture that window code fills from below.</summary>
    public static RectNode Rising(this RectNode picture, float sample)
    {
        var image = picture.Get<Image>()!;
        (image.FillWay, image.Fill) = (FillWay.Up, sample);
        return picture;
    }

    /// <summary>A line to write into. Window code finds it as "Input", and what stands there as "Typed".</summary>
    /// <param name="hint">Seen as long as it is empty.</param>
    public static RectNode Field(Shown hint, float width)
    {
        var (text, empty) = (Text(Live("Typed"), Style.Value, width - 60), Text(hint, Style.Body, width - 60));
        return Inset(width, 100, text.Align(TextAlign.Left), empty.Align(TextAlign.Left).Tinted(Style.OnPaperQuiet))
            .Having(new EmptyGraphic(), new InputField { Label = text.Get<Label>(), Hint = empty })
            .Called("Input");
    }

    /// <summary>A count on the corner of something.</summary>
    public static RectNode Badge(Shown count) => Group(48, 48, Layer("badge"), Text(Hue.Coral, count, 32, 44));

    /// <summary>A dot there: something can be taken. Window code hides it by its scale, so what pulses lies inside.</summary>
    /// <param name="pulses">For the one thing on a screen that wants to be seen first.</param>
    public static RectNode Alert(bool pulses = false) =>
        Group(48, 48, pulses ? Dot().Having(new RedDotScale()) : Dot());

    static RectNode Dot() => Group(36, 36, Layer("dot"));

    /// <summary>A switch. Window code finds it by its name, and what it shows and hides by those of the two marks.</summary>
    public static RectNode Switch(string on, string off)
    {
        const float Travel = 33;
        var lit = Group(0, 0, Layer("switch_on")).Stretch().Called(on);
        var knob = Group(70, 76, Layer("switch_knob")).Having(new SwitchKnob { on = lit, travel = Travel }).At(Travel, 2);
        return Group(136, 68, Group(0, 0, Layer("switch_off")).Stretch().Called(off), lit, knob.Called("knob"))
            .Having(new EmptyGraphic(), new Button()).Yielding();
    }

    /// <summary>A bar with a knob to pull. Window code finds the slider by its name, and what it fills by that with "Fill".</summary>
    public static RectNode Slide(string name, float width)
    {
        const float Knob = 70, Sample = .7f;
        var knob = Group(Knob, 76, Layer("switch_knob")).Having(new EmptyGraphic());
        return Group(width, 76, Bar(Hue.Leaf, name + "Fill", width, Sample).At(0, 0),
            Group(width - Knob, 76, knob).Having(new EmptyGraphic(), new Slider { Handle = knob, Value = Sample }).At(0, 2).Called(name));
    }

    /// <summary>Words side by side, of which one is chosen; the first to begin with. Window code finds each by its name.</summary>
    public static RectNode OneOf(float width, params (string Name, Shown Words)[] ways)
    {
        var group = new ToggleGroup();
        return Across(20, [.. ways.Select((way, i) =>
        {
            var mark = Group(0, 0, Ground("chosen")).Stretch();
            return Group(width, 96, Ground("row"), mark, Text(way.Words, Style.Value, width - 40))
                .Having(new EmptyGraphic(), new Toggle { Mark = mark, IsOn = i == 0, Group = group }).Yielding().Called(way.Name);
        })]).Having(group);
    }

    /// <summary>A box to tick, and what that means. The words can be pressed, too.</summary>
    public static RectNode TickBox(Shown words, float width)
    {
        const float Size = 84;
        var tick = Group(0, 0, Layer("face_leaf_small"), Picture("ic_tick", Size * .74f)).Stretch(6, 6, 6, 6);
        return Group(width, Size,
            Inset(Size, Size, tick).AtLeft(0),
            Text(words, Style.Body, width - Size - 24, 2).Align(TextAlign.Left).AtLeft(Size + 24))
            .Having(new EmptyGraphic(), new Toggle { Mark = tick }).Yielding();
    }

    /// <summary>A row of the settings: a picture, a word, and something to choose with; maybe more of that in a second line.</summary>
    public static RectNode Choice(Shown icon, Shown words, float width, RectNode choose, RectNode? more = null)
    {
        const float High = 100, Second = 96, Edge = 24;
        var up = more == null ? 2 : Second / 2 + 2;
        var row = Row(width, more == null ? High : High + Second,
            Picture(icon, 84).AtLeft(20, up),
            Text(words, Style.Value, width - 320).Align(TextAlign.Left).AtLeft(122, up),
            choose.AtRight(Edge, up));
        // The words belong to the switch. It shrinks under the finger, and this with it.
        if (choose.Get<Button>() != null)
            choose.With.Add(Group(width + 80, High).Having(new EmptyGraphic()).At(Edge + (choose.Width - width) / 2, 0));
        more?.AtBottom(10).SetParent(row);
        return row;
    }
}
