namespace Varnlake;

/// <summary>Words that nobody should have to read in a name.</summary>
public sealed class SensitiveWordConfig : BaseConfig
{
    /// <summary>Also inside another word.</summary>
    public string[] words = [];

    /// <summary>Only on their own, with whatever digits: good names hold them.</summary>
    public string[] alone = [];

    /// <summary>Those that the text holds, with commas between them.</summary>
    public string FindIn(string text)
    {
        var letters = string.Concat(text.Where(char.IsLetter));
        return string.Join(',', words.Where(word => text.Contains(word, StringComparison.OrdinalIgnoreCase))
            .Concat(alone.Where(word => letters.Equals(word, StringComparison.OrdinalIgnoreCase))));
    }
}
