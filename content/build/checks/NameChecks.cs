namespace Varnlake.Content;

/// <summary>Names that would meet, or that the list of bundles can't hold.</summary>
static class NameChecks
{
    static readonly char[] Marks = ['|', ':', '\n', '\r'];

    /// <summary>Pictures that every image falls back to when its own is missing.</summary>
    static readonly (string Atlas, string Sprite)[] Needed = [("PublickIcon", "Default"), ("PublickBK", "Default")];

    public static void Run(Package package, Problems problems)
    {
        foreach (var piece in package.Bundles.Concat(package.BuiltIn))
            if (piece.Path.IndexOfAny(Marks) >= 0) problems.Add(piece.Path.ReplaceLineEndings(" "), "a name can't hold '|', ':' or the end of a line.");
        foreach (var twice in package.Bundles.GroupBy(p => p.Bundle).Where(g => g.Count() > 1))
            problems.Add(twice.Key, $"{string.Join(" and ", twice.Select(p => $"'{p.Path}'"))} would be the same bundle; capitals make no difference there.");
        foreach (var twice in package.BuiltIn.GroupBy(p => p.Path).Where(g => g.Count() > 1))
            problems.Add(twice.Key, "comes with the program twice.");
        // The game keeps loose pictures by their last name alone.
        foreach (var twice in package.Bundles.Where(p => p.Bundle.StartsWith("textures/")).GroupBy(p => p.Name).Where(g => g.Count() > 1))
            problems.Add(twice.First().Path, $"another picture is called '{twice.Key}' as well, and the game would show the one for the other.");
        foreach (var atlas in package.Bundles.OfType<Atlas>())
            foreach (var (name, sprite) in Needed)
                if (atlas.Name == name && atlas.Sprites[sprite] == null) problems.Add(atlas.Path, $"it has to hold a sprite '{sprite}'.");
    }
}
