namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>A button at the side of the menu: its picture, and what is to be said about it now.</summary>
    public static RectNode SideButton(Shown sprite, Shown caption)
    {
        var button = Picture(sprite);
        button.Get<Image>()!.TakesHits = true;
        button.Add(new Button());
        button.Add(new ButtonScale { pressed = new Vector3(.92f), hover = new Vector3(1.04f), showHover = true });
        new RectNode("caption") { Size = new Vector2(138, 44), With = { Layer("dark_low"), Text(Hue.Lagoon, caption, 29, 124) } }.AtBottom(-22).SetParent(button);
        return button;
    }

    /// <summary>The bar below the menu, its tabs side by side.</summary>
    public static RectNode TabBar(params Node[] tabs)
    {
        var group = new ToggleGroup();
        foreach (var tab in tabs) tab.Get<Toggle>()!.Group = group;
        return new RectNode("tabs") { Size = new Vector2(1080, 160), With = { group, Layer("tab_bar"), Across(0, tabs) } };
    }

    /// <summary>
    /// A tab. Window code lifts its icon, changes its picture and finds the words below the icon; so both are one piece, by the icon's name.
    /// </summary>
    public static RectNode Tab(Shown icon, Shown words, bool isOn = false)
    {
        var light = new RectNode("light") { With = { Layer("tab_light") } }.Stretch();
        var picture = Picture(icon).At(0, isOn ? 22 : 0);
        Text(Hue.Lagoon, words, 36, 200).AtBottom(-14).SetParent(picture);
        return new RectNode("tab")
        {
            Size = new Vector2(216, 160),
            With = { new EmptyGraphic(), new Toggle { Mark = light, IsOn = isOn }, light, picture.Lifted(12) },
        };
    }

    static RectNode Lifted(this RectNode piece, float by)
    {
        piece.Anchor = new Vector2(.5f, .5f + by / 160);
        return piece;
    }
}
