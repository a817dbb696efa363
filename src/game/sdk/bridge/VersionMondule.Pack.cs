/*
 * Finds a game's pack folder by asking for its asset pack.
 */
namespace GameFrame;

public sealed partial class VersionMondule
{
    private static partial string? PackFolder(string game) => SDKToolManager.Instance.GetGoogleAssetPath(game);
}
