using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Varnlake.Content;

/// <summary>
/// The words of the game: a file for each language, named after its column, that gives every key its text.
/// A language is shipped when it has a file, and then it must have all texts.
/// </summary>
sealed partial class Texts
{
    readonly Problems problems;
    readonly string place;

    /// <summary>Language, then key, then text.</summary>
    readonly Dictionary<string, Dictionary<string, string>> texts = [];

    /// <param name="place">The folder among the data.</param>
    /// <param name="row">The class that has a field for each language.</param>
    public Texts(string data, string place, Type row, Problems problems)
    {
        (this.problems, this.place) = (problems, $"{Path.GetFileName(data)}/{place}");
        var folder = Path.Combine(data, place);
        if (!Directory.Exists(folder)) return;
        var columns = row.GetFields().Where(f => f.FieldType == typeof(string) && f.Name != "id")
            .ToDictionary(f => f.Name, StringComparer.OrdinalIgnoreCase);
        foreach (var path in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(path);
            if (columns.TryGetValue(name, out var column))
            {
                if (Read(name, path) is { } words) texts[column.Name] = words;
            }
            else problems.Add(Source(name), $"there is no such language; known are {string.Join(", ", columns.Keys)}.");
        }
        Keys = [.. texts.Values.SelectMany(t => t.Keys).Distinct()];
        Check();
    }

    /// <summary>False when a file has to be mended before anything can be said about the rest.</summary>
    public bool IsReadable { get; private set; } = true;

    public IEnumerable<string> Languages => texts.Keys;

    /// <summary>In the order of the first language, which is that of the rows.</summary>
    public IReadOnlyList<string> Keys { get; } = [];

    public string? Find(string language, string key) => texts.GetValueOrDefault(language)?.GetValueOrDefault(key);

    /// <summary>One row a key, as the game reads it.</summary>
    public IEnumerable<Dictionary<string, string>> Rows => Keys.Select(key =>
    {
        var row = new Dictionary<string, string> { ["id"] = key };
        foreach (var (language, words) in texts) row[language] = words.GetValueOrDefault(key, "");
        return row;
    });

    string Source(string language) => $"{place}/{language}.json";

    /// <summary>None when it can't be read: then the others are not held against it.</summary>
    Dictionary<string, string>? Read(string language, string path)
    {
        var (source, words, key) = (new JsonSource(path), new Dictionary<string, string>(), "");
        try
        {
            for (var reader = source.Read(); reader.Read();)
                if (reader.CurrentDepth == 0 && reader.TokenType is not (JsonTokenType.StartObject or JsonTokenType.EndObject))
                    throw new JsonException("it has to be an object of keys with their texts: { \"Hello\": \"Hello XX!\" }.");
                else if (reader.TokenType == JsonTokenType.PropertyName) key = reader.GetString()!;
                else if (reader.TokenType == JsonTokenType.String && reader.CurrentDepth == 1)
                {
                    if (!words.TryAdd(key, reader.GetString()!))
                        problems.Add(Source(language), $"{source.Line(reader)}: '{key}' is there twice.");
                }
                else if (reader.CurrentDepth > 0)
                    throw new JsonException($"{source.Line(reader)}: '{key}' is no text.");
            return words.Count > 0 ? words : throw new JsonException("there is no text in it.");
        }
        catch (JsonException error)
        {
            problems.Add(Source(language), JsonSource.Describe(error));
            IsReadable = false;
            return null;
        }
    }

    void Check()
    {
        foreach (var key in Keys)
        {
            // Whatever most languages agree on is right; the first one decides where there are two.
            var marks = texts.Values.Where(t => t.ContainsKey(key)).GroupBy(t => Marks(t[key])).MaxBy(g => g.Count())!.Key;
            foreach (var (language, words) in texts)
                if (MistakeIn(words.GetValueOrDefault(key), marks) is { } mistake)
                    problems.Add(Source(language), $"'{key}' {mistake}");
        }
    }

    static string? MistakeIn(string? text, string marks)
    {
        if (text == null) return "has no text.";
        if (string.IsNullOrWhiteSpace(text)) return "is empty, so nothing would be shown.";
        if (Marks(text) != marks) return $"has the marks [{Marks(text)}], but other languages have [{marks}].";
        var unknown = string.Concat(text.EnumerateRunes().Where(r => r.Value > ' ' && !Font.Default.Has(r.Value)).Distinct());
        return unknown == "" ? null : $"needs the letters '{unknown}', which no font has.";
    }

    /// <summary>What code puts words into, in a fixed order. How many digits a number has is up to each language.</summary>
    static string Marks(string text) => string.Join(" ", Mark().Matches(text).Select(m => m.Value).Order(StringComparer.Ordinal));

    [GeneratedRegex(@"\{\d+(?=(:0+)?\})|XX|YY|ZZ|</?(b|color)\b[^>]*>")]
    private static partial Regex Mark();
}
