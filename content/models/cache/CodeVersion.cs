using System.Collections.Concurrent;
using System.Reflection;

namespace Varnlake.Content;

/// <summary>Tells whether code has changed. The compiler gives every assembly a number that depends on all that is in it.</summary>
static class CodeVersion
{
    static readonly ConcurrentDictionary<Assembly, string> Known = new();

    /// <summary>Of the program's own things; what belongs to the system has only its version.</summary>
    public static bool IsOurs(Type type) =>
        !type.IsArray && (type.Assembly == typeof(Engine).Assembly || type.Assembly.GetName().Name!.StartsWith("Varnlake"));

    /// <summary>Another text whenever an assembly is another one, or any that it uses.</summary>
    public static string Of(Assembly code) => Known.GetOrAdd(code, static first =>
    {
        List<Assembly> used = [first];
        for (var i = 0; i < used.Count; i++)
            if (IsPartOfProgram(used[i]))
                used.AddRange(used[i].GetReferencedAssemblies().Select(Assembly.Load).Except(used));
        return string.Join(' ', used.Select(a => a.ManifestModule.ModuleVersionId).Order());
    });

    static bool IsPartOfProgram(Assembly code) =>
        code.Location.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal);
}
