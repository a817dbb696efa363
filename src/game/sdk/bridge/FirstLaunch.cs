using System.Globalization;

namespace GameFrame;

/// <summary>The day on which the game was first started on this device.</summary>
static class FirstLaunch
{
    const string Key = "FirstLaunch", Format = "yyyy-MM-dd";

    /// <summary>Calendar days. The first call ever makes its day the first one.</summary>
    public static int DaysUntil(DateTime now, Settings settings)
    {
        var stored = settings.GetText(Key);
        if (DateTime.TryParseExact(stored, Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var first))
            return (now.Date - first).Days;
        settings.Set(Key, now.ToString(Format, CultureInfo.InvariantCulture));
        settings.Save();
        return 0;
    }
}
