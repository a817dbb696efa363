using System.Collections.Concurrent;
using System.Reflection;

namespace GameFrame;

/// <summary>
/// On a field of a window or of a part of one: it holds the outlet of that name, from before
/// <see cref="UIObject.InitializeComponent"/> on. Content is not built while a window's view lacks one of them.
/// </summary>
/// <param name="name">When the field is called otherwise.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PartAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}

/// <summary>
/// Parts that a window has several times over, alike but for a word in their names: with "*Txt" in the group and "[Part]
/// PropSlot Hint" in the window, the part is "HintTxt".
/// </summary>
public abstract class PartGroup;

/// <summary>A field with <see cref="PartAttribute"/>: what a class needs of its view.</summary>
public sealed class PartField
{
    const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, PartField[]> Known = new();

    readonly FieldInfo slot;
    readonly FieldInfo? group;

    PartField(FieldInfo slot, string name, FieldInfo? group = null) => (this.slot, Name, this.group) = (slot, name, group);

    /// <summary>Of the outlet.</summary>
    public string Name { get; }

    /// <summary>A node, or a component that its node must have.</summary>
    public Type Type => slot.FieldType;

    public static IReadOnlyList<PartField> Of(Type owner) => Known.GetOrAdd(owner, static o => [.. Find(o)]);

    /// <summary>The node itself or the component on it; none when it is of another kind.</summary>
    public object? In(Node node)
    {
        if (Type.IsInstanceOfType(node)) return node;
        foreach (var component in node.Components)
            if (Type.IsInstanceOfType(component)) return component;
        return null;
    }

    /// <summary>Gives the object its parts. Fails with the names and kinds of all that are missing.</summary>
    internal static void Fill(object owner, Func<string, Node?> find)
    {
        var missing = new List<string>();
        foreach (var part in Of(owner.GetType()))
        {
            if (find(part.Name) is { } node && part.In(node) is { } found) part.Set(owner, found);
            else missing.Add($"{part.Name} ({part.Type.Name})");
        }
        if (missing.Count > 0)
            throw new ContentException($"The view of {owner.GetType().Name} lacks {string.Join(", ", missing)}.");
    }

    void Set(object owner, object part)
    {
        if (group != null)
        {
            if (group.GetValue(owner) == null) group.SetValue(owner, Activator.CreateInstance(group.FieldType));
            owner = group.GetValue(owner)!;
        }
        slot.SetValue(owner, part);
    }

    static IEnumerable<PartField> Find(Type owner)
    {
        for (var at = owner; at != null && at != typeof(object); at = at.BaseType)
            foreach (var field in at.GetFields(Own))
                if (field.GetCustomAttribute<PartAttribute>() is { } part)
                    foreach (var found in Find(field, part.Name ?? field.Name)) yield return found;
    }

    static IEnumerable<PartField> Find(FieldInfo field, string name) =>
        field.FieldType.IsSubclassOf(typeof(PartGroup))
            ? Of(field.FieldType).Select(part => new PartField(part.slot, part.Name.Replace("*", name), field))
            : [new PartField(field, name)];
}
