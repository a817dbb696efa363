using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Two halves of the screen, one for each side; their edges lie along each other.</summary>
sealed class TurnamentLoadView : WindowView<TurnamentLoadUI>
{
    /// <summary>How steeply the edge climbs.</summary>
    const float Slope = 13;

    protected override RectNode Make() => View(
        // Beside the game it grows dark meanwhile.
        Group(0, 0).Having(new EmptyGraphic { Color = Style.Cover }, new Panorama()).Stretch().Called("Beside"),
        Half("duel_left", -1, Hue.Sky.High, Text(Hue.Sky, Live("LeftName", "Lena"), 92, 570).Align(TextAlign.Left).At(195, -60)).At(0, 391).Called("Left"),
        Half("duel_right", 1, Hue.Coral.Low, Text(Hue.Coral, Live("RightName", "Candy33"), 92, 570).Align(TextAlign.Right).At(-195, 100))
            .At(0, -430).Called("Right"),
        Group(1500, 26).Having(new Image { Sprite = Atlases.Sprite("beam"), Color = Color.Parse("FFF6C8"), TakesHits = false })
            .Turned(Slope).At(0, -14).Called("Line"),
        Picture(Live("LeftArea", "land_1"), 240).At(-250, 330),
        Picture(Live("RightArea", "land_2"), 240).At(250, -330),
        Picture("duel_pk", 300).At(0, -28).Called("PKImg"));

    /// <summary>It comes in from a corner: its edge goes on beyond the screen, so that nobody sees where the picture ends.</summary>
    /// <param name="picture">Its sprite.</param>
    /// <param name="way">From the corner: -1 is to the left.</param>
    /// <param name="corner">Its color there.</param>
    /// <param name="inside">Lies on it.</param>
    static RectNode Half(string picture, int way, Color corner, params Node[] inside)
    {
        const float Wide = 1166, Climb = 261, Size = 1188;
        return Group(1080, Size,
        [
            Group(Wide, Size).Having(new Image { Sprite = Atlases.Sprite("white"), Color = corner, TakesHits = false })
                .At(way * Wide, way * -1.7f * Climb),
            .. Enumerable.Range(0, 3).Reverse().Select(i => Picture(picture, Size).At(way * i * Wide, way * i * Climb)),
            .. inside,
        ]);
    }
}
