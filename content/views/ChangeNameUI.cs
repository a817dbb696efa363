using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class ChangeNameView : WindowView<ChangeNameUI>
{
    const float Width = 700, Flag = 96, Gap = 14;

    protected override RectNode Make() => View(
        Window("Ui.Name", 840, "BtnCancel",
            Group(Width, 128,
                Picture(Live("MainIcon", "land_1"), 128).AtLeft(0),
                Field("Ui.NameHint", 408).AtLeft(148),
                IconButton(Hue.Sky, "ic_dice", 112).AtRight(6).Called("PenBtn")),
            Inset(Width, 5 * (Flag + Gap) + 46, Choices()),
            MainButton("Sure").Called("BtnClose")).At(0, 140).Having(new PopIn()));

    /// <summary>One flag, of which window code makes the others.</summary>
    static RectNode Choices()
    {
        var (group, ring) = (new ToggleGroup(), Picture("cycle_2", Flag + 20));
        var flag = Group(Flag, Flag, ring, Group(Flag, Flag, Picture("land_1", Flag).Called("AreaIcon")).Called("Background"));
        flag.Having(new EmptyGraphic(), new Toggle { Mark = ring, Group = group }).Yielding().Called("Toggle");
        return Group(0, 0, flag).Stretch().Called("Content").Having(
            group, new Grid { Cell = new Vector2(Flag), Spacing = new Vector2(Gap), Columns = 6, Align = new Vector2(.5f) });
    }
}
