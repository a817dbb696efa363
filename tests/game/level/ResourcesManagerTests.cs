/*
 * Runs a pool of scene nodes against a package that holds fifty item prefabs and one rack.
 * Requests go to the pool by prefab name and answer through callbacks, most of which append to the
 * shared list got. An idle node is handed over within the call itself, while a new one needs the
 * module and engine updates of Pass. Nodes given back or made in advance wait inactive below root.
 */
using Varnlake.Tests.Core;
using Varnlake.Tests.Resources;

namespace Varnlake.Tests.Level;

public sealed class ResourcesManagerTests : GameTest
{
    const LoadResourceType Prefab = LoadResourceType.Prefab;

    readonly ResourcesManager pool = new();
    readonly Node root;
    readonly List<Node> got = [];

    public ResourcesManagerTests()
    {
        AppSetting.VireRaziName = "Varnlake";
        KVNSDKManager.InitSDK();
        var package = new Package();
        foreach (var name in (string[])["egg", "hen", .. Kinds(48)]) Ship(package, name, "Item");
        Ship(package, "rack", "Box");
        package.Open(Engine);
        root = new Node("pool") { With = { new ResourcePoolMono() } };
    }

    static IEnumerable<string> Kinds(int count) => Enumerable.Range(0, count).Select(i => $"good_{i}");

    /// <summary>
    /// Scale 2 and a turn of 90 degrees differ from a fresh node's values, so a test can tell the
    /// prefab's transform from a plain reset.
    /// </summary>
    static void Ship(Package package, string name, string tag) => package.Add(
        $"prefabs/{name}.prefab.engine3d",
        Template.Make(name, () => new Node { Tag = tag, LocalScale = new Vector3(2), LocalAngles = new Vector3(0, 90, 0) }));

    void Pass()
    {
        for (var i = 0; i < 6; i++)
        {
            GameFrameEntry.GetModule<ResourcesModule>().Update(0.05f, 0.05f);
            Engine.Step(0.05);
        }
    }

    Node Get(string name)
    {
        pool.GetResourceByBundleName(Prefab, name, got.Add);
        Pass();
        // This is the newest arrival. If nothing came it is an older node, or an exception when
        // the list is empty.
        return got[^1];
    }

    [Fact]
    public void What_is_given_back_comes_first_and_everything_else_is_made()
    {
        var egg = Get("egg");
        Assert.Equal(("egg", true, root, new Vector3(2)), (egg.Name, egg.Active, egg.Parent, egg.LocalScale));
        egg.SetParent(new Node("rack"));
        (egg.LocalPosition, egg.LocalAngles) = (Vector3.One, Vector3.Zero);
        egg.MoveTo(Vector3.Zero, 9);
        pool.RecycleResource(egg);
        // The same node is given back twice, once through its component. The two requests further
        // down must still yield two different nodes.
        pool.RecycleItem(egg.Get<ResourceItemMono>());
        Pass();
        Assert.Equal((false, root, Vector3.Zero, Vector3.Zero), (egg.Active, egg.Parent, egg.LocalPosition, egg.LocalScale));
        Assert.Equal(90, egg.LocalAngles.Y, 0.01f);

        // Whoever gets one may ask for another at once.
        got.Clear();
        pool.GetResourceByBundleName(Prefab, "egg", first =>
        {
            got.Add(first);
            pool.GetResourceByBundleName(Prefab, "egg", got.Add);
        });
        // Before any update the idle egg has arrived and the nested request is still waiting,
        // because the pool has none left.
        Assert.Equal([egg], got);
        Pass();
        Assert.Equal(2, got.Distinct().Count());
    }

    [Fact]
    public void Strangers_are_destroyed_and_what_cannot_be_had_never_comes()
    {
        var egg = Get("egg");
        var copy = egg.Copy();
        pool.RecycleResource(copy);
        Assert.False(copy.Exists());
        // With the default type nothing is made for a name that has no idle node, so this request
        // stays unanswered like the unknown goose.
        pool.GetResourceByBundleName(default, "hen", got.Add);
        pool.GetResourceByBundleName(Prefab, "goose", got.Add);
        Pass();
        Assert.Equal([egg], got);

        // One that went while it was idle is not handed out.
        pool.RecycleResource(egg);
        egg.DestroyNow();
        pool.RecycleResource(egg);
        Assert.NotSame(egg, Get("egg"));
    }

    [Fact]
    public void What_is_made_in_advance_is_out_of_sight_until_it_is_wanted()
    {
        pool.PreloadResourceList(Prefab, ["egg", "hen"]);
        pool.PreloadPrefab("egg", got.Add);
        Pass();
        // Two eggs and one hen make three.
        Assert.Equal((3, false), (root.ChildCount, got[0].Active));
        pool.GetResourceByBundleName(default, "egg", got.Add);
        Assert.Same(got[0], got[1]);
    }

    [Fact]
    public void Of_many_idle_kinds_forty_go_at_a_time_but_never_racks()
    {
        pool.PreloadResourceList(Prefab, ["rack", .. Kinds(48), "good_0"]);
        Pass();
        pool.ClearResourcesDic();
        Pass();
        // One rack, 48 goods and the second good_0 make 50, and clearing at this number of kinds
        // removes none.
        Assert.Equal(50, root.ChildCount);

        pool.PreloadPrefab("egg");
        Pass();
        pool.ClearResourcesDic();
        Pass();
        // The egg is one kind more, so now forty kinds go. One of them is good_0 with its two
        // nodes, which makes 41 and leaves ten, the rack among them.
        Assert.Equal(50 + 1 - 41, root.ChildCount);
        pool.GetResourceByBundleName(default, "rack", got.Add);
        Assert.Single(got);
    }

    [Fact]
    public void Goods_go_round_without_garbage()
    {
        var egg = Get("egg");
        var shelf = new Node("shelf");
        // The delegate is made outside the measured frames, where creating it would itself count
        // as garbage.
        Action<Node> use = good =>
        {
            good.Active = true;
            good.SetParent(shelf);
        };
        pool.RecycleResource(egg);
        Assert.Equal(0, Garbage.OfFrames(() =>
        {
            pool.GetResourceByBundleName(Prefab, "egg", use);
            pool.RecycleResource(egg);
        }));
    }
}
