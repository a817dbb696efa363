namespace GameFrame;

/// <summary>From the paths that the game writes to the names of bundles and of the assets in them.</summary>
static class BundleNames
{
    public static string Of(string path) => path.ToLowerInvariant() + AppSetting.ExtName;
    public static string OfTemplate(string path) => Of(path + ".prefab");
    public static string OfScene(string path) => Of("scene/" + path + ".engine");

    /// <summary>What follows the last "/".</summary>
    public static string LastPart(string path) => path[(path.LastIndexOf('/') + 1)..];
}
