using System.Text;
using System.Text.Json;

namespace Varnlake.Content;

/// <summary>A JSON file that people write, with comments and commas at will. Whatever is wrong with it has a line.</summary>
readonly struct JsonSource(string path)
{
    // Not as bytes: some editors put a mark before them.
    readonly byte[] text = Encoding.UTF8.GetBytes(File.ReadAllText(path));

    public Utf8JsonReader Read() =>
        new(text, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });

    /// <summary>Where the reader stands.</summary>
    public string Line(in Utf8JsonReader reader) => $"line {text.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n') + 1}";

    public static string Describe(JsonException error)
    {
        var what = error.Message.Split([" Path: ", " LineNumber: "], StringSplitOptions.None)[0];
        return error.LineNumber is { } line ? $"line {line + 1}: {what}" : what;
    }
}
