/*
 * Draws a snowy edge with icicles and returns it as a finished sprite instead of a plan. Make runs
 * Draw through a SpritePlan; Draw joins a strip and all icicles into one shape, then paints
 * shadow, outline, color and light, and last Snow covers the roots. Positions are fixed in units,
 * so another width doesn't spread the icicles.
 */
using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Snow along an upper edge, with plump icicles of all lengths hanging out of it.</summary>
static class IceSprite
{
    /// <summary>
    /// Lengths count from this height: an icicle of 190 ends at 216.
    /// </summary>
    const float Root = 26;

    static readonly Color White = Color.White, High = Color.Parse("E4FAFF"), Face = Color.Parse("9FE2FA");
    static readonly Color Low = Color.Parse("58B6EE"), Edge = Color.Parse("2E86C9");

    /// <summary>Where each hangs, how wide and how long it is. The title and the counters below stay readable.</summary>
    static readonly (float X, float Width, float Length)[] Icicles =
    [
        (14, 62, 190), (66, 46, 92), (112, 60, 70), (166, 44, 108), (214, 54, 126), (268, 40, 84), (322, 48, 52),
        (380, 38, 34), (436, 44, 44), (494, 34, 28), (546, 42, 40), (602, 36, 30), (656, 46, 48), (714, 40, 66),
        (768, 50, 46), (822, 42, 36), (872, 52, 54), (926, 44, 40), (976, 56, 72), (1022, 42, 98), (1066, 66, 204),
    ];

    public static Sprite Make(int width, int height) => new SpritePlan("ice", width, height, Draw).ToDrawing().ToSprite();

    static void Draw(Sketch s)
    {
        // Reaches past the canvas at the top and sides, so its outline shows along the lower edge
        // alone.
        var ice = Shape.Box(-40, -60, s.Width + 80, 92);
        foreach (var (x, width, length) in Icicles) ice = ice.Join(Icicle(x, width, length));
        s.Soft(ice.Moved(0, 9), Sketch.Ink.WithAlpha(.3f), 9);
        s.Fill(ice.Grow(4.5f), Edge);
        // One range of color, 20 to 250, for all: short icicles stay pale and long ones turn blue
        // toward their tips.
        s.Fill(ice, 20, 250, new Tone(High, 0), new Tone(Face, .35f), new Tone(Low, 1));
        s.Inside(ice, () =>
        {
            foreach (var (x, width, length) in Icicles)
            {
                // Light from the upper left, and a darker right side.
                s.Soft(Icicle(x + width * .3f, width * .3f, length * .86f), Edge.WithAlpha(.28f), 3);
                s.Soft(Icicle(x - width * .17f, width * .26f, length * .72f), White.WithAlpha(.85f), 1.5f);
            }
        });
        Snow(s);
    }

    /// <summary>Wide at its root, with a round tip.</summary>
    static SKPath Icicle(float x, float width, float length)
    {
        var (half, tip, middle, end) = (width / 2, width * .13f, Root + length * .4f, Root + length);
        using var path = new SKPathBuilder();
        path.MoveTo(x - half * 1.5f, 18);
        path.CubicTo(x - half * .9f, 30, x - half * .8f, middle, x - tip, end - tip);
        // The curve dips half a tip below end: at width 62 the tip is 8.06, so the lowest point is
        // about 220.
        path.CubicTo(x - tip * .6f, end + tip, x + tip * .6f, end + tip, x + tip, end - tip);
        path.CubicTo(x + half * .8f, middle, x + half * .9f, 30, x + half * 1.5f, 18);
        path.Close();
        return path.Detach();
    }

    static void Snow(Sketch s)
    {
        var snow = Shape.Box(-40, -60, s.Width + 80, 76);
        // Remainders make the discs uneven but the same in every build: heights 0 to 6, radii 30
        // to 40.
        for (var i = 0; i < 17; i++) snow = snow.Join(Shape.Disc(i * 68 - 4, i * 37 % 7, 30 + i * 23 % 11));
        s.Soft(snow.Moved(0, 6), Edge.WithAlpha(.45f), 5);
        s.Fill(snow, 0, 60, new Tone(White, 0), new Tone(White, .6f), new Tone(Color.Parse("CDEBFA"), 1));
    }
}
