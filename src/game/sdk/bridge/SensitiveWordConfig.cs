namespace Varnlake;

/// <summary>Words that nobody should have to read in a name, on their own or inside another word.</summary>
public sealed class SensitiveWordConfig : BaseConfig
{
    public string[] words = [];

    /// <summary>Those that the text holds, with commas between them.</summary>
    public string FindIn(string text) =>
        string.Join(',', words.Where(word => text.Contains(word, StringComparison.OrdinalIgnoreCase)));
}
