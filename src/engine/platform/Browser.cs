namespace Awning;

/// <summary>The player's browser.</summary>
public static class Browser
{
    /// <summary>Shows a page of the web. Any other address could start a program: then nothing happens.</summary>
    public static bool Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https")
            return Engine.Current.Window?.OpenPage(page.AbsoluteUri) == true;
        Log.Warning($"'{address}' is no page of the web.");
        return false;
    }
}
