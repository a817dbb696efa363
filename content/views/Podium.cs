using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The first three of a ranking on their steps, the first in the middle and highest.</summary>
static class Podium
{
    public const float Height = 268;
    const float Wide = 286;

    /// <param name="isCounted">Each says how far he has got.</param>
    public static RectNode Of(string person = "Lena", bool isCounted = false)
    {
        var (first, second, third) = isCounted ? (132, 114, 98) : (126, 96, 74);
        return Group(880, Height, Step(person, 2, Hue.Sky, second, isCounted).At(-Wide - 4, 0),
            Step(person, 3, Hue.Lagoon, third, isCounted).At(Wide + 4, 0), Step(person, 1, Hue.Grape, first, isCounted));
    }

    /// <summary>
    /// Window code calls the flag "Top1_area", the name "Top1_name", what he has reached "Top1_score" and the crown "Top1_crown".
    /// </summary>
    static RectNode Step(string person, int place, Hue hue, float tall, bool isCounted)
    {
        const float Flag = 92;
        const int Lip = 8;
        var top = tall - Height / 2;
        var name = Text(hue, Live($"Top{place}_name", person), 42, Wide - 44).Narrows();
        var words = isCounted
            ? Group(Wide, 84, name.At(0, 19), Text(hue, Live($"Top{place}_score", "124"), 34, Wide - 44).At(0, -21))
            : Group(Wide, 48, name);
        return Group(Wide, Height,
            Group(Wide, tall, Ground($"lip_{hue.Name}_small"), Group(0, 0, Ground($"face_{hue.Name}_small")).Stretch(bottom: Lip),
                words.At(0, Lip / 2)).AtBottom(0),
            Picture(Live($"Top{place}_area", $"land_{place}"), Flag).At(0, top + Flag / 2 + 2),
            Picture($"Crown_{place}", 46).At(0, top + Flag + 18).Called($"Top{place}_crown"));
    }
}
