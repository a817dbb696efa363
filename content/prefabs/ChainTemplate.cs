using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>What locks a rack: four chains with a padlock that counts them.</summary>
static class ChainTemplate
{
    const float Break = .5f;

    /// <summary>Before the awning, and the lock before the chains.</summary>
    const float Before = .1f - RackPlan.ShutterZ, LockBefore = Before + .08f;

    /// <summary>The lock hangs on the awning, the button on the lip of the rack: between them all goods can be seen.</summary>
    const float Raised = .345f, Lip = -.335f;

    static readonly (int Cells, string Rack)[] Widths = [(3, "base_0"), (4, "base_10"), (6, "base_20")];

    public static Piece Piece => Content.Piece.Template("Prefabs/Scene/ChainPlane", Make);

    static Node Make()
    {
        var awning = Part("Awning");
        var chains = Enumerable.Range(1, 4).Select(i => Part($"Chain_{i}")).ToList();
        var (plate, count) = Lock();
        var canvas = new RectNode("canvas")
        {
            Layer = Const.Layer_Slot,
            LocalPosition = new Vector3(0, Raised, -LockBefore),
            LocalScale = new Vector3(Signboards.Scale),
            With = { new Canvas { Kind = CanvasKind.World }, plate },
        };
        var button = ShowButton();
        var chain = new ChainLinkItem
        {
            canvas = canvas.Get<Canvas>(),
            BtnAD = button.Get<ModelVideoBtn>(),
            showList = [awning, .. chains],
            animList = [.. chains.Select((whole, i) => Breaking(i, i == 3 ? [whole, awning, button] : [whole]))],
            NumBg = plate,
            NumTxt = count.Get<Label>(),
        };
        var cover = Cover(awning, chains, chain.animList);
        return new Node { Layer = Const.Layer_Slot, With = { chain, cover, chain.showList, chain.animList, canvas, button } };
    }

    static ChainCover Cover(Node awning, List<Node> chains, List<Node> breaking)
    {
        var arms = Enumerable.Range(1, 4).ToList();
        var parts = chains.Prepend(awning).Concat(breaking.Select(b => b.Find("Chain")!));
        var cover = new ChainCover
        {
            parts = [.. parts.Select(part => part.Get<ModelView>()!)],
            cells = [.. Widths.Select(w => w.Cells)],
            shapes = [.. from width in Widths
                         let chain = arms.Select(i => Shape($"chain_{width.Cells}_{i}"))
                         from mesh in new[] { Shape(width.Rack + "_awning_locked") }.Concat(chain).Concat(chain)
                         select mesh],
        };
        for (var i = 0; i < cover.parts.Count; i++) cover.parts[i].Mesh = cover.shapes[i];
        return cover;
    }

    static Mesh Shape(string model) => Meshes.Before(Models.Find(model), Before);

    static Node Part(string name) => new(name)
    {
        Layer = Const.Layer_Slot,
        LocalPosition = new Vector3(0, 0, -Before),
        With = { new ModelView { SharedMaterial = Materials.Props.Asset } },
    };

    /// <summary>A chain that falls, and what flies off where it broke.</summary>
    static Node Breaking(int index, List<Node> whole)
    {
        float right = index is 1 or 2 ? 1 : -1;
        var at = index < 2 ? new Vector2(right * .5f, 0) : new Vector2(right * .3f, Raised);
        var chain = Part("Chain");
        chain.Add(new CanvasGroup());
        var snap = new Node("Snap")
        {
            LocalPosition = new Vector3(at, -LockBefore - .05f),
            With = { FieldMotions.Snap() },
        };
        var bits = Enumerable.Range(1, 5).Select(i => Shard($"Bit_{i}", at)).ToList();
        var motion = Motion.Of("chain_break")
            .Move("Chain", MotionOf.Y, (0, 0), (.08f, .015f), (Break, -.55f, Ease.InQuad))
            .Move("Chain", MotionOf.Angle, (0, 0), (Break, right * -24, Ease.InQuad))
            .Move("Chain", MotionOf.Alpha, (0, 1), (.2f, 1), (Break, 0, Ease.InQuad));
        for (var i = 0; i < bits.Count; i++)
            motion.Throw(bits[i], new Vector2((i - 2) * .55f, 1.1f + i % 3 * .45f), 200 + i * 140, Break);
        return new Node($"Break_{index + 1}")
        {
            Layer = Const.Layer_Slot,
            Active = false,
            With = { new StandIn { others = whole }, motion.ToAnimator(), chain, bits, snap },
        };
    }

    static Node Shard(string name, Vector2 at) => new(name)
    {
        Layer = Const.Layer_Slot,
        LocalPosition = new Vector3(at, -LockBefore),
        LocalScale = new Vector3(.8f),
        With = { Materials.Props.On("chain_shard") },
    };

    /// <summary>The padlock is the ground of the number, and goes with it.</summary>
    static (RectNode Plate, RectNode Count) Lock()
    {
        var count = Text(Hue.Sun, Live("NumTxt", "4"), 50, 76).At(0, -20);
        var shape = new Node("Lock")
        {
            Layer = Const.Layer_Slot,
            LocalScale = new Vector3(1 / Signboards.Scale),
            With = { Materials.Props.On("chain_lock") },
        };
        return (new RectNode("NumBg") { Size = new Vector2(100, 120), With = { shape, count } }, count);
    }

    /// <summary>In one line, so that it is no higher than the lip.</summary>
    static Node ShowButton()
    {
        const float Width = 318, Height = 48;
        return new Node("BtnAD")
        {
            Layer = Const.Layer_Slot,
            LocalPosition = new Vector3(0, 0, -LockBefore - Signboards.Before),
            With =
            {
                new ModelVideoBtn { videoID = 1035, UseThisMousDwon = false },
                Signboards.Board("Mark", 0, Lip, Width, Height,
                    Button<Button>(Hue.Grape, Width, Height, Text(Hue.Grape, "Ui.ChainShow", 29, Width - 24))),
            },
        };
    }
}
