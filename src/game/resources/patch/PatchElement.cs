using System.Globalization;

namespace GameFrame;

/// <summary>One line of the bundle list: what the game asks for and which file it is.</summary>
public sealed class PatchElement
{
    /// <summary>The name that the game asks for.</summary>
    public string EName = "";

    /// <summary>The file, from the folder of the list.</summary>
    public string ObfuscatorName = "";
    public string MD5 = "";
    public ulong Size;
    public int Version;

    /// <summary>None when the line is too short to be one. Without a version of its own it has that of the list.</summary>
    internal static PatchElement? Read(string line, int versionOfList)
    {
        var fields = line.Split('|');
        if (fields.Length < 4) return null;
        return new PatchElement
        {
            EName = fields[0],
            ObfuscatorName = fields[1],
            MD5 = fields[2],
            Size = ulong.Parse(fields[3], CultureInfo.InvariantCulture),
            Version = fields.Length == 5 ? int.Parse(fields[4], CultureInfo.InvariantCulture) : versionOfList,
        };
    }

    public string GetFileString() =>
        string.Create(CultureInfo.InvariantCulture, $"{EName}|{ObfuscatorName}|{MD5}|{Size}|{Version}");
}
