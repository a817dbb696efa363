using System.Globalization;

namespace Varnlake.Desktop;

/// <summary>When the game was started on this device, and how often. Making one counts this start.</summary>
sealed class Launches
{
    const string FirstDay = "FirstLaunch", DayFormat = "yyyy-MM-dd", Count = "Launches", LastTime = "LastLaunch";

    readonly Clock clock;
    readonly DateTime first;

    public Launches(Clock clock, SavedValues settings, string version)
    {
        this.clock = clock;
        if (!TryReadDay(settings.GetText(FirstDay), out first)) settings.Set(FirstDay, Day(first = clock.Now.Date));
        Last = long.TryParse(settings.GetText(LastTime), out var last) ? last : 0;
        settings.Set(LastTime, $"{clock.UtcNow.ToUnix()}");
        settings.Set(Count, All = settings.GetInt(Count) + 1);
        settings.Set(Count + version, OfThisVersion = settings.GetInt(Count + version) + 1);
    }

    /// <summary>With this one.</summary>
    public int All { get; }
    public int OfThisVersion { get; }

    /// <summary>In Unix milliseconds. There is no last time before the second start.</summary>
    public long First => clock.ToUtc(first).ToUnix();
    public long Last { get; }

    /// <summary>Calendar days.</summary>
    public int DaysSinceFirst => (clock.Now.Date - first).Days;

    static string Day(DateTime day) => day.ToString(DayFormat, CultureInfo.InvariantCulture);

    static bool TryReadDay(string text, out DateTime day) =>
        DateTime.TryParseExact(text, DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out day);
}
