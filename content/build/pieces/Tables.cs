using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Varnlake.Content;

/// <summary>
/// Configuration tables: one JSON file each, named as the game asks for it. A table is a list of rows, or a single record.
/// Comments are allowed; the game gets the same without them.
/// </summary>
sealed class Tables(Assembly game, Problems problems)
{
    // A column that the class does not have is a slip of the pen.
    static readonly JsonSerializerOptions Strict = new(JsonText.Options)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
    };

    static readonly JsonDocumentOptions Lenient = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    /// <summary>Tables that are called otherwise than the class of their rows.</summary>
    static readonly Dictionary<string, string> RowNames = new()
    {
        ["EffectConfig"] = "EffectData",
        ["MLanguageImageConfig"] = "ImageData",
        ["VideoBtnConfig"] = "VideoBtnData",
    };

    /// <summary>Tables that are a single record, not a list of rows.</summary>
    static readonly string[] Records = [nameof(SetConfig), nameof(SensitiveWordConfig)];

    /// <summary>False when a table has to be mended before anything can be said about the rest.</summary>
    public bool IsReadable { get; private set; } = true;

    public IEnumerable<TextAsset> Read(string data)
    {
        var folder = Path.Combine(data, "tables");
        if (!Directory.Exists(folder)) yield break;
        foreach (var path in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(path);
            var source = $"{Path.GetFileName(data)}/tables/{name}.json";
            if (Read(name, source, path) is { } table) yield return table;
            else IsReadable = false;
        }
    }

    TextAsset? Read(string name, string source, string path)
    {
        var rowName = RowNames.GetValueOrDefault(name, name);
        // Some the game has in common with its servers.
        var row = game.GetTypes().Concat(typeof(BaseConfig).Assembly.GetTypes()).FirstOrDefault(t => t.Name == rowName);
        if (row == null)
        {
            problems.Add(source, $"the game has no class {rowName} for its rows.");
            return null;
        }
        try
        {
            RefuseNull(new JsonSource(path));
            var file = File.ReadAllText(path);
            using var json = JsonDocument.Parse(file, Lenient);
            var isList = json.RootElement.ValueKind == JsonValueKind.Array;
            if (isList == Records.Contains(name))
                throw new JsonException(isList ? "the game reads a single record, without [ and ]." : "the game reads a list of rows.");
            var table = JsonSerializer.Deserialize(file, isList ? row.MakeArrayType() : row, Strict);
            if (isList && TwiceIn(((Array)table!).OfType<BaseConfig>()) is { Count: > 0 } twice)
                throw new JsonException($"two rows have the id {string.Join(", ", twice)}; the game would drop the second one.");
            return new TextAsset(name, Write(json.RootElement, isList));
        }
        catch (JsonException error)
        {
            problems.Add(source, JsonSource.Describe(error));
            return null;
        }
    }

    /// <summary>Nothing in the game expects it.</summary>
    static void RefuseNull(JsonSource source)
    {
        for (var reader = source.Read(); reader.Read();)
            if (reader.TokenType == JsonTokenType.Null) throw new JsonException($"{source.Line(reader)}: there is no value, only null.");
    }

    /// <summary>Keys that more than one row has.</summary>
    public static List<object> TwiceIn(IEnumerable<BaseConfig> rows) =>
        [.. rows.GroupBy(row => row.UniqueID).Where(group => group.Count() > 1).Select(group => group.Key)];

    /// <summary>Lists travel inside an object, for the game's reader of tables.</summary>
    static byte[] Write(JsonElement table, bool isList)
    {
        using var memory = new MemoryStream();
        using (var json = new Utf8JsonWriter(memory))
        {
            if (isList)
            {
                json.WriteStartObject();
                json.WritePropertyName(nameof(UnSerialization<int>.Datas));
            }
            table.WriteTo(json);
            if (isList) json.WriteEndObject();
        }
        return memory.ToArray();
    }
}
