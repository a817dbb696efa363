/*
 * Pins down which node the pool hands out for a name: an idle one whose current name matches, or
 * else a new one from the built-in resource.
 */
namespace Varnlake.Tests.Core;

public sealed class SceneObjectPoolTests : InterfaceTest
{
    [Fact]
    public void Idle_objects_come_first_and_destroyed_ones_never()
    {
        BuiltIn(("pool/egg", () => new RectNode()));
        var pool = new SceneObjectPool();
        Node Get(string name) => pool.GetObj(name, new Vector3(1, 2, 3), "pool/");
        var (first, second, third) = (Get("egg"), Get("egg"), Get("egg"));
        Assert.Equal(("egg", new Vector3(1, 2, 3)), (first.Name, first.Position));
        pool.RecycleObj(first);
        Assert.False(first.Active);
        second.Name = "hen";
        pool.RecycleObj(second);
        pool.RecycleObj(third);
        // first is idle but destroyed, so the next request for egg has to pass over it and find
        // third.
        first.DestroyNow();
        Assert.Same(third, Get("egg"));
        Assert.True(third.Active);
        Assert.Same(second, Get("hen"));
        Assert.DoesNotContain(Get("egg"), (Node[])[first, second, third]);
        Assert.Throws<GameFrameException>(() => Get("goose"));
    }
}
