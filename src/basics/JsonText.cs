using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Awning;

/// <summary>
/// The one way in which saves, tables and messages become JSON and back: public fields under their exact names, in the order
/// of their declaration, after properties that can be set. Unknown names are ignored; absent ones keep what the constructor gave
/// them, and so do texts, lists and objects that are null.
/// </summary>
public static class JsonText
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        // A number that went wrong must not keep the rest of a save from being written.
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new WholeInt(), new WholeLong(), new PlainDate() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { IgnoreNull } },
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>The object that begins at the first "{"; what stands before and after it does not count.</summary>
    public static T? ReadObject<T>(string text) => Read<T>(text, '{');

    /// <summary>The list that begins at the first "["; what stands before and after it does not count.</summary>
    public static T? ReadList<T>(string text) => Read<T>(text, '[');

    static T? Read<T>(string text, char opening)
    {
        var start = text.IndexOf(opening);
        if (start < 0) throw new JsonException($"There is no '{opening}' in the text.");
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text, start, text.Length - start));
        return JsonSerializer.Deserialize<T>(ref reader, Options);
    }

    /// <summary>A list that somebody has left out as null must not fail whoever counts on one.</summary>
    static void IgnoreNull(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member.PropertyType.IsValueType || member.Set is not { } set) continue;
            member.Set = (owner, value) =>
            {
                if (value != null) set(owner, value);
            };
        }
    }

    /// <summary>Hand-made tables hold 3.0 for 3, and sometimes 3.5 where only 3 is meant.</summary>
    static double Whole(ref Utf8JsonReader reader, double lowest, double highest)
    {
        var value = Math.Truncate(reader.GetDouble());
        return value >= lowest && value <= highest ? value : throw new JsonException($"{value} is out of range.");
    }

    sealed class WholeInt : JsonConverter<int>
    {
        public override int Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TryGetInt32(out var value) ? value : (int)Whole(ref reader, int.MinValue, int.MaxValue);

        public override void Write(Utf8JsonWriter writer, int value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(value);
    }

    sealed class WholeLong : JsonConverter<long>
    {
        public override long Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TryGetInt64(out var value) ? value : (long)Whole(ref reader, long.MinValue, long.MaxValue);

        public override void Write(Utf8JsonWriter writer, long value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(value);
    }

    sealed class PlainDate : JsonConverter<DateTime>
    {
        const string Format = "MM/dd/yyyy HH:mm:ss";

        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            DateTime.TryParse(reader.GetString(), CultureInfo.InvariantCulture, out var value)
                ? value
                : throw new JsonException($"'{reader.GetString()}' is no date.");

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString(Format, CultureInfo.InvariantCulture));
    }
}
