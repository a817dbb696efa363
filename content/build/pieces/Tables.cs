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

    public IEnumerable<TextAsset> Read(string data)
    {
        var folder = Path.Combine(data, "tables");
        if (!Directory.Exists(folder)) yield break;
        foreach (var path in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(path);
            var source = $"{Path.GetFileName(data)}/tables/{name}.json";
            if (Read(name, source, File.ReadAllText(path)) is { } table) yield return table;
        }
    }

    TextAsset? Read(string name, string source, string file)
    {
        var rowName = RowNames.GetValueOrDefault(name, name);
        var row = game.GetTypes().FirstOrDefault(t => t.Name == rowName);
        if (row == null)
        {
            problems.Add(source, $"the game has no class {rowName} for its rows.");
            return null;
        }
        try
        {
            using var json = JsonDocument.Parse(file, Lenient);
            var isList = json.RootElement.ValueKind == JsonValueKind.Array;
            var table = JsonSerializer.Deserialize(file, isList ? row.MakeArrayType() : row, Strict);
            if (isList) CheckKeys(source, ((Array)table!).OfType<BaseConfig>());
            return new TextAsset(name, Write(json.RootElement, isList));
        }
        catch (JsonException error)
        {
            var what = error.Message.Split(" Path: ")[0];
            problems.Add(source, error.LineNumber is { } line ? $"line {line + 1}: {what}" : what);
            return null;
        }
    }

    void CheckKeys(string source, IEnumerable<BaseConfig> rows)
    {
        var keys = new HashSet<object>();
        foreach (var row in rows)
        {
            object key;
            try { key = row.UniqueID; }
            catch (NotImplementedException) { return; }
            if (!keys.Add(key)) problems.Add(source, $"two rows have the id {key}; the game would drop the second one.");
        }
    }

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
