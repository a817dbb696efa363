using System.Text;
using GameFrame.Tools;

namespace GameFrame;

/// <summary>
/// "UserData.txt" as text. Its dialect knows no escapes, so a text that it cannot carry is written as Base64 behind a mark.
/// Files from before the mark read as ever.
/// </summary>
static class UserDataFile
{
    const string Mark = "base64:";

    public static string Write(IEnumerable<UserVariable> variables) =>
        Json.ToJson(new UserData { UserDataList = [.. variables.Select(Encode)] });

    /// <summary>Fails on a text that is cut off: half a table would pass for a whole one, without the player's account.</summary>
    public static List<UserVariable> Read(string text)
    {
        text = text.TrimStart('\uFEFF');
        if (!IsWhole(text)) throw new InvalidDataException("The preferences are not complete.");
        var list = Json.ToObject<UserData>(text)?.UserDataList ?? throw new InvalidDataException("The preferences do not read.");
        foreach (var variable in list) (variable.Key, variable.StrVar) = (Decode(variable.Key), Decode(variable.StrVar));
        return list;
    }

    /// <summary>Every bracket outside of a text is closed by its own kind, and no part is blank, as a power cut can leave it.</summary>
    static bool IsWhole(string text)
    {
        if (text.Contains('\0')) return false;
        var (open, isInText) = (new Stack<char>(), false);
        foreach (var ch in text)
        {
            if (ch == '"') isInText = !isInText;
            else if (isInText) continue;
            else if (ch is '{' or '[') open.Push(ch);
            else if (ch is '}' or ']' && (!open.TryPop(out var first) || first != (ch == '}' ? '{' : '['))) return false;
        }
        return open.Count == 0 && !isInText;
    }

    static UserVariable Encode(UserVariable v) =>
        UserVariable.BuildVariable(Encode(v.Key)!, Encode(v.StrVar), v.IntVar, v.FloatVar);

    static string? Encode(string? text) =>
        text != null && (text.AsSpan().ContainsAny("\"\r\n\0") || text.StartsWith(Mark, StringComparison.Ordinal))
            ? Mark + Convert.ToBase64String(Encoding.UTF8.GetBytes(text))
            : text;

    static string? Decode(string? text)
    {
        if (text == null || !text.StartsWith(Mark, StringComparison.Ordinal)) return text;
        try { return Encoding.UTF8.GetString(Convert.FromBase64String(text[Mark.Length..])); }
        catch (FormatException) { return text; }
    }
}
