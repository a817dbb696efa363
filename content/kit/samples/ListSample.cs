using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Lists as windows get them: one of rows, one with cards side by side. Window code fills them.</summary>
static class ListSample
{
    sealed class Place : BaseItem;

    public static RectNode Make() => View(
        Window("Ui.Settings", 900, 1500,
            Scroll("Places", 760, 560, 14, Item<Place>(760, 120, Row(760, 120, Text("Lena", 44, 400).AtLeft(40)))).AtTop(220),
            Scroll("Goods", 760, 560, 20, Item<Place>(240, 260, Card(240, 260, Picture("item_2001", 150))), columns: 3)
                .AtBottom(90),
            CloseButton().AtTopRight(-30, -30)));
}
