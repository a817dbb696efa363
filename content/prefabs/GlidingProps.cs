namespace Varnlake.Content;

/// <summary>What tells that a rack moves: wheels below it, and the rail that they roll on.</summary>
static class GlidingProps
{
    const float Low = -.405f, Apart = .34f;

    public static IEnumerable<Piece> All =>
    [
        Piece.Template("Prefabs/Scene/Wheels", () => new Node { With = { Wheel(-Apart), Wheel(Apart) } }),
        Piece.Template("Prefabs/Scene/Rail", () => new Node { With = { Signboards.Sign("rail", 0, 0, 1300, 14) } }),
    ];

    static RectNode Wheel(float x) => Signboards.Sign("wheel", x, Low, 48, 48);
}
