namespace Varnlake.Content;

/// <summary>The market in one of the looks of the shop: what grows there, and the colors of its land.</summary>
/// <param name="Sky">Above, in the middle, at the horizon, and the light in it.</param>
/// <param name="Hills">High and low of the far ones, or of the sea, and of the near ones.</param>
/// <param name="Ground">High and low, then the same of the path on it and of its edge.</param>
/// <param name="Lake">Far, in the middle, near.</param>
/// <param name="Far">Two trees on the hills.</param>
/// <param name="Near">The one beside the stall.</param>
/// <param name="Bush">Around it.</param>
/// <param name="House">On the hills.</param>
/// <param name="Flowers">How many there are, and of what colors.</param>
sealed record Season(Color[] Sky, Color[] Hills, Color[] Ground, Color[] Lake, string[] Far, string Near, string Bush, string House,
    int Flowers, Color[] Petals)
{
    /// <summary>By the number of the look.</summary>
    public static readonly IReadOnlyList<Season> All =
    [
        Make("3FB4F2 8FDDFB FFF4D2 FFF6CE", "A6E3C4 7CCFA4 9BE07A 6FC862", "92DE5E 3F9F52 FFEBBF F8D698 E6B873 D69E55",
            "A5ECFF 4CC3F0 2A9BDD", "tree_2 tree_3", "tree_1", "bush", "house", 46, "FFFFFF FFE0EC FFF3B0"),
        Make("1FA6EE 86E0F6 FFEFD2 FFF3D0", "7FE0EE 45BEE2 FFEFC4 E8B670", "FFEDBE E2AE68 FFF8E2 F8E6BC DDB47C C99A60",
            "A5ECFF 4CC3F0 2A9BDD", "tree_4 tree_4", "tree_4", "bush_4", "house_4", 0, "FFFFFF FF9F86 8FDCFF"),
        Make("5E9FE6 B5DAF8 FFF3F0 FFFFFF", "E3EFFC B4CEF0 F4F9FF C3D7F2", "FFFFFF A9C4EC F1F6FE D5E2F6 A9C0E4 8CA8D8",
            "F0FBFF B4E2F8 86C4EE", "tree_5 tree_5", "tree_5", "bush_2", "house_2", 0, "FFFFFF"),
        Make("F07FBC FFC2DC FFF2DC FFF8E0", "FFC9DE F29BC2 C6F0DC 96DCC0", "FFD9E8 EE8DB6 FFF6E4 F9DFC0 E8A78C D68A78",
            "E4FBFF 96E2F2 58BCE0", "tree_3 tree_3", "tree_3", "bush_3", "house_3", 60, "FFFFFF FFF3B0 BFF0FF"),
        Make("46A8F0 A8E4F6 FFF6DC FFF9CC", "9EE0B4 6CC49A 6CC04C 3E9A4E", "8EDC58 2F9150 F7C9A8 E8A684 C98468 A8644E",
            "A5ECFF 4CC3F0 2A9BDD", "tree_3 tree_1", "tree_3", "bush_6", "house", 60, "FFFFFF FF9CC0 FFD94A"),
        Make("1C1A5E 5B3F9E F08FA0 FFC48A", "54479C 3C3478 463F88 302C68", "4C6896 28305E E2B49A B98CA0 8A5E8C 5E4478",
            "A894E8 5A50B8 3A3488", "tree_2 tree_3", "tree_1", "bush_5", "house_5", 30, "FFE9A8 FFC9E0 BFD8FF"),
        Make("F5A05C FFD38C FFF4D0 FFF4C4", "F2CE86 DFA050 DCC862 A9A044", "D2CE5C 8C963A F8E0B0 E8C088 BC8650 94602F",
            "E0F4F2 74BCCC 3E8AAA", "tree_7 tree_6", "tree_6", "bush_7", "house_6", 0, "FFFFFF"),
    ];

    public static Season Corner => All[0];
    public bool IsDark => this == All[5];

    /// <summary>Whole fields of them.</summary>
    public bool HasTulips => this == All[4];

    /// <summary>Woods on the hills, leaves on the ground, a fire in the house, and pumpkins.</summary>
    public bool IsAutumn => this == All[6];

    static Season Make(string sky, string hills, string ground, string lake, string far, string near, string bush, string house,
        int flowers, string petals)
    {
        return new(Colors(sky), Colors(hills), Colors(ground), Colors(lake), far.Split(' '), near, bush, house, flowers, Colors(petals));
        static Color[] Colors(string list) => [.. list.Split(' ').Select(Color.Parse)];
    }
}
