/*
 * Adds up an estimated size from an object's fields by reflection, for LiveObjects to report. Of
 * sums OfField over all instance fields, and SizeOf gives the size of one value of a type. Field
 * lists are cached per type, so only the first object of a type pays for the lookup.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>Estimates what an object takes: itself, its texts and the lists and arrays it holds, but no other objects.</summary>
static class MemorySize
{
    const int Header = 16, Reference = 8;
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly ConcurrentDictionary<Type, FieldInfo[]> Known = new();

    public static long Of(object thing)
    {
        long size = Header;
        foreach (var field in Known.GetOrAdd(thing.GetType(), FieldsOf)) size += OfField(field, thing);
        return size;
    }

    static long OfField(FieldInfo field, object owner)
    {
        var type = field.FieldType;
        if (type.IsValueType) return SizeOf(type);
        // Arrays must come before ICollection, which they implement too. "abc" gives 8 + 16 + 6 =
        // 30; a Dictionary<int, string> counts 12 per entry; null adds only the reference.
        return Reference + field.GetValue(owner) switch
        {
            string text => Header + text.Length * sizeof(char),
            // By what it really is: a field may be declared as something more general.
            Array array => Header + array.LongLength * SizeOf(array.GetType().GetElementType()!),
            ICollection list => Header + list.Count * (long)list.GetType().GetGenericArguments().Sum(SizeOf),
            _ => 0,
        };
    }

    static int SizeOf(Type type)
    {
        if (!type.IsValueType) return Reference;
        if (type.IsEnum) type = type.GetEnumUnderlyingType();
        // Marshal.SizeOf gives unmanaged sizes, which differ for char and bool.
        if (type.IsPrimitive)
            return type == typeof(char) ? sizeof(char) : type == typeof(bool) ? sizeof(bool) : Marshal.SizeOf(type);
        // Padding isn't counted. Static fields must stay out: one of the struct's own type would
        // recurse without end.
        var size = 0;
        foreach (var field in type.GetFields(Any)) size += SizeOf(field.FieldType);
        return size;
    }

    static FieldInfo[] FieldsOf(Type type)
    {
        var fields = new List<FieldInfo>();
        // Reflection leaves out private fields of base types, so each level is asked for its own;
        // DeclaredOnly keeps inherited ones from counting twice.
        for (var at = type; at != null; at = at.BaseType)
            fields.AddRange(at.GetFields(Any | BindingFlags.DeclaredOnly));
        return [.. fields];
    }
}
