using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Varnlake.Content;

/// <summary>A short text that stands for a piece of work: for all code that it reaches and everything it was given.</summary>
sealed class Digest
{
    static readonly ConcurrentDictionary<MemberInfo, byte[]> OfCode = new();

    readonly IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
    readonly Dictionary<object, int> seen = new(ReferenceEqualityComparer.Instance);

    public static string Of(Delegate work)
    {
        var digest = new Digest();
        digest.Add(work);
        return Convert.ToHexStringLower(digest.hash.GetHashAndReset()[..16]);
    }

    /// <summary>All code that a method or a class reaches.</summary>
    static byte[] Of(MemberInfo member) => OfCode.GetOrAdd(member, static start =>
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var numbers = new Dictionary<MemberInfo, int>();
        var reached = new List<CodeNode> { CodeGraph.Mention(start) };
        for (var i = 0; i < reached.Count; i++)
        {
            hash.AppendData(reached[i].Text);
            foreach (var used in reached[i].Uses)
            {
                if (numbers.TryAdd(used, reached.Count)) reached.Add(CodeGraph.Read(used));
                hash.AppendData(BitConverter.GetBytes(numbers[used]));
            }
        }
        return hash.GetHashAndReset();
    });

    void Add(object? value)
    {
        switch (value)
        {
            case null: Add(-1); break;
            case string text: Add(text); break;
            case Type type: Add(type.FullName!); break;
            case Delegate work:
                hash.AppendData(Of(work.Method));
                Add(work.Target);
                break;
            case IConvertible number: Add(number.GetTypeCode() + number.ToString(CultureInfo.InvariantCulture)); break;
            default: AddObject(value, value.GetType()); break;
        }
    }

    void Add(int number) => hash.AppendData(BitConverter.GetBytes(number));

    void Add(string text)
    {
        Add(text.Length);
        hash.AppendData(Encoding.Unicode.GetBytes(text));
    }

    void AddObject(object value, Type type)
    {
        if (!type.IsValueType)
        {
            var isNew = seen.TryAdd(value, seen.Count);
            Add(seen[value]);
            if (!isNew) return;
        }
        // Whoever gets it may call what its class overrides.
        hash.AppendData(Of(type));
        if (value is Array numbers && type.GetElementType()!.IsPrimitive) AddNumbers(numbers);
        else if (value is IEnumerable items && !CodeGraph.IsOurs(type)) AddItems([.. items]);
        else if (type.IsValueType || CodeGraph.IsOurs(type)) AddFields(value, type);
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
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != null && at != typeof(object) && at != typeof(ValueType); at = at.BaseType)
            foreach (var field in at.GetFields(Own)) Add(field.GetValue(value));
    }
}
