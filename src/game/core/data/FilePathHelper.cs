using System.Text.RegularExpressions;

namespace GameFrame;

/// <summary>Parts of a path; nothing when the path has no such part.</summary>
public static partial class FilePathHelper
{
    /// <summary>
    /// The extension without its point. Of a name without a point, all but its first two letters: "dir/abc" gives "c". File
    /// lists of old rely on it.
    /// </summary>
    public static string? GetExName(string? path) => First(ExName(), path);
    public static string? GetFileName(string? path) => First(FileName(), path);

    /// <summary>The name before the extension; "\" paths only.</summary>
    public static string? GetTableName(string? path) => First(TableName(), path);

    /// <summary>What stands before the first point; the whole path without one.</summary>
    public static string? RemoveExName(string? path) => string.IsNullOrEmpty(path) ? null : First(BeforePoint(), path) ?? path;

    /// <summary>The last element when it has no point; "\" paths only.</summary>
    public static string? GetPackName(string? path) => First(PackName(), path);

    static string? First(Regex pattern, string? path) =>
        !string.IsNullOrEmpty(path) && pattern.Match(path) is { Success: true } match ? match.Value : null;

    [GeneratedRegex(@"(?<=\\[^\\]+.)[^\\.]+$|(?<=/[^/]+.)[^/.]+$")] private static partial Regex ExName();
    [GeneratedRegex(@"(?<=\\)[^\\]+$|(?<=/)[^/]+$")] private static partial Regex FileName();
    [GeneratedRegex(@"(?<=\\)[^\\\.]+(?=\.)")] private static partial Regex TableName();
    [GeneratedRegex(@"[^\.]+(?=\.)")] private static partial Regex BeforePoint();
    [GeneratedRegex(@"(?<=\\)[^\\\.]+$")] private static partial Regex PackName();
}
