/*
 * Checks ResourcesModule from asking for a name to the unloading of its bundle. The constructor
 * ships a package with a prefab, texts, pictures, a dependency and a broken scene, and opens it.
 * Nothing moves by itself afterwards: Pass drives module and engine by hand, and Load asks, passes
 * two frames and returns the record. Names are given without the last ending and in mixed case,
 * while bundles and log lines carry the full name in lower case.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

public sealed class ResourcesModuleTests : GameTest
{
    /// <summary>
    /// A null in it is the answer to a load that failed or was called off.
    /// </summary>
    readonly List<ResourcesInfo?> answers = [];

    public ResourcesModuleTests()
    {
        AppSetting.VireRaziName = "Varnlake";
        KVNSDKManager.InitSDK();
        // Four by two pixels of four bytes, and each byte holds its own index, so a cut-out
        // picture tells where it was taken from.
        var page = new Texture("page", 4, 2, [.. Enumerable.Range(0, 32).Select(i => (byte)i)]);
        new Package()
            .Add("ui/shop.prefab.engine3d", Package.Box("Shop"))
            .Add("data/config.engine3d", Package.Text("SetConfig"))
            .AddFile("scene/levels/broken.engine.engine3d", [1, 2, 3, 4])
            .Add("textures/sky.engine3d", new Texture("sky", 8, 4))
            .Add("data/map.engine3d", Package.Text("map")).Add("data/tiles.engine3d", Package.Text("tiles"))
            .Needs("data/map.engine3d", "data/tiles.engine3d")
            .Add("uiatlas/icons.engine3d", new SpriteAtlas("icons", [new Sprite("coin", page, Box.At(2, 0, 2, 2), Vector2.Zero)]))
            .Open(Engine);
    }

    static ResourcesModule Module => GameFrameEntry.GetModule<ResourcesModule>();

    /// <summary>
    /// Frames of 0.05 seconds, the module before the engine. The usual 0.1 seconds make two of
    /// them.
    /// </summary>
    void Pass(double seconds = 0.1)
    {
        for (var left = seconds; left > 0; left -= 0.05)
        {
            Module.Update(0.05f, 0.05f);
            Engine.Step(0.05);
        }
    }

    ResourcesInfo Load(string name, params object[] args)
    {
        ResourcesInfo? loaded = null;
        Module.LoadAsset(name, resources => loaded = resources, args);
        Pass();
        return loaded!;
    }

    [Fact]
    public void All_who_ask_get_the_same_record_in_their_order_and_once()
    {
        var order = "";
        Module.LoadPrefab("UI/Shop", resources =>
        {
            order += 1;
            answers.Add(resources);
            Module.LoadPrefab("UI/Shop", answers.Add);
        }, "first");
        Module.LoadPrefab("UI/Shop", _ => throw new InvalidOperationException("broken window"));
        // Starts the load without letting time pass, so that the third request joins one that is
        // already under way.
        Module.Update(0, 0);
        Module.LoadPrefab("ui/shop", _ => order += 2, "last", 7);
        Assert.Equal("", order);
        Pass();
        // The callback between the two threw, which is logged and does not keep the last one from
        // being called.
        Assert.Equal("12", order);
        Assert.True(Lines.Have("broken window"));
        Assert.Same(answers[0], answers[1]);
        Assert.Same(answers[0], Module.GetBundleInfo("ui/shop.prefab.engine3d"));
        // The record is shared, so the arguments of the last request replace those of the first.
        // The nested request had none and leaves them alone. Without an index the first argument
        // of the type is found. A place past the end gives null, and a wrong type at a given place
        // throws.
        Assert.Equal(("last", 7, 7), (answers[0]!.GetArg<string>(), answers[0]!.GetArg<int>(), answers[0]!.GetArg<int>(1)));
        Assert.Null(answers[0]!.GetArg<string>(2));
        Assert.Throws<InvalidCastException>(() => answers[0]!.GetArg<string>(1));
    }

    [Fact]
    public void What_is_unloaded_stays_a_minute_and_comes_back_without_its_file()
    {
        var first = Load("ui/shop.prefab");
        var shown = first.Instantiate()!;
        Module.UnloadUnusedBundle("UI/Shop.prefab");
        Assert.Null(first.Instantiate());
        // Unloading twice does no harm, but the log differs: by record it says that it was
        // released already, by name that it was not found.
        Module.UnloadUnusedBundle(first);
        Assert.True(Lines.Have("卸载资源失败,资源已经被释放了[ui/shop.prefab.engine3d]"));
        Module.UnloadUnusedBundle("UI/Shop.prefab");
        Assert.True(Lines.Have("卸载资源失败，未找到资源：[ui/shop.prefab.engine3d]"));

        var file = Package.FileOf("ui/shop.prefab.engine3d");
        // With the file out of reach, the next load can succeed only from the bundle that is still
        // in memory. It gives a new record, as the old one stays released.
        File.Move(file, file + ".away");
        var second = Load("ui/shop.prefab");
        Assert.NotSame(first, second);
        Assert.Equal("Shop", second.mainObject!.Name);
        Module.UnloadUnusedBundle(second);
        Pass(61);
        Assert.DoesNotContain(Engine.Bundles.Loaded, bundle => bundle.Name == "ui/shop.prefab.engine3d");
        Assert.True(shown.Exists());

        // The minute is over and the file still away, so this record is empty. It must not be kept
        // for the name, or the load after the file's return would get it again.
        var empty = Load("ui/shop.prefab");
        Assert.Null(empty.mainObject);
        File.Move(file + ".away", file);
        Assert.NotNull(Load("ui/shop.prefab").Instantiate());
        // Whoever still holds the empty record cannot unload the good one with it.
        Module.UnloadUnusedBundle(empty);
        Assert.NotNull(Module.GetBundleInfo("ui/shop.prefab.engine3d")!.mainObject);
    }

    [Fact]
    public void Unloading_everything_keeps_the_configuration_and_tells_who_waits()
    {
        var (config, shop) = (Load("data/config"), Load("ui/shop.prefab"));
        var template = shop.mainObject;
        Module.LoadAsset("textures/sky", answers.Add);
        Module.LoadAsset("uiatlas/icons", answers.Add);
        // Both loads are now under way but unanswered. The unloading has to answer them with null
        // at once, even the one whose name is to be kept.
        Module.Update(0, 0);
        // Both names mean the same bundle once the case is levelled, hence the line about a
        // duplicate.
        Module.UnloadAllAssetBundle(["uiatlas/icons", "UIAtlas/Icons"]);
        Assert.Equal([null, null], answers);
        Assert.True(Lines.Have("ResourcesModule:资源重复[uiatlas/icons.engine3d]"));
        Pass();
        // The configuration stays without being named, as does the bundle with the dependencies.
        // Order compares by culture here, which puts data before Varnlake.
        Assert.Equal(["data/config.engine3d", "Varnlake"], Engine.Bundles.Loaded.Select(bundle => bundle.Name).Order());
        Assert.Same(config, Load("data/config"));
        Assert.False(template.Exists());
        Assert.NotNull(Load("uiatlas/icons").mainObject);
        Assert.NotNull(Load("ui/shop.prefab").mainObject);
    }

    [Fact]
    public void What_is_kept_then_still_goes_when_nobody_holds_it()
    {
        // Loaded for itself and then again as something that the map needs. Neither hold may
        // outlast the unloading of the map.
        Load("data/tiles");
        Load("data/map");
        // The sky is already on its way out when it is named among those to keep. That must not
        // make it stay for good.
        Module.UnloadUnusedBundle(Load("textures/sky"));
        Module.UnloadAllAssetBundle(["data/map", "textures/sky"]);
        Module.UnloadUnusedBundle("data/map");
        Pass(61);
        Assert.Equal(["Varnlake"], Engine.Bundles.Loaded.Select(bundle => bundle.Name));
    }

    [Fact]
    public void A_record_makes_instances_and_pictures_of_its_main_asset()
    {
        var shop = Load("ui/shop.prefab");
        var made = shop.Instantiate(new Vector3(1, 2, 3), Quaternion.Identity, active: false)!;
        Assert.Equal(("Shop", false, new Vector3(1, 2, 3)), (made.Name, made.Active, made.Position));
        Assert.Null(shop.LoadSprite(0, 0));

        var sky = Load("textures/sky");
        var sprite = sky.LoadSprite(0, 1)!;
        Assert.Equal(("sky", new Vector2(8, 4), new Vector2(0, 1)), (sprite.Name, sprite.Size, sprite.Pivot));
        // The pivot counts at the first call only. Asked for another one, the record gives the
        // same sprite again.
        Assert.Same(sprite, sky.LoadSprite(1, 1));
        Assert.Null(sky.Instantiate());

        var icons = Load("uiatlas/icons");
        Assert.Null(icons.LoadTextureForAtlas("egg"));
        var coin = icons.LoadTextureForAtlas("coin")!;
        // The coin starts at x 2 and is two pixels wide. A row has 16 bytes, so it takes bytes 8
        // to 15 of the first row and 24 to 31 of the second.
        Assert.Equal((byte[])[8, 9, 10, 11, 12, 13, 14, 15, 24, 25, 26, 27, 28, 29, 30, 31], coin.Pixels.ToArray());
    }

    [Fact]
    public void A_damaged_scene_is_an_answer_and_no_task_that_nobody_awaited()
    {
        var forgotten = new List<string>();
        void Note(object? sender, UnobservedTaskExceptionEventArgs e) => forgotten.Add(e.Exception.ToString());
        // The event belongs to the whole process, so the handler has to come off again even when
        // the test fails.
        TaskScheduler.UnobservedTaskException += Note;
        try
        {
            Module.LoadScene("Levels/Broken", answers.Add);
            Pass(0.5);
            Assert.Equal([null], answers);
            Assert.True(Lines.Have("Cant load AB : scene/levels/broken"));
            // A failed task is reported as unobserved when its finalizer runs, so the collection
            // and the wait have to come before the check.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Assert.DoesNotContain(forgotten, error => error.Contains("broken"));
        }
        finally
        {
            TaskScheduler.UnobservedTaskException -= Note;
        }
    }

    [Fact]
    public void Steady_frames_allocate_nothing()
    {
        Load("data/config");
        // One bundle is in use and one waits to be dropped, so the frames have both to look after.
        Module.UnloadUnusedBundle(Load("ui/shop.prefab"));

        void Frame()
        {
            GameFrameEntry.Update(0.05f, 0.05f);
            Engine.Step(0.05);
        }

        // Lets first-time work happen before the measuring. These are 5 seconds, so the shop is
        // still within its minute.
        for (var i = 0; i < 100; i++) Frame();
        Assert.Equal(0, Garbage.OfFrames(Frame));
    }
}
