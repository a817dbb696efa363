using Varnlake.UI.MainMenu;

namespace Varnlake.Content;

/// <summary>
/// What comes to the market every few levels, long after the stall has its full size. All of it stands still, so it costs nothing once it
/// has been drawn.
/// </summary>
static class MarketFinery
{
    /// <param name="Level">The player gets it on the way to this one.</param>
    /// <param name="X">From the middle of the market, as its foot.</param>
    /// <param name="IsOnGround">Casts a shadow there.</param>
    readonly record struct Thing(int Level, string Model, int Height, float X, float Foot, bool IsOnGround = false);

    /// <summary>Whatever grows in the look that the player has chosen.</summary>
    const string Tree = "tree";
    const int TreeHeight = 270;

    /// <summary>Where a smaller stall has no roof, cloth or boards.</summary>
    static readonly Thing[] OnLargest =
    [
        new(49, "clock", 88, 236, 96), new(35, "lantern_1", 112, -292, -32), new(35, "lantern_1", 112, 272, -102),
        new(39, "pennants", 58, -191, -259), new(39, "pennants", 58, -70, -266), new(39, "pennants", 58, 51, -273),
        new(39, "pennants", 58, 172, -280),
        new(59, "lantern_2", 60, -122, 2), new(59, "lantern_2", 60, 126, -22),
    ];

    static readonly Thing[] Things =
    [
        // Behind the friends, and on the lake.
        new(27, Tree, 240, 500, -262, true), new(64, "toy_11", 84, 318, -108),
        // On the roof, and on top of the flag.
        new(19, "star", 84, -52, 112), new(69, "cup", 92, 36, 104), new(99, "crown_1", 60, -216, 188),
        .. OnLargest,
        // In front of it.
        new(11, "plant_4", 118, -236, -544, true), new(15, "plant_2", 88, 244, -560, true), new(23, "egg_basket", 76, -150, -546, true),
        new(44, "race_car_red", 52, 36, -552, true), new(54, "home_4", 84, -482, -556, true), new(74, "piggy_bank_golden", 74, -50, -550, true),
        new(79, "plant_4", 124, 496, -560, true), new(89, "star_chest", 70, 148, -556, true),
    ];

    public static IEnumerable<Drawing> Pictures =>
    [
        .. Things.Where(thing => thing.Model != Tree).Select(thing => (thing.Model, thing.Height)).Distinct()
            .Select(thing => Costume.Of(Name(thing.Model, thing.Height), thing.Model, thing.Height, Look.Front)),
        .. Season.All.Select((season, i) => Costume.Of(Name(Tree, i), season.Far[1], TreeHeight, Look.Front)),
    ];

    public static IEnumerable<RectNode> Make() => Things.Select(thing =>
    {
        var isTree = thing.Model == Tree;
        var picture = MarketScene.Drawn(Name(thing.Model, isTree ? 0 : thing.Height));
        if (isTree) picture.Called("Tree").Scaled((float)thing.Height / TreeHeight);
        var place = Kit.Group(picture.Width, thing.Height);
        if (thing.IsOnGround) place.With.Add(MarketScene.Drawn("foot").Scaled(picture.Width / 170).At(0, 4 - place.Height / 2));
        place.With.Add(picture);
        (place.Pivot, place.Anchored) = (new Vector2(.5f, 0), new Vector2(thing.X, thing.Foot));
        return place.Having(new Finery { level = thing.Level, isOnLargest = OnLargest.Contains(thing) }).Off();
    });

    static string Name(string model, int height) => $"{model}_{height}";
}
