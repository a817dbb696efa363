using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>What racks and goods call for during play.</summary>
static class SceneProps
{
    public static IEnumerable<Piece> All =>
    [
        ChainTemplate.Piece,
        Piece.Template("Prefabs/Scene/WenHao", QuestionPlate),
        Piece.Template("Prefabs/Scene/RedBox", NoRoom),
        Piece.Template("Prefabs/Scene/EggEffect", ShellBits),
        StoreDisplay.Piece,
    ];

    /// <summary>Hangs before a good that hides what it is. The good may stand either way round.</summary>
    static Node QuestionPlate() => new()
    {
        Layer = 30,
        With = { new ModelView { Mesh = Meshes.Of(Models.Find("question_plate")), SharedMaterial = Materials.Props.Asset } },
    };

    /// <summary>Two cells wide.</summary>
    static Node NoRoom()
    {
        const float Width = .68f, Height = .54f;
        var frame = Picture("no_room").Called("Frame");
        frame.Size = new Vector2(Width, Height) / Signboards.Scale;
        frame.LocalScale = new Vector3(Signboards.Scale);
        frame.Anchored = new Vector2(0, Height / 2);
        return new RectNode { Layer = RackTemplates.Layer, Size = new Vector2(Width, Height), With = { new Canvas { Kind = CanvasKind.World }, frame } };
    }

    /// <summary>Pieces of a shell and a puff of glitter where it broke.</summary>
    static Node ShellBits()
    {
        const float Seconds = 1;
        var bits = Enumerable.Range(0, 7).Select(i => new Node($"Bit_{i + 1}")
        {
            Layer = 30,
            LocalPosition = new Vector3((i % 3 - 1) * .04f, i % 2 * .03f, -.05f),
            LocalScale = new Vector3(.9f),
            With = { new ModelView { Mesh = Meshes.Of(Models.Find($"shell_bit_{i % 3 + 1}")), SharedMaterial = Materials.Props.Asset } },
        }).ToList();
        var motion = Motion.Of("egg_crack");
        for (var i = 0; i < bits.Count; i++) motion.Throw(bits[i], new Vector2((i - 3) * .34f, 1.5f + i * 5 % 4 * .3f), (i - 3) * 170, Seconds);
        return new Node { Layer = 30, With = { motion.ToAnimator(), bits, Glitter() } };
    }

    static Node Glitter() => new("Glitter")
    {
        Layer = 30,
        LocalPosition = new Vector3(0, 0, -.3f),
        With =
        {
            new ParticleEffect
            {
                Sprite = Effects.Of("spark"),
                Shines = true,
                Burst = 16,
                Round = .1f,
                Speed = new Vector2(.4f, 1.3f),
                Drag = 3,
                Size = new Vector2(.03f, .08f),
                Life = new Vector2(.35f, .7f),
                Colors = [Color.Parse("FFE98A"), Color.Parse("FFB8D8"), Color.White],
            },
        },
    };
}
