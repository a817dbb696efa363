using System.Globalization;
using System.Text;

namespace GameFrame;

/// <summary>The day on which the game was first started on this device, kept in a small file.</summary>
static class FirstLaunch
{
    const string Format = "yyyy-MM-dd";

    static string FilePath => GamePath.Instance.UserDataPath + "FirstLaunch.txt";

    /// <summary>The first call ever makes its day the first one.</summary>
    public static int DaysUntil(DateTime now)
    {
        var stored = SafeFile.Read(FilePath, Encoding.UTF8.GetString, error => CLog.Error($"{FilePath}: {error.Message}"));
        if (DateTime.TryParseExact(stored, Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var first))
            return (now.Date - first).Days;
        FileManager.Instance.SaveFile(FilePath, now.ToString(Format, CultureInfo.InvariantCulture), utf8: true);
        return 0;
    }
}
