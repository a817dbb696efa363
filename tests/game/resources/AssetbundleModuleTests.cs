using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

public sealed class AssetbundleModuleTests : GameTest
{
    readonly Texture page = new("page", 4, 2, [.. Enumerable.Range(0, 32).Select(i => (byte)i)]);

    public AssetbundleModuleTests()
    {
        AppSetting.VireRaziName = "Varnlake";
        var coin = new Sprite("coin", page, Box.At(2, 0, 2, 2), Vector2.Zero);
        new Package()
            .Add("ui/mainui.prefab.engine3d", Package.Box("MainUI"))
            .Add("textures/icon/coin.png.engine3d", new Texture("coin", 8, 4))
            .Add("uiatlas/common/icons.spriteatlas.engine3d", new SpriteAtlas("Icons", [coin]))
            .Add("scene/levels/one.engine.engine3d", new SceneAsset("One", () => [new Node("rack")]))
            .Open(Engine);
    }

    static AssetbundleModule Module => GameFrameEntry.GetModule<AssetbundleModule>();

    T Wait<T>(Task<T> task)
    {
        Engine.StepFor(0.1);
        return AtOnce(task);
    }

    static T AtOnce<T>(Task<T> task)
    {
        Assert.True(task.IsCompleted);
        return task.Result;
    }

    [Fact]
    public void A_template_is_loaded_once_and_gives_a_new_instance_each_time()
    {
        var first = Wait(Module.LoadPrefab("UI/MainUI"));
        Assert.NotSame(first, AtOnce(Module.LoadPrefab("ui/mainui", "MainUI")));
        Assert.Equal("MainUI(Clone)", first.Name);
        Node? made = null;
        Module.SynLoadPrefab("UI/MainUI", node => made = node);
        Assert.NotNull(made);
    }

    [Fact]
    public void What_cannot_be_had_is_none_and_a_template_fails()
    {
        Assert.Null(Wait(Module.LoadAsset<Texture>("textures/icon/coin.png", "Coin")));
        Assert.NotNull(Wait(Module.LoadAsset<Texture>("Textures/Icon/coin.png", "coin")));
        Assert.Null(AtOnce(Module.LoadAsset<Sprite>("Textures/Icon/coin.png", "coin")));

        var (answers, calls) = (new List<Texture?>(), 0);
        Module.SynLoadAsset<Texture>("nowhere", "coin", answers.Add);
        Module.SynLoadPrefab("nowhere", _ => calls++);
        var template = Module.LoadPrefab("nowhere");
        Engine.StepFor(0.1);
        Assert.Equal([null], answers);
        Assert.Equal((true, 0), (template.IsFaulted, calls));
        Assert.True(Lines.Have("GameFrameException: nowhere has no template nowhere."));
    }

    /// <summary>Each new row of a list would stand there with the sample of its view for some frames.</summary>
    [Fact]
    public void An_atlas_that_a_view_shows_already_is_there_at_once()
    {
        const string Name = "uiatlas/common/icons.spriteatlas.engine3d";
        var bundle = AssetBundles.AssetBundleManager.LoadAssetBundleAsync(Name);
        Engine.StepFor(0.1);
        var shown = bundle.GetAssetBundle()!.m_AssetBundle.Load<SpriteAtlas>("Icons");
        Assert.Same(shown, AtOnce(Module.LoadSpriteAtlas("Common/Icons")));
        Assert.Equal(2, bundle.GetAssetBundle()!.m_ReferencedCount);
    }

    [Fact]
    public void Unloaded_assets_are_loaded_again()
    {
        var texture = Wait(Module.LoadAsset<Texture>("textures/icon/coin.png", "coin"))!;
        var sprite = Wait(LoadHelper.LoadSprite("Icon/coin"));
        AssetBundles.AssetBundleManager.UnloadAllExcept([]);
        Assert.False(texture.Exists());
        Assert.NotSame(texture, Wait(Module.LoadAsset<Texture>("textures/icon/coin.png", "coin")));
        Assert.NotSame(sprite, Wait(LoadHelper.LoadSprite("Icon/coin")));
    }

    [Fact]
    public void Pictures_are_kept_by_their_names()
    {
        var sprite = Wait(LoadHelper.LoadSprite("Icon/coin"));
        Assert.Equal(("coin", new Vector2(8, 4), Vector2.Zero), (sprite.Name, sprite.Size, sprite.Pivot));
        Assert.Same(sprite, AtOnce(LoadHelper.LoadSprite("Other/coin")));
        Assert.NotSame(sprite, Wait(LoadHelper.LoadSpriteForAll("Textures/Icon/coin.png")));
        Assert.IsType<ArgumentException>(LoadHelper.LoadSpriteForAll("Textures/Icon/coin").Exception!.InnerException);

        var coin = Wait(LoadHelper.LoadTexture2DForAtlas("Common/Icons", "coin"))!;
        Assert.Equal(page.Read(2, 0, 2, 2), coin.Pixels.ToArray());
        Assert.Same(coin, AtOnce(LoadHelper.LoadTexture2DForAtlas("Other", "coin")));
        Assert.Null(Wait(LoadHelper.LoadTexture2DForAtlas("Other", "egg")));
        Assert.True(LoadHelper.LoadTexture2DForAtlas("Common/Icons", "egg").IsFaulted);
    }

    [Fact]
    public void Loads_with_a_callback_carry_their_number()
    {
        var (taken, answered) = (new List<int>(), new List<(int, bool)>());
        LoadHelper.LoadTexture("Icon/coin", (id, texture) => answered.Add((id, texture != null)), taken.Add);
        LoadHelper.LoadTexture("Icon/egg", (id, texture) => answered.Add((id, texture != null)), taken.Add);
        LoadHelper.LoadScene("Levels/None", id => answered.Add((id, true)), taken.Add);
        Assert.Equal([taken[0], taken[0] + 1, taken[0] + 2], taken);
        Engine.StepFor(0.1);
        Assert.Equal([(taken[0], true), (taken[1], false)], answered.Order());
    }

    [Fact]
    public void A_scene_tells_how_far_it_is_and_a_missing_one_leaves_the_old()
    {
        var (old, told, entered) = (new Node("old"), new List<float>(), new List<string>());
        Module.SynLoadScene("Levels/None", false, entered.Add, told.Add);
        Engine.StepFor(0.1);
        Assert.True(old.Exists());
        Assert.DoesNotContain(1, told);

        Module.SynLoadScene("Levels/One", false, entered.Add, told.Add);
        Engine.StepFor(0.1);
        Assert.False(old.Exists());
        Assert.NotNull(Engine.Scenes.Find("rack"));
        Assert.Equal(["", "One"], entered);
        Assert.Equal((1, 1), (told[^1], told.Count(value => value == 1)));
        Assert.True(Lines.Have("IFinished loading scene One in ") && Lines.Have("I当前场景 One"));

        var missing = Module.LoadScene("Levels/None", true);
        Engine.StepFor(0.1);
        Assert.True(missing.IsFaulted);
    }

    [Fact]
    public void A_scene_is_entered_anew_with_every_request()
    {
        var (answers, told) = (0, new List<float>());
        ResLoadHelper.LoadScene("Levels/One", _ => answers++, cbProgress: _ => throw new InvalidOperationException("no bar"));
        for (var i = 0; i < 5; i++) Update();
        var rack = Engine.Scenes.Find("rack");
        Assert.NotNull(rack);
        ResLoadHelper.LoadScene("Levels/One", _ => answers++, isAdditive: true, told.Add);
        for (var i = 0; i < 5; i++) Update();
        Assert.Equal((2, 2, 1), (answers, Engine.Scenes.Loaded.Count, told[^1]));
        ResLoadHelper.LoadScene("Levels/None", _ => answers++);
        for (var i = 0; i < 5; i++) Update();
        Assert.True(answers == 3 && Lines.Have("WCant load AB : scene/levels/none.engine.engine3d"));

        void Update()
        {
            GameFrameEntry.Update(0, 0);
            Engine.Step();
        }
    }

    [Fact]
    public void Images_get_their_atlas_also_when_they_come_before_the_modules()
    {
        GameFrameEntry.Shutdown();
        RunningGame.Begin();
        AppSetting.VireRaziName = "Varnlake";
        var loader = new Node("atlases").Add<AtlasLoader>();
        RectNode Show(string atlas, string sprite)
        {
            var node = new RectNode(sprite);
            node.Add<Image>().SetLate(atlas, sprite);
            return node;
        }
        var (early, none) = (Show("Common/Icons", "coin"), Show("None", "coin"));
        Engine.StepFor(0.1);
        Assert.Null(early.Get<Image>()!.Sprite);
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<VersionMondule>(), () => GameFrameEntry.Initialize(Module));
        Engine.StepFor(0.3);
        Assert.Equal("coin", early.Get<Image>()!.Sprite!.Name);
        Assert.Null(none.Get<Image>()!.Sprite);
        Assert.Equal(1, Lines.Times("加载资源失败:uiatlas/none"));

        // The next image asks again; nobody answers any more once the loader is off.
        Show("None", "coin");
        Engine.StepFor(0.1);
        Assert.Equal(2, Lines.Times("加载资源失败:uiatlas/none"));
        loader.Enabled = false;
        Show("None", "coin");
        Engine.StepFor(0.1);
        Assert.Equal(2, Lines.Times("加载资源失败:uiatlas/none"));
    }
}
