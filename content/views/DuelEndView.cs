using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Both sides of a duel, and how far each has come. Window code gives the crown to the winner.</summary>
abstract class DuelEndView<T> : WindowView<T> where T : DuelEndUI
{
    const float Flag = 190, Aside = 215;

    protected static RectNode Duel() => Group(800, 540,
        Glow(460, .9f).Called("Shine"),
        Side("Left", Hue.Sky, "Lena", "100%", -Aside), Side("Right", Hue.Coral, "Candy33", "84%", Aside),
        Picture("crown", 112).Called("Crown"));

    static RectNode Side(string name, Hue hue, string person, string way, float x) => Group(10, 10,
        Picture(Live($"{name}Area", "land_1"), Flag).At(x, 80),
        Text(hue, Live($"{name}Name", person), 46, 350).At(x, -76),
        Text(hue, Live($"{name}ProgressTxt", way), 88, 280).At(x, -168));
}
