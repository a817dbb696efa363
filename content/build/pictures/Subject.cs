namespace Varnlake.Content;

/// <summary>Something to take a picture of.</summary>
/// <param name="Kind">What a sheet of its like is asked for by.</param>
/// <param name="IsWhole">Fills the screen, like windows and scenes.</param>
sealed record Subject(string Kind, string Name, bool IsWhole, Action<Studio> Show)
{
    public static IEnumerable<Subject> All =>
    [
        .. Models.All.Select(OfModel),
        .. Catalogue.BuiltIn.Concat(Catalogue.Bundles).SelectMany(OfPiece),
        .. LoosePicture.All.Select(picture => OfSprite("textures", picture.Name, () => picture.Sprite)),
        .. Samples.All.Select(sample => OfView("kit", sample.Name, sample.Make)),
        .. Shows.All.Select(show => OfView("shows", show.Name, () => new RectNode { With = { Shows.Of(show.Name) } })),
        .. LittleShows.All.Select(show => OfView("littleshows", "Theatre/" + show.Name, show.InItsStall)),
        .. SceneSubjects.All,
    ];

    static Subject OfModel(ModelEntry model) => new("models", model.Name, false, studio =>
    {
        var view = new ModelView { Mesh = Meshes.Of(model), SharedMaterial = Materials.Goods.Asset };
        studio.ShowSolid(new Node(model.Name) { With = { view } }, model.Facing == Facing.Away);
    });

    static IEnumerable<Subject> OfPiece(Piece piece) => piece switch
    {
        Atlas atlas => atlas.Names.Select(sprite => OfSprite("sprites", $"{atlas.Name}/{sprite}", () => atlas[sprite])),
        Piece<Template> template => [OfTemplate(template)],
        Piece<SceneAsset> scene => [new("scenes", piece.Path, true, studio => studio.ShowScene(scene.Asset))],
        _ when piece.Path.EndsWith(".png") =>
            [OfSprite("textures", piece.Path, () => new Sprite(piece.Name, PictureFiles.Read(piece)))],
        _ => [],
    };

    static Subject OfView(string kind, string name, Func<RectNode> view) =>
        new(kind, name, true, studio => studio.ShowFlat(view, fills: true));

    static Subject OfSprite(string kind, string name, Func<Sprite> sprite) => new(kind, name, false, studio => studio.ShowFlat(
        () => new RectNode("picture") { Size = sprite().Size, With = { new Image { Sprite = sprite() } } }, fills: false));

    static Subject OfTemplate(Piece<Template> piece)
    {
        // Those of the platform lie in no folder.
        var isWindow = piece.Path.StartsWith("UI/") || !piece.Path.Contains('/');
        return new Subject(isWindow ? "windows" : "prefabs", piece.Path, isWindow, studio =>
        {
            if (piece.Asset.Root is RectNode) studio.ShowFlat(() => (RectNode)piece.Asset.Instantiate(), isWindow);
            else studio.ShowSolid(piece.Asset.Instantiate(), isTurned: piece.Path.StartsWith("Prefabs/Item/"));
        });
    }
}
