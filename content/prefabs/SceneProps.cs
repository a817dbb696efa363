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
        Piece.Template("Prefabs/Scene/ShutterSign", ClosesSoon),
        Piece.Template("Prefabs/Scene/KeptSign", Stays),
        StoreDisplay.Piece,
        .. GlidingProps.All,
    ];

    /// <summary>Hangs before a good that hides what it is. The good may stand either way round.</summary>
    static Node QuestionPlate() => new()
    {
        Layer = Const.Layer_NormalItem,
        With = { Materials.Props.On("question_plate") },
    };

    /// <summary>On the awning of a rack that closes once it is empty.</summary>
    static Node ClosesSoon() => new() { With = { Signboards.Sign("shutter", 0, 0, 66, 48) } };

    /// <summary>On the awning of an empty rack that doesn't fall.</summary>
    static Node Stays() => new() { With = { Signboards.Sign("kept", 0, 0, 66, 48) } };

    /// <summary>Two cells wide.</summary>
    static Node NoRoom()
    {
        const float Width = .68f, Height = .54f;
        var frame = Picture("no_room").Called("Frame");
        frame.Size = new Vector2(Width, Height) / Signboards.Scale;
        frame.LocalScale = new Vector3(Signboards.Scale);
        frame.Anchored = new Vector2(0, Height / 2);
        return new RectNode
        {
            Layer = Const.Layer_Slot,
            Size = new Vector2(Width, Height),
            With = { new Canvas { Kind = CanvasKind.World }, frame },
        };
    }
}
