using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>
/// Above the racks both sides run toward the middle: whose bar gets there first has won. The border between them leans to whoever has
/// fewer stars.
/// </summary>
sealed class TurnamentAddView : WindowView<TurnamentAddUI>
{
    const float Height = 162, Flag = 114, Bar = 330;

    /// <summary>Free beside each, as everywhere above the racks. What lies on it keeps clear of its round end.</summary>
    const float Edge = 14, Lip = 12;

    protected override RectNode Make() => View(
        IconButton(Hue.Lagoon, "ic_gear", 104).AtTopLeft(28, 28).Called("BtnSet"),
        Group(550, 68, Ground("well"), Text(Hue.Lagoon, "Ui.DuelGoal", Style.Value, 510)).AtTop(46, -95),
        Side("Left", Hue.Sky, "Lena", "18", "62%", isLeft: true).AtTopLeft(0, 154),
        Side("Right", Hue.Coral, "Candy33", "12", "50%", isLeft: false).AtTopRight(0, 154),
        Picture("cup", 92).AtTop(182));

    static RectNode Side(string name, Hue hue, string person, string stars, string percent, bool isLeft)
    {
        RectNode Pin(RectNode piece, float inside, float y) => isLeft ? piece.AtLeft(inside, y) : piece.AtRight(inside, y);
        var align = isLeft ? TextAlign.Left : TextAlign.Right;
        // It grows and shrinks toward the middle.
        var ground = Group(540 - Edge, Height, Ground($"lip_{hue.Name}_large"), Group(0, 0, Ground($"face_{hue.Name}_large")).Stretch(bottom: Lip))
            .Called($"{name}Bg_1");
        var bar = TallBar(hue, $"{name}Fill", Bar, .6f);
        var flag = Picture(Live($"{name}Area", "land_1"), Flag);
        if (!isLeft)
        {
            // Ice stops the opponent.
            bar.Find("RightFill")!.Add(new IceLook { frozen = Atlases.Sprite("fill_sky") });
            flag.Add(new IceLook());
            Picture("item_3003", Flag).Called("RightIce").Off().SetParent(flag);
        }
        var score = Group(540, Height,
            Pin(flag, 14, 0),
            Pin(Text(hue, Live($"{name}Name", person), 36, 200).Narrows().Align(align), 146, 42),
            Pin(Picture("item_2002", 48), 366, 44).Called($"{name}Star"),
            Pin(Text(hue, Live($"{name}StarCount", stars), 40, 60), 416, 43),
            Pin(isLeft ? bar : bar.Mirrored(), 146, -24),
            Pin(Text(hue, Live($"{name}ProgressTxt", percent), 52, 160), 231, -24)).Called($"{name}Score");
        ground.Anchor = ground.Pivot = score.Anchor = score.Pivot = new Vector2(isLeft ? 0 : 1, .5f);
        ground.At(isLeft ? Edge : -Edge, 0);
        score.At(isLeft ? Edge : -Edge, Lip / 2);
        return Group(540, Height, ground, score).Called(name);
    }
}
