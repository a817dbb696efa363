namespace Varnlake.Content;

/// <summary>Names that would meet, or that the list of bundles can't hold.</summary>
static class NameChecks
{
    static readonly char[] Marks = ['|', ':', '\n', '\r'];

    public static void Run(Package package, Problems problems)
    {
        foreach (var piece in package.Bundles.Concat(package.BuiltIn).Where(p => p.Path.IndexOfAny(Marks) >= 0))
            problems.Add(piece.Path.ReplaceLineEndings(" "), "a name can't hold '|', ':' or the end of a line.");
        foreach (var twice in Twice(package.Bundles, p => p.Bundle))
        {
            var paths = string.Join(" and ", twice.Select(p => $"'{p.Path}'"));
            problems.Add(twice.Key, $"{paths} would be the same bundle; capitals make no difference there.");
        }
        foreach (var twice in Twice(package.BuiltIn, p => p.Path)) problems.Add(twice.Key, "it comes with the program twice.");
        // The game keeps loose pictures by their last name alone.
        foreach (var twice in Twice(package.Bundles.Where(p => p.Bundle.StartsWith("textures/")), p => p.Name))
            problems.Add(twice.First().Path, $"another picture is called '{twice.Key}' too; the game would mix them up.");
    }

    static IEnumerable<IGrouping<string, Piece>> Twice(IEnumerable<Piece> pieces, Func<Piece, string> name) =>
        pieces.GroupBy(name).Where(g => g.Count() > 1);
}
