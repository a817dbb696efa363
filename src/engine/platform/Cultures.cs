using System.Globalization;

namespace Awning;

/// <summary>
/// One culture for all threads, before anything is read: a stored 0.5 must not depend on the system's language.
/// </summary>
static class Cultures
{
    static string? system;

    /// <returns>What it was before the first time.</returns>
    public static string Fix()
    {
        var named = OperatingSystem.IsLinux() ? Named(Environment.GetEnvironmentVariable) : null;
        system ??= named ?? CultureInfo.CurrentUICulture.Name;
        CultureInfo culture;
        try { culture = CultureInfo.GetCultureInfo("en-US"); }
        catch (CultureNotFoundException) { culture = (CultureInfo)CultureInfo.InvariantCulture.Clone(); }
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = culture;
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = culture;
        return system;
    }

    /// <summary>
    /// By the rules of Linux: empty names count as none, and beside a country the player may have chosen another language. The
    /// runtime knows neither.
    /// </summary>
    internal static string? Named(Func<string, string?> variable)
    {
        string? First(params ReadOnlySpan<string> names)
        {
            foreach (var name in names)
                if (variable(name) is { Length: > 0 } value) return value.Split(':', '.', '@')[0].Replace('_', '-');
            return null;
        }
        var country = First("LC_ALL", "LC_MESSAGES", "LANG");
        return country is null or "C" or "POSIX" ? null : First("LANGUAGE") ?? country;
    }
}
