using Varnlake.Content.Modelling;

namespace Varnlake.Content;

/// <summary>Something to take a picture of.</summary>
/// <param name="Kind">What a contact sheet of its like is asked for by.</param>
/// <param name="IsWhole">Fills the screen, like windows and scenes.</param>
sealed record Subject(string Kind, string Name, bool IsWhole, Action<Studio> Show)
{
    public static IEnumerable<Subject> All =>
        Models.All.Select(OfModel).Concat(Catalogue.BuiltIn.Concat(Catalogue.Bundles).SelectMany(OfPiece)).Concat(SceneSubjects.All);

    static Subject OfModel(ModelEntry model) => new("models", model.Name, false, studio =>
        studio.ShowSolid(new Node(model.Name) { With = { new ModelView { Mesh = Meshes.Of(model), SharedMaterial = Materials.Goods.Asset } } }, model.Facing == Facing.Away));

    static IEnumerable<Subject> OfPiece(Piece piece) => piece switch
    {
        Atlas atlas => atlas.Sprites.Sprites.Select(s => new Subject("sprites", $"{atlas.Name}/{s.Name}", false, studio => studio.ShowFlat(() => Framed(s), fills: false))),
        Piece<Template> template => [new(piece.Path.StartsWith("UI/") ? "windows" : "prefabs", piece.Path, piece.Path.StartsWith("UI/"), studio => Put(studio, template))],
        Piece<SceneAsset> scene => [new("scenes", piece.Path, true, studio => studio.ShowScene(scene.Asset))],
        _ => piece.Path.EndsWith(".png") ? [new("textures", piece.Path, false, studio => studio.ShowFlat(() => Framed(Read(piece)), fills: false))] : [],
    };

    static void Put(Studio studio, Piece<Template> piece)
    {
        if (piece.Asset.Root is RectNode) studio.ShowFlat(() => (RectNode)piece.Asset.Instantiate(), fills: piece.Path.StartsWith("UI/"));
        else studio.ShowSolid(piece.Asset.Instantiate(), piece.Path.StartsWith("Prefabs/Item/"));
    }

    static RectNode Framed(Sprite sprite) => new("picture") { Size = sprite.Size, With = { new Image { Sprite = sprite } } };

    static Sprite Read(Piece piece)
    {
        var (width, height, pixels) = PngFile.Read(((StoredAsset)piece.Assets[0]).Bytes);
        return new Sprite(piece.Name, new Texture(piece.Name, width, height, pixels));
    }
}
