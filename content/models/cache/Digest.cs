/*
 * Boils a delegate down to 32 hex digits by feeding one running SHA-256 hash. Of starts a fresh
 * Digest, and Add sorts each value by its kind, coming back to itself through AddItems and
 * AddFields until only texts, numbers and raw bytes are left. The hash and the table of objects
 * already met are shared by the whole walk, so the order of the appends is part of the result.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Varnlake.Content;

/// <summary>
/// A short text that stands for a piece of work: which method it is, everything it was given, and the code of all assemblies that
/// either comes from.
/// </summary>
sealed class Digest
{
    readonly IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
    readonly Dictionary<object, int> seen = new(ReferenceEqualityComparer.Instance);

    public static string Of(Delegate work)
    {
        var digest = new Digest();
        digest.Add(work);
        return Convert.ToHexStringLower(digest.hash.GetHashAndReset()[..16]);
    }

    void Add(object? value)
    {
        switch (value)
        {
            // Lengths and object numbers are never negative, so null cannot pass for an empty
            // text, which adds 0.
            case null: Add(-1); break;
            case string text: Add(text); break;
            case Type type: AddCode(type); break;
            case Delegate work:
                AddCode(work.Method.DeclaringType!);
                Add(work.Method.ToString()!);
                foreach (var argument in work.Method.GetGenericArguments()) AddCode(argument);
                Add(work.Target);
                break;
            // The type code keeps equal digits apart: the int 5 adds "Int325", the double 5 adds
            // "Double5".
            case IConvertible number: Add(number.GetTypeCode() + number.ToString(CultureInfo.InvariantCulture)); break;
            default: AddObject(value, value.GetType()); break;
        }
    }

    void Add(int number) => hash.AppendData(BitConverter.GetBytes(number));

    void Add(string text)
    {
        // With the length in front, "ab" and "c" differ from "a" and "bc".
        Add(text.Length);
        hash.AppendData(Encoding.Unicode.GetBytes(text));
    }

    void AddCode(Type type)
    {
        Add(type.ToString());
        Add(CodeVersion.Of(type.Assembly));
        foreach (var argument in type.GetGenericArguments()) AddCode(argument);
    }

    void AddObject(object value, Type type)
    {
        if (!type.IsValueType)
        {
            // An object met again adds only its number, which also ends the walk through objects
            // that point at each other.
            var isNew = seen.TryAdd(value, seen.Count);
            Add(seen[value]);
            if (!isNew) return;
        }
        // Whoever gets it may call what its class overrides.
        AddCode(type);
        if (value is Array numbers && type.GetElementType()!.IsPrimitive) AddNumbers(numbers);
        else if (value is IEnumerable items && !CodeVersion.IsOurs(type)) AddItems([.. items]);
        else if (type.IsValueType || CodeVersion.IsOurs(type)) AddFields(value, type);
        else throw new InvalidOperationException($"Nobody sees whether a {type.Name} has changed; no result of it can be kept.");
    }

    void AddNumbers(Array a)
    {
        Add(a.Length);
        hash.AppendData(MemoryMarshal.CreateReadOnlySpan(ref MemoryMarshal.GetArrayDataReference(a), Buffer.ByteLength(a)));
    }

    void AddItems(object?[] items)
    {
        Add(items.Length);
        foreach (var item in items) Add(item);
    }

    void AddFields(object value, Type type)
    {
        // GetFields on a class leaves out the private fields of its bases, so the loop climbs and
        // takes from each level only what it declares.
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != null && at != typeof(object) && at != typeof(ValueType); at = at.BaseType)
            foreach (var field in at.GetFields(Own)) Add(field.GetValue(value));
    }
}
