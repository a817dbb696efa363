using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace GameFrame.Tools;

/// <summary>Small text helpers. Most answer nothing for an empty text.</summary>
public static class StringTools
{
    public static string ChangePathFormat(string path) => path.Replace('\\', '/');

    public static string[]? SplitStr(string? text, char separatorChar) =>
        string.IsNullOrEmpty(text) ? null : text.Split(separatorChar);

    public static string[]? Split(string? text, string? pattern) =>
        string.IsNullOrEmpty(text) || string.IsNullOrEmpty(pattern) ? null : Regex.Split(text, pattern);

    public static List<string>? Split2(string? text, string? pattern) => Split(text, pattern)?.ToList();

    public static string? GetFirstMatch(string? text, string? pattern)
    {
        if (string.IsNullOrEmpty(text) || string.IsNullOrEmpty(pattern)) return null;
        var first = Regex.Match(text, pattern).Value;
        return first == "" ? null : first;
    }

    public static string[]? GetAllMatchs(string? text, string? pattern) => GetAllMatchs2(text, pattern)?.ToArray();

    public static List<string>? GetAllMatchs2(string? text, string? pattern)
    {
        if (string.IsNullOrEmpty(text) || string.IsNullOrEmpty(pattern)) return null;
        var all = Regex.Matches(text, pattern).Select(match => match.Value).ToList();
        return all.Count == 0 ? null : all;
    }

    public static string? Replace(string? text, string? pattern, string? replacement) =>
        string.IsNullOrEmpty(text) || string.IsNullOrEmpty(pattern) || replacement == null
            ? null
            : Regex.Replace(text, pattern, replacement);

    public static string? RemoveReturn(string? text) => Replace(text, "\r\n|\r|\n", "");

    /// <summary>a.b.c gives a.b; abc stays.</summary>
    public static string? RemoveExName(string? text) => GetFirstMatch(text, @".+(?=\.)") ?? text;

    /// <summary>a.b.c gives c; abc gives nothing.</summary>
    public static string? GetExName(string? text) => GetFirstMatch(text, @"(?<=\.)[^\.]+$");

    /// <summary>Plain decimals only: -12, 3. and 3.5, but neither .5 nor 1e3 nor +1.</summary>
    public static bool IsNumber(string text) => Regex.IsMatch(text, @"^\-?[0-9]+(\.[0-9]*)?$");

    /// <summary>Cuts the text before occurrence n (from 0) of the character, or before its last when there are fewer.</summary>
    public static string SubstringIndexOf(string text, char ch, int n)
    {
        if (n < 0) return text;
        var cut = -1;
        for (var i = 0; i < text.Length && n >= 0; i++)
        {
            if (text[i] != ch) continue;
            cut = i;
            n--;
        }
        return cut < 0 ? text : text[..cut];
    }

    /// <summary>Fills {0}, {1} ... as long as the number is below both the count of placeholders and of arguments.</summary>
    public static string Format(string text, params object?[] args)
    {
        var count = Math.Min(Regex.Count(text, @"\{[0-9]+\}"), args.Length);
        for (var i = 0; i < count; i++) text = text.Replace($"{{{i}}}", args[i]?.ToString());
        return text;
    }

    /// <summary>The UTF-16 bytes as one little-endian number: for a single character its code.</summary>
    public static int String2Unicode(string text)
    {
        var code = 0;
        var bytes = Encoding.Unicode.GetBytes(text);
        for (var i = 0; i < Math.Min(bytes.Length, 4); i++) code |= bytes[i] << 8 * i;
        return code;
    }

    public static List<int> String2Unicodes(string text) => [.. text.Select(ch => (int)ch)];

    /// <summary>Whether the offered version is newer: 1.2.10 is newer than 1.2.9, and 1.2 is the same as 1.2.0.</summary>
    public static bool isNeedUpdata(string offered, string? current)
    {
        if (string.IsNullOrEmpty(current)) return true;
        var (offer, have) = (offered.Split('.'), current.Split('.'));
        for (var i = 0; i < Math.Max(offer.Length, have.Length); i++)
        {
            var (a, b) = (Piece(offer, i), Piece(have, i));
            if (a != b) return a > b;
        }
        return false;
    }

    static int Piece(string[] version, int i) => i < version.Length ? int.Parse(version[i], CultureInfo.InvariantCulture) : 0;
}
