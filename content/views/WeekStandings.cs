using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The ranking of the week inside a window: three winners side by side, and the rows around the player.</summary>
static class Week
{
    public const float Wide = 900;
    const float Tall = 132, Gap = 13.75f;

    /// <summary>In one line, where there is little room.</summary>
    public static RectNode Podium() => Across(8, First(1), First(2), First(3));

    static RectNode First(int place) => Group(250, 104,
        Picture($"rank_{place}", 62).At(-32, 20), Picture(Live($"Top{place}_area", $"land_{place}"), 60).At(32, 20),
        Text(Live($"Top{place}_name", "Lena"), 32, 250).Narrows().At(0, -34));

    /// <param name="rows">So many can be seen.</param>
    public static RectNode Rows(float rows)
    {
        var (height, mine) = (rows * (Tall + Gap), Group(0, 0).Called("Rank"));
        mine.Anchor = new Vector2(.5f, 1);
        return Group(Wide, height, Scroll("Content", Wide, height, Gap, Row()).Called("Scroll"), mine);
    }

    static RectNode Row()
    {
        var ground = Group(727, Tall).Having(
            new Image { Sprite = Atlases.Sprite("ranklistbg"), Kind = ImageKind.Sliced, TakesHits = false }).Called("Bg");
        return Item<SuccessSortItem>(Wide, Tall, ground,
            Text(Live("Rank", "968"), 46, 130).At(-260, 4), Picture(Live("Area", "land_1"), 84).At(-146, 4),
            Text(Live("Name", "Lena"), 44, 244).Narrows().Align(TextAlign.Left).At(31, 4),
            Picture("item_2002", 60).At(192, 4).Called("Star").Off(),
            Text(Live("Points", "86"), 46, 110).Align(TextAlign.Right).At(284, 18),
            Text("Ui.WeekStars", 30, 130).Narrows().Align(TextAlign.Right).Tinted(Style.OnPaperQuiet).At(274, -24).Called("PointsWord"),
            Text(Hue.Leaf, Live("Gained", "+20"), 44, 130).At(376, 66).Off()).Called("SortItem");
    }
}
