namespace Varnlake;

// How the racks of a level fit onto the screen.
public sealed partial class BoxContent
{
    /// <summary>The wall reaches a little over the edges of the screen, and further in the shop, where it is seen from above.</summary>
    public const float WallSpare = 1.1f;
    const float ShopWall = 1.2f;

    float lowest;
    Vector3? wallScale;

    /// <summary>The middle of what is free for racks.</summary>
    internal Vector3 fieldCenter { get; private set; }
    float fieldWidth, fieldHeight;

    /// <summary>Between the bars of the screen, as the main menu has measured them. Without it the marks of the scene hold.</summary>
    void FitField()
    {
        lowest = Bot!.LocalPosition.Y;
        var area = Player.GameArea;
        if (area is [var upper, var lower, ..] && upper != lower)
        {
            var (top, bottom) = (OnField(upper), OnField(lower));
            var size = Engine.Screen.Size;
            Left!.Position = (OnField(new Vector3(0, size.Y, 0)) + OnField(Vector3.Zero)) / 2;
            Right!.Position = (OnField(new Vector3(size, 0)) + OnField(new Vector3(size.X, 0, 0))) / 2;
            (Top!.Position, Bot.Position) = (top, bottom with { Y = MathF.Max(lowest, bottom.Y) });
        }
        fieldCenter = new Vector3((Left!.Position.X + Right!.Position.X) / 2, (Top!.Position.Y + Bot.Position.Y) / 2, 0);
        (fieldWidth, fieldHeight) = (Right.Position.X - Left.Position.X, Top.Position.Y - Bot.Position.Y);
    }

    Vector3 OnField(Vector3 screenPoint) => screenToPlaneProjection_Perspective(new Vector2(screenPoint.X, screenPoint.Y));

    /// <summary>As large as the layout of the level allows.</summary>
    void LayOut(SceneMapConfig layout)
    {
        var (byWidth, byHeight) = (fieldWidth / (float)layout.Size[0], fieldHeight / (float)layout.Size[1]);
        var scale = MathF.Min(byWidth, byHeight);
        var rows = layout.ExtraOffset + (byHeight < byWidth ? layout.Offset : 0);
        Player.MultiScale = scale;
        foreach (var node in (Node[])[slotParent!, AssetLoad!.Container!, RackControl!.Node]) node.LocalScale = new Vector3(scale);
        slotParent!.LocalPosition = fieldCenter with { Y = fieldCenter.Y + rows * scale * BoxItem.Height / 10, Z = slotParent.LocalPosition.Z };
        shopParent!.LocalScale = new Vector3(2);
        (slotParent.Active, shopParent.Active) = (true, false);
        HangEffect();
    }

    /// <summary>It keeps the shape of the player's screen.</summary>
    void FitWall(CameraPos place)
    {
        if (backGround!.Find("Wall") is not { } wall) return;
        var scale = wallScale ??= wall.LocalScale;
        var canvas = Windows.canvas is RectNode rect ? rect.Box.Size / new Vector2(1080, 1920) : Vector2.One;
        var width = canvas.X * (place == CameraPos.Shop ? ShopWall : 1);
        wall.LocalScale = new Vector3(scale.X * width, 1, scale.Y * canvas.Y) * WallSpare;
    }
}
