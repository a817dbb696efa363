namespace Varnlake.Content;

/// <summary>The racks, by the numbers that level maps have for them.</summary>
static class RackTemplates
{
    const int BlindBox = 30;

    /// <summary>The back row stands so far to the side that each good peeps out behind the one before it.</summary>
    const float BackX = .038f;

    /// <summary>Cells of a row, by the number of the rack.</summary>
    static readonly Dictionary<int, int> Cells = new() { [0] = 3, [10] = 4, [20] = 6, [BlindBox] = 3 };

    public static IEnumerable<Piece> All =>
        Cells.Select(rack => Piece.Template($"Prefabs/Box/base_{rack.Key}", () => Rack(rack.Key, rack.Value)));

    /// <summary>One that nobody sees, to play with.</summary>
    public static BoxItem Unseen(int id) => new() { frontMax = Cells[id], backMax = Cells[id], IsBlindBox = id == BlindBox };

    static Node Rack(int id, int cells)
    {
        var isBlindBox = id == BlindBox;
        var (width, model) = (RackPlan.Width(cells), $"base_{id}");
        var rack = new BoxItem
        {
            frontTList = Row("Front", cells, new Vector3(0, RackPlan.FrontY, RackPlan.FrontZ)),
            backTList = Row("Back", cells, new Vector3(BackX, RackPlan.BackY, RackPlan.BackZ)),
            reserveT = Empty("Reserve", new Vector3(BackX, RackPlan.BackY, RackPlan.BackZ)),
            Lid = Shutter(model, width),
            frontMax = cells,
            backMax = cells,
            IsBlindBox = isBlindBox,
        };
        var root = new Node
        {
            Layer = Const.Layer_Slot,
            With =
            {
                rack,
                Materials.SlotMat.On(model),
                // From before its goods to its back, so that a finger that misses them still finds the rack.
                new BoxCollider { Center = new Vector3(0, 0, .025f), Size = new Vector3(width, BoxItem.Height, .75f) },
                rack.backTList, rack.frontTList, rack.reserveT, rack.Lid,
                Awning(isBlindBox ? model + "_awning" : model + "_awning_chosen"),
                Signboards.Theme(width),
                Signboards.Clock(rack, isBlindBox ? null : model + "_awning_timed"),
            },
        };
        if (isBlindBox) Signboards.Count(rack).SetParent(root);
        return root;
    }

    static List<Node> Row(string name, int cells, Vector3 middle) =>
    [
        .. from i in Enumerable.Range(0, cells)
           select Empty($"{name}_{i + 1}", middle + new Vector3((i - (cells - 1) / 2f) * RackPlan.Cell, 0, 0)),
    ];

    static Node Empty(string name, Vector3 at) => new(name) { Layer = Const.Layer_Slot, LocalPosition = at };

    /// <summary>Room on both sides of a shutter, which turns round its left edge.</summary>
    const float ShutterGap = .025f;

    /// <summary>Open: scaled to nothing.</summary>
    static Node Shutter(string rack, float width) => new("Lid")
    {
        Layer = Const.Layer_Slot,
        LocalPosition = new Vector3(-width / 2 + ShutterGap, 0, RackPlan.ShutterZ),
        LocalScale = Vector3.Zero,
        With = { Materials.SlotMat.On(rack + "_shutter") },
    };

    /// <summary>Lies over the goods and the shutter.</summary>
    public static Node Awning(string model)
    {
        const float Before = .02f - RackPlan.ShutterZ;
        var mesh = Meshes.Before(Models.Find(model), Before);
        return new Node("Awning")
        {
            Layer = Const.Layer_Slot,
            LocalPosition = new Vector3(0, 0, -Before),
            With = { new ModelView { Mesh = mesh, SharedMaterial = Materials.SlotMat.Asset } },
        };
    }
}
