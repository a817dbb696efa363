namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>A tile that gives way under the finger, with words, an icon, or both.</summary>
    public static RectNode Button(Hue hue, Shown words, float width = 320, float height = 132, Shown icon = default) =>
        Button<Button>(hue, words, width, height, icon);

    /// <summary>The same for kinds of buttons that decide about their clicks, such as those that play a video first.</summary>
    public static RectNode Button<TControl>(Hue hue, Shown words, float width = 320, float height = 132, Shown icon = default)
        where TControl : Control, new() =>
        Pressable<TControl>(hue, width, height, Caption(hue, words, icon, width, height));

    /// <summary>The main button of a screen: a word, and below it what it leads to.</summary>
    public static RectNode PlayButton(Hue hue, Shown words, Shown below, float width = 540, float height = 190) =>
        Pressable<Button>(hue, width, height,
            Text(hue, words, height * .46f, width * .86f).At(0, height * .13f),
            Text(hue, below, height * .23f, width * .80f).Tinted(Color.Parse("FFF6C8")).At(0, -height * .25f));

    /// <summary>A square tile with a picture.</summary>
    public static RectNode IconButton(Hue hue, Shown icon, float size = 112) =>
        Pressable<Button>(hue, size, size, Picture(icon, size * .64f));

    public static RectNode CloseButton(float size = 92) => IconButton(Hue.Coral, "ic_cross", size);

    static RectNode Caption(Hue hue, Shown words, Shown icon, float width, float height)
    {
        var text = height * Style.ButtonText;
        if (icon.IsNone) return Text(hue, words, text, width - height * .36f);
        if (words.IsNone) return Picture(icon, height * Style.ButtonIcon);
        return new RectNode("caption")
        {
            Size = new Vector2(width, height * Style.ButtonIcon),
            With =
            {
                new Row { Align = new Vector2(.5f), Spacing = text * .25f, ChildWidth = ChildSize.Own },
                Picture(icon, height * Style.ButtonIcon),
                Text(hue, words, text).Snug(),
            },
        };
    }

    /// <summary>As wide as its words, for rows of texts and pictures.</summary>
    static RectNode Snug(this RectNode text)
    {
        text.Get<Label>()!.Shrinks = false;
        text.Add(new SizeFitter { Width = true });
        return text;
    }

    static RectNode Pressable<TControl>(Hue hue, float width, float height, params Node[] onFace) where TControl : Control, new()
    {
        var size = TileSize.For(height);
        var face = new RectNode("face") { With = { Layer($"face_{hue.Name}_{size.Name}", bottom: size.Lip), new RectNode("on") { With = { onFace } }.Stretch(bottom: size.Lip) } }.Stretch();
        return new RectNode("button")
        {
            Size = new Vector2(width, height),
            With = { new EmptyGraphic(), new TControl(), new PressMotion { face = face, depth = size.Lip }, Layer($"lip_{hue.Name}_{size.Name}", top: size.Lip), face },
        };
    }
}
