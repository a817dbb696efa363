namespace Awning.Tests;

public class RayCastTests : Headless
{
    static readonly Ray Ahead = new(new Vector3(0, 0, -10), Vector3.UnitZ);

    Node Box(string name, int layer, Vector3 at, Vector3? size = null)
    {
        var node = new Node(name) { Layer = layer, LocalPosition = at };
        node.Add(new BoxCollider { Size = size ?? Vector3.One });
        return node;
    }

    [Fact]
    public void The_nearest_box_in_the_mask_is_found_and_every_change_counts_at_once()
    {
        var goods = Box("goods", 30, new Vector3(0, 0, 5));
        var chain = Box("chain", 25, Vector3.Zero);
        const int Both = 1 << 30 | 1 << 25;
        Node? Hit(int mask = Both, float length = 300) => Engine.Space.RayCast(Ahead, length, mask);

        Assert.Same(chain, Hit());
        Assert.Same(goods, Hit(1 << 30));
        Assert.Null(Hit(1 << 26));
        chain.LocalPosition = new Vector3(3, 0, 0);
        Assert.Same(goods, Hit());
        Assert.Null(Hit(length: 14.4f));
        Assert.Same(goods, Hit(length: 14.6f));
        chain.LocalPosition = Vector3.Zero;
        chain.LocalScale = Vector3.Zero;
        Assert.Same(goods, Hit());
        chain.LocalScale = Vector3.One;
        Assert.Same(chain, Hit());
        chain.Active = false;
        Assert.Same(goods, Hit());
        goods.DestroyNow();
        Assert.Null(Hit());
        Assert.Null(Engine.Space.RayCast(new Ray(new Vector3(0, 0, -400), Vector3.UnitZ), 300));
    }

    [Fact]
    public void Boxes_turn_and_scale_with_their_node_and_know_their_bounds()
    {
        var parent = new Node("parent") { LocalScale = new Vector3(2, 1, 1), LocalPosition = new Vector3(1, 0, 0) };
        var box = Box("turned", 0, Vector3.Zero, new Vector3(4, 1, 1));
        box.SetParent(parent);
        box.LocalAngles = new Vector3(0, 0, 90);
        box.Get<BoxCollider>()!.Center = new Vector3(0, 1, 0);

        // Turned by 90 degrees the box is 1 wide, doubled by its parent, and 4 high; its center went 1 to the left, doubled too.
        var bounds = box.Get<BoxCollider>()!.Bounds;
        Assert.Equal(new Vector3(2, 4, 1), Vector3.Round(bounds.Size * 1000) / 1000);
        Assert.Equal(new Vector3(-1, 0, 0), Vector3.Round(bounds.Center * 1000) / 1000);
        foreach (var (x, y, hit) in new[]
        {
            (-1.9f, 1.9f, true), (-0.1f, -1.9f, true), (0.1f, 0f, false), (-2.1f, 0f, false), (-1f, 2.1f, false),
        })
            Assert.Equal(hit, Engine.Space.RayCast(new Ray(new Vector3(x, y, -10), Vector3.UnitZ), 300) == box);
    }

    [Fact]
    public void A_plane_is_met_ahead_only()
    {
        var plane = Planes.Through(new Vector3(5, 5, 2), new Vector3(0, 0, 3));
        Assert.True(Ahead.Meets(plane, out var distance));
        Assert.Equal(12, distance, 4);
        Assert.Equal(new Vector3(0, 0, 2), Ahead.At(distance));
        Assert.False(new Ray(Vector3.Zero, -Vector3.UnitZ).Meets(plane, out _));
        Assert.False(new Ray(Vector3.Zero, Vector3.UnitX).Meets(plane, out distance));
        Assert.Equal(0, distance);
    }
}
