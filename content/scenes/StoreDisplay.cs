namespace Varnlake.Content;

/// <summary>What players see behind the list of skins: shelves with six racks, in a room of their own.</summary>
static class StoreDisplay
{
    /// <summary>The way the camera looks there, in degrees down.</summary>
    const float Pitch = 9.8f;

    static readonly string[] Goods =
    [
        "toy_1 drink_7 fruit_4", "snack_7 drink_8 snack_2", "fruit_1 drink_1 toy_8",
        "plant_1 toy_7 snack_8", "drink_11 fruit_2 toy_4", "snack_10 drink_3 fruit_7",
    ];

    public static Piece Piece => Content.Piece.Template("Prefabs/Scene/StoreParent", Make);

    /// <summary>
    /// Holds the display where the camera looks when it is twice as far away as in a level; the game makes it twice as large.
    /// </summary>
    public static Node Parent(string name) => new(name)
    {
        LocalPosition = new Vector3(0, -6.95f, -2.62f),
        LocalAngles = new Vector3(Pitch, 0, 0),
        Active = false,
    };

    /// <summary>All of it fits between the purse and the list.</summary>
    static Node Make()
    {
        var display = new Node("Display") { LocalPosition = new Vector3(0, 1.41f, 0) };
        display.Add(Materials.SlotMat.On("shop_display"));
        for (var i = 0; i < Goods.Length; i++) Rack(i).SetParent(display);
        return new Node { With = { ShopRoom.ForStore("Room"), display } };
    }

    static Node Rack(int index)
    {
        const string Model = "base_0";
        var rack = new Node($"Rack_{index + 1}")
        {
            Layer = Const.Layer_Slot,
            LocalPosition = new Vector3((index % 2 - .5f) * 1.16f, (1 - index / 2) * .79f, 0),
            With =
            {
                new ThemeStoreSlot(),
                Materials.SlotMat.On(Model),
                RackTemplates.Awning(Model + "_awning_chosen"),
                Signboards.Theme(RackPlan.Width(3), "theme/widget_1"),
            },
        };
        var goods = Goods[index].Split(' ');
        for (var cell = 0; cell < goods.Length; cell++) Good(goods[cell], cell).SetParent(rack);
        return rack;
    }

    static Node Good(string name, int cell) => new(name)
    {
        Layer = Const.Layer_NormalItem,
        LocalPosition = new Vector3((cell - 1) * RackPlan.Cell, RackPlan.FrontY, RackPlan.FrontZ),
        LocalAngles = new Vector3(0, 180, 0),
        With = { Materials.Goods.On(name) },
    };
}
