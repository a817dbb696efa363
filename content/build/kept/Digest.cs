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

    static byte[] Of(MethodBase method) => OfCode.GetOrAdd(method, static start =>
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var numbers = new Dictionary<MemberInfo, int> { [start] = 0 };
        var reached = new List<MemberInfo> { start };
        for (var i = 0; i < reached.Count; i++)
        {
            var node = CodeGraph.Read(reached[i]);
            hash.AppendData(node.Text);
            foreach (var used in node.Uses)
            {
                if (numbers.TryAdd(used, reached.Count)) reached.Add(used);
                hash.AppendData(BitConverter.GetBytes(numbers[used]));
            }
        }
        return hash.GetHashAndReset();
    });

    void Add(object? value)
    {
        switch (value)
        {
            case null: Add("none"); break;
            case string text: Add(text); break;
            case Type type: Add(type.FullName!); break;
            case Delegate work:
                hash.AppendData(Of(work.Method.Module.ResolveMethod(work.Method.MetadataToken)!));
                Add(work.Target);
                break;
            case IConvertible number: Add(number.GetTypeCode() + number.ToString(CultureInfo.InvariantCulture)); break;
            default: AddObject(value); break;
        }
    }

    void Add(string text)
    {
        hash.AppendData(BitConverter.GetBytes(text.Length));
        hash.AppendData(Encoding.Unicode.GetBytes(text));
    }

    void AddObject(object value)
    {
        var type = value.GetType();
        if (!type.IsValueType)
        {
            var isNew = seen.TryAdd(value, seen.Count);
            hash.AppendData(BitConverter.GetBytes(seen[value]));
            if (!isNew) return;
        }
        if (value is Array numbers && type.GetElementType()!.IsPrimitive) AddNumbers(numbers);
        else if (value is IEnumerable items && !CodeGraph.IsOurs(type))
            foreach (var item in items) Add(item);
        else if (type.IsValueType || CodeGraph.IsOurs(type)) AddFields(value, type);
        else throw new InvalidOperationException($"Nobody sees whether a {type.Name} has changed; no result of it can be kept.");
    }

    void AddNumbers(Array a) =>
        hash.AppendData(MemoryMarshal.CreateReadOnlySpan(ref MemoryMarshal.GetArrayDataReference(a), Buffer.ByteLength(a)));

    void AddFields(object value, Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != null && at != typeof(object) && at != typeof(ValueType); at = at.BaseType)
            foreach (var field in at.GetFields(Own)) Add(field.GetValue(value));
    }
}
