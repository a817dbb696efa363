/*
 * Tests SceneObjectPoolControl, which hands out copies of a template and keeps returned ones
 * inactive until they are wanted again. Tests create a pool, spawn and recycle copies, and check
 * which object comes back and in what state.
 */
namespace Varnlake.Tests.Core;

public sealed class SceneObjectPoolControlTests : GameTest
{
    readonly SceneObjectPoolControl pool = SceneObjectPoolControl.I;
    readonly Node parent, template;

    public SceneObjectPoolControlTests()
    {
        pool.OnInit();
        (parent, template) = (new Node("list"), new Node("row") { Active = false });
    }

    /// <summary>
    /// Counts the children of the last root in the kept scene, so it tells about the pool made most
    /// recently.
    /// </summary>
    int Resting => Engine.Scenes.Kept.RootAt(Engine.Scenes.Kept.RootCount - 1).ChildCount;

    [Fact]
    public void What_has_rested_longest_comes_first()
    {
        pool.CreatePool(template, 0);
        var (a, b) = (pool.Spawn(template, parent), pool.Spawn(template, parent, Vector3.One, new Vector3(2)));
        Assert.Equal((true, Vector3.One, new Vector3(2), parent), (b.IsActive, b.LocalPosition, b.LocalScale, b.Parent));
        // The order of return decides: b went back first and is given out first. Its scale of 2
        // must be 1 again, since the second spawn asks for none.
        pool.Recycle(b);
        pool.Recycle(a);
        Assert.False(a.IsActive || b.IsActive);
        Assert.Same(b, pool.Spawn(template, parent));
        Assert.Same(a, pool.Spawn(template));
        Assert.Equal((true, Vector3.One), (a.IsActive, b.LocalScale));
    }

    [Fact]
    public void A_pool_is_made_once_and_leaves_its_template_as_it_was()
    {
        template.Active = true;
        pool.CreatePool(template, 3);
        // The second call changes nothing: 3 rest, not 10 or 13.
        pool.CreatePool(template, 10);
        Assert.Equal((3, true), (Resting, template.Active));
        pool.CreatePool(null, 3);
        Assert.True(Lines.Have("prefab 加载错误，请检查"));
    }

    [Fact]
    public void What_no_pool_has_given_is_destroyed()
    {
        // Without a pool a copy is still made, but recycling it logs a warning and destroys it.
        var loose = pool.Spawn(template);
        pool.Recycle(loose);
        Assert.True(Lines.Have("W") && Lines.Have("没回收物体，请检查代码row(Clone)"));

        pool.CreatePool(template, 0);
        var twice = pool.Spawn(template);
        pool.Recycle(twice);
        // The second return is no longer of an object given out, so it is destroyed. It must also
        // leave the queue, or the next spawn would hand out a dead object.
        pool.Recycle(twice);
        Assert.NotSame(twice, pool.Spawn(template));
        Engine.Step();
        Assert.True(loose.IsDestroyed && twice.IsDestroyed);
        Assert.True(pool.Spawn(template).IsActive);
    }

    [Fact]
    public void A_pool_goes_with_its_template()
    {
        pool.CreatePool(template, 5);
        template.DestroyNow();
        pool.CreatePool(parent, 1);
        Engine.Step();
        // The new pool is for another template and holds its own 1 object, not the 5 from before.
        Assert.Equal(1, Resting);
    }
}
