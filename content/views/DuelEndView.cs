using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Both sides of a duel with their stars. Window code gives the crown to the winner.</summary>
abstract class DuelEndView<T> : WindowView<T> where T : DuelEndUI
{
    const float Flag = 190, Aside = 215;

    protected static RectNode Duel() => Group(800, 480,
        Glow(460, .9f).Called("Shine"),
        Side("Left", Hue.Sky, "Lena", "21", -Aside), Side("Right", Hue.Coral, "Candy33", "17", Aside),
        Picture("crown", 112).Called("Crown"));

    static RectNode Side(string name, Hue hue, string person, string stars, float x) => Group(10, 10,
        Picture(Live($"{name}Area", "land_1"), Flag).At(x, 50),
        Text(hue, Live($"{name}Name", person), 46, 350).At(x, -100),
        Group(220, 80, Picture("item_2002", 74).At(-46, 0), Text(hue, Live($"{name}StarCount", stars), 64, 110).At(42, 0)).At(x, -178));
}
