using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The first three of a ranking on their steps, the first in the middle and highest.</summary>
static class Podium
{
    public const float Height = 268;
    const float Wide = 286;

    public static RectNode Of(string person = "Lena") => Group(880, Height,
        Step(person, 2, Hue.Sky, 96).At(-Wide - 4, 0), Step(person, 3, Hue.Lagoon, 74).At(Wide + 4, 0), Step(person, 1, Hue.Grape, 126));

    /// <summary>Window code calls the flag "Top1_area", the name "Top1_name" and the crown "Top1_crown".</summary>
    static RectNode Step(string person, int place, Hue hue, float tall)
    {
        const float Flag = 92;
        const int Lip = 8;
        var top = tall - Height / 2;
        return Group(Wide, Height,
            Group(Wide, tall, Ground($"lip_{hue.Name}_small"), Group(0, 0, Ground($"face_{hue.Name}_small")).Stretch(bottom: Lip),
                Text(hue, Live($"Top{place}_name", person), 42, Wide - 44).Narrows().At(0, 4)).AtBottom(0),
            Picture(Live($"Top{place}_area", $"land_{place}"), Flag).At(0, top + Flag / 2 + 2),
            Picture($"Crown_{place}", 46).At(0, top + Flag + 18).Called($"Top{place}_crown"));
    }
}
