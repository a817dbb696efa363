namespace Varnlake.Content;

/// <summary>
/// How racks stand in a level, drawn with a letter each: o holds three goods in a row, w four, b six, and ? is a surprise box.
/// A dot is a gap. Levels name a layout by its number.
/// </summary>
static class Layouts
{
    const string Letters = "owb?";
    const float Gap = .11f, Margin = .1f, Awning = .12f;

    /// <summary>Tenths of a rack from one row to the next. Racks that fall when those below go stand on each other.</summary>
    const int Apart = 12, Stacked = 10;

    /// <summary>A few racks don't grow beyond this share of the screen's width.</summary>
    const float Narrowest = 2.9f;

    public static IReadOnlyList<SceneMapConfig> All { get; } =
    [
        Make(1, "o o o"),
        Make(2, "oo oo oo"),
        Make(3, "ooo ooo ooo"),
        Make(4, "ooo ooo ooo ooo"),
        Make(5, "ooo o.o ooo"),
        Make(6, "o oo ooo ooo"),
        Make(7, "ooo oo ooo oo"),
        Make(8, "ooo oo o oo ooo"),
        Make(9, "oo ooo ooo oo"),
        Make(10, "ww ooo ww"),
        Make(11, "bo ob bo ob"),
        Make(12, "ooo o?o ooo"),
        Make(13, "ooo ?o? ooo ooo"),
        Make(14, "ww ww ww ww"),
        Make(15, "ooo b ooo b"),
        Make(16, "ooo ooo ooo ooo", Stacked),
        Make(17, "ooooo ooooo ooooo", shown: 3),
        Make(18, "ooooo ooooo ooooo ooooo", shown: 3),
        Make(19, "ooo ooo ooo ooo ooo"),
        Make(20, "oo ooo o?o oo"),
        Make(21, "o.o ooo o.o ooo"),
        Make(22, "ooo o.o o.o ooo"),
        Make(23, "ooo ooo o.o ooo ooo"),
        Make(24, "ooo o?o ooo o.o"),
        Make(25, "ww ooo ww ooo"),
        Make(26, "o.o ooo ooo ooo", Stacked),
        Make(27, "ooo .o. ooo .o. ooo"),
        Make(28, ".o. ooo ooo ooo .o."),
        Make(29, "o?o .o. ooo ooo"),
        Make(30, "wo ow wo ow"),
        Make(31, "ooooo ooooo", shown: 3),
        Make(32, "o oo ooo oo o"),
        Make(33, "oo. .oo oo. .oo"),
        Make(34, "o.. oo. ooo ooo"),
        Make(35, ".o. ooo ooo .o."),
        Make(36, "ooo .o. .o. ooo"),
        Make(37, "o.o ooo ooo"),
        Make(38, "o?o ooo ooo"),
        Make(39, "?.o ooo .o. ooo"),
        Make(40, "o.o ooo o?o ooo"),
        Make(41, "ooo ooo ?o? o.o"),
        Make(42, "ob ob bo bo"),
        Make(43, "b ooo b ooo"),
        Make(44, "oo ooo oo ooo oo"),
        Make(45, "o.o .o. ooo .o. o.o"),
        Make(46, "oooo oooo oooo", shown: 3),
        Make(47, "oooo oooo oooo oooo", shown: 3),
        Make(48, "o oo oo ooo ooo"),
        Make(49, "oo oo oo oo"),
        Make(50, "oo b oo b"),
        Make(51, "o.o o.o ooo ooo", Stacked),
        Make(52, "ooo oo. o.. oo. ooo"),
        Make(53, "oo. ooo ooo", Stacked),
        Make(54, "o?o o.o ooo"),
        Make(55, "oo ooo oo"),
        Make(56, "ooo .o. ooo"),
        Make(57, "ooo ooo"),
        Make(58, "o oo ooo"),
        Make(59, "ooo o.o o.o"),
        Make(60, "o.o ooo o.o"),
        Make(61, ".o. ooo ooo"),
        Make(62, "ooo o.o .o."),
        Make(63, "o.o .o. o.o .o."),
        Make(64, "oooo oooo", shown: 3),
        Make(65, "?o? o.o ooo"),
        Make(66, "ooo o.o ?o."),
        Make(67, "o.o ooo oo.", Stacked),
        Make(68, "wo ow wo"),
        Make(69, "ooo ww ooo"),
        Make(70, "ooo .w. ooo"),
        Make(71, "oo ooo ooo ooo"),
        Make(72, "ooo o.o ooo ooo"),
        Make(73, "oo. .oo ooo oo. .oo"),
        Make(74, ".o. ooo ooo .o. ooo"),
        Make(75, "o.o ooo oo ooo"),
        Make(76, "ooo ooooo ooo", shown: 3),
        Make(77, "wwww wwww", shown: 2),
        Make(78, "oooo ooo oooo", shown: 3),
        Make(79, "o.o ooo ooo", Stacked),
    ];

    /// <param name="shown">Racks of a row that fit on the screen; 0 for all. The rest waits beside it until it slides.</param>
    static SceneMapConfig Make(int id, string drawing, int apart = Apart, int shown = 0)
    {
        var rows = drawing.Split(' ');
        var racks = rows.SelectMany((row, i) => Row(row, apart * (rows.Length - 1 - 2 * i) / 2)).ToList();
        var width = shown > 0 ? WidthOf(rows.MaxBy(row => row.Length)![..shown]) : 2 * racks.Max(Reach);
        var height = (rows.Length - 1) * apart / 10f * BoxItem.Height + BoxItem.Height + Awning;
        return new SceneMapConfig
        {
            id = id,
            Info = racks,
            Size = [Round(Math.Max(Narrowest, width + 2 * Margin)), Round(height + 2 * Margin)],
        };
    }

    static IEnumerable<BaseConfig.ListArrayInt> Row(string racks, int height)
    {
        var left = -WidthOf(racks) / 2;
        foreach (var rack in racks)
        {
            var width = WidthOf(rack);
            if (rack != '.')
                yield return new() { datas = [Letters.IndexOf(rack) * 10, Tenths((left + width / 2) / width), height] };
            left += width + Gap;
        }
    }

    /// <summary>How far from the middle it ends.</summary>
    static float Reach(BaseConfig.ListArrayInt rack) =>
        (Math.Abs(rack.datas[1]) / 10f + .5f) * WidthOf(Letters[rack.datas[0] / 10]);

    /// <summary>Rather a little too far from the middle than touching.</summary>
    static int Tenths(float racks) => MathF.Sign(racks) * (int)MathF.Ceiling(MathF.Abs(racks) * 10 - .3f);
    static double Round(float size) => Math.Round((double)size, 2);

    static float WidthOf(string racks) => racks.Sum(WidthOf) + (racks.Length - 1) * Gap;
    static float WidthOf(char rack) => RackPlan.Width(rack switch { 'w' => 4, 'b' => 6, _ => 3 });
}
