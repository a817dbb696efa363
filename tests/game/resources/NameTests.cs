/*
 * Checks how the loading helpers turn a path into the name of a bundle and of the asset inside it.
 * The bundle service is replaced by Nothing, which writes down the names it is asked for and gives
 * an empty path, so the loads fail. The bundle name is then read from Asked and the asset name
 * from the logged error. Ways holds the table of calls, and the last test uses the same service to
 * count how many loads begin together.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

/// <summary>Which bundle and which asset each way of asking leads to.</summary>
public sealed class NameTests : GameTest
{
    /// <summary>Has nothing, and remembers what it was asked for.</summary>
    sealed class Nothing : IBundleServices
    {
        public List<string> Asked { get; } = [];
        public bool CheckContentIntegrity(string name) => true;
        public bool CheckHaveLocalAsset(string name) => false;
        public RawAssetInfo GetRawAssetInfo(string name) => new(name, "");

        public BundleAssetInfo GetAssetBundleInfo(string name)
        {
            Asked.Add(name);
            return new BundleAssetInfo(name, "");
        }
    }

    readonly Nothing services = new();

    public NameTests()
    {
        AppSetting.VireRaziName = "Varnlake";
        new Package().Open(Engine);
        // This comes after Open, so that Nothing replaces whatever service opening the package has
        // put there.
        Resources.bundleServices = services;
    }

    static ResourcesModule Resources => GameFrameEntry.GetModule<ResourcesModule>();
    static AssetbundleModule Bundles => GameFrameEntry.GetModule<AssetbundleModule>();

    /// <summary>
    /// Bundle names are in lower case, while asset names keep the case of the path.
    /// LoadSpriteForAll drops the last ending ("coin.b.png" gives coin.b), but LoadSound cuts at
    /// the first dot ("Click.a.ogg" gives Click). A null asset means that the asset name is not
    /// checked.
    /// </summary>
    static readonly (Action Ask, string Bundle, string? Asset)[] Ways =
    [
        (() => ResLoadHelper.LoadAsset("Data/Config", null), "data/config.engine3d", null),
        (() => ResLoadHelper.LoadAssetNoExtName("Data/Lang", null), "data/lang", null),
        (() => ResLoadHelper.LoadPrefab("RewardIcon/2002", null), "prefabs/rewardicon/2002.prefab.engine3d", null),
        (() => ResLoadHelper.LoadModelPrefab("Hen", null), "model/hen.prefab.engine3d", null),
        (() => ResLoadHelper.LoadTexture("Sky", null), "textures/sky.engine3d", null),
        (() => ResLoadHelper.LoadMaterial("Wood", null), "materials/wood.mat.engine3d", null),
        (() => ResLoadHelper.LoadScene("Scenes/Game", null), "scene/scenes/game.engine.engine3d", null),
        (() => Resources.LoadPrefab("UI/UIRoot", null), "ui/uiroot.prefab.engine3d", null),
        (() => Bundles.LoadAsset<TextAsset>("Data/Config", "Level"), "data/config.engine3d", "Level"),
        (() => Bundles.LoadPrefab("UI/MainUI"), "ui/mainui.prefab.engine3d", "MainUI"),
        (() => Bundles.LoadPrefab("Model", "Lid"), "model.prefab.engine3d", "Lid"),
        (() => Bundles.LoadSpriteAtlas("Common/Icons"), "uiatlas/common/icons.spriteatlas.engine3d", "Icons"),
        (() => Bundles.LoadMaterial("Wood"), "materials/wood.mat.engine3d", "Wood"),
        (() => Bundles.LoadScene("Scenes/Level1", false), "scene/scenes/level1.engine.engine3d", null),
        (() => LoadHelper.LoadPrefab("Item/egg"), "prefabs/item/egg.prefab.engine3d", "egg"),
        (() => LoadHelper.LoadModelPrefab("Hen"), "model/hen.prefab.engine3d", "Hen"),
        (() => LoadHelper.LoadTexture("Icon/coin"), "textures/icon/coin.png.engine3d", "coin"),
        (() => LoadHelper.LoadSprite("Icon/coin"), "textures/icon/coin.png.engine3d", "coin"),
        (() => LoadHelper.LoadSpriteForAll("Icon/coin.b.png"), "icon/coin.b.png.engine3d", "coin.b"),
        (() => LoadHelper.LoadSound("Audio/Click.a.ogg"), "audio/click.a.ogg.engine3d", "Click"),
        (() => LoadHelper.LoadAsset<TextAsset>("a/B.txt"), "a/b.txt.engine3d", "B"),
        (() => LoadHelper.LoadAsset<TextAsset>("a/B.txt", "C"), "a/b.txt.engine3d", "C"),
    ];

    [Fact]
    public void Paths_lead_to_bundles_and_assets()
    {
        foreach (var (ask, bundle, asset) in Ways)
        {
            ask();
            // Requests made through ResLoadHelper wait in a queue until Update, and the steps
            // after it let the load run to its failure.
            Resources.Update(0, 0);
            Engine.StepFor(0.1);
            Assert.Equal([bundle], services.Asked);
            // The list is emptied for the next way, since the comparison above expects exactly one
            // name.
            services.Asked.Clear();
            if (asset == null) continue;
            // The log keeps the errors of earlier ways too, so the last matching line is the one
            // that belongs to this call.
            Assert.EndsWith($"加载资源失败:{bundle}  AssName:{asset}", Lines.All.Last(line => line.Contains("加载资源失败")));
        }
    }

    [Fact]
    public void A_hundred_bundles_load_at_once_and_the_others_wait_for_their_turn()
    {
        var answers = 0;
        // The names differ, so no two requests can share a bundle and the count of questions
        // equals the count of loads.
        for (var i = 0; i < 101; i++) ResLoadHelper.LoadAsset("a" + i, _ => answers++);
        Resources.Update(0, 0);
        // Request 101 is held back until the first hundred have ended and Update runs again. The
        // callbacks come for failed loads too, which is why answers also reaches 101.
        Assert.Equal(100, services.Asked.Count);
        Engine.StepFor(0.1);
        Resources.Update(0, 0);
        Engine.StepFor(0.1);
        Assert.Equal((101, 101), (services.Asked.Count, answers));
    }
}
