/*
 * Checks how NormalPool lends nodes, takes them back and forgets dead ones. The constructor ships
 * a package with one prefab, then starts the pool manager and has the modules driven, so the
 * prefab comes out of a real bundle. A test has to create the pool with its own capacity before it
 * calls Spawn, which turns the callback of the pool into a plain return value.
 */
using GameFrame.ObjectPool;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

public sealed class NormalPoolTests : GameTest
{
    readonly NormalPool pool = new();
    readonly Node root, shelf;

    public NormalPoolTests()
    {
        (root, shelf) = (new Node("idle"), new Node("shelf"));
        AppSetting.VireRaziName = "Varnlake";
        new Package().Add("prefabs/cup.prefab.engine3d", Package.Box("Cup")).Open(Engine);
        Started<ObjectPoolManager>();
        DriveModules();
    }

    Node Spawn()
    {
        Node? made = null;
        pool.Spawn("Prefabs/Cup", node => made = node);
        // The callback may come in a later frame. Should it not have come after 0.2 seconds, null
        // is returned in spite of the !.
        Engine.StepFor(.2);
        return made!;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_given_back_comes_again_where_it_was(bool useResources)
    {
        pool.CreateObjectPool("cups", 5, 60, root, useResources);
        var cup = Spawn();
        Assert.True(cup.Active);
        cup.SetParent(shelf);
        pool.UnSpawn(cup);
        Assert.Equal((false, root), (cup.Active, cup.Parent));

        // Or it would be handed out twice.
        pool.UnSpawn(cup);
        Assert.True(Lines.Have("[cups] got an object back twice."));
        Assert.Same(cup, Spawn());
        Assert.Equal((true, shelf), (cup.Active, cup.Parent));
        // The cup is out now. Had the second return filed it again, this would be the same node.
        Assert.NotSame(cup, Spawn());

        pool.DestroyObjectPool();
        Engine.Step();
        Assert.False(cup.Exists() || root.Exists());
    }

    [Fact]
    public void At_the_top_of_a_scene_it_comes_again_and_again()
    {
        pool.CreateObjectPool("cups", 5, 60, root, useResources: true);
        var cup = Spawn();
        for (var i = 0; i < 3; i++)
        {
            pool.UnSpawn(cup);
            Assert.Same(root, cup.Parent);
            Assert.Same(cup, Spawn());
            // No parent is a place as well, so the cup has to leave root again.
            Assert.Equal((true, null), (cup.IsActive, cup.Parent));
        }
        // Nor does it stay hidden when its shelf has gone meanwhile.
        cup.SetParent(shelf);
        pool.UnSpawn(cup);
        shelf.DestroyNow();
        Assert.Same(cup, Spawn());
        Assert.True(cup.IsActive);
    }

    [Fact]
    public void What_went_with_its_scene_takes_no_room()
    {
        pool.CreateObjectPool("cups", 2, 60, root, useResources: true);
        var (used, idle) = (Spawn(), Spawn());
        pool.UnSpawn(idle);
        idle.DestroyNow();
        used.DestroyNow();
        var (one, other) = (Spawn(), Spawn());
        // There is room for two. The dead cup is given back first, and if it or the one that died
        // in the pool kept a place, one of the next two would be destroyed.
        pool.UnSpawn(used);
        pool.UnSpawn(one);
        pool.UnSpawn(other);
        Engine.Step();
        Assert.True(one.Exists() && other.Exists());

        // Empties the pool, so that the last Spawn needs the prefab after its bundle was unloaded
        // by name.
        _ = (Spawn(), Spawn());
        GameFrameEntry.GetModule<ResourcesModule>().UnloadUnusedBundle("Prefabs/Cup.prefab");
        Assert.True(Spawn().Exists());
    }

    [Fact]
    public void Without_room_nothing_is_kept()
    {
        pool.CreateObjectPool("cups", 0, 60, root, useResources: true);
        var cup = Spawn();
        pool.UnSpawn(cup);
        Engine.Step();
        Assert.False(cup.Exists());
        pool.UnSpawn(cup);
        Assert.NotNull(Spawn());
    }
}
