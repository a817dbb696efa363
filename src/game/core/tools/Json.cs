/*
 * Turns text into JsonData trees or records and writes trees and plain objects as text. Reading
 * goes through JsonHelper to a tree, which GetT then turns into a record by reflection if one is
 * asked for. Writing has two recursive routes, one led by a node's Type, the other by an object's
 * runtime type. Both fill the StringBuilder made in ToJson and share WriteList.
 */
using System.Collections;
using System.Text;

namespace GameFrame.Tools;

/// <summary>
/// Texts, trees and records of the framework's own JSON dialect. Texts are written as they are, without escapes: whoever stores
/// double quotes or line breaks has to encode them first.
/// </summary>
public static partial class Json
{
    /// <summary>Nothing for a text that does not read.</summary>
    public static JsonData? ToObject(string text)
    {
        try
        {
            // Each break takes one blank after it along, inside quoted strings too. The pairs go
            // first, since removing bare breaks would leave their blanks behind.
            return JsonHelper.GetJsonData(text.Replace("\r ", "").Replace("\n ", "").Replace("\r", "").Replace("\n", ""));
        }
        catch (FormatException)
        {
            // Raised by double.Parse for a bare word such as x1 in {"a":x1}. Errors while a record
            // is filled arise outside this try and reach the caller.
            return null;
        }
    }

    /// <summary>A number that does not fit its field is an error of the caller's record.</summary>
    public static T? ToObject<T>(string text) =>
        ToObject(text) is { } tree && GetT(typeof(T), tree) is T record ? record : default;

    public static string ToJson(JsonData? node)
    {
        var text = new StringBuilder();
        Write(text, node);
        return text.ToString();
    }

    /// <summary>
    /// The declared type picks the overload: a JsonData held in an object variable lands here and
    /// is treated as a record.
    /// </summary>
    public static string ToJson(object value)
    {
        var text = new StringBuilder();
        Write(text, value);
        return text.ToString();
    }

    static void Write(StringBuilder text, JsonData? node)
    {
        switch (node?.Type)
        {
            case null: text.Append("null"); break;
            case DataType.NUMBER: text.Append(node); break;
            case DataType.STRING: text.Append('"').Append(node).Append('"'); break;
            case DataType.BOOL: text.Append(node.ToBool() ? "true" : "false"); break;
            case DataType.ARRAY: WriteList(text, node.GetList()!, element => Write(text, (JsonData)element)); break;
            case DataType.OBJECT: WriteMembers(text, node); break;
        }
    }

    static void WriteMembers(StringBuilder text, JsonData node)
    {
        text.Append('{');
        var separator = "";
        foreach (var key in node.GetKeys()!)
        {
            text.Append(separator).Append('"').Append(key).Append("\":");
            Write(text, node.Get(key));
            separator = ",";
        }
        text.Append('}');
    }

    /// <summary>
    /// Null must be dealt with before this call, as GetType would throw: WriteList refuses it,
    /// WriteMap skips it, WriteRecord writes the word itself.
    /// </summary>
    static void Write(StringBuilder text, object value)
    {
        switch (JsonTools.GetDataType(value.GetType()))
        {
            case DataType.NUMBER: text.Append(JsonData.Text(value)); break;
            case DataType.STRING: text.Append('"').Append(value).Append('"'); break;
            case DataType.BOOL: text.Append((bool)value ? "true" : "false"); break;
            case DataType.DICTIONARY: WriteMap(text, (IDictionary)value); break;
            case DataType.ARRAY: WriteList(text, (IEnumerable)value, element => Write(text, element)); break;
            case DataType.OBJECT: WriteRecord(text, value); break;
        }
    }

    static void WriteList(StringBuilder text, IEnumerable elements, Action<object> write)
    {
        text.Append('[');
        var separator = "";
        foreach (var element in elements)
        {
            text.Append(separator);
            // The reader drops null from lists, so a written one would move all later elements up
            // by one.
            write(element ?? throw new GameFrameException("A list to be written has an absent element."));
            separator = ",";
        }
        text.Append(']');
    }

    /// <summary>Entries without value are left out. The reader forgives the comma that may then stay at the end.</summary>
    static void WriteMap(StringBuilder text, IDictionary map)
    {
        text.Append('{');
        var left = map.Count;
        foreach (DictionaryEntry entry in map)
        {
            left--;
            if (entry.Value == null) continue;
            // Number keys go out bare, as in {1:"a"}. ReadKey drops quotes, so 1 and "1" come back
            // as the same key.
            Write(text, entry.Key);
            text.Append(':');
            Write(text, entry.Value);
            if (left > 0) text.Append(',');
        }
        text.Append('}');
    }

    static void WriteRecord(StringBuilder text, object record)
    {
        text.Append('{');
        var separator = "";
        foreach (var field in JsonTools.PublicFields(record.GetType()))
        {
            text.Append(separator).Append('"').Append(field.Name).Append("\":");
            // Read back, null leaves the field as the constructor set it, which need not be null.
            if (field.GetValue(record) is { } value) Write(text, value);
            else text.Append("null");
            separator = ",";
        }
        text.Append('}');
    }
}
