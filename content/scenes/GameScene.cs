namespace Varnlake.Content;

/// <summary>The scene that levels are played in. The game fills it with racks and goods.</summary>
static class GameScene
{
    public const string Name = "GameScene_1";

    /// <summary>All layers but that of the interface.</summary>
    const int Seen = ~(1 << Const.Layer_UI);

    /// <summary>A unit of the field is 303 pixels of the screen where the racks stand.</summary>
    const float Distance = 43.95f, Angle = 8.24f;

    /// <summary>As much as nine degrees from above.</summary>
    const float Rise = .158f;

    /// <summary>Racks never hang lower, whatever the bars on the screen leave free.</summary>
    const float Lowest = -1.86f;

    public static Piece<SceneAsset> Piece { get; } = Content.Piece.Scene(Name, () => [Field()]);

    static Node Field()
    {
        var camera = new Camera { Angle = Angle, Rise = Rise, Layers = Seen, Background = Color.Parse("#8CCBD0") };
        var field = new BoxContent
        {
            sceneCamera = camera,
            Top = Mark("Top", 0, 2),
            Bot = Mark("Bot", 0, Lowest),
            Left = Mark("Left", -1.8f, 0),
            Right = Mark("Right", 1.8f, 0),
            backGround = ShopRoom.Make("backGround"),
            slotParent = new Node("slotParent"),
            shopParent = StoreDisplay.Parent("shopParent"),
            WallMat = Materials.WallMat.Asset,
            FloorMat = Materials.FloorMat.Asset,
            SlotMat = Materials.SlotMat.Asset,
            BaseMat = Materials.BaseMat.Asset,
            VistaMat = Materials.RoomVista.Asset,
        };
        var goods = new Node("Container");
        field.AssetLoad = new ModelLoad { Container = goods };
        field.RackControl = new BoxControl { SceneCamera = camera };
        field.highEffect_green = Profile("3BE04A");
        field.highEffect_red = Profile("FF4A3A");
        field.highEffect_white = Profile("FFFFFF");
        return new Node("BoxContent")
        {
            With =
            {
                field,
                new Node("sceneCamera") { LocalPosition = new Vector3(0, 0, -Distance), With = { camera } },
                field.Top, field.Bot, field.Left, field.Right,
                field.backGround, field.slotParent, field.shopParent,
                new Node("AssetLoad") { With = { field.AssetLoad, goods } },
                new Node("RackControl") { With = { field.RackControl } },
                Magnet.Make(field),
                new Node("highEffect_green") { With = { field.highEffect_green } },
                new Node("highEffect_red") { With = { field.highEffect_red } },
                new Node("highEffect_white") { With = { field.highEffect_white } },
            },
        };
    }

    static Node Mark(string name, float x, float y) => new(name) { LocalPosition = new Vector3(x, y, .5f) };

    /// <summary>Lights nothing itself.</summary>
    static Highlight Profile(string color) => new() { Color = Color.Parse(color), Enabled = false };
}
