using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Varnlake.Content;

/// <summary>
/// Compares a package with the names that the game's code asks for. A missing one harms no build, for much of the game runs
/// without it, but somebody will miss it.
/// </summary>
sealed partial class Needs(Package package)
{
    readonly Dictionary<string, Piece> pieces = package.Bundles.Concat(package.BuiltIn).ToDictionary(p => p.Path);

    readonly Dictionary<string, TextAsset> tables =
        package.Bundles[^1].Assets.Concat(package.BuiltIn[^1].Assets).OfType<TextAsset>().ToDictionary(t => t.Name);

    /// <summary>One text for each address that lacks something, and the section that names it.</summary>
    /// <param name="list">Lines of an address or a table, ":" and what has to be in it; or of a section in brackets.</param>
    public IEnumerable<(string Section, string What)> Missing(string list)
    {
        var section = "";
        foreach (var line in list.Split('\n').Select(l => l.Trim()).Where(l => l != "" && l[0] != '#'))
        {
            if (line[0] == '[')
            {
                section = line.Trim('[', ']');
                continue;
            }
            var parts = line.Split(':');
            foreach (var path in Expand(parts[0]))
            {
                if (!tables.ContainsKey(path) && !pieces.ContainsKey(path)) yield return (section, path);
                else if (parts.Length > 1 && Words(parts[1]).Except(NamesIn(path)).ToList() is { Count: > 0 } missing)
                    yield return (section, $"{path}: {string.Join(" ", missing)}");
            }
        }
    }

    static IEnumerable<string> Words(string text) => Word().Matches(text).Select(m => m.Value.Trim('"')).SelectMany(Expand);

    /// <summary>"a_1..3" is three names.</summary>
    internal static IEnumerable<string> Expand(string name)
    {
        if (Range().Match(name) is not { Success: true } range) return [name];
        var (from, to) = (int.Parse(range.Groups[1].Value), int.Parse(range.Groups[2].Value));
        return Enumerable.Range(from, to - from + 1).Select(n => name[..range.Index] + n + name[(range.Index + range.Length)..]);
    }

    IEnumerable<string> NamesIn(string path) =>
        tables.TryGetValue(path, out var table) ? Ids(table) : NamesIn(pieces[path].Assets[0]);

    static IEnumerable<string> Ids(TextAsset table)
    {
        var json = JsonNode.Parse(table.Text)!;
        return (json as JsonArray ?? json["Datas"]!.AsArray()).Select(row => row!["id"]!.ToString());
    }

    static IEnumerable<string> NamesIn(Asset asset) => asset switch
    {
        SpriteAtlas atlas => atlas.Sprites.Select(s => s.Name),
        Template template => Below(template.Root),
        SceneAsset scene => scene.Read().SelectMany(root => Below(root).Prepend(root.Name)),
        _ => [],
    };

    static List<string> Below(Node node)
    {
        var names = new List<string>();
        foreach (var child in node.Children) names.AddRange([child.Name, .. Below(child)]);
        return names;
    }

    [GeneratedRegex(@"(\d+)\.\.(\d+)")]
    private static partial Regex Range();

    [GeneratedRegex("""
        "[^"]+"|[^ ]+
        """)]
    private static partial Regex Word();
}
