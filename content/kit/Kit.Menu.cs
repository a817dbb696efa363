using Varnlake.UI.MainMenu;

namespace Varnlake.Content;

static partial class Kit
{
    /// <summary>The game's name. It stays where it is while one screen of the start follows the other.</summary>
    public static RectNode GameName() => Picture("logo").AtTop(150);

    /// <summary>A button at the side of the menu: its picture, its name, and below that what is to be said about it now.</summary>
    public static RectNode SideButton(Shown sprite, Shown name, Shown now = default)
    {
        var button = Picture(sprite, 142);
        button.Get<Image>()!.TakesHits = true;
        var words = Pale(name, now.IsNone ? 28 : 27, now.IsNone ? 176 : 181);
        var news = now.IsNone ? null : Text(Hue.Lagoon, now, 25, 150).Tinted(Style.Shine).At(0, -18);
        var sign = news == null ? Group(214, 46, Layer("dark_low"), words).AtBottom(-24)
            : Group(214, 78, Layer("dark"), words.At(0, 15), news).AtBottom(-54);
        button.With.Add(sign.Called("Sign"));
        var motion = new ButtonScale { pressed = new Vector3(.92f), hover = new Vector3(1.04f), showHover = true };
        return button.Having(new Button(), motion);
    }

    /// <summary>How far the bar below the menu may leave the lower edge.</summary>
    const float Jump = 60;

    /// <summary>The bar below the menu, its tabs side by side.</summary>
    public static RectNode TabBar(params Node[] tabs)
    {
        var group = new ToggleGroup();
        foreach (var tab in tabs) tab.Get<Toggle>()!.Group = group;
        // It jumps as it comes up, and goes on below the screen.
        return Group(1080, 160, Layer("tab_bar", bottom: -Jump), Across(0, tabs)).Having(group);
    }

    /// <summary>
    /// A tab. Window code lifts its icon when it is open, finds the words below the icon, and lets its light come up from below.
    /// </summary>
    /// <param name="mark">What window code calls the dot on it; none has none.</param>
    public static RectNode Tab(Shown icon, Shown words, string mark = "", bool isOn = false)
    {
        var light = Group(0, 0, Layer("tab_light", bottom: -Jump)).Stretch().Called("Light");
        light.Active = isOn;
        var picture = Picture(icon).At(0, isOn ? 22 : 0);
        picture.With.Add((isOn ? Text(words, 31, 192) : Text(Hue.Lagoon, words, 31, 180)).At(0, -70).Called("Text"));
        if (mark != "") picture.With.Add(Alert().At(46, 40).Called(mark));
        // The icon rests a little above the middle, for the words below it.
        var face = Group(0, 0, picture).At(0, 9);
        return Group(216, 160, light, face)
            .Having(new EmptyGraphic(), new Toggle { IsOn = isOn }, new PressMotion { face = face, depth = 10 });
    }
}
