namespace Varnlake.Content;

/// <summary>
/// The market of the menu, in pieces: its land and its stall in each look of the shop, all that the stall may sell, and those who stand
/// about. Only what a player sees is loaded.
/// </summary>
static class Market
{
    public static IEnumerable<Piece> All =>
    [
        Friends, MarketFinery.Gifts,
        .. Theme.All.Select(look => Make($"land_{look.Number}", new Drawing("land", MarketDay.Land(look.Number)))),
        .. Theme.All.Select(look => Make($"vista_{look.Number}", new Drawing("vista", MarketDay.Beside(look.Number)))),
        .. from look in Theme.All
           from size in Enumerable.Range(0, Kiosk.Sizes.Count)
           select Make($"stall_{look.Number}_{size}", Kiosk.Sizes[size].Draw("stall", look.Number)),
        .. Models.All.Where(m => m is { Group: ModelGroup.Good, Cells: 1 }).Select(good => Make(good.Name, Kiosk.Good(good.Name))),
    ];

    static Piece Make(string name, Drawing drawing) => Piece.Picture($"textures/market/{name}.png", drawing, "shrinks");

    /// <summary>Whoever has a face needs a picture for each side.</summary>
    public static readonly Atlas Friends = new("market",
    [
        .. Sides("bear", "toy_1", 292), Costume.Of("bear_Asleep", "toy_1", 292, Look.Asleep),
        Costume.Of("bear_Wave", "toy_1_waving", 292, Look.Front), Costume.Of("bear_Waved", "toy_1_waved", 292, Look.Front),
        .. Sides("pineapple", "fruit_4", 285), .. Sides("duck", "toy_4", 92), .. Sides("chick", "Egg_1", 112),
        .. Theme.All.SelectMany(look => (Drawing[])[MarketSigns.Cloud(look), MarketSigns.Flag(look)]), Costume.Shadow("foot"),
        Costume.Of("roller", "paint_roller", 124, Look.Front), .. MarketFinery.Pictures,
        // What is in the air of each look, as in its levels.
        Costume.Of("air_0", "butterfly_1", 34, Look.Front), Costume.Of("air_1", "gull", 34, Look.Right),
        Costume.Of("air_2", "snow_1", 38, Look.Front), Costume.Of("air_3", "sweet_1", 34, Look.Front),
        Costume.Of("air_4", "butterfly_2", 36, Look.Front), MarketSigns.Firefly,
        Costume.Of("air_6", "leaf_1", 34, Look.Front),
    ]);

    static IEnumerable<Drawing> Sides(string name, string model, int height) =>
        [.. ((Look[])[Look.Front, Look.Half, Look.Right]).Select(look => Costume.Of($"{name}_{look}", model, height, look))];
}
