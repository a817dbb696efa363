/*
 * Plans the menu's sprites: pairs of tab pictures, stones of the level road, the tab bar with its
 * light, event buttons and age signs. Sprites gathers them in one list, and each helper returns
 * plans whose actions draw later. Models are looked up while the list is built, and the actions
 * hold on to them. The numbers of the age signs are built from strokes by Digit, so no font is
 * needed.
 */
using SkiaSharp;
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>The menu: tabs, the level road, and the buttons of events.</summary>
static class Home
{
    /// <summary>
    /// The closed tab's picture follows Tab, but EventButton's inner numbers are laid out for 130
    /// and don't follow Event.
    /// </summary>
    const int Tab = 110, Event = 130;

    public static IEnumerable<SpritePlan> Sprites() =>
    [
        // "Cloth_Off" is the chosen one, unlike all the others: window code asks for them so.
        .. Pair("Home_on", "Home_Off", "house"), .. Pair("Store_on", "Store_Off", "stall"),
        .. Pair("Cloth_Off", "Cloth_on", "paint_roller"),
        .. Pair("Champion_on", "Champion_Off", "cup"), .. Pair("phb_on", "phb_036", "podium"),
        Icon("lv_head", "flame", 64), Icon("lv_box", "gift", 64),
        Slot("slot_red", Hue.Coral), Slot("slot_blue", Hue.Sky), Slot("slot_done", Hue.Sun),
        TabBar(), TabLight(),
        EventButton("ev_lightning", Hue.Grape, "bolt"), EventButton("ev_star", Hue.Sky, "star_track"),
        EventButton("ev_race", Hue.Lagoon, "race"),
        EventButton("ev_convert", Hue.Leaf, "star_exchange"), EventButton("ev_chain", Hue.Coral, "gifts_linked"),
        EventButton("ev_egg", Hue.Sun, "egg_basket"),
        EventButton("ev_sign", Hue.Sky, "calendar"), EventButton("ev_step", Hue.Leaf, "footprints"),
        EventButton("ev_pig", Hue.Lagoon, "piggy_bank"), EventButton("ev_box", Hue.Leaf, "star_chest"),
        EventButton("ev_games", Hue.Grape, "cup"), EventButton("ev_events", Hue.Sun, "marquee"),
        Age("age_8", Hue.Leaf, 8), Age("age_12", Hue.Sky, 12), Age("age_16", Hue.Sun, 16),
    ];

    /// <summary>A little quieter while its tab is closed. What can't be opened yet is a padlock.</summary>
    static IEnumerable<SpritePlan> Pair(string chosen, string other, string model)
    {
        var thing = Thing(model);
        yield return Icon(chosen, model, Tab);
        yield return new(other, Tab, Tab, s =>
        {
            // The closed tab's picture is 102 wide instead of 110, and the fade comes after it
            // because it tints what is already there.
            s.Put(thing, 4, 6, Tab - 8, Tab - 8);
            s.Fade(Color.Parse("A9D4E0"), .16f);
        });
    }

    /// <summary>A stepping stone of the level road, seen a little from above.</summary>
    static SpritePlan Slot(string name, Hue hue) => new(name, 110, 110, s =>
    {
        var foot = Shape.Oval(4, 26, 102, 76);
        s.Shadow(foot, 4, 3, .35f);
        s.Fill(foot, Color.Parse("FFFFFF"), Color.Parse("E3D3C0"));
        // The side of the stone: it reaches down to y 90 and the face drawn over it to 78, so 12
        // units show as its thickness.
        s.Fill(Shape.Oval(13, 24, 84, 66), hue.Lip, hue.Line);
        var face = Shape.Oval(13, 14, 84, 64);
        s.Fill(face, new Tone(hue.High, 0), new Tone(hue.Face, .45f), new Tone(hue.Low, 1));
        // The line is moved down by 2 and clipped to the face, which leaves light along the upper
        // rim that fades out below.
        s.Inside(face, () =>
            s.Edge(face.Moved(0, 2), 5, 1, new Tone(Color.White.WithAlpha(.9f), 0), new Tone(Color.White.WithAlpha(0), .7f)));
        s.Fill(Shape.Oval(24, 18, 62, 26), Color.White.WithAlpha(.42f), Color.White.WithAlpha(.05f));
    });

    /// <summary>
    /// Borders run left, bottom, right, top. Of the height of 160, 100 below and 40 above stay
    /// fixed, so the 20 between them stretch, as do the middle 40 of the width.
    /// </summary>
    static SpritePlan TabBar() => new("tab_bar", 120, 160, s =>
    {
        var bar = Shape.Box(0, 12, s.Width, 148);
        // Wider than the canvas by 20 on each side, so that the blur doesn't fade at the ends,
        // where a seam would show.
        s.Soft(Shape.Box(-20, 4, s.Width + 40, 30), Sketch.Ink.WithAlpha(.3f), 5);
        s.Fill(bar, new Tone(Hue.Lagoon.High, 0), new Tone(Hue.Lagoon.Face, .18f), new Tone(Hue.Lagoon.Low, 1));
        s.Fill(Shape.Box(0, 8, s.Width, 5), Hue.Lagoon.Line);
        s.Fill(Shape.Box(0, 13, s.Width, 5), Color.White.WithAlpha(.55f));
    })
    { Border = new Border(40, 100, 40, 40) };

    /// <summary>The cream tile behind the open tab; it stands out of the bar.</summary>
    static SpritePlan TabLight() => new("tab_light", 216, 160, s =>
    {
        // Starts 34 above the canvas, within the Bleed of 48 at the top. The lower end, at 226,
        // falls outside the canvas with no bleed there, so the tile is cut straight at 160 and its
        // lower corners never show.
        var tile = Shape.Box(0, -34, s.Width, 260, 36);
        s.Shadow(tile.Grow(5), 2, 8, .32f);
        s.Fill(tile.Grow(5), Hue.Cream.Line);
        s.Fill(tile, new Tone(Color.White, 0), new Tone(Color.Parse("FFF6E3"), .4f), new Tone(Color.Parse("F7E2BC"), .75f));
    })
    { Bleed = new Border(18, 0, 18, 48) };

    /// <summary>From how many years on the game is.</summary>
    static SpritePlan Age(string name, Hue hue, int years) => new(name, 96, 96, s =>
    {
        s.Lip(Shape.Box(8, 15, 80, 70, 24), hue, 3);
        s.Face(new SKRect(8, 7, 88, 77), 24, 8, hue);
        // Digits are placed by hand, left of the plus sign. Ages other than 8 and 12 are drawn as
        // 16, so a new one needs its own case here.
        var words = years switch { 8 => Eight(44), 12 => One(30).Join(Two(42)), _ => One(30).Join(Six(42)) };
        words = words.Join(Shape.Line((66, 44), (80, 44)).Thick(6)).Join(Shape.Line((73, 37), (73, 51)).Thick(6));
        // Grown after joining, so that neighboring strokes share one outline.
        s.Fill(words.Grow(4), hue.Line);
        s.Fill(words, Color.White);
    });

    static SKPath One(float x) => Digit(x, (-6, 4), (0, 0), (0, 30));
    static SKPath Two(float x) => Digit(x, (0, 0), (14, 0), (14, 15), (0, 15), (0, 30), (14, 30));
    static SKPath Six(float x) => Digit(x, (14, 0), (0, 0), (0, 30), (14, 30), (14, 15), (0, 15));
    /// <summary>
    /// The bar in the middle is a second stroke, since the first closes its loop round the outside.
    /// </summary>
    static SKPath Eight(float x) => Digit(x, (0, 0), (14, 0), (14, 30), (0, 30), (0, 0)).Join(Digit(x, (0, 15), (14, 15)));

    /// <summary>
    /// Corners lie in a box 14 wide and 30 high, with y pointing down. They move by x - 8 and 28:
    /// in Eight(44) the corner (14, 30) lands on (50, 58).
    /// </summary>
    static SKPath Digit(float x, params (float X, float Y)[] corners) =>
        Shape.Line([.. corners.Select(corner => (corner.X + x - 8, corner.Y + 28))]).Thick(7);

    /// <summary>A tile with its thing standing out of it; the words below it are the view's.</summary>
    static SpritePlan EventButton(string name, Hue hue, string model)
    {
        var thing = Thing(model);
        return new(name, Event, Event, s =>
        {
            s.Lip(Shape.Box(7, 21, 116, 97, 34), hue, 3);
            s.Face(new SKRect(7, 12, 123, 109), 34, 9, hue);
            // Starts at y 0, 12 above the tile's face, so the thing rises over its edge.
            s.Put(thing, 6, 0, 118, 116, .4f);
        });
    }
}
