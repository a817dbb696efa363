using GameFrame.Tools;

namespace GameFrame;

/// <summary>The folders that the system and the package give the game, with "/" between their parts and none at the end.</summary>
public static class AppFolders
{
    /// <summary>Moves everything the player owns to another place; tests always do.</summary>
    public const string DataVariable = "VARNLAKE_DATA";

    static string application = Clean(AppContext.BaseDirectory);

    /// <summary>Saves, preferences and logs: the folder "Varnlake" where this system keeps the data of its user's programs.</summary>
    public static string Persistent
    {
        get
        {
            if (Environment.GetEnvironmentVariable(DataVariable) is { Length: > 0 } moved) return Clean(moved);
            var user = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
            return Clean(Path.Combine(user == "" ? AppContext.BaseDirectory : user, "Varnlake"));
        }
    }

    /// <summary>Where the program lies.</summary>
    public static string Application { get => application; set => application = Clean(value); }

    /// <summary>What comes with the program, read only.</summary>
    public static string StreamingAssets => Application + "/StreamingAssets";

    static string Clean(string path) => StringTools.ChangePathFormat(Path.GetFullPath(path)).TrimEnd('/');
}
