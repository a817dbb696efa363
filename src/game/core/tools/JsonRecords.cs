/*
 * Builds typed values from a JsonData tree by reflection. GetT picks a converter by the declared
 * type, and the converters for records, arrays, lists and maps call GetT again for each child.
 * Null means that there is nothing to store, and each container treats that in its own way. Errors
 * in numbers are thrown, not turned into null.
 */
using System.Collections;
using System.Globalization;

namespace GameFrame.Tools;

/// <summary>From trees to records.</summary>
public static partial class Json
{
    /// <summary>A value of the declared type; nothing when the node does not give one.</summary>
    public static object? GetT(Type type, JsonData node) => JsonTools.GetDataType(type) switch
    {
        DataType.OBJECT => GetObjT(type, node),
        DataType.ARRAY => type.IsArray ? ToArray(type.GetElementType()!, node) : ToList(type, node),
        DataType.BOOL => node.ToBool(),
        DataType.STRING => node.ToString(),
        DataType.NUMBER => ToNumber(type, node),
        DataType.DICTIONARY => ToMap(type, node),
        _ => null,
    };

    /// <summary>Members that are missing or null leave what the constructor set.</summary>
    public static object? GetObjT(Type type, JsonData node)
    {
        var fields = JsonTools.PublicFields(type);
        if (fields.Length == 0) return null;
        // Held as object, so a struct stays in one box and SetValue reaches its fields.
        var record = Activator.CreateInstance(type)!;
        foreach (var field in fields)
            if (node.Get(field.Name) is { } member && GetT(field.FieldType, member) is { } value)
                field.SetValue(record, value);
        return record;
    }

    /// <summary>
    /// Keeps positions: a child that gives nothing leaves the element type's default. For maps,
    /// [{"a":1},{},{"b":2}] gives three elements with null in the middle, where ToList gives two.
    /// </summary>
    static Array ToArray(Type elementType, JsonData node)
    {
        var array = Array.CreateInstance(elementType, node.Count);
        for (var i = 0; i < node.Count; i++)
            if (node.Get(i) is { } child && GetT(elementType, child) is { } element)
                array.SetValue(element, i);
        return array;
    }

    static IList? ToList(Type type, JsonData node)
    {
        if (!typeof(IList).IsAssignableFrom(type)) return null;
        var list = (IList)Activator.CreateInstance(type)!;
        for (var i = 0; i < node.Count; i++)
            if (node.Get(i) is { } child && GetT(type.GenericTypeArguments[0], child) is { } element)
                list.Add(element);
        return list;
    }

    static IDictionary? ToMap(Type type, JsonData node)
    {
        // An empty object gives null, so a map field keeps its constructor's content; an empty
        // list does replace the field.
        if (node.GetObjDict().Count == 0) return null;
        var map = (IDictionary)Activator.CreateInstance(type)!;
        var (keyType, valueType) = (type.GenericTypeArguments[0], type.GenericTypeArguments[1]);
        // Keys that convert to the same number overwrite each other: with int keys, "1" and "01"
        // leave the later value.
        foreach (var (key, child) in node.GetObjDict())
            if (child != null && GetT(valueType, child) is { } value)
                map[ToKey(keyType, JsonData.Text(key))] = value;
        return map;
    }

    static object ToKey(Type type, string key)
    {
        if (type == typeof(int)) return int.Parse(key, CultureInfo.InvariantCulture);
        if (type == typeof(float)) return float.Parse(key, CultureInfo.InvariantCulture);
        if (type == typeof(double)) return double.Parse(key, CultureInfo.InvariantCulture);
        return key;
    }

    static object ToNumber(Type type, JsonData node)
    {
        // The double is taken directly because its text has only 15 digits: 1234567890123456 would
        // come back as 1234567890123460. Strings such as "12" are parsed.
        var number = node.Value is double read ? read : double.Parse(node.ToString(), CultureInfo.InvariantCulture);
        if (type == typeof(double)) return number;
        if (type == typeof(float)) return (float)number;
        if (number != Math.Truncate(number)) throw new FormatException($"{number} is no whole number.");
        // Checked, so 3000000000 for an int throws an OverflowException instead of wrapping round.
        if (type == typeof(int)) return checked((int)number);
        return checked((long)number);
    }
}
