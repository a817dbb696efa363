using System.Globalization;

namespace GameFrame;

/// <summary>One file of an <see cref="ABResInfo"/>.</summary>
public sealed class ABResFile
{
    public string File = "";
    public string ObfuscatorName = "";
    public string MD5 = "";
    public ulong Size;

    /// <summary>It comes with the program.</summary>
    public bool isStreaming;

    /// <summary>The list in which it changed last.</summary>
    public int Version;

    public string GetFileString() => string.Create(CultureInfo.InvariantCulture, $"{File}|{MD5}|{Size}|{isStreaming}|{Version}");

    /// <summary>A line of five fields is one that <see cref="GetFileString"/> wrote.</summary>
    internal static ABResFile? Read(string line, int versionOfList, bool isStreaming) => line.Split('|') switch
    {
        [var file, var md5, var size, var streaming, var version] => new ABResFile
        {
            File = file,
            MD5 = md5,
            Size = Number(size),
            isStreaming = bool.Parse(streaming),
            Version = int.Parse(version, CultureInfo.InvariantCulture),
        },
        [var file, var obfuscated, var md5, var size, ..] => new ABResFile
        {
            File = file,
            ObfuscatorName = obfuscated,
            MD5 = md5,
            Size = Number(size),
            isStreaming = isStreaming,
            Version = isStreaming ? versionOfList : 0,
        },
        _ => null,
    };

    static ulong Number(string text) => ulong.Parse(text, CultureInfo.InvariantCulture);
}

/// <summary>A list of bundle files as text: its version, then one line for each file.</summary>
public sealed class ABResInfo : IDisposable
{
    public int Version;
    public string VersionData;
    public readonly Dictionary<string, ABResFile> dicFileInfo = [];

    /// <param name="text">Lines end in a line feed, fields in "|".</param>
    /// <param name="isStreaming">Holds for files whose line does not say it.</param>
    public ABResInfo(string text, bool isStreaming)
    {
        var lines = text.Split('\n');
        var header = lines[0].Split('|');
        (Version, VersionData) = (int.Parse(header[0], CultureInfo.InvariantCulture), header[1]);
        foreach (var line in lines.AsSpan(1))
            if (ABResFile.Read(line, Version, isStreaming) is { } file) dicFileInfo.Add(file.File, file);
    }

    public void Dispose() => dicFileInfo.Clear();
}
