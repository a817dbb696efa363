namespace GameFrame;

/// <summary>Texts of the framework itself.</summary>
public static class GameFrameLang
{
    static readonly Dictionary<string, string> Texts = [];

    /// <summary>The key itself when it has no text.</summary>
    public static string Get(string key) => Texts.GetValueOrDefault(key, key).Replace("\\n", "\n");
}
