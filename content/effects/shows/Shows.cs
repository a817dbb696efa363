namespace Varnlake.Content;

/// <summary>
/// What plays by itself, in windows and on the field. Each is a part for their views and templates, under the name that they know
/// it by, and can be looked at: <c>pictures Ribbon --at 0.2,0.6,1.2</c>.
/// </summary>
static class Shows
{
    public static readonly IReadOnlyList<(string Name, Func<RectNode> Make)> All =
    [
        ("Ribbon", Ribbon.Make),
        ("Box_1", () => PrizeBox.Make("SuccessBox", "SuccessBoxOpen")),
        ("Box_2", () => PrizeBox.Make("box_star", "box_star_open")),
        ("Box_3", () => PrizeBox.Make("box_egg", "box_egg")),
        ("PigAnim", () => Coins.Fall(56)),
        ("Anim_1", () => DancingStar.Make(0)),
        ("Anim_2", () => DancingStar.Make(.33f)),
        ("Anim_3", () => DancingStar.Make(.67f)),
        ("Match_Effect_xz_jb01", () => Coins.Fall()),
        ("Match_Effect_xz_jb02", Coins.FlowOver),
        ("EggCrack", () => OnField(EggCrack.Make())),
    ];

    /// <summary>A part for a view.</summary>
    public static RectNode Of(string name) => All.First(show => show.Name == name).Make().Called(name);

    /// <summary>As large as the field shows it.</summary>
    static RectNode OnField(Node thing)
    {
        const float Pixels = 300;
        return new RectNode { With = { new Node("Field") { LocalScale = new Vector3(Pixels), With = { thing } } } };
    }
}
