using SkiaSharp;

namespace Varnlake.Content;

/// <summary>
/// What lies beside the game in a wide window: the land or the room goes on, a little darker and out of focus, so that the game leads.
/// </summary>
static class Vista
{
    /// <summary>Of the picture. It is seen several times as large.</summary>
    public const int Width = 860;

    const float Soft = 1;

    static readonly Color Dusk = Color.Parse("3A2A66");

    /// <summary>The market, in the space of its picture, whose origin is its middle.</summary>
    public static Box Market { get; } =
        Box.At(MarketDay.Wide.Left - 540, 960 - MarketDay.Wide.Bottom, MarketDay.Wide.Width, MarketDay.Wide.Height);

    /// <summary>The room of a level, in its own units.</summary>
    public static Box Room { get; } = Box.At(-7.7f, -4.4f, 15.4f, 8.4f);

    /// <param name="theme">Of wall and floor.</param>
    /// <param name="floor">Where the floor begins.</param>
    /// <param name="board">Height of the skirting board on that line.</param>
    /// <param name="width">Of the picture of both; it lies there again and again.</param>
    /// <param name="unit">Pixels of the wall's picture.</param>
    public static Func<Snapshot> RoomOf(Theme theme, float floor, float board, float width, float unit) => () =>
    {
        var middle = new Vector2(Walls.Width, Walls.Height) / 2;
        SKRect Place(float left, float top, float right, float foot) =>
            new(middle.X + left * unit, middle.Y - top * unit, middle.X + right * unit, middle.Y - foot * unit);
        var all = Place(Room.Min.X, Room.Max.Y, Room.Max.X, Room.Min.Y);
        using var s = new Sketch(Width, all);
        Walls.Paint(s, theme, (int)all.Left, (int)all.Right);
        s.Put(Floors.DrawWide(theme), Place(-2 * width, floor, 2 * width, floor - width / 2));
        var skirting = Floors.DrawSkirting(theme);
        for (var i = -2; i <= 2; i++) s.Put(skirting, Place((i - .5f) * width, floor + board, (i + .5f) * width, floor));
        Calm(s, all);
        return s.ToPicture();
    };

    public static void Calm(Sketch s, SKRect all)
    {
        s.Fill(Shape.Box(all.Left, all.Top, all.Width, all.Height), Dusk.WithAlpha(.1f));
        s.Glow(Shape.Box(all.Left, all.Top, all.Width, all.Height), all.MidX, all.MidY, all.Width / 2,
            new Tone(Dusk.WithAlpha(0), .2f), new Tone(Dusk.WithAlpha(.3f), 1));
        s.Blur(Soft);
    }
}
