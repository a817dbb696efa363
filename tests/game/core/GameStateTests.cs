using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.Loader;

namespace Varnlake.Tests.Core;

public sealed class GameStateTests
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly | BindingFlags.Static;

    /// <summary>What static fields remember leads from one game, or test, to the next.</summary>
    [Fact]
    public void Everything_that_the_game_remembers_lies_in_the_running_game()
    {
        // A copy that no other test has filled.
        var game = new AssemblyLoadContext("fresh").LoadFromAssemblyPath(typeof(RunningGame).Assembly.Location);
        var kept =
            from type in game.GetTypes()
            where !type.Name.StartsWith('<') && !type.FullName!.StartsWith(typeof(RunningGame).FullName!, StringComparison.Ordinal)
            from field in type.GetFields(Own)
            where !field.IsLiteral && !field.IsDefined(typeof(ThreadStaticAttribute))
            where !field.IsInitOnly || !type.ContainsGenericParameters && IsFilledLater(field.GetValue(null))
            select $"{type}.{field.Name}";
        Assert.Equal([], kept);
    }

    /// <summary>Concurrent dictionaries know facts that never change, such as the members of a class.</summary>
    static bool IsFilledLater(object? value) =>
        value is IEnumerable items && !items.Cast<object>().Any() && value.GetType().GetMethod("Clear", []) != null
        && value.GetType().Name != typeof(ConcurrentDictionary<,>).Name;
}
