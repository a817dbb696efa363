/*
 * Turns the saved fields of an object into JSON and back by reflection. Writing picks a form by
 * the runtime type of the value, reading by the declared type of the field, so a form added on one
 * side needs its match on the other. Both recurse: lists go item by item, and an object without a
 * form of its own becomes a nested JSON object of its saved fields. A BranchMap is handed down the
 * recursion to name nodes, components and assets as texts and to find them again.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Awning;

/// <summary>Names for what a stored branch points to: nodes by number, assets by an address.</summary>
public interface IReferences
{
    /// <summary>Address of an asset that the file may refer to; throws for one that has none.</summary>
    string NameOf(Asset asset);

    /// <summary>The asset at an address, or none.</summary>
    Asset? Find(string address, Type kind);
}

/// <summary>
/// Serializes saved fields as JSON, by their names. Numbers, texts, enumerations, vectors and colors stand for themselves,
/// references are texts: "node:3", "part:3.1" (second component of node 3) or an asset's address.
/// </summary>
static class FieldCodec
{
    /// <summary>What a writer is told to write, as the bytes of a file.</summary>
    public static byte[] ToBytes(Action<Utf8JsonWriter> write)
    {
        using var stream = new MemoryStream();
        // The writer buffers, and closing it flushes the rest into the stream; the bytes may be
        // taken only after that.
        using (var json = new Utf8JsonWriter(stream)) write(json);
        return stream.ToArray();
    }

    // ---- writing

    public static void WriteFields(
        Utf8JsonWriter json, object owner, IReadOnlyList<FieldInfo> fields, object? plain, BranchMap map)
    {
        foreach (var field in fields)
        {
            var value = field.GetValue(owner);
            // A field equal to the one in plain is left out. Reading then leaves that field
            // untouched, so the owner has to start with the same values as plain.
            if (plain != null && Same(value, field.GetValue(plain))) continue;
            json.WritePropertyName(field.Name);
            // In nested objects the innermost call wraps the error, and the outer ones let a
            // ContentException pass, so the message names the field where it happened.
            try { Write(json, value, map); }
            catch (Exception e) when (e is not ContentException)
            {
                throw new ContentException($"{owner.GetType().Name}.{field.Name}: {e.Message}");
            }
        }
    }

    /// <summary>
    /// Lists are compared by reference, so two with equal items still count as different and get
    /// written; only two empty ones are the same. Null against an empty list is a difference too.
    /// </summary>
    static bool Same(object? a, object? b) => Equals(a, b) || a is ICollection { Count: 0 } && b is ICollection { Count: 0 };

    static void Write(Utf8JsonWriter json, object? value, BranchMap map)
    {
        switch (value)
        {
            case null: json.WriteNullValue(); break;
            case bool b: json.WriteBooleanValue(b); break;
            case string s: json.WriteStringValue(s); break;
            case Enum e: json.WriteStringValue(e.ToString()); break;
            case float f: json.WriteNumberValue(f); break;
            case double d: json.WriteNumberValue(d); break;
            // Integers share one path through long. A ulong above long.MaxValue overflows here,
            // and WriteFields reports it with the name of the field.
            case long or ulong or int or uint or short or ushort or byte or sbyte:
                json.WriteNumberValue(Convert.ToInt64(value));
                break;
            case Color c: json.WriteStringValue(IsByteColor(c) ? c.Hex : string.Join(' ', Numbers(c)!)); break;
            case Node n: json.WriteStringValue($"node:{map.NumberOf(n)}"); break;
            case Component c: json.WriteStringValue($"part:{map.NumberOf(c.Node)}.{c.Node.Components.IndexOf(c)}"); break;
            // Asking for the name can have an effect: a BundleWriter may take the asset into its
            // bundle at this moment.
            case Asset a: json.WriteStringValue(map.References.NameOf(a)); break;
            case IList list:
                json.WriteStartArray();
                foreach (var item in list) Write(json, item, map);
                json.WriteEndArray();
                break;
            default: WriteOther(json, value, map); break;
        }
    }

    static void WriteOther(Utf8JsonWriter json, object value, BranchMap map)
    {
        if (Numbers(value) is { } numbers)
        {
            WriteNumbers(json, numbers);
            return;
        }
        var type = value.GetType();
        var fields = SavedFields(type);
        json.WriteStartObject();
        // No plain object is given, so each saved field is written. Read makes such objects
        // without running a constructor, and a field left out would come back as zero or null.
        WriteFields(json, value, fields, null, map);
        json.WriteEndObject();
    }

    static IReadOnlyList<FieldInfo> SavedFields(Type type) =>
        ComponentType.SavedFields(type) ?? throw new ContentException($"{type.Name} can't be stored; is it meant to be [Saved]?");

    public static void WriteNumbers(Utf8JsonWriter json, string name, ReadOnlySpan<float> numbers)
    {
        json.WritePropertyName(name);
        WriteNumbers(json, numbers);
    }

    static void WriteNumbers(Utf8JsonWriter json, ReadOnlySpan<float> numbers)
    {
        json.WriteStartArray();
        foreach (var n in numbers) json.WriteNumberValue(n);
        json.WriteEndArray();
    }

    /// <summary>
    /// Hex is used only if it gives back exactly the same color; otherwise Write stores the four
    /// floats as text, so nothing is rounded.
    /// </summary>
    static bool IsByteColor(Color c) => Color.Parse(c.Hex) == c;

    /// <summary>
    /// The order here is the order in which Vector takes the numbers: a Box from (1, 2) to (5, 6)
    /// is written as [1, 2, 5, 6], and the first pair becomes its Min again.
    /// </summary>
    static float[]? Numbers(object value) => value switch
    {
        Vector2 v => [v.X, v.Y],
        Vector3 v => [v.X, v.Y, v.Z],
        Vector4 v => [v.X, v.Y, v.Z, v.W],
        Quaternion q => [q.X, q.Y, q.Z, q.W],
        Color c => [c.R, c.G, c.B, c.A],
        Box b => [b.Min.X, b.Min.Y, b.Max.X, b.Max.Y],
        Border b => [b.Left, b.Bottom, b.Right, b.Top],
        _ => null,
    };

    // ---- reading

    public static void ReadFields(JsonElement json, object owner, IReadOnlyList<FieldInfo> fields, BranchMap map)
    {
        foreach (var property in json.EnumerateObject())
        {
            // These two keys are not looked up as fields. Any other unknown name throws instead of
            // being dropped silently.
            if (property.Name is "is" or "off") continue;
            var field = fields.FirstOrDefault(f => f.Name == property.Name)
                ?? throw new ContentException($"{owner.GetType().Name} has no field '{property.Name}'.");
            field.SetValue(owner, Read(property.Value, field.FieldType, map));
        }
    }

    static object? Read(JsonElement json, Type type, BranchMap map)
    {
        if (json.ValueKind == JsonValueKind.Null) return null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        // The order of the checks matters: texts, enumerations and colors are also JSON strings
        // and have to be handled before the remaining strings are taken for references.
        if (type == typeof(string)) return json.GetString();
        if (type == typeof(bool)) return json.GetBoolean();
        if (type.IsEnum) return Enum.Parse(type, json.GetString()!);
        // ChangeType checks the range: 300 for a byte field throws, as does 1.5 for an int in
        // GetInt64.
        if (type.IsPrimitive)
            return Convert.ChangeType(type == typeof(float) || type == typeof(double) ? json.GetDouble() : json.GetInt64(), type);
        if (type == typeof(Color)) return ReadColor(json.GetString()!);
        if (json.ValueKind == JsonValueKind.String) return map.Find(json.GetString()!, type);
        if (type.IsArray && type.GetElementType() is { } item)
            return ReadList(json, item, map, Array.CreateInstance(item, json.GetArrayLength()));
        if (type.IsGenericType && type.IsAssignableTo(typeof(IList)))
            return ReadList(json, type.GetGenericArguments()[0], map, (IList)Activator.CreateInstance(type)!);
        if (json.ValueKind == JsonValueKind.Array) return Vector(json, type);
        // No constructor or initializer runs. A struct works as well, because the fields are set
        // in its box, which is then returned.
        var made = RuntimeHelpers.GetUninitializedObject(type);
        ReadFields(json, made, SavedFields(type), map);
        return made;
    }

    static IList ReadList(JsonElement json, Type item, BranchMap map, IList into)
    {
        var i = 0;
        foreach (var element in json.EnumerateArray())
        {
            var value = Read(element, item, map);
            // An array already has its full length and is filled by index; a List starts empty and
            // grows.
            if (into.IsFixedSize) into[i++] = value;
            else into.Add(value);
        }
        return into;
    }

    static Color ReadColor(string text)
    {
        // The two forms that Write gives a color: hex, or four numbers with spaces between them,
        // such as "1.5 0 0 1".
        if (text.StartsWith('#')) return Color.Parse(text);
        var n = text.Split(' ').Select(float.Parse).ToArray();
        return new Color(n[0], n[1], n[2], n[3]);
    }

    internal static object Vector(JsonElement json, Type type)
    {
        // Room for the longest kind, four numbers; a fifth in the JSON throws.
        Span<float> n = stackalloc float[4];
        var i = 0;
        foreach (var element in json.EnumerateArray()) n[i++] = element.GetSingle();
        if (type == typeof(Vector2)) return new Vector2(n[0], n[1]);
        if (type == typeof(Vector3)) return new Vector3(n[0], n[1], n[2]);
        if (type == typeof(Vector4)) return new Vector4(n[0], n[1], n[2], n[3]);
        if (type == typeof(Quaternion)) return new Quaternion(n[0], n[1], n[2], n[3]);
        if (type == typeof(Box)) return new Box(new Vector2(n[0], n[1]), new Vector2(n[2], n[3]));
        if (type == typeof(Border)) return new Border(n[0], n[1], n[2], n[3]);
        throw new ContentException($"{type.Name} can't be read from a list of numbers.");
    }
}

/// <summary>Something in the content that can't be stored or read as it is.</summary>
public sealed class ContentException(string message) : Exception(message);
