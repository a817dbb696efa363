/*
 * Checks when object pools let go of what they hold: by capacity, importance, age, locks and
 * number of users. Each test makes a pool through the manager, registers items and looks at their
 * IsReleased, which only Release sets. Age is a matter of the manual time, so tests move it
 * themselves and call Update where the pool has to look at it.
 */
namespace Varnlake.Tests.Core;

public sealed class ObjectPoolTests : GameTest
{
    readonly ObjectPoolManager manager;

    public ObjectPoolTests() => manager = Started<ObjectPoolManager>();

    sealed class Item(string name, int priority = 0) : ObjectBase(name, new object(), priority)
    {
        public bool IsReleased { get; private set; }
        public override void Release() => IsReleased = true;
    }

    Item[] Register(IObjectPool<Item> pool, params Item[] items)
    {
        foreach (var item in items)
        {
            // Every item gets a time of its own, so the order of the arguments is the order of
            // age.
            Time.Advance(1);
            // False means that nobody uses the item yet, so the pool may release it at once.
            pool.Register(item, false);
        }
        return items;
    }

    [Fact]
    public void Above_the_capacity_the_least_important_goes_then_the_oldest()
    {
        var pool = manager.CreateSingleSpawnObjectPool<Item>(capacity: 3);
        // The fourth item is one too many. "a" is older but more important, so "b" goes, the
        // oldest of those with priority 0. With "e" it is the turn of "c".
        var items = Register(pool, new Item("a", 1), new Item("b"), new Item("c"), new Item("d"));
        Assert.Equal([false, true, false, false], items.Select(item => item.IsReleased));
        Register(pool, new Item("e"));
        Assert.True(items[2].IsReleased);
    }

    [Fact]
    public void What_is_in_use_or_locked_stays()
    {
        var pool = manager.CreateSingleSpawnObjectPool<Item>(capacity: 0);
        var used = new Item("used");
        // An item in use stays even with a capacity of 0, and goes as soon as it is given back.
        pool.Register(used, true);
        Assert.False(used.IsReleased);
        pool.Unspawn(used.Target);
        Assert.True(used.IsReleased);

        var locked = new Item("locked") { Locked = true };
        pool.Register(locked, false);
        pool.Release(10);
        pool.ReleaseAllUnused();
        Assert.False(locked.IsReleased);
        // The end of the framework releases locked items too.
        GameFrameEntry.Shutdown();
        Assert.True(locked.IsReleased);
    }

    [Fact]
    public void What_is_out_of_date_goes_below_the_capacity_too()
    {
        var pool = manager.CreateSingleSpawnObjectPool<Item>(expireTime: 10);
        var old = Register(pool, new Item("old"))[0];
        // An age of 9 seconds is within the limit of 10; two more make 11, and the item goes
        // although the capacity is not reached.
        Time.Advance(9);
        manager.Update(0, 9);
        Assert.False(old.IsReleased);
        Time.Advance(2);
        manager.Update(0, 1);
        Assert.True(old.IsReleased);
    }

    [Fact]
    public void An_object_given_back_twice_still_has_one_user_at_a_time()
    {
        var pool = manager.CreateSingleSpawnObjectPool<Item>();
        Register(pool, new Item("a"));
        var first = pool.Spawn("a")!;
        pool.Unspawn(first);
        // The second return is logged but not counted. Otherwise the item could be handed out
        // twice afterwards, and the last Spawn would not give null.
        pool.Unspawn(first);
        Assert.True(Lines.Have("was given back twice"));
        Assert.Same(first, pool.Spawn("a"));
        Assert.Null(pool.Spawn("a"));
    }

    [Fact]
    public void A_shared_object_needs_every_user_to_give_it_back()
    {
        var pool = manager.CreateMultiSpawnObjectPool<Item>(capacity: 0);
        var item = new Item("a");
        // Registering counts as the first user and Spawn adds a second, so only the second return
        // releases the item.
        pool.Register(item, true);
        Assert.Same(item, pool.Spawn("a"));
        pool.Unspawn(item);
        Assert.False(item.IsReleased);
        pool.Unspawn(item);
        Assert.True(item.IsReleased);
    }

    [Fact]
    public void Pools_are_told_apart_by_name_and_misuse_is_named()
    {
        var a = manager.CreateSingleSpawnObjectPool(typeof(Item), "a", priority: 1);
        var b = manager.CreateSingleSpawnObjectPool<Item>("b", priority: -1);
        Assert.Same(a, manager.GetObjectPool<Item>("a"));
        // The pool without a name is one of its own, and does not stand for a named one of the
        // same type.
        Assert.Null(manager.GetObjectPool<Item>());
        // Sorting puts the lower priority first, here -1 before 1.
        Assert.Equal([(ObjectPoolBase)b, a], manager.GetAllObjectPools(sort: true));

        Fails($"Already exist object pool '{typeof(Item)}.a'.", () => manager.CreateMultiSpawnObjectPool<Item>("a"));
        Fails("Capacity is invalid.", () => manager.CreateSingleSpawnObjectPool<Item>(capacity: -1));
        Fails("Object type 'System.String' is invalid.", () => manager.HasObjectPool(typeof(string)));
        Fails($"Can not find target in object pool '{typeof(Item)}.b'.", () => b.SetLocked(new object(), true));
        // The failed attempts above have left no pool behind.
        Assert.Equal(2, manager.Count);
        Assert.True(manager.DestroyObjectPool(b));
        Assert.False(manager.DestroyObjectPool(b));
    }

    [Fact]
    public void Another_object_with_its_hash_code_stands_for_it()
    {
        var pool = manager.CreateSingleSpawnObjectPool<Item>();
        var used = new Item("used");
        pool.Register(used, true);
        // The pool compares hash codes, so giving back the other object frees the one in use. An
        // object with an unknown code throws.
        pool.Unspawn(new Item("other") { HashCode = used.HashCode });
        Assert.True(pool.CanSpawn("used"));
        Assert.Throws<GameFrameException>(() => pool.Unspawn(new Item("unknown")));
    }
}
