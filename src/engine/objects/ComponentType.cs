using System.Collections.Concurrent;
using System.Reflection;

namespace Awning;

/// <summary>What of a component class is kept in templates and copies. Worked out once a class, when first needed.</summary>
public sealed class ComponentType
{
    static readonly ConcurrentDictionary<Type, ComponentType> Known = new();
    static readonly List<(Assembly Assembly, string Space)> Places = [(typeof(ComponentType).Assembly, "Awning")];
    static readonly ConcurrentDictionary<string, ComponentType?> ByName = new();
    static readonly ConcurrentDictionary<Type, IReadOnlyList<FieldInfo>?> Plain = new();

    ComponentType(Type type)
    {
        Type = type;
        Fields = FindFields(type);
    }

    public Type Type { get; }
    public string Name => Type.Name;

    /// <summary>Base classes first, in the order they are written.</summary>
    public IReadOnlyList<FieldInfo> Fields { get; }

    public Component Create() => (Component)Activator.CreateInstance(Type)!;

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static t => new ComponentType(t));

    /// <summary>Adds a floor above the engine: its components can then be named in templates.</summary>
    public static void Register(Assembly assembly, string space)
    {
        lock (Places)
            if (!Places.Contains((assembly, space))) Places.Add((assembly, space));
        ByName.Clear();
    }

    /// <summary>By class name; none when no floor has such a component.</summary>
    public static ComponentType? Find(string name) =>
        ByName.GetOrAdd(name, static n => FindClass(n, typeof(Component)) is { } type ? Of(type) : null);

    /// <summary>The same for any class that content can name.</summary>
    internal static Type? FindClass(string name, Type kind)
    {
        lock (Places)
            foreach (var (assembly, space) in Places)
                if (assembly.GetType($"{space}.{name}") is { IsAbstract: false } type && type.IsSubclassOf(kind)) return type;
        return null;
    }

    /// <summary>Fields of a plain class that are copied with their owner; none when it is shared. Asked for each value of each copy.</summary>
    internal static IReadOnlyList<FieldInfo>? SavedFields(Type type) =>
        Plain.GetOrAdd(type, static t => t.GetCustomAttribute<SavedAttribute>() == null ? null : FindFields(t));

    internal static IReadOnlyList<FieldInfo> FindFields(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var fields = new List<FieldInfo>();
        for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
            fields.InsertRange(0, at.GetFields(Own).Where(IsSaved));
        return fields;
    }

    static bool IsSaved(FieldInfo f) =>
        !f.IsInitOnly && !f.FieldType.IsSubclassOf(typeof(Delegate))
        && (f.IsPublic ? f.GetCustomAttribute<NotSavedAttribute>() == null : f.GetCustomAttribute<SavedAttribute>() != null);
}
