using System.Security.Cryptography;
using System.Text;

namespace Varnlake.Content;

/// <summary>
/// Remembers what a folder was last built from, and how its files looked then. While both are the same there is no work.
/// </summary>
sealed class Stamp
{
    readonly string path, sources, folder;

    /// <param name="kept">Where stamps are kept.</param>
    /// <param name="data">The folder with tables and texts.</param>
    /// <param name="with">Whatever else makes a difference.</param>
    public Stamp(string kept, string folder, string data, string with)
    {
        this.folder = folder;
        Name = Hash(folder);
        path = Path.Combine(kept, Name + ".stamp");
        var text = new StringBuilder(with);
        text.Append(CodeVersion.Of(typeof(Stamp).Assembly));
        foreach (var place in (string[])["tables", "texts"]) Describe(Path.Combine(data, place), text, withContent: true);
        sources = text.ToString();
    }

    /// <summary>Stands for the folder.</summary>
    public string Name { get; }

    public bool IsFresh => File.Exists(path) && File.ReadAllText(path) == Now();

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, Now());
    }

    string Now() => Hash(Describe(folder, new StringBuilder(sources), withContent: false).ToString());

    static StringBuilder Describe(string folder, StringBuilder text, bool withContent)
    {
        if (!Directory.Exists(folder)) return text;
        var files = new DirectoryInfo(folder).GetFiles("*", SearchOption.AllDirectories);
        foreach (var file in files.OrderBy(f => f.FullName, StringComparer.Ordinal))
        {
            text.Append('\n').Append(file.FullName).Append(' ');
            if (withContent) text.Append(Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(file.FullName))));
            else text.Append(file.Length).Append(' ').Append(file.LastWriteTimeUtc.Ticks);
        }
        return text;
    }

    static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
