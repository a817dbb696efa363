namespace Varnlake.Content;

/// <summary>What templates and scenes ask for by name has to be there.</summary>
sealed class AssetChecks(Package package, Problems problems)
{
    /// <summary>Images whose own sprite is missing show the one of this name out of these atlases.</summary>
    const string Fallback = "Default";
    static readonly string[] Fallbacks = ["PublickIcon", "PublickBK"];

    readonly Lazy<HashSet<int>> videos = new(() => [.. package.Rows<VideoBtnData>("VideoBtnConfig").Select(row => row.id)]);

    public void Run(Piece piece, Asset asset)
    {
        if (asset is SpriteAtlas atlas && Fallbacks.Contains(atlas.Name) && atlas[Fallback] == null)
            problems.Add(piece.Path, $"it has to hold a sprite '{Fallback}'.");
        if (asset is Template template)
        {
            if (IsWindow(piece)) CheckOutlet(piece, template.Root);
            Walk(piece, template.Root);
            foreach (var caption in Captions.TooLong(template.Root, package.Texts)) problems.Warn(piece.Path, caption);
        }
        else if (asset is SceneAsset scene)
            foreach (var root in scene.Read()) Walk(piece, root);
    }

    /// <summary>"UI/", the group of the window, its class.</summary>
    static bool IsWindow(Piece piece) => piece.Path.StartsWith("UI/") && piece.Path.Count(c => c == '/') == 2;

    void CheckOutlet(Piece piece, Node root)
    {
        if (root.Get<UIOutlet>() is not { } outlet)
        {
            problems.Add(piece.Path, $"its root needs a {nameof(UIOutlet)}; whatever derives from {nameof(WindowView)} has one.");
            return;
        }
        foreach (var twice in outlet.OutletInfos.GroupBy(o => o.Name).Where(g => g.Count() > 1))
            problems.Add(piece.Path, $"its outlets hold '{twice.Key}' twice.");
    }

    void Walk(Piece piece, Node node)
    {
        foreach (var component in node.Components)
        {
            if (component is Image { Awaited: var (atlas, sprite) } && !HasSprite(atlas, sprite))
                problems.Add(piece.Path, $"'{node.Name}' shows '{sprite}' of the atlas '{atlas}', which there is not.");
            if (component is UILangText { Key: var words } && words.Any(char.IsLetter) && !package.Texts.Keys.Contains(words))
                problems.Add(piece.Path, $"'{node.Name}' shows the text '{words}', which no language has.");
            if (component is VideoBtn { videoID: var video } && !videos.Value.Contains(video))
                problems.Add(piece.Path, $"'{node.Name}' plays the video {video}, which VideoBtnConfig lacks. Its view says ForVideo(id).");
            foreach (var field in ComponentType.Of(component.GetType()).Fields)
                if (field.GetValue(component) is Lang { key: { Length: > 0 } key } && !package.Texts.Keys.Contains(key))
                    problems.Add(piece.Path, $"'{node.Name}' shows the text '{key}', which no language has.");
        }
        foreach (var child in node.Children) Walk(piece, child);
    }

    bool HasSprite(string atlas, string sprite) =>
        package.Bundles.OfType<Atlas>().FirstOrDefault(a => a.Name == atlas)?.Sprites[sprite] != null;
}
