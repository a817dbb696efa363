namespace Varnlake.Content;

/// <summary>Everything that stands on racks, as the game puts it there.</summary>
static class Goods
{
    const string Tag = "Item";

    static readonly List<ModelEntry> Models = [.. Modelling.Models.All.Where(m => m.Group == ModelGroup.Good)];

    public static IEnumerable<Piece> All =>
    [
        .. Models.Select(good => Piece.Template("Prefabs/Item/" + good.Name, () => Make(good))),
        .. Modelling.Models.All.Where(m => m.Name.EndsWith(Modelling.Eggs.Unbroken)).Select(egg =>
            Piece.Template("Prefabs/Item/" + egg.Name, () => new Node { With = { Materials.Goods.On(egg.Name) } })),
    ];

    public static TextAsset Table => Package.Make(Models.AsParallel().AsOrdered().Select(good =>
    {
        var mesh = Meshes.Of(good);
        return new PrefabSizeConfig
        {
            id = good.Number,
            name = good.Name,
            size = good.Cells,
            height = MathF.Round(mesh.Max.Y - mesh.Min.Y, 2),
        };
    }));

    static Node Make(ModelEntry good)
    {
        var mesh = Meshes.Of(good);
        return new Node
        {
            Tag = Tag,
            Layer = Const.Layer_NormalItem,
            With =
            {
                new ModelView { Mesh = mesh, SharedMaterial = Materials.Goods.Asset },
                new BoxCollider { Center = (mesh.Min + mesh.Max) / 2, Size = mesh.Max - mesh.Min },
                Modelling.Models.All.Where(m => m.Group == ModelGroup.Shell && m.Name.StartsWith(good.Name + "_")).Select(Shell),
            },
        };
    }

    /// <summary>Breaks off an egg; where it was, bits fly.</summary>
    static Node Shell(ModelEntry shell)
    {
        var mesh = Meshes.Of(shell);
        return new Node(shell.Name)
        {
            Layer = Const.Layer_NormalItem,
            With =
            {
                new ModelView { Mesh = mesh, SharedMaterial = Materials.Goods.Asset },
                new Node("EffectPos") { LocalPosition = (mesh.Min + mesh.Max) / 2 },
            },
        };
    }
}
