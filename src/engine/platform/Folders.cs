namespace Awning;

/// <summary>Where the program reads and writes.</summary>
public sealed record Folders(string Content, string Data, string Temporary, string Log)
{
    /// <summary>Of the user on this system; an environment variable moves the data, as every test does.</summary>
    public static Folders For(string program, string content, string variable)
    {
        var moved = Environment.GetEnvironmentVariable(variable);
        const Environment.SpecialFolder Users = Environment.SpecialFolder.LocalApplicationData;
        var data = !string.IsNullOrEmpty(moved)
            ? moved
            : Path.Combine(Environment.GetFolderPath(Users, Environment.SpecialFolderOption.DoNotVerify), program);
        return new Folders(content, data, Path.Combine(Path.GetTempPath(), program), Path.Combine(data, "Log"));
    }

    /// <summary>A fresh place below the temporary folder.</summary>
    public static Folders Fresh()
    {
        var root = Directory.CreateTempSubdirectory("awning-").FullName;
        string In(string folder) => Path.Combine(root, folder);
        return new Folders(In("content"), In("data"), In("temp"), In("log"));
    }
}
