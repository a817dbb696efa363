namespace Awning;

/// <summary>Where the program reads and writes.</summary>
public sealed record Folders(string Content, string Data, string Temporary, string Log)
{
    /// <summary>Of the user on this system; an environment variable moves the data, as every test does.</summary>
    public static Folders For(string program, string content, string variable)
    {
        var moved = Environment.GetEnvironmentVariable(variable);
        var data = !string.IsNullOrEmpty(moved)
            ? moved
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);
        return new Folders(content, data, Path.Combine(Path.GetTempPath(), program), Path.Combine(data, "Log"));
    }

    /// <summary>A fresh place below the temporary folder.</summary>
    public static Folders Fresh()
    {
        var root = Directory.CreateTempSubdirectory("awning-").FullName;
        return new Folders(Path.Combine(root, "content"), Path.Combine(root, "data"), Path.Combine(root, "temp"), Path.Combine(root, "log"));
    }
}
