using System.Reflection;
using System.Text.Json;

namespace Varnlake.Content;

/// <summary>The packages that this program was built with, by name and version. Native parts are packages of their own.</summary>
static class Packages
{
    static readonly string[] Names = Read();

    public static string All => string.Join(' ', Names);

    /// <summary>All that an assembly came with; none for one of the system.</summary>
    public static string Of(Assembly assembly) =>
        string.Join(' ', Names.Where(name => name.Contains(assembly.GetName().Name!, StringComparison.OrdinalIgnoreCase)));

    static string[] Read()
    {
        // The first of these files is the program's own.
        if (AppContext.GetData("APP_CONTEXT_DEPS_FILES") is not string files) return [];
        using var json = JsonDocument.Parse(File.ReadAllText(files.Split(';')[0]));
        return [.. json.RootElement.GetProperty("libraries").EnumerateObject().Select(library => library.Name)];
    }
}
