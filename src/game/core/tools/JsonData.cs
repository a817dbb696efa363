/*
 * Holds one value, list or object of a document, with Type telling which of its stores counts.
 * Scalars sit in value; members and list elements sit in children, under their name or their int
 * index. JsonHelper builds the nodes, Json writes them and fills records from them. SetValue with
 * a key leaves Type alone, so an object needs SetType first, or GetKeys gives null.
 */
using System.Collections;
using System.Globalization;

namespace GameFrame.Tools;

/// <summary>A node of a document in the framework's own JSON dialect.</summary>
public sealed class JsonData
{
    /// <summary>
    /// Keys compare by type as well: element 0 is found under the int 0, not under "0".
    /// </summary>
    readonly Dictionary<object, JsonData?> children = [];
    readonly List<string> keys = [];
    object? value;

    /// <summary>One of <see cref="DataType"/>; empty for a new node.</summary>
    public string Type { get; private set; } = "";
    /// <summary>
    /// Set by the list overloads alone; an object with members still has 0.
    /// </summary>
    public int Count { get; private set; }

    /// <summary>Every number that was read from text is a double.</summary>
    internal object? Value => value;

    public JsonData? this[object key] => Get(key);

    public void SetType(string type) => Type = type;

    public void SetValue(object value)
    {
        this.value = value;
        Type = JsonTools.GetDataType(value.GetType());
    }

    /// <summary>A member that was read as null has no node.</summary>
    public void SetValue(object key, JsonData? node)
    {
        var name = Text(key);
        if (!keys.Contains(name)) keys.Add(name);
        children[key] = node;
    }

    public void SetValue(List<JsonData>? nodes)
    {
        Type = DataType.ARRAY;
        Count = nodes?.Count ?? 0;
        for (var i = 0; i < Count; i++) SetValue(i, nodes![i]);
    }

    public void SetValue(JsonData[]? nodes) => SetValue(nodes?.ToList());

    public JsonData? Get(object key) => children.GetValueOrDefault(key);

    public List<string>? GetKeys() => Type == DataType.OBJECT ? keys : null;

    public List<JsonData>? GetList()
    {
        if (Type != DataType.ARRAY) return null;
        // A collection given as a plain value has no children and leaves Count alone, so its
        // elements are wrapped anew at each call.
        if (value is IEnumerable elements) return [.. elements.Cast<object>().Select(Of)];
        return [.. Enumerable.Range(0, Count).Select(i => Get(i)).OfType<JsonData>()];
    }

    public Dictionary<object, JsonData?> GetObjDict() => children;

    public override string ToString() => value == null ? "" : Text(value);

    public bool ToBool() => ToString().Equals("true", StringComparison.OrdinalIgnoreCase);
    /// <summary>
    /// Goes through the text: 3.0 becomes "3" and parses, while 3.5 throws a FormatException.
    /// Without a value, as in objects, it is 0.
    /// </summary>
    public int ToInt() => value == null ? 0 : int.Parse(ToString(), CultureInfo.InvariantCulture);
    public float ToFloat() => value == null ? 0 : float.Parse(ToString(), CultureInfo.InvariantCulture);

    /// <summary>
    /// Numbers come out as float, so 16777217 turns into 16777216.
    /// </summary>
    public object? ToValue() => Type switch
    {
        DataType.ARRAY => GetList(),
        DataType.BOOL => ToBool(),
        DataType.NUMBER => ToFloat(),
        _ => ToString(),
    };

    internal static JsonData Of(object value)
    {
        var node = new JsonData();
        node.SetValue(value);
        return node;
    }

    /// <summary>The same text under every system language: stored files travel between them.</summary>
    internal static string Text(object value) => value switch
    {
        float number => number.ToString("G7", CultureInfo.InvariantCulture),
        double number => number.ToString("G15", CultureInfo.InvariantCulture),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
    };
}
