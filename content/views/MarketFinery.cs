using Varnlake.UI.MainMenu;

namespace Varnlake.Content;

/// <summary>
/// What the chests on the road bring for the stall, one after the other: what looks best comes first. All of it stands still, so it costs
/// nothing once it has been drawn.
/// </summary>
static class MarketFinery
{
    /// <param name="Level">The chest of this one holds it.</param>
    /// <param name="X">From the middle of the market, as its foot.</param>
    /// <param name="IsOnGround">Casts a shadow there.</param>
    /// <param name="Stall">Of this size only.</param>
    readonly record struct Thing(
        int Level, string Model, int Height, float X, float Foot, bool IsOnGround = false, int Stall = Finery.AnyStall);

    const int Middle = 1, Largest = 2;

    static readonly Thing[] Things =
    [
        // Behind the friends, on the lake, and in the sky.
        new(31, "mill", 140, 440, -52), new(61, "toy_11", 92, 348, -142), new(91, "bush_6", 56, -368, -150, true),
        new(76, "toy_6", 110, 70, 580),
        // On the roof, and on top of the flag.
        new(16, "star", 84, -52, 112), new(36, "cup", 92, 36, 104), new(41, "clock", 88, 236, 96), new(71, "crown_1", 60, -216, 188),
        // Where the stall is wide enough for them.
        new(11, "lantern_1", 112, -238, -32, Stall: Middle), new(11, "lantern_1", 112, 213, -100, Stall: Middle),
        new(11, "lantern_1", 112, -292, -32, Stall: Largest), new(11, "lantern_1", 112, 272, -102, Stall: Largest),
        new(21, "pennants", 58, -150, -262, Stall: Middle), new(21, "pennants", 58, -29, -269, Stall: Middle),
        new(21, "pennants", 58, 92, -276, Stall: Middle),
        new(21, "pennants", 58, -191, -259, Stall: Largest), new(21, "pennants", 58, -70, -266, Stall: Largest),
        new(21, "pennants", 58, 51, -273, Stall: Largest), new(21, "pennants", 58, 172, -280, Stall: Largest),
        new(51, "lantern_2", 60, -122, 2, Stall: Largest), new(51, "lantern_2", 60, 126, -22, Stall: Largest),
        new(96, "heart", 62, 284, -330, Stall: Largest), new(101, "medal_1", 96, 0, 0, Stall: Largest),
        // In front of it.
        new(6, "plant_4", 118, -236, -544, true), new(26, "egg_basket", 76, -150, -546, true), new(46, "race_car_red", 52, 52, -552, true),
        new(56, "plant_2", 88, 244, -560, true), new(66, "home_4", 64, -481, -550, true), new(81, "piggy_bank_golden", 74, -50, -550, true),
        new(86, "toy_5", 66, 148, -556, true),
    ];

    public static IEnumerable<Drawing> Pictures =>
        Things.DistinctBy(thing => thing.Model).Select(thing => Costume.Of(thing.Model, thing.Model, thing.Height, Look.Front));

    public static IEnumerable<RectNode> Make() => Things.Select(thing =>
    {
        var picture = MarketScene.Drawn(thing.Model);
        var place = Kit.Group(picture.Width, thing.Height);
        if (thing.IsOnGround)
            place.With.Add(MarketScene.Drawn("foot").Scaled(picture.Width / 170).At(0, 4 - place.Height / 2).Called(Finery.Shadow));
        place.With.Add(picture.Called(Finery.Picture));
        (place.Pivot, place.Anchored) = (new Vector2(.5f, 0), new Vector2(thing.X, thing.Foot));
        return place.Having(new Finery { level = thing.Level, stall = thing.Stall, home = place.Anchored }).Off();
    });

    // ---- as gifts

    const int GiftHeight = 190;
    const float GiftWidth = 250;

    /// <summary>Larger, by the same names.</summary>
    public static readonly Atlas Gifts = new(Finery.Gifts, Things.DistinctBy(thing => thing.Model)
        .Select(thing => Costume.Of(thing.Model, thing.Model, GiftHeight, Look.Front)));

    /// <summary>All of them in one place, of which the window that opens a chest shows one.</summary>
    public static IEnumerable<RectNode> MakeGifts() => Things.DistinctBy(thing => thing.Level).Select(thing =>
    {
        var sprite = Gifts[thing.Model];
        var picture = Kit.Group(sprite.Size.X, sprite.Size.Y).Having(new Image { Sprite = sprite, TakesHits = false });
        return picture.Scaled(Math.Min(1, GiftWidth / sprite.Size.X)).Having(new Finery { level = thing.Level }).Off();
    });
}
