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
        system ??= CultureInfo.CurrentUICulture.Name;
        CultureInfo culture;
        try { culture = CultureInfo.GetCultureInfo("en-US"); }
        catch (CultureNotFoundException) { culture = (CultureInfo)CultureInfo.InvariantCulture.Clone(); }
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = culture;
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = culture;
        return system;
    }
}
