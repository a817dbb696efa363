namespace Varnlake.Content;

/// <summary>
/// A level in full swing, to judge the play field by: <c>pictures level</c> draws it, <c>pictures themes</c> does in all looks
/// of the shop.
/// </summary>
sealed class LevelSample
{
    const int Columns = 3, Rows = 4;

    /// <summary>Front and back row of each rack. Two dashes take a cell for the good before them, a dot is empty.</summary>
    static readonly string[] Usual =
    [
        "drink_9 drink_9 snack_2|drink_1 toy_3 drink_10", "plant_1 . toy_7|snack_8 drink_2 snack_2",
        "drink_1 toy_1 toy_4|toy_8 toy_7 drink_9", "toy_9 -- fruit_2|toy_3 toy_7 toy_1",
        "snack_2 fruit_1 drink_9|fruit_4 toy_4 fruit_7", "drink_11 fruit_8 snack_10|toy_8 drink_2 drink_5",
        "snack_7 drink_1 snack_7|drink_12 fruit_9 drink_2", ". toy_1 .|. snack_3 .",
        "toy_8 drink_11 snack_3|plant_1 drink_5 snack_7", "toy_4 fruit_4 drink_10|toy_3 snack_10 drink_2",
        "fruit_1 toy_10 --|drink_11 plant_1 toy_7", "fruit_15 snack_5 toy_1|drink_13 fruit_7 fruit_9",
    ];

    /// <summary>72 goods.</summary>
    static readonly string[] Full = [.. Enumerable.Range(0, Columns * Rows).Select(i => $"{Kinds(i * 3)}|{Kinds(i * 5 + 7)}")];

    /// <summary>Racks that are not like the others, and one where a good hides what it is.</summary>
    const int Chained = 5, Timed = 6, Surprise = 7, Disguised = 8;

    readonly BoxContent field;

    /// <summary>Fills the scene that was just entered.</summary>
    /// <param name="theme">The look of the shop.</param>
    /// <param name="isFull">A good in every cell, to measure by.</param>
    public LevelSample(Theme theme, bool isFull = false)
    {
        var goods = isFull ? Full : Usual;
        field = SceneSubjects.Field;
        (field.slotParent!.LocalPosition, field.slotParent.LocalScale) = (new Vector3(0, .10f, 0), new Vector3(.965f));
        theme.Dress(field);
        if (theme.Number > 0) Copy($"ClothEffect/E_{theme.Number}", field.backGround);
        for (var i = 0; i < Columns * Rows; i++)
        {
            var rack = Rack(i, !isFull && i == Surprise ? "base_30" : "base_0");
            Racks.Add(rack);
            Fill(rack, goods[i].Split('|'));
            if (!isFull) Mark(rack, i);
        }
    }

    public List<Node> Racks { get; } = [];

    /// <summary>The goods of all front rows.</summary>
    public List<Node> Front { get; } = [];

    static string Kinds(int from)
    {
        string[] kinds =
        [
            "drink_9", "drink_1", "snack_2", "plant_1", "toy_7", "toy_1", "toy_4", "fruit_2",
            "fruit_1", "drink_11", "clock_1", "snack_10", "snack_7", "fruit_7", "toy_8", "fruit_4",
            "drink_10", "fruit_15", "snack_5", "drink_2", "toy_3", "snack_3", "fruit_9", "drink_12",
        ];
        return string.Join(' ', Enumerable.Range(from, 3).Select(i => kinds[i % kinds.Length]));
    }

    Node Rack(int index, string template)
    {
        var rack = Copy("Box/" + template, field.slotParent!);
        // As level maps place them: in tenths of a rack.
        var (column, row) = (index % Columns - 1, 1.5f - index / Columns);
        rack.LocalPosition = new Vector3(column * 1.1f * RackPlan.Width(3), row * 1.25f * BoxItem.Height, index * .0001f);
        return rack;
    }

    /// <summary>Of an object that the game loads by this name.</summary>
    public static Node Copy(string template, Node? to = null) =>
        ((Template)Catalogue.Bundles.First(p => p.Path == "Prefabs/" + template).Assets[0]).Instantiate(to);

    static void Mark(Node rack, int index)
    {
        var box = rack.Get<BoxItem>()!;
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
        look.SetColor("_PureColor", Const.Color_BlindWhite);
        Copy("Scene/WenHao", good).Position = body.Center with { Z = body.Min.Z };
    }

    void Fill(Node rack, string[] rows)
    {
        var box = rack.Get<BoxItem>()!;
        Front.AddRange(Fill(box.frontTList, rows[0].Split(' ')));
        foreach (var good in Fill(box.backTList, rows[1].Split(' ')))
            good.Get<ModelView>()!.Material!.SetColor("_Color", new Color(.33f, .33f, .33f));
    }

    static List<Node> Fill(List<Node> cells, string[] names)
    {
        var goods = new List<Node>();
        for (var cell = 0; cell < names.Length; cell++)
        {
            if (names[cell] is "." or "--") continue;
            var good = Copy("Item/" + names[cell], cells[cell]);
            var isWide = cell + 1 < names.Length && names[cell + 1] == "--";
            (good.LocalPosition, good.LocalAngles) = (new Vector3(isWide ? RackPlan.Cell / 2 : 0, 0, 0), new Vector3(0, 180, 0));
            goods.Add(good);
        }
        return goods;
    }
}
