namespace Varnlake.Content;

/// <summary>
/// What plays by itself, in windows and on the field. Each is a part for their views and templates, and can be looked at:
/// <c>pictures Ribbon --at 0.2,0.6,1.2</c>.
/// </summary>
static class Shows
{
    public static readonly IReadOnlyList<(string Name, Func<RectNode> Make)> All =
    [
        ("Ribbon", Ribbon.Make),
        ("WinBox", () => PrizeBox.Make("SuccessBox", "SuccessBoxOpen")),
        ("StarBox", () => PrizeBox.Make("box_star", "box_star_open")),
        ("CoinsFall", Coins.Fall),
        ("CoinsFlowOver", Coins.FlowOver),
        ("DancingStar", () => DancingStar.Make(0)),
        ("EggCrack", () => OnField(EggCrack.Make())),
    ];

    /// <summary>As large as the field shows it.</summary>
    static RectNode OnField(Node thing)
    {
        const float Pixels = 300;
        return new RectNode { With = { new Node("Field") { LocalScale = new Vector3(Pixels), With = { thing } } } };
    }
}
