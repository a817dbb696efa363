using System.Text.Json;

namespace GameFrame;

/// <summary>Reads what the platform sends, and keeps the account of the last login for the next start.</summary>
public static class Util
{
    public const string SaveFileName = "LoginUserInfo.txt";

    static string FilePath => GamePath.Instance.UserDataPath + SaveFileName;

    /// <summary>An object's members; none of them for any other text.</summary>
    public static Dictionary<string, object?> DataParse(string? data)
    {
        try { return JsonSerializer.Deserialize<Dictionary<string, object?>>(data ?? "") ?? []; }
        catch (JsonException) { return []; }
    }

    /// <summary>The objects of a list; none of them for any other text, and nothing for what is no object.</summary>
    public static List<Dictionary<string, object?>?> DataParses(string? data)
    {
        try
        {
            return [.. (JsonSerializer.Deserialize<List<JsonElement>>(data ?? "") ?? [])
                .Select(one => one.ValueKind == JsonValueKind.Object ? DataParse(one.GetRawText()) : null)];
        }
        catch (JsonException) { return []; }
    }

    /// <summary>A member of an object as text; empty when there is none.</summary>
    public static string TextOf(string? data, string key) => DataParse(data).GetValueOrDefault(key)?.ToString() ?? "";

    /// <summary>The same as a number; 0 for anything else.</summary>
    public static int NumberOf(string? data, string key) => int.TryParse(TextOf(data, key), out var number) ? number : 0;

    /// <summary>An account in the platform's own form: {userId=12, type=1}. The first value of a name counts.</summary>
    public static LoginUserData? ResolveUserInfo(string? userStr)
    {
        if (string.IsNullOrEmpty(userStr))
        {
            CLog.Log("Login:用户数据解析失败，用户数据为空");
            return null;
        }
        var values = new Dictionary<string, string>();
        foreach (var piece in userStr.Trim('{').Trim('}').Split(','))
            if (piece.Split('=', 2) is [var name, var value]) values.TryAdd(name.Trim(), value);
        var user = new LoginUserData();
        foreach (var field in typeof(LoginUserData).GetFields())
            if (!field.IsLiteral) field.SetValue(user, values.GetValueOrDefault(field.Name, ""));
        return user;
    }

    /// <summary>Nothing before the first login, after a log-out, and when the file does not read.</summary>
    public static LoginUserData? ReadLoginUserInfo() =>
        SafeFile.Read(FilePath, Decode, error => CLog.Error($"{SaveFileName}: {error.Message}"));

    public static void SaveLoginUserInfo(LoginUserData loginUserData) =>
        FileManager.Instance.SaveFileByEncrypt(FilePath, JsonText.Write(loginUserData), true);

    static LoginUserData Decode(byte[] bytes)
    {
        string text;
        try { text = FileCrypto.DecryptToString(bytes); }
        // Older versions had a key of its own for it. Without the account that is in it the player would be a guest again.
        catch (Exception) { text = FileCrypto.Decipher(bytes, GameConst.LoginUserKey); }
        return JsonText.ReadObject<LoginUserData>(text)!;
    }

    public static void DeleteLoginInfo() => FileManager.Instance.DeleteFile(FilePath);
}
