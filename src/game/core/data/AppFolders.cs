using GameFrame.Tools;

namespace GameFrame;

/// <summary>The engine's folders as the game writes paths: with "/" between the parts and none at the end.</summary>
public static class AppFolders
{
    /// <summary>
    /// What the player owns lies in "Varnlake" where this system keeps the data of its user's programs, unless the environment
    /// variable VARNLAKE_DATA names another place. What comes with the program lies beside it.
    /// </summary>
    public static Folders OfThisSystem() =>
        Folders.For("Varnlake", Path.Combine(AppContext.BaseDirectory, "StreamingAssets"), "VARNLAKE_DATA");

    /// <summary>
    /// Keeps other copies of the game out of the folder until it is disposed: each would save its own, older progress over that
    /// of the other. None when another copy is running.
    /// </summary>
    public static IDisposable? Claim(Folders folders)
    {
        var path = Path.Combine(folders.Data, "running.lock");
        try
        {
            Directory.CreateDirectory(folders.Data);
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A folder that takes no files at all is no reason to keep the player out, whatever an earlier run has left there.
            return error is IOException && File.Exists(path) ? ClaimReadOnly(path) : Stream.Null;
        }
    }

    static FileStream? ClaimReadOnly(string path)
    {
        try { return new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None); }
        catch (IOException) { return null; }
    }

    /// <summary>Saves, preferences and logs.</summary>
    public static string Persistent => Clean(Engine.Current.Folders.Data);

    /// <summary>What comes with the program, read only.</summary>
    public static string StreamingAssets => Clean(Engine.Current.Folders.Content);

    static string Clean(string path) => StringTools.ChangePathFormat(Path.GetFullPath(path)).TrimEnd('/');
}
