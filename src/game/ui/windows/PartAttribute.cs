using System.Collections.Concurrent;
using System.Reflection;

namespace GameFrame;

/// <summary>
/// On a field of a window or of a part of one: it holds the outlet of that name, from before
/// <see cref="UIObject.InitializeComponent"/> on. Content is not built while a window's view lacks one of them.
/// </summary>
/// <param name="name">When the field is called otherwise.</param>
/// <param name="count">For an array, whose parts are numbered: [Part("Text_", 5)] Label[] holds "Text_0" to "Text_4".</param>
/// <param name="first">The number of the first of them.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PartAttribute(string? name = null, int count = 0, int first = 0) : Attribute
{
    public string? Name => name;
    public int Count => count;
    public int First => first;
}

/// <summary>
/// Parts that a window has several times over, alike but for a word in their names: with "*Txt" in the group and "[Part]
/// PropSlot Hint" in the window, the part is "HintTxt".
/// </summary>
public abstract class PartGroup;

/// <summary>One part that a class needs of its view: a field with <see cref="PartAttribute"/>, or a place in it.</summary>
public sealed class PartField
{
    const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, PartField[]> Known = new();

    readonly Slot slot;

    PartField(string name, Slot slot) => (Name, this.slot) = (name, slot);

    /// <summary>Of the outlet.</summary>
    public string Name { get; }

    /// <summary>A node, or a component that its node must have.</summary>
    public Type Type => slot.Type;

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
            if (find(part.Name) is { } node && part.In(node) is { } found) part.slot.Set(owner, found);
            else missing.Add($"{part.Name} ({part.Type.Name})");
        }
        if (missing.Count > 0)
            throw new ContentException($"The view of {owner.GetType().Name} lacks {string.Join(", ", missing)}.");
    }

    // ---- the fields of a class, those of groups and places in arrays among them

    static IEnumerable<PartField> Find(Type owner)
    {
        for (var at = owner; at != null && at != typeof(object); at = at.BaseType)
            foreach (var field in at.GetFields(Own))
                if (field.GetCustomAttribute<PartAttribute>() is { } part)
                    foreach (var found in Find(field, part)) yield return found;
    }

    static IEnumerable<PartField> Find(FieldInfo field, PartAttribute part)
    {
        var (name, slot) = (part.Name ?? field.Name, new Slot(field.FieldType, field.GetValue, field.SetValue));
        if (!field.FieldType.IsArray) return Find(name, slot);
        if (part.Count == 0) throw new ContentException($"The part {field.DeclaringType!.Name}.{name} doesn't say how many there are.");
        return Enumerable.Range(0, part.Count).SelectMany(i => Find(name + (part.First + i), slot.At(i, part.Count)));
    }

    static IEnumerable<PartField> Find(string name, Slot slot) =>
        slot.Type.IsSubclassOf(typeof(PartGroup))
            ? Of(slot.Type).Select(part => new PartField(part.Name.Replace("*", name), slot.Then(part.slot)))
            : [new PartField(name, slot)];

    /// <summary>Where a part is put, seen from the window.</summary>
    sealed record Slot(Type Type, Func<object, object?> Get, Action<object, object> Set)
    {
        /// <summary>A place in the array that lies here.</summary>
        public Slot At(int index, int count)
        {
            var element = Type.GetElementType()!;
            Array In(object owner) => (Array)Need(owner, () => Array.CreateInstance(element, count));
            return new Slot(element, owner => In(owner).GetValue(index), (owner, part) => In(owner).SetValue(part, index));
        }

        /// <summary>A field of the group that lies here.</summary>
        public Slot Then(Slot inner)
        {
            object In(object owner) => Need(owner, () => Activator.CreateInstance(Type)!);
            return new Slot(inner.Type, owner => inner.Get(In(owner)), (owner, part) => inner.Set(In(owner), part));
        }

        object Need(object owner, Func<object> make)
        {
            if (Get(owner) is { } present) return present;
            var made = make();
            Set(owner, made);
            return made;
        }
    }
}
