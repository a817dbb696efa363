using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Varnlake.Tests.Core;

/// <summary>
/// Every test finds the game as a new process does. What its classes keep for the whole program would otherwise lead from one
/// test to the next, in an order that is another every time.
/// </summary>
static class NewProcess
{
    const BindingFlags Here = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Assembly Game = typeof(GameEntry).Assembly;
    static List<(Type Class, Action GoBack)> waysBack = [];

    /// <summary>Before the first test has changed anything.</summary>
    [ModuleInitializer]
    internal static void Remember() => waysBack =
    [
        .. from type in Classes()
           from field in type.GetFields(Here | BindingFlags.Static)
           let goBack = WayBack(field)
           where goBack != null
           select (type, goBack),
    ];

    /// <summary>Everything, or only what these classes keep.</summary>
    public static void Restore(params Type[] classes)
    {
        foreach (var (type, goBack) in waysBack)
            if (classes.Length == 0 || classes.Any(one => type == one || type == one.BaseType)) goBack();
    }

    /// <summary>With the generic base that a class has to itself, such as the one that holds its only instance.</summary>
    static IEnumerable<Type> Classes() => Game.GetTypes()
        .SelectMany(type => type.BaseType is { IsConstructedGenericType: true } own ? [type, own] : (Type[])[type])
        .Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<')).Distinct();

    /// <summary>None for what never changes.</summary>
    static Action? WayBack(FieldInfo field)
    {
        if (field.IsLiteral) return null;
        var first = field.GetValue(null);
        if (!field.IsInitOnly) return () => field.SetValue(null, first);
        if (first is IEnumerable items && !items.Cast<object>().Any())
            return first.GetType().GetMethod("Clear", [])?.CreateDelegate<Action>(first);
        var isOnly = first != null && field.FieldType == field.DeclaringType;
        return isOnly ? () => Renew(first!, field.FieldType) : null;
    }

    /// <summary>The only one of its kind stays, and becomes as if just made.</summary>
    static void Renew(object only, Type type)
    {
        var made = Activator.CreateInstance(type, nonPublic: true);
        for (var part = type; part != typeof(object); part = part.BaseType!)
            foreach (var field in part.GetFields(Here | BindingFlags.Instance)) field.SetValue(only, field.GetValue(made));
    }
}
