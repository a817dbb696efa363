namespace Varnlake.Content;

/// <summary>Wall, floor and skirting board. The wall is large enough for the camera's farthest place in a level.</summary>
static class ShopRoom
{
    /// <summary>Behind the racks.</summary>
    const float Wall = .45f;

    /// <summary>Where the floor meets the wall, and how high the board on that line is.</summary>
    const float FloorLine = -2.04f, BoardHeight = .18f;

    const float WallSize = 4.62f;

    /// <summary>Of floor and skirting board.</summary>
    const float Width = 4.7f;

    public static Node Make(string name) => new(name)
    {
        Layer = Const.Layer_BgCollider,
        With =
        {
            Pane("Wall", Panes.Lying("wall", .9f, 1.6f), Materials.WallMat, 0, -9).Lift(WallSize),
            Pane("Floor", Panes.Upright("floor", Width, Width / 2), Materials.FloorMat, FloorLine - Width / 4, -8),
            Pane("WallBase", Panes.Upright("skirting", Width, BoardHeight), Materials.BaseMat, FloorLine + BoardHeight / 2, -7),
            new Node("Vista")
            {
                LocalPosition = new Vector3(0, 0, Wall),
                With = { new Panorama { Surface = Materials.RoomVista.Asset, Place = Content.Vista.Room, OwnOrder = true, Order = -9 } },
            },
        },
    };

    /// <summary>The same for the shop display, which hides the room of the level.</summary>
    public static Node ForStore(string name)
    {
        var room = Make(name);
        room.ChildAt(0).LocalScale *= BoxContent.WallSpare;
        foreach (var pane in room.Children) pane.Get<Visual>()!.Order += 3;
        return room;
    }

    /// <summary>The room as it goes on beside the game.</summary>
    public static Func<Snapshot> Vista(Theme theme)
    {
        var wall = WallSize * BoxContent.WallSpare * .9f;
        return Content.Vista.RoomOf(theme, FloorLine, BoardHeight, Width, Walls.Width / wall);
    }

    static Node Lift(this Node wall, float size)
    {
        (wall.LocalAngles, wall.LocalScale) = (new Vector3(-90, 0, 0), new Vector3(size));
        return wall;
    }

    // Whatever their depth, they lie behind everything else, one before the other.
    static Node Pane(string name, Mesh mesh, Piece<Material> surface, float y, int order) => new(name)
    {
        Layer = Const.Layer_BgCollider,
        LocalPosition = new Vector3(0, y, Wall),
        With = { new ModelView { Mesh = mesh, SharedMaterial = surface.Asset, OwnOrder = true, Order = order } },
    };
}
