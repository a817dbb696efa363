namespace Varnlake.Content;

/// <summary>A level in full swing, to judge the play field by: <c>pictures level</c> draws it, <c>pictures themes</c> all looks of the shop.</summary>
sealed class LevelSample
{
    const int Columns = 3, Rows = 4;

    /// <summary>Front and back row of each rack. Two dashes take a cell for the good before them, a dot is empty.</summary>
    static readonly string[] Goods =
    [
        "drink_9 drink_9 snack_2|drink_1 toy_3 drink_10", "plant_1 . toy_7|snack_8 drink_2 snack_2", "drink_1 toy_1 toy_4|toy_8 toy_7 drink_9",
        "toy_9 -- fruit_2|toy_3 toy_7 toy_1", "snack_2 fruit_1 drink_9|fruit_4 toy_4 fruit_7", "drink_11 clock_1 snack_10|toy_8 drink_2 drink_5",
        "snack_7 drink_1 snack_7|drink_12 fruit_9 drink_2", ". toy_1 .|. snack_3 .", "toy_8 drink_11 snack_3|plant_1 drink_5 snack_7",
        "toy_4 fruit_4 drink_10|toy_3 snack_10 drink_2", "fruit_1 toy_10 --|drink_11 plant_1 toy_7", "fruit_15 snack_5 toy_1|drink_13 fruit_7 fruit_9",
    ];

    /// <summary>Racks that are not like the others, and one where a good hides what it is.</summary>
    const int Chained = 5, Timed = 6, Surprise = 7, Disguised = 8;

    readonly BoxContent field;

    /// <summary>Fills the scene that was just entered.</summary>
    public LevelSample(Theme theme)
    {
        field = Engine.Current.Scenes.First(n => n.Get<BoxContent>() != null)!.Get<BoxContent>()!;
        field.backGround!.Find("Wall")!.LocalScale *= ShopRoom.Spare;
        (field.slotParent!.LocalPosition, field.slotParent.LocalScale) = (new Vector3(0, .10f, 0), new Vector3(.965f));
        theme.Dress();
        if (theme.Number > 0) Copy($"ClothEffect/E_{theme.Number}", field.backGround);
        for (var i = 0; i < Columns * Rows; i++) Fill(Rack(i), i);
    }

    Node Rack(int index)
    {
        var rack = Copy(index == Surprise ? "Box/base_30" : "Box/base_0", field.slotParent!);
        // As level maps place them: in tenths of a rack.
        rack.LocalPosition = new Vector3((index % Columns - 1) * 1.1f * RackPlan.Width(3), (1.5f - index / Columns) * 1.25f * RackPlan.Height, index * .0001f);
        rack.Get<BoxItem>()!.Lid!.LocalScale = Vector3.Zero;
        return rack;
    }

    static Node Copy(string template, Node to) => ((Template)Catalogue.Bundles.First(p => p.Path == "Prefabs/" + template).Assets[0]).Instantiate(to);

    void Fill(Node rack, int index)
    {
        var box = rack.Get<BoxItem>()!;
        var rows = Goods[index].Split('|');
        Fill(box.frontTList, rows[0].Split(' '), isBack: false);
        Fill(box.backTList, rows[1].Split(' '), isBack: true);
        if (index == Timed)
        {
            box.clockCanvas!.Node.Active = true;
            (box.clock_1!.Active, box.clock_2!.Active) = (false, true);
        }
        if (index == Chained) Copy("Scene/ChainPlane", rack);
        if (index == Disguised) Disguise(box.frontTList[1].ChildAt(0));
    }

    static void Disguise(Node good)
    {
        var (look, body) = (good.Get<ModelView>()!.Material!, good.Get<BoxCollider>()!.Bounds);
        look.SetFloat("_Pure", 1);
        look.SetColor("_PureColor", new Color(.1529f, .5294f, .196f));
        Copy("Scene/WenHao", good).Position = body.Center with { Z = body.Min.Z };
    }

    static void Fill(List<Node> cells, string[] names, bool isBack)
    {
        for (var cell = 0; cell < names.Length; cell++)
        {
            if (names[cell] is "." or "--") continue;
            var good = Copy("Item/" + names[cell], cells[cell]);
            var isWide = cell + 1 < names.Length && names[cell + 1] == "--";
            (good.LocalPosition, good.LocalAngles) = (new Vector3(isWide ? RackPlan.Cell / 2 : 0, 0, 0), new Vector3(0, 180, 0));
            if (isBack) good.Get<ModelView>()!.Material!.SetColor("_Color", new Color(.33f, .33f, .33f));
        }
    }
}
