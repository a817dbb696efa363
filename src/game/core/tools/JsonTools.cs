/*
 * Sorts .NET types into the kinds that steer both writing and reading. JsonData takes its Type
 * from here, and Json switches on the same constants, so a changed rule shifts both directions at
 * once.
 */
using System.Reflection;

namespace GameFrame.Tools;

/// <summary>Names of the kinds of a JSON value.</summary>
public static class DataType
{
    public const string NUMBER = "number";
    public const string STRING = "string";
    public const string BOOL = "bool";
    public const string ARRAY = "array";
    /// <summary>
    /// Comes from .NET types alone; JsonHelper marks maps and records alike as OBJECT.
    /// </summary>
    public const string DICTIONARY = "dictionary";
    public const string OBJECT = "object";
    public const string OTHER = "other";
}

public static class JsonTools
{
    /// <summary>What a value of this type is in JSON.</summary>
    public static string GetDataType(Type type)
    {
        if (type == typeof(int) || type == typeof(long) || type == typeof(float) || type == typeof(double))
            return DataType.NUMBER;
        if (type == typeof(string)) return DataType.STRING;
        if (type == typeof(bool)) return DataType.BOOL;
        // Must precede the class test, since lists and maps are classes too. Only type arguments
        // count: a plain class derived from List<int> has none and becomes an OBJECT.
        if (type.GenericTypeArguments.Length > 1) return DataType.DICTIONARY;
        if (type.GenericTypeArguments.Length == 1 || type.IsArray) return DataType.ARRAY;
        return type.IsClass || PublicFields(type).Length > 0 ? DataType.OBJECT : DataType.OTHER;
    }

    /// <summary>In the order of their declaration.</summary>
    internal static FieldInfo[] PublicFields(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance);
}
