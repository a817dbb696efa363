using System.Globalization;

namespace GameFrame;

/// <summary>
/// One part of a condition for an advert: "0" always, "-1" or nothing never, else a kind and its values, such as "[2;3]" for two
/// of three times. Parts are joined by "&amp;", when all have to hold, or by "|".
/// </summary>
public sealed class EvCondit
{
    public const int Never = -1, Always = 0, FromLevel = 1, Often = 2, OftenFromLevel = 3, Interval = 4;

    public int mType, mValue_1, mValue_2;

    /// <summary>Fails on what is no number. A part with too many values is left out.</summary>
    public static List<EvCondit> Parse(string text)
    {
        var conditions = new List<EvCondit>();
        foreach (var part in text.Split(text.Contains('&') ? '&' : '|'))
        {
            var values = part.Trim('[', ']').Split(';');
            if (part is "" or "-1") conditions.Add(new EvCondit { mType = Never });
            else if (part == "0") conditions.Add(new EvCondit { mType = Always });
            else if (values.Length is 2 or 3)
                conditions.Add(new EvCondit
                {
                    mType = Number(values[0]),
                    mValue_1 = Number(values[1]),
                    mValue_2 = values.Length > 2 ? Number(values[2]) : 0,
                });
        }
        return conditions;
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
