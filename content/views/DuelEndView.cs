using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Both sides of a duel, how far each has come, and their stars. Window code gives the crown to the winner.</summary>
abstract class DuelEndView<T> : WindowView<T> where T : DuelEndUI
{
    const float Flag = 190, Aside = 215;

    protected static RectNode Duel() => Group(800, 540,
        Glow(460, .9f).Called("Shine"),
        Side("Left", Hue.Sky, "Lena", "100%", "21", -Aside), Side("Right", Hue.Coral, "Candy33", "84%", "17", Aside),
        Picture("crown", 112).Called("Crown"));

    static RectNode Side(string name, Hue hue, string person, string way, string stars, float x) => Group(10, 10,
        Picture(Live($"{name}Area", "land_1"), Flag).At(x, 80),
        Text(hue, Live($"{name}Name", person), 46, 350).At(x, -70),
        Text(hue, Live($"{name}ProgressTxt", way), 72, 240).At(x, -146),
        Across(10, Picture("item_2002", 50), Text(hue, Live($"{name}StarCount", stars), 42, 110).Snug()).At(x, -216));
}
