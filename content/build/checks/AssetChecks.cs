namespace Varnlake.Content;

/// <summary>What templates and scenes ask for by name has to be there.</summary>
static class AssetChecks
{
    public static void Run(Piece piece, Asset asset, Package package, Problems problems)
    {
        if (asset is Template template)
        {
            if (IsWindow(piece)) CheckOutlet(piece, template.Root, problems);
            Walk(piece, template.Root, package, problems);
            foreach (var caption in Captions.TooLong(template.Root, package.Texts)) problems.Note(piece.Path, caption);
        }
        else if (asset is SceneAsset scene)
            foreach (var root in scene.Read()) Walk(piece, root, package, problems);
    }

    /// <summary>"UI/", the group of the window, its class.</summary>
    static bool IsWindow(Piece piece) => piece.Path.StartsWith("UI/") && piece.Path.Count(c => c == '/') == 2;

    static void CheckOutlet(Piece piece, Node root, Problems problems)
    {
        if (root.Get<UIOutlet>() is not { } outlet)
        {
            problems.Add(piece.Path, $"its root needs a {nameof(UIOutlet)}; derive the view from {nameof(WindowView)} and it has one.");
            return;
        }
        foreach (var twice in outlet.OutletInfos.GroupBy(o => o.Name).Where(g => g.Count() > 1))
            problems.Add(piece.Path, $"its outlets hold '{twice.Key}' twice.");
    }

    static void Walk(Piece piece, Node node, Package package, Problems problems)
    {
        foreach (var component in node.Components)
        {
            if (component is Image { Awaited: var (atlas, sprite) } && !HasSprite(package, atlas, sprite))
                problems.Add(piece.Path, $"'{node.Name}' shows the sprite '{sprite}' of the atlas '{atlas}', which there is not.");
            if (component is UILangText { Key: var words } && words.Any(char.IsLetter) && !package.Texts.Keys.Contains(words))
                problems.Add(piece.Path, $"'{node.Name}' shows the text '{words}', which no language has.");
            foreach (var field in ComponentType.Of(component.GetType()).Fields)
                if (field.GetValue(component) is Lang { key: { Length: > 0 } key } && !package.Texts.Keys.Contains(key))
                    problems.Add(piece.Path, $"'{node.Name}' shows the text '{key}', which no language has.");
        }
        foreach (var child in node.Children) Walk(piece, child, package, problems);
    }

    static bool HasSprite(Package package, string atlas, string sprite) =>
        package.Bundles.OfType<Atlas>().FirstOrDefault(a => a.Name == atlas)?.Sprites[sprite] != null;
}
