using Varnlake.Content.Modelling;

namespace Varnlake.Bench;

/// <summary>A full level as the game builds it: twelve racks with 72 goods, and bars and buttons around them.</summary>
sealed class LevelScene
{
    const float RackWidth = 1.185f, RackHeight = 0.95f;

    static readonly string[] Goods =
    [
        "drink_9", "drink_1", "snack_2", "plant_1", "toy_7", "toy_1", "toy_4", "fruit_2", "fruit_1", "drink_11", "clock_1", "snack_10",
        "snack_7", "fruit_7", "toy_8", "fruit_4", "drink_10", "fruit_15", "snack_5", "drink_2", "toy_3", "snack_3", "fruit_9", "drink_12",
    ];

    static readonly Dictionary<string, Mesh> Meshes = [];

    readonly Material goods = new("goods", ShaderNames.Goods), grey = new("goods", ShaderNames.Goods), rack = new("racks", ShaderNames.Skin);

    /// <summary>The goods of the front rows.</summary>
    public List<Node> Front { get; } = [];

    public LevelScene()
    {
        grey.SetColor("_Color", new Color(0.33f, 0.33f, 0.33f));
        if (Meshes.Count == 0) BuildMeshes();
        var eye = new Node("Camera") { LocalPosition = new Vector3(0, -0.2f, -43.95f) };
        eye.Add(new Camera { Angle = 8.24f, Background = Color.Parse("#9AD8D8") });
        for (var i = 0; i < 12; i++) Rack(i);
        Wall();
        Bars();
    }

    static void BuildMeshes()
    {
        var names = Goods.Append("base_0").Append("base_0_awning").ToArray();
        var built = new Mesh[names.Length];
        Parallel.For(0, names.Length, i => built[i] = Models.Find(names[i]).Build());
        for (var i = 0; i < names.Length; i++) Meshes[names[i]] = built[i];
    }

    void Rack(int index)
    {
        var root = new Node("Rack") { LocalPosition = new Vector3((index % 3 - 1) * RackWidth, (1.5f - index / 3) * RackHeight, 0) };
        root.Add(new ModelView { Mesh = Meshes["base_0"], SharedMaterial = rack });
        for (var cell = 0; cell < 3; cell++)
        {
            var x = (cell - 1) * RackPlan.Cell;
            Good(root, index * 5 + cell + 7, new Vector3(x, RackPlan.BackY, RackPlan.BackZ), grey).LocalScale = new Vector3(0.92f);
            Front.Add(Good(root, index * 3 + cell, new Vector3(x, RackPlan.FrontY, RackPlan.FrontZ), goods));
        }
        new Node("Awning", root) { LocalPosition = new Vector3(0, 0, -0.3f) }.Put(() => new Node { LocalPosition = new Vector3(0, 0, 0.3f) })
            .Add(new ModelView { Mesh = Meshes["base_0_awning"], SharedMaterial = rack });
    }

    static Node Good(Node rack, int which, Vector3 at, Material material)
    {
        var node = new Node("Good", rack) { LocalPosition = at, LocalAngles = new Vector3(0, 180, 0) };
        node.Add(new ModelView { Mesh = Meshes[Goods[which % Goods.Length]], SharedMaterial = material });
        return node;
    }

    /// <summary>The wall behind everything, one picture.</summary>
    static void Wall()
    {
        var pixels = new byte[1080 * 1920 * 4];
        for (var i = 0; i < pixels.Length; i += 4) BitConverter.TryWriteBytes(pixels.AsSpan(i), Color.Mix(Color.Parse("#C9ECE3"), Color.Parse("#6FBFC8"), i / (float)pixels.Length).Packed);
        var corner = new ModelVertex { Red = 255, Green = 255, Blue = 255 };
        var corners = new Vector2[] { new(-1.8f, -3.2f), new(-1.8f, 3.2f), new(1.8f, 3.2f), new(1.8f, -3.2f) };
        var mesh = new Mesh("wall", [.. corners.Select(c => corner with { Position = new Vector3(c, 0) })], [0, 1, 2, 2, 3, 0]);
        var material = new Material("wall", ShaderNames.Skin) { MainTexture = new Texture("wall", 1080, 1920, pixels) };
        new Node("Wall") { LocalPosition = new Vector3(0, -0.2f, 0.5f) }.Add(new ModelView { Mesh = mesh, SharedMaterial = material });
    }

    /// <summary>170 pictures and some texts, about as many and as large as the real bars have.</summary>
    static void Bars()
    {
        var canvas = Canvas.ForScreen();
        for (var i = 0; i < 8; i++)
        {
            var bar = new RectNode("bar", canvas.Node) { Anchored = new Vector2(i % 4 * 250 - 375, i < 4 ? 840 : -790), Size = new Vector2(210, i < 4 ? 70 : 210) };
            for (var layer = 0; layer < 4; layer++)
                bar.Put(() => new RectNode { With = { new Image { Color = Color.Mix(Color.Parse("#FFF6E3"), Color.Parse("#1D4C66"), layer / 3f) } } }.Stretch(layer * 6, layer * 6, layer * 6, layer * 6));
            for (var piece = 0; piece < 17; piece++)
                bar.Put(() => new RectNode { Anchored = new Vector2(piece * 11 - 88, 0), Size = new Vector2(40, 40), With = { new Image { Color = Color.Parse("#FFCB35").WithAlpha(0.3f) } } });
            bar.Put(() => new RectNode { With = { new Label($"{i * 310}") { Size = 40, Style = TextStyle.Toy(Color.Parse("#8C1F38")) } } }.Stretch());
        }
    }
}
