using System.Text.RegularExpressions;

namespace Varnlake.Content;

/// <summary>
/// Compares a package with the names that the game's code asks for. A missing one harms no build, for much of the game runs
/// without it, but somebody will miss it.
/// </summary>
static partial class Needs
{
    /// <summary>One text for each address that lacks something.</summary>
    public static IEnumerable<string> Missing(Package package, string list)
    {
        var pieces = package.Bundles.Concat(package.BuiltIn).ToDictionary(p => p.Path);
        foreach (var line in list.Split('\n').Select(l => l.Trim()).Where(l => l != "" && l[0] != '#'))
        {
            var (address, inside) = line.Split(':') is [var a, var i] ? (a, i) : (line, "");
            foreach (var path in Expand(address))
            {
                var missing = pieces.TryGetValue(path, out var piece) ? [.. Words(inside).Except(NamesIn(piece.Assets[0]))] : Words(inside).Prepend("").ToList();
                if (missing.Count > 0) yield return missing[0] == "" ? $"{path} altogether" : $"{path}: {string.Join(" ", missing)}";
            }
        }
    }

    static IEnumerable<string> Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries).SelectMany(Expand);

    /// <summary>"a_1..3" is three names.</summary>
    static IEnumerable<string> Expand(string name) => Range().Match(name) is { Success: true } m
        ? Enumerable.Range(int.Parse(m.Groups[1].Value), int.Parse(m.Groups[2].Value) - int.Parse(m.Groups[1].Value) + 1).Select(n => name[..m.Index] + n + name[(m.Index + m.Length)..])
        : [name];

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
}
