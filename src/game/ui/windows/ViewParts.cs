using System.Collections.Concurrent;
using System.Reflection;

namespace GameFrame;

/// <summary>
/// What a class wants of its view, read once from the fields marked with <see cref="PartAttribute"/>. Windows bind by it when
/// they open, and the content is checked against it when it is built.
/// </summary>
public sealed class ViewParts
{
    sealed record Wanted(FieldInfo Field, Type Kind, string[] Names);

    static readonly ConcurrentDictionary<Type, ViewParts> Known = new();

    readonly List<Wanted> all = [];
    readonly Type owner;

    ViewParts(Type owner)
    {
        this.owner = owner;
        for (var type = owner; type != null && type != typeof(UIObject); type = type.BaseType)
            all.InsertRange(0, type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => field.IsDefined(typeof(PartAttribute))).Select(Read));
    }

    public static ViewParts Of(Type owner) => Known.GetOrAdd(owner, static type => new ViewParts(type));

    /// <summary>Puts the parts into the fields of the object. Fails with the names and kinds of all that are missing.</summary>
    /// <param name="target">Of the class that this was read from.</param>
    /// <param name="find">The node of that name, or none.</param>
    internal void Bind(UIObject target, Func<string, Node?> find)
    {
        Check(find);
        foreach (var (field, kind, names) in all)
        {
            if (!field.FieldType.IsArray)
            {
                field.SetValue(target, Take(find(names[0]), kind));
                continue;
            }
            var parts = Array.CreateInstance(kind, names.Length);
            for (var i = 0; i < names.Length; i++) parts.SetValue(Take(find(names[i]), kind), i);
            field.SetValue(target, parts);
        }
    }

    /// <summary>Does nothing when the view has all that the class wants.</summary>
    public void Check(Func<string, Node?> find)
    {
        var missing = all.SelectMany(part => part.Names.Where(name => Take(find(name), part.Kind) == null).Select(name => $"{name} ({part.Kind.Name})"));
        if (string.Join(", ", missing) is { Length: > 0 } list) throw new ContentException($"The view of {owner.Name} lacks {list}.");
    }

    static Wanted Read(FieldInfo field) => new(
        field,
        field.FieldType.IsArray ? field.FieldType.GetElementType()! : field.FieldType,
        field.GetCustomAttribute<PartAttribute>()!.Names ?? [field.Name]);

    static object? Take(Node? node, Type kind)
    {
        if (node == null || kind.IsInstanceOfType(node)) return node;
        foreach (var part in node.Components)
            if (kind.IsInstanceOfType(part)) return part;
        return null;
    }
}
